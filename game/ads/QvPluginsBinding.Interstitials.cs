using Zentrik.HyperCasual;

namespace Game;

// Decides whether an interstitial (a full-screen ad) can be shown between two attempts. The first attempts of a session have none. After
// them, it depends on the number of attempts and the time since the last interstitial.
public sealed partial class QvPluginsBinding
{
    private const string InterstitialPlacement = "GAME";
    private const string manualInterstitialCachingKey = "manual_interstitial_caching";
    private const double WaitingScreenSeconds = 5;

    /// <summary>Values of <see cref="END_AD_START_TIME_INTERVAL"/> below this are ignored.</summary>
    private const float ShortestStartInterval = 0.5f;

    /// <summary>Whether an interstitial can be shown before the next attempt.</summary>
    public static bool showInterstitialAd;

    public static bool interstitialShownAtLeastOnce;
    public static bool isInterstitialWaitingScreen;

    private static bool itsFreeOfInterstitials = true;
    private static bool isInterstitialsInited;
    private static bool isInitedInterstitial;
    private static int interstitialIntervalShowCounter;
    private static double interstitialIntervalShowTime;

    /// <summary>Optional object that blocks presses while an interstitial is opening.</summary>
    public SceneObject? blockInputForInterstitial;

    /// <summary>Number of attempts at the start of a session that are never followed by an interstitial.</summary>
    public int END_AD_FREE_GAMES = 1;

    /// <summary>Number of attempts between two interstitials.</summary>
    public int END_AD_INTERVAL = 1;

    /// <summary>Minimum seconds of real time between two interstitials.</summary>
    public float END_AD_TIME_INTERVAL = 65;

    /// <summary>Seconds of real time after the start of the program in which no interstitial is shown.</summary>
    public float END_AD_START_TIME_INTERVAL;

    /// <summary>
    /// <see cref="interstitialIntervalDependencyAND"/> is true if a remote setting has the value "AND". This field tells whether the
    /// setting may also be written in lower case.
    /// </summary>
    public bool END_AD_DEPENDENCY = true;

    /// <summary>
    /// Whether both <see cref="END_AD_INTERVAL"/> and <see cref="END_AD_TIME_INTERVAL"/> must have passed before the next interstitial.
    /// Otherwise, one of them is enough.
    /// </summary>
    private bool interstitialIntervalDependencyAND = true;
    private bool wasShowedInterstitial;

