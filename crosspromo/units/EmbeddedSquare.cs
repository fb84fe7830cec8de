using Palvane.Utility;

namespace Palvane.CrossPromo;

/// <summary>Silent videos within the game's own screens, one after another.</summary>
public class EmbeddedSquare(AdData adData, DisplayedAdInfo info) : IAd
{
    private AdData adData = adData;
    private DisplayedAdInfo currentlyDisplayedAdInfo = info;
    private bool isDestroyed;
    private bool isClicking;
    private VideoPlayer? videoPlayer;
    private SceneObject? hostSceneObject;
    private RenderTexture? renderTexture;
    private Action<EmbeddedSquare>? hideElementDisplayingAd;

    /// <summary>
    /// How many seconds after the player's next click a new video starts. Null if that click starts none, because it is the first one.
    /// </summary>
    private float? nextVideoDelay;

    /// <summary>Raised each time a new video is shown.</summary>
    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    /// <summary>
    /// Whether the promotion reports by itself that the player has seen it. If not, the caller must report it with <see cref="Impress"/>.
    /// </summary>
    public bool AutoExecuteImpression { get; set; } = true;

    public bool AutoDisplayNextCreation { get; set; } = true;

    /// <summary>Whether the current video is repeated while there is no next one. If not, the square with the video is hidden.</summary>
    public bool LoopCreationInManualMode { get; set; } = true;

    public void Show() =>
        Exceptions.Throw(new NotSupportedException("Cast the ad to EmbeddedSquare and show it with a texture, a host and a handler."));

    /// <param name="targetTexture">Texture into which the videos are played.</param>
    /// <param name="host">Object that gets the video player.</param>
    /// <param name="hideElementDisplayingAdHandler">Called when there is no video left to show.</param>
    public void Show(RenderTexture? targetTexture, SceneObject? host, Action<EmbeddedSquare>? hideElementDisplayingAdHandler)
    {
        if (!CanBeUsed())
        {
            ShowFailed?.Invoke();
            return;
        }
        var missing = hideElementDisplayingAdHandler is null ? nameof(hideElementDisplayingAdHandler)
            : host == null ? nameof(host)
            : targetTexture == null ? nameof(targetTexture)
            : null;
        if (missing is not null)
        {
            Exceptions.Throw(new ArgumentNullException(missing));
            return;
        }
        renderTexture = targetTexture;
        hostSceneObject = host;
        hideElementDisplayingAd = hideElementDisplayingAdHandler;
        ThreadUtility.ExecuteOnMainThread(ShowInternal);
    }

    public void Click()
    {
        if (!CanBeUsed() || isClicking)
            return;
        try
        {
            _ = ExecuteClick();
            var configuration =
                Core.GetService<CrossPromoService>()?.GetConfiguration(AdUnit.EmbeddedSquare) as EmbeddedSquareAdUnitConfiguration;
            Clicked?.Invoke();
            // The first click only opens the promoted app. Each later click also starts the next video.
            if (nextVideoDelay is { } delay)
            {
                nextVideoDelay = null;
                DelayedNext(delay);
            }
            switch (configuration?.behaviourOnClick ?? EmbeddedSquareBehaviourOnClick.ShowNextVideo)
            {
                case EmbeddedSquareBehaviourOnClick.DoNothing:
                    break;
                case EmbeddedSquareBehaviourOnClick.ShowNextVideo:
                    nextVideoDelay = configuration?.nextVideoDelay ?? 0;
                    break;
                case EmbeddedSquareBehaviourOnClick.Hide:
                    Hide();
                    break;
                default:
                    Exceptions.Throw(new ArgumentOutOfRangeException(nameof(configuration.behaviourOnClick)));
                    break;
            }
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[CP] Exception during click.\n{0}", error);
        }
    }

    public void Hide()
    {
        if (!CanBeUsed())
            return;
        isDestroyed = true;
        if (videoPlayer != null)
        {
            videoPlayer.LoopPointReached -= OnVideoEnded;
            videoPlayer.Stop();
            EngineObject.Destroy(videoPlayer);
        }
        hideElementDisplayingAd?.Invoke(this);
        hideElementDisplayingAd = null;
        hostSceneObject = null;
        renderTexture = null;
        Hidden?.Invoke();
        Hidden = null;
        Log.Info("[CP] Hiding embedded square.");
    }

