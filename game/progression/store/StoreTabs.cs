/*
 * Keeps one tab of the store selected and opens or closes the store as the game changes boards.
 * Requests end in the three-parameter ShowStoreTab, which opens the store if needed, swaps the
 * tabs and refreshes the selected panel. BoardShow listens to BoardManager, so showing carSelect
 * or coinsStore also opens the store, and playMenu closes it. The selected tab and currency group
 * outlast closing, so the store can reopen where it was. Badge counts are read from the panels
 * each time and passed on to the tabs and to listeners.
 */
using Game.Character;
using UI.CarSelect;

namespace Game;

/// <summary>The store as one screen with tabs: vehicles, characters, outfits and currencies.</summary>
public sealed class StoreTabs : BehaviourSingleton<StoreTabs>
{
    private const float Instant = 0.01f;

    public ClipType switchTabSound = ClipType.pointsHide;

    /// <summary>Blocks all touches for a moment while the store switches to another tab.</summary>
    public SceneObject? inputBlockForDelay;

    /// <summary>The store's tabs, in the order of <see cref="StoreTabEnum"/>.</summary>
    public StoreTabButton[] storeTabs = [];

    private bool isShowed;
    private Board boardToBack = Board.none;
    /// <summary>
    /// True only while BoardShow is handling a board change; ShowStoreBoard then queues its board
    /// instead of showing it directly.
    /// </summary>
    private bool _isToldOfBoard;
    private StoreTabEnum selectedTabType = StoreTabEnum.None;
    private CoinsStoreTypeEnum selectedCoinsType = CoinsStoreTypeEnum.None;

    /// <summary>
    /// Sends true with the newly selected tab, and false with the selected tab when the store
    /// closes. A change between tabs sends no false for the old one.
    /// </summary>
    public static event Action<StoreTabEnum, bool>? ShowHideEvent;

    /// <summary>Raised when the total number of available rewards changes.</summary>
    public static event Action<int>? NotificationDotChangedEvent;

    public ClipType SwitchTabSound => switchTabSound;

    internal static Board MenuBoard => GameManager.liveOps ? Board.liveOps_playMenu : Board.playMenu;

    protected override void OnCreated()
    {
        base.OnCreated();
        inputBlockForDelay.OrNone()?.SetActive(false);
        foreach (var tab in storeTabs)
            tab.Init();
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += BoardShow;
        CoinsManager.CoinsChangedEvent += CoinsChanged;
        CoinsManager.GemsChangedEvent += GemsChanged;
    }

    protected override IEnumerator FirstFrameRoutine()
    {
        // CoinsStorePanel sets up its buttons for visits only once the plugins are ready, so an
        // earlier count would miss those rewards.
        while (!QvPluginsBinding.IsReady)
            yield return null;
        yield return Wait.EndOfFrame;
        RefreshNotificationDot();
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= BoardShow;
        CoinsManager.CoinsChangedEvent -= CoinsChanged;
        CoinsManager.GemsChangedEvent -= GemsChanged;
    }

    public void CoinsChanged(uint oldValue, uint newValue) => RefreshNotificationDot();

    public void GemsChanged(uint oldValue, uint newValue) => RefreshNotificationDot();

    /// <summary>
    /// The cast turns None (-1) into 4294967295, which is beyond any array length, so one
    /// comparison rejects both negative and too large values.
    /// </summary>
    private StoreTabButton? TabOf(StoreTabEnum tab) => (uint)tab < storeTabs.Length ? storeTabs[(int)tab] : null;

    public void ShowStoreTab(StoreTabEnum storeTab, CoinsStoreTypeEnum coinsStoreType, float delay)
    {
        var wasClosed = !isShowed;
        if (wasClosed)
        {
            // Set before the board changes, so that BoardShow finds the store already open when it
            // is told of coinsStore and does not open it again.
            isShowed = true;
            // Must be read before ShowStoreBoard, which may replace the current board.
            boardToBack = BoardManager.Instance?.CurrentBoard ?? Board.none;
            ShowStoreBoard();
            RefreshNotificationDot();
        }
        // A shorter delay switches the tabs within this call, which leaves no gap in which touches
        // need blocking.
        if (delay > Instant)
        {
            inputBlockForDelay.OrNone()?.SetActive(true);
            CallLater(DisableDelayBlockInput, delay);
        }
        if (storeTab == StoreTabEnum.None)
            storeTab = StoreTabEnum.Vehicle;
        // Closing leaves the selected tab's panel shown, so reopening on the same tab has nothing
        // to swap.
        if (storeTab != selectedTabType)
        {
            // A store that is just opening puts its tabs straight into their final state;
            // animations are for changes while it is open.
            TabOf(selectedTabType)?.Hide(delay, wasClosed);
            selectedTabType = storeTab;
            TabOf(storeTab)?.Show(delay, wasClosed);
            ShowHideEvent?.Invoke(storeTab, true);
        }
        selectedCoinsType = coinsStoreType;
        RefreshSelectedTab();
    }

