namespace GameContent;

/// <summary>A plate on the slope with a row of running lamps at each side; it throws the vehicle forward.</summary>
internal static class BoostPad
{
    private const int Lamps = 4;
    private const float Width = 6;
    private const float Pitch = 1.5f;

    /// <param name="least">Metres a second that any vehicle has behind it.</param>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 from, Vector3 to, float least = 18)
    {
        var pad = s.Object("BoostPad", parent, from);
        pad.Transform.LocalRotation = Maths.LookRotation(to - from);
        s.Put("Plate", s.Shared("mesh boost pad", Plate), Paints.Matte, pad);
        pad.AddZone(new Vector3(0, 1, 3), new Vector3(Width, 2, 6));
        var boost = pad.Add<BoostScript>();
        (boost.powerFactor, boost.minVelocityMagnitude, boost.animSpeed) = (1.12f, least, 0.25f);
        (boost.defaultColor, boost.highlightColor) = (Color.Hex("163A78"), Palette.Yellow);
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

    private static Mesh Plate()
    {
        var mesh = new MeshBuilder(401) { Variation = 0.02f };
        mesh.Paint(Palette.White).Box(new(0, 0, 2.85f), new(Width + 0.4f, 0.16f, 6.4f), 0.05f);
        mesh.Paint(Palette.SteelBlue).Box(new(0, 0.03f, 2.85f), new(Width, 0.16f, 6), 0.05f);
        mesh.Paint(Palette.White);
        for (var i = 0; i < 3; i++)
        {
            var z = 0.9f + i * 1.6f;
            mesh.Quad(new(0, 0.13f, z + 0.9f), new(0, 0.13f, z + 1.7f), new(1.7f, 0.13f, z + 0.7f), new(1.7f, 0.13f, z - 0.1f));
            mesh.Quad(new(-1.7f, 0.13f, z - 0.1f), new(-1.7f, 0.13f, z + 0.7f), new(0, 0.13f, z + 1.7f), new(0, 0.13f, z + 0.9f));
        }
        return mesh.Build("boost pad");
    }
}
