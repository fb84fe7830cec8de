namespace GameContent;

/// <summary>The store: coins and gems for videos and for visits to the publisher's other games.</summary>
internal static class StoreScreen
{
    private const float TileHeight = 220;

    public static void Build(BoardAnim board, CoinsManager wallets)
    {
        var card = Sheet.Build(board, "store", 1130);
        var panel = Ui.Group(card, "Currencies", Place.Top(0, 176, Sheet.Width - 60, 750));
        // The store has to be active before it is shown, so it is added to the screen's root object, which is always active.
        var store = BuildPanel(board.Object, panel, wallets, 750);
        card.Add<CardFitsList>().list = panel.Below<ScrollView>()!;
        // Blocks presses on the menu while the store slides in.
        store.blockInputObject = Ui.Blocker(board.Object, "Blocker").Object;
        store.blockInputObject.Transform.SiblingIndex = 0;
        board.sceneObjects = [store.blockInputObject];
        Sheet.BackButton(card).OnClick.Bind(store, static s => s.CloseStore());
    }

    /// <summary>Builds the list of offers. The last entry offers a reward for a visit to another game.</summary>
    public static CoinsStorePanel BuildPanel(SceneObject owner, SceneObject panel, CoinsManager wallets, float height)
    {
        var store = owner.Add<CoinsStorePanel>();
        var list = Ui.List(panel, "List", Place.Top(0, 0, Sheet.Width - 60, height), spacing: 22);
        AddOwned(list, wallets);

        var coins = AddOffer(list, "Coins", "coins", BonusType.coins_store, Icons.Earnings, Icons.Coin);
        coins.Button.Object.Add<ButtonCoinsForRV>();
        store.rewardVideoCapacityTexts = [coins.Amount];
        var gems = AddOffer(list, "Gems", "gems", BonusType.gems_store, ToolIcons.Gem, ToolIcons.Gem);
        gems.Button.Object.Add<ButtonGemsForRV>();
        store.gemsRewardVideoCapacityTexts = [gems.Amount];
        AddTickets(list);
        store.crossPromoOriginButton = AddVisit(list);

        (store.notifParentToEnable, store.notifAnim, store.notifRewardTxt) = AddNotice(owner, "CoinsEarned", Icons.Coin);
        (store.gemsNotifParentToEnable, store.gemsNotifAnim, store.gemsNotifRewardTxt) = AddNotice(owner, "GemsEarned", ToolIcons.Gem);
        store.notifReparentTrans = store.gemsNotifReparentTrans = owner.Transform;
        return store;
    }

    /// <summary>Adds the player's gems and tickets. The player's coins are shown at the top of the screen.</summary>
    private static void AddOwned(ScrollView list, CoinsManager wallets)
    {
        var row = Ui.Row(list.Content!.Object, "Owned", Place.Sized(Sheet.Width - 60, 90), spacing: 24).Object;
        wallets.gemsTxts = [.. wallets.gemsTxts, Owned(row, ToolIcons.Gem)];
        wallets.ticketsTxts = [.. wallets.ticketsTxts, Owned(row, ToolIcons.Ticket)];
    }

    private static UiText Owned(SceneObject row, Sprite picture)
    {
        var pill = Ui.Box(row, "Pill", Place.Sized(280, 90), ScreenLook.Pill with { Fill = Color.White.WithAlpha(0.1f) });
        pill.TakesPointer = false;
        return Sheet.Sum(pill.Object, Place.Fill(), 46, picture);
    }

    private static SceneObject Tile(ScrollView list, string name, Color color)
    {
        var tile = Ui.Button(
            list.Content!.Object,
            name,
            Place.Sized(Sheet.Width - 60, TileHeight),
            ScreenLook.Key(color) with
            {
                Shine = Color.Clear,
            }
        );
        return tile.Object;
    }

