namespace GameContent;

/// <summary>What of a run is seen from near the vehicle.</summary>
internal enum Moment
{
    None,

    /// <summary>Down the ramp, and over its end until the picture is cut.</summary>
    Slope,

    /// <summary>The ramp is being drawn, and its end is to be seen.</summary>
    Drawing,

    /// <summary>The player is the driver.</summary>
    Seat,
    Leap,

    /// <summary>Nothing can keep the vehicle from the target any more.</summary>
    Strike,

    /// <summary>Into the target, which flies apart around the vehicle.</summary>
    Burst,
    Win,
    Crash,

    /// <summary>The same where vehicles spin round as they come to a halt.</summary>
    SpinOut,

    /// <summary>On the ground, with nothing to hit for a while.</summary>
    Roll,

    /// <summary>Into the pads below the target.</summary>
    Pads,

    /// <summary>At a wall, or where the run has ended: with the target that was missed.</summary>
    Miss,

    /// <summary>Into something: a shredder, a gate.</summary>
    Away,
}
