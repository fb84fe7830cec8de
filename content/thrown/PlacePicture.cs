namespace GameContent;

/// <summary>A small island for each level of the games in which somebody is thrown: a tower, what grows there, and the target, farther away each time.</summary>
internal static class PlacePicture
{
    private static readonly Vector3 View = new(-26, 32, 0);

    public static Sprite Of(string place, int level, Color ground, Color rim, params (Mesh Thing, Vector3 At, float Size)[] things) => Portrait.Of($"place {place} {level}", View, mesh =>
    {
        Vector2[] profile = [new(0.3f, -0.5f), new(0.86f, -0.22f), new(1, -0.1f), new(1, 0), new(0.01f, 0)];
        mesh.Lathe(profile, 18, (ring, _) => ring < 2 ? Palette.Wood : ring == 2 ? rim : ground);
        mesh.Paint(rim).Box(new(-0.62f, 0.35f, 0), new(0.3f, 0.7f, 0.3f), 0.03f).Paint(Palette.RailRed).Box(new(-0.62f, 0.72f, 0), new(0.38f, 0.06f, 0.38f), 0.02f);
        AddTarget(mesh, 0.28f + 0.2f * level);
        foreach (var (thing, at, size) in things)
            mesh.Push().Move(at).Scale(size).Add(thing).Pop();
    });

    private static void AddTarget(MeshBuilder mesh, float x)
    {
        mesh.Push().Move(x, 0.3f, 0).Turn(0, -58, 0);
        var radius = 0.26f;
        foreach (var color in new[] { Palette.RailRed, Palette.White, Palette.RailRed, Palette.Yellow })
        {
            mesh.Push().Turn(-90, 0, 0).Paint(color).Cylinder(Vector3.Zero, radius, 0.04f + (0.26f - radius) * 0.2f, 18).Pop();
            radius -= 0.065f;
        }
        mesh.Pop();
    }
}
