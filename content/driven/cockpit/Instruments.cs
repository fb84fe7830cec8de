/*
 * Builds the cockpit's instruments from interface objects and connects them to the components that
 * move them during the run. Build calls one Add method for each instrument or group of them. The
 * gear, trip and attitude panels share the frame from Panel and hang in the cockpit, as do the
 * tree and the mirror, while the pedal, lamps and mascots are placed on the board. Some components
 * sit on the new objects, but the flight display, the noise and the tree are also assigned to the
 * dashboard controller, which must exist before Build runs. Pictures are drawn in code and fetched
 * from ContentStore by key.
 */
using Palvane.Localization;

namespace GameContent;

/// <summary>
/// The cockpit's instruments at both ends of the dashboard and around it: gears, trip meter, artificial horizon, pedal, lamps and mirror,
/// and the lucky charms.
/// </summary>
internal static class Instruments
{
    /// <summary>
    /// Sizes here are before scaling. With PanelScale at 0.46, the border of 12 appears about 5.5
    /// wide and the corner radius of 40 about 18.
    /// </summary>
    private static readonly BoxStyle Case = new()
    {
        Fill = Color.Hex("#2A2F3F"),
        Border = Color.Hex("#151823"),
        BorderWidth = 12,
        Radius = 40,
    };

    /// <summary>Scale of the panels at both ends of the dashboard.</summary>
    private const float PanelScale = 0.46f;

    /// <param name="cockpit">The cockpit, which contains the dashboard.</param>
    public static void Build(SceneObject cockpit, SceneObject board, DashboardController dash)
    {
        AddGears(cockpit);
        AddTrip(cockpit);
        AddAttitude(cockpit, dash);
        AddPedal(board);
        AddBoostLamps(board);
        // This assignment replaces the controller's whole array, so a second tree has to go into
        // the same list.
        dash.dashboardWunderZentrikBaums = [AddTree(cockpit)];
        AddMirror(cockpit);
        AddMascots(board);
    }

    /// <summary>
    /// Callers give sizes before scaling: a panel of 220 by 230 appears about 101 by 106. Children
    /// are laid out in the unscaled size too, so PanelScale changes a panel and its contents
    /// together.
    /// </summary>
    private static SceneObject Panel(SceneObject cockpit, string name, Place place, GuiRectAnim.AnimDirection from)
    {
        var panel = Ui.Box(cockpit, name, place, Case);
        panel.TakesPointer = false;
        panel.Transform.LocalScale = new Vector3(PanelScale);
        // The panel starts hidden and slides in from the given side. Together with the game play
        // board set below, this keeps it from standing on the screen before the run.
        ScreenLook.Slide(panel.Object, from).hideImmediatelyAtAwake = true;
        panel.Object.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        return panel.Object;
    }

    /// <summary>The gear lever, which moves in three slots with two gears each.</summary>
    private static void AddGears(SceneObject cockpit)
    {
        const float across = 54;
        const float along = 62;
        var panel = Panel(cockpit, "Gears", Place.Bottom(476, 30, 220, 230), GuiRectAnim.AnimDirection.right);
        // The middle of the slots in which the gear lever moves. The positions of the gears are relative to this point.
        var gate = Ui.Group(panel, "Gate", Place.Sized(0, 0));
        // The cross slot ends flush with the outer slots: it is 2 * 54 + 18 = 126 wide and so
        // reaches 63 to each side, and an outer slot reaches 54 + 9 = 63.
        Groove(0, 2 * across + 18, 18);
        for (var i = -1; i <= 1; i++)
            Groove(i * across, 18, 2 * along + 18);
        // The handle is a child of the gate, like the grooves, so the gear positions below can be
        // used as its local positions.
        var handle = Ui.Box(
            gate,
            "Handle",
            Place.Sized(56, 56),
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = 7,
                Radius = BoxStyle.Round,
            }
        );
        handle.TakesPointer = false;
        var box = panel.Add<GearboxPanel>();
        box.handle = handle.Transform;
        box.lerpSpeed = 620;
        // The order is upper then lower end of each slot, from left to right. Entry i belongs to
        // entry i of gearsMaxSpeed, so both arrays need the same length and order: entry 2 is the
        // upper middle position (0, 62) with a top speed of 50.
        box.gearsPos = [new(-across, along), new(-across, -along), new(0, along), new(0, -along), new(across, along), new(across, -along)];
        box.gearsMaxSpeed = [16, 32, 50, 70, 92, 400];

