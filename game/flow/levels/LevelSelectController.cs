using System.Globalization;
using static Game.EditionSet;

namespace Game;

/// <summary>The list of levels, the current one, which levels are unlocked, and the scene of the level.</summary>
public sealed partial class LevelSelectController : Component
{
    public delegate void LevelControllerInitialized();
    public delegate void LevelLoaded(string levelName, bool success, SceneObject[]? rootObjects);
    public delegate void LevelUnloaded(string levelName);
    public delegate void LevelUnlocked(int levelIndex, string levelName);

    private const float LengthUnit = 500;
    private const int NotRead = -1;
    private const char SplitChar = ';';
    private const string UnlockedKey = "lu";
    private const string CurrentLevelKey = "currentSelectedLevelPrefsID";
    private const string CurrentLevelOldKey = "currentSelectedLevelID";
    private const string WonLevelKey = "wonLevelPrefsID";
    private const string LoopCountKey = "TotalLoopCount";
    private const string TotalLevelKey = "TotalLevelID";
    private const string StarsKey = "ReachedStars_{0}";
    private const string RemotePrefix = "_GAME_LEVEL_SETTINGS_";

    /// <summary>For each level, whether it can be played once although it is locked. Kept until the program ends.</summary>
    public static bool[] videoTryAvailable = [];

    /// <summary>The unlocked level that the player selected most recently before the current one.</summary>
    public static int lastSelectedUnlockedLevelIndex = -1;

    private static readonly EditionSet LoopsKeepSettings = Balls;

    private static LevelSelectController? _instance;

    /// <summary>The level that this thread is preparing. The code that builds this level treats it as the current level.</summary>
    [ThreadStatic]
    private static LevelSettings? _prepared;

    /// <summary>Levels in the order of play.</summary>
    public LevelSettings[] levelParameters = [new()];

    public LevelSettings liveOpsSceneParameters = new();

    /// <summary>Whether the first level follows again after the last one.</summary>
    public bool loopLevels;

    /// <summary>Whether the main scene uses the lighting of the level's own scene.</summary>
    public bool useLevelLightingSetup;

    public SceneObject? defaultDirectionalLightObject;

    /// <summary>
    /// Picture shown after the picture of the last level. It stands for levels that a later version of the game will add.
    /// </summary>
    public Sprite? comingSoonSprite;

    /// <summary>Whether the main scene is reloaded when the player selects a level.</summary>
    public bool useHardResetOnButton;

    public string EDITOR_deviceTestValue = "";
    public string EDITOR_remoteBoostValue = "";
    public string EDITOR_remoteCoinsValue = "";
    public bool UNLOCK_ALL_LEVELS_IN_EDITOR;

    private readonly PrefsValue _loopCount = new(LoopCountKey, 0);
    private int _prefsID = NotRead;
    private int _lastUnlocked = NotRead;
    private string?[]? _forcedVehicleNames;
    private bool _readLevelSettingsRemoteValuesState;
    private SceneObject? _ownLight;

    /// <summary>
    /// Whether the main scene, which is built again after the game was killed, still has to give the player the vehicle of a new level.
    /// </summary>
    private bool _owesVehicle;

    /// <summary>Raised when the controller has finished its first frame.</summary>
    public static event LevelControllerInitialized? InitializedEvent;

    public static event LevelLoaded? LevelLoadedEvent;

    /// <summary>Raised before the previous level's scene is replaced.</summary>
    public static event LevelUnloaded? LevelUnloadingEvent;

    public static event LevelUnlocked? LevelUnlockedEvent;

    public static LevelSelectController? Instance => SceneSingleton.Find(ref _instance);

    public static int CurrentLevelIndex => Instance?.CurrentSelectedLevelIndex ?? 0;

    public static int CurrentPrefsID => Instance?.CurrentSelectedLevelPrefsID ?? 0;

    /// <summary>Whether the level is loaded. No run starts before that.</summary>
    public bool IsLevelLoaded { get; private set; }

    public bool itsLiveOpsScene { get; private set; }

    /// <summary>The level that was selected before the current one.</summary>
    public int lastSelectedLevelIndex { get; private set; } = -1;

    public float currentLevelFinishDistance { get; private set; }

    public float currentDisableAutorotationCameraFactor { get; private set; }

    public bool LoopLevels => loopLevels;

    public LevelSettings[] LevelParameters => levelParameters;

