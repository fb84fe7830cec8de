namespace GameContent;

/// <summary>
/// A power meter: half a dial with a swinging needle. The needle's position at the start of the run decides how hard the driver is
/// thrown.
/// </summary>
internal static class PowerMeter
{
    private const float Radius = 210;

    /// <summary>Largest angle of the power meter's needle to each side, in degrees from the top.</summary>
    private const float MaxAngle = 80;

    // Width in degrees and colour of each field, from one end of the dial to the other. The middle field is best.
    private static readonly (float Width, Color Color)[] Fields =
        [(34, Color.Hex("#FF9A1F")), (30, ScreenLook.Sun), (32, Color.Hex("#3DBB4A")), (30, ScreenLook.Sun), (34, Color.Hex("#FF9A1F"))];

    /// <param name="min">
    /// The fraction of the full power that a throw has when the needle stops at the worst place. Not too small, because upgrades
    /// should count more than timing.
    /// </param>
    /// <param name="top">Distance from the top of the screen, in pixels.</param>
    public static void Build(SceneObject canvas, float min, float top = 190)
    {
        var panel = Ui.Group(canvas, "Power", Place.Top(0, top, 2 * Radius + 30, Radius + 70));
        ScreenLook.Slide(panel, GuiRectAnim.AnimDirection.up);
        var meter = panel.Add<PowerIndicator>();
        meter.speed = 0.9f;
        meter.minPower = min;
        // The needle takes one second to the other end, and one second back.
        meter.angleCurve = Curve.Flat((0, -MaxAngle), (1, MaxAngle));
        meter.angleCurve.Ends = CurveEnd.PingPong;

        var dial = Ui.Group(panel, "Dial", Place.Fill());
        dial.Add<ShrinkingDial>().up = top - 110;
        var middle = Ui.Group(dial, "Middle", Place.Bottom(0, 40, 0, 0));
        Sector(middle, "Rim", Radius + 14, 90, 180, ScreenLook.Ink);
        var from = MaxAngle;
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

    /// <summary>Adds the label that shows the reward for stopping the needle right in the middle.</summary>
    /// <param name="top">Distance from the top of the screen, in pixels.</param>
    public static void AddBonus(SceneObject canvas, PowerIndicator meter, float top)
    {
        var bonus = Ui.Box(canvas, "Perfect", Place.Top(0, top, 620, 110), ScreenLook.Pill with { Fill = ScreenLook.Green }).Object;
        ScreenLook.Text(bonus, "Title", Place.Left(30, 0, 330, 90), "perfect", 60, outline: 7);
        meter.perfectHitRewardAnimTxt = Sheet.Sum(bonus, Place.Right(24, 0, 240, 90), 56);
        meter.perfectHitRewardAnim = ScreenLook.Slide(bonus, GuiRectAnim.AnimDirection.up);
        // Hides the label at first: otherwise it would show through the dark screen between two runs.
        meter.perfectHitRewardAnim.hideImmediatelyAtAwake = true;
    }

    /// <summary>A sector of the upper half of a disc. Angles are in degrees from the top, positive to the left.</summary>
    private static Image Sector(SceneObject middle, string name, float radius, float from, float width, Color color)
    {
        var part = Ui.Box(middle, name, Place.Sized(2 * radius, 2 * radius), color, BoxStyle.Round);
        part.TakesPointer = false;
        part.Mode = ImageMode.Filled;
        part.FillStyle = FillStyle.Round;
        part.FillFrom = Side.Top;
        part.FillClockwise = true;
        part.FillAmount = width / 360;
        part.Transform.LocalEuler = new Vector3(0, 0, from);
        return part;
    }
}
