namespace GameContent;

/// <summary>The weapons go back and forth on a rail until the run starts: the farther back they are then, the harder they strike.</summary>
internal sealed class Windup : Component
{
    /// <summary>Metres: all the way they are seen.</summary>
    private const float Way = 0.55f;

    /// <summary>Degrees: they come from the right, and are never between the player and the one they strike.</summary>
    private const float Aside = -80;

    /// <summary>Metres: he is seen before them.</summary>
    private const float Behind = 0.5f;

    // Seconds from one end to the other on each level, and back to the front.
    private static readonly float[] Slow = [1, 0.78f, 0.6f];
    private const float Fast = 0.16f;

    /// <summary>Of the full strength, for each field. The same everywhere in it: its colour tells how far he will fly.</summary>
    private static readonly float[] Shares = [0.59f, 0.73f, 0.85f, 1];

    // Who has lost the level has more time for it, and a larger green field: so much more for each loss, up to so many.
    private const float Slower = 0.12f, Larger = 0.1f;
    private const int MostHelps = 6;

    // Of the scale: upright beside the weapons, below the buttons of the menu, and turned up to the eye.
    private const float Height = 2.9f, Wide = 0.66f;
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

    private static readonly Color[] Fields = [Palette.RailRed, Palette.ConeOrange, Palette.Yellow, Color.Hex("3DBB4A")];

    /// <summary>It falls flat when the run starts, out of the sight of the flight.</summary>
    public SceneObject scale = null!;

    public SceneObject pointer = null!;

    /// <summary>Over the green field, while a stop there would count.</summary>
    public SceneObject lamp = null!;

    /// <summary>The share of the scale that each field but the green one takes.</summary>
    private float _other;

    private float _pace;
    private float _time;
    private float _stopped;
    private bool _struck;

    /// <summary>It would be stopped where it gives the full strength.</summary>
    public bool IsInGreen => Field == Fields.Length - 1;

    /// <summary>How far back the weapons are drawn, from 0 to 1.</summary>
    private float Drawn => -Transform.LocalPosition.Z / Way;

    /// <summary>Where it would be stopped, from weak to strong.</summary>
    public int Field => Math.Min((int)(Drawn / _other), Fields.Length - 1);

    private static int Helps => Math.Min(GameManager.Instance?.AttemptsPerLevel ?? 0, MostHelps);

    /// <param name="floor">Where the rail lies.</param>
    /// <returns>What the weapons stand on.</returns>
    public static SceneObject Put(SceneBuilder s, Vector3 floor)
    {
        var helps = Helps;
        var other = 1f / Fields.Length - helps * Larger / (Fields.Length - 1);
        var scale = s.Put(
            "Scale",
            s.Shared($"mesh windup scale {helps}", () => Scale(other)),
            Paints.Gloss,
            null,
            floor + Beside,
            Lean,
            Size
        );
        var sled = s.Object("Sled", s.Object("Rail", at: new Vector3(0, 0, Behind), euler: new Vector3(0, Aside, 0)));
        var windup = sled.Add<Windup>();
        windup._other = other;
        windup._pace = Slow[LevelSelectController.CurrentLevelIndex] * (1 + Slower * helps);
        (windup.scale, windup.pointer) = (scale, s.Put("Pointer", s.Shared("mesh windup pointer", Pointer), Paints.Gloss, scale));
        windup.lamp = s.Put("Lamp", s.Shared($"mesh windup lamp {helps}", () => Lamp(other)), Paints.Shining, scale).WithoutShadow();
        return sled;
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
        {
            if (_struck)
                return;
            _time += Time.Delta / _pace;
            // Slowest at the ends.
            var share = (1 - MathF.Cos(_time * MathF.PI)) / 2;
            MoveTo(share);
            pointer.Transform.LocalPosition = new Vector3(0, share * Height, 0);
            if (IsInGreen && !lamp.Active)
                SfxManager.Instance?.PlaySound(ClipType.buttonSlide);
            lamp.SetActive(IsInGreen);
            return;
        }
        if (!_struck && LevelUpgrades.Ins is { } throws)
        {
            _struck = true;
            throws.startVelocityMin *= Shares[Field];
            throws.startVelocityMax *= Shares[Field];
            if (IsInGreen)
                TapAnswer.Say(TapTiming.Perfect);
        }
        // Only the weapons go on: the pointer stays where the player has stopped it.
        MoveTo(Math.Max(0, Drawn - Time.Delta / Fast));
        _stopped += Time.Delta;
        pointer.Transform.LocalScale = new Vector3(1 + Jump * Maths.Clamp01(1 - _stopped / Shown));
        scale.Transform.LocalRotation = Maths.FromEuler(Lean.X + Maths.Clamp((_stopped - Shown) * Fall, 0, 90 - Lean.X), 0, 0);
    }

    private void MoveTo(float share) => Transform.LocalPosition = new Vector3(0, 0, -Way * share);

    /// <summary>From its foot up, as at a fair.</summary>
    /// <param name="other">See there.</param>
    private static Mesh Scale(float other)
    {
        var mesh = new MeshBuilder(316) { Variation = 0 }
            .Paint(Palette.White)
            .Box(new(0, Height / 2, 0.06f), new(Wide, Height + 2 * Edge, 0.12f), 0.06f);
        for (var i = 0; i < Fields.Length; i++)
        {
            var foot = i * other * Height;
            var top = (i == Fields.Length - 1 ? 1 : (i + 1) * other) * Height;
            mesh.Paint(Fields[i]).Box(new(0, (foot + top) / 2, -0.02f), new(Wide - 2 * Edge, top - foot - 0.06f, 0.1f));
        }
        return mesh.Build("windup scale");
    }

    /// <summary>The last field, larger and alight.</summary>
    private static Mesh Lamp(float other)
    {
        var field = Height * (1 - (Fields.Length - 1) * other);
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
