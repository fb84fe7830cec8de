namespace Game;

/// <summary>
/// Collects what the player earns during a run. The result screen shows the total, and its buttons pay it out. Each reward is paid only
/// once.
/// </summary>
public sealed partial class ResultScreenManager : Component
{
    private const string BestScoreKey = "bestScore";
    private const string BestScoreExtremeKey = "bestScoreE";

    private const float EndNotRead = -1001;

    private static ResultScreenManager? _instance;

    private readonly RunReward _reward = new();
    private bool finishedLevel;
    private float ep = EndNotRead;

    public static ResultScreenManager? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>Distance of the run in metres. One edition shows it as a percentage.</summary>
    public int totalDistance { get; set; }

    public float TotalReward => _reward.totalReward;

    public float TotalGemsReward => _reward.totalGemsReward;

    // A percentage says nothing about a level of another length, so editions that show one keep a best distance for each level.
    private static string ScoreKey =>
        (ExtremeModeController.IsExtreme ? BestScoreExtremeKey : BestScoreKey)
        + (ResultEditions.CountsPercent.HasCurrent ? LevelSelectController.Instance?.PlayedLevelID : null);

    public int BestScore
    {
        get => Preferences.Get(ScoreKey, 0);
        set => Preferences.Set(ScoreKey, value);
    }

    /// <summary>Position of the level's end along the course, or -1 in a level without an end.</summary>
    public float endPos
    {
        get
        {
            if (ep <= EndNotRead + 1)
                ep = FindEnd();
            return ep;
        }
    }

    private float FindEnd()
    {
        if (ResultEditions.EndsWhereRunEnds.HasCurrent && finishedLevel)
            return totalDistance;
        if ((SceneTarget.Ins ?? Search.First<SceneTarget>()) is { EndPos.Z: >= 0 } scene)
            return scene.EndPos.Z;
        if (Search.First<FinishTarget>() is { Transform.Position.Z: >= 0 } target)
            return target.Transform.Position.Z;
        if (Search.First<FinishTrigger>() is { } volume)
            return (volume.overrideEndPosition.OrNone() ?? volume.Transform).Position.Z;
        return -1;
    }

    /// <summary>Progress of the run toward the level's end, 0 to 1.</summary>
    public float Progress01() => finishedLevel ? 1 : Progress01(totalDistance);

    public float Progress01(float vehiclePos)
    {
        if (!useNextLevelProgressAnim)
            return ProgressAt(vehiclePos);
        // In levels with several variants, the progress is the share of variants up to and including the current one.
        return LevelVariants.Instance is { VariantCount: > 0 } variants
            ? Maths.Clamp01((variants.CurrentVariant + 1f) / variants.VariantCount)
            : 0;
    }

    /// <summary>Progress toward the level's end, 0 to 1. Always 0 in levels without an end.</summary>
    public float ProgressAt(float metres) => endPos > 0 ? Maths.Clamp01(metres / (endPos - CourseBegin)) : 0;

    /// <summary>Metres from the displayed distance to the level's end.</summary>
    private float DistanceLeft => endPos - CourseBegin - totalDistance;

    /// <summary>
    /// Position from which the distance is measured. It is not the start of the level if the character first runs on foot.
    /// </summary>
    private static float CourseBegin => NewCarCounterManager.Instance?.CarScript.OrNone()?.StartHopPos.Z ?? 0;

    public void AddTotalReward(int val) => _reward.Add(val);

    public void AddTotalGemsReward(int val)
    {
        if (rewardGemsAnim != null)
            _reward.AddGems(val);
    }

    public void SetTotalDistance(int val) => totalDistance = val;

    /// <summary>Pays for the distance in the side view. Other runs pay for it through <see cref="PointsManager"/>.</summary>
    public void AddDistanceToTotalReward() => _reward.AddSideViewDistance(totalDistance);

    public void ShowConfetti(float duration)
    {
        confetti.OrNone()?.Show(duration);
        additionalConfetti.SetActive(true);
    }

    public void SetResultPageParticles(bool state)
    {
        if (resultPageParticles == null)
            return;
        if (state)
            resultPageParticles.Enable();
        else
            resultPageParticles.Disable();
    }

    protected override void OnFirstFrame()
    {
        LevelSelectController.LevelLoadedEvent += LevelLoaded;
        if (BoardManager.Instance is { } boards)
        {
            _boards = boards;
            boards.OnBoardShow += HandleBoardShow;
            boards.OnBoardHide += HandleBoardHide;
        }
        HideNow(getButtonAnim);
        HideNow(continueButtonAnim);
        HideNow(videoAdRewardAnim);
        HideNow(downGradientAnim);
        foreach (var panel in superHeroGUI)
        {
            HideNow(panel);
            panel.OrNone()?.Object.SetActive(false);
        }
    }

    protected override void OnDestroyed()
    {
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        if (_boards == null)
            return;
        _boards.OnBoardShow -= HandleBoardShow;
        _boards.OnBoardHide -= HandleBoardHide;
    }

    /// <summary>Forgets the end of the previous level. This screen stays when the player chooses another level.</summary>
    private void LevelLoaded(string levelName, bool success, SceneObject[]? roots) => ep = EndNotRead;

    /// <summary>
    /// Selects the next level if the player closes the game on the result screen of a win, unless that level opens only by a video.
    /// </summary>
    protected override void OnQuit()
    {
        if (Levels is not { CanShowVideoContentForUnlockNextLevel: true })
            Advance();
    }

    private static void Show(GuiRectAnim? panel) => panel.OrNone()?.Show();

    private static void Hide(GuiRectAnim? panel) => panel.OrNone()?.Hide();

    private static void HideNow(GuiRectAnim? panel) => panel.OrNone()?.HideImmediately();

    private static void PlaySlide() => SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
}
