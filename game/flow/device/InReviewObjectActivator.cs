namespace Game;

/// <summary>
/// Simplifies the interface while the app store reviews the game. Checks several times, because the remote value that tells whether the
/// review is over may arrive late.
/// </summary>
public sealed class InReviewObjectActivator : Component
{
    private const double checkInterval = 1;
    private const int NotDecided = -1;

    public List<SceneObject> sceneObjectToEnableIfInReview = [];
    public List<SceneObject> sceneObjectToDisableIfInReview = [];
    public List<ReviewTransform> reviewTransform = [];
    public SceneEvent OnReviewEnabled = new();
    public SceneEvent OnReviewDisabled = new();

    private bool isInited;
    private double nextCheckTime;
    private int checkCount = 5;
    private int checkState = NotDecided;

    protected override void OnFirstFrame()
    {
        foreach (var entry in reviewTransform)
            if (entry.trans != null)
                entry.defaultScale = entry.trans.LocalScale;
        isInited = true;
        CheckInReview();
    }

    protected override void FrameStep()
    {
        if (nextCheckTime < Time.Now)
            CheckInReview();
    }

    public void CheckInReview()
    {
        if (!isInited)
            return;
        nextCheckTime = Time.Now + checkInterval;
        var inReview = QvPluginsBinding.isInReview;
        SetReviewState(inReview);
        if (!inReview || --checkCount <= 0)
            Enabled = false;
    }

    public void SetReviewState(bool state)
    {
        var value = state ? 1 : 0;
        if (checkState == value)
            return;
        checkState = value;
        foreach (var entry in reviewTransform)
            entry.trans.OrNone()?.LocalScale = state ? entry.inReviewScale : entry.defaultScale;
        foreach (var shown in sceneObjectToDisableIfInReview)
            shown.SetActive(!state);
        foreach (var shown in sceneObjectToEnableIfInReview)
            shown.SetActive(state);
        (state ? OnReviewEnabled : OnReviewDisabled).Raise();
    }
}
