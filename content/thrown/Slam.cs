namespace GameContent;

/// <summary>
/// A tap throws whoever is in the air down on the stairs. The higher he was above them, the harder he strikes, and the farther
/// they throw him on. A ring closes around him until he is highest: then it is green, and a tap is worth most.
/// </summary>
internal sealed class Slam : Component
{
    /// <summary>Metres from his middle to a step that he strikes.</summary>
    private const float Near = 1;

    // Metres of his middle above the stairs, from where a fall throws him on the least and the most.
    private const float Low = 3.5f, High = 7;

    /// <summary>Where the stairs begin: before that he has only just been struck.</summary>
    private const float Edge = 5;

    // Metres a second, and the share of his speed ahead that is left on the way down.
    private const float Fall = 26;
    private const float Steep = 0.45f;

    // His speed after it, from low and from high up.
    private static readonly Vector3 Weak = new(0, 3.2f, 5), Strong = new(0, 9.2f, 13);

    /// <summary>The share by which each fall at the right moment throws him on harder than the last one.</summary>
    private const float Harder = 0.25f;

    /// <summary>The share of the speed he had before it that is left at least.</summary>
    private const float Kept = 0.9f;

    /// <summary>Seconds for which the next tap has to wait.</summary>
    private const float Rest = 0.25f;

    // Seconds before and after the highest place: until then a fall is as good as from there, and from then on worth least.
    private const float AtTop = 0.22f, OffTop = 0.75f;

    /// <summary>Metres.</summary>
    private const float RingRadius = 1.7f;

    /// <summary>Of the ring, in a second before it is green.</summary>
    private const float Closing = 1.8f;

    /// <summary>Seconds before he is highest in which it is seen to close.</summary>
    private const float Shown = 1.1f;

    /// <summary>Of a fall that is as good as from the very top.</summary>
    private const float Good = 0.8f;

    /// <summary>Of the usual pace of time.</summary>
    private const float SlowMotion = 0.6f;

    /// <summary>Pixels: below the ring.</summary>
    private const float HintHigh = 312;

    private const int Worth = 12;

    /// <summary>Metres.</summary>
    private const float From = 2;

    private static readonly Color Green = Color.Hex("3DDB55");

    private static readonly int Ground = Layers.Mask("Default");

    /// <summary>Of the stairs, which begin a little behind his feet and end on the ground.</summary>
    private float _top, _end;
    private SceneObject _arrow = null!, _ahead = null!, _now = null!;
    private ParticleSystem _dust = null!;
    private SlowLesson _lesson = null!;
    private float _rest, _power, _speed;
    private bool _falls;
    private int _slams, _perfect;

    public static void Put(SceneBuilder s, SceneObject scenery, float top, float end)
    {
        var slam = s.Object("Slam", scenery).Add<Slam>();
        (slam._top, slam._end) = (top, end);
        slam._arrow = Hide(s.Put("Arrow", s.Shared("mesh slam arrow", static () => new MeshBuilder { Variation = 0 }.Paint(Green).Rod(new(0, -0.9f, 0), new(0, -2.2f, 0), 0.24f, 10).Push().Move(0, -2.2f, 0).Turn(180, 0, 0).Cone(default, 0.75f, 1, 14).Pop().Build("slam arrow")), Paints.Shining, slam.Object));
        slam._ahead = Hide(s.Put("Ahead", Descent.Ring(RingRadius, 0.35f, Palette.White), Paints.Shining, slam.Object));
        slam._now = Hide(s.Put("Now", Descent.Ring(RingRadius, 0.4f, Green), Paints.Shining, slam.Object));
        slam._dust = EffectLooks.Dust(s.Object("Dust", scenery), 30);
        TapHint.Put("tap_at_green_ring", HintHigh);
        slam._lesson = SlowLesson.AddTo(slam.Object, isNow: () => slam.IsHigh && slam._now.ActiveSelf, isDone: () => slam._falls, runs: 2);
    }

    /// <summary>He is so high that a tap pays now.</summary>
    public bool IsHigh => !_falls && _rest <= 0 && _power > Good;

