#pragma warning disable CS0067, CS0414, CS0169

namespace Game;

/// <summary>The list of levels, the one being played, what is unlocked, and the scene the level lives in.</summary>
public sealed partial class LevelSelectController : Component
{
    public delegate void LevelControllerInitialized();
    public delegate void LevelLoaded(string levelName, bool success, SceneObject[]? rootObjects);
    public delegate void LevelUnloaded(string levelName);
    public delegate void LevelUnlocked(int levelIndex, string levelName);

    private const float LengthUnit = 500;
    private const int NotRead = -1;

    private const string UnlockedKey = "lu";
    private const string CurrentLevelKey = "currentSelectedLevelPrefsID";
    private const string CurrentLevelOldKey = "currentSelectedLevelID";
    private const string LoopCountKey = "TotalLoopCount";
    private const string TotalLevelKey = "TotalLevelID";
    private const string StarsKey = "ReachedStars_{0}";

    public static bool[] videoTryAvailable = [];
    public static int lastSelectedUnlockedLevelIndex = -1;

    private static LevelSelectController? _instance;

    public LevelSettings[] levelParameters = [new()];
    public LevelSettings liveOpsSceneParameters = new();
    public bool loopLevels;
    public bool useLevelLightingSetup;
    public SceneObject? defaultDirectionalLightObject;
    public bool useHardResetOnButton;
    public string EDITOR_deviceTestValue = "";
    public string EDITOR_remoteBoostValue = "";
    public string EDITOR_remoteCoinsValue = "";
    public bool UNLOCK_ALL_LEVELS_IN_EDITOR;

    private int _prefsID = NotRead;
    private int _loopCount = NotRead;
    private int _lastUnlocked = NotRead;
    private string?[]? _forcedVehicleNames;
    private bool _remoteValuesRead;

    /// <summary>The controller finished its first frame.</summary>
    public static event LevelControllerInitialized? InitializedEvent;

    public static event LevelLoaded? LevelLoadedEvent;

    /// <summary>The previous level's scene is about to be replaced.</summary>
    public static event LevelUnloaded? LevelUnloadingEvent;

    public static event LevelUnlocked? LevelUnlockedEvent;

    public static event LevelUnlocked? LevelUnlockedByVideoEvent;

    public static LevelSelectController? Instance => SceneSingleton.Find(ref _instance);

    public static int CurrentLevelIndex => Instance?.CurrentSelectedLevelIndex ?? 0;

    public static int CurrentPrefsID => Instance?.CurrentSelectedLevelPrefsID ?? 0;

    /// <summary>Runs cannot start before.</summary>
    public bool IsLevelLoaded { get; private set; }

    public bool itsLiveOpsScene { get; private set; }

    public int lastSelectedLevelIndex { get; private set; } = -1;

    public float currentLevelFinishDistance { get; private set; }

    public float currentDisableAutorotationCameraFactor { get; private set; }

    public bool LoopLevels => loopLevels;

    public LevelSettings[] LevelParameters => levelParameters;

    public int CurrentSelectedLevelPrefsID { get; set; }

    public int CurrentSelectedLevelIndex => 0;

    public LevelSettings CurrentSelectedLevel
    {
        get => levelParameters[0];
        set { }
    }

    public LevelSettings CurrentLevelSettings => CurrentSelectedLevel;

    public int TotalLoopCount { get; set; }

    public int TotalLevelID { get; set; } = 1;

    private void ReadLevelSettingsRemoteValues()
    {
    }
}
