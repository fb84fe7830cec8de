namespace GameContent;

/// <summary>Before a run: the whole screen starts it, the buttons at its edges lead elsewhere.</summary>
internal static class PlayMenuScreen
{
    public static void Build(BoardAnim board, GameManager game)
    {
        var screen = board.Object;
        // Not one of the controls: those are hidden on the first runs.
        var start = Ui.Blocker(screen, "Start").Object;
        start.Add<PointerEvents>().OnDown.Bind(game, static g => g.StartGameplay());
        board.sceneObjects = [start];

        var prompt = Ui.Group(screen, "Prompt", Place.Bottom(0, 420, 900, 200));
        ScreenLook.Text(prompt, "Tap", Place.Top(0, 0, 900, 120), "tap_and_hold", 100, outline: 12);
        ScreenLook.Text(prompt, "Drive", Place.Bottom(0, 0, 900, 70), "to_drive", 56, outline: 8);
        board.guiRectAnims = [ScreenLook.Slide(prompt, GuiRectAnim.AnimDirection.down)];

        var levels = ScreenLook.Button(screen, "Levels", Place.BottomLeft(48, 96, 300, 150), "levels", ScreenLook.Blue);
        levels.OnClick.Bind(game, static g => g.ButtonShowLevelSelect());
        var settings = ScreenLook.Button(screen, "Settings", Place.BottomRight(48, 96, 340, 150), "settings", ScreenLook.Blue);
        MainScene.Goes(settings, Board.settings);
        board.controllsAnims =
        [
            ScreenLook.Slide(levels.Object, GuiRectAnim.AnimDirection.left),
            ScreenLook.Slide(settings.Object, GuiRectAnim.AnimDirection.right),
        ];
    }
}
