using System.Globalization;

namespace Game;

/// <summary>The upgrades of the side-view cars: their current levels, the prices of the next levels and their effect on the car.</summary>
public sealed partial class Car2DParameters : Component
{
    public const int MaxUpgradesLevels = 199;
    public const string MULTIPLIER_LEVEL_FORMAT = "_GAME_UPGRADE_MULTIPLIER_LEVEL_{0}";

    /// <summary>Editions that sell boost separately. In others it follows the engine's level.</summary>
    internal static readonly EditionSet SellsBoost = MultiProjectTypeEnum.Farrowen;

    private static Car2DParameters? instance;

    // Curves over the upgrade level: the price of the next level, and the effect of the current one.
    public Curve priceCurve = new();
    public Curve parameterBoostPowerCurve = new();
    public Curve parameterBoostTimeCurve = new();
    public Curve parameterSpeedCurve = new();
    public Curve parameterTorqueCurve = new();
    public Curve parameterFrictionCurve = new();
    public Curve coinBonusCurve = new();
    public Curve timeScaleCurve = new();

    // How the car spins in the air: the maximum speed, and how much the speed changes in each physics step.
    public float vehicleAngularLimit = 12;
    public float vehicleAngularSpeed = 2;

    /// <summary>Raised after every change of the upgrade, with its new level.</summary>
    public static event Action<int>? EngineUpgradeEvent;
    public static event Action<int>? BoostUpgradeEvent;
    public static event Action<int>? CoinsBonusUpgradeEvent;

    public static Car2DParameters? Instance => SceneSingleton.Find(ref instance);

    public int engineUpgradeIndex { get => SideViewUpgrade.Engine.Level; set => SideViewUpgrade.Engine.Level = value; }

    public int boostUpgradeIndex { get => SideViewUpgrade.Boost.Level; set => SideViewUpgrade.Boost.Level = value; }

    public int offlineEarningUpgradeIndex { get => SideViewUpgrade.Earnings.Level; set => SideViewUpgrade.Earnings.Level = value; }

    public int engineUpgradeIndexPerLevel { get => SideViewUpgrade.Engine.LevelHere; set => SideViewUpgrade.Engine.LevelHere = value; }

    public int boostUpgradeIndexPerLevel { get => SideViewUpgrade.Boost.LevelHere; set => SideViewUpgrade.Boost.LevelHere = value; }

    public bool AnyUpgradesWasClicked => Array.Exists(SideViewUpgrade.All, static upgrade => upgrade.LevelHere > 0);

    /// <summary>Factor of the upgrades' effect. A remote setting can change it to make a level harder or easier.</summary>
    public float GetUpgradeMultiplier()
    {
        var key = string.Format(CultureInfo.InvariantCulture, MULTIPLIER_LEVEL_FORMAT, LevelSelectController.CurrentLevelIndex);
        return RemoteValue.GetParameter(key, 100) / 100f;
    }

    // Returns the given upgrade level, or the car's current one if the given one is negative.
    private int LevelOf(int upgradeLevel, bool useEngine)
    {
        if (upgradeLevel >= 0)
            return upgradeLevel;
        var levels = LevelSelectController.Instance;
        return useEngine
            ? engineUpgradeIndexPerLevel + (levels?.PredefinedEngineLevel ?? 0)
            : boostUpgradeIndexPerLevel + (levels?.PredefinedBoostLevel ?? 0);
    }

    private static float FactorOf(int level) => LevelSelectController.Instance?.UpgradeMultiplierPerLevel(level) ?? 1;

    private float Boost(Curve curve, int upgradeLevel, bool useEngine)
    {
        var level = LevelOf(upgradeLevel, useEngine);
        return curve.At(level) * FactorOf(level);
    }

    private float Drive(Curve curve, int upgradeLevel, bool useEngine)
    {
        var level = LevelOf(upgradeLevel, useEngine);
        return curve.At(level * GetUpgradeMultiplier()) * FactorOf(level);
    }

    public float GetBoostPower(int upgradeLevel, bool useEngine) => Boost(parameterBoostPowerCurve, upgradeLevel, useEngine);

    public float GetBoostTime(int upgradeLevel, bool useEngine) => Boost(parameterBoostTimeCurve, upgradeLevel, useEngine);

    public float GetSpeed(int upgradeLevel, bool useEngine) => Drive(parameterSpeedCurve, upgradeLevel, useEngine);

    public float GetTorque(int upgradeLevel, bool useEngine) => Drive(parameterTorqueCurve, upgradeLevel, useEngine);

    public float GetFriction(int upgradeLevel, bool useEngine) => Drive(parameterFrictionCurve, upgradeLevel, useEngine);

    public float GetStartTimeScale(int upgradeLevel) => Drive(timeScaleCurve, upgradeLevel, true);

    public float GetCurrentCoinMultiplier(int upgradeLevel) =>
        coinBonusCurve.At(upgradeLevel < 0 ? offlineEarningUpgradeIndex : upgradeLevel);

    public float GetVehicleAngularSpeed() => vehicleAngularSpeed;

    public float GetVehicleAngularLimit() => vehicleAngularLimit;

    public int GetPrice(int upgradeLevel) => Amount.Round(priceCurve.At(upgradeLevel));

    public int GetEngineUpgradePrice() => GetPrice(engineUpgradeIndex);

    public int GetBoostUpgradePrice() => GetPrice(boostUpgradeIndex);

    public int GetCoinsUpgradePrice() => GetPrice(offlineEarningUpgradeIndex);

    public int GetCurrentMinUpgradePrice() => Math.Min(Math.Min(GetEngineUpgradePrice(), GetBoostUpgradePrice()), GetCoinsUpgradePrice());

    public int GetCurrentMaxUpgradePrice() => Math.Max(Math.Max(GetEngineUpgradePrice(), GetBoostUpgradePrice()), GetCoinsUpgradePrice());

    public int GetAverageUpgradePrice() =>
        Amount.Round(((float)GetEngineUpgradePrice() + GetBoostUpgradePrice() + GetCoinsUpgradePrice()) / 3);

    /// <summary>Called after the video for the upgrade was watched.</summary>
    public void AddVideoEngineReward() => AddVideoReward(SideViewUpgrade.Engine);

    public void AddVideoBoostReward() => AddVideoReward(SideViewUpgrade.Boost);

    public void AddVideoBonusReward() => AddVideoReward(SideViewUpgrade.Earnings);

    private void AddVideoReward(SideViewUpgrade upgrade)
    {
        Raise(upgrade);
        EventManager.LogEventUpgrade(upgrade.ForVideo, upgrade.Level + 1);
    }

    private void Raise(SideViewUpgrade upgrade)
    {
        if (upgrade.CountsEveryGameLevel)
            upgrade.Level++;
        upgrade.LevelHere = Math.Clamp(upgrade.LevelHere + 1, 0, MaxUpgradesLevels);
        UpdateBoard();
        Celebrate(upgrade);
        var listeners = upgrade == SideViewUpgrade.Engine ? EngineUpgradeEvent
            : upgrade == SideViewUpgrade.Boost ? BoostUpgradeEvent
            : CoinsBonusUpgradeEvent;
        listeners?.Invoke(upgrade.Level);
    }
}
