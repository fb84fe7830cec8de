namespace GameContent;

/// <summary>
/// Kinds of text during a run. Texts that share a place are shown one at a time: later ones in this list replace
/// earlier ones.
/// </summary>
internal enum RunText
{
    /// <summary>A text that shares its place with no other text.</summary>
    Apart,

    // Texts at the top, between the coins and the level number:
    Sum,
    Score,

    // Texts in the second row, between the gauges and the skip button:
    Task,
    SpeedGain,
    Phase,

    /// <summary>The pay for hits and for the distance. This text moves down to the second row during the run.</summary>
    Payment,

    // Texts in the third row:
    Overlay,
    Title,

    // Texts at the bottom, above the display of the distance or instead of it:
    Aim,
    Steering,
    Trick,
    Lesson,
}
