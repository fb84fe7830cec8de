namespace GameContent;

/// <summary>
/// Stands half-way to the villain. Whoever taps while the one who was thrown is over it has him struck again: right in the
/// middle it sends him to the villain, if he was fast enough.
/// </summary>
internal sealed class SpringGlove : Component
{
    /// <summary>Of the way to the villain.</summary>
    private const float Place = 0.5f;

    // Seconds before and behind the middle in which a tap counts, and as good as the best one.
    private const float Window = 0.32f;
    private const float Best = 0.13f;

    /// <summary>Seconds before it.</summary>
    private const float Shown = 1.1f;

    /// <summary>Metres a second upward.</summary>
    private const float Up = 7;

    /// <summary>What the worst blow makes of his speed, and the best one: on the first level, where that leads to the villain without any upgrade, and later.</summary>
    private const float Least = 1.1f, MostAtFirst = 1.45f, Most = 1.3f;

    private const int Worth = 60;

    // Metres: of its box, and of the glove when it is pressed down, of its own length.
    private const float BoxHeight = 4;
    private const float Length = 4.8f;
    private const float Pressed = 0.3f;

    // Seconds for which it stays up, and in which it is down again.
    private const float Struck = 0.35f;
    private const float Back = 0.5f;

    private ClosingRings _rings = null!;
    private Transform _glove = null!;
    private ParticleSystem _stars = null!;
    private bool _isSpent;
    private float _high, _since;

    /// <summary>Metres to the villain, and of his middle above the ground.</summary>
    private Vector2 _villain;

    /// <summary>The rings have met.</summary>
    public bool IsNow { get; private set; }

    public static void Put(SceneBuilder s, SceneObject scenery, Vector2 villain)
    {
        var box = s.Put("SpringGlove", s.Shared("mesh spring box", Box), Paints.Matte, scenery, new Vector3(0, 0, villain.X * Place));
        // Whoever falls down behind it is seen, too.
        var view = box.Add<ClearView>();
        (view.near, view.room, view.middle) = (6, 0.8f, BoxHeight / 2);
        var spring = box.Add<SpringGlove>();
        spring._villain = villain;
        spring._rings = ClosingRings.Put(s, scenery, 1.3f);
        spring._glove = s.Put("Glove", Weapons.Glove, Paints.Gloss, box, default, new Vector3(-90, 0, 0)).Transform;
        spring._stars = EffectLooks.Impact(s.Object("Stars", scenery), Palette.Yellow);
        TapHint.Put("tap_at_rings");
        SlowLesson.AddTo(box, isNow: () => spring.IsNow, isDone: () => spring._isSpent);
        spring.Reach(Pressed * Length);
    }

    protected override void FrameStep()
    {
        Swing();
        IsNow = false;
        if (_isSpent || !GameManager.inGameplay || GameManager.win || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character || body.Velocity.Z < 1)
        {
            _rings.Hide();
            return;
        }
        var left = (Transform.Position.Z - body.Position.Z) / body.Velocity.Z;
        if (left is > Shown or < -Window)
        {
            _rings.Hide();
            return;
        }
        _rings.Show(body.Position, left);
        IsNow = Math.Abs(left) < Best;
        TapHint.Offer();
        if (!PlayerInput.PointerDown)
            return;
        if (left > Window)
        {
            if (TapHint.Forgives())
                return;
            TapHint.TellEarly();
            _isSpent = true;
            return;
        }
        Strike(character, body, Maths.InverseLerp(Window, Best, Math.Abs(left)));
    }

    private void Strike(RagdollController character, Body body, float skill)
    {
        _isSpent = true;
        TapHint.Learn();
        var (at, pull) = (body.Position, -PhysicsWorld.Gravity.Y);
        var seconds = (Up + MathF.Sqrt(Math.Max(Up * Up + 2 * pull * (at.Y - _villain.Y), 0))) / pull;
        var ahead = Math.Min((_villain.X - at.Z) / seconds, body.Velocity.Z * Maths.Lerp(Least, LevelSelectController.CurrentLevelIndex == 0 ? MostAtFirst : Most, skill));
        character.SetWholeRagdollVelocity(new Vector3(-at.X / seconds, Up, ahead));
        (_high, _since) = (Math.Max(at.Y - 0.6f - BoxHeight, Length * Pressed), 0);
        _stars.Transform.Position = at - Vector3.UnitY;
        _stars.Play();
        SfxManager.Instance?.PlaySound(ClipType.hitbyCar);
        Search.First<SpeedGain>()?.Call(skill == 1 ? "perfect" : "great");
        PointsManager.Instance?.ShowHitNotification(at, (int)(Worth * (1 + skill)), true);
    }

    /// <summary>Up to him at once, and slowly back.</summary>
    private void Swing()
    {
        if (_high == 0)
            return;
        _since += Time.Delta;
        Reach(Maths.Lerp(_high, Pressed * Length, (_since - Struck) / Back));
        if (_since > Struck + Back)
            _high = 0;
    }

    private void Reach(float high)
    {
        _glove.LocalPosition = new Vector3(0, BoxHeight + high, 0);
        _glove.LocalScale = new Vector3(1, 1, high / Length);
    }

    private static Mesh Box()
    {
        const int fields = 6;
        var mesh = new MeshBuilder(354) { Variation = 0.02f };
        for (var i = 0; i < fields; i++)
            mesh.Paint(i % 2 == 0 ? Color.Hex("7A46C0") : Palette.Yellow).Box(new(0, (i + 0.5f) * BoxHeight / fields, 0), new(2.6f, BoxHeight / fields, 2.6f), 0.05f);
        return mesh.Build("spring box");
    }
}
