namespace GameContent;

/// <summary>Before the race: a tap starts it.</summary>
internal static class RaceMenuScreen
{
    private const float Way = 160;

    public static void Build(BoardAnim board, ChunkPicker picker)
    {
        var screen = board.Object;
        var start = Ui.Blocker(screen, "Start").Object;
        start.Add<PointerEvents>().OnClick.Bind(picker, static p => p.ButtonPlay());
        board.sceneObjects = [start];

        var prompt = ScreenLook.Text(screen, "Tap", Place.Top(0, 400, 1000, 130), "tap_to_race", 96, outline: 13);
        var beat = prompt.Object.Add<AnimatedObject>();
        (beat.loop, beat.animDuration, beat.useScale, beat.showOnEnableDisable) = (true, 1.1f, true, true);
        beat.scaleCurve = Curve.Flat((0, 1), (0.55f, 1.07f), (1.1f, 1));

        var vehicles = AddWay(screen, "Vehicles", Place.TopLeft(45, 185, Way, Way), RoadBodies.Mustang.Picture, GuiRectAnim.AnimDirection.left);
        MainScene.Goes(vehicles, Board.carSelect);
        var badge = Ui.Box(vehicles.Object, "Badge", Place.TopRight(-16, -16, 58, 58), new BoxStyle { Fill = ScreenLook.Red, Border = Color.White, BorderWidth = 6, Radius = BoxStyle.Round });
        badge.TakesPointer = false;
        ScreenLook.Number(badge.Object, "Mark", Place.Fill(), 40).Text = "!";
        vehicles.Object.Add<CarShopBadge>().badgeObjects = [badge.Object];
        var settings = AddWay(screen, "Settings", Place.TopRight(45, 185, Way, Way), MenuIcons.Gear, GuiRectAnim.AnimDirection.right);
        MainScene.Goes(settings, Board.settings);

        board.guiRectAnims = [ScreenLook.Slide(prompt.Object, GuiRectAnim.AnimDirection.up)];
        board.controllsAnims = [vehicles.Get<GuiRectAnim>()!, settings.Get<GuiRectAnim>()!];
    }

    private static Button AddWay(SceneObject screen, string name, Place place, Sprite picture, GuiRectAnim.AnimDirection from)
    {
        var way = Ui.Button(screen, name, place, ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        Sheet.Picture(way.Object, "Picture", Place.Middle(0, 6, 128, 128), picture);
        ScreenLook.Slide(way.Object, from);
        return way;
    }
}
