namespace GameContent;

/// <summary>
/// Multipliers of the reward, shown on a kitchen mixer. While the mixer runs, the light moves up to the largest multiplier and back down,
/// once. The player gets the multiplier that is lit when he stops the mixer.
/// </summary>
internal static class MixerDial
{
    private const float ValueSpacing = 116;
    private const int ValueCount = 5;

    private static readonly Color[] Fruits =
    [
        Palette.Pink,
        Palette.Yellow,
        Palette.ConeOrange,
        Palette.Green,
        Palette.RailRed,
        Palette.Cyan,
    ];

    public static MultiplierIndicator Build(SceneObject parent, Place place)
    {
        var panel = Ui.Group(parent, "MixerDial", place);
        var indicator = panel.Add<MultiplierIndicator>();
        indicator.inputBlockers = [MultiplierDial.Blocker()];
        indicator.animSpeedMultiplierCurve = Curve.Constant(0.75f);
        indicator.powerMultiplierIndexCurve = Curve.Lines((0, 0), (0.5f, ValueCount - 1), (1, 0));
        var machine = Ui.Group(panel, "Machine", Place.Fill());
        indicator.indicatorObjects = [machine];
        var mixer = panel.Add<Blender>();
        indicator.blender = mixer;
        mixer.indicatorScript = indicator;
        AddJar(machine, indicator, mixer);
        AddValues(machine, indicator, mixer);
        return indicator;
    }

    private static void AddJar(SceneObject machine, MultiplierIndicator indicator, Blender mixer)
    {
        var jar = Ui.Group(machine, "Jar", Place.Bottom(0, 118, 250, 230));
        var foot = Ui.Box(
            jar,
            "Foot",
            Place.Bottom(0, 0, 250, 74),
            ScreenLook.Key(ScreenLook.Red) with
            {
                Radius = 26,
                Shine = Color.Clear,
            }
        );
        var glass = Ui.Box(
            jar,
            "Glass",
            Place.Bottom(0, 62, 216, 146),
            new BoxStyle
            {
                Fill = Color.Hex("#DDF3FB"),
                Border = ScreenLook.Ink,
                BorderWidth = 9,
                Radius = 28,
            }
        );
        foot.TakesPointer = glass.TakesPointer = false;
        // The fruits are cut off at the edge of the glass.
        var window = Ui.Group(glass.Object, "Window", Place.Fill(12));
        window.Add<ScrollView>();
        var fruits = Ui.Group(window, "Fruits", Place.Sized(0, 0));
        for (var i = 0; i < 62; i++)
            Ui.Box(
                fruits,
                "Fruit",
                Place.Middle((i * 53 % 5 - 2) * 42, i * 17 - 60, 46, 46),
                Fruits[i % Fruits.Length],
                BoxStyle.Round
            ).TakesPointer = false;
        indicator.indicatorBlenderTrans = fruits.Transform;

        var blades = Ui.Group(glass.Object, "Blades", Place.Bottom(0, 34, 0, 0));
        foreach (var turn in (ReadOnlySpan<float>)[25, -25])
        {
            var blade = Ui.Box(
                blades,
                "Blade",
                Place.Sized(150, 20),
                new BoxStyle
                {
                    Fill = Color.White,
                    Border = ScreenLook.Ink,
                    BorderWidth = 5,
                    Radius = BoxStyle.Round,
                }
            );
            blade.TakesPointer = false;
            blade.Transform.LocalEuler = new Vector3(0, 0, turn);
        }
        var spin = blades.Add<AnimatedObject>();
        spin.animDuration = 0.16f;
        spin.loop = true;
        spin.useScale = true;
        spin.useScaleY = false;
        spin.scaleCurve = Curve.Lines((0, 1), (0.08f, -1), (0.16f, 1));
        mixer.shreederAnims = [spin];

        var lid = Ui.Box(
            jar,
            "Lid",
            Place.Bottom(0, 200, 232, 34).Around(1, 0),
            ScreenLook.Key(ScreenLook.Blue) with
            {
                Radius = 14,
                LipHeight = 0,
                Shine = Color.Clear,
            }
        );
        lid.TakesPointer = false;
        var open = lid.Object.Add<AnimatedObject>();
        open.animDuration = 0.3f;
        open.useRotation = true;
        open.rotationCurveAdd = Curve.Flat((0, 0), (0.3f, -18));
        mixer.animatedDoors = [open];

        var gear = Sheet.Picture(foot.Object, "Gear", Place.Middle(0, 4, 66, 66), MenuIcons.Gear);
        mixer.rotateGearTran = gear.Transform;
        mixer.rotateSpeed = new Vector3(0, 0, -16);
        var shake = jar.Add<AnimatedObject>();
        shake.animDuration = 0.12f;
        shake.loop = true;
        shake.usePosition = true;
        shake.showOnEnableDisable = true;
        shake.xPositionCurveAdd = Curve.Lines((0, 0), (0.03f, 3), (0.09f, -3), (0.12f, 0));
        mixer.anim = shake;
    }

    private static void AddValues(SceneObject machine, MultiplierIndicator indicator, Blender mixer)
    {
        var row = Ui.Group(machine, "Values", Place.Bottom(0, 58, 0, 0));
        var track = Ui.Box(
            row,
            "Track",
            Place.Sized(ValueCount * ValueSpacing + 24, 108),
            new BoxStyle { Fill = ScreenLook.Ink, Radius = 40 }
        );
        var light = Ui.Box(row, "Light", Place.Sized(ValueSpacing, 92), ScreenLook.Sun, 34);
        track.TakesPointer = light.TakesPointer = false;
        mixer.multiplierBacklight = light.Transform;
        indicator.multiplierTexts = new UiText[ValueCount];
        for (var i = 0; i < ValueCount; i++)
        {
            var at = (i - (ValueCount - 1) / 2f) * ValueSpacing;
            mixer.backlightPositions2.Add(new Vector3(at, 0, 0));
            indicator.multiplierTexts[i] = ScreenLook.Number(row, "Value", Place.Middle(at, 0, ValueSpacing, 80), 58, outline: 8);
        }
        light.Transform.LocalPosition = mixer.backlightPositions2[0];
    }
}
