namespace GameContent;

/// <summary>The person with a raised flag beside the start.</summary>
internal static class Starter
{
    private const int RightArm = 5;
    private const float BoxHeight = 1.1f;

    private static Mesh Flag => ContentStore.Shared("mesh chequered flag", static () =>
    {
        var mesh = new MeshBuilder(26) { Variation = 0.02f };
        mesh.Paint(Palette.White).Rod(Vector3.Zero, new Vector3(0, 1.5f, 0), 0.025f, 5);
        const float cell = 0.2f;
        for (var i = 0; i < 20; i++)
        {
            var corner = new Vector3(-(i % 5) * cell, 0.7f + i / 5 * cell, 0.05f * MathF.Sin(i % 5));
            var up = new Vector3(0, cell, 0);
            var side = new Vector3(-cell, 0, 0.05f * (MathF.Sin(i % 5 + 1) - MathF.Sin(i % 5)));
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.Dark);
            mesh.Quad(corner, corner + up, corner + up + side, corner + side).Quad(corner, corner + side, corner + side + up, corner + up);
        }
        return mesh.Build("chequered flag");
    });

    /// <summary>
    /// Adds a person with a flag. A wide vehicle would hide this person. In that case, another person on a box is shown instead.
    /// </summary>
    public static void Put(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var raised = s.Put("StarterBox", Box, Paints.Matte, parent, at - new Vector3(1.2f, 0, 0));
        PutFigure(s, raised, new Vector3(0, BoxHeight, 0));
        raised.SetActive(false);
        var low = s.Object("StarterPlace", parent, at);
        PutFigure(s, low, Vector3.Zero);
        low.Add<DisableOnWideVehicles>().toEnable = [raised];
    }

    private static Mesh Box => ContentStore.Shared("mesh starter box", static () => new MeshBuilder(27) { Variation = 0.02f }
        .Paint(Palette.RailRed).Box(new Vector3(0, BoxHeight / 2, 0), new Vector3(1.3f, BoxHeight, 1.3f), 0.08f)
        .Paint(Palette.White).Box(new Vector3(0, BoxHeight * 0.55f, 0), new Vector3(1.34f, BoxHeight * 0.3f, 1.34f)).Build("starter box"));

    private static void PutFigure(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var arm = FigureArt.Put(s, "Starter", Palette.Yellow, at, new Vector3(0, 190, 0), parent).Joints[RightArm]!;
        arm.LocalEuler = new Vector3(0, 0, 150);
        var flag = s.Put("Flag", Flag, Paints.Matte, arm.Object, new Vector3(0.03f, -0.62f, 0), new Vector3(0, 0, 195)).Add<Swaying>();
        flag.reach = Vector3.Zero;
        flag.turn = new Vector3(0, 0, 11);
        flag.period = 1.6f;
    }
}
