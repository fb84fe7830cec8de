namespace GameContent;

/// <summary>The menu before a fight: a button to start, and upgrades for strength and health.</summary>
internal static class FightMenu
{
    private const float BottomMargin = 56;

    public static void Build(BoardAnim board, GameManager game, CarParameterManager upgrades)
    {
        var screen = board.Object;
        var go = ScreenLook.Button(
            screen,
            "Fight",
            Place.Bottom(0, BottomMargin + UpgradeCards.Height + 16, 600, 180),
            "fight",
            ScreenLook.Red,
            110
        );
        go.OnClick.Bind(game, static g => g.StartGameplay());
        var beat = go.Object.Add<ScaleButton>();
        beat.curveDuration = 1;
        beat.animCurve = Curve.Flat((0, 1), (0.5f, 1.07f), (1, 1));
        var fresh = ScreenLook.Text(screen, "New", Place.Bottom(0, BottomMargin + UpgradeCards.Height + 208, 1000, 76), "", 56, outline: 9);
        fresh.Color = ScreenLook.Sun;
        fresh.Object.Add<NewUpgradesNote>().text = fresh;
        board.guiRectAnims =
        [
            ScreenLook.Slide(go.Object, GuiRectAnim.AnimDirection.down),
            ScreenLook.Slide(fresh.Object, GuiRectAnim.AnimDirection.down),
        ];
        var room = go.Object.Add<StartButtonMover>();
        var levels = MenuButtons.AddButton(
            screen,
            "Levels",
            MenuButton.OnLeft(0),
            FighterPortrait.Of(Opponent.All[0].Look),
            GuiRectAnim.AnimDirection.left,
            "levels"
        );
        levels.OnClick.Bind(game, static g => g.ButtonShowLevelSelect());
        var cards = UpgradeCards.Build(
            screen,
            upgrades,
            BottomMargin,
            ("strength", static () => FightIcons.Glove),
            ("health", static () => FightIcons.Heart)
        );
        room.button = go.Get<GuiRectAnim>()!;
        room.card = cards[0];
        board.controllsAnims = [levels.Get<GuiRectAnim>(), MenuButtons.AddSettings(screen), .. cards];
    }
}
