namespace Bench;

/// <summary>What a player does with the finger while a run goes on.</summary>
internal enum PlayStyle
{
    /// <summary>Only holds it down.</summary>
    Holds,

    /// <summary>Steers for what is worth most, and back to the target in time.</summary>
    Steers,

    /// <summary>Swipes anyhow, and lets go now and then.</summary>
    Clumsy,

    /// <summary>Only holds it down, and does the same again after a loss: buys nothing before a win.</summary>
    Repeats,
}
