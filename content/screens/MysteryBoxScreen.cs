namespace GameContent;

/// <summary>
/// The mystery box on the play menu, which fills up as the player watches videos, and the panel that shows what was in it.
/// </summary>
internal static class MysteryBoxScreen
{
    /// <summary>The largest number of videos that a player has to watch to open a box.</summary>
    private const int MaxVideos = 10;

    /// <summary>Adds the box as a button of the play menu.</summary>
    public static void BuildBox(SceneObject holder)
    {
        var box = holder.Add<MysteryBox>();
        var fills = MenuButton.Put(holder, "Filling", Place.Fill(), ToolIcons.Gift, "gift");
        fills.OnClick.Bind(box, static b => b.ShowInfo());
        // A tap shakes the box, to show that there is something in it.
        var rattle = TopBar.Shake(fills.Transform.Child(0).Object);
        fills.OnClick.Bind(rattle, static r => r.Enable());
        var full = MenuButton.Put(holder, "Full", Place.Fill(), ToolIcons.Gift, "gift");
        full.OnClick.Bind(box, static b => b.OpenMysteryBox());
        MenuButtons.Badge(full.Object).SetActive(true);
        box.chunksContentObjects = [fills.Object];
        box.collectContentObjects = [full.Object];

        var row = Ui.Row(MenuButton.AddLine(holder, "Videos"), "Row", Place.Fill(new Padding(6, 6, 6, 6)), spacing: 3);
        row.ChildWidth = ChildSize.Share;
        row.ChildHeight = ChildSize.Share;
        box.chunksLayoutGroup = row;
        box.chunksEnableParents = new SceneObject[MaxVideos];
        box.chunksEnableImages = new Image[MaxVideos];
        for (var i = 0; i < MaxVideos; i++)
        {
            var place = Ui.Box(row.Object, "Place", Place.Fill(), Color.White.WithAlpha(0.35f), 5);
            place.TakesPointer = false;
            var fill = Ui.Box(place.Object, "Light", Place.Fill(), ScreenLook.Green, 5);
            fill.TakesPointer = false;
            box.chunksEnableParents[i] = place.Object;
            box.chunksEnableImages[i] = fill;
        }
        box.infoAnim = AddHint(holder);
    }

    /// <summary>Adds a text that explains for a moment what fills the box.</summary>
    private static AnimatedObject AddHint(SceneObject holder)
    {
        // The hint grows out of the box.
        var isRow = holder.Above<MenuButtonsLayout>()!.isRow;
        var hint = Ui.Box(
            holder,
            "Hint",
            isRow ? Place.Bottom(0, MenuButton.Size + 20, 620, 110) : Place.Right(180, 0, 620, 110),
            ScreenLook.Pill with
            {
                Fill = ScreenLook.Ink,
            }
        );
        hint.TakesPointer = false;
        ScreenLook.Text(hint.Object, "Text", Place.Fill(new Padding(40, 40, 14, 14)), "box_hint", 44);
        // If the menu's buttons are in a row, the hint appears in the place of the menu's prompt, so the prompt is hidden.
        if (isRow)
            hint.Object.Add<InPlaceOfPrompt>();
        var grow = Prize.Grow(hint.Object);
        grow.animDuration = 3;
        grow.scaleCurve = Curve.Flat((0, 0), (0.2f, 1.05f), (0.3f, 1), (2.8f, 1), (3, 0));
        return grow;
    }

    /// <param name="unlockedKey">Key of the text that announces a new vehicle or character.</param>
    public static void BuildPanel(SceneObject canvas, string unlockedKey)
    {
        var panel = Ui.Group(canvas, "MysteryBox", Place.Fill()).Add<MysteryBoxPanel>();
        panel.inputBlocker = Ui.Blocker(panel.Object, "Blocker").Object;
        panel.inputBlocker.SetActive(false);
        panel.popupImageAnims = [ScreenLook.Dimmer(panel.Object, 0.85f)];
        var shown = Ui.Group(panel.Object, "Panel", Place.Fill());
        panel.popupRectAnims = [ScreenLook.Slide(shown, GuiRectAnim.AnimDirection.down)];
        ScreenLook.Text(shown, "Title", Place.Middle(0, 540, 1000, 130), "mystery_box", 104, outline: 14).Color = ScreenLook.Sun;
        var card = Prize.Card(shown, "Card", "collect", out var take);
        take.OnClick.Bind(panel, static p => p.ClaimRewardAndClose());

        panel.coinsContent = Ui.Group(card, "Coins", Place.Fill());
        Sheet.Picture(panel.coinsContent, "Pile", Place.Top(0, 60, 320, 320), Icons.Earnings);
        panel.rewardCoinsText = Sheet.Sum(panel.coinsContent, Place.Top(0, 390, 700, 130), 110);
        panel.rewardsContent = Ui.Group(card, "Vehicle", Place.Fill());
        panel.rewardImage = Sheet.Picture(panel.rewardsContent, "Picture", Place.Top(0, 40, 400, 400), null);
        ScreenLook.Text(panel.rewardsContent, "Text", Place.Top(0, 430, 740, 110), unlockedKey, 64, outline: 8);
    }
}
