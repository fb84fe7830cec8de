namespace Game;

/// <summary>The page after a run.</summary>
public class ResultScreenManager : Component
{
    private static ResultScreenManager? _instance;

    public bool useNextLevelProgressAnim;
    public GuiRectAnim? videoButtonAnim;

    /// <summary>The page begins to show; with whether the level was finished.</summary>
    public static event Action<bool>? OnResultPageShowEvent;

    public static ResultScreenManager? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>Metres of the run, as shown on the page.</summary>
    public int totalDistance { get; set; }

    public int BestScore { get; set; }

    public float TotalReward => 0;

    public float TotalGemsReward => 0;

    /// <summary>Where the level ends, along its course.</summary>
    public float endPos => -1;

    public float Progress01() => 0;

    public float Progress01(float vehiclePos) => 0;

    public void AddTotalReward(int val)
    {
    }

    public void AddTotalGemsReward(int val)
    {
    }

    public void SetTotalDistance(int val) => totalDistance = val;

    public void AddDistanceToTotalReward()
    {
    }

    public void SetResultPageParticles(bool state)
    {
    }

    public void UpdateGetButtonBg()
    {
    }

    /// <summary>The rewarded video of the page was watched.</summary>
    public void AddVideoReward()
    {
    }

    public void VideoAdCancelOrFail()
    {
    }

    /// <summary>The video for the next level was watched.</summary>
    public void ButtonNextLevelForVideoSuccess()
    {
    }

    public void ShowConfetti(float duration)
    {
    }

    protected static void RaisePageShow(bool finished) => OnResultPageShowEvent?.Invoke(finished);
}
