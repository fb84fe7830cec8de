using Game.Tests.Flow;

namespace Game.Tests.Progression;

public class StoreTests
{
    [Theory]
    [InlineData(0, 500, 2)]
    [InlineData(7000, 10000, 2)]
    [InlineData(9999, 14000, 2)]
    [InlineData(37500, 56000, 2)]
    [InlineData(52500, 78000, 4)]
    public void Store_video_pays_once_and_by_the_upgrade_prices(int price, int coins, int gems)
    {
        using var run = StoreRun(price, withTabs: false);
        QvPluginsBinding.isInReview = false;
        var store = CoinsStorePanel.Instance!;
        var wallet = CoinsManager.Instance!;
        store.RefreshStore();
        Assert.Equal((coins, gems), (store.RewardVideoValue, store.GemsRewardVideoValue));
        store.RewardVideoCoinsFail();
        Assert.True(store.CanShowRewardVideo);
        for (var i = 0; i < 2; i++)
        {
            store.RewardVideoCoinsSucces();
            store.RewardVideoGemsSucces();
        }
        Assert.Equal(((uint)coins, (uint)gems), (wallet.CoinsValue, wallet.GemsValue));
        Assert.False(store.CanShowRewardVideo || store.CanShowRewardVideoGems);
    }

    [Fact]
    public void Store_returns_to_the_board_it_was_opened_from()
    {
        using var run = StoreRun(100, withTabs: false);
        FlowRun.Boards.ShowBoard(Board.levelSelect);
        Assert.False(CoinsManager.Instance!.HasGems(1, false, true));
        Assert.Equal(Board.coinsStore, FlowRun.Boards.CurrentBoard);
        CoinsStorePanel.Instance!.CloseStore();
        Assert.Equal(Board.levelSelect, FlowRun.Boards.CurrentBoard);
    }

    [Fact]
    public void Store_opens_on_its_last_tab_and_closes_to_the_menu()
    {
        using var run = StoreRun(100, withTabs: true);
        var told = new List<string>();
        Action<StoreTabEnum, bool> listener = (tab, shown) => told.Add(tab + (shown ? " shown" : " hidden"));
        StoreTabs.ShowHideEvent += listener;
        FlowRun.Boards.ShowBoard(Board.carSelect);
        Assert.Equal((Board.coinsStore, "Vehicle"), (FlowRun.Boards.CurrentBoard, SelectedTabs()));
        StoreTabs.Instance!.storeTabs[3].Clicked();
        Assert.Equal("Currency", SelectedTabs());
        StoreTabs.Instance.HideStoreTab();
        Assert.Equal(Board.playMenu, FlowRun.Boards.CurrentBoard);
        CoinsStorePanel.Instance!.ShowStore(CoinsStoreTypeEnum.Coins);
        FlowRun.Boards.ShowBoard(Board.playMenu);
        Assert.False(StoreTabs.Instance.CloseStoreTab(false));
        FlowRun.Boards.ShowBoard(Board.carSelect);
        Assert.Equal("Currency", SelectedTabs());
        StoreTabs.ShowHideEvent -= listener;
        Assert.Equal(["Vehicle shown", "Currency shown", "Currency hidden", "Currency hidden"], told);
    }

    private static string SelectedTabs() =>
        string.Join(
            ' ',
            StoreTabs.Instance!.storeTabs.Where(static tab => tab.enabledTabObjects[0]!.ActiveSelf).Select(static tab => tab.storeTabType)
        );

    private static FlowRun StoreRun(int price, bool withTabs) => new FlowRun(main: s =>
    {
        s.Object("Wallets").Add<CoinsManager>();
        s.Object("Upgrades").Add<Car2DParameters>().priceCurve = Curve.Constant(price);
        var canvas = Ui.Canvas("Canvas");
        var store = Ui.Group(canvas, "Currencies", Place.Sized(600, 600)).Add<CoinsStorePanel>();
        store.rewardVideoCapacityTexts = [Ui.Element<UiText>(store.Object, "Coins", Place.Sized(100, 50))];
        store.gemsRewardVideoCapacityTexts = [Ui.Element<UiText>(store.Object, "Gems", Place.Sized(100, 50))];
        if (!withTabs)
            return;
        var tabs = Ui.Group(canvas, "Store", Place.Sized(600, 600)).Add<StoreTabs>();
        tabs.storeTabs = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var tab = Ui.Group(tabs.Object, "Tab", Place.Sized(100, 50)).Add<StoreTabButton>();
            tab.storeTabType = (StoreTabEnum)i;
            tab.enabledTabObjects = [Ui.Group(tab.Object, "Selected", Place.Sized(100, 50))];
            return tab;
        })];
    }).Start();
}
