namespace GameContent;

/// <summary>During a run: how far, how fast, how much boost, and a way out.</summary>
internal static class GameplayScreen
{
    /// <summary>The name of the button that ends a run.</summary>
    public const string WayOut = "Skip";

    private static readonly BarStyle Boost = new()
    {
        Track = new() { Fill = ScreenLook.Track, Radius = BoxStyle.Round, Border = ScreenLook.Ink, BorderWidth = 5 },
        Fill = new() { Fill = ScreenLook.Sun, Radius = BoxStyle.Round, Shine = ScreenLook.SunLight },
    };

    /// <param name="boost">A picture of what a held finger burns; none: nothing.</param>
    /// <returns>How fast, and how much boost.</returns>
    public static CanvasGroup Build(BoardAnim board, GameManager game, Sprite? boost)
    {
        var gauges = Ui.Group(board.Object, "Gauges", Place.Fill());
        var speed = Ui.Box(gauges, "Speed", Place.TopLeft(45, 175, 260, 80), ScreenLook.Pill).Object;
        var meter = speed.Add<Speedometer>();
        meter.showTxt = true;
        meter.speedometerTxt = ScreenLook.Number(speed, "Value", Place.Fill(), 42);

        var (way, distance) = AddDistance(board);
        var first = board.Object.Add<FirstMetre>();
        first.text = distance.counterTxt!;
        first.before = LevelAimNote.Build(board);
        board.Object.Add<WayBar>().bar = Ui.Bar(way, "Way", Place.Bottom(0, 0, 780, 60), ScreenLook.Bar);
        // To the sides: above them stand the coins and the level. A throw lasts a moment, and half a panel would be in its picture.
        var isMoment = EditionSet.Thrown.HasCurrent || EditionSet.Heroes.HasCurrent;
        board.guiRectAnims =
        [
            isMoment ? ShowAsHeMoves(speed, meter) : ScreenLook.Slide(speed, GuiRectAnim.AnimDirection.left),
            EditionSet.Thrown.HasCurrent ? ScreenLook.Appear(way) : ScreenLook.Slide(way, GuiRectAnim.AnimDirection.down),
        ];
        if (boost != null)
            board.guiRectAnims =
            [
                .. board.guiRectAnims,
                ScreenLook.Slide(AddBoost(board.Object, gauges, boost), GuiRectAnim.AnimDirection.left),
            ];
        // Flies over all that.
        SpeedGain.Build(board.Object, meter.speedometerTxt);
        board.controllsAnims = [AddSkip(board.Object, game)];
        return gauges.Add<CanvasGroup>();
    }

    private static GuiRectAnim ShowAsHeMoves(SceneObject panel, Speedometer meter)
    {
        var shown = ScreenLook.Appear(panel);
        var first = panel.Add<FirstSpeed>();
        first.meter = meter;
        first.group = panel.Get<CanvasGroup>()!;
        return shown;
    }

    /// <summary>For what only one edition shows.</summary>
    public static void ShowInRuns(SceneObject panel)
    {
        ScreenLook.Appear(panel, text: RunText.Overlay).hideImmediatelyAtAwake = true;
        panel.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
    }

    /// <summary>The way out of a run.</summary>
    public static GuiRectAnim AddSkip(SceneObject board, GameManager game)
    {
        var skip = ScreenLook.Button(board, WayOut, Place.TopRight(45, 175, 210, 104), "skip", ScreenLook.Track, 44);
        skip.OnClick.Bind(game, static g => g.ButtonSoftResetGameplay());
        // When the run is over it is gone at once, not halfway out of the picture.
        return ScreenLook.Appear(skip.Object);
    }

    /// <summary>Large metres, with room for a bar below them.</summary>
    public static (SceneObject Way, DistanceManager Distance) AddDistance(BoardAnim board)
    {
        var way = Ui.Group(board.Object, "Way", Place.Bottom(0, 90, 820, 290));
        way.Add<CanvasGroup>();
        var line = Ui.Row(way, "Distance", Place.Top(0, 0, 820, 200), spacing: 24);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        // On the board, which is active from the start.
        var distance = board.Object.Add<DistanceManager>();
        distance.counterTxt = ScreenLook.Number(line.Object, "Value", Place.Sized(400, 200), 170, outline: 14);
        ScreenLook.Number(line.Object, "Unit", Place.Sized(150, 200), 170, outline: 14).Text = "m";
        return (way, distance);
    }

    /// <summary>What is left of the air boost, below the speed.</summary>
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
        // Shows for a moment what was just spent.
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
