namespace GameContent;

/// <summary>
/// The order in which camera controls take their steps in each frame. A control starts from where those before it have put the camera,
/// so the last active one decides what is shown. The rig (<see cref="CameraMove"/>) has moved before all of them.
/// </summary>
internal enum CameraOrder
{
    /// <summary>Follows the vehicle, hero or stuntman. Replaces the position that <see cref="CameraMove"/> has chosen.</summary>
    Follow,

    /// <summary>Shows closeups of the start, the jump, hits and the win.</summary>
    Closeup,

    /// <summary>Shows a view that only one edition has.</summary>
    EditionView,

    /// <summary>Holds the camera still for the last metres before the target.</summary>
    Approach,

    /// <summary>
    /// Draws a hero where the camera sees him well. The camera controls listed after this one look at the hero, so he must be in place
    /// first.
    /// </summary>
    HeroFigure,

    /// <summary>Swings around the winner, or around somebody who fell short.</summary>
    End,

    /// <summary>Shows how far below the target a run has ended.</summary>
    BelowTarget,

    /// <summary>Cuts to a hero's face as he jumps.</summary>
    HeroJump,

    /// <summary>After a lost run without a vehicle, swings to the person, who sits where he landed.</summary>
    Loser,

    /// <summary>Lifts the camera out of the ground, wherever the other controls have put it.</summary>
    AboveGround,
}
