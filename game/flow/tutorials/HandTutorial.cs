namespace Game;

/// <summary>
/// A picture of a hand that asks the player to keep a finger on the screen. Until the player does, the game is paused and silent.
/// </summary>
public abstract class HandTutorial : Component
{
    private const float SoundReturns = 7;
    private const float SoundFades = 5;

    public List<GuiRectAnim> handTutorialAnims = [];
    public List<GuiImageAnim> handTutorialImageAnims = [];

    private float savedTimeScale;
    private bool handTutorialAnimsState;
    private bool handTutorialDisableOnFirstHit;

    /// <summary>
    /// Whether a tutorial is shown after this load of the scene. If so, other messages wait until the scene is loaded again.
    /// </summary>
    public static bool IsAnyTutorialEnabled { get; protected set; }

    public static bool IsHandTutorialEnabled { get; private set; }

    protected static int EndedRuns => GameManager.Instance?.AttemptsEndCounter ?? 0;

    /// <summary>Whether the hand disappears for good when the boost has run out.</summary>
    protected abstract bool EndsWithBoost { get; }

    protected override void OnDestroyed()
    {
        // Switches the sound on again if the player leaves the run while the tutorial has muted it.
        if (IsHandTutorialEnabled)
            Sound.ListenerVolume = 1;
        IsAnyTutorialEnabled = IsHandTutorialEnabled = false;
    }

    protected void HandTutorialInit()
    {
        // Disable this component until the tutorial begins.
        Enabled = false;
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

    public void HandTutorialDisable()
    {
        IsHandTutorialEnabled = false;
        SetHandTutorialAnims(false);
        Sound.ListenerVolume = 1;
    }

    protected override void FrameStep()
    {
        if (!IsHandTutorialEnabled || !GameManager.inGameplay)
            return;
        // Hide the hand for good when holding the screen has no more effect, for example when a flying hero has hit the ground.
        if (
            IsRunOver
            || (handTutorialDisableOnFirstHit || CharacterEditions.FliesFromStart.HasCurrent) && IsHit
            || EndsWithBoost && RearWheelDrive.AvailableBoostTimeNormalized <= 0
        )
        {
            HandTutorialDisable();
            return;
        }
        var held = PlayerInput.AnyHeld;
        SetHandTutorialAnims(!held);
        var (volume, speed) = held ? (1, SoundReturns) : (0, SoundFades);
        Sound.ListenerVolume += (volume - Sound.ListenerVolume) * Math.Min(1, Time.RealDelta * speed);
    }

    /// <summary>
    /// Keeps the game paused while the hand is visible. Otherwise a slow motion that ends would restore the normal speed of the game.
    /// </summary>
    protected override void LateStep()
    {
        if (handTutorialAnimsState && GameManager.inGameplay && Time.Scale != 0)
        {
            savedTimeScale = Time.Scale;
            Time.Scale = 0;
        }
    }

    private static bool IsRunOver =>
        GameManager.win || FinishTrigger.IsDone || TriggerReset.isReseted || RearWheelDrive.carStopped ||
        // A vehicle that brakes after its landing can't boost any more. Holding the screen has no effect then, so the hand must not ask for
        // it, unless the driver still flies on without the vehicle.
        RagdollController.Ins is not { isAloft: true }
            && NewCarCounterManager.Instance?.CarScript is { hasReseted: true } or { braking: true };

    private static bool IsHit => RearWheelDrive.firstHitDone || RagdollController.firstHitDone;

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

    protected static void Show(List<GuiRectAnim> panels, List<GuiImageAnim> images)
    {
        panels.Show();
        images.Show();
    }

    protected static void Hide(List<GuiRectAnim> panels, List<GuiImageAnim> images)
    {
        panels.Hide();
        images.Hide();
    }

    protected static void HideAtOnce(List<GuiRectAnim> panels, List<GuiImageAnim> images)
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
