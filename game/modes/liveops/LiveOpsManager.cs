namespace Game;

/// <summary>
/// Manages the missions of the bonus mode: the current one, its reward and its panels. Editions that have a bonus level or a mini-game
/// instead of missions don't use this component.
/// </summary>
public sealed partial class LiveOpsManager : BehaviourSingleton<LiveOpsManager>
{
    private static readonly float _liveOpsTimeScale = 1.4f;

    public LiveOpsEnumType liveOpsType;

    /// <summary>Settings of the missions. They are the same for every variant of the scene.</summary>
    public LiveOpsParameters[] missionsParameters = [];

    private readonly PrefsValue _mission = new("lomi", 0);
    private readonly PrefsValue _variant = new("lovi", 0);
    private bool isInited;

    /// <summary>Raised when the mission is won.</summary>
    public event Action? LevelWin;

    /// <summary>The time scale without slow motion. It is higher in the bonus mode.</summary>
    public static float liveOpsTimeScale => GameManager.liveOps || EditionSet.OnlyMissions.HasCurrent ? _liveOpsTimeScale : 1;

    /// <summary>Whether this is a mission of the bonus mode that has not been won.</summary>
    public static bool IsLiveOpsFail => GameManager.liveOps && Instance is { win: false };

    /// <summary>The mission that is played.</summary>
    public LiveOpsParameters currentParameters { get; private set; } = new();

    /// <summary>Index of the mission that is played. After a win, it changes only when the scene is loaded again.</summary>
    public int currentMissionIndex { get; private set; }

    public bool win { get; private set; }

    /// <summary>Whether the player has just won the last mission of the current variant of the scene.</summary>
    public bool allMissionsDone { get; private set; }

    public int missionsCount => missionsParameters.Length;

    public int missionIndex
    {
        get => _mission.ValueInt;
        set => _mission.ValueInt = value;
    }

    /// <summary>
    /// Number of variants of the bonus scene that the player has finished. After the last variant, the scene starts again with the first
    /// one, but this number keeps growing.
    /// </summary>
    public int variantIndex
    {
        get => _variant.ValueInt;
        set => _variant.ValueInt = value;
    }

    public static bool ItsLiveOpsType(LiveOpsEnumType type) => Instance is { } missions && missions.liveOpsType == type;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Start again at the first mission if a newer version has fewer missions than the player has won.
        if (missionIndex >= missionsCount)
            missionIndex = 0;
        SetNormalModeGui(false);
        SetShotGui(false);
        SetPointsGui(false);
        outOfAmmoObject.OrNone()?.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    /// <summary>Prepares the current mission, once for every load of the scene.</summary>
    public void InitMissions(bool startFrom0)
    {
        if (isInited)
            return;
        isInited = true;
        if (startFrom0)
            missionIndex = 0;
        currentMissionIndex = missionIndex;
        if (missionsCount > 0)
            currentParameters = missionsParameters[currentMissionIndex];
        win = false;
        allMissionsDone = false;
        ShowMission();
    }

    public void LiveOpsSuccess()
    {
        if (win)
            return;
        win = true;
        outOfAmmoObject.OrNone()?.SetActive(false);
        SetNormalModeGui(false);
        SetShotGui(false);
        if (SlingshotController.Instance is { } launcher)
            launcher.blockInput = true;
        if (liveOpsType == LiveOpsEnumType.Slingshot2D)
        {
            GameManager.Instance?.EndGameplay(false);
            BoardManager.Instance?.ShowBoard(Board.liveOps_resultPage);
        }
        else
        {
            GameManager.Instance?.EndGameplay();
        }
        missionIndex++;
        LevelWin?.Invoke();
        LineCreator.RevertLastLinesAndCreateIt = false;
        if (missionIndex < missionsCount)
            return;
        allMissionsDone = true;
        missionIndex = 0;
        variantIndex++;
        LiveOpsTimer.Instance?.SetUpLiveOpsTimer(false);
    }

    public void LiveOpsFailed()
    {
        if (!win)
            DisableLiveOpsSilent();
    }

    public void EnableLiveOps()
    {
        GameManager.Instance?.ButtonLiveOps();
        SetPointsGui(true);
    }

    public void DisableLiveOps() => Leave(true);

    public void DisableLiveOpsSilent() => Leave(false);

    private void Leave(bool playButtonSound)
    {
        GameManager.Instance?.ButtonExitLiveOps(playButtonSound);
        SetPointsGui(false);
    }

    /// <summary>One mission: the upgrades that the vehicle has in it, and what it pays.</summary>
    public sealed class LiveOpsParameters
    {
        public int engineUpgrade;
        public int boostUpgrade;
        public int rewardValue;
    }
}
