/*
 * Builds the store's objects once and hands them to the components that run it, keeping no state
 * of its own. Build makes the sheet and the tabs first, then one panel for each tab, because Panel
 * stores its container in a tab that must already exist. The vehicles, characters and clothes each
 * get a scroll list and one origin tile, while StoreScreen fills the panel for currencies. Tile
 * sorts the parts of a catalogue button by the state in which they show.
 */
using static Game.Character.Outfit.OutfitEnums;

namespace GameContent;

/// <summary>The store: one screen with tabs for vehicles, characters, clothes and currencies.</summary>
internal static class StoreTabsScreen
{
    private const float ListHeight = 1050;
    private const float TileWidth = 290;
    /// <summary>
    /// Wardrobe has prices for four characters: their tiles and gaps take 4 * 216 + 3 * 16 = 912
    /// units of the row.
    /// </summary>
    private const float CharacterWidth = 216;
    private const float CharacterGap = 16;
    private const float TileHeight = 350;
    private const float Gap = 22;

    public static void Build(BoardAnim board, CoinsManager wallets)
    {
        // Add this component to the store's root object, which is active from the start, even before the store is shown.
        var store = board.Object.Add<StoreTabs>();
        // The tabs count affordable items even before the store is opened, so they must stay active.
        board.dontSetDisableObjectOnHide = true;
        var card = Sheet.Build(board, "store", 1600);
        // Leave room for the coins at the top.
        card.Rect.AnchoredPosition = new Vector2(0, -70);
        store.inputBlockForDelay = Ui.Blocker(board.Object, "Blocker").Object;
        // The index here is also the tab's StoreTabEnum value and its place in storeTabs, so this
        // order must match the enum and the panels below: the hat at 2 belongs to the clothes.
        Sprite[] pictures = [Icons.Car(CarShapes.Breeze), DriverArt.Portrait(Suit.Racer), Hat, ToolIcons.Gem];
        store.storeTabs = new StoreTabButton[pictures.Length];
        for (var i = 0; i < pictures.Length; i++)
            store.storeTabs[i] = AddTab(card, (StoreTabEnum)i, pictures[i]);

        var vehicles = Panel(card, store.storeTabs[0]);
        vehicles.Add<CarSelectPanel>().originButton = CarSelectScreen.BuildTile(List(vehicles), slides: false);
        BuildCharacters(Panel(card, store.storeTabs[1]));
        BuildClothes(Panel(card, store.storeTabs[2]));
        var currencies = Panel(card, store.storeTabs[3]);
        StoreScreen.BuildPanel(currencies, currencies, wallets, ListHeight);
        // StoreScreen makes its own scroll view instead of using List, so the slide is added here,
        // once BuildPanel has created that view.
        ScreenLook.Slide(currencies.Below<ScrollView>()!.Object, GuiRectAnim.AnimDirection.right);
        Sheet.BackButton(card).OnClick.Bind(store, static s => s.HideStoreTab());
    }

    /// <summary>
    /// Takes the second catalogue entry, so the catalogue needs at least two entries, and that one
    /// needs an icon.
    /// </summary>
    private static Sprite Hat => Clothes.Catalogue()[1].icon!;

    /// <summary>
    /// Places the tab by its enum value: with a pitch of 214 + 14 = 228, the values 0 to 3 give
    /// -342, -114, 114 and 342. The 1.5 centres exactly four tabs and must change with their
    /// number.
    /// </summary>
    private static StoreTabButton AddTab(SceneObject card, StoreTabEnum type, Sprite picture)
    {
        const float width = 214;
        var face = Ui.Button(
            card,
            type.ToString(),
            Place.Top(((int)type - 1.5f) * (width + 14), 168, width, 150),
            ScreenLook.Key(ScreenLook.Track) with
            {
                Shine = Color.Clear,
            }
        );
        var tab = face.Object.Add<StoreTabButton>();
        face.OnClick.Bind(tab, static t => t.Clicked());
        tab.storeTabType = type;
        tab.enabledTabObjects = [Sheet.Look(face.Object, "Chosen", ScreenLook.Blue)];
        tab.inactiveIconColor = Color.White.WithAlpha(0.7f);
        tab.tabImages = [Sheet.Picture(face.Object, "Picture", Place.Middle(0, 6, 112, 112), picture)];
        var dot = MenuButtons.Badge(face.Object);
        tab.notificationContent = dot;
        tab.notificationCountText = dot.Below<UiText>(inactive: true);
        return tab;
    }

