namespace GameContent;

/// <summary>Where a number is told of once something has been hit.</summary>
/// <param name="Growth">How much larger it is than before.</param>
/// <param name="Down">From the upper edge of a screen that is 1920 high to its middle.</param>
internal sealed record BlowPlace(float Growth, float Down)
{
    /// <summary>From the middle of the screen to the right. None: it begins at the left edge, however wide it is.</summary>
    public float? Right { get; init; } = 0;

    /// <summary>Of the words above the number and of the number itself: how much larger each is than elsewhere.</summary>
    public Vector2 Weights { get; init; } = Vector2.One;

    /// <summary>Between what stands on both sides of it: what is wider is told smaller.</summary>
    public float Room { get; init; } = float.PositiveInfinity;

    /// <summary>By which it is lower where one more gauge tells what is down.</summary>
    public float Gauge { get; init; }
}
