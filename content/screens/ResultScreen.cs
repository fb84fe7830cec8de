namespace GameContent;

/// <summary>After a run.</summary>
internal static class ResultScreen
{
    public static void Build(BoardAnim board, GameManager game)
    {
        var dimmer = ScreenLook.Dimmer(board.Object);
        var card = Ui.Box(board.Object, "Card", Place.Middle(0, 120, 860, 620), ScreenLook.Card).Object;
        ScreenLook.Text(card, "Title", Place.Top(0, 70, 800, 130), "run_over", 110, outline: 10);
        var next = ScreenLook.Button(card, "Next", Place.Bottom(0, 80, 560, 190), "next_run", ScreenLook.Green, 80);
        next.OnClick.Bind(game, static g => g.PrepareRateMeOrInterstitial());
        next.OnClick.Bind(game, static g => g.RestartLevel());
        board.guiImageAnims = [dimmer];
        board.guiRectAnims = [ScreenLook.Slide(card, GuiRectAnim.AnimDirection.down)];
    }
}
