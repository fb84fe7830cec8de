namespace GameContent;

/// <summary>The changes to a place when the player visits it again: the weather, the colours and some decoration.</summary>
/// <param name="Look">Look of the ramp and the target.</param>
internal sealed record Season(Daylight Weather, CourseLook Look)
{
    private const float FirstGiantDistance = 44;
    private const float GiantSideDistance = 33;

    /// <summary>Distance along the course from one giant decoration to the next, in metres. They stand on alternating sides.</summary>
    private const float GiantSpacing = 52;

    /// <summary>Colour of the grass. Null keeps the usual one.</summary>
    public Tint? Grass { get; init; }

    public Tint? Leaves { get; init; }

    /// <summary>Things that lie on the course. Null keeps the usual ones.</summary>
    public Func<PropKit>? Props { get; init; }

    /// <summary>
    /// Returns the mesh of a huge decoration, given its number. These decorations stand on both sides of the course and are taller
    /// than trees and houses.
    /// </summary>
    public required Func<int, Mesh> Giant { get; init; }

    public float GiantSize { get; init; } = 1;

    public Func<Material> GiantPaint { get; init; } = static () => Paints.Matte;

    /// <summary>Things that float in the sky above the huge decorations.</summary>
    public Func<int, Mesh>? Aloft { get; init; }

    /// <summary>A decoration far behind the target.</summary>
    public Func<Mesh>? Far { get; init; }

    /// <summary>
    /// The only kind of pile along the course, for seasons in which several kinds would distract. Null keeps the usual piles.
    /// </summary>
    public Heap? OnlyHeap { get; init; }

    public Heap[] Heaps(Heap[] own) =>
        OnlyHeap is { } heap ? [heap]
        : Props?.Invoke() is { } kit ? [own[0], kit.HeapOfBarrels, own[^1], kit.HeapOfCrates]
        : own;

    /// <param name="to">Z coordinate where the course ends.</param>
    public void Adorn(SceneBuilder s, SceneObject scenery, Landscape land, float to)
    {
        var number = 0;
        for (var z = FirstGiantDistance; z < to; z += GiantSpacing, number++)
        {
            var side = number % 2 * 2 - 1;
            var x = side * (GiantSideDistance + number % 3 * 5);
            // Where there is water, the huge decorations float on it.
            s.Put(
                "Giant",
                Giant(number),
                GiantPaint(),
                scenery,
                new Vector3(x, Math.Max(land.SeenHeight(x, z), BayCourse.Sea) - 0.4f, z),
                new Vector3(0, side * 24, 0),
                GiantSize
            );
            if (Aloft is not { } aloft)
                continue;
            var drift = s.Put("Aloft", aloft(number), Paints.Shining, scenery, new Vector3(-x * 0.7f, 22 + number % 3 * 8, z))
                .WithoutShadow()
                .Add<Swaying>();
            drift.reach = new Vector3(1.5f, 2.5f, 0);
            drift.period = 8 + number % 4;
            drift.phase = number * 0.37f;
        }
        if (Far is { } far)
            s.Put("Far", far(), SkyThings.RainbowLight, scenery).WithoutShadow();
    }

    /// <summary>Recolours the plants and the ground of a place, once it has been built.</summary>
    public void Colour(params ReadOnlySpan<SceneObject> parts)
    {
        foreach (var part in parts)
            foreach (var thing in part.AllBelow<MeshRenderer>(inactive: true))
                if ((thing.SharedMaterial == Paints.Airy ? Leaves : IsGround(thing.Name) ? Grass : null) is { } tint)
                    thing.Mesh = tint.On(thing.Mesh!);
    }

    private static bool IsGround(string name) => name is "Piece" or "Cover" or "Hills" or "Ring" or "RampFoot" or "Island";
}
