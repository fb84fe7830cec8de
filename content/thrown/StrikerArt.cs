namespace GameContent;

/// <summary>What strikes. Each hangs down from the origin, and meets whoever stands before it with its lower end.</summary>
internal static class StrikerArt
{
    public static Mesh Boot => Weapons.Leg;

    public static Mesh Hammer => Weapons.HammerArt;

    /// <summary>An iron one on a chain, as houses are torn down with.</summary>
    public static Mesh Ball => ContentStore.Shared("mesh striker ball", static () =>
    {
        var mesh = new MeshBuilder(381) { Variation = 0.03f }.Paint(Palette.Steel);
        for (var i = 0; i < 8; i++)
            mesh.Push().Move(0, -0.2f - i * 0.42f, 0).Turn(0, i * 90, 0).Box(default, new(0.3f, 0.5f, 0.09f), 0.03f).Pop();
        mesh.Paint("3A3F52").Blob(new(0, -4.35f, 0), 0.92f, 0, 2);
        return mesh.Paint(Palette.Yellow).Cylinder(new(0, -4.5f, 0), 0.94f, 0.3f, 18).Build("Ball");
    });

    public static Sprite BallIcon => Portrait.Of("striker ball", new Vector3(-10, 20, 0), static mesh =>
    {
        mesh.Paint("3A3F52").Blob(default, 0.7f, 0, 2).Paint(Palette.Yellow).Cylinder(new(0, -0.11f, 0), 0.715f, 0.22f, 20);
        mesh.Paint(Palette.Steel).Box(new(0, 0.85f, 0), new(0.26f, 0.4f, 0.1f), 0.04f).Box(new(0, 1.12f, 0), new(0.1f, 0.4f, 0.26f), 0.04f);
    });

    public static Sprite HammerIcon => Portrait.Of("range hammer", new Vector3(0, 90, 34), static mesh => Weapons.AddHammer(mesh));
}
