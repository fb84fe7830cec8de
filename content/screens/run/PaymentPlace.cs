namespace GameContent;

/// <summary>A place on the screen for the number that shows the run's earnings.</summary>
/// <param name="Growth">Scale of the number, relative to its size before the hit.</param>
/// <param name="Down">
/// Distance from the top of the screen to the middle of the number, in pixels on a screen 1920 pixels high.
/// </param>
internal sealed record PaymentPlace(float Growth, float Down)
{
    /// <summary>
    /// Distance to the right of the middle of the screen, in pixels. Null puts the number at the left edge of the
    /// screen.
    /// </summary>
    public float? Right { get; init; } = 0;

    /// <summary>Scale of the words above the number (X), and of the number itself (Y).</summary>
    public Vector2 Scales { get; init; } = Vector2.One;

    /// <summary>Largest width of the text, in pixels. Wider texts shrink, so that they don't cover the displays beside them.</summary>
    public float MaxWidth { get; init; } = float.PositiveInfinity;

    /// <summary>How much lower the number is while the damage gauge is shown, in pixels.</summary>
    public float GaugeOffset { get; init; }
}
