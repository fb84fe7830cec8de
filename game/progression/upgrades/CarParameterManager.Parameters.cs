using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

// Calculates from the upgrade levels how the vehicle drives and flies. Most editions interpolate between fixed sets of values; in the
// flying editions, the values follow curves.
public sealed partial class CarParameterManager
{
    private const int RecordSteps = 100;

    private static readonly EditionSet FlyingByLevel = Winged;
    private static readonly EditionSet CurvesByMeanLevel = new(Thrown, Divers, Lussomar, Sarvedel);
    private static readonly EditionSet FirstLevelsBoundUpgrades = Lussomar;

    /// <summary>How the vehicle currently drives and flies, including its upgrades.</summary>
    public CarParameters currentParameters = new();

    /// <summary>The vehicle's values without upgrades.</summary>
    public CarParameters minParameters = new();

    /// <summary>The vehicle's values at upgrade level 100.</summary>
    public CarParameters maxParameters = new();

    /// <summary>The vehicle's values at upgrade level 200.</summary>
    public CarParameters max200Parameters = new();

    /// <summary>Number of upgrade levels until the vehicle has the values of <see cref="maxParameters"/>.</summary>
    public int engineUpgradeSteps = RecordSteps;
    public int tiresUpgradeSteps = RecordSteps;
    public int offlineEarningsUpgradeSteps = RecordSteps;

    /// <summary>Whether values below level 100 are calculated from the average level of engine and tires.</summary>
    public bool useAvgParametersFrom0To100Curve;

    public bool useFakeParametersFrom0To100Curve;

    /// <summary>
    /// How the vehicle's values rise with the upgrade level. Both axes run from 0 (level 0) to 1 (level 100). With this curve, the first
    /// upgrades can have a stronger effect.
    /// </summary>
    public Curve fakeParametersFrom0To100Curve = Curve.Line(0, 0, 1, 1);

    /// <summary>Time scale at the start of a run, by the upgrade level of the engine.</summary>
    public Curve timeScaleCurve = Curve.Constant(1);

    /// <summary>Boost in the air, by the level of the tires upgrade.</summary>
    public Curve parameterFlyingForceCurve = new();

    /// <summary>Maximum climb speed in metres per second, by the level of the tires upgrade.</summary>
    public Curve parameterMaxUpVelocityCurve = new();

    /// <summary>The vehicle's acceleration, by the level of the engine upgrade.</summary>
    public Curve parameterSpeedAccelerationCurve = new();

    /// <summary>Factor of the earned coins, by the level of the income upgrade.</summary>
    public Curve parameterCoinsMultiplierCurve = new();

    /// <summary>The vehicle's maximum speed, by the level of the engine upgrade.</summary>
    public Curve speedLimitCurve = Curve.Line(0, 100, 20, 320);

    /// <summary>Whether only the engine upgrade is for sale on the first level.</summary>
    public bool overrideUpgradesOnFirstLevel;

    public bool CanOverrideUpgrades => overrideUpgradesOnFirstLevel && LevelSelectController.CurrentLevelIndex == 0;

    public float GetCurrentCoinMultiplier() => currentParameters.coinsMultiplier;

    public float GetSpeedLimitValue(int level) => speedLimitCurve.At(level);

    /// <summary>Time scale at the start of a run.</summary>
    public float GetStartTimeScale() =>
        MathMultiplierController.IsInstanceNotNull ? 1
        : GameManager.liveOps ? LiveOpsManager.liveOpsTimeScale
        : currentParameters.startTimeScale;

    public void UpdateCurrentCarParameters()
    {
        var engine = EngineLevel;
        var tires = TiresLevel;
        currentParameters.speedLimit = SpeedLimitPerLevel.TryOverrideSpeedLimit(speedLimitCurve.At(engine));
        if (FlyingByLevel.HasCurrent)
            FollowCurves(Reshaped(engine), Reshaped(tires));
        else if (CurvesByMeanLevel.HasCurrent)
            FollowCurvesByMean((engine + tires) * 0.5f);
        else
            GoBetweenRecords(engine, tires);
    }

    private float Reshaped(int level) => useFakeParametersFrom0To100Curve && level <= RecordSteps
        ? MathF.Round(fakeParametersFrom0To100Curve.At(level * 0.01f) * RecordSteps)
        : level;

