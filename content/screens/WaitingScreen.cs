namespace GameContent;

/// <summary>While a video is prepared.</summary>
internal static class WaitingScreen
{
    public static void Build(BoardAnim board)
    {
        var dimmer = ScreenLook.Dimmer(board.Object);
        var pill = Ui.Box(board.Object, "Pill", Place.Middle(0, 0, 640, 160), ScreenLook.Pill).Object;
        ScreenLook.Text(pill, "Text", Place.Fill(), "loading_video", 60);
        board.guiImageAnims = [dimmer];
        board.guiRectAnims = [ScreenLook.Slide(pill, GuiRectAnim.AnimDirection.up)];
    }
}
