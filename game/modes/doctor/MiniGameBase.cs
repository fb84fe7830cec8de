namespace Game;

/// <summary>
/// Base of mini-games in which the player treats a patient instead of playing a run. The tool follows the finger, and all targets
/// must be treated before the patient loses his patience. Derived types define what counts as treatment.
/// </summary>
public class MiniGameBase : Component
{
    private const float CoinsForComing = 50;
    private const float WholeRing = 360;
    private const double Breath = 0.15;

    // Factor for the tool's sideways movement. The finger can't leave the screen, but the tool must reach beyond its edges.
    private const float SidewaysReach = 1.5f;

    private static readonly int ArcId = Material.PropertyId("_Arc2");

    private static MiniGameBase? _instance;

    public SceneEvent OnStartMGEvent = new();
    public SceneEvent OnLoseMGEvent = new();
    public SceneEvent OnWinMGEvent = new();

    /// <summary>Raised each time the player has treated one of the <see cref="allMiniGameTargets"/>.</summary>
    public SceneEvent OnDoneEvent = new();

    public SceneObject tool = null!;

    /// <summary>Offset of the tool from the finger, so that the finger does not cover the tool.</summary>
    public Vector3 fingerOffset = new(0, 5, 0);

    /// <summary>Targets in the order in which they are treated.</summary>
    public List<DoctorMiniGameTarget> allMiniGameTargets = [];

    // Reach of the tool, depending on the player's average upgrade level. Similar curves below set the patient's patience and the duration
    // of a treatment.
    public Curve radiusCurve = new();
    public Curve patienceCurve = new();
    public Curve actionTime = new();

    /// <summary>A ring around the tool that closes as the work progresses.</summary>
    public SpriteRenderer? toolProgressBar;

    public Camera camera = null!;

    /// <summary>
    /// The local z of this object sets the tool's distance from the camera. Without the object, the tool's own z is used.
    /// </summary>
    public Transform? cursorDepth;

    /// <summary>The mini-game that is being played or was played last.</summary>
    public static MiniGameBase? Instance { get => _instance.OrNone(); protected set => _instance = value; }

    /// <summary>1 if the last mini-game was completed, otherwise less.</summary>
    public static float MiniGameProgress { get; protected set; }

    /// <summary>Progress of the current treatment, from 0 to 1. The tool's animation follows it.</summary>
    public static float Progress { get; protected set; }

    public static float collectedReward { get; protected set; }

    /// <summary>Coins that were earned but not yet shown on the screen.</summary>
    public static float tmpCollectedReward { get; set; }

    public float currRadius { get; protected set; } = 1;

    public float currPatienceTime { get; protected set; } = 4;

    /// <summary>Time needed to treat a target, in seconds.</summary>
    public float currActionTime { get; protected set; } = 0.1f;

    public bool isWin { get; private set; }

    public bool isLose { get; private set; }

    public bool isEndGame { get; private set; }

    public bool isDuring { get; protected set; }

    public bool miniGameStarded { get; protected set; }

    /// <summary>Whether the patient is losing patience. This begins when the player first touches the screen.</summary>
    public bool allowTimeFlow { get; set; }

    public Vector3 pointerPosition { get; private set; }

    public float time { get; private set; }

    public float totalReward { get; private set; }

    public float deltaReward { get; private set; }

    public float inputDelay { get; private set; } = 0.1f;

    public virtual bool IsDuring => isDuring;

    protected override void OnFirstFrame()
    {
        Instance = this;
        ShowRing(0);
        Progress = 0;
        ShowMiniGame();
        PreGameplayBoard.Instance?.StartPreGameplay();
    }

    public virtual void ShowMiniGame()
    {
        Object.SetActive(true);
        TakeView();
    }

    protected void TakeView()
    {
        camera.Enabled = true;
        if (CameraMove.Instance is { } rig)
            rig.cam.Enabled = false;
    }

