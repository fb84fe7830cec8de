namespace Game;

/// <summary>The logo at the start of the game. The sound is muted at first and fades in while the logo fades out.</summary>
public sealed class StartLogoController : Component
{
    // Keys of remote values. Each value is also stored under its key, and applies from the next start on.
    public const string ENABLED_KEY = "_GAME_START_LOGO_ENABLED";
    public const string DISPLAY_DURATION_KEY = "_GAME_START_LOGO_DURATION";
    public const string HIDE_DURATION_KEY = "_GAME_START_LOGO_HIDE_DURATION";

    private static bool _itWasCalledBefore;
    private static bool _itWasUpdatedValues;

    public bool canUseLogo = true;
    public CanvasGroup? canvasGroup;
    public float displayDuration = 1.5f;
    public float hideAnimDuration = 0.5f;
    public SceneObject?[] logosAtFirstLaunch = [];
    public SceneObject?[] logosAfterFirstLaunch = [];

    private double _showedCounter;

    /// <summary>Whether the logo is visible. The game waits until it is hidden.</summary>
    public static bool IsShowed { get; private set; }

    protected override void OnCreated()
    {
        IsShowed = false;
        Transform.LocalPosition = Vector3.Zero;
        var itsFirstLaunchEver = !Preferences.Has(ENABLED_KEY);
        if (!_itWasUpdatedValues)
            QvPluginsBinding.WhenReady(UpdateRemoteValues);
        if (!_itWasCalledBefore)
        {
            _itWasCalledBefore = true;
            logosAtFirstLaunch.SetActive(itsFirstLaunchEver);
            logosAfterFirstLaunch.SetActive(!itsFirstLaunchEver);
            if (canUseLogo && Preferences.Get(ENABLED_KEY, 1) == 1)
            {
                ShowLogo();
                return;
            }
        }
        HideLogo();
    }

    protected override void OnDestroyed() => QvPluginsBinding.InitializationEvent -= UpdateRemoteValues;

    protected override void FrameStep()
    {
        if (Time.Reached(_showedCounter, displayDuration))
        {
            IsShowed = false;
            canvasGroup.OrNone()?.BlocksPointer = false;
            var left = hideAnimDuration > 0 ? 1 - (float)(_showedCounter - displayDuration) / hideAnimDuration : 0;
            SetAlpha(Maths.Clamp01(left));
            Sound.ListenerVolume = Maths.Clamp01(1 - left);
            if (left <= 0)
                HideLogo();
        }
        // Adds one physics step per frame instead of the frame's duration, because the delays were tuned that way.
        _showedCounter += Time.Step;
    }

    private void ShowLogo()
    {
        // After the first start, the logo appears only if a remote value enables it.
        if (!Preferences.Has(ENABLED_KEY))
            Preferences.Set(ENABLED_KEY, 0);
        Sound.ListenerVolume = 0;
        displayDuration = Preferences.Get(DISPLAY_DURATION_KEY, displayDuration);
        hideAnimDuration = Preferences.Get(HIDE_DURATION_KEY, hideAnimDuration);
        SetAlpha(1);
        _showedCounter = 0;
        canvasGroup.OrNone()?.Object.SetActive(true);
        IsShowed = true;
    }

    private void HideLogo()
    {
        Sound.ListenerVolume = 1;
        canvasGroup.OrNone()?.Object.SetActive(false);
        Object.SetActive(false);
        IsShowed = false;
    }

    private void SetAlpha(float alpha)
    {
        canvasGroup.OrNone()?.Alpha = alpha;
    }

    private void UpdateRemoteValues()
    {
        QvPluginsBinding.InitializationEvent -= UpdateRemoteValues;
        _itWasUpdatedValues = true;
        Preferences.Set(ENABLED_KEY, RemoteValue.GetParameter(ENABLED_KEY, false) ? 1 : 0);
        Preferences.Set(DISPLAY_DURATION_KEY, Maths.Clamp(RemoteValue.GetParameter(DISPLAY_DURATION_KEY, displayDuration), 0.5f, 5));
        Preferences.Set(HIDE_DURATION_KEY, Maths.Clamp(RemoteValue.GetParameter(HIDE_DURATION_KEY, hideAnimDuration), 0, 3));
    }
}
