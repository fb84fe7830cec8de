namespace GameContent;

/// <summary>Shown while a video is being prepared.</summary>
internal static class WaitingScreen
{
    public static void Build(BoardAnim board)
    {
        var dimmer = ScreenLook.Dimmer(board.Object);
        var pill = Ui.Box(board.Object, "Pill", Place.Middle(0, 0, 640, 160), ScreenLook.Pill).Object;
        // Before an advertisement that the player didn't ask for, only dots are shown. The choice between dots and text is made each time
        // the waiting screen appears.
        var choice = Ui.Group(board.Object, "Choice", Place.Fill());
        board.sceneObjects = [choice];
        var content = choice.Add<WaitingScreenContentController>();
        content.defaultWaitingScreenContent = ScreenLook.Text(pill, "Text", Place.Fill(), "loading_video", 60).Object;
        var dots = content.interstitialWaitingScreenContent = Ui.Group(pill, "Dots", Place.Fill());
        choice.Add<AfterVideo>().content = content;
        for (var i = 0; i < 3; i++)
            Pulse(Ui.Box(dots, "Dot", Place.Middle(i * 90 - 90, 0, 48, 48), Color.White, BoxStyle.Round).Object, i * 0.25f);
        board.guiImageAnims = [dimmer];
        board.guiRectAnims = [ScreenLook.Slide(pill, GuiRectAnim.AnimDirection.up)];
    }

    private static void Pulse(SceneObject dot, float phase)
    {
        var pulse = dot.Add<AnimatedObject>();
        pulse.showOnEnableDisable = true;
        pulse.loop = true;
        pulse.useIndependentTime = true;
        pulse.animDuration = 1;
        pulse.deltaStartTime = phase;
        pulse.useScale = true;
        pulse.scaleCurve = Curve.Flat((0, 0.5f), (0.3f, 1.1f), (0.6f, 0.5f), (1, 0.5f));
    }
}
