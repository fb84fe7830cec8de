namespace Game;

/// <summary>Upgrades of the 3D vehicles.</summary>
public class CarParameterManager : Component
{
    private static CarParameterManager? _instance;

    public bool hideUpgradesButtonsOnEveryNewLevel;

    public static event Action<int>? EngineUpgradeEvent;
    public static event Action<int>? BoostUpgradeEvent;
    public static event Action<int>? CoinsBonusUpgradeEvent;

    public static CarParameterManager? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>What the upgrades have made of the vehicle.</summary>
    public CarParameters currentParameters = new();

    /// <summary>The run's time scale at its start.</summary>
    public float GetStartTimeScale() =>
        MathMultiplierController.IsInstanceNotNull ? 1
        : GameManager.liveOps ? LiveOpsManager.liveOpsTimeScale
        : currentParameters.startTimeScale;

    public float MaxUpgradesLvl => 0;

    public int SumUpgradesLvl => 0;

    public bool AnyUpgradesWasClicked => false;

    public int GetCurrentMinUpgradePrice() => 10;

    public float GetCurrentCoinMultiplier() => 1;

    public void UpdateCurrentCarParameters()
    {
    }

    public void RefreshBoard()
    {
    }

    public void ClearAllUpgradesPerLevels()
    {
    }

    protected static void RaiseEngineUpgrade(int level) => EngineUpgradeEvent?.Invoke(level);

    protected static void RaiseBoostUpgrade(int level) => BoostUpgradeEvent?.Invoke(level);

    protected static void RaiseCoinsBonusUpgrade(int level) => CoinsBonusUpgradeEvent?.Invoke(level);

    /// <summary>How a vehicle drives, jumps and flies at some level of its upgrades.</summary>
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

        /// <summary>km/h.</summary>
        public float speedLimit = -1;
    }
}
