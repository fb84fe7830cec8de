namespace GameContent;

/// <summary>
/// The gauge for the multiplier of the reward. It looks like a goods train that drives off a broken bridge. Each wagon that falls lowers
/// the multiplier, so stopping the train early pays more.
/// </summary>
internal static class TrainDial
{
    /// <summary>Width of a wagon, in pixels.</summary>
    private const float WagonWidth = 108;

    // Colours of the wagons, from the front one to the rear one.
    private static readonly Color[] WagonColors = [Palette.RailRed, Palette.SteelBlue, Palette.Yellow, Palette.Green, Palette.ConeOrange];

    public static MultiplierIndicator Build(SceneObject parent, Place place)
    {
        var panel = Ui.Group(parent, "TrainDial", place);
        var indicator = panel.Add<MultiplierIndicator>();
        indicator.inputBlockers = [MultiplierDial.Blocker()];
        indicator.animSpeedMultiplierCurve = Curve.Constant(0.8f);
        var scene = Ui.Box(
            panel,
            "Scene",
            Place.Bottom(0, 40, 760, 290),
            new BoxStyle
            {
                Fill = Color.Hex("#8FD6F7"),
                Border = ScreenLook.Ink,
                BorderWidth = 12,
                Radius = 40,
            }
        );
        scene.TakesPointer = false;
        indicator.indicatorObjects = [scene.Object];
        var land = scene.Object;
        Ui.Box(land, "Bank", Place.BottomLeft(12, 12, 470, 92), Palette.Grass, 18).TakesPointer = false;
        Ui.Box(land, "Rail", Place.BottomLeft(12, 98, 476, 12), ScreenLook.Ink, 4).TakesPointer = false;
        Ui.Box(land, "Water", Place.BottomRight(12, 12, 268, 34), Palette.Water, 14).TakesPointer = false;

        // Only the part of the train inside this window is visible. Wagons that have not arrived yet or have fallen are outside it.
        var window = Ui.Group(land, "Window", Place.Fill(12));
        window.Add<ScrollView>();
        var middle = Ui.Group(window, "Middle", Place.Sized(0, 0));
        var train = middle.Add<EndScreenTrainAnim>();
        indicator.train = train;
        var parts = Ui.Group(middle, "Train", Place.Sized(0, 0));
        train.trainParent = parts.Transform;
        train.animPosition0 = new Vector3(-250, 0, 0);
        train.animPosition1 = new Vector3(560, 0, 0);
        // The train drives onto a broken bridge, where its cars fall one after the other. The locomotive falls first, and the rear wagon
        // last. Add them in this order.
        AddPart(parts, 0, Icons.Car(LocomotiveArt.Shape), null);
        for (var i = 0; i < WagonColors.Length; i++)
            AddPart(parts, -(i + 1) * WagonWidth, null, WagonColors[i]);
        train.fallTrigger = Ui.Group(middle, "Edge", Place.Middle(118, 0, 0, 0)).Transform;
        AddBarrier(middle, train);

        train.multiplierTxt = ScreenLook.Number(land, "Multiplier", Place.TopRight(30, 16, 200, 110), 92, outline: 12);
        train.multiplierTxt.Color = ScreenLook.Sun;
        var signal = Ui.Box(
            land,
            "Signal",
            Place.TopLeft(30, 24, 56, 56),
            new BoxStyle
            {
                Fill = ScreenLook.Red,
                Border = Color.White,
                BorderWidth = 7,
                Radius = BoxStyle.Round,
            }
        );
        signal.TakesPointer = false;
        signal.Object.SetActive(false);
        train.redSemafor = signal.Object;
        return indicator;
    }

    private static void AddPart(SceneObject train, float x, Sprite? picture, Color? color)
    {
        var part = Ui.Group(train, "Part", Place.Middle(x, 0, 0, 0));
        if (picture is not null)
            Sheet.Picture(part, "Picture", Place.Middle(0, 10, 120, 120), picture);
        if (color is not { } paint)
            return;
        Ui.Box(
            part,
            "Box",
            Place.Middle(0, 4, WagonWidth - 12, 62),
            ScreenLook.Key(paint) with
            {
                Radius = 12,
                LipHeight = 6,
                BorderWidth = 5,
                Shine = Color.Clear,
            }
        ).TakesPointer = false;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Ui.Box(
                part,
                "Wheel",
                Place.Middle(side * 28, -30, 30, 30),
                new BoxStyle
                {
                    Fill = ScreenLook.Ink,
                    Border = ScreenLook.Track,
                    BorderWidth = 6,
                    Radius = BoxStyle.Round,
                }
            ).TakesPointer = false;
    }

    /// <summary>Adds planks across the track, in front of the broken bridge.</summary>
    private static void AddBarrier(SceneObject middle, EndScreenTrainAnim train)
    {
        var barrier = Ui.Group(middle, "Barrier", Place.Middle(40, 10, 0, 0));
        for (var i = 0; i < 5; i++)
        {
            var plank = Ui.Box(barrier, "Plank", Place.Middle(0, i * 22 - 44, 24, 20), i % 2 == 0 ? ScreenLook.Red : Color.White, 4);
            plank.TakesPointer = false;
        }
        train.barrierParent = barrier.Transform;
        train.barrierTrigger = Ui.Group(middle, "BarrierPlace", Place.Middle(-20, 0, 0, 0)).Transform;
    }
}
