namespace GameContent;

/// <summary>
/// A semicircular dial with a coloured field for each multiplier of the reward, and a needle that swings over the fields.
/// </summary>
internal static class MultiplierDial
{
    private const float Radius = 290;
    private const float FieldAngle = 36;

    // Colours of the fields, from the left.
    private static readonly Color[] Fields =
        [Color.Hex("#F0532D"), Color.Hex("#FF9A1F"), ScreenLook.Sun, Color.Hex("#8FD13F"), Color.Hex("#27B36A")];

    /// <param name="place">Place of a panel that is as wide as the dial and half as high.</param>
    public static MultiplierIndicator Build(SceneObject parent, Place place)
    {
        var panel = Ui.Group(parent, "Dial", place);
        var indicator = panel.Add<MultiplierIndicator>();
        indicator.inputBlockers = [Blocker()];
        indicator.useSimpleRotationToPowerIndexConversion = true;
        indicator.powerMultiplierIndexCurve = Curve.Flat((-72, 4), (-36, 3), (0, 2), (36, 1), (72, 0));

        var middle = Ui.Group(panel, "Middle", Place.Bottom(0, 40, 0, 0));
        indicator.indicatorObjects = [middle];
        AddField(middle, "Rim", Radius + 14, 0, 0.5f, ScreenLook.Ink);
        indicator.multiplierTexts = new UiText[Fields.Length];
        indicator.multiplierAnims = new AnimatedObject[Fields.Length];
        indicator.radarTargets = new UIRadarTarget[Fields.Length];
        for (var i = 0; i < Fields.Length; i++)
            AddField(middle, "Field", Radius, 180 - (i + 1) * FieldAngle, FieldAngle / 360, Fields[i]);
        for (var i = 0; i < Fields.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((180 - (i + 0.5f) * FieldAngle) * Maths.ToRadians);
            indicator.radarTargets[i] = AddLight(middle, Place.Middle(cos * Radius * 0.77f, sin * Radius * 0.77f, 112, 112));
            var text = ScreenLook.Number(
                middle,
                "Value",
                Place.Middle(cos * Radius * 0.77f, sin * Radius * 0.77f, 150, 90),
                66,
                outline: 9
            );
            indicator.multiplierTexts[i] = text;
            indicator.multiplierAnims[i] = Pulse(text.Object);
        }

        Ui.Box(middle, "Foot", Place.Sized(2 * Radius + 28, 14), ScreenLook.Ink, BoxStyle.Round);
        var needle = Ui.Group(middle, "Needle", Place.Sized(0, 0));
        indicator.indicatorRotateTrans = needle.Transform;
        var hand = new BoxStyle { Fill = Color.White, Border = ScreenLook.Ink, BorderWidth = 7, Radius = BoxStyle.Round };
        Ui.Box(needle, "Hand", Place.Middle(0, 0, 34, Radius * 0.6f).Around(0.5f, 0) with { Position = Vector2.Zero }, hand);
        Ui.Box(middle, "Hub", Place.Sized(92, 92), hand with { Fill = ScreenLook.Red, Border = Color.White, BorderWidth = 10 });
        return indicator;
    }

    /// <summary>Adds a plain number that replaces the dial if the publisher has switched the dial off.</summary>
    public static UiText AddPlain(MultiplierIndicator indicator)
    {
        var times = ScreenLook.Number(indicator.Object, "Times", Place.Middle(0, 0, 600, 240), 190, outline: 16);
        times.Color = ScreenLook.Sun;
        times.Object.SetActive(false);
        indicator.defaultObjects = [times.Object];
        return times;
    }

    /// <summary>Blocks presses while the stopped dial shows its value and the video is loading. Only popups can still be pressed.</summary>
    public static SceneObject Blocker()
    {
        var blocker = Ui.Blocker(Ui.Canvas("Canvas-Dial", order: 16), "Blocker").Object;
        blocker.SetActive(false);
        return blocker;
    }

    /// <summary>Adds a sector of a disc. Angles are measured counterclockwise from the right.</summary>
    private static void AddField(SceneObject middle, string name, float radius, float from, float share, Color color)
    {
        var field = Ui.Box(middle, name, Place.Sized(radius * 2, radius * 2), color, BoxStyle.Round);
        field.Mode = ImageMode.Filled;
        field.FillStyle = FillStyle.Round;
        field.FillFrom = Side.Right;
        field.FillClockwise = false;
        field.FillAmount = share;
        field.Transform.LocalEuler = new Vector3(0, 0, from);
    }

    /// <summary>A light behind the value to which the needle points.</summary>
    private static UIRadarTarget AddLight(SceneObject middle, Place place)
    {
        var target = Ui.Group(middle, "Target", place).Add<UIRadarTarget>();
        target.icon = Ui.Box(target.Object, "Light", Place.Fill(), Color.White.WithAlpha(0.55f), BoxStyle.Round);
        target.icon.TakesPointer = false;
        target.icon.Softness = 26;
        target.icon.Object.SetActive(false);
        return target;
    }

    private static AnimatedObject Pulse(SceneObject text)
    {
        var pulse = text.Add<AnimatedObject>();
        pulse.animDuration = 0.5f;
        pulse.useScale = true;
        pulse.scaleCurve = Curve.Flat((0, 1), (0.15f, 1.7f), (0.3f, 1.35f), (0.5f, 1.5f));
        return pulse;
    }
}
