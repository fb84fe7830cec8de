namespace GameContent;

/// <summary>Half a dial with a swinging needle: where it stands when the run starts is how hard the driver is thrown.</summary>
internal static class PowerMeter
{
    private const float Radius = 210;
    private const float End = 80;

    // From one end to the other: the middle is best.
    private static readonly (float Width, Color Color)[] Fields =
        [(34, Color.Hex("#FF9A1F")), (30, ScreenLook.Sun), (32, Color.Hex("#3DBB4A")), (30, ScreenLook.Sun), (34, Color.Hex("#FF9A1F"))];

    /// <param name="least">What the worst reading leaves of the power: upgrades must be worth more than a good eye.</param>
    /// <param name="top">Pixels above it.</param>
    public static void Build(SceneObject canvas, float least, float top = 190)
    {
        var panel = Ui.Group(canvas, "Power", Place.Top(0, top, 2 * Radius + 30, Radius + 70));
        ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.up);
        var meter = panel.Add<PowerIndicator>();
        meter.speed = 0.9f;
        meter.minPower = least;
        // To the other end in a second, and back.
        meter.angleCurve = Curve.Flat((0, -End), (1, End));
        meter.angleCurve.Ends = CurveEnd.PingPong;

        var dial = Ui.Group(panel, "Dial", Place.Fill());
        dial.Add<ReadDial>().up = top - 110;
        var middle = Ui.Group(dial, "Middle", Place.Bottom(0, 40, 0, 0));
        Sector(middle, "Rim", Radius + 14, 90, 180, ScreenLook.Ink);
        var from = End;
        foreach (var (width, color) in Fields)
        {
            Sector(middle, "Field", Radius, from, width, color);
            var light = Sector(middle, "Light", Radius, from, width, Color.Lerp(color, Color.White, 0.4f))
                .Object.Add<PowerIndicatorChunks>();
            light.angleRangeMin = from - width;
            light.angleRangeMax = from;
            light.sfxVolume = 0.35f;
            light.sfxPitch = 1.3f;
            from -= width;
        }
        var needle = Ui.Group(middle, "Needle", Place.Sized(0, 0));
        meter.indicator = needle.Transform;
        var hand = new BoxStyle { Fill = Color.White, Border = ScreenLook.Ink, BorderWidth = 6, Radius = BoxStyle.Round };
        Ui.Box(needle, "Hand", Place.Middle(0, Radius * 0.42f, 26, Radius * 0.84f), hand).TakesPointer = false;
        Ui.Box(middle, "Hub", Place.Sized(66, 66), hand with { Fill = ScreenLook.Red, Border = Color.White }).TakesPointer = false;
        meter.powetTxt = ScreenLook.Text(dial, "Percent", Place.Bottom(0, -50, 260, 80), "", 62, outline: 9);
        AddBonus(canvas, meter, top + 330);
    }

    /// <summary>The label that tells the coins for a perfect reading.</summary>
    /// <param name="top">Pixels above it.</param>
    public static void AddBonus(SceneObject canvas, PowerIndicator meter, float top)
    {
        var bonus = Ui.Box(canvas, "Perfect", Place.Top(0, top, 620, 110), ScreenLook.Pill with { Fill = ScreenLook.Green }).Object;
        ScreenLook.Text(bonus, "Title", Place.Left(30, 0, 330, 90), "perfect", 60, outline: 7);
        meter.perfectHitRewardAnimTxt = Sheet.Sum(bonus, Place.Right(24, 0, 240, 90), 56);
        meter.perfectHitRewardAnim = ScreenLook.Slide(bonus, GuiRectAnim.AnimDirection.up);
        // Otherwise it shows through the dark between two runs.
        meter.perfectHitRewardAnim.hideImmediatelyAtAwake = true;
    }

    /// <summary>A part of the upper half of a disc. Degrees from the top, the left side above 0.</summary>
    private static Image Sector(SceneObject middle, string name, float radius, float from, float width, Color color)
    {
        var part = Ui.Box(middle, name, Place.Sized(2 * radius, 2 * radius), color, BoxStyle.Round);
        part.TakesPointer = false;
        part.Mode = ImageMode.Filled;
        part.FillWay = FillWay.Round;
        part.FillFrom = Side.Top;
        part.FillClockwise = true;
        part.FillAmount = width / 360;
        part.Transform.LocalEuler = new Vector3(0, 0, from);
        return part;
    }
}
