namespace Game;

/// <summary>Shows objects until the total of the vehicle's upgrades reaches a threshold.</summary>
public sealed class DisableObjectPerUpgrade : Component
{
    private const string RemotePrefix = "_GAME_DISABLE_OBJECT_";
    private const int NotRead = -1;

    private static int _remoteThreshold = NotRead;

    public string REMOTE_VALUE_KEY = "LEVEL_0";
    public int disableFromSumUpgrades = 4;
    public SceneObject?[] objectsToDisable = [];
    public SceneObject?[] objectsToEnable = [];

    protected override void OnCreated()
    {
        if (_remoteThreshold != NotRead)
            disableFromSumUpgrades = _remoteThreshold;
        Subscribe();
        Refresh();
        if (REMOTE_VALUE_KEY.Length == 0 || _remoteThreshold != NotRead)
            return;
        QvPluginsBinding.WhenReady(QvPluginsInitialization);
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        QvPluginsBinding.InitializationEvent -= QvPluginsInitialization;
    }

    private void QvPluginsInitialization()
    {
        QvPluginsBinding.InitializationEvent -= QvPluginsInitialization;
        _remoteThreshold = RemoteValue.GetParameter(RemotePrefix + REMOTE_VALUE_KEY, disableFromSumUpgrades);
        if (_remoteThreshold == disableFromSumUpgrades)
            return;
        disableFromSumUpgrades = _remoteThreshold;
        if (GameManager.wasInGameplay)
            return;
        Unsubscribe();
        Subscribe();
        Refresh();
    }

    private void HandleUpgrade(int level) => Refresh();

    private void Refresh()
    {
        if (CarParameterManager.Instance is not { } parameters)
            return;
        var shown = parameters.SumUpgradesLvl < disableFromSumUpgrades;
        objectsToDisable.SetActive(shown);
        objectsToEnable.SetActive(!shown);
        if (!shown)
            Unsubscribe();
    }

    private void Subscribe()
    {
        CarParameterManager.EngineUpgradeEvent += HandleUpgrade;
        CarParameterManager.BoostUpgradeEvent += HandleUpgrade;
    }

    private void Unsubscribe()
    {
        CarParameterManager.EngineUpgradeEvent -= HandleUpgrade;
        CarParameterManager.BoostUpgradeEvent -= HandleUpgrade;
    }
}
