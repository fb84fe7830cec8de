namespace GameContent;

/// <summary>The moments of a run that <see cref="Closeups"/> shows from near the vehicle.</summary>
internal enum Moment
{
    None,

    /// <summary>The vehicle drives down the ramp and over its end.</summary>
    Slope,

    /// <summary>The player draws the ramp. The camera shows the ramp's end.</summary>
    Drawing,

    /// <summary>The flight is seen from the driver's seat.</summary>
    Seat,
    Jump,

    /// <summary>The vehicle is about to hit the target, whatever the player does.</summary>
    Strike,

    /// <summary>The target bursts around the vehicle.</summary>
    Burst,
    Win,
    Crash,

    /// <summary>The vehicle lands short of the target and slides to a halt. Only some editions have this.</summary>
    Landing,

    /// <summary>The vehicle rolls on the ground, with nothing to hit for a while.</summary>
    Roll,

    /// <summary>The vehicle is in the soft wall below the target.</summary>
    Pads,

    /// <summary>The vehicle has stopped short of the target, at a wall or at the end of the run.</summary>
    Miss,

    /// <summary>The vehicle vanishes in a shredder or a gate.</summary>
    Away,
}
