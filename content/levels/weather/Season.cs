namespace GameContent;

/// <summary>How a place is found by somebody who comes by again: its weather, its colours, and what people have brought since.</summary>
/// <param name="Look">Of ramp and target.</param>
internal sealed record Season(Daylight Weather, CourseLook Look)
{
    private const float FirstGiant = 44;
    private const float GiantsAside = 33;

    /// <summary>Metres from one to the next, on the other side.</summary>
    private const float GiantPitch = 52;

    /// <summary>Meadows keep their colour without one.</summary>
    public Tint? Grass { get; init; }

    public Tint? Leaves { get; init; }

    /// <summary>What lies on the way.</summary>
    public Func<PropKit>? Props { get; init; }

    /// <summary>On both sides of the way, by its number: it is seen over trees and houses.</summary>
    public required Func<int, Mesh> Giant { get; init; }

    public float GiantSize { get; init; } = 1;

    public Func<Material> GiantPaint { get; init; } = static () => Paints.Matte;

    /// <summary>Drifts over them.</summary>
    public Func<int, Mesh>? Aloft { get; init; }

    /// <summary>Far behind the target.</summary>
    public Func<Mesh>? Far { get; init; }

    /// <summary>The same all along the way, where something else is to catch the eye.</summary>
    public Heap? Calm { get; init; }

    public Heap[] Heaps(Heap[] own) =>
        Calm is { } calm ? [calm]
        : Props?.Invoke() is { } kit ? [own[0], kit.HeapOfBarrels, own[^1], kit.HeapOfCrates]
        : own;

    /// <param name="to">The way ends there.</param>
    public void Adorn(SceneBuilder s, SceneObject scenery, Landscape land, float to)
    {
        var number = 0;
        for (var z = FirstGiant; z < to; z += GiantPitch, number++)
        {
            var side = number % 2 * 2 - 1;
            var x = side * (GiantsAside + number % 3 * 5);
            // In water they swim.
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

    /// <summary>All that grows in a place, once it has been built.</summary>
    public void Colour(params ReadOnlySpan<SceneObject> parts)
    {
        foreach (var part in parts)
            foreach (var thing in part.AllBelow<MeshRenderer>(inactive: true))
                if ((thing.SharedMaterial == Paints.Airy ? Leaves : IsGround(thing.Name) ? Grass : null) is { } tint)
                    thing.Mesh = tint.On(thing.Mesh!);
    }

    private static bool IsGround(string name) => name is "Piece" or "Cover" or "Hills" or "Ring" or "RampFoot" or "Island";
}
