using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>The upgrades of the 3D vehicles: their levels, the price of the next ones and their effect on the vehicle.</summary>
public sealed partial class CarParameterManager : Component
{
    public const int MaxUpgradesLevels = 199;
    public const int MaxDrawRampChunks = 8;
    public const int MaxDrawRampChunksWithVideo = 20;

    private static readonly EditionSet UpgradesEveryLevelAnew = new(Abrelo, Lussomar);
    private static readonly EditionSet KeepsUpgradeLabel = Abrelo;
    private static readonly EditionSet HidesButtonsOnNewLevel = new(Thrown.Without(Brisolt), Sorvello);

    private static CarParameterManager? instance;

    /// <summary>Whether the vehicle uses only the upgrades that were bought on the current game level.</summary>
    public bool useUpgradesPerLevel;

    /// <summary>
    /// Whether the buttons show the total number of upgrades from all game levels, even if <see cref="useUpgradesPerLevel"/> is true.
    /// </summary>
    public bool dontResetUpgradeLabel;

    public bool hideUpgradesButtonsOnEveryNewLevel;

    private bool awaked;

    /// <summary>Raised after every change of the engine upgrade, with its new level.</summary>
    public static event Action<int>? EngineUpgradeEvent;

    /// <summary>Raised after every change of the tires upgrade, with its new level. Players know this upgrade as boost.</summary>
    public static event Action<int>? BoostUpgradeEvent;

    public static event Action<int>? CoinsBonusUpgradeEvent;

    /// <summary>The manager of the current scene. Can be used even before its OnCreated has run.</summary>
    public static CarParameterManager? Instance
    {
        get
        {
            var found = SceneSingleton.Find(ref instance);
            found?.SetUp();
            return found;
        }
    }

    public static int MaxEngineUpgradesLevels => Instance is { dontResetUpgradeLabel: true } ? int.MaxValue : MaxUpgradesLevels;

    /// <summary>Whether the edition sells its upgrades again on every level.</summary>
    public static bool SellsOnEveryLevel => UpgradesEveryLevelAnew.HasCurrent;

    public static int AvailableDrawRampChunks => MaxDrawRampChunks + LineCreator.VideoChunkCount;

    public int engineUpgradeIndex { get => UpgradeKind.Engine.Level; set => UpgradeKind.Engine.Level = value; }

    public int tiresUpgradeIndex { get => UpgradeKind.Tires.Level; set => UpgradeKind.Tires.Level = value; }

    public int offlineEarningUpgradeIndex { get => UpgradeKind.OfflineEarning.Level; set => UpgradeKind.OfflineEarning.Level = value; }

    public int engineUpgradeIndexPerLevel { get => UpgradeKind.Engine.LevelHere; set => UpgradeKind.Engine.LevelHere = value; }

    public int tiresUpgradeIndexPerLevel { get => UpgradeKind.Tires.LevelHere; set => UpgradeKind.Tires.LevelHere = value; }

    public int maxUnlockedEngineUpgradeIndex { get => UpgradeKind.Engine.Highest; set => UpgradeKind.Engine.Highest = value; }

    public int maxUnlockedBoostUpgradeIndex { get => UpgradeKind.Tires.Highest; set => UpgradeKind.Tires.Highest = value; }

    private int EngineLevel => useUpgradesPerLevel ? engineUpgradeIndexPerLevel : engineUpgradeIndex;

    private int TiresLevel => useUpgradesPerLevel ? tiresUpgradeIndexPerLevel : tiresUpgradeIndex;

    public float AvgUpgradesLvl => SumUpgradesLvl * 0.5f;

    public float MaxUpgradesLvl => Math.Max(EngineLevel, TiresLevel);

    public int SumUpgradesLvl => EngineLevel + TiresLevel;

    public bool AnyUpgradesWasClicked => EngineLevel > 0 || TiresLevel > 0 || offlineEarningUpgradeIndex > 0;

    protected override void OnCreated() => SetUp();

