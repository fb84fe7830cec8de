namespace GameContent;

/// <summary>Icons of the fights' buttons and upgrades.</summary>
internal static class FightIcons
{
    public static Sprite Glove => Portrait.Of("fight glove", new Vector3(0, 0, 16), static mesh => AddGlove(mesh, Palette.RailRed));

    /// <summary>The icon for blocking: two gloves held up in front of the face.</summary>
    public static Sprite Cover => Portrait.Of("fight cover", Vector3.Zero, static mesh =>
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Push().Move(side * 0.34f, 0, side * 0.1f).Turn(0, 0, side * 14).Scale(side, 1, 1);
            AddGlove(mesh, Palette.SteelBlue);
            mesh.Pop();
        }
    });

    public static Sprite Boot => Portrait.Of("fight boot", new Vector3(0, 0, -28), static mesh =>
    {
        mesh.Paint(Palette.ConeOrange).Box(new(-0.12f, 0.3f, 0), new(0.56f, 1.1f, 0.5f), 0.12f);
        mesh.Box(new(0.14f, -0.28f, 0), new(1.06f, 0.48f, 0.56f), 0.14f);
        mesh.Paint(Palette.White).Box(new(0.14f, -0.56f, 0), new(1.14f, 0.16f, 0.62f), 0.05f);
        mesh.Box(new(-0.12f, 0.82f, 0), new(0.64f, 0.2f, 0.58f), 0.06f);
        for (var i = 0; i < 3; i++)
            mesh.Push().Move(0.16f, 0.12f + i * 0.22f, -0.26f).Turn(0, 0, -16).Box(default, new(0.3f, 0.07f, 0.06f)).Pop();
    });

    public static Sprite Heart =>
        Portrait.Of(
            "fight heart",
            Vector3.Zero,
            static mesh => mesh.Paint(Palette.RailRed).Plate(GameContent.Heart.Outline(1), 0.5f, 0.16f)
        );

    private static void AddGlove(MeshBuilder mesh, Color color)
    {
        mesh.Paint(color).Blob(new(0, 0.28f, 0), new Vector3(0.56f, 0.62f, 0.42f), 0, 2);
        mesh.Blob(new(0.44f, 0.04f, -0.16f), new Vector3(0.2f, 0.36f, 0.24f), 0);
        mesh.Box(new(0, -0.34f, 0), new(0.66f, 0.3f, 0.56f), 0.08f);
        mesh.Paint(Palette.White).Box(new(0, -0.58f, 0), new(0.74f, 0.22f, 0.62f), 0.06f);
    }
}
