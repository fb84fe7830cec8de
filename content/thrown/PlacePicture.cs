namespace GameContent;

/// <summary>
/// The menu's picture of a level in which a character is thrown: a small island with a tower, some plants, and the target,
/// which stands farther away in each level.
/// </summary>
internal sealed record PlacePicture(Color Ground, Color Rim, params (Mesh Thing, Vector3 At, float Size)[] Things)
{
    /// <summary>The mesh and scale of the target. Null draws a round target with rings.</summary>
    public (Mesh Thing, float Size)? Target { get; init; }

    public Sprite Of(string place, int level) => Portrait.Of($"place {place} {level}", LevelPictures.View, mesh => Add(mesh, level));

    public Sprite Large(string place, Mesh flier, float size) => Portrait.Of("poster " + place, LevelPictures.View, mesh =>
    {
        Add(mesh, 0);
        mesh.Push().Move(-0.05f, 0.72f, -0.1f).Turn(-10, 150, 24).Scale(size).Add(flier).Pop();
    }, LevelPictures.Large);

    private void Add(MeshBuilder mesh, int level)
    {
        Vector2[] profile = [new(0.3f, -0.5f), new(0.86f, -0.22f), new(1, -0.1f), new(1, 0), new(0.01f, 0)];
        mesh.Lathe(profile, 18, (ring, _) => ring < 2 ? Palette.Wood : ring == 2 ? Rim : Ground);
        mesh.Paint(Rim)
            .Box(new(-0.62f, 0.35f, 0), new(0.3f, 0.7f, 0.3f), 0.03f)
            .Paint(Palette.RailRed)
            .Box(new(-0.62f, 0.72f, 0), new(0.38f, 0.06f, 0.38f), 0.02f);
        AddTarget(mesh, 0.28f + 0.2f * level);
        foreach (var (thing, at, size) in Things)
            mesh.Push().Move(at).Scale(size).Add(thing).Pop();
    }

    private void AddTarget(MeshBuilder mesh, float x)
    {
        if (Target is { } target)
        {
            mesh.Push().Move(x, 0, 0).Turn(0, 32, 0).Scale(target.Size).Add(target.Thing).Pop();
            return;
        }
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
