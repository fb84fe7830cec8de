namespace GameContent;

/// <summary>
/// The scale that sets how strongly a weapon hits the stuntman. Its pointer moves up and down until the player taps, and the weapons move
/// back and forth on a rail at the same time.
/// </summary>
internal sealed class PowerScale : Component
{
    /// <summary>Length of the rail on which the weapons move, in metres.</summary>
    private const float RailLength = 0.55f;

    /// <summary>
    /// Direction of the weapons' rail, in degrees. The weapons come from the right, so that they never hide the stuntman.
    /// </summary>
    private const float RailAngle = -80;

    /// <summary>Distance from the stuntman to the rail behind him, in metres.</summary>
    private const float RailDistance = 0.5f;

    /// <summary>Time that the pointer takes from one end of the scale to the other on each level, in seconds.</summary>
    private static readonly float[] SwingTimes = [1, 0.78f, 0.6f];

    /// <summary>After the tap, the weapons take this many seconds to move back to the front end of their rail.</summary>
    private const float ReturnTime = 0.16f;

    /// <summary>Power at the lower end of the scale.</summary>
    private const float MinPower = 0.74f;

    /// <summary>Height of the scale in metres.</summary>
    private const float Height = 2.9f;

    /// <summary>Width of the scale in metres.</summary>
    private const float Width = 0.66f;

    private const float BorderWidth = 0.12f;

    /// <summary>Place of the scale, relative to the rail: beside the weapons and below the menu's buttons.</summary>
    private static readonly Vector3 ScalePlace = new(-0.92f, 0.55f, 0.5f);

    /// <summary>Size factor of the scale. It is small enough to leave the villain visible.</summary>
    private const float ScaleSize = 0.57f;

    /// <summary>Rotation of the scale in degrees, which tilts it up to the camera.</summary>
    private static readonly Vector3 Lean = new(24, 0, 0);

    /// <summary>How long the stopped scale stays visible, in seconds.</summary>
    private const float StopTime = 0.45f;

    /// <summary>How fast the stopped scale falls over, in degrees per second.</summary>
    private const float FallSpeed = 240;

    /// <summary>The pointer grows by this fraction when it is stopped.</summary>
    private const float PointerGrowth = 0.7f;

    /// <summary>Distance from the top of the screen to the label with the coins for a perfect stop, in pixels.</summary>
    private const float BonusTop = 520;

    private static readonly Color[] FieldColors = [Palette.RailRed, Palette.ConeOrange, Palette.Yellow, Color.Hex("3DBB4A")];

    /// <summary>The scale. When the run starts, the scale falls over, so that it doesn't block the camera's view.</summary>
    public SceneObject scale = null!;

    public SceneObject pointer = null!;

    /// <summary>Lights up the green field of the scale while the pointer is in it.</summary>
    public SceneObject lamp = null!;

    private float _timeSinceStop;

    /// <summary>True if a stop now would give full power.</summary>
    public bool IsInGreen => Field == FieldColors.Length - 1;

    /// <summary>Position of the pointer on the scale, from 0 to 1.</summary>
    public float Reading => pointer.Transform.LocalPosition.Y / Height;

    /// <summary>Index of the field that the pointer is in, from weak to strong.</summary>
    public int Field => Math.Min((int)(Reading * FieldColors.Length), FieldColors.Length - 1);

    /// <param name="floor">Point on the floor below the weapons' rail.</param>
    /// <returns>The object on which the weapons stand.</returns>
    public static SceneObject Put(SceneBuilder s, Vector3 floor)
    {
        var scale = s.Put("Scale", s.Shared("mesh windup scale", Scale), Paints.Gloss, null, floor + ScalePlace, Lean, ScaleSize);
        var sled = s.Object("Sled", s.Object("Rail", at: new Vector3(0, 0, RailDistance), euler: new Vector3(0, RailAngle, 0)));
        var windup = sled.Add<PowerScale>();
        windup.scale = scale;
        windup.pointer = s.Put("Pointer", s.Shared("mesh windup pointer", Pointer), Paints.Gloss, scale);
        windup.lamp = s.Put("Lamp", s.Shared("mesh windup lamp", Lamp), Paints.Shining, scale).WithoutShadow();
        AddMeter(windup.pointer.Transform);
        return sled;
    }