    public void Destroy() => Hide();

    public void Impress()
    {
        if (CanBeUsed() && !AutoExecuteImpression)
            ExecuteImpression();
    }

    public void Next()
    {
        Log.Info("[CP] Attempt to create the next ad in Embedded square.");
        if (!CanBeUsed())
        {
            ShowFailed?.Invoke();
            return;
        }
        if (TakeNext())
            ShowInternal();
        else
            HideWithoutAd();
    }

    private bool TakeNext()
    {
        var service = Core.GetService<CrossPromoService>();
        if (service?.GetAd(AdUnit.EmbeddedSquare, currentlyDisplayedAdInfo.placementIdentifier!) is not EmbeddedSquare next)
            return false;
        adData = next.adData;
        currentlyDisplayedAdInfo = next.currentlyDisplayedAdInfo;
        return true;
    }

    /// <param name="delay">In seconds.</param>
    public void DelayedNext(float delay)
    {
        if (delay < 0)
            EngineLog.Warning("[CP] Delay has been set to be less than 0!");
        if (delay <= 0)
            Next();
        else
            Core.BehaviourHost!.InvokeAfterRealtime(NextUnlessHidden, delay);
    }

    private void NextUnlessHidden()
    {
        if (!isDestroyed)
            Next();
    }

    private void ShowInternal()
    {
        if (hostSceneObject == null)
        {
            Hide();
            return;
        }
        if (videoPlayer == null)
            videoPlayer = hostSceneObject.Add<VideoPlayer>();
        videoPlayer.Target = renderTexture;
        videoPlayer.HasSound = false;
        videoPlayer.LoopPointReached -= OnVideoEnded;
        videoPlayer.LoopPointReached += OnVideoEnded;
        videoPlayer.Loop = !AutoDisplayNextCreation && LoopCreationInManualMode;
        videoPlayer.Path = adData.localContentAssetUrl;
        videoPlayer.Play();
        if (!videoPlayer.IsPlaying)
        {
            // Marks the video as broken. Otherwise, the queue would offer the same unreadable video forever.
            adData.isBroken = true;
            if (TakeNext())
            {
                ShowInternal();
                return;
            }
            ShowFailed?.Invoke();
            HideWithoutAd();
            return;
        }
        Shown?.Invoke();
        Log.Info($"[CP] Show embedded square with promoted app id {currentlyDisplayedAdInfo.promotedAppId}.");
        if (AutoExecuteImpression)
            ExecuteImpression();
    }

    private void OnVideoEnded(VideoPlayer player)
    {
        player.LoopPointReached -= OnVideoEnded;
        if (AutoDisplayNextCreation)
            Next();
        else if (!LoopCreationInManualMode)
            HideWithoutAd();
    }

    private void HideWithoutAd()
    {
        Log.Info("[CP] No ad is available for embedded square.");
        Hide();
    }

    private void ExecuteImpression() =>
        Core.GetService<CrossPromoService>()?.ExecuteImpression(AdUnit.EmbeddedSquare, currentlyDisplayedAdInfo, doAdvanceQueue: true);

    private async Task ExecuteClick()
    {
        if (Core.GetService<CrossPromoService>() is not { } service)
            return;
        isClicking = true;
        var clicked = currentlyDisplayedAdInfo;
        var alreadyClicked = await service.ExecuteClickAsync(AdUnit.EmbeddedSquare, clicked);
        isClicking = false;
        // Marks the video as clicked, unless the next video has started in the meantime. The first click on that one must still count.
        if (currentlyDisplayedAdInfo == clicked)
            currentlyDisplayedAdInfo.alreadyClicked = alreadyClicked;
    }

    private bool CanBeUsed()
    {
        if (isDestroyed)
            Exceptions.Throw(
                new InvalidOperationException("This ad is disposed and should no longer be used. Request new ad through the service.")
            );
        return !isDestroyed;
    }
}
