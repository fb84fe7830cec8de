namespace GameContent;

/// <summary>Where a number is shown after the first hit.</summary>
/// <param name="Growth">How much larger the number is than before the hit.</param>
/// <param name="Down">Pixels from the upper edge of a screen that is 1920 pixels high to the middle of the number.</param>
internal sealed record PaymentPlace(float Growth, float Down)
{
    /// <summary>Pixels from the middle of the screen to the right. Null: the number begins at the left edge of the screen.</summary>
    public float? Right { get; init; } = 0;

    /// <summary>Scale of the words above the number, and of the number.</summary>
    public Vector2 Scales { get; init; } = Vector2.One;

    /// <summary>Wider texts shrink to this width, because there are other things on both sides.</summary>
    public float MaxWidth { get; init; } = float.PositiveInfinity;

    /// <summary>Pixels by which the number is lower where the damage has a gauge.</summary>
    public float GaugeOffset { get; init; }
}
