/*
 * Runs one full-screen ad at a time. The static Try methods reach the living panel through
 * instance, then ShowInterstitial or ShowRewardVideo picks a game, prepares its picture or clip
 * and passes the result to Display. Display stores the callbacks, mutes the game and starts the
 * countdown, which ends by trying the end card and enabling the close button. ButtonClose hides
 * the ad and then reports the close. The two current infos also mark the panel as busy, so Hide
 * has to clear them before another ad can start.
 */
using System.Globalization;

namespace Game;

/// <summary>
/// Shows full-screen ads for the publisher's other games: a picture or video, then an end card that repeats. The player can close the ad
/// after a countdown in real time.
/// </summary>
public sealed class DisplayAppPanel : Component
{
    private static DisplayAppPanel? instance;

    public List<DisplayAppCrossPromoInfo> customCrossPromo = [];
    public bool muteSound = true;

    /// <summary>The ad's camera. Like the contents below, it is active only while an ad is visible.</summary>
    public SceneObject? cameraObject;
    public SceneObject[] contents = [];
    public UiText? closeButtonTxt;

    /// <summary>Whether the progress bar of the countdown fills up instead of emptying.</summary>
    public bool progressAsLoading;
    public Image[] closeButtonProgressObjects = [];

    /// <summary>Objects that replace the countdown when the ad can be closed.</summary>
    public SceneObject[] closeButtonEndObjects = [];
    public Image? interstitialImage;

    /// <summary>Seconds until an ad can be closed.</summary>
    public int interstitialTimeToClose = 2;

    /// <summary>If there is no video ad, whether the player can get the reward for looking at a picture ad instead.</summary>
    public bool canUseInterstitialAsVideo = true;
    public RawImage? videoImage;

    /// <summary>Seconds until an ad with a reward can be closed.</summary>
    public int videoTimeToClose = 15;

    [RunState] private VideoPlayer? videoPlayer;
    [RunState] private RenderTexture? renderTexture;
    /// <summary>
    /// At most one of the two infos is set. The field tells the purpose of the ad, not its medium:
    /// a picture shown for a reward is in currentVideoInfo.
    /// </summary>
    private DisplayAppCrossPromoInfo? currentInterstitialInfo;
    private DisplayAppCrossPromoInfo? currentVideoInfo;
    private Action<DisplayAppCrossPromoInfo>? clickAction;
    private Action<DisplayAppCrossPromoInfo>? closeAction;
    /// <summary>
    /// True only from the end of the countdown until Hide, so earlier presses of the close button
    /// do nothing.
    /// </summary>
    private bool canUseCloseButton;
    private bool isEndCardShowing;

    public static bool CanShowAnyInterstitial => IsOn && Catalogue.AllAvailableInterstitialInfos.Length > 0;

    /// <summary>Whether any of the ads can give a reward.</summary>
    public static bool CanShowAnyVideoReward =>
        IsOn
        && (
            Catalogue.AllAvailableRewardVideoInfos.Length > 0
            || instance!.canUseInterstitialAsVideo && Catalogue.AllAvailableInterstitialInfos.Length > 0
        );

    /// <summary>
    /// Must be tested before each use of instance, because the callers dereference it without a
    /// null check of their own.
    /// </summary>
    private static bool IsOn => instance != null && DisplayAppController.IsCrossPromoNoFillEnabled;

    private static DisplayAppCrossPromoConfig Catalogue => DisplayAppCrossPromoConfig.Instance;

    /// <summary>
    /// A request during a running ad fails here, before Display, whose failure path would hide that
    /// ad.
    /// </summary>
    private bool CanShowAd =>
        currentInterstitialInfo is null
        && currentVideoInfo is null
        && cameraObject != null
        && contents.Length > 0
        && (canUseInterstitialAsVideo ? interstitialImage != null : videoImage != null);

    public static bool TryShowInterstitial(Action<DisplayAppCrossPromoInfo> click, Action<DisplayAppCrossPromoInfo> close) =>
        IsOn && instance!.ShowInterstitial(click, close);

    public static bool TryShowRewardVideo(Action<DisplayAppCrossPromoInfo> click, Action<DisplayAppCrossPromoInfo> close) =>
        IsOn && instance!.ShowRewardVideo(click, close);

