namespace GameContent;

/// <summary>A plate on the slope with a row of running lamps at each side; it throws the vehicle forward.</summary>
internal static class BoostPad
{
    private const int Lamps = 4;
    private const float Width = 6;
    private const float Pitch = 1.5f;
    private const float Length = 6;

    /// <summary>The plate follows the deck below it in so many pieces.</summary>
    private const int Pieces = 4;

    /// <param name="least">Metres a second that any vehicle has behind it.</param>
    /// <param name="deck">Of a ramp that it is a part of; none: it stands out from what it lies on.</param>
    /// <param name="bulge">Metres by which that rises between the two ends.</param>
    public static void Put(
        SceneBuilder s,
        SceneObject parent,
        Vector3 from,
        Vector3 to,
        float least = 18,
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
        boost.minVelocityMagnitude = least;
        boost.animSpeed = 0.25f;
        boost.defaultColor = plate * 0.85f;
        boost.highlightColor = Color.Lerp(plate, arrow, 0.3f);
        boost.defaultMat = new Surface { Light = SurfaceLight.Unlit, Colors = SurfaceColor.Material }.Make("boost lamp");
        boost.renderers1 = AddRow(s, pad, -1, bulge);
        boost.renderers2 = AddRow(s, pad, 1, bulge);
    }

    private static Renderer[] AddRow(SceneBuilder s, SceneObject pad, int side, float bulge)
    {
        var lamps = new Renderer[Lamps];
        for (var i = 0; i < Lamps; i++)
            lamps[i] = s.Put(
                    "Lamp",
                    s.Shared(
                        "mesh boost lamp",
                        static () => new MeshBuilder(402).Box(default, new(0.5f, 0.08f, 1.05f), 0.03f).Build("boost lamp")
                    ),
                    Paints.Matte,
                    pad,
                    new Vector3(side * (Width / 2 - 0.5f), 0.13f + Over(0.6f + i * Pitch, bulge), 0.6f + i * Pitch)
                )
                .Get<MeshRenderer>()!;
        return lamps;
    }

    /// <summary>Metres that the deck rises there.</summary>
    private static float Over(float z, float bulge) => 4 * bulge * z * (Length - z) / (Length * Length);

    private static Mesh Plate(Color plate, Color arrow, float bulge)
    {
        var mesh = new MeshBuilder(401) { Variation = 0.02f };
        var line = new Vector3[Pieces + 1];
        for (var i = 0; i <= Pieces; i++)
            line[i] = On(0, i * Length / Pieces) - new Vector3(0, 0.02f, 0);
        mesh.Paint(plate).Ribbon(line, Width, 0.16f);
        // A single one: from the start it is seen so flat that more would be splinters.
        mesh.Paint(arrow)
            .Quad(On(0, 2.9f), On(0, 4.7f), On(2.1f, 3.1f), On(2.1f, 1.3f))
            .Quad(On(-2.1f, 1.3f), On(-2.1f, 3.1f), On(0, 4.7f), On(0, 2.9f));
        return mesh.Build("boost pad");

        Vector3 On(float x, float z) => new(x, 0.13f + Over(z, bulge), z);
    }
}
