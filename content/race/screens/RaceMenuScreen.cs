namespace GameContent;

/// <summary>The menu before the race. A tap starts the race.</summary>
internal static class RaceMenuScreen
{
    public static void Build(BoardAnim board, ChunkPicker picker)
    {
        var screen = board.Object;
        var start = Ui.Blocker(screen, "Start").Object;
        start.Add<PointerEvents>().OnClick.Bind(picker, static p => p.ButtonPlay());
        board.sceneObjects = [start];

        var place = Ui.Group(screen, "Tap", Place.Bottom(0, 600, 1000, 120));
        var prompt = ScreenLook.Text(place, "Words", Place.Fill(), "tap_to_race", 104, outline: 14);
        prompt.Object.Add<StartPromptPlace>();
        var beat = prompt.Object.Add<AnimatedObject>();
        beat.loop = true;
        beat.animDuration = 1.1f;
        beat.useScale = true;
        beat.showOnEnableDisable = true;
        beat.scaleCurve = Curve.Flat((0, 1), (0.55f, 1.07f), (1.1f, 1));

        var vehicles = MenuButtons.AddButton(
            screen,
            "Vehicles",
            MenuButton.OnLeft(0),
            RoadBodies.Mustang.Picture,
            GuiRectAnim.AnimDirection.left,
            "vehicles"
        );
        MainScene.Goes(vehicles, Board.carSelect);
        vehicles.Object.Add<CarShopBadge>().badgeObjects = [MenuButtons.Badge(vehicles.Object)];

        board.guiRectAnims = [ScreenLook.Slide(place, GuiRectAnim.AnimDirection.down)];
        board.controllsAnims = [vehicles.Get<GuiRectAnim>(), MenuButtons.AddSettings(screen)];
    }
}
