namespace Game;

/// <summary>
/// Gives coins and gems for videos and for visits to the publisher's other games. It shows as a screen of its own, or
/// as a tab of the store where there is one.
/// </summary>
public sealed partial class CoinsStorePanel : BehaviourSingleton<CoinsStorePanel>
{
    public const string ShowCorName = "ShowCor";

    public float showDelay = 0.5f;
    public SceneObject? blockInputObject;
    public GuiRectAnim?[] guiRectAnims = [];
    public GuiImageAnim?[] guiImageAnims = [];

    private bool isShowed;
    private Board boardToBack = Board.none;
    private ScrollView? scrollRect;

    /// <summary>
    /// Whether to scroll again after the first frame. The list is laid out at the end of that frame, which resets the scroll position.
    /// </summary>
    private bool scrollRectPosNeedFix = true;

    private Vector2 scrollLayoutTopBottom;
    private RectTransform[] scrollChilds = [];

    /// <summary>
    /// Raised when rewards become available or are used up. The numbers count the available rewards: all together, videos for coins, videos
    /// for gems, and visits to other games' store pages.
    /// </summary>
    public static event Action<int[]>? NotificationDotChangedEvent;

    protected override void OnCreated()
    {
        base.OnCreated();
        blockInputObject.OrNone()?.SetActive(false);
        crossPromoOriginButton.OrNone()?.Object.SetActive(false);
        SetUpNotifications();
        // Counts the rewards of all buttons, even if their tab has never been open.
        foreach (var button in AllBelow<ButtonForRV>(inactive: true))
            button.MarkAvailable();
        scrollRect = Below<ScrollView>(inactive: true);
        if (scrollRect == null || scrollRect.Content is not { } content)
            return;
        if (content.Get<LayoutGroup>() is { } layout)
            scrollLayoutTopBottom = new Vector2(layout.Padding.Top, layout.Padding.Bottom);
        scrollChilds = [.. content.Children.OfType<RectTransform>()];
    }

    protected override void OnFirstFrame()
    {
        guiRectAnims.HideImmediately();
        guiImageAnims.HideImmediately();
        if (QvPluginsBinding.IsReady)
        {
            InitCrossPromoButtons();
            return;
        }
        RefreshVideoRewardValue();
        RefreshNotificationDot();
        QvPluginsBinding.InitializationEvent += InitCrossPromoButtons;
    }

    protected override void OnDestroyed()
    {
        QvPluginsBinding.InitializationEvent -= InitCrossPromoButtons;
        DisplayAppController.AppDisplayedEvent -= UnlockCrossPromo;
        DisplayAppController.AppFailDisplayedEvent -= UnlockCrossPromoFail;
    }

    public void ShowStore(CoinsStoreTypeEnum coinsStoreType) => ShowStore(false, coinsStoreType);

    public void ShowStore(bool addDelay, CoinsStoreTypeEnum coinsStoreType)
    {
        if (StoreTabs.Instance is { } store)
        {
            store.ShowStoreTab(StoreTabEnum.Currency, coinsStoreType, 0);
            return;
        }
        if (isShowed)
            return;
        isShowed = true;
        boardToBack = BoardManager.Instance?.CurrentBoard ?? Board.none;
        blockInputObject.OrNone()?.SetActive(true);
        StopRoutines(ShowCorName);
        StartRoutine(ShowCor(addDelay), ShowCorName);
    }

    public IEnumerator ShowCor(bool addDelay)
    {
        if (addDelay && showDelay > 0)
            yield return Wait.Seconds(showDelay);
        RefreshStore();
        guiRectAnims.Show();
        guiImageAnims.Show();
        BoardManager.Instance?.ShowBoard(Board.coinsStore);
    }

    public void HideStore()
    {
        if (!isShowed)
            return;
        isShowed = false;
        // Stop opening the store, in case it is closed before it has appeared.
        StopRoutines(ShowCorName);
        guiRectAnims.Hide();
        guiImageAnims.Hide();
        blockInputObject.OrNone()?.SetActive(false);
        BoardManager.Instance?.ShowBoard(boardToBack == Board.none ? StoreTabs.MenuBoard : boardToBack);
    }

    public void CloseStore()
    {
        if (!isShowed)
            return;
        SfxManager.PlayClick();
        HideStore();
    }

    /// <summary>Updates the store and scrolls to the given currency. -1 keeps the scroll position.</summary>
    public void RefreshStore(int storeType)
    {
        if (storeType != (int)CoinsStoreTypeEnum.None && scrollRect != null)
        {
            ScrollTo(storeType);
            StopRoutines(nameof(FixScrollRectPos));
            StartRoutine(FixScrollRectPos(storeType), nameof(FixScrollRectPos));
        }
        RefreshStore();
    }

    public void RefreshStore()
    {
        RefreshVideoRewardValue();
        RefreshCrossPromoRewardValue();
        RefreshNotificationDot();
    }

    private void ScrollTo(int group)
    {
        if (scrollRect != null && scrollRect.Content is { } content)
            content.AnchoredPosition = GetScrollItemPosition(group);
    }

    public Vector2 GetScrollItemPosition(int index)
    {
        if (index <= 0 || index >= scrollChilds.Length)
            return Vector2.Zero;
        var child = scrollChilds[index];
        return new Vector2(0, scrollLayoutTopBottom.X + scrollChilds[0].LocalPosition.Y - child.LocalPosition.Y - 0.5f * child.Height);
    }

    public IEnumerator FixScrollRectPos(int storeIndex)
    {
        if (!scrollRectPosNeedFix)
            yield break;
        yield return Wait.EndOfFrame;
        scrollRectPosNeedFix = false;
        ScrollTo(storeIndex);
    }

    public int[] GetAvailableCountPerGroup()
    {
        var coins = CanShowRewardVideo && ButtonCoinsForRV.IsAvailableOnScene ? 1 : 0;
        var gems = CanShowRewardVideoGems && ButtonGemsForRV.IsAvailableOnScene ? 1 : 0;
        var visits = 0;
        foreach (var button in crossPromoButtons)
            if (button is { ButtonVisibleState: true, ButtonInstalledState: false })
                visits++;
        return [coins + gems + visits, coins, gems, visits];
    }

    public int GetAvailableCount() => GetAvailableCountPerGroup()[0];

    public void RefreshNotificationDot() => NotificationDotChangedEvent?.Invoke(GetAvailableCountPerGroup());
}