    public bool ShowInterstitial(Action<DisplayAppCrossPromoInfo> click, Action<DisplayAppCrossPromoInfo> close)
    {
        // The catalogue caches its lists, but the remote switch can change later, so the picked
        // game is checked again. If it fails, no other game is tried.
        if (!CanShowAd || Pick(Catalogue.AllAvailableInterstitialInfos) is not { IsInterstitialAvailable: true } app)
            return false;
        // Set before the picture is prepared. If that fails, Display calls Hide, which clears it
        // again.
        currentInterstitialInfo = app;
        return Display(ShowPicture(app), interstitialTimeToClose, click, close);
    }

    public bool ShowRewardVideo(Action<DisplayAppCrossPromoInfo> click, Action<DisplayAppCrossPromoInfo> close)
    {
        if (!CanShowAd)
            return false;
        var app = Pick(Catalogue.AllAvailableRewardVideoInfos);
        // Remembers which list the game came from, because the availability check and the medium
        // both depend on it.
        var isVideo = app is not null;
        if (!isVideo && canUseInterstitialAsVideo)
            app = Pick(Catalogue.AllAvailableInterstitialInfos);
        if (app is null || !(isVideo ? app.IsRewardVideoAvailable : app.IsInterstitialAvailable))
            return false;
        currentVideoInfo = app;
        // The clip or picture is prepared while the arguments are evaluated, so Display only
        // learns whether that worked. The clip plays once, and OnClipEnded then tries the end
        // card.
        return Display(
            isVideo ? PlayClip(app.rewardVideoInfos.GetRandomClip(), loop: false) : ShowPicture(app),
            videoTimeToClose,
            click,
            close
        );
    }

    public void ButtonClose()
    {
        if (!canUseCloseButton)
            return;
        // Both values are read before Hide, which clears them.
        var app = currentInterstitialInfo ?? currentVideoInfo;
        var close = closeAction;
        // Hide the panel before the callback, because the callback continues the game and may request the next ad.
        Hide();
        if (app is not null)
            close?.Invoke(app);
    }

    public void ButtonInterstitial() => OpenApp();

    public void ButtonRewardVideo() => OpenApp();

    protected override void OnCreated()
    {
        instance = this;
        videoPlayer = Object.Add<VideoPlayer>();
        videoPlayer.PlayOnCreation = false;
        videoPlayer.HasSound = true;
        videoPlayer.LoopPointReached += OnClipEnded;
        SetActive(false);
        Catalogue.AddAdditionalCrossPromoInfos(customCrossPromo);
    }

    protected override void OnDestroyed()
    {
        // A newer panel may have taken over instance already, and it must stay registered.
        if (instance == this)
            instance = null;
        // The volume is touched only if an ad is current, so destroying an idle panel doesn't
        // change it.
        if (currentInterstitialInfo is not null || currentVideoInfo is not null)
            Unmute();
        ClearRenderTexture();
    }

    private static DisplayAppCrossPromoInfo? Pick(DisplayAppCrossPromoInfo[] apps) =>
        apps.Length > 0 ? apps[Chance.Range(0, apps.Length)] : null;

    private bool Display(bool isPrepared, int timeToClose, Action<DisplayAppCrossPromoInfo> click, Action<DisplayAppCrossPromoInfo> close)
    {
        if (!isPrepared)
        {
            // Releases the info that the caller has set. Otherwise CanShowAd would stay false and
            // block later ads.
            Hide();
            return false;
        }
        clickAction = click;
        closeAction = close;
        if (muteSound)
            Sound.ListenerVolume = 0;
        SetActive(true);
        StartRoutine(CloseTimerCor(timeToClose), nameof(CloseTimerCor));
        return true;
    }

    private bool ShowPicture(DisplayAppCrossPromoInfo app)
    {
        // The end card stands in for a missing picture. It then counts as shown, so the end of the
        // countdown doesn't start it again.
        if (app.interstitialInfos.GetRandomSprite() is not { } picture || interstitialImage == null)
            return ShowEndCard(app);
        interstitialImage.Enabled = true;
        interstitialImage.Sprite = picture;
        return true;
    }

    private bool ShowEndCard(DisplayAppCrossPromoInfo? app)
    {
        // PlayClip comes last because it changes the player. Without a clip it returns false
        // before it touches anything, and the current picture or video stays.
        if (app is null || isEndCardShowing || !PlayClip(app.endCard, loop: true))
            return false;
        isEndCardShowing = true;
        interstitialImage.OrNone()?.Enabled = false;
        return true;
    }

