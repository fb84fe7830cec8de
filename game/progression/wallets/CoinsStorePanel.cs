namespace Game;

/// <summary>The store for coins, gems and tickets.</summary>
public class CoinsStorePanel : BehaviourSingleton<CoinsStorePanel>
{
    /// <summary>Opens it on one of its groups.</summary>
    public void ShowStore(bool addDelay, CoinsStoreTypeEnum group)
    {
    }
}
