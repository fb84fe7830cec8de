namespace GameContent;

/// <summary>A plate on the slope with a row of running lamps at each side; it throws the vehicle forward.</summary>
internal static class BoostPad
{
    private const int Lamps = 4;
    private const float Width = 6;
    private const float Pitch = 1.5f;

    /// <param name="least">Metres a second that any vehicle has behind it.</param>
    /// <param name="deck">Of a ramp that it is a part of; none: it stands out from what it lies on.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 from, Vector3 to, float least = 18, CourseLook? deck = null)
    {
        var pad = s.Object("BoostPad", parent, from);
        pad.Transform.LocalRotation = Maths.LookRotation(to - from);
        var (plate, arrow) = deck == null ? (Palette.SteelBlue, Palette.White) : (deck.DeckLight, deck.Arrow);
        s.Put("Plate", s.Shared($"mesh boost pad {plate}", () => Plate(plate, arrow)), deck?.DeckPaint ?? Paints.Matte, pad);
        pad.AddZone(new Vector3(0, 1, 3), new Vector3(Width, 2, 6));
        var boost = pad.Add<BoostScript>();
        (boost.powerFactor, boost.minVelocityMagnitude, boost.animSpeed) = (1.12f, least, 0.25f);
        (boost.defaultColor, boost.highlightColor) = (plate * 0.85f, Color.Lerp(plate, arrow, 0.3f));
        boost.defaultMat = new Surface { Light = SurfaceLight.Unlit, Colors = SurfaceColor.Material }.Make("boost lamp");
        (boost.renderers1, boost.renderers2) = (AddRow(s, pad, -1), AddRow(s, pad, 1));
    }

    private static Renderer[] AddRow(SceneBuilder s, SceneObject pad, int side)
    {
        var lamps = new Renderer[Lamps];
        for (var i = 0; i < Lamps; i++)
            lamps[i] = s.Put("Lamp", s.Shared("mesh boost lamp", static () => new MeshBuilder(402).Box(default, new(0.5f, 0.08f, 1.05f), 0.03f).Build("boost lamp")), Paints.Matte, pad, new Vector3(side * (Width / 2 - 0.5f), 0.13f, 0.6f + i * Pitch)).Get<MeshRenderer>()!;
        return lamps;
    }

    private static Mesh Plate(Color plate, Color arrow)
    {
        var mesh = new MeshBuilder(401) { Variation = 0.02f };
        mesh.Paint(plate).Box(new(0, 0.03f, 2.85f), new(Width, 0.16f, 6), 0.05f);
        // A single one: from the start it is seen so flat that more would be splinters.
        mesh.Paint(arrow)
            .Quad(new(0, 0.13f, 2.9f), new(0, 0.13f, 4.7f), new(2.1f, 0.13f, 3.1f), new(2.1f, 0.13f, 1.3f))
            .Quad(new(-2.1f, 0.13f, 1.3f), new(-2.1f, 0.13f, 3.1f), new(0, 0.13f, 4.7f), new(0, 0.13f, 2.9f));
        return mesh.Build("boost pad");
    }
}