    /// <summary>
    /// The top at 336 leaves room for the tabs, which take 168 + 150 = 318.
    /// </summary>
    private static SceneObject Panel(SceneObject card, StoreTabButton tab)
    {
        var panel = Ui.Group(card, tab.storeTabType + "Panel", Place.Top(0, 336, Sheet.Width - 60, ListHeight));
        tab.panelContaigner = panel.Transform;
        return panel;
    }

    private static ScrollView List(SceneObject panel)
    {
        var list = Ui.List(panel, "List", Place.Fill(), Gap);
        ScreenLook.Slide(list.Object, GuiRectAnim.AnimDirection.right);
        return list;
    }

    private static void BuildCharacters(SceneObject panel)
    {
        var list = List(panel);
        var row = Ui.Row(list.Content!.Object, "Row", Place.Sized(Sheet.Width - 60, TileHeight), CharacterGap);
        panel.Add<CharactersPanel>().originButton = Tile<CharacterSelectButton>(row.Object, CharacterWidth);
    }

    private static void BuildClothes(SceneObject panel)
    {
        var list = List(panel);
        var row = Ui.Row(list.Content!.Object, "Row", Place.Sized(Sheet.Width - 60, TileHeight), Gap, Alignment.MiddleLeft);
        var clothes = panel.Add<OutfitItemsPanel>();
        clothes.groupContaigner = row.Object;
        clothes.originButton = Tile<OutfitSelectButton>(list.Content.Object, TileWidth);
    }

    private static T Tile<T>(SceneObject parent, float width) where T : CatalogButton
    {
        var face = Ui.Button(parent, "Tile", Place.Sized(width, TileHeight), new BoxStyle { Fill = Color.Clear });
        var tile = face.Object.Add<T>();
        tile.button = face;
        tile.lockedObjects = [Sheet.Look(face.Object, "Locked", ScreenLook.Track)];
        tile.availableObjects = [Sheet.Look(face.Object, "Affordable", ScreenLook.Green)];
        var chosen = Ui.Box(
            face.Object,
            "Chosen",
            Place.Fill(),
            new BoxStyle
            {
                Fill = ScreenLook.Blue,
                Radius = 44,
                Border = ScreenLook.Sun,
                BorderWidth = 12,
            }
        );
        chosen.TakesPointer = false;
        tile.unlockedObjects = [Sheet.Look(face.Object, "Open", ScreenLook.Blue)];
        // The "Open" look was created after this frame and would be drawn over it. The last place
        // puts the frame in front of the looks, while the picture, check and price, created later,
        // still lie above it.
        chosen.Transform.SiblingIndex = face.Transform.ChildCount - 1;
        tile.icon = Sheet.Picture(face.Object, "Picture", Place.Top(0, 24, width * 0.72f, width * 0.72f), null);
        tile.selectedObjects = [chosen.Object, Sheet.Picture(face.Object, "Check", Place.Bottom(0, 26, 76, 76), MenuIcons.Check).Object];
        var price = Ui.Group(face.Object, "Price", Place.Bottom(0, 26, width - 20, 76));
        // The price takes the same place as the check, so it belongs to the locked state and the
        // check to the selected one.
        tile.lockedObjects = [.. tile.lockedObjects, price];
        tile.currencyViews = [View(price, OutfitCurrencyEnum.coins, Icons.Coin), View(price, OutfitCurrencyEnum.gems, ToolIcons.Gem)];
        return tile;
    }

    /// <summary>
    /// Both currencies fill the same price group, so their contents overlap unless only one of them
    /// is active.
    /// </summary>
    private static CatalogButton.CurrencyView View(SceneObject price, OutfitCurrencyEnum currency, Sprite picture)
    {
        var content = Ui.Group(price, currency.ToString(), Place.Fill());
        return new() { currencyType = currency, content = [content], price = [Sheet.Sum(content, Place.Fill(), 42, picture)] };
    }
}