    private static bool MayShowAds =>
        !isInReview
        && !DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD)
        && DebugController.GetDebugValue(DebugValueType.HUD_ENABLED);

    private void ReadInterstitialValues()
    {
        END_AD_FREE_GAMES = GameManager.SessionCounter == 1
            ? RemoteValue.GetParameter("_GAME_END_AD_FREE_GAMES", END_AD_FREE_GAMES)
            : RemoteValue.GetParameter("_GAME_END_AD_FREE_GAMES_NEXT_SESSIONS", 0);
        END_AD_INTERVAL = RemoteValue.GetParameter("_GAME_END_AD_INTERVAL", END_AD_INTERVAL);
        END_AD_TIME_INTERVAL = RemoteValue.GetParameter("_GAME_END_AD_TIME_INTERVAL", END_AD_TIME_INTERVAL);
        interstitialIntervalDependencyAND =
            RemoteValue.GetParameter("_GAME_INTERSTITIAL_INTERVAL_DEPENDENCY", "AND", toUpper: END_AD_DEPENDENCY) == "AND";
        if (itsFreeOfInterstitials)
            itsFreeOfInterstitials = END_AD_FREE_GAMES > 0;
        if (isInterstitialsInited)
            return;
        isInterstitialsInited = true;
        END_AD_START_TIME_INTERVAL = RemoteValue.GetParameter("_GAME_END_AD_START_TIME_INTERVAL", END_AD_START_TIME_INTERVAL);
        if (END_AD_START_TIME_INTERVAL < ShortestStartInterval)
            return;
        interstitialIntervalShowCounter = 0;
        interstitialIntervalShowTime = Time.RealNow + END_AD_START_TIME_INTERVAL;
    }

    /// <summary>Called after every run. The first call starts to load interstitials, unless the ad provider loads them by itself.</summary>
    public void ManualInitInterstitials()
    {
        if (isInitedInterstitial || !IsInitialized)
            return;
        isInitedInterstitial = true;
        if (Quorvex.GetLocalParameter(manualInterstitialCachingKey).ToLowerInvariant() == "true")
            Quorvex.StartCachingInterstitial();
    }

    /// <summary>Shows an interstitial if possible. Returns whether one was started.</summary>
    /// <param name="force">Whether to show one even if <see cref="showInterstitialAd"/> is false.</param>
    public bool TryShowInterstitialAd(bool force)
    {
        if (disableAllAds || isInReview || !force && !showInterstitialAd)
            return false;
        showInterstitialAd = false;
        interstitialIntervalShowCounter++;
        if (itsFreeOfInterstitials)
        {
            if (interstitialIntervalShowCounter <= END_AD_FREE_GAMES)
                return false;
            itsFreeOfInterstitials = false;
            ForceInterstitialOnNextShow(resetAlsoTime: false);
        }
        return CanShowInterstitial() && ShowInterstitialAd(showWaitingScreen: true);
    }

    public bool CanShowInterstitial()
    {
        var enoughAttempts = interstitialIntervalShowCounter >= END_AD_INTERVAL;
        var enoughTime = Time.Reached(Time.RealNow, interstitialIntervalShowTime);
        return interstitialIntervalDependencyAND ? enoughAttempts && enoughTime : enoughAttempts || enoughTime;
    }

    public bool IsInterstitialReady() => Quorvex.IsInterstitialReady(InterstitialPlacement);

    public void ForceInterstitialOnNextShow(bool resetAlsoTime)
    {
        interstitialIntervalShowCounter = END_AD_INTERVAL + 1;
        if (resetAlsoTime)
            interstitialIntervalShowTime = 0;
    }

    public void ResetInterstitial(bool counter, bool time)
    {
        if (counter)
            interstitialIntervalShowCounter = 0;
        if (time)
            interstitialIntervalShowTime = Time.RealNow + END_AD_TIME_INTERVAL;
    }

    public bool ShowInterstitialAd(bool showWaitingScreen)
    {
        if (disableAllAds || !IsInitialized || !MayShowAds)
            return false;
        EventManager.LogInterstitialAdEvent(EventType.INT_AD_SHOW);
        if (IsInterstitialReady())
        {
            PrepareBeforeInterstitial(showWaitingScreen);
            Quorvex.ShowInterstitial(InterstitialPlacement);
            return true;
        }
        if (DisplayAppController.TryShowInterstitial())
        {
            PrepareBeforeInterstitial(showWaitingScreen);
            return true;
        }
        EventManager.LogInterstitialAdEvent(EventType.INT_AD_FAILED);
        return false;
    }

    private void PrepareBeforeInterstitial(bool showWaitingScreen)
    {
        HideInterstitialWaitingScreen();
        if (showWaitingScreen)
            ShowInterstitialWaitingScreen();
        wasShowedInterstitial = true;
        ResetInterstitial(counter: true, time: true);
        Sound.ListenerVolume = 0;
    }

    public void InterstitialShowSuccessful()
    {
        if (!wasShowedInterstitial)
            return;
        Sound.ListenerVolume = 0;
        HideInterstitialWaitingScreen();
        ResetInterstitial(counter: true, time: true);
    }

    public void InterstitialClick()
    {
        if (!wasShowedInterstitial)
            return;
        HideInterstitialWaitingScreen();
        ResetInterstitial(counter: true, time: true);
    }

    public void InterstitialShowFail()
    {
        if (!wasShowedInterstitial)
            return;
        EndInterstitial();
        EventManager.LogInterstitialAdEvent(EventType.INT_AD_FAILED);
    }

    public void InterstitialClose()
    {
        if (!wasShowedInterstitial)
            return;
        DisplayAppControllerInterstitialClose();
        EventManager.LogInterstitialAdEvent(EventType.INT_AD_SUCCESS);
    }

    /// <summary>
    /// Called when one of the publisher's own ads was closed. The wait for the next interstitial starts again, but no successful ad is
    /// reported.
    /// </summary>
    public void DisplayAppControllerInterstitialClose()
    {
        if (!wasShowedInterstitial)
            return;
        EndInterstitial();
        ResetInterstitial(counter: true, time: true);
        if (interstitialShownAtLeastOnce)
            return;
        interstitialShownAtLeastOnce = true;
        BannerController.Instance?.RefreshBanner();
    }

    private void EndInterstitial()
    {
        Sound.ListenerVolume = 1;
        HideInterstitialWaitingScreen();
        wasShowedInterstitial = false;
    }

    private void ShowInterstitialWaitingScreen()
    {
        if (
            isInterstitialWaitingScreen
            || !DeviceFacts.NetworkReachable
            || !RemoteValue.GetParameter("_GAME_INTERSTITIAL_WAITING_SCREEN", false)
        )
            return;
        isInterstitialWaitingScreen = true;
        StartRoutine(InterstitialWaitingScreen(), nameof(InterstitialWaitingScreen));
    }

    private IEnumerator InterstitialWaitingScreen()
    {
        blockInputForInterstitial.OrNone()?.SetActive(true);
        ShowWaitingScreen();
        yield return Wait.Seconds(WaitingScreenSeconds);
        HideInterstitialWaitingScreen();
    }

    private void HideInterstitialWaitingScreen()
    {
        if (!isInterstitialWaitingScreen)
            return;
        isInterstitialWaitingScreen = false;
        StopRoutines(nameof(InterstitialWaitingScreen));
        blockInputForInterstitial.OrNone()?.SetActive(false);
        HideWaitingScreen();
    }
}
