using System.Globalization;

namespace Game;

/// <summary>Locks a button for some seconds whenever it appears and shows a countdown on it.</summary>
public sealed class GetButtonDelay : Component
{
    public SceneObject? content;
    public UiText? timer;

    /// <summary>How long the button stays locked in seconds, or 0 for no lock.</summary>
    public int BUTTON_DELAY;

    private Button? button;
    private bool canUse;
    private bool _isLocked;

    protected override void OnCreated()
    {
        if (content == null)
            return;
        button = Get<Button>();
        content.SetActive(false);
        QvPluginsBinding.WhenReady(Init);
    }

    protected override void OnDestroyed() => QvPluginsBinding.InitializationEvent -= Init;

    public void Init()
    {
        BUTTON_DELAY = QvPluginsBinding.isInReview ? 0 : RemoteValue.GetParameter("_GAME_END_GET_BUTTON_DELAY", BUTTON_DELAY);
        canUse = BUTTON_DELAY > 0;
    }

    protected override void OnEnabled()
    {
        if (!canUse)
            return;
        StopRoutines(nameof(DelayCor));
        StartRoutine(DelayCor(), nameof(DelayCor));
    }

    /// <summary>Keeps the button locked during the countdown. Its panel would otherwise unlock it after sliding in.</summary>
    protected override void LateStep()
    {
        if (_isLocked && button != null)
            button.Interactable = false;
    }

    private IEnumerator DelayCor()
    {
        SetLocked(true);
        ShowLeft(BUTTON_DELAY);
        yield return Wait.Seconds(0.25);
        for (var left = BUTTON_DELAY; left > 0; left--)
        {
            ShowLeft(left);
            yield return Wait.Seconds(1);
        }
        SetLocked(false);
    }

    private void SetLocked(bool locked)
    {
        _isLocked = locked;
        button.OrNone()?.Interactable = !locked;
        content!.SetActive(locked);
    }

    private void ShowLeft(int seconds)
    {
        timer.OrNone()?.Text = seconds.ToString(CultureInfo.InvariantCulture);
    }
}
