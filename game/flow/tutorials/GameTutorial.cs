namespace Game;

/// <summary>
/// Leads a new player through the first runs: a hand that asks to hold, on the third start the first upgrades. Each
/// load of the scene chooses anew.
/// </summary>
public sealed partial class GameTutorial : Component
{
    private const float SoundReturns = 7;
    private const float SoundFades = 5;

    /// <summary>Puts the panels in their places, wherever they were built.</summary>
    public bool setZeroPosAtAwake = true;

    // Whether the hand goes for good when the boost is used up: on the first run, the second and the third.
    public bool handTutorialDisableWhenBoostEnd;
    public bool secondTutorialHandDisableWhenBoostEnd = true;
    public bool thirdTutorialHandDisableWhenBoostEnd = true;

    public List<GuiRectAnim> handTutorialAnims = [];
    public List<GuiImageAnim> handTutorialImageAnims = [];
    public bool secondTutorialUseHandAnim = true;

    private float savedTimeScale;
    private bool handTutorialAnimsState;
    private bool handTutorialDisableOnFirstHit;

    /// <summary>Since the process started.</summary>
    public static bool IsTutorialOnScene { get; private set; }

    public static bool IsAnyTutorialEnabled { get; private set; }

    public static bool IsHandTutorialEnabled { get; private set; }

    public static bool IsSecondTutorialEnabled { get; private set; }

    /// <summary>No run starts before the upgrades are bought.</summary>
    public static bool IsThirdTutorialEnabled { get; internal set; }

    private static int EndedRuns => GameManager.Instance?.AttemptsEndCounter ?? 0;

    protected override void OnCreated()
    {
        IsTutorialOnScene = true;
        if (setZeroPosAtAwake)
            Transform.LocalPosition = Vector3.Zero;
        Enabled = false;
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
        // The run may be left while the game waits in silence.
        if (IsHandTutorialEnabled)
            Sound.ListenerVolume = 1;
        IsAnyTutorialEnabled = IsHandTutorialEnabled = IsThirdTutorialEnabled = false;
        StopListeningToUpgrades();
    }

    private void HandTutorialInit()
    {
        IsHandTutorialEnabled = false;
        HideAtOnce(handTutorialAnims, handTutorialImageAnims);
    }

    public bool HandTutorialEnable(bool disableOnFirstHit)
    {
        handTutorialDisableOnFirstHit = disableOnFirstHit;
        IsHandTutorialEnabled = true;
        Enabled = true;
        return true;
    }

    public bool SecondTutorialEnable()
    {
        IsSecondTutorialEnabled = true;
        if (secondTutorialUseHandAnim)
            HandTutorialEnable(disableOnFirstHit: true);
        return true;
    }

    public void HandTutorialDisable()
    {
        IsHandTutorialEnabled = false;
        SetHandTutorialAnims(false);
        Sound.ListenerVolume = 1;
    }

    /// <summary>The game stands still and falls silent while the player does not hold.</summary>
    protected override void FrameStep()
    {
        if (!IsHandTutorialEnabled || !GameManager.inGameplay)
            return;
        // Whoever flies without a vehicle lies on the ground after a hit: no finger helps him up.
        if (IsRunOver || (handTutorialDisableOnFirstHit || CharacterEditions.FliesFromStart.HasCurrent) && IsHit || IsBoostOver)
        {
            HandTutorialDisable();
            return;
        }
        var held = PlayerInput.AnyHeld;
        SetHandTutorialAnims(!held);
        var (volume, speed) = held ? (1, SoundReturns) : (0, SoundFades);
        Sound.ListenerVolume += (volume - Sound.ListenerVolume) * Math.Min(1, Time.RealDelta * speed);
    }

    /// <summary>A moment of slow motion that ends meanwhile would set the time going under the hand.</summary>
    protected override void LateStep()
    {
        if (handTutorialAnimsState && GameManager.inGameplay && Time.Scale != 0)
            (savedTimeScale, Time.Scale) = (Time.Scale, 0);
    }

    private static bool IsRunOver =>
        GameManager.win || FinishTrigger.IsDone || TriggerReset.isReseted || RearWheelDrive.carStopped ||
        NewCarCounterManager.Instance?.CarScript is { hasReseted: true };

    private static bool IsHit => RearWheelDrive.firstHitDone || RagdollController.firstHitDone;

    private bool IsBoostOver =>
        RearWheelDrive.AvailableBoostTimeNormalized <= 0 &&
        (handTutorialDisableWhenBoostEnd && EndedRuns == 0 ||
            secondTutorialHandDisableWhenBoostEnd && IsSecondTutorialEnabled ||
            thirdTutorialHandDisableWhenBoostEnd && thirdTutorialHandEnabled);

    private void SetHandTutorialAnims(bool state)
    {
        if (state == handTutorialAnimsState)
            return;
        handTutorialAnimsState = state;
        if (state)
        {
            savedTimeScale = Time.Scale;
            Time.Scale = 0;
            Show(handTutorialAnims, handTutorialImageAnims);
        }
        else
        {
            Time.Scale = savedTimeScale;
            Hide(handTutorialAnims, handTutorialImageAnims);
        }
    }

    private static void Show(List<GuiRectAnim> panels, List<GuiImageAnim> images)
    {
        panels.Show();
        images.Show();
    }

    private static void Hide(List<GuiRectAnim> panels, List<GuiImageAnim> images)
    {
        panels.Hide();
        images.Hide();
    }

    private static void HideAtOnce(List<GuiRectAnim> panels, List<GuiImageAnim> images)
    {
        foreach (var panel in panels)
        {
            panel.disableObjectOnHide = true;
            panel.HideImmediately();
        }
        foreach (var image in images)
        {
            image.disableObjectOnHide = true;
            image.HideImmediately();
        }
    }
}
