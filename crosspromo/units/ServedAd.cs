namespace Palvane.CrossPromo;

/// <summary>
/// Base of promotions. Counts a promotion as seen only once, and raises <see cref="Clicked"/> after a click has been handled.
/// </summary>
public abstract class ServedAd(AdUnit adUnit, DisplayedAdInfo info) : IAd
{
    private DisplayedAdInfo adInfo = info;
    private bool impressionTracked;

    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    public AdUnit AdUnit => adUnit;

    public DisplayedAdInfo AdInfo => adInfo;

    /// <summary>Identifies this promotion in the events of its page.</summary>
    public string Identifier { get; } = Chance.NewGuid();

    /// <summary>Whether the queue moves on when the player has seen this promotion.</summary>
    protected virtual bool AdvancesQueue => true;

    public abstract void Show();

    public abstract void Hide();

    public abstract void Destroy();

    public virtual void Click() => _ = ClickAsync();

    public void Impress()
    {
        if (impressionTracked)
            return;
        impressionTracked = true;
        Core.GetService<CrossPromoService>()!.ExecuteImpression(adUnit, adInfo, AdvancesQueue);
    }

    protected void RaiseShown() => Shown?.Invoke();

    protected void RaiseHidden() => Hidden?.Invoke();

    protected void RaiseShowFailed() => ShowFailed?.Invoke();

    private async Task ClickAsync()
    {
        try
        {
            adInfo.alreadyClicked = await Core.GetService<CrossPromoService>()!.ExecuteClickAsync(adUnit, adInfo);
            Clicked?.Invoke();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[CP] Exception during click.\n{0}", error);
        }
    }
}