        void Groove(float x, float width, float height) =>
            Ui.Box(gate, "Groove", Place.Middle(x, 0, width, height), ScreenLook.Track, 9).TakesPointer = false;
    }

    /// <summary>Shows how far the vehicle flew and where the run ended.</summary>
    private static void AddTrip(SceneObject cockpit)
    {
        var panel = Panel(cockpit, "Trip", Place.Bottom(476, 148, 220, 148), GuiRectAnim.AnimDirection.right);
        var meter = panel.Add<TripMeter>();
        // The meter only holds these two texts. Once the speedometer exists, TripMeter hands them
        // over and switches itself off, and from then on the speedometer has them as its distance
        // texts.
        meter.landed = Line("Landed", 1, ToolIcons.Wheel);
        meter.ended = Line("Ended", -1, MenuIcons.Check);

        // The side is 1 for the upper line and -1 for the lower one. Centres at 30 and -30 with a
        // height of 58 leave a gap of 2 between the lines. The text starts 54 from the left, which
        // clears the picture of 48.
        UiText Line(string name, int side, Sprite picture)
        {
            var line = Ui.Group(panel, name, Place.Middle(0, side * 30, 190, 58));
            Sheet.Picture(line, "Picture", Place.Left(0, 0, 48, 48), picture);
            var text = ScreenLook.Number(line, "Metres", Place.Fill(new Padding(54, 0, 4, 4)), 36);
            text.Color = ScreenLook.Sun;
            return text;
        }
    }

    /// <summary>An artificial horizon, the height in numbers, and a map of the land below.</summary>
    private static void AddAttitude(SceneObject cockpit, DashboardController dash)
    {
        var panel = Panel(cockpit, "Attitude", Place.Bottom(-476, 34, 220, 390), GuiRectAnim.AnimDirection.left);
        // The controller goes on the dashboard's object and not on the panel, so its references to
        // the panel's parts are set one by one below.
        var flight = dash.Object.Add<DashboardAltitudeController>();
        var screens = Ui.Group(panel, "Screens", Place.Fill());
        // Only this group is mirrored with the camera. The height text is added to the panel
        // itself, outside the group, so that its digits stay readable.
        panel.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [screens.Transform];
        var map = Ui.Texture(screens, "Map", Place.Top(0, 22, 176, 110), Land);
        // Shows 0.8 by 0.5 of the picture on 176 by 110. Both directions come to 220 for a whole
        // picture, so the map isn't stretched. Change the size and this rectangle together.
        map.UvRect = new Rect(0, 0, 0.8f, 0.5f);
        map.TakesPointer = false;
        flight.mapTilingImage = map;
        flight.mapUvMoveMultiplier = 0.012f;
        // The marker lies on the centre of the map: 66 + 11 = 77, and 22 + 110 / 2 = 77.
        Ui.Box(
            screens,
            "Here",
            Place.Top(0, 66, 22, 22),
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = 4,
                Radius = BoxStyle.Round,
            }
        ).TakesPointer = false;

        var horizon = Ui.Texture(screens, "Horizon", Place.Top(0, 146, 176, 132), Stripes);
        // Half of the 64 rows are visible, which is one band of each colour, as the pattern
        // repeats after 32 rows.
        horizon.UvRect = new Rect(0, 0, 1, 0.5f);
        horizon.TakesPointer = false;
        flight.tilingRawImageHeight = [horizon];
        flight.heighUvMoveMultiplier = 0.4f;
        // The group has no size and lies at the horizon's centre, 146 + 132 / 2 = 212. The
        // controller gets it as its rotation indicator, so wings and nose turn together about that
        // point.
        var wings = Ui.Group(screens, "Wings", Place.Top(0, 212, 0, 0));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Ui.Box(wings, "Wing", Place.Middle(side * 48, 0, 56, 12), ScreenLook.Sun, 6).TakesPointer = false;
        Ui.Box(wings, "Nose", Place.Sized(22, 22), ScreenLook.Sun, BoxStyle.Round).TakesPointer = false;
        flight.zRotationIndicator = wings.Transform;

        var height = ScreenLook.Text(panel, "Height", Place.Bottom(0, 18, 180, 80), "", 58, outline: 6);
        height.Color = ScreenLook.Sun;
        flight.heightTxt = height;
        flight.heightMultiplier = 1;
        AddSnow(panel, dash);
    }

    /// <summary>Noise on the instruments' screens: after the first crash they receive no signal.</summary>
    private static void AddSnow(SceneObject panel, DashboardController dash)
    {
        // The two layers use the same picture at different offsets, so that their dots don't
        // coincide. One is handed over to be switched on, the other to be animated.
        dash.whiteNoiseObjectsToEnable = [Screen(0)];
        dash.whiteNoiseObjectsToAnim = [Screen(0.37f)];

        SceneObject Screen(float shift)
        {
            // One sheet covers both map and horizon, from 22 to 278, and leaves the height text
            // below it free.
            var screen = Ui.Texture(panel, "Snow", Place.Top(0, 22, 176, 256), Snow);
            // Shows about 45 by 64 dots on 176 by 256, so a dot is nearly square at about 4 by 4.
            // With a shift of 0.37 the rectangle passes 1, so the picture has to repeat at its
            // edges.
            screen.UvRect = new Rect(shift, shift, 0.7f, 1);
            screen.TakesPointer = false;
            screen.Object.SetActive(false);
            return screen.Object;
        }
    }

    private static Texture Snow => ContentStore.Shared("picture snow", static () =>
    {
        var picture = new Texture(64, 64) { Name = "snow" };
        var dots = new ChanceSource(5);
        for (var y = 0; y < 64; y++)
            for (var x = 0; x < 64; x++)
                picture.SetPixel(x, y, Color.Lerp(Color.Hex("1C2030"), Palette.White, dots.Value));
        // Apply follows the loops, so that one call covers all 4096 pixels.
        picture.Apply();
        return picture;
    });

    private static Texture Land => ContentStore.Shared("picture cockpit map", static () =>
    {
        var picture = new Texture(64, 64) { Name = "cockpit map" };
        for (var y = 0; y < 64; y++)
        {
            for (var x = 0; x < 64; x++)
            {
                // Across the picture, u and v each make one full turn. The formula uses them only
                // in whole multiples inside sines, so opposite edges match and the map can scroll
                // without a seam.
                var u = x * MathF.Tau / 64;
                var v = y * MathF.Tau / 64;
                // The sum lies between -2 and 2, so 0.9 leaves patches. At x = 16, y = 0 it is 1 +
                // 1 = 2, which is wood; at x = 0, y = 0 it is 0, which is open land. The light
                // lines are tested before this, so they run unbroken through the woods.
                var wood = MathF.Sin(u + 1.4f * MathF.Sin(v)) + MathF.Sin(2 * v + u) > 0.9f;
                picture.SetPixel(
                    x,
                    y,
                    y is 30 or 31 or 32 || x is 12 or 13 ? Color.Hex("8E98B8")
                        : wood ? Color.Hex("35507C")
                        : Color.Hex("3E5C8C")
                );
            }
        }
        picture.Apply();
        return picture;
    });

    private static Texture Stripes => ContentStore.Shared("picture horizon", static () =>
    {
        var picture = new Texture(4, 64) { Name = "horizon" };
        for (var y = 0; y < 64; y++)
            for (var x = 0; x < 4; x++)
                picture.SetPixel(x, y, y % 16 < 2 ? Color.Hex("8E98B8") : y % 32 < 16 ? Color.Hex("3E5C8C") : Color.Hex("35507C"));
        picture.Apply();
        return picture;
    });

    /// <summary>
    /// The component gets both looks as separate objects, the released one as off and the pressed
    /// one as on.
    /// </summary>
    private static void AddPedal(SceneObject board)
    {
        var place = Ui.Group(board, "Pedal", Place.TopLeft(535, 272, 110, 116));
        var pedal = place.Add<UIPadal>();
        var (up, down) = Pedal(place);
        pedal.padalOff = up;
        pedal.padalOn = down;
    }

    /// <summary>The pedal's two looks: released and pressed.</summary>
    private static (SceneObject Up, SceneObject Down) Pedal(SceneObject place)
    {
        // The pressed plate starts 26 lower and is only 86 high instead of 120, so it looks tilted
        // away from the driver.
        return (Plate("Up", 0, 120, Palette.Steel), Plate("Down", 26, 86, Color.Hex("9AA3B8")));

        SceneObject Plate(string name, float y, float height, Color color)
        {
            var plate = Ui.Box(
                place,
                name,
                Place.Top(0, y, 96, height),
                ScreenLook.Key(color) with
                {
                    Radius = 18,
                    LipHeight = 8,
                    BorderWidth = 5,
                }
            );
            plate.TakesPointer = false;
            // The ribs are spaced by the plate's height, so they move closer when pressed: 28.8
            // apart on the released plate and about 20.6 on the pressed one. The 4 is half the
            // lip's height and centres them on the face above the lip.
            for (var i = 0; i < 3; i++)
                Ui.Box(plate.Object, "Rib", Place.Middle(0, (i - 1) * height * 0.24f + 4, 58, 9), ScreenLook.Ink, 4).TakesPointer = false;
            return plate.Object;
        }
    }

    /// <summary>Two lamps: one is lit while the boost burns, the other flashes when the boost is used up.</summary>
    private static void AddBoostLamps(SceneObject board)
    {
        Ui.Box(board, "Socket", Place.TopLeft(858, 262, 56, 56), ScreenLook.Ink, BoxStyle.Round).TakesPointer = false;
        var lamp = Ui.Box(board, "BoostOn", Place.TopLeft(864, 268, 44, 44), ScreenLook.Sun, BoxStyle.Round);
        lamp.TakesPointer = false;
        // The lamp starts dark. Only the image is disabled, so the socket behind it stays visible.
        lamp.Enabled = false;
        board.Add<BoostIndicator>().indicatorImage = lamp;

        Ui.Box(board, "Socket", Place.TopLeft(922, 262, 56, 56), ScreenLook.Ink, BoxStyle.Round).TakesPointer = false;
        var empty = Ui.Box(board, "BoostSpent", Place.TopLeft(928, 268, 44, 44), ScreenLook.Red, BoxStyle.Round);
        empty.TakesPointer = false;
        var flash = empty.Object.Add<AnimatedObject>();
        flash.loop = true;
        flash.animDuration = 0.5f;
        flash.useScale = true;
        // The curve ends at animDuration with its starting value, so the loop has no jump. At its
        // largest the lamp is 44 * 1.15 = about 51 wide and stays inside the socket of 56.
        flash.scaleCurve = Curve.Flat((0, 0.25f), (0.25f, 1.15f), (0.5f, 0.25f));
        var spent = board.Add<EndBoostAnims>();
        spent.anims = [flash];
        spent.enableWithAnim = [empty.Object];
    }

    /// <summary>An air freshener on a string. It hangs at the side below the exit button, because texts appear in the middle.</summary>
    private static DashboardWunderZentrikBaum AddTree(SceneObject cockpit)
    {
        var hook = Ui.Group(cockpit, "Hook", Place.TopRight(190, 282, 0, 0));
        ScreenLook.Slide(hook, GuiRectAnim.AnimDirection.up).hideImmediatelyAtAwake = true;
        hook.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        // The slide works on the hook and the swing on this child, so the two movements don't
        // disturb each other. The group has no size and lies at the string's upper end, which
        // makes that the point about which the tree swings.
        var tree = Ui.Group(hook, "Tree", Place.Sized(0, 0));
        Ui.Box(tree, "String", Place.Middle(0, -30, 5, 60), Color.White.WithAlpha(0.8f)).TakesPointer = false;
        Sheet.Picture(tree, "Picture", Place.Middle(0, -125, 150, 150), Fir);
        var swing = tree.Add<DashboardWunderZentrikBaum>();
        // The swing begins and ends at 0 degrees, so it can repeat every 2 seconds without a jerk.
        swing.rotationAnim = Curve.Flat((0, 0), (0.5f, 3), (1, 0), (1.5f, -3), (2, 0));
        return swing;
    }

    /// <summary>A mirror that shows the driver.</summary>
    private static void AddMirror(SceneObject cockpit)
    {
        // The mirror has its own colours and full size, so it doesn't use Panel. It repeats
        // Panel's pointer, slide and board settings, and a change to how panels appear has to be
        // made here too.
        var mirror = Ui.Box(
            cockpit,
            "Mirror",
            Place.Top(0, 326, 370, 150),
            new BoxStyle
            {
                Fill = Color.Hex("#8FD8F4"),
                Border = Color.Hex("#151823"),
                BorderWidth = 14,
                Radius = 50,
            }
        );
        mirror.TakesPointer = false;
        ScreenLook.Slide(mirror.Object, GuiRectAnim.AnimDirection.up).hideImmediatelyAtAwake = true;
        mirror.Object.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        Sheet.Picture(mirror.Object, "Driver", Place.Sized(186, 186), DriverArt.Portrait(Suit.Racer));
    }

    private static Sprite Fir => Portrait.Of("cockpit fir", Vector3.Zero, static mesh =>
    {
        // From top to bottom the three triangles get wider and overlap: the first spans heights
        // 0.3 to 1.1, the second -0.15 to 0.68. Each is also thicker than the one above, so that
        // their faces don't lie in the same plane.
        for (var i = 0; i < 3; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Green : Palette.Pine)
                .Plate(
                    [new(0, 1.1f - i * 0.42f), new(0.42f + i * 0.2f, 0.3f - i * 0.45f), new(-0.42f - i * 0.2f, 0.3f - i * 0.45f)],
                    0.2f + i * 0.04f
                );
        mesh.Paint(Palette.Wood).Box(new(0, -0.82f, 0), new(0.26f, 0.36f, 0.2f));
    });

    /// <summary>The mascot on the dashboard: first a duck, in later levels a cup.</summary>
    private static void AddMascots(SceneObject board)
    {
        // The level ranges 0 to 1 and 2 upwards join without a gap or overlap. When you add a
        // mascot, split the ranges again, because they share one place on the board.
        Add("Duck", Duck, 0, 1);
        Add("Cup", Cup, 2, int.MaxValue);

        void Add(string name, Sprite picture, int from, int to)
        {
            // The negative offset puts the mascot above the board's upper edge: it spans from 146
            // to 16 above it.
            var mascot = Sheet.Picture(board, name, Place.TopLeft(150, -146, 130, 130), picture).Object.Add<DashboardAccessories>();
            mascot.unlockFromLevelIndex = from;
            mascot.unlockToLevelIndex = to;
        }
    }

    private static Sprite Duck => Portrait.Of("rubber duck", new Vector3(-10, 215, 0), static mesh =>
    {
        mesh.Paint(Palette.Yellow)
            .Blob(default, new Vector3(0.62f, 0.5f, 0.9f), 0, 2)
            .Blob(new(0, 0.72f, 0.46f), 0.42f, 0, 2)
            .Cone(new(0, 0.2f, -0.75f), 0.28f, 0.5f, 8);
        mesh.Paint(Palette.ConeOrange).Box(new(0, 0.64f, 0.94f), new(0.34f, 0.12f, 0.34f), 0.05f);
        // The eyes sit about 0.41 from the head's centre, just under its radius of 0.42, so
        // roughly half of each stands out.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Dark).Blob(new(side * 0.25f, 0.84f, 0.76f), 0.08f, 0);
    });

    private static Sprite Cup => Portrait.Of("cockpit cup", new Vector3(-8, 160, 0), static mesh =>
    {
        mesh.Paint(Palette.Gold)
            .Lathe(
                [new(0.45f, -0.9f), new(0.45f, -0.7f), new(0.12f, -0.6f), new(0.12f, -0.2f), new(0.55f, 0.1f), new(0.66f, 0.8f)],
                14
            );
        // Each handle is two rods that meet at 0.95, 0.45. Their other ends touch the cup's wall,
        // so the handles don't float.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * 0.58f, 0.6f, 0), new(side * 0.95f, 0.45f, 0), 0.08f, 6)
                .Rod(new(side * 0.95f, 0.45f, 0), new(side * 0.5f, 0.05f, 0), 0.08f, 6);
    });
}
