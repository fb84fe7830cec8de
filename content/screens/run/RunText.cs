namespace GameContent;

/// <summary>
/// Kinds of text during a run. Texts that share a place are shown one at a time: later ones in this list replace
/// earlier ones.
/// </summary>
internal enum RunText
{
    /// <summary>A text with a place of its own.</summary>
    Apart,

    // At the top, between the coins and the level:
    Sum,
    Score,

    // Below that, between the gauges and the skip button:
    Task,
    SpeedGain,
    Phase,

    /// <summary>The pay for hits and for the distance moves down to this place.</summary>
    Payment,

    // Below that:
    Overlay,
    Title,

    // Above the distance, or in its place while no distance is shown:
    Aim,
    Steering,
    Trick,
    Lesson,
}