    private bool PlayClip(VideoClip? clip, bool loop)
    {
        if (clip == null || videoPlayer == null)
            return false;
        // The texture has the size of its clip, so each clip gets a new one and the previous one
        // is destroyed.
        ClearRenderTexture();
        renderTexture = new RenderTexture(clip.Width, clip.Height, 0);
        if (videoImage != null)
        {
            videoImage.Texture = renderTexture;
            videoImage.Enabled = true;
        }
        videoPlayer.Target = renderTexture;
        videoPlayer.Clip = clip;
        videoPlayer.Loop = loop;
        videoPlayer.Play();
        return true;
    }

    /// <summary>
    /// Does nothing for an interstitial, where currentVideoInfo is null. If the looping end card
    /// raises the event too, isEndCardShowing prevents a restart.
    /// </summary>
    private void OnClipEnded(VideoPlayer player) => ShowEndCard(currentVideoInfo);

    private IEnumerator CloseTimerCor(int seconds)
    {
        canUseCloseButton = false;
        // With the default times, an interstitial of 2 seconds shows only the number, and a
        // rewarded ad of 15 seconds also has the progress bar.
        var hasProgress = seconds > 2;
        foreach (var progress in closeButtonProgressObjects)
        {
            progress.Enabled = hasProgress;
            progress.FillClockwise = progressAsLoading;
        }
        SetCloseButton(isUsable: false);
        // For 15 seconds, the text runs from 15 to 1 and the remaining share from 1 to 1/15. The
        // call after the loop sets it to 0. With 0 seconds or less, the loop is skipped.
        for (var left = seconds; left > 0; left--)
        {
            if (hasProgress)
                SetProgress(left / (float)seconds);
            closeButtonTxt.OrNone()?.Text = left.ToString(CultureInfo.InvariantCulture);
            yield return Wait.RealSeconds(1);
        }
        // Also replaces a clip that is still playing: a 30-second video with a countdown of 15
        // gives way to the end card after 15 seconds. Without an end card, the video continues.
        ShowEndCard(currentVideoInfo ?? currentInterstitialInfo);
        if (hasProgress)
            SetProgress(0);
        SetCloseButton(isUsable: true);
        canUseCloseButton = true;
    }

    private void SetProgress(float left)
    {
        // With a quarter of the time left, the bar is 0.75 full if progressAsLoading is set,
        // otherwise 0.25.
        foreach (var progress in closeButtonProgressObjects)
            progress.FillAmount = progressAsLoading ? 1 - left : left;
    }

    private void SetCloseButton(bool isUsable)
    {
        foreach (var end in closeButtonEndObjects)
            end.SetActive(isUsable);
        if (closeButtonTxt == null)
            return;
        // The text is always visible during the countdown. Afterwards it stays, as an X, only if
        // there are no end objects to replace it.
        closeButtonTxt.Enabled = !isUsable || closeButtonEndObjects.Length == 0;
        if (isUsable)
            closeButtonTxt.Text = "X";
    }

    /// <summary>Opens the store page of the advertised game. The ad and its countdown continue.</summary>
    private void OpenApp()
    {
        if (currentInterstitialInfo is { } shown)
            DisplayAppController.DisplayAppPageForInterstitial(shown, "interstitial_no_fill");
        else if (currentVideoInfo is not null)
            DisplayAppController.DisplayAppPageForRewardVideo(currentVideoInfo, "rv_no_fill");
        // Comes after the page is opened, because the controller's click callback sends the ID
        // that the opening call stores. The click is reported even if there was no link to open.
        if ((currentInterstitialInfo ?? currentVideoInfo) is { } app)
            clickAction?.Invoke(app);
    }

    private void SetActive(bool state)
    {
        cameraObject.OrNone()?.SetActive(state);
        foreach (var content in contents)
            content.SetActive(state);
    }

    private void Hide()
    {
        SetActive(false);
        Unmute();
        StopRoutines(nameof(CloseTimerCor));
        canUseCloseButton = isEndCardShowing = false;
        videoPlayer.OrNone()?.Stop();
        interstitialImage.OrNone()?.Enabled = false;
        videoImage.OrNone()?.Enabled = false;
        currentInterstitialInfo = currentVideoInfo = null;
        clickAction = closeAction = null;
        // Comes after the player has stopped and videoImage is disabled, because both use this
        // texture.
        ClearRenderTexture();
    }

    private void Unmute()
    {
        if (muteSound)
            Sound.ListenerVolume = 1;
    }

    private void ClearRenderTexture()
    {
        if (renderTexture != null)
            Destroy(renderTexture);
        // Lets the method run again without a texture, for example when the panel is destroyed
        // after Hide.
        renderTexture = null;
    }
}
