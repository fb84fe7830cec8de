namespace GameContent;

/// <summary>Points to the upgrades until the player has found out what they are for.</summary>
internal sealed class FirstUpgrade : Component
{
    public SceneObject hand = null!;

    protected override void OnCreated()
    {
        CarParameterManager.EngineUpgradeEvent += Show;
        CarParameterManager.BoostUpgradeEvent += Show;
        Show(0);
    }

    protected override void OnDestroyed()
    {
        CarParameterManager.EngineUpgradeEvent -= Show;
        CarParameterManager.BoostUpgradeEvent -= Show;
    }

    private void Show(int level) => hand.SetActive(!Get<CarParameterManager>()!.AnyUpgradesWasClicked);
}
