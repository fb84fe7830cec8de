namespace GameContent;

/// <summary>It is seen where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : AboveFlight
{
    protected override Shot Seen { get; } = new(new(2.9f, 4, -8.1f), new(-1.2f, -2.9f, 12.1f), 62, -4);

    /// <summary>Metres behind the ramp: the eye is near the engine, and comes past that soon.</summary>
    public const float Begin = 10;

    protected override float Leap => Begin;
}
