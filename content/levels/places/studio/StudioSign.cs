namespace GameContent;

/// <summary>The studio's round sign above the start, in four colours. It makes a quarter turn every few seconds.</summary>
internal static class StudioSign
{
    public static void Build(SceneBuilder s, SceneObject scenery, Vector3 gate)
    {
        var sign = s.Object("StudioSign", scenery, gate + new Vector3(0, 11.5f, 0));
        s.Put("Disc", s.Shared("mesh studio sign", Disc), Paints.Gloss, sign).Add<CircleLogo>();
    }

    private static Mesh Disc()
    {
        Color[] colors = [Palette.RailRed, Palette.Yellow, Palette.SteelBlue, Palette.Green];
        var mesh = new MeshBuilder(424) { Variation = 0.02f };
        mesh.Push().Turn(90, 0, 0);
        mesh.Paint(Palette.White).Cylinder(new(0, -0.25f, 0), 2.6f, 0.5f, 32);
        mesh.Pop();
        for (var quarter = 0; quarter < 4; quarter++)
        {
            var corners = new Vector2[10];
            for (var i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos((quarter + i / 8f) * MathF.PI / 2);
                corners[i + 1] = new Vector2(cos, sin) * 2.25f;
            }
            mesh.Paint(colors[quarter]).Plate(corners, 0.7f);
        }
        mesh.Paint(Palette.White).Push().Turn(90, 0, 0).Cylinder(new(0, -0.45f, 0), 0.7f, 0.9f, 20).Pop();
        return mesh.Build("studio sign");
    }
}
