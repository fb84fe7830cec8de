/*
 * Sends a click to the currency tab of StoreTabs or, where there are no tabs, to the separate
 * screen of CoinsStorePanel.
 */
namespace Game;

/// <summary>Opens the currency store and scrolls to one currency.</summary>
public abstract class ButtonOpenCurrency : Component
{
    private protected abstract CoinsStoreTypeEnum Group { get; }

    protected override void OnCreated()
    {
        // Without a CoinsStorePanel there is nothing to open, so the whole button is hidden.
        if (CoinsStorePanel.Instance is null)
            Object.SetActive(false);
        else
            Get<Button>()?.OnClick.Add(Clicked);
    }

    public void Clicked()
    {
        SfxManager.PlayClick();
        if (StoreTabs.IsInstanceNotNull)
            StoreTabs.Instance!.ShowStoreTab(StoreTabEnum.Currency, Group, 0);
        else if (CoinsStorePanel.IsInstanceNotNull)
            CoinsStorePanel.Instance!.ShowStore(false, Group);
    }
}
