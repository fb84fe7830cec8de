namespace Game;

/// <summary>The bonus mode.</summary>
public class LiveOpsManager : BehaviourSingleton<LiveOpsManager>
{
    /// <summary>The time scale of normal play.</summary>
    public static float liveOpsTimeScale =>
        GameManager.liveOps || MultiProjectTypeConfig.MultiProjectType == MultiProjectTypeEnum.Istrava ? 1.4f : 1;

    /// <summary>The bonus level is won.</summary>
    public event Action? LevelWin;

    /// <summary>The mission that is played.</summary>
    public LiveOpsParameters currentParameters { get; protected set; } = new();

    public int missionIndex => Preferences.Get("lomi", 0);

    public int variantIndex => Preferences.Get("lovi", 0);

    public bool allMissionsDone { get; protected set; }

    public bool ItsLiveOpsType(LiveOpsEnumType type) => false;

    public void InitMissions(bool startFrom0)
    {
    }

    /// <summary>A bonus run that is not won.</summary>
    public static bool IsLiveOpsFail => GameManager.liveOps && Instance is not { win: true };

    public bool win { get; protected set; }

    protected void RaiseLevelWin() => LevelWin?.Invoke();

    /// <summary>One mission: the upgrades that the vehicle has in it, and what it pays.</summary>
    public sealed class LiveOpsParameters
    {
        public int engineUpgrade;
        public int boostUpgrade;
        public int rewardValue;
    }
}
