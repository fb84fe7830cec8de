namespace GameContent;

/// <summary>The edition in which players draw the end of the ramp before each run.</summary>
internal static class DrawnGame
{
    /// <summary>An example of a drawn ramp: the directions of its parts, in degrees.</summary>
    private static readonly float[] Example = [272, 278, 285, 292, 298, 300];

    /// <summary>Speed limit on the ramp in kilometres per hour. It grows with the engine upgrades that the player has bought.</summary>
    private static Curve SpeedLimit => Curve.Lines((0, 95), (10, 118), (40, 140), (100, 160));

    /// <summary>Engine torque, enough for every vehicle to reach its speed limit on a steeply drawn ramp.</summary>
    private const float Torque = 2000;

    /// <summary>Vehicles keep their angle in the air for this long, in seconds: longer than any flight.</summary>
    private const float LongestFlight = 30;

    /// <summary>
    /// Number of ramp parts that are already drawn before the first run: too few to get far, so that players continue the drawing.
    /// </summary>
    public const int PartsAtStart = 3;

    public static void Register(ContentRegistry c)
    {
        var desk = new DeskCourse();
        c.Scene(desk.Name, desk.Build);
        Vehicles.Register(c, static (_, vehicle, _) => vehicle.useSpeedLimitClamp = true);
        SplashScreen.Register(c, () => LevelPictures.Flight(desk, CarShapes.Pixie));
        c.Scene("Main", s => MainScene.Build(s, new MainParts
        {
            Levels = (scene, levels) => Fill(scene, levels, desk),
            // The game takes place on a desk, so use only vehicles that are small enough for it.
            Vehicles = static roster => Vehicles.Fill(roster, first: "Pixie"),
            MakeCamera = static scene => MainParts.FollowVehicle(scene, drawsFirst: true),
            AddToCamera = static (scene, camera) =>
            {
                SteepRampView.Until(38)(scene, camera);
                EditionView.AddTo<DrawingView>(scene, camera);
                EditionView.AddTo<DeskJumpView>(scene, camera);
            },
            // Prices rise slowly, because they depend on all upgrades ever bought, but players start without upgrades on each new level.
            // They never stop rising, because the bonus for a full row of lights doesn't either.
            Prices = Curve.Lines((0, 100), (1, 150), (3, 300), (10, 500), (199, 6000), (10_000, 230_000)),
            Strengths = static upgrades =>
            {
                upgrades.speedLimitCurve = SpeedLimit;
                upgrades.minParameters.torque = Torque;
                upgrades.maxParameters.torque = Torque;
                upgrades.max200Parameters.torque = Torque;
            },
            OnMenuPress = static _ => Begin(),
            ShowsStart = false,
            HasFreeDeck = false,
            // This edition has no missions. The drawing tablet takes their place.
            Bonus = static (boards, _) => AddTablet(boards.boards[(int)Board.playMenu]!),
        }));
    }

    private static void Fill(SceneBuilder s, LevelSelectController levels, Course desk)
    {
        Levels.Fill(s, levels, (desk, 0), (desk, 1), (desk, 2));
        foreach (var level in levels.levelParameters)
        {
            level.progressBarScale -= DeskCourse.DrawingLength / Levels.LengthUnit;
            // Vehicles keep the angle at which they leave the drawn ramp, so that the boost pushes them along the predicted flight.
            level.freezeRotationAtJump = true;
            level.freezeRotationDelay = LongestFlight;
        }
    }

    /// <summary>
    /// Called when the player touches the screen beside the drawing sheet. If the sheet is open, the touch starts the run only after the
    /// player has added to the drawing. Before that, he probably wanted to draw and missed the sheet.
    /// </summary>
    private static void Begin()
    {
        if (LineCreator.Instance is not { } lines)
            return;
        var isOpen = lines.tabletAnim is [{ show: true }, ..];
        if (!lines.CanMakeUndo && !isOpen)
            lines.ShowTabletButton();
        else if (!isOpen || lines.Parts > PartsAtStart)
            lines.StartGameplay();
    }

    /// <summary>Adds the drawing tablet. It is shown instead of the upgrade buttons when players open it or have no ramp yet.</summary>
    private static void AddTablet(BoardAnim menu)
    {
        var isFirst = Preferences.Get("attemptsCounter", 0) == 0;
        var (lines, tablet) = DrawingTablet.Build(BestDrawing.Or(Example), BestDrawing.Metres, isFirst ? PartsAtStart : int.MaxValue);
        // The drawing sheet has no extra panel with instructions, because the instructions are on the sheet itself.
        lines.drawGuiAnim = null;
        lines.alwaysUseTutorialRamp = true;
        lines.Object.Add<BestDrawing>();
        lines.tabletAnim = [tablet.Get<GuiRectAnim>()];
        lines.tabletUpgradeAnim = [.. menu.Object.AllBelow<UpgradeButton>(inactive: true).Select(static card => card.Get<GuiRectAnim>())];
        var draw = Ui.Button(
            menu.Object,
            "Draw",
            Place.BottomRight(84, PlayMenuScreen.BottomMargin + UpgradeCards.Height + 190, 190, 190),
            ScreenLook.Key(ScreenLook.Sun) with
            {
                Shine = Color.Clear,
            }
        );
        Sheet.Picture(draw.Object, "Pencil", Place.Middle(0, 6, 130, 130), ToolIcons.Pencil);
        draw.OnClick.Bind(lines, static l => l.ShowTabletButton());
        lines.tabletButtonAnim = [ScreenLook.Slide(draw.Object, GuiRectAnim.AnimDirection.right)];
        // After the first run, `LineCreator` shows `tabletButtonTitlesAnim` as soon as the player has touched an upgrade. Use the pencil
        // button here, so that it appears at that moment.
        lines.tabletButtonTitlesAnim = lines.tabletButtonAnim;
        Sheet.CloseButton(tablet, Place.TopRight(-12, -34, 110, 110)).OnClick.Bind(lines, static l => l.ShowTabletButton());
        lines.Object.Add<TabletIntro>().lines = lines;
        AskToDraw(menu.Transform.Children.Select(static child => child.Object).First(static child => child.Name == "Prompt"));
    }

    private static void AskToDraw(SceneObject prompt)
    {
        var ask = prompt.Add<DrawOrDrive>();
        ask.drive = [.. prompt.Transform.Children.Select(static text => text.Object)];
        ask.draw = ScreenLook.Text(prompt, "Draw", Place.Fill(), "draw_ramp", 92, outline: 11).Object;
        ask.draw.SetActive(false);
    }
}
