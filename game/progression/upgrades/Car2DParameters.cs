namespace Game;

/// <summary>Upgrades of the side-view cars.</summary>
public class Car2DParameters : Component
{
    public const int MaxUpgradesLevels = 199;

    private static Car2DParameters? _instance;

    public bool hideUpgradesButtonsOnEveryNewLevel;

    public static event Action<int>? EngineUpgradeEvent;
    public static event Action<int>? BoostUpgradeEvent;
    public static event Action<int>? CoinsBonusUpgradeEvent;

    public static Car2DParameters? Instance => SceneSingleton.Find(ref _instance);

    public int engineUpgradeIndex => 0;

    public int boostUpgradeIndex => 0;

    public int offlineEarningUpgradeIndex => 0;

    public bool AnyUpgradesWasClicked => false;

    public int GetEngineUpgradePrice() => 10;

    public int GetCurrentMinUpgradePrice() => 10;

    public float GetCurrentCoinMultiplier(int level) => 1;

    protected static void RaiseEngineUpgrade(int level) => EngineUpgradeEvent?.Invoke(level);

    protected static void RaiseBoostUpgrade(int level) => BoostUpgradeEvent?.Invoke(level);

    protected static void RaiseCoinsBonusUpgrade(int level) => CoinsBonusUpgradeEvent?.Invoke(level);
}