    private static void AddMeter(Transform pointer)
    {
        // The pointer moves up and down, slowest at both ends.
        var swing = Curve.Flat((0, 0), (1, 1));
        swing.Ends = CurveEnd.PingPong;
        var canvas = Ui.Canvas("Canvas-Power", order: 11);
        var meter = Ui.Group(canvas, "Power", Place.Fill()).Add<PowerIndicator>();
        meter.speed = 1 / SwingTimes[LevelSelectController.CurrentLevelIndex];
        meter.indicator = pointer;
        meter.changePosition = true;
        meter.positionNormalizeCurve = swing;
        meter.maxPos = new Vector3(0, Height, 0);
        meter.powerFromCurve = true;
        meter.powerCurve = swing;
        meter.minPower = MinPower;
        // This is the power at the top of the scale. It is more than 1, but the game limits power to 1. So the whole green field gives full
        // power.
        meter.maxPower = MinPower + (1 - MinPower) * FieldColors.Length / (FieldColors.Length - 1);
        PowerMeter.AddBonus(canvas, meter, BonusTop);
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay && _timeSinceStop == 0)
        {
            MoveTo(Reading);
            if (IsInGreen && !lamp.Active)
                SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
            lamp.SetActive(IsInGreen);
            return;
        }
        _timeSinceStop += Time.Delta;
        // The weapons move back to the front end of their rail. The pointer stays where the player has stopped it.
        MoveTo(Math.Max(0, Reading - _timeSinceStop / ReturnTime));
        pointer.Transform.LocalScale = new Vector3(1 + PointerGrowth * Maths.Clamp01(1 - _timeSinceStop / StopTime));
        scale.Transform.LocalRotation =
            Maths.FromEuler(Lean.X + Maths.Clamp((_timeSinceStop - StopTime) * FallSpeed, 0, 90 - Lean.X), 0, 0);
    }

    private void MoveTo(float share) => Transform.LocalPosition = new Vector3(0, 0, -RailLength * share);

    /// <summary>The mesh of the power scale: a frame with coloured fields from bottom to top.</summary>
    private static Mesh Scale()
    {
        var mesh = new MeshBuilder(316) { Variation = 0 }
            .Paint(Palette.White)
            .Box(new(0, Height / 2, 0.06f), new(Width, Height + 2 * BorderWidth, 0.12f), 0.06f);
        var field = Height / FieldColors.Length;
        for (var i = 0; i < FieldColors.Length; i++)
            mesh.Paint(FieldColors[i]).Box(new(0, (i + 0.5f) * field, -0.02f), new(Width - 2 * BorderWidth, field - 0.06f, 0.1f));
        return mesh.Build("windup scale");
    }

    /// <summary>The mesh that lights up the green field of the scale: a larger and brighter copy of the field.</summary>
    private static Mesh Lamp()
    {
        var field = Height / FieldColors.Length;
        return new MeshBuilder { Variation = 0 }
            .Paint(Color.Hex("12B83A").WithAlpha(0))
            .Box(new(0, Height - field / 2, -0.04f), new(Width + 0.3f, field + 0.3f, 0.12f))
            .Build("windup lamp");
    }

    /// <summary>Two arrows that point at the scale from both sides.</summary>
    private static Mesh Pointer()
    {
        var mesh = new MeshBuilder(317) { Variation = 0 }
            .Paint(Palette.White)
            .Box(new(0, 0, -0.16f), new(Width + 0.1f, 0.14f, 0.14f), 0.05f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push().Move(side * (Width / 2 + 0.2f), 0, -0.16f).Turn(0, 0, side * 90).Cone(new(0, -0.1f, 0), 0.2f, 0.3f, 4).Pop();
        return mesh.Build("windup pointer");
    }
}
