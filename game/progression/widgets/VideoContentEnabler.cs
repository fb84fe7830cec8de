/*
 * Swaps two groups of objects depending on whether a video of the chosen type is available.
 * Starting a check shows the waiting group and hides the other one. The frame step then polls the
 * plugin until it reports a video, which swaps the groups and ends the polling.
 */
using Game;

namespace Utils.UI;

/// <summary>Shows that a video is loading until one is available. After that, shows the objects that need a video.</summary>
public sealed class VideoContentEnabler : Component
{
    private const double videoCacheInterval = 0.2;

    public bool showOnEnableDisable;

    /// <summary>Objects that are shown while a video is loading.</summary>
    public SceneObject?[] videoContents = [];

    public SceneObject?[] hideWhenLoading = [];
    public BonusType videoType = BonusType.none;

    private bool checkingVideo;
    private double videoCacheTime;

    protected override void OnEnabled()
    {
        if (showOnEnableDisable)
            StartCheckingVideo();
    }

    protected override void OnDisabled()
    {
        if (showOnEnableDisable)
            HideVideoContent();
    }

    public void StartCheckingVideo()
    {
        // With the type none there is nothing to wait for, so the waiting group is hidden at once
        // and no polling starts.
        checkingVideo = videoType != BonusType.none;
        videoCacheTime = Time.RealNow;
        ShowWaiting(checkingVideo);
    }

    public void HideVideoContent()
    {
        checkingVideo = false;
        ShowWaiting(false);
    }

    private void ShowWaiting(bool waits)
    {
        SetObjects(videoContents, waits);
        SetObjects(hideWhenLoading, !waits);
    }

    public void SetObjects(SceneObject?[] objects, bool state) => objects.SetActive(state);

    protected override void FrameStep()
    {
        if (!checkingVideo || !Time.Reached(Time.RealNow, videoCacheTime))
            return;
        // A missing plugin counts as no video yet, so polling goes on every 0.2 seconds.
        if (QvPluginsBinding.Instance?.IsVideoAvailable(videoType) == true)
            HideVideoContent();
        else
            videoCacheTime = Time.RealNow + videoCacheInterval;
    }
}
