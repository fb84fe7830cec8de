namespace GameContent;

/// <summary>It is seen where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : AboveFlight
{
    protected override Shot Seen { get; } = new(new(2.5f, 3.9f, -8.4f), new(-1.1f, -2.7f, 12.1f), 62, -8);

    /// <summary>Metres behind the ramp: the eye is near the engine, and comes past that soon.</summary>
    protected override float Leap => 10;

    protected override bool FollowsLeap => true;
}
