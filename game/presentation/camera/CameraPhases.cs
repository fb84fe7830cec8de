using static Game.CameraMove;
using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// The camera's speeds and field of view for each part of a run. They depend on the edition, the vehicle and the game mode.
/// </summary>
internal static class CameraPhases
{
    /// <summary>An edition with its own camera speeds, because its field of view is narrow.</summary>
    private static readonly EditionSet Narrow = Quenvoss;

    /// <summary>An edition with its own camera speeds, because it changes the view quickly.</summary>
    private static readonly EditionSet Quick = Abrelo;

    private static readonly EditionSet SlowView = SeenFromAfar;
    private static readonly EditionSet FixedJumpView = new(Winged, Gorvatch);
    private static readonly EditionSet FastJumpOffset = Gorvatch;

    /// <summary>
    /// Camera speeds for each part of a run. There are four sets: one for most cases, one for the bonus mode and wide vehicles, and one
    /// each for two special editions.
    /// </summary>
    private static readonly (CameraSpeeds General, CameraSpeeds Roomy, CameraSpeeds Narrow, CameraSpeeds Quick)[] Speeds =
    [
        /* start        */ (new(4, 1, 1), new(16, 4, 4), new(16, 4, 4), new(16, 2, 6)),
        /* downhill     */ (new(4, 0.75f, 1), new(8, 2, 1), new(2, 2, 1), new(8, 2, 1)),
        /* beforeJump   */ Same(new(2, 1, 1)),
        /* jump         */ Same(new(null, null, 1)),
        /* flying       */ Same(new(null, 0.5f, null)),
        /* landing      */ Same(new(8, 1, 1)),
        /* finish       */ (new(4, 1, 1), new(16, 4, 4), new(16, 4, 4), new(2, 0.5f, 4)),
        /* startLiveOps */ Same(new(16, 2, 6)),
        /* closeToTarget*/ Same(new(4, 1, 1)),
        /* afterClick   */ (CameraSpeeds.Unchanged, CameraSpeeds.Unchanged, CameraSpeeds.Unchanged, new(16, 4, 4)),
    ];

    private sealed record Views(
        EditionSet Editions,
        float? Start,
        float Downhill,
        float? Jump,
        float? Flying,
        float Landing,
        float? Finish
    );

    private static readonly Views General = new(default, null, 120, 100, 140, 60, null);

    private static readonly Views[] Own =
    [
        new(Abrelo, 90, 120, 100, 100, 60, 70),
        new(Winged, 110, 120, 120, 140, 95, 110),
        new(new(Divers, Lussomar, Sarvedel), 110, 120, 100, 90, 95, 110),
        new(Jumpers, null, 120, 100, 100, 60, null),
        new(Nexilo, 110, 120, 100, 140, 60, 110),
        new(Quenvoss, 55, 60, 50, 70, 60, 55),
        new(new(Balls, Ulvestra, Varnoque, Yorvane, Brisolt, Estrago), 80, 120, null, null, 95, 80),
        new(SeenFromAfar, 15, 120, null, null, 95, 15),
        new(Gorvatch, 110, 120, 120, 140, 60, 110),
    ];

    public static CameraSpeeds SpeedsOf(State phase, MultiProjectTypeEnum edition, bool isWide, bool isBonus)
    {
        var row = Speeds[(int)phase];
        var speeds = Quick.Contains(edition) ? row.Quick
            : Narrow.Contains(edition) ? row.Narrow
            : isWide || isBonus ? row.Roomy : row.General;
        if (phase is State.start or State.finish && SlowView.Contains(edition))
            return speeds with { View = 0.5f };
        return phase == State.jump && FastJumpOffset.Contains(edition) ? speeds with { Offset = 2 } : speeds;
    }

    /// <summary>Returns the camera's field of view for a part of the run, or null to keep the previous one.</summary>
    public static float? ViewOf(State phase, MultiProjectTypeEnum edition, bool isWide, bool isBonus)
    {
        var views = Narrow.Contains(edition) && isWide ? General : Array.Find(Own, row => row.Editions.Contains(edition)) ?? General;
        return phase switch
        {
            State.start => views.Start,
            State.downhill => views.Downhill,
            State.beforeJump or State.startLiveOps => 90,
            State.jump => isBonus && views.Jump is not null && !FixedJumpView.Contains(edition) ? 140 : views.Jump,
            State.flying => views.Flying,
            State.landing => views.Landing,
            State.finish => views.Finish,
            State.closeToTarget => 60,
            _ => null,
        };
    }

    private static (CameraSpeeds, CameraSpeeds, CameraSpeeds, CameraSpeeds) Same(CameraSpeeds speeds) => (speeds, speeds, speeds, speeds);
}