    private void FollowCurvesByMean(float level)
    {
        if (FirstLevelsBoundUpgrades.HasCurrent)
        {
            // Limit the effect of upgrades in the first two levels of the game, which would otherwise be too easy.
            level = LevelSelectController.Instance?.TotalLevelID switch
            {
                1 => Maths.Clamp(level, 0, 4),
                2 => Maths.Clamp(level, 0, 7),
                _ => level,
            };
        }
        FollowCurves(level, level);
    }

    private void FollowCurves(float engine, float tires)
    {
        currentParameters.speedAcceleratioForce = parameterSpeedAccelerationCurve.At(engine);
        currentParameters.startTimeScale = timeScaleCurve.At(engine);
        currentParameters.flyingBoost = parameterFlyingForceCurve.At(tires);
        currentParameters.maxUpVelocity = parameterMaxUpVelocityCurve.At(tires);
        currentParameters.coinsMultiplier = parameterCoinsMultiplierCurve.At(offlineEarningUpgradeIndex);
    }

    private void GoBetweenRecords(int engine, int tires)
    {
        if (GameManager.liveOps && LiveOpsManager.Instance is { } missions)
        {
            missions.InitMissions(false);
            engine = missions.currentParameters.engineUpgrade;
            tires = missions.currentParameters.boostUpgrade;
        }
        var mean = (engine + tires) * 0.5f;
        var now = currentParameters;

        var (from, to, share) = useAvgParametersFrom0To100Curve
            ? Stage(engine, mean / engineUpgradeSteps)
            : Stage(engine, (float)engine / engineUpgradeSteps);
        now.jumpBoost = Maths.Lerp(from.jumpBoost, to.jumpBoost, share);
        now.torque = Maths.Lerp(from.torque, to.torque, share);
        now.accelerationBoost = Maths.Lerp(from.accelerationBoost, to.accelerationBoost, share);
        now.startTimeScale = timeScaleCurve.At(engine);

        (from, to, share) = useAvgParametersFrom0To100Curve
            ? Stage(tires, mean / engineUpgradeSteps)
            : Stage(tires, (float)tires / tiresUpgradeSteps);
        now.frictionSlip = Maths.Lerp(from.frictionSlip, to.frictionSlip, share);
        now.frictionValue = Maths.Lerp(from.frictionValue, to.frictionValue, share);
        now.flyingBoost = Maths.Lerp(from.flyingBoost, to.flyingBoost, share);
        now.flyingBoostTime = Maths.Lerp(from.flyingBoostTime, to.flyingBoostTime, share);

        var earnings = offlineEarningUpgradeIndex;
        now.coinsMultiplier = earnings <= RecordSteps
            ? Maths.Lerp(minParameters.coinsMultiplier, maxParameters.coinsMultiplier, (float)earnings / offlineEarningsUpgradeSteps)
            : Maths.Lerp(maxParameters.coinsMultiplier, max200Parameters.coinsMultiplier, (earnings - RecordSteps) / (float)RecordSteps);
    }

    /// <summary>
    /// Finds the two sets of vehicle values between which an upgrade level lies, and its position between them, from 0 to 1.
    /// </summary>
    private (CarParameters From, CarParameters To, float Share) Stage(int level, float lowerShare)
    {
        if (level > RecordSteps)
            return (maxParameters, max200Parameters, (level - RecordSteps) / (float)RecordSteps);
        return (minParameters, maxParameters, useFakeParametersFrom0To100Curve ? fakeParametersFrom0To100Curve.At(lowerShare) : lowerShare);
    }

    /// <summary>How a vehicle drives, jumps and flies at a given upgrade level.</summary>
    public sealed class CarParameters
    {
        public float frictionSlip;
        public float frictionValue;
        public float torque;
        public float accelerationBoost;
        public float flyingBoost;
        public float flyingBoostTime;
        public float jumpBoost;
        public float coinsMultiplier;
        public float offlineEarning;
        public float startTimeScale;
        public float speedAcceleratioForce;
        public float maxUpVelocity;

        /// <summary>Maximum speed, in km/h.</summary>
        public float speedLimit = -1;
    }
}
