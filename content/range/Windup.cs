namespace GameContent;

/// <summary>
/// The power meter of a level with weapons: a pointer goes up and down a scale until the run starts. The weapons go back and forth
/// on a rail with it.
/// </summary>
internal sealed class Windup : Component
{
    /// <summary>Metres that the weapons go.</summary>
    private const float Way = 0.55f;

    /// <summary>Degrees: the weapons come from the right, and are never between the player and the stuntman.</summary>
    private const float Aside = -80;

    /// <summary>Metres from the stuntman to the rail, which is behind him.</summary>
    private const float Behind = 0.5f;

    /// <summary>Seconds from one end of the scale to the other, on each level.</summary>
    private static readonly float[] Swings = [1, 0.78f, 0.6f];

    /// <summary>Seconds in which the weapons come to the front again.</summary>
    private const float Fast = 0.16f;

    /// <summary>Power at the foot of the scale.</summary>
    private const float LeastPower = 0.59f;

    // Of the scale: upright beside the weapons, below the buttons of the menu, and turned up to the eye.
    private const float Height = 2.9f;
    private const float Wide = 0.66f;
    private const float Edge = 0.12f;
    private static readonly Vector3 Beside = new(-1.05f, 0.55f, 0.5f);

    /// <summary>Of its measures: it leaves the villain in sight.</summary>
    private const float Size = 0.62f;
    private static readonly Vector3 Lean = new(24, 0, 0);

    // Seconds for which one sees where it was stopped, and degrees a second.
    private const float Shown = 0.45f;
    private const float Fall = 240;

    /// <summary>Of the pointer, when it is stopped.</summary>
    private const float Jump = 0.7f;

    /// <summary>Pixels above the label that tells the coins for a perfect stop.</summary>
    private const float BelowPoints = 520;

    private static readonly Color[] Fields = [Palette.RailRed, Palette.ConeOrange, Palette.Yellow, Color.Hex("3DBB4A")];

    /// <summary>It falls flat when the run starts, out of the sight of the flight.</summary>
    public SceneObject scale = null!;

    public SceneObject pointer = null!;

    /// <summary>Over the green field, while a stop there would count.</summary>
    public SceneObject lamp = null!;

    private float _stopped;

    /// <summary>It would be stopped where it gives the full strength.</summary>
    public bool IsInGreen => Field == Fields.Length - 1;

    /// <summary>Where the pointer stands on the scale, from 0 to 1.</summary>
    public float Reading => pointer.Transform.LocalPosition.Y / Height;

    /// <summary>The field in which the pointer stands, from weak to strong.</summary>
    public int Field => Math.Min((int)(Reading * Fields.Length), Fields.Length - 1);

    /// <param name="floor">Where the rail lies.</param>
    /// <returns>What the weapons stand on.</returns>
    public static SceneObject Put(SceneBuilder s, Vector3 floor)
    {
        var scale = s.Put("Scale", s.Shared("mesh windup scale", Scale), Paints.Gloss, null, floor + Beside, Lean, Size);
        var sled = s.Object("Sled", s.Object("Rail", at: new Vector3(0, 0, Behind), euler: new Vector3(0, Aside, 0)));
        var windup = sled.Add<Windup>();
        windup.scale = scale;
        windup.pointer = s.Put("Pointer", s.Shared("mesh windup pointer", Pointer), Paints.Gloss, scale);
        windup.lamp = s.Put("Lamp", s.Shared("mesh windup lamp", Lamp), Paints.Shining, scale).WithoutShadow();
        AddMeter(windup.pointer.Transform);
        return sled;
    }

    private static void AddMeter(Transform pointer)
    {
        // From the foot to the top and back, slowest at both ends.
        var swing = Curve.Flat((0, 0), (1, 1));
        swing.Ends = CurveEnd.PingPong;
        var canvas = Ui.Canvas("Canvas-Power", order: 11);
        var meter = Ui.Group(canvas, "Power", Place.Fill()).Add<PowerIndicator>();
        meter.speed = 1 / Swings[LevelSelectController.CurrentLevelIndex];
        meter.indicator = pointer;
        meter.changePosition = true;
        meter.positionNormalizeCurve = swing;
        meter.maxPos = new Vector3(0, Height, 0);
        meter.powerFromCurve = true;
        meter.powerCurve = swing;
        meter.minPower = LeastPower;
        // Full power from the lower edge of the green field on.
        meter.maxPower = LeastPower + (1 - LeastPower) * Fields.Length / (Fields.Length - 1);
        PowerMeter.AddBonus(canvas, meter, BelowPoints);
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay && _stopped == 0)
        {
            MoveTo(Reading);
            if (IsInGreen && !lamp.Active)
                SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
            lamp.SetActive(IsInGreen);
            return;
        }
        _stopped += Time.Delta;
        // Only the weapons go on: the pointer stays where the player has stopped it.
        MoveTo(Math.Max(0, Reading - _stopped / Fast));
        pointer.Transform.LocalScale = new Vector3(1 + Jump * Maths.Clamp01(1 - _stopped / Shown));
        scale.Transform.LocalRotation = Maths.FromEuler(Lean.X + Maths.Clamp((_stopped - Shown) * Fall, 0, 90 - Lean.X), 0, 0);
    }

    private void MoveTo(float share) => Transform.LocalPosition = new Vector3(0, 0, -Way * share);

    /// <summary>From its foot up, as at a fair.</summary>
    private static Mesh Scale()
    {
        var mesh = new MeshBuilder(316) { Variation = 0 }
            .Paint(Palette.White)
            .Box(new(0, Height / 2, 0.06f), new(Wide, Height + 2 * Edge, 0.12f), 0.06f);
        var field = Height / Fields.Length;
        for (var i = 0; i < Fields.Length; i++)
            mesh.Paint(Fields[i]).Box(new(0, (i + 0.5f) * field, -0.02f), new(Wide - 2 * Edge, field - 0.06f, 0.1f));
        return mesh.Build("windup scale");
    }

    /// <summary>The last field, larger and alight.</summary>
    private static Mesh Lamp()
    {
        var field = Height / Fields.Length;
        return new MeshBuilder { Variation = 0 }
            .Paint(Color.Hex("12B83A").WithAlpha(0))
            .Box(new(0, Height - field / 2, -0.04f), new(Wide + 0.3f, field + 0.3f, 0.12f))
            .Build("windup lamp");
    }

    /// <summary>Two arrows that meet over the scale.</summary>
    private static Mesh Pointer()
    {
        var mesh = new MeshBuilder(317) { Variation = 0 }
            .Paint(Palette.White)
            .Box(new(0, 0, -0.16f), new(Wide + 0.1f, 0.14f, 0.14f), 0.05f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push().Move(side * (Wide / 2 + 0.2f), 0, -0.16f).Turn(0, 0, side * 90).Cone(new(0, -0.1f, 0), 0.2f, 0.3f, 4).Pop();
        return mesh.Build("windup pointer");
    }
}
