/*
 * Builds the driver's dashboard in code and hands its moving parts to the components that animate
 * them. Build adds a DashboardController first, then fills its fields with the needles, lever
 * handle, lamps and labels that it and the helper methods create, so the helpers that take the
 * controller can't run before that. AddGlass puts the cracks on a second canvas, and at the end a
 * CockpitFrame gets both canvases and the bonnet. BoostBar, DistanceManager and CameraMove are
 * looked up just once, during Build. If one of them doesn't exist by then, its connection is left
 * out.
 */
namespace GameContent;

/// <summary>The dashboard at the lower edge of the screen, with a steering wheel, a lever, gauges and lamps.</summary>
internal static class Cockpit
{
    private static readonly Color Lamp = Color.Hex("#7CFF6B");

    /// <summary>
    /// The parent of a part decides what disappears with it. Whatever is inside the cockpit group
    /// goes when that group is switched off, while the spare place of the steering wheel and the
    /// distance display are attached to the canvas and don't depend on the group.
    /// </summary>
    public static void Build(SceneBuilder s)
    {
        var canvas = Ui.Canvas("Canvas-Cockpit", order: 2);
        // The whole cockpit is one group, so that all of it can be switched off together.
        var cockpit = Ui.Group(canvas, "Cockpit", Place.Fill());
        var deck = Ui.Box(
            cockpit,
            "Dashboard",
            Place.Bottom(0, -40, 1180, 390),
            new BoxStyle
            {
                Fill = Color.Hex("#2A2F3F"),
                Border = Color.Hex("#151823"),
                BorderWidth = 16,
                Radius = 90,
            }
        ).Object;
        ScreenLook.Slide(deck, GuiRectAnim.AnimDirection.down).hideImmediatelyAtAwake = true;
        deck.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        // The strips are added before the board, so that the gauges and lamps are drawn in front
        // of them.
        AddPadding(deck);
        // Scale the dashboard down, so that the road stays visible above it.
        var board = Ui.Group(deck, "Board", Place.Top(0, 34, 1180, 470));
        board.Transform.LocalScale = new Vector3(0.8f);
        var dash = canvas.Add<DashboardController>();

        // Both needles swing between -120 and 120 degrees, the same range that the marks in Gauge
        // cover. The ends of the boost gauge are swapped, so its needle sweeps the opposite way.
        // The centres 262 and 918 both lie 328 from the middle of the 1180 wide board.
        dash.smallSpeedometerRotateParent = Gauge(board, "Speed", 262, ScreenLook.Sun);
        dash.small0 = new Vector3(0, 0, -120);
        dash.small1 = new Vector3(0, 0, 120);
        dash.boostRotateTrans = Gauge(board, "Boost", 918, ScreenLook.Red);
        dash.boost0 = new Vector3(0, 0, 120);
        dash.boost1 = new Vector3(0, 0, -120);
        dash.boostFillImage = Ui.Box(board, "BoostBar", Place.TopRight(68, 70, 40, 190), ScreenLook.Sun, 16);
        dash.boostFillImage.Mode = ImageMode.Filled;
        dash.boostFillImage.FillStyle = FillStyle.Vertical;
        // Filling from the bottom makes the bar rise as the amount grows.
        dash.boostFillImage.FillFrom = Side.Bottom;
        // The dashboard and the BoostBar share this one image. The BoostBar must already exist
        // here, or it never learns of it.
        if (BoostBar.Instance is { } boost)
            boost.barImage2 = dash.boostFillImage;

        var lever = Ui.Box(board, "Lever", Place.TopLeft(68, 70, 40, 190), ScreenLook.Ink, 20);
        var handle = Ui.Box(
            lever.Object,
            "Handle",
            Place.Sized(62, 46),
            ScreenLook.Key(ScreenLook.Red) with
            {
                LipHeight = 6,
                Shine = Color.Clear,
            }
        );
        dash.throttleHandleTrans = handle.Transform;
        // Both ends are measured from the lever's top left corner. The lever is 40 wide and 190
        // high, so x = 20 is its middle, and the handle's centre stops 25 short of the lower end
        // (-165) and of the upper end (-25). Change these values together with the lever's size.
        dash.throttle0 = new Vector3(20, -165, 0);
        dash.throttle1 = new Vector3(20, -25, 0);

        // The steering wheel turns about its middle together with the driver's hands.
        var steered = Ui.Group(board, "Steered", Place.Fill().Around(0.5f, 1));
        var column = Ui.Group(steered, "Column", Place.Top(0, -114, 380, 380));
        column.Transform.LocalScale = new Vector3(1.08f);
        var wheel = Ui.Group(column, "Wheel", Place.Sized(380, 380));
        Sheet.Picture(wheel, "Rim", Place.Fill(-6), Wheel);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var hand = Sheet.Picture(wheel, "Hand", Place.Middle(side * 150, 62, 176, 176), Glove).Transform;
            // The glove is drawn once, with its thumb on the right. The left hand (side -1) gets
            // scale 1 and keeps it so, the right hand gets scale -1 and is mirrored, so both
            // thumbs point to the wheel's middle.
            hand.LocalScale = new Vector3(-side, 1, 1);
            hand.LocalEuler = new Vector3(0, 0, side * 24);
        }
        var steering = wheel.Add<SteeringWheel>();
        steering.forceShow = true;
        steering.rotTrans = wheel.Transform;
        steering.dontDisableContent = true;
        dash.steeringWheelTrans = wheel.Transform;
        // The place of the steering wheel when the dashboard is switched off.
        var alone = Ui.Group(canvas, "WheelAlone", Place.Bottom(0, 130, 380, 380));
        ScreenLook.Slide(alone, GuiRectAnim.AnimDirection.down).hideImmediatelyAtAwake = true;
        alone.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        dash.steeringWheelParentTrans = alone.Transform;
        AddWheelMarks(steered, wheel.Transform);
        // Both places of the steering wheel are listed, so that mirroring also reaches it when the
        // dashboard is off.
        cockpit.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [steered.Transform, alone.Transform];

