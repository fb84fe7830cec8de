namespace GameContent;

/// <summary>A basin with a rim of tubes or stones. The water reaches up to a car's sills.</summary>
internal static class BathWater
{
    private const float WaterLevel = 0.4f;

    /// <summary>Radius of the front rim. It is thinner than the other sides, so that vehicles get in over it.</summary>
    private const float FrontRimRadius = 0.26f;

    /// <param name="front">Z coordinate where the basin begins. It ends below the target.</param>
    public static void Put(SceneBuilder s, SceneObject place, float front) => Put(s, place, front, Palette.Cyan, Palette.White);

    /// <summary>A moat with a stone rim.</summary>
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
                    .Quad(new(-half, WaterLevel, front), new(-half, WaterLevel, 0), new(half, WaterLevel, 0), new(half, WaterLevel, front))
                    .Quad(new(-half, 0, front), new(-half, WaterLevel, front), new(half, WaterLevel, front), new(half, 0, front))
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
                    // Keep the rim low, so that the camera can pass over it.
                    var y = 0.3f + row * 0.45f;
                    var sides = mesh.Coarse ? 4 : 8;
                    mesh.Paint(row == 0 ? low : high);
                    mesh.Rod(new(-half, y, front), new(-half, y, 0), 0.36f, sides)
                        .Rod(new(half, y, 0), new(half, y, front), 0.36f, sides)
                        .Rod(new(-half, y, 0), new(half, y, 0), 0.36f, sides);
                }
                // Vehicles come in over the front rim, so it is no higher than the water.
                const float middle = WaterLevel - FrontRimRadius;
                mesh.Paint(high).Rod(new(-half, middle, front), new(half, middle, front), FrontRimRadius, mesh.Coarse ? 4 : 8);
            }
        );
}
