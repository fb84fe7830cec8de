namespace GameContent;

/// <summary>Before the race: a tap starts it.</summary>
internal static class RaceMenuScreen
{
    public static void Build(BoardAnim board, ChunkPicker picker)
    {
        var screen = board.Object;
        var start = Ui.Blocker(screen, "Start").Object;
        start.Add<PointerEvents>().OnClick.Bind(picker, static p => p.ButtonPlay());
        board.sceneObjects = [start];

        var prompt = ScreenLook.Text(screen, "Tap", Place.Top(0, 290, 700, 130), "tap_to_race", 96, outline: 13);
        var beat = prompt.Object.Add<AnimatedObject>();
        (beat.loop, beat.animDuration, beat.useScale, beat.showOnEnableDisable) = (true, 1.1f, true, true);
        beat.scaleCurve = Curve.Flat((0, 1), (0.55f, 1.07f), (1.1f, 1));

        var vehicles = MenuWays.Way(screen, "Vehicles", MenuKey.OnLeft(0), RoadBodies.Mustang.Picture, GuiRectAnim.AnimDirection.left, "vehicles");
        MainScene.Goes(vehicles, Board.carSelect);
        vehicles.Object.Add<CarShopBadge>().badgeObjects = [MenuWays.Badge(vehicles.Object)];

        board.guiRectAnims = [ScreenLook.Slide(prompt.Object, GuiRectAnim.AnimDirection.up)];
        board.controllsAnims = [vehicles.Get<GuiRectAnim>(), MenuWays.AddSettings(screen)];
    }
}
