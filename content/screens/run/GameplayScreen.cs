namespace GameContent;

/// <summary>The display during a run: distance, speed, boost, and a button that ends the run.</summary>
internal static class GameplayScreen
{
    /// <summary>Name of the button that ends a run.</summary>
    public const string SkipName = "Skip";

    private static readonly BarStyle Boost = new()
    {
        Track = new() { Fill = ScreenLook.Track, Radius = BoxStyle.Round, Border = ScreenLook.Ink, BorderWidth = 5 },
        Fill = new() { Fill = ScreenLook.Sun, Radius = BoxStyle.Round, Shine = ScreenLook.SunLight },
    };

    /// <param name="boost">Icon of the boost gauge. Null leaves out this gauge.</param>
    /// <returns>The gauges for speed and boost.</returns>
    public static CanvasGroup Build(BoardAnim board, GameManager game, Sprite? boost)
    {
        var gauges = Ui.Group(board.Object, "Gauges", Place.Fill());
        var speed = Ui.Box(gauges, "Speed", Place.TopLeft(45, 175, 260, 80), ScreenLook.Pill).Object;
        var meter = speed.Add<Speedometer>();
        meter.showTxt = true;
        meter.speedometerTxt = ScreenLook.Number(speed, "Value", Place.Fill(), 42);

        var (panel, distance) = AddDistance(board);
        var first = board.Object.Add<DistanceWhenMoving>();
        first.text = distance.counterTxt!;
        first.before = LevelAimNote.Build(board);
        board.Object.Add<TargetProgressBar>().bar = Ui.Bar(panel, "Way", Place.Bottom(0, 0, 780, 60), ScreenLook.Bar);
        // Fade panels in and out in editions where a character is thrown or flies. These runs are so short that sliding panels would be
        // moving for much of the run.
        var isMoment = EditionSet.Thrown.HasCurrent || EditionSet.Heroes.HasCurrent;
        board.guiRectAnims =
        [
            isMoment ? ShowWhenMoving(speed, meter) : ScreenLook.Slide(speed, GuiRectAnim.AnimDirection.left),
            EditionSet.Thrown.HasCurrent ? ScreenLook.Appear(panel) : ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.down),
        ];
        if (boost != null)
            board.guiRectAnims =
            [
                .. board.guiRectAnims,
                ScreenLook.Slide(AddBoost(board.Object, gauges, boost), GuiRectAnim.AnimDirection.left),
            ];
        // The speed gain is added last, so that it is drawn in front of the other displays.
        SpeedGain.Build(board.Object, meter.speedometerTxt);
        board.controllsAnims = [AddSkip(board.Object, game)];
        return gauges.Add<CanvasGroup>();
    }

    private static GuiRectAnim ShowWhenMoving(SceneObject panel, Speedometer meter)
    {
        var shown = ScreenLook.Appear(panel);
        var first = panel.Add<SpeedWhenMoving>();
        first.meter = meter;
        first.group = panel.Get<CanvasGroup>()!;
        return shown;
    }

    /// <summary>Makes a panel visible during runs. Used for panels that exist in only one edition.</summary>
    public static void ShowInRuns(SceneObject panel)
    {
        ScreenLook.Appear(panel, text: RunText.Overlay).hideImmediatelyAtAwake = true;
        panel.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
    }

    /// <summary>Adds the button that ends a run.</summary>
    public static GuiRectAnim AddSkip(SceneObject board, GameManager game)
    {
        var skip = ScreenLook.Button(board, SkipName, Place.TopRight(45, 175, 210, 104), "skip", ScreenLook.Track, 44);
        skip.OnClick.Bind(game, static g => g.ButtonSoftResetGameplay());
        // The button disappears without sliding. Otherwise it would still be half visible when the run is over.
        return ScreenLook.Appear(skip.Object);
    }

    /// <summary>Adds the distance in large figures, with room for a bar below.</summary>
    public static (SceneObject Way, DistanceManager Distance) AddDistance(BoardAnim board)
    {
        var panel = Ui.Group(board.Object, "Way", Place.Bottom(0, 90, 820, 290));
        panel.Add<CanvasGroup>();
        var line = Ui.Row(panel, "Distance", Place.Top(0, 0, 820, 200), spacing: 24);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        // This component has to be active before the display is shown, so it is added to the display's root object, which is always active.
        var distance = board.Object.Add<DistanceManager>();
        distance.counterTxt = ScreenLook.Number(line.Object, "Value", Place.Sized(400, 200), 170, outline: 14);
        ScreenLook.Number(line.Object, "Unit", Place.Sized(150, 200), 170, outline: 14).Text = "m";
        return (panel, distance);
    }

    /// <summary>Shows the remaining boost below the speed.</summary>
    private static SceneObject AddBoost(SceneObject board, SceneObject gauges, Sprite picture)
    {
        var pill = Ui.Box(gauges, "Boost", Place.TopLeft(45, 267, 260, 68), ScreenLook.Pill).Object;
        pill.Add<BoostController>();
        var lamp = Ui.Box(pill, "On", Place.Left(8, 0, 56, 56), ScreenLook.Sun, BoxStyle.Round);
        lamp.TakesPointer = false;
        lamp.Enabled = false;
        board.Add<BoostIndicator>().indicatorImage = lamp;
        Ui.Picture(pill, "Rocket", Place.Left(6, 0, 60, 60), picture).TakesPointer = false;
        var left = board.Add<BoostBar>().barImage = Ui.Bar(pill, "Left", Place.Left(72, 0, 168, 34), Boost).Fill;
        // A box that shows for a moment how much boost was just used.
        var spent = Ui.Box(
            left!.Object.Parent!,
            "Spent",
            Place.Fill(Boost.Track.BorderWidth),
            Boost.Fill with
            {
                Fill = Color.White.WithAlpha(0.75f),
                Shine = Color.Clear,
            }
        );
        spent.Mode = ImageMode.Filled;
        spent.TakesPointer = false;
        spent.Transform.SiblingIndex = 0;
        var follow = spent.Object.Add<BarFollow>();
        follow.followBar = left;
        follow.delay = 0.5f;
        follow.speed = 5;
        return pill;
    }
}
