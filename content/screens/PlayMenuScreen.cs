namespace GameContent;

/// <summary>Before a run: the whole screen starts it; the upgrades are at its foot, other ways at its edges.</summary>
internal static class PlayMenuScreen
{
    private const float Foot = 56;

    public static void Build(BoardAnim board, GameManager game, CarParameterManager upgrades)
    {
        var screen = board.Object;
        // Not one of the controls: those are hidden on the first runs.
        var start = Ui.Blocker(screen, "Start").Object;
        start.Add<PointerEvents>().OnDown.Bind(game, static g => g.StartGameplay());
        board.sceneObjects = [start];

        var prompt = Ui.Group(screen, "Prompt", Place.Bottom(0, Foot + UpgradeCards.Height + 110, 900, 200));
        ScreenLook.Text(prompt, "Tap", Place.Top(0, 0, 900, 120), "tap_and_hold", 100, outline: 12);
        ScreenLook.Text(prompt, "Drive", Place.Bottom(0, 0, 900, 70), "to_drive", 56, outline: 8);
        board.guiRectAnims = [ScreenLook.Slide(prompt, GuiRectAnim.AnimDirection.down)];

        var levels = ScreenLook.Button(screen, "Levels", Place.TopLeft(45, 185, 250, 116), "levels", ScreenLook.Blue, 44);
        levels.OnClick.Bind(game, static g => g.ButtonShowLevelSelect());
        var settings = ScreenLook.Button(screen, "Settings", Place.TopRight(45, 185, 290, 116), "settings", ScreenLook.Blue, 44);
        MainScene.Goes(settings, Board.settings);
        board.controllsAnims =
        [
            ScreenLook.Slide(levels.Object, GuiRectAnim.AnimDirection.left),
            ScreenLook.Slide(settings.Object, GuiRectAnim.AnimDirection.right),
            .. UpgradeCards.Build(screen, upgrades, Foot),
        ];
    }
}