        dash.lights1 = Lamps(board, 172, 4, ScreenLook.Sun);
        dash.lights3 = Lamps(board, 828, 4, Lamp);
        AddProgress(board, dash);
        AddDistance(canvas, 388);
        AddGlass(dash);
        Instruments.Build(cockpit, board, dash);
        // Without Closeups on the camera, the dashboard is still complete, but there is no bonnet
        // and no CockpitFrame.
        if (CameraMove.Instance?.Get<Closeups>() is not { } view)
            return;
        view.covered = 0.18f;
        var frame = s.Object("CockpitFrame").Add<CockpitFrame>();
        frame.view = view;
        frame.bonnet = Bonnet.Put(s, view);
        // AddGlass must have run before this line, because it sets brokenGlass. That component
        // sits on the glass canvas itself, so its object stands for all cracks.
        frame.parts = [canvas, dash.brokenGlass!.Object];
    }

    private static Sprite Wheel => Portrait.Of("cockpit wheel", default, static mesh =>
    {
        const int sides = 28;
        // One point more than there are sides: the last repeats the first and closes the ring.
        var rim = new Vector3[sides + 1];
        for (var i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            rim[i] = new Vector3(sin, cos, 0);
        }
        // The ring starts at the top, where sine is 0 and cosine is 1. Pieces 0 and 27 (sides - 1)
        // meet there, so the yellow forms one mark at the top that shows how far the wheel is
        // turned. If the number of sides changes, 27 must change too.
        mesh.Sweep(
            rim,
            [
                new(0.15f, 0),
                new(0.1f, 0.1f),
                new(0, 0.15f),
                new(-0.1f, 0.1f),
                new(-0.15f, 0),
                new(-0.1f, -0.1f),
                new(0, -0.15f),
                new(0.1f, -0.1f),
            ],
            colors: static i => i is 0 or 27 ? Palette.Yellow : Color.Hex("3B4566")
        );
        mesh.Paint(Palette.Steel);
        // The rim's tube reaches from 0.85 to 1.15 around the middle, so spokes that end at about
        // 0.92 finish inside it and leave no gap.
        foreach (var end in (ReadOnlySpan<Vector3>)[new(-0.92f, 0.12f, 0), new(0.92f, 0.12f, 0), new(0, -0.92f, 0)])
            mesh.Beam(default, end, 0.24f, 0.1f, 0.04f);
        mesh.Paint(Color.Hex("2C3350")).Blob(default, new Vector3(0.4f, 0.4f, 0.2f), 0, 2);
        mesh.Paint(Palette.RailRed).Blob(new(0, 0, -0.14f), new Vector3(0.22f, 0.22f, 0.14f), 0, 2);
    }, scale: 2);

    /// <summary>The padded edge of the dashboard, in the vehicle's colour.</summary>
    private static void AddPadding(SceneObject deck)
    {
        Ui.Box(
            deck,
            "Paint",
            Place.Top(0, 0, 1180, 46),
            new BoxStyle
            {
                Fill = Palette.Yellow,
                Border = Color.Hex("#151823"),
                BorderWidth = 10,
                Radius = 60,
            }
        ).TakesPointer = false;
        // Starts at 30, above the lower edge of the painted strip at 46, and so covers that
        // strip's lower border. It is 16 narrower on each side, which is the width of the
        // dashboard's border.
        Ui.Box(deck, "Padding", Place.Top(0, 30, 1148, 44), Color.Hex("#434B63"), 22).TakesPointer = false;
    }

    /// <summary>Picture of a gloved hand on the steering wheel, seen from behind.</summary>
    private static Sprite Glove => Portrait.Of("driving glove", new Vector3(-18, 0, 0), static mesh =>
    {
        mesh.Paint(Palette.ConeOrange).Box(new(0, -0.1f, 0), new(1.1f, 0.9f, 0.5f), 0.16f);
        // The fingers' centres run from -0.42 to 0.42 in steps of 0.28. Each is 0.25 wide, which
        // leaves a narrow gap between them.
        for (var i = 0; i < 4; i++)
            mesh.Box(new(i * 0.28f - 0.42f, 0.5f, -0.06f), new(0.25f, 0.5f, 0.56f), 0.1f);
        mesh.Box(new(0.7f, 0.05f, -0.1f), new(0.42f, 0.28f, 0.36f), 0.1f);
        mesh.Paint(Palette.White).Box(new(-0.04f, -0.68f, 0), new(0.96f, 0.26f, 0.56f), 0.08f);
        mesh.Paint(Palette.Navy).Box(new(-0.08f, -1.15f, 0), new(0.86f, 0.8f, 0.5f), 0.1f);
    });

    /// <summary>Adds a display with the level number and the progress of the vehicle toward the target.</summary>
    private static void AddProgress(SceneObject board, DashboardController dash)
    {
        var screen = Ui.Box(board, "Progress", Place.TopLeft(188, 246, 148, 82), ScreenLook.Ink, 22);
        screen.TakesPointer = false;
        dash.levelNumberLabel = ScreenLook.Text(screen.Object, "Level", Place.Top(0, 2, 140, 32), "level_id", 24);
        dash.levelCompletedPercentage = ScreenLook.Text(screen.Object, "Completed", Place.Top(0, 28, 140, 50), "", 46);
        dash.levelCompletedPercentage.Color = Lamp;
    }

    /// <summary>A small distance display. The dashboard covers the usual large one.</summary>
    private static void AddDistance(SceneObject canvas, float bottom)
    {
        // The dashboard's upper edge is at -40 + 390 = 350, so a bottom of 388 keeps the display
        // just above it. As it isn't part of the dashboard, it needs its own sliding and its own
        // board element.
        var pill = Ui.Box(canvas, "Distance", Place.Bottom(386, bottom, 240, 84), ScreenLook.Pill).Object;
        ScreenLook.Slide(pill, GuiRectAnim.AnimDirection.down).hideImmediatelyAtAwake = true;
        pill.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        var line = Ui.Row(pill, "Line", Place.Fill(), spacing: 14);
        line.ChildWidth = line.ChildHeight = ChildSize.Preferred;
        var number = ScreenLook.Number(line.Object, "Value", Place.Sized(150, 80), 60, outline: 8);
        ScreenLook.Number(line.Object, "Unit", Place.Sized(60, 80), 60, outline: 8).Text = "m";
        // The number is copied from the usual counter, so the distance is worked out in one place
        // only.
        if (DistanceManager.Instance?.counterTxt is { } counter)
            number.Object.Add<CopiedText>().original = counter;
    }

    /// <summary>Adds two marks that turn with the steering wheel and show the direction of the front wheels.</summary>
    private static void AddWheelMarks(SceneObject steered, Transform wheel)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var mark = Ui.Box(steered, "WheelMark", Place.Top(side * 120, 318, 20, 64), ScreenLook.Track, 9);
            mark.TakesPointer = false;
            // The marks copy the wheel's rotation instead of being its children. They therefore
            // turn on the spot and don't circle around the hub.
            mark.Object.Add<CloneRotation>().target = wheel;
        }
    }

    /// <summary>
    /// Returns the needle, which the caller has to turn. The position x is the middle of the gauge,
    /// hence the 145, half of its width.
    /// </summary>
    private static Transform Gauge(SceneObject board, string name, float x, Color color)
    {
        var face = Ui.Box(
            board,
            name,
            Place.TopLeft(x - 145, 50, 290, 290),
            new BoxStyle
            {
                Fill = Color.White,
                Border = Color.Hex("#151823"),
                BorderWidth = 16,
                Radius = BoxStyle.Round,
            }
        );
        // Nine marks, 30 degrees apart, from -120 to 120, with 0 at the top. Sine gives x and
        // cosine gives y, so positive angles lie on the right: the marks at 90 and 120 degrees are
        // the red ones.
        for (var i = -4; i <= 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 30 * Maths.ToRadians);
            Ui.Box(face.Object, "Mark", Place.Middle(sin * 108, cos * 108, 18, 18), i > 2 ? ScreenLook.Red : ScreenLook.Ink, 6);
        }
        // A group without size in the middle of the face serves as the axis. The hand reaches from
        // 10 below it to 102 above it, and the hub, added later, hides the short end.
        var needle = Ui.Group(face.Object, "Needle", Place.Sized(0, 0));
        Ui.Box(needle, "Hand", Place.Middle(0, 46, 20, 112), color, 9);
        Ui.Box(face.Object, "Hub", Place.Sized(46, 46), ScreenLook.Ink, BoxStyle.Round);
        return needle.Transform;
    }

    /// <summary>
    /// Returns only the lamps, not their sockets, so a lamp that is switched off leaves its dark
    /// socket visible. The lamp is inset by 5, which centres its 24 in the socket's 34.
    /// </summary>
    private static SceneObject[] Lamps(SceneObject board, float x, int count, Color color)
    {
        var lamps = new SceneObject[count];
        for (var i = 0; i < count; i++)
        {
            Ui.Box(board, "Socket", Place.TopLeft(x + i * 46, 6, 34, 34), ScreenLook.Ink, BoxStyle.Round);
            lamps[i] = Ui.Box(board, "Lamp", Place.TopLeft(x + 5 + i * 46, 11, 24, 24), color, BoxStyle.Round).Object;
        }
        return lamps;
    }

    /// <summary>
    /// Adds cracks in the windscreen. They start from one point at the left edge of the screen, and all texts are drawn in front of them.
    /// </summary>
    private static void AddGlass(DashboardController dash)
    {
        var canvas = Ui.Canvas("Canvas-Glass", order: -1);
        var crack = Ui.Group(Ui.Group(canvas, "Glass", Place.Middle(-500, 380, 0, 0)), "Crack", Place.Sized(0, 0));
        // Fixed formulas make the cracks look irregular but equal in each build. The directions go
        // 0, 49, 98, 120 and so on up to 338 degrees, and the lengths lie between 60 and 139. For
        // i = 3, that is 120 degrees and 60 + 159 % 80 = 139.
        for (var i = 0; i < 9; i++)
            AddBranch(crack, i * 40 + i % 3 * 9, 60 + i * 53 % 80, 5, i);
        crack.SetActive(false);
        dash.brokenGlass = canvas.Add<DashboardBrokenGlass>();
        dash.brokenGlass.brokenGlassTrans = crack.Transform;
        dash.brokenGlass.maxRandomOffset = new Vector3(60, 70, 0);
        dash.brokenGlass.maxRandomScale = 1.5f;
        dash.brokenGlass.maxRandomRotation = 360;
    }

    /// <summary>Adds a crack that bends and forks. Each piece is thinner than the one before.</summary>
    private static void AddBranch(SceneObject from, float turn, float length, float width, int number)
    {
        var branch = Ui.Group(from, "Branch", Place.Sized(0, 0));
        // The group has no size and lies at the start of the piece, so the piece turns about that
        // point. The angle adds to that of the piece before.
        branch.Transform.LocalEuler = new Vector3(0, 0, turn);
        Ui.Box(branch, "Line", Place.Middle(0, length / 2, width, length), Color.White.WithAlpha(0.7f)).TakesPointer = false;
        // Ends the recursion, after the thin piece itself has been drawn. From width 5, the main
        // line goes 5, 3, 1.8 and stops. The factors below must stay under 1, or it would never
        // end.
        if (width < 2)
            return;
        var end = Ui.Group(branch, "End", Place.Middle(0, length, 0, 0));
        // Even numbers bend by -22 degrees and odd ones by 22, so that the crack zigzags instead
        // of curling up.
        AddBranch(end, number % 2 * 44 - 22, length * 0.8f, width * 0.6f, number + 1);
        // Every third number also forks, by 50 degrees to the side opposite the bend: 50 for even
        // numbers, -50 for odd ones.
        if (number % 3 == 0)
            AddBranch(end, 50 - number % 2 * 100, length * 0.6f, width * 0.5f, number + 1);
    }
}