    private static (Button Button, UiText Amount) AddOffer(
        ScrollView list,
        string name,
        string key,
        BonusType reason,
        Sprite picture,
        Sprite coin
    )
    {
        var tile = Tile(list, name, ScreenLook.Blue);
        Sheet.Picture(tile, "Picture", Place.Left(36, 6, 168, 168), picture);
        var title = ScreenLook.Text(tile, "Title", Place.TopLeft(236, 24, 360, 72), key, 56, outline: 7);
        title.Alignment = Alignment.MiddleLeft;
        var line = Ui.Group(tile, "Line", Place.BottomLeft(236, 34, 380, 84));
        var amount = Sheet.Sum(line, Place.Fill(), 64, coin);
        amount.Above<LayoutGroup>()!.Alignment = Alignment.MiddleLeft;
        amount.Color = ScreenLook.SunLight;
        var price = Place.Right(34, 4, 270, 120);
        var free = Ui.Box(tile, "Free", price, ScreenLook.Key(ScreenLook.Offer) with { Radius = 34, Shine = Color.Clear });
        free.TakesPointer = false;
        Sheet.Film(free.Object, Place.Left(18, 5, 66, 66));
        ScreenLook.Text(free.Object, "Text", Place.Fill(new Padding(92, 16, 8, 18)), "free", 50, outline: 5);
        var later = Ui.Box(tile, "Later", price, ScreenLook.Pill);
        later.TakesPointer = false;
        ScreenLook.Text(later.Object, "Text", Place.Fill(new Padding(20, 20, 16, 18)), "later", 50, outline: 5);
        later.Object.SetActive(false);
        var offer = tile.Add<StoreOffer>();
        offer.reason = reason;
        offer.button = tile.Get<Button>()!;
        offer.free = free.Object;
        offer.later = later.Object;
        return (offer.button, amount);
    }

    /// <summary>Shows the player's tickets. Tickets can't be bought; they are won on the wheel of fortune.</summary>
    private static void AddTickets(ScrollView list)
    {
        var tile = Ui.Box(
            list.Content!.Object,
            "Tickets",
            Place.Sized(Sheet.Width - 60, 150),
            new BoxStyle { Fill = Color.White.WithAlpha(0.09f), Radius = 44 }
        );
        tile.TakesPointer = false;
        Sheet.Picture(tile.Object, "Picture", Place.Left(54, 0, 120, 120), ToolIcons.Ticket);
        var text = ScreenLook.Text(tile.Object, "Text", Place.Fill(new Padding(236, 40, 16, 16)), "ticket_hint", 44);
        text.Alignment = Alignment.MiddleLeft;
    }

    private static ButtonCoinsForCP AddVisit(ScrollView list)
    {
        var tile = Tile(list, "Visit", ScreenLook.Track);
        var visit = tile.Add<ButtonCoinsForCP>();
        visit.appIcon = Sheet.Picture(tile, "Icon", Place.Left(36, 6, 160, 160), null);
        var name = ScreenLook.Number(tile, "Name", Place.TopLeft(236, 24, 620, 72), 50, outline: 6);
        name.Alignment = Alignment.MiddleLeft;
        visit.appNameTxt = [name];
        var reward = Ui.Group(tile, "Reward", Place.BottomLeft(226, 34, 380, 84));
        visit.rewardText = [Sheet.Sum(reward, Place.Fill(), 60)];
        visit.normalContentObjects = [reward];
        visit.installedContentObjects = [Sheet.Picture(tile, "Done", Place.Right(44, 4, 110, 110), MenuIcons.Check).Object];
        return visit;
    }

    private static (SceneObject Parent, AnimatedObject Anim, Palvane.Localization.Label Text) AddNotice(
        SceneObject board,
        string name,
        Sprite picture
    )
    {
        var parent = Ui.Group(board, name, Place.Fill());
        var pill = Ui.Box(parent, "Notice", Place.Middle(0, 120, 620, 190), ScreenLook.Pill with { Fill = ScreenLook.Green });
        pill.TakesPointer = false;
        Sheet.Picture(pill.Object, "Picture", Place.Left(40, 0, 130, 130), picture);
        var text = ScreenLook.Text(pill.Object, "Amount", Place.Fill(new Padding(180, 40, 16, 16)), "", 92, outline: 10);
        var grow = Prize.Grow(pill.Object);
        grow.animDuration = 2;
        grow.scaleCurve = Curve.Flat((0, 0), (0.25f, 1.1f), (0.4f, 1), (1.75f, 1), (2, 0));
        return (parent, grow, text);
    }
}
