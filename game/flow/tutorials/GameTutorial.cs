namespace Game;

/// <summary>
/// Guides a new player through the first runs: a hand that asks the player to hold the screen, and the first upgrades at the third
/// start. Decided again at each load of the scene.
/// </summary>
public sealed partial class GameTutorial : HandTutorial
{
    /// <summary>Moves the panels to their places, wherever they are in the scene.</summary>
    public bool setZeroPosAtAwake = true;

    // Whether the hand disappears for good when the boost has run out, for the first, second and third run.
    public bool handTutorialDisableWhenBoostEnd;
    public bool secondTutorialHandDisableWhenBoostEnd = true;
    public bool thirdTutorialHandDisableWhenBoostEnd = true;

    public bool secondTutorialUseHandAnim = true;

    /// <summary>Whether any scene of this process has had the tutorial.</summary>
    public static bool IsTutorialOnScene { get; private set; }

    public static bool IsSecondTutorialEnabled { get; private set; }

    /// <summary>True while the run waits for the upgrades.</summary>
    public static bool IsThirdTutorialEnabled { get; internal set; }

    protected override bool EndsWithBoost =>
        handTutorialDisableWhenBoostEnd && EndedRuns == 0 ||
        secondTutorialHandDisableWhenBoostEnd && IsSecondTutorialEnabled ||
        thirdTutorialHandDisableWhenBoostEnd && thirdTutorialHandEnabled;

    protected override void OnCreated()
    {
        IsTutorialOnScene = true;
        if (setZeroPosAtAwake)
            Transform.LocalPosition = Vector3.Zero;
        HandTutorialInit();
        IsSecondTutorialEnabled = false;
        ThirdTutorialInit();
        IsAnyTutorialEnabled = EndedRuns switch
        {
            0 => HandTutorialEnable(disableOnFirstHit: false),
            1 => SecondTutorialEnable(),
            2 => ThirdTutorialEnable(),
            _ => false,
        };
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        IsThirdTutorialEnabled = false;
        StopListeningToUpgrades();
    }

    public bool SecondTutorialEnable()
    {
        IsSecondTutorialEnabled = true;
        if (secondTutorialUseHandAnim)
            HandTutorialEnable(disableOnFirstHit: true);
        return true;
    }
}
