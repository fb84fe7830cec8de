namespace GameContent;

/// <summary>The screens of the bonus level: its offer, its start and its result.</summary>
internal static class BonusScreens
{
    public static void Build(BoardManager boards, SceneObject popups)
    {
        BuildMenu(boards.boards[(int)Board.liveOps_playMenu]!);
        BuildResult(boards.boards[(int)Board.liveOps_resultPage]!);
        BuildOffer(popups);
    }

    /// <summary>Builds a menu in which a tap starts the run. There is only one level, so the player has nothing to choose.</summary>
    private static void BuildMenu(BoardAnim board)
    {
        var start = Ui.Blocker(board.Object, "Start");
        start.Object.Add<PointerEvents>().OnDown.Bind(board, static _ => GameManager.Instance?.StartGameplay());
        board.sceneObjects = [start.Object];
        var prompt = Ui.Group(board.Object, "Prompt", Place.Bottom(0, 300, 900, 164));
        ScreenLook.Text(prompt, "Tap", Place.Top(0, 0, 900, 104), "tap_and_hold", 92, outline: 11);
        ScreenLook.Text(prompt, "Drive", Place.Bottom(0, 0, 900, 60), "to_drive", 48, outline: 8);
        board.guiRectAnims = [ScreenLook.Slide(prompt, GuiRectAnim.AnimDirection.down)];
    }

    private static void BuildResult(BoardAnim board)
    {
        var screen = board.Object;
        // Adds the result page to the screen itself and not to a panel on it, because only the screen is active from the start.
        var page = screen.Add<BonusLevelResultPage>();
        var dimmer = ScreenLook.Dimmer(screen);
        dimmer.disableObjectOnHide = dimmer.hideImmediatelyAtAwake = true;
        var sums = Ui.Group(screen, "Sums", Place.Top(0, 230, 1080, 640));
        page.boardAnim = ScreenLook.Slide(sums, GuiRectAnim.AnimDirection.up);
        page.boardAnim.relatedImageAnims = [dimmer];
        ScreenLook.Text(sums, "Title", Place.Top(0, 0, 1000, 150), "bonus_level", 110, outline: 15).Color = ScreenLook.Sun;
        Sheet.Picture(sums, "Coin", Place.Top(-130, 200, 150, 150), Icons.Coin);
        page.collectedCoinsTxt = ScreenLook.Number(sums, "Coins", Place.Top(90, 200, 280, 150), 130, outline: 14);
        page.collectedRewardTxt = Row(sums, 400, "reward");
        page.collectedBonusTxt = Row(sums, 510, "bonus");
        BonusPayment.Build(screen, page, static p => p.ButtonVideoAd());
    }

    private static UiText Row(SceneObject sums, float y, string key)
    {
        var row = Ui.Box(sums, key, Place.Top(0, y, 700, 96), ScreenLook.Pill with { Fill = ScreenLook.Ink.WithAlpha(0.88f) }).Object;
        ScreenLook.Text(row, "Title", Place.Fill(new Padding(48, 320, 12, 12)), key, 50).Alignment = Alignment.MiddleLeft;
        return Sheet.Sum(row, Place.Right(30, 0, 300, 80), 58);
    }

    private static void BuildOffer(SceneObject popups)
    {
        var root = Ui.Group(popups, "BonusOffer", Place.Fill());
        var popup = root.Add<BonusLevelPopup>();
        var dimmer = ScreenLook.Dimmer(root);
        var card = Prize.Card(root, "Card", "play", out var play);
        var slide = ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down);
        popup.guiRectAnims = [slide];
        popup.guiImageAnims = [dimmer];
        slide.disableObjectOnHide = dimmer.disableObjectOnHide = true;
        ScreenLook.Text(OfferShow.Drop(card), "Title", Place.Middle(0, 0, 740, 130), "bonus_level", 92, outline: 11).Color = ScreenLook.Sun;
        OfferShow.Dress(card, play);
        Sheet.Film(play.Object, Place.TopLeft(-24, -26, 110, 110));
        play.OnClick.Bind(popup, static p => p.ButtonOk());
        var close = Sheet.CloseButton(card, Place.TopRight(-26, -26, 116, 116));
        close.OnClick.Bind(popup, static p => p.ButtonCancel());
        close.Object.Add<BackButtonHandler>();
    }
}
