namespace Game;

/// <summary>
/// Guides a new player through the first three runs. During the first runs, a picture of a hand asks the player to keep a finger on the
/// screen. Before the third run, the tutorial explains the upgrades. Each load of the scene selects the hint to show.
/// </summary>
public sealed partial class GameTutorial : HandTutorial
{
    /// <summary>
    /// Whether this object moves to the origin of its parent at the start. The position that the scene sets for this object then has no
    /// effect.
    /// </summary>
    public bool setZeroPosAtAwake = true;

    // Whether the hand disappears for good when the boost has run out. There is one setting each for the first, second and third run.
    public bool handTutorialDisableWhenBoostEnd;
    public bool secondTutorialHandDisableWhenBoostEnd = true;
    public bool thirdTutorialHandDisableWhenBoostEnd = true;

    public bool secondTutorialUseHandAnim = true;

    /// <summary>Whether this component has existed in any scene since the program started.</summary>
    public static bool IsTutorialOnScene { get; private set; }

    public static bool IsSecondTutorialEnabled { get; private set; }

    /// <summary>True while the third run can't start because the player must first buy upgrades.</summary>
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