    private static bool ShowsEverything => DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD);

    public int CurrentSelectedLevelPrefsID
    {
        get
        {
            if (_prepared is { } next)
                return next.prefsID;
            if (_prefsID != NotRead)
                return _prefsID;
            var first = levelParameters[0].prefsID;
            if (Preferences.Has(CurrentLevelOldKey))
            {
                _prefsID = Preferences.Get(CurrentLevelOldKey, first);
                Preferences.Delete(CurrentLevelOldKey);
                if (_prefsID >= 0 && IsLevelUnlocked(_prefsID))
                {
                    Preferences.Set(CurrentLevelKey, _prefsID);
                    return _prefsID;
                }
            }
            return _prefsID = Preferences.Get(CurrentLevelKey, first);
        }
        set
        {
            if (_prefsID == value)
                return;
            _prefsID = value;
            Preferences.Set(CurrentLevelKey, value);
        }
    }

    public int CurrentSelectedLevelIndex => Math.Max(0, LevelIndexByPrefsID(CurrentSelectedLevelPrefsID));

    /// <summary>
    /// Index of the level in the saved game. Differs from the current level while the player tries a locked level for one run.
    /// </summary>
    private int StoredLevelIndex => Math.Max(0, LevelIndexByPrefsID(Preferences.Get(CurrentLevelKey, levelParameters[0].prefsID)));

    /// <summary>
    /// Number of the level that is being played. Differs from <see cref="TotalLevelID"/> while the player tries a locked level for one run.
    /// </summary>
    public int PlayedLevelID => TotalLevelID + CurrentSelectedLevelIndex - StoredLevelIndex;

    /// <summary>
    /// Settings of the current level. In the bonus scene, these are the settings of that scene, and setting this property has no effect.
    /// </summary>
    public LevelSettings CurrentSelectedLevel
    {
        get => itsLiveOpsScene ? liveOpsSceneParameters : levelParameters[CurrentSelectedLevelIndex];
        set
        {
            if (!itsLiveOpsScene)
                CurrentSelectedLevelPrefsID = value.prefsID;
        }
    }

    public LevelSettings CurrentLevelSettings => CurrentSelectedLevel;

    /// <summary>
    /// Settings that determine the vehicle for this level. Each time the player has completed all levels, every level takes over the
    /// vehicle of the next one.
    /// </summary>
    public LevelSettings LoopLevelSettings
    {
        get
        {
            if (!loopLevels)
                return CurrentSelectedLevel;
            var index = CurrentSelectedLevelIndex + (LoopsKeepSettings.HasCurrent ? 0 : TotalLoopCount);
            return levelParameters[index % levelParameters.Length];
        }
    }

    /// <summary>How often the player has completed all levels.</summary>
    public int TotalLoopCount
    {
        get => _loopCount.ValueInt;
        set => _loopCount.ValueInt = value;
    }

    /// <summary>Number of the current level. It keeps counting up when the levels start again from the first.</summary>
    public int TotalLevelID
    {
        get => Preferences.Get(TotalLevelKey, 1);
        set => Preferences.Set(TotalLevelKey, value);
    }

    protected override void OnCreated()
    {
        if (videoTryAvailable.Length == 0)
            videoTryAvailable = new bool[levelParameters.Length];
        UnlockGaps();
        IsLevelLoaded = false;
        if (OnlyMissions.HasCurrent)
            return;
        if (GameManager.liveOps)
        {
            LoadLiveOpsScene();
            return;
        }
        itsLiveOpsScene = false;
        if (LevelIndexByPrefsID(Preferences.Get(WonLevelKey, NotRead)) is >= 0 and var won)
        {
            // The game was killed on the result screen. The main scene has to be built again, because it was built for the won level.
            _owesVehicle = NewCarCounterManager.DoForceDefaultCarOnNewLevel;
            HoldForOneRun(won);
            SetCurrentLevel(won + 1);
            Scenes.Load(Object.Scene.Name);
            return;
        }
        if (!IsLevelUnlocked(CurrentSelectedLevelIndex))
        {
            var last = lastSelectedUnlockedLevelIndex;
            SetCurrentLevel(last != -1 && IsLevelUnlocked(last) ? last : 0);
        }
        LoadCurrentLevel();
    }

    protected override void OnFirstFrame()
    {
        if (OnlyMissions.HasCurrent)
            LoadCurrentLevel();
        SubscribeBoards();
        InitializedEvent?.Invoke();
    }

    protected override void OnDestroyed()
    {
        PassRandomVariantOn();
        UnsubscribeBoards();
        ForgetWin();
        if (_owesVehicle)
            NewCarCounterManager.DoForceDefaultCarOnNewLevel = true;
    }

    /// <summary>Unlocks every level that comes before an unlocked one.</summary>
    private void UnlockGaps()
    {
        if (ShowsEverything)
            return;
        var last = FindLastUnlocked();
        for (var i = 1; i < last; i++)
            UnlockLevel(i);
    }

    private int FindLastUnlocked()
    {
        var index = levelParameters.Length - 1;
        while (index > 0 && !IsLevelUnlocked(index))
            index--;
        return index;
    }

    /// <summary>Returns the index of the level that has this number in saved data, or -1 if there is none.</summary>
    public int LevelIndexByPrefsID(int prefsID)
    {
        for (var i = 0; i < levelParameters.Length; i++)
            if (levelParameters[i].prefsID == prefsID)
                return i;
        return -1;
    }

    /// <summary>
    /// Whether a level is unlocked. For an index after the last level: false if the levels repeat, otherwise the state of the last
    /// level.
    /// </summary>
    public bool IsLevelUnlocked(int levelIndex)
    {
        if (ShowsEverything || levelIndex == 0)
            return true;
        if (levelIndex >= levelParameters.Length)
            return !loopLevels && IsLevelUnlocked(levelParameters.Length - 1);
        return Preferences.Get(UnlockedKey + Id(levelIndex), 0) == 1;
    }

    /// <summary>Returns whether the level was locked before.</summary>
    public bool UnlockLevel(int levelIndex)
    {
        if (levelIndex >= levelParameters.Length || IsLevelUnlocked(levelIndex))
            return false;
        Preferences.Set(UnlockedKey + Id(levelIndex), 1);
        LevelUnlockedEvent?.Invoke(levelIndex, levelParameters[levelIndex].sceneName);
        return true;
    }

    /// <summary>
    /// Called after a win. The win is stored until the player leaves the result screen: if the game is killed there, the next start selects
    /// the next level, unless that level opens only by a video.
    /// </summary>
    public bool UnlockNextLevel()
    {
        if (!CanShowVideoContentForUnlockNextLevel)
            Preferences.Set(WonLevelKey, CurrentSelectedLevelPrefsID);
        if (!UnlockLevel(CurrentSelectedLevelIndex + 1))
            return false;
        ClearAttemptsPerLevel();
        return true;
    }

    private static void ForgetWin() => Preferences.Set(WonLevelKey, NotRead);

    public bool IsNextLevelUnlocked() => IsNextLevelUnlocked(CurrentSelectedLevelIndex);

    public bool IsNextLevelUnlocked(int levelID) => IsLevelUnlocked(levelID + 1);

    public bool ItsLastAvailableLevel => CurrentSelectedLevelIndex >= levelParameters.Length - 1;

    /// <summary>
    /// Index of the last unlocked level. Determined only once per scene, so it ignores levels that are unlocked later.
    /// </summary>
    public int LastUnlockedLevelIndex
    {
        get
        {
            if (_lastUnlocked == NotRead)
                _lastUnlocked = FindLastUnlocked();
            return _lastUnlocked;
        }
    }

    public int GetReachedStars() => Preferences.Get(Key(StarsKey, CurrentSelectedLevelPrefsID), 0);

    public int GetReachedStars(int levelIndex) =>
        (uint)levelIndex < levelParameters.Length ? Preferences.Get(Key(StarsKey, levelParameters[levelIndex].prefsID), 0) : 0;

    public void SetReachedStars(int stars)
    {
        if (stars >= GetReachedStars())
            Preferences.Set(Key(StarsKey, CurrentSelectedLevelPrefsID), stars);
    }

    /// <summary>
    /// Selects a level without loading it. An index past the last level selects the first level if <see cref="loopLevels"/> is set, and the
    /// last level otherwise.
    /// </summary>
    public void SetCurrentLevel(int levelIndex)
    {
        ForgetWin();
        // If the last level was only tried, the player hasn't completed the levels before it. He returns to his own level.
        if (loopLevels && levelIndex >= levelParameters.Length && CurrentSelectedLevelIndex != StoredLevelIndex)
            levelIndex = StoredLevelIndex;
        TotalLevelID = Math.Max(TotalLevelID + levelIndex - StoredLevelIndex, 1);
        if (levelIndex >= levelParameters.Length)
        {
            if (loopLevels)
                BeginNextPass();
            levelIndex = loopLevels ? 0 : levelParameters.Length - 1;
        }
        lastSelectedLevelIndex = CurrentSelectedLevelIndex;
        if (IsLevelUnlocked(lastSelectedLevelIndex))
            lastSelectedUnlockedLevelIndex = lastSelectedLevelIndex;
        CurrentSelectedLevel.customLightObject.OrNone()?.SetActive(false);
        CurrentSelectedLevel = levelParameters[levelIndex];
    }

    private void BeginNextPass()
    {
        CarParameterManager.Instance?.ClearAllUpgradesPerLevels();
        ClearAllUnlockedLevels();
        TotalLoopCount++;
        EventManager.LogGameplayLoop();
    }

    public void ClearAllUnlockedLevels()
    {
        for (var i = 1; i < levelParameters.Length; i++)
            Preferences.Set(UnlockedKey + Id(i), 0);
        if (ResultScreenManager.Instance is { useNextLevelProgressAnim: true })
            ClearVariants();
    }

    public void LoadCurrentLevel()
    {
        IsLevelLoaded = false;
        ForgetVariants();
        if (lastSelectedLevelIndex != -1)
            LevelUnloadingEvent?.Invoke(levelParameters[lastSelectedLevelIndex].sceneName);
        LoadScene(CurrentSelectedLevel);
    }

    public void LoadLiveOpsScene()
    {
        itsLiveOpsScene = true;
        ApplyCourse(liveOpsSceneParameters);
        ApplySky(liveOpsSceneParameters);
        LoadScene(liveOpsSceneParameters);
    }

    public void DisableLiveOps() => itsLiveOpsScene = false;

    /// <summary>Creates the meshes and textures of the next level in advance, while the player looks at the result.</summary>
    private void PrepareNextLevel() => Prepare(levelParameters[(CurrentSelectedLevelIndex + 1) % levelParameters.Length]);

    /// <summary>Prepares the levels next to the current one while the player looks at the list of levels.</summary>
    private void PrepareLevelsAround()
    {
        foreach (var step in (ReadOnlySpan<int>)[-1, 1, -2, 2])
            if (CurrentSelectedLevelIndex + step is var index && (uint)index < levelParameters.Length && IsLevelUnlocked(index))
                Prepare(levelParameters[index]);
    }

    private static void Prepare(LevelSettings level) => Scenes.Prepare(level.sceneName, () =>
    {
        _prepared = level;
        // The player may never have used the level's own vehicle before, so it is prepared too.
        if (level.forcedHero is { Length: > 0 } vehicle)
            ContentStore.PrepareTemplate(string.Format(CultureInfo.InvariantCulture, NewCarCounterManager.TemplatePathScheme, vehicle));
    });

    private void LoadScene(LevelSettings level)
    {
        var loader = SceneLoader.Instance;
        loader.UnloadCurrentScene();
        loader.LoadScene(level.sceneName, SceneLoadedSuccessfully, SceneLoadedFail, additive: true);
    }

    private void SceneLoadedSuccessfully(SceneObject[] rootObjects)
    {
        IsLevelLoaded = true;
        var level = CurrentSelectedLevel;
        ApplyCourse(level);
        if (useLevelLightingSetup)
            UseLightOfScene(level.sceneName);
        else
            ApplyLight(level);
        LevelLoadedEvent?.Invoke(level.sceneName, true, rootObjects);
    }

    private void SceneLoadedFail()
    {
        IsLevelLoaded = false;
        LevelLoadedEvent?.Invoke(CurrentSelectedLevel.sceneName, false, null);
    }

    private void ApplyCourse(LevelSettings level)
    {
        if (SideView.HasCurrent)
            PhysicsWorld2D.Gravity = new Vector2(0, level.gravity);
        else
            PhysicsWorld.Gravity = new Vector3(0, level.gravity, 0);
        currentLevelFinishDistance = level.progressBarScale * LengthUnit;
        currentDisableAutorotationCameraFactor = level.disableAutorotationCameraFactor;
    }

    private static void ApplySky(LevelSettings level)
    {
        SceneLighting.Current.Sky = level.skyboxMaterial;
        SceneLighting.Current.Ambient = level.ambientColor;
    }

    private static void UseLightOfScene(string sceneName)
    {
        Scenes.Active = Scenes.Find(sceneName);
        if (FogIsTooMuch)
            SceneLighting.Current.Fog = false;
    }

    private void ApplyLight(LevelSettings level)
    {
        ApplySky(level);
        if (defaultDirectionalLightObject != null)
        {
            // Switch off the previous level's light. It may still be on, because the bonus scene and a locked level that is tried once
            // start without SetCurrentLevel.
            _ownLight.OrNone()?.SetActive(false);
            _ownLight = level.customLightObject.OrNone();
            defaultDirectionalLightObject.SetActive(_ownLight == null);
            _ownLight.OrNone()?.SetActive(true);
        }
        var fog = level.fogSettings;
        var lighting = SceneLighting.Current;
        lighting.Fog = fog.use && !FogIsTooMuch;
        // Low graphics quality switches fog off. Set its values anyway, because the player may switch to high quality later.
        if (!fog.use)
            return;
        lighting.FogColor = fog.color;
        lighting.FogStart = fog.startFog;
        lighting.FogEnd = fog.endFog;
    }

    private static bool FogIsTooMuch => QualityManager.Instance is { disableFogIfLQ: true, HqEnabled: false };

    private static void ClearAttemptsPerLevel()
    {
        if (GameManager.Instance is { } game)
            game.AttemptsPerLevel = 0;
    }

    private string Id(int levelIndex) => levelParameters[levelIndex].prefsID.ToString(CultureInfo.InvariantCulture);

    private static string Key(string format, int prefsID) => string.Format(CultureInfo.InvariantCulture, format, prefsID);
}