    public virtual void StartMiniGame()
    {
        var upgrades = CarParameterManager.Instance;
        var multiplier = RemoteValue.GetParameter("_GAME_END_COIN_MULTIPLIER", 1f);
        totalReward = MathF.Truncate(multiplier * (upgrades?.GetAverageUpgradePrice() ?? 0) * Chance.Range(1.5f, 2));
        deltaReward = totalReward / allMiniGameTargets.Count;
        collectedReward = CoinsForComing;
        tmpCollectedReward = 0;
        ShowRing(0);
        var level = upgrades?.AvgUpgradesLvl ?? 0;
        currPatienceTime = patienceCurve.At(level) * PowerIndicator.power;
        currActionTime = actionTime.At(level);
        currRadius = radiusCurve.At(level);
        TakeView();
        isDuring = true;
        miniGameStarded = true;
        OnStartMGEvent.Raise();
        inputDelay = 0.05f;
    }

    public virtual void MiniGameWin()
    {
        if (isEndGame)
            return;
        isWin = true;
        End(OnWinMGEvent);
    }

    public virtual void MiniGameLose()
    {
        if (isEndGame)
            return;
        isLose = true;
        End(OnLoseMGEvent);
    }

    private void End(SceneEvent news)
    {
        isEndGame = true;
        MiniGameProgress = CalculateProgress(allMiniGameTargets);
        news.Raise();
        StartRoutine(Finish());
    }

    private IEnumerator Finish()
    {
        yield return Wait.Seconds(Breath);
        if (isWin)
            Vibration.PlayMediumVibe(false);
        else
            Search.First<RagdollAudio>()?.PlayLoseMiniGame();
        MiniGameManager.Instance?.MiniGameFinished(isWin);
        tool.SetActive(false);
        ShowRing(0);
        isDuring = false;
    }

    /// <summary>Pays the player for a finished target and shows the coins at the given position.</summary>
    public virtual void ElementDone(Vector3 position)
    {
        collectedReward += deltaReward;
        tmpCollectedReward += deltaReward;
        MiniGameManager.Instance?.ShowCoin(camera.WorldToViewport(position));
    }

    public static float CalculateProgress(List<DoctorMiniGameTarget> targets)
    {
        if (targets.Count == 0)
            return 0;
        var sum = 0f;
        foreach (var target in targets)
            sum += target.progress;
        return sum / targets.Count;
    }

    protected void ShowRing(float progress)
    {
        if (toolProgressBar != null)
            toolProgressBar.SharedMaterial?.SetFloat(ArcId, WholeRing - WholeRing * progress);
    }

    public void SlowMotion(float delay, float duration) => StartRoutine(SlowDown(delay, duration));

    private static IEnumerator SlowDown(float delay, float duration)
    {
        const float slowest = 0.05f;
        yield return Wait.RealSeconds(delay);
        yield return TimeRamp.Down(slowest);
        yield return Wait.RealSeconds(duration);
        yield return TimeRamp.Up();
        Time.Scale = 1;
    }

    protected override void FrameStep()
    {
        if (!miniGameStarded || isEndGame)
            return;
        MiniGameManager.Instance?.SetTotalProgressBar(CalculateProgress(allMiniGameTargets));
        inputDelay -= Time.Delta;
        if (PlayerInput.AnyHeld && inputDelay < 0)
            MoveTool();
        if (IsAllDone())
        {
            allowTimeFlow = false;
            MiniGameWin();
        }
        if (allowTimeFlow)
            LosePatience();
    }

    private void MoveTool()
    {
        var depth = (cursorDepth.OrNone() ?? tool.Transform).LocalPosition.Z;
        var finger = PlayerInput.PointerPosition;
        pointerPosition = camera.ScreenToWorld(finger.X, finger.Y, depth) + fingerOffset;
        tool.Transform.Position = pointerPosition with { X = SidewaysReach * pointerPosition.X };
    }

    private bool IsAllDone()
    {
        foreach (var target in allMiniGameTargets)
            if (!target.done)
                return false;
        return true;
    }

    private void LosePatience()
    {
        time += Time.Delta;
        var left = Maths.Clamp01(1 - time / currPatienceTime);
        MiniGameManager.Instance?.SetPatienceBar(left);
        if (left <= 0)
            MiniGameLose();
    }
}