    private static SceneObject Hide(SceneObject mark)
    {
        mark.WithoutShadow().SetActive(false);
        return mark;
    }

    protected override void FrameStep()
    {
        _rest -= Time.Delta;
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } character || body.Position.Z < Edge)
        {
            _power = 0;
            Point(default, 0, isShown: false);
            return;
        }
        if (_falls)
        {
            if (Casts.Ray(body.Position, -Vector3.UnitY, out _, Near, Ground, triggers: false) || body.Velocity.Y > -Fall / 2)
                Strike(character, body);
            return;
        }
        var left = SecondsToTop(body);
        var top = HeightOver(body.Position + (body.Velocity + PhysicsWorld.Gravity * (left / 2)) * left);
        var high = Maths.Clamp01((HeightOver(body.Position) - Low) / (High - Low));
        _power = high * Maths.Clamp01((OffTop - Math.Abs(left)) / (OffTop - AtTop));
        // While a crash is shown slowly nothing is to be done.
        var isNow = _rest <= 0 && high > 0 && (_lesson.IsSlow || Time.Scale > SlowMotion) && !FliesToTarget(body);
        var isShown = isNow && left is > -AtTop and < Shown && top > High;
        Point(body.Position, left, isShown);
        // The words are about the ring: without one they would be a riddle.
        if (isShown && _power > Good)
            TapHint.Offer();
        else if (isShown && left > 0)
            TapHint.Announce();
        if (!isNow || !PlayerInput.PointerDown)
            return;
        if (left > AtTop && _power < Good)
        {
            TapHint.TellEarly();
            if (TapHint.Forgives())
                return;
        }
        (_falls, _speed) = (true, body.Velocity.Z);
        Point(default, 0, isShown: false);
        character.SetWholeRagdollVelocity(new Vector3(-body.Position.X, -Fall, body.Velocity.Z * Steep));
        SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
    }

    /// <param name="left">Seconds until he is highest.</param>
    private void Point(Vector3 at, float left, bool isShown)
    {
        var isStrong = _power > Good;
        _ahead.SetActive(isShown && !isStrong);
        _now.SetActive(isShown && isStrong);
        _arrow.SetActive(isShown && isStrong);
        if (!isShown || Camera.Main is not { } eye)
            return;
        _arrow.Transform.Position = at;
        var ring = (isStrong ? _now : _ahead).Transform;
        ring.Position = at;
        ring.Rotation = eye.Transform.Rotation * Maths.FromEuler(-90, 0, 0);
        ring.LocalScale = new Vector3(isStrong ? 1 : 1 + Math.Max(left - AtTop, 0) * Closing);
    }

    private void Strike(RagdollController character, Body body)
    {
        (_falls, _rest) = (false, Rest);
        var thrown = Vector3.Lerp(Weak, Strong, _power) * (1 + Harder * _perfect);
        if (_power > Good)
        {
            TapHint.Learn();
            _perfect++;
        }
        character.SetWholeRagdollVelocity(new Vector3(-body.Position.X / 2, thrown.Y, Math.Max(thrown.Z, _speed * _power * Kept)));
        _dust.Transform.Position = body.Position;
        _dust.Play();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        if (_power > Good / 2)
            Search.First<SpeedGain>()?.Call(_power > Good ? "perfect" : "great");
        PointsManager.Instance?.ShowHitNotification(body.Position, (int)(Worth * (1 + _power * ++_slams)), true);
    }

    /// <summary>Nothing is better than that.</summary>
    private static bool FliesToTarget(Body body) => SceneTarget.Ins.OrNone() is { } target && body.HeightAt(target.EndPos.Z) > 0;

    /// <summary>Until he is as high above the stairs as he gets; less than 0: he was.</summary>
    private float SecondsToTop(Body body) => (body.Velocity.Y + (body.Position.Z < _end ? _top / (_end - From) * body.Velocity.Z : 0)) / -PhysicsWorld.Gravity.Y;

    private float HeightOver(Vector3 at) => at.Y - _top * Maths.Clamp01(1 - (at.Z - From) / (_end - From));
}