    private void SetUp()
    {
        if (awaked)
            return;
        awaked = true;
        useUpgradesPerLevel |= SellsOnEveryLevel;
        dontResetUpgradeLabel |= KeepsUpgradeLabel.HasCurrent;
        hideUpgradesButtonsOnEveryNewLevel |= HidesButtonsOnNewLevel.HasCurrent;
        SetUpPrices();
        UpgradeKind.Engine.BeginHighest();
        UpgradeKind.Tires.BeginHighest();
        SetUpBoard();
    }

    protected override void OnFirstFrame()
    {
        StartBoard();
        UpdateCurrentCarParameters();
        LevelSelectController.LevelLoadedEvent += HandleLevelLoaded;
    }

    protected override void OnDestroyed()
    {
        QvPluginsBinding.InitializationEvent -= ReadPricesWhenReady;
        LevelSelectController.LevelLoadedEvent -= HandleLevelLoaded;
        LeaveBoard();
    }

    private void HandleLevelLoaded(string levelName, bool success, SceneObject[]? rootObjects) => UpdateCurrentCarParameters();

    public void ChangeEngineVal(int value) => Award(UpgradeKind.Engine, value);

    public void ChangeTiresVal(int value) => Award(UpgradeKind.Tires, value);

    public void ChangeOfflineEarningVal(int value) => Award(UpgradeKind.OfflineEarning, value);

    /// <summary>Raises or lowers the engine upgrade by one level, free of charge.</summary>
    public void ChangeEngineVal(bool up) => Change(UpgradeKind.Engine, up ? 1 : -1);

    public void ChangeTiresVal(bool up) => Change(UpgradeKind.Tires, up ? 1 : -1);

    public void ChangeOfflineEarningVal(bool up) => Change(UpgradeKind.OfflineEarning, up ? 1 : -1);

    /// <summary>Adds upgrade levels that the player has won. They count even if he has lowered the upgrade.</summary>
    private void Award(UpgradeKind kind, int levels)
    {
        if (kind.Level < kind.Highest)
        {
            kind.Highest = Changed(kind.Highest, levels);
            _buttons[Array.IndexOf(UpgradeKind.All, kind)].OrNone()?.PayBonusAt(kind.Highest);
        }
        Change(kind, levels);
    }

    // Changes an upgrade level. Notifies listeners last, when the stored levels, the vehicle and the buttons are up to date.
    private void Change(UpgradeKind kind, int value)
    {
        kind.Level = Changed(kind.Level, value);
        if (kind.CanGoDown)
            kind.LevelHere = Changed(kind.LevelHere, value);
        UpdateCurrentCarParameters();
        UpdateBoard(Array.IndexOf(UpgradeKind.All, kind));
        Vibration.PlayMediumVibe(false);
        var listeners = kind == UpgradeKind.Engine ? EngineUpgradeEvent
            : kind == UpgradeKind.Tires ? BoostUpgradeEvent
            : CoinsBonusUpgradeEvent;
        listeners?.Invoke(kind.Level);
    }

    private static int Changed(int level, int value) => (int)Math.Clamp((long)level + value, 0, MaxEngineUpgradesLevels);

    /// <summary>Called after the video for the upgrade was watched.</summary>
    public void AddVideoEngineReward() => AddVideoReward(UpgradeKind.Engine);

    public void AddVideoBoostReward() => AddVideoReward(UpgradeKind.Tires);

    public void AddVideoBonusReward() => AddVideoReward(UpgradeKind.OfflineEarning);

    private void AddVideoReward(UpgradeKind kind)
    {
        Award(kind, 1);
        EventManager.LogEventUpgrade(kind.ForVideo, kind.Level + 1);
    }

    /// <summary>Resets the upgrades that were bought on each level, when the levels start again.</summary>
    public void ClearAllUpgradesPerLevels()
    {
        if (LevelSelectController.Instance is not { } levels)
            return;
        foreach (var level in levels.levelParameters)
        {
            UpgradeKind.Engine.SetLevelOf(level.prefsID, 0);
            UpgradeKind.Tires.SetLevelOf(level.prefsID, 0);
        }
    }
}
