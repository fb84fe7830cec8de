namespace GameContent;

/// <summary>A plate on the slope that pushes vehicles forward, with a row of running lights on each side.</summary>
internal static class BoostPad
{
    private const int LampsPerRow = 4;
    private const float Width = 6;
    private const float LampSpacing = 1.5f;
    private const float Length = 6;

    /// <summary>Number of segments of the plate. It needs several, because it follows the curve of the ramp.</summary>
    private const int PieceCount = 4;

    /// <param name="min">Minimum speed of a vehicle after the pad, in metres per second.</param>
    /// <param name="deck">Colours of the ramp that the pad lies on, to match them. Null makes the pad stand out from the ground.</param>
    /// <param name="bulge">How far the ramp's surface rises above a straight line between the two ends of the pad, in metres.</param>
    public static void Put(
        SceneBuilder s,
        SceneObject parent,
        Vector3 from,
        Vector3 to,
        float min = 18,
        CourseLook? deck = null,
        float bulge = 0
    )
    {
        var pad = s.Object("BoostPad", parent, from);
        pad.Add<HiddenAfterJump>();
        pad.Transform.LocalRotation = Maths.LookRotation(to - from);
        var (plate, arrow) = deck == null ? (Palette.SteelBlue, Palette.White) : (deck.DeckLight, deck.Arrow);
        s.Put("Plate", s.Shared($"mesh boost pad {plate} {bulge}", () => Plate(plate, arrow, bulge)), deck?.DeckPaint ?? Paints.Matte, pad);
        pad.AddZone(new Vector3(0, 1, Length / 2), new Vector3(Width, 2, Length));
        var boost = pad.Add<BoostScript>();
        boost.powerFactor = 1.12f;
        boost.minVelocityMagnitude = min;
        boost.animSpeed = 0.25f;
        boost.defaultColor = plate * 0.85f;
        boost.highlightColor = Color.Lerp(plate, arrow, 0.3f);
        boost.defaultMat = new Surface { Light = SurfaceLight.Unlit, Colors = SurfaceColor.Material }.Make("boost lamp");
        boost.renderers1 = AddRow(s, pad, -1, bulge);
        boost.renderers2 = AddRow(s, pad, 1, bulge);
    }

    private static Renderer[] AddRow(SceneBuilder s, SceneObject pad, int side, float bulge)
    {
        var lamps = new Renderer[LampsPerRow];
        for (var i = 0; i < LampsPerRow; i++)
            lamps[i] = s.Put(
                    "Lamp",
                    s.Shared(
                        "mesh boost lamp",
                        static () => new MeshBuilder(402).Box(default, new(0.5f, 0.08f, 1.05f), 0.03f).Build("boost lamp")
                    ),
                    Paints.Matte,
                    pad,
                    new Vector3(side * (Width / 2 - 0.5f), 0.13f + Over(0.6f + i * LampSpacing, bulge), 0.6f + i * LampSpacing)
                )
                .Get<MeshRenderer>()!;
        return lamps;
    }

    /// <summary>Height of the curved ramp above a straight line between the pad's ends at this Z coordinate, in metres.</summary>
    private static float Over(float z, float bulge) => 4 * bulge * z * (Length - z) / (Length * Length);

    private static Mesh Plate(Color plate, Color arrow, float bulge)
    {
        var mesh = new MeshBuilder(401) { Variation = 0.02f };
        var line = new Vector3[PieceCount + 1];
        for (var i = 0; i <= PieceCount; i++)
            line[i] = On(0, i * Length / PieceCount) - new Vector3(0, 0.02f, 0);
        mesh.Paint(plate).Ribbon(line, Width, 0.16f);
        // Draw a single arrow. Seen from the start, the plate is so flat that more arrows would look like splinters.
        mesh.Paint(arrow)
            .Quad(On(0, 2.9f), On(0, 4.7f), On(2.1f, 3.1f), On(2.1f, 1.3f))
            .Quad(On(-2.1f, 1.3f), On(-2.1f, 3.1f), On(0, 4.7f), On(0, 2.9f));
        return mesh.Build("boost pad");

        Vector3 On(float x, float z) => new(x, 0.13f + Over(z, bulge), z);
    }
}
