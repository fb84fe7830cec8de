namespace Bench;

/// <summary>How a scripted player uses the finger during a run.</summary>
internal enum PlayStyle
{
    /// <summary>Only holds the finger down.</summary>
    Holds,

    /// <summary>Steers to the most valuable pickups, and back to the target in time.</summary>
    Steers,

    /// <summary>Swipes at random, and lets go now and then.</summary>
    Clumsy,

    /// <summary>Only holds the finger down, and buys no upgrades after a loss.</summary>
    Repeats,
}
