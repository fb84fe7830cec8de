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
}
