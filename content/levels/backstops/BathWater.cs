namespace GameContent;

/// <summary>Water up to the sills of a car, between two rows of tubes or stones.</summary>
internal static class BathWater
{
    private const float Level = 0.4f;

    /// <summary>Half as thick as what lies before the water.</summary>
    private const float Kerb = 0.26f;

    /// <param name="front">Where it begins; it ends below the target.</param>
    public static void Put(SceneBuilder s, SceneObject place, float front) => Put(s, place, front, Palette.Cyan, Palette.White);

    /// <summary>Around a castle.</summary>
    public static void PutMoat(SceneBuilder s, SceneObject place, float front) => Put(s, place, front, Palette.RockDark, Palette.Rock);

    private static void Put(SceneBuilder s, SceneObject place, float front, Color low, Color high)
    {
        const float half = Backstop.Width / 2;
        s.Put("Rim", s.Shared($"mesh bath rim {front} {low}", () => Rim(front, half, low, high)), Paints.Matte, place);
        var water = s.Shared(
            $"mesh bath water {front}",
            () =>
                new MeshBuilder { Variation = 0, TextureMap = static at => new Vector2(at.X, at.Z - at.Y) }
                    .Paint(Color.Hex("52CDF2"))
                    .Quad(new(-half, Level, front), new(-half, Level, 0), new(half, Level, 0), new(half, Level, front))
                    .Quad(new(-half, 0, front), new(-half, Level, front), new(half, Level, front), new(half, 0, front))
                    .Build("bath water")
        );
        Wading.Put(s, place, s.Put("Water", water, WaterPaints.Ripples(1, 1 / 9f), place).WithoutShadow());
    }

    private static Mesh Rim(float front, float half, Color low, Color high) =>
        new MeshBuilder(731) { Variation = 0.02f }.Build(
            "bath rim",
            mesh =>
            {
                for (var row = 0; row < 2; row++)
                {
                    // Low enough for an eye to pass over it.
                    var y = 0.3f + row * 0.45f;
                    var sides = mesh.Coarse ? 4 : 8;
                    mesh.Paint(row == 0 ? low : high);
                    mesh.Rod(new(-half, y, front), new(-half, y, 0), 0.36f, sides)
                        .Rod(new(half, y, 0), new(half, y, front), 0.36f, sides)
                        .Rod(new(-half, y, 0), new(half, y, 0), 0.36f, sides);
                }
                // Vehicles come in over it: it is no higher than the water.
                mesh.Paint(high).Rod(new(-half, Level - Kerb, front), new(half, Level - Kerb, front), Kerb, mesh.Coarse ? 4 : 8);
            }
        );
}
