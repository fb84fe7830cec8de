namespace GameContent;

/// <summary>Who writes in a run where others write, too: one at a time, and in each place the later ones go before the former.</summary>
internal enum RunText
{
    /// <summary>Has a place of its own.</summary>
    Apart,

    // At the top, between the coins and the level
    Sum,
    Score,

    // Below that, between the gauges and the way out
    Task,
    SpeedGain,
    Phase,

    /// <summary>What the blows pay, and the way, come down there.</summary>
    Blow,

    // Below that
    Overlay,
    Title,

    // Above the distance, and in its place as long as there is none
    Aim,
    Steering,
    Trick,
    Lesson,
}
