namespace GameContent;

/// <summary>Stands beside the start with a raised flag.</summary>
internal static class Starter
{
    private const int RightArm = 5;

    private static Mesh Flag => ContentStore.Shared("mesh chequered flag", static () =>
    {
        var mesh = new MeshBuilder(26) { Variation = 0.02f };
        mesh.Paint(Palette.White).Rod(Vector3.Zero, new Vector3(0, 1.5f, 0), 0.025f, 5);
        const float cell = 0.2f;
        for (var i = 0; i < 20; i++)
        {
            var corner = new Vector3(-(i % 5) * cell, 0.7f + i / 5 * cell, 0.05f * MathF.Sin(i % 5));
            var (up, side) = (new Vector3(0, cell, 0), new Vector3(-cell, 0, 0.05f * (MathF.Sin(i % 5 + 1) - MathF.Sin(i % 5))));
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Dark);
            mesh.Quad(corner, corner + up, corner + up + side, corner + side).Quad(corner, corner + side, corner + side + up, corner + up);
        }
        return mesh.Build("chequered flag");
    });

    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var arm = FigureArt.Put(s, "Starter", Palette.Yellow, at, new Vector3(0, 190, 0), parent).Joints[RightArm]!;
        arm.LocalEuler = new Vector3(0, 0, 150);
        var flag = s.Put("Flag", Flag, Paints.Matte, arm.Object, new Vector3(0.03f, -0.62f, 0), new Vector3(0, 0, 195)).Add<Swaying>();
        (flag.way, flag.turn, flag.period) = (Vector3.Zero, new Vector3(0, 0, 11), 1.6f);
    }
}