    private void ShowStoreBoard()
    {
        // Nothing to do if the store was opened by a change to coinsStore itself.
        if (BoardManager.Instance is not { } boards || boards.CurrentBoard == Board.coinsStore)
            return;
        // If the game is just switching to another screen, open the store afterwards, so that all listeners are notified in the right
        // order.
        if (_isToldOfBoard)
            boards.ShowAsNextBoard(Board.coinsStore);
        else
            boards.ShowBoard(Board.coinsStore);
    }

    private void RefreshSelectedTab()
    {
        switch (selectedTabType)
        {
            case StoreTabEnum.Vehicle:
                CarSelectPanel.Instance?.RefreshButtons();
                break;
            case StoreTabEnum.Character:
                CharactersPanel.Instance?.RefreshButtons();
                break;
            case StoreTabEnum.Outfit:
                OutfitItemsPanel.Instance?.RefreshButtons();
                break;
            case StoreTabEnum.Currency:
                // Passes the group as a number: None (-1) leaves the scroll position, while
                // Bundles (0) goes to the top of the list.
                CoinsStorePanel.Instance?.RefreshStore((int)selectedCoinsType);
                // RefreshStore raises only the event of CoinsStorePanel, which the tabs do not
                // listen to, so the currency badge is updated here.
                foreach (var tab in storeTabs)
                    if (tab.storeTabType == StoreTabEnum.Currency)
                        tab.RefreshNotification();
                break;
        }
    }

    /// <summary>
    /// Reopens the last tab with its last currency group, or Vehicle if no tab has been selected
    /// yet.
    /// </summary>
    public void ShowStoreTab(float delay)
    {
        if (selectedTabType == StoreTabEnum.None)
            ShowStoreTab(StoreTabEnum.Vehicle, CoinsStoreTypeEnum.None, delay);
        else
            ShowStoreTab(selectedTabType, selectedCoinsType, delay);
    }

    public void ShowStoreTab() => ShowStoreTab(0);

    /// <summary>Opens the store. The given tab is used only the first time; after that, the last tab opens again.</summary>
    public void ShowStoreTabWithDefault(StoreTabEnum tab)
    {
        if (selectedTabType == StoreTabEnum.None)
            ShowStoreTab(tab, CoinsStoreTypeEnum.Bundles, 0);
        else
            ShowStoreTab(0);
    }

    public void DisableDelayBlockInput() => inputBlockForDelay.OrNone()?.SetActive(false);

    public void BoardShow(Board board)
    {
        _isToldOfBoard = true;
        Follow(board);
        _isToldOfBoard = false;
    }

    private void Follow(Board board)
    {
        // While the store is open, boards other than playMenu are ignored, including the
        // coinsStore board that the store shows itself.
        if (isShowed)
        {
            if (board == Board.playMenu)
                CloseStoreTab(false);
        }
        else if (board == Board.carSelect)
        {
            ShowStoreTabWithDefault(StoreTabEnum.Vehicle);
        }
        else if (board == Board.coinsStore)
        {
            ShowStoreTabWithDefault(StoreTabEnum.Currency);
        }
    }

    /// <summary>
    /// Marks the store as closed. Returns false if it was already closed. The caller must change to another screen, because the store stays
    /// visible until then.
    /// </summary>
    public bool CloseStoreTab(bool withSound)
    {
        if (!isShowed)
            return false;
        isShowed = false;
        // A timer left from this opening could otherwise lift the touch block of the next one too
        // early, so it is cancelled and the block removed now.
        CancelCall(DisableDelayBlockInput);
        DisableDelayBlockInput();
        if (withSound)
            SfxManager.PlayClick();
        RefreshNotificationDot();
        ShowHideEvent?.Invoke(selectedTabType, false);
        return true;
    }

    public void HideStoreTab()
    {
        // Going back to carSelect or coinsStore would make Follow open the store again, so the
        // menu replaces them. It also stands in when no earlier board is known.
        if (CloseStoreTab(true))
            BoardManager.Instance?.ShowBoard(boardToBack is Board.none or Board.carSelect or Board.coinsStore ? MenuBoard : boardToBack);
    }

    /// <summary>
    /// Recounts everything and raises the event on each call, even if the total is the same. With 1
    /// outfit, 2 character and 3 currency rewards, listeners get 6.
    /// </summary>
    public void RefreshNotificationDot()
    {
        foreach (var tab in storeTabs)
            tab.RefreshNotification();
        NotificationDotChangedEvent?.Invoke(
            CountOf(StoreTabEnum.Outfit) + CountOf(StoreTabEnum.Character) + CountOf(StoreTabEnum.Currency));
    }

    /// <summary>Number of available rewards in a tab. New vehicles are not counted, because the play menu announces them.</summary>
    internal static int CountOf(StoreTabEnum tab) => tab switch
    {
        StoreTabEnum.Character => CharactersPanel.Instance?.GetAvailableCount() ?? 0,
        StoreTabEnum.Outfit => OutfitItemsPanel.Instance?.GetAvailableCount() ?? 0,
        StoreTabEnum.Currency => CoinsStorePanel.Instance?.GetAvailableCount() ?? 0,
        _ => 0,
    };
}
