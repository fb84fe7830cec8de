namespace GameContent;

/// <summary>A pool with a soft rim, filled to the doors of a car.</summary>
internal static class BathWater
{
    private const float Level = 0.85f;

    /// <param name="front">Where it begins; it ends below the target.</param>
    public static void Put(SceneBuilder s, SceneObject place, float front)
    {
        const float half = Backstop.Width / 2;
        s.Put("Rim", s.Shared($"mesh bath rim {front}", () => Rim(front, half)), Paints.Matte, place);
        var water = s.Shared($"mesh bath water {front}", () => new MeshBuilder { Variation = 0, TextureMap = static at => new Vector2(at.X, at.Z - at.Y) }
            .Quad(new(-half, Level, front), new(-half, Level, 0), new(half, Level, 0), new(half, Level, front))
            .Quad(new(-half, 0, front), new(-half, Level, front), new(half, Level, front), new(half, 0, front)).Build("bath water"));
        s.Put("Water", water, WaterPaints.Ripples(0.9f, 1 / 9f), place).WithoutShadow();
    }

    private static Mesh Rim(float front, float half) => new MeshBuilder(731) { Variation = 0.02f }.Build("bath rim", mesh =>
    {
        for (var row = 0; row < 2; row++)
        {
            var (y, sides) = (0.35f + row * 0.6f, mesh.Coarse ? 4 : 8);
            mesh.Paint(row == 0 ? Palette.Cyan : Palette.White);
            mesh.Rod(new(-half, y, front), new(-half, y, 0), 0.42f, sides).Rod(new(half, y, 0), new(half, y, front), 0.42f, sides).Rod(new(-half, y, 0), new(half, y, 0), 0.42f, sides);
        }
    });
}
