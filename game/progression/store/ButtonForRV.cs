namespace Game;

/// <summary>A button that gives a reward for a video. It is visible only while the store offers that video.</summary>
public abstract class ButtonForRV : Component
{
    private bool isInited;

    private protected abstract bool CanShow(CoinsStorePanel store);

    private protected abstract void Ask(CoinsStorePanel store);

    internal abstract void MarkAvailable();

    protected override void OnCreated() => BecomeActive();

    protected override void OnEnabled() => BecomeActive();

    private void BecomeActive()
    {
        MarkAvailable();
        Init();
        RefreshButton();
    }

    public void Init()
    {
        if (isInited)
            return;
        isInited = true;
        Get<Button>()?.OnClick.Add(Clicked);
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += BoardShow;
        StoreTabs.ShowHideEvent += StoreTabsShowHide;
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= BoardShow;
        StoreTabs.ShowHideEvent -= StoreTabsShowHide;
    }

    public void RefreshButton() => Object.SetActive(CoinsStorePanel.Instance is { } store && CanShow(store));

    public void BoardShow(Board board)
    {
        if (board == Board.coinsStore)
            RefreshButton();
    }

    public void StoreTabsShowHide(StoreTabEnum tab, bool shown)
    {
        if (shown && tab == StoreTabEnum.Currency)
            RefreshButton();
    }

    public void Clicked()
    {
        if (CoinsStorePanel.Instance is { } store && CanShow(store))
            Ask(store);
        else
            RefreshButton();
    }
}
