namespace Game;

/// <summary>
/// Leads a new player through the first runs: a hand that asks to hold, on the third start the first upgrades. Each
/// load of the scene chooses anew.
/// </summary>
public sealed partial class GameTutorial : HandTutorial
{
    /// <summary>Puts the panels in their places, wherever they were built.</summary>
    public bool setZeroPosAtAwake = true;

    // Whether the hand goes for good when the boost is used up: on the first run, the second and the third.
    public bool handTutorialDisableWhenBoostEnd;
    public bool secondTutorialHandDisableWhenBoostEnd = true;
    public bool thirdTutorialHandDisableWhenBoostEnd = true;

    public bool secondTutorialUseHandAnim = true;

    /// <summary>Since the process started.</summary>
    public static bool IsTutorialOnScene { get; private set; }

    public static bool IsSecondTutorialEnabled { get; private set; }

    /// <summary>No run starts before the upgrades are bought.</summary>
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
