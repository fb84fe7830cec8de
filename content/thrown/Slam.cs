namespace GameContent;

/// <summary>
/// A tap throws whoever is in the air down on the stairs. The higher he was above them, the harder he strikes, and the farther
/// they throw him on. An arrow below him grows with that.
/// </summary>
internal sealed class Slam : Component
{
    /// <summary>Metres from his middle to a step that he strikes.</summary>
    private const float Near = 1;

    // Metres of his middle above the stairs, from where a fall throws him on the least and the most.
    private const float Low = 3.5f, High = 8.5f;

    /// <summary>Where the stairs begin: before that he has only just been struck.</summary>
    private const float Edge = 5;

    // Metres a second, and the share of his speed ahead that is left on the way down.
    private const float Fall = 26;
    private const float Steep = 0.45f;

    // His speed after it, from low and from high up.
    private static readonly Vector3 Weak = new(0, 3.2f, 5), Strong = new(0, 9.2f, 13);

    /// <summary>The share of the speed he had before it that is left at least.</summary>
    private const float Kept = 0.9f;

    /// <summary>Seconds for which the next tap has to wait.</summary>
    private const float Rest = 0.25f;

    /// <summary>Of a fall that is as good as from the very top.</summary>
    private const float Good = 0.8f;

    /// <summary>Of the usual pace of time.</summary>
    private const float SlowMotion = 0.6f;

    private const int Worth = 12;

    /// <summary>Metres.</summary>
    private const float From = 2;

    private static readonly int Ground = Layers.Mask("Default");

    /// <summary>Of the stairs, which begin a little behind his feet and end on the ground.</summary>
    private float _top, _end;
    private SceneObject _weak = null!, _strong = null!;
    private ParticleSystem _dust = null!;
    private float _rest, _power, _speed;
    private bool _falls;
    private int _slams;

    public static void Put(SceneBuilder s, SceneObject scenery, float top, float end)
    {
        var slam = s.Object("Slam", scenery).Add<Slam>();
        (slam._top, slam._end) = (top, end);
        slam._weak = PutArrow(s, slam.Object, Palette.ConeOrange);
        slam._strong = PutArrow(s, slam.Object, Color.Hex("3DDB55"));
        slam._dust = EffectLooks.Dust(s.Object("Dust", scenery), 30);
        TapHint.Put("tap_up_high");
    }

    /// <summary>He is so high that a tap pays now.</summary>
    public bool IsHigh => !_falls && _rest <= 0 && _power > Good;

    private static SceneObject PutArrow(SceneBuilder s, SceneObject parent, Color color)
    {
        var arrow = s.Put("Arrow", s.Shared($"mesh slam arrow {color}", () => new MeshBuilder { Variation = 0 }.Paint(color).Rod(new(0, -0.9f, 0), new(0, -2.2f, 0), 0.24f, 10).Push().Move(0, -2.2f, 0).Turn(180, 0, 0).Cone(default, 0.75f, 1, 14).Pop().Build("slam arrow")), Paints.Shining, parent).WithoutShadow();
        arrow.SetActive(false);
        return arrow;
    }

    protected override void FrameStep()
    {
        _rest -= Time.Delta;
        if (!GameManager.inGameplay || GameManager.win || RagdollController.Ins is not { physicRagdollEnabled: true, ragdollMainRigid: { } body } character || body.Position.Z < Edge)
        {
            _power = 0;
            Point(default, false);
            return;
        }
        if (_falls)
        {
            if (Casts.Ray(body.Position, -Vector3.UnitY, out _, Near, Ground, triggers: false) || body.Velocity.Y > -Fall / 2)
                Strike(character, body);
            return;
        }
        var high = HeightOver(body.Position);
        _power = Maths.Clamp01((high - Low) / (High - Low));
        // While a crash is shown slowly nothing is to be done.
        var isNow = _power > 0 && _rest <= 0 && Time.Scale > SlowMotion && !FliesToTarget(body);
        Point(body.Position, isNow);
        if (isNow && _power > Good)
            TapHint.Offer();
        if (!isNow || !PlayerInput.PointerDown)
            return;
        (_falls, _speed) = (true, body.Velocity.Z);
        Point(default, false);
        character.SetWholeRagdollVelocity(new Vector3(-body.Position.X, -Fall, body.Velocity.Z * Steep));
        SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
    }

    private void Point(Vector3 at, bool isShown)
    {
        var isStrong = _power > Good;
        _weak.SetActive(isShown && !isStrong);
        _strong.SetActive(isShown && isStrong);
        if (!isShown)
            return;
        var arrow = isStrong ? _strong : _weak;
        arrow.Transform.Position = at;
        arrow.Transform.LocalScale = new Vector3(0.6f + 0.6f * _power);
    }

    private void Strike(RagdollController character, Body body)
    {
        (_falls, _rest) = (false, Rest);
        if (_power > Good)
            TapHint.Learn();
        var thrown = Vector3.Lerp(Weak, Strong, _power);
        character.SetWholeRagdollVelocity(new Vector3(-body.Position.X / 2, thrown.Y, Math.Max(thrown.Z, _speed * _power * Kept)));
        _dust.Transform.Position = body.Position;
        _dust.Play();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        if (_power > Good / 2)
            Search.First<SpeedGain>()?.Call(_power > Good ? "perfect" : "great");
        PointsManager.Instance?.ShowHitNotification(body.Position, (int)(Worth * (1 + _power * ++_slams)), true);
    }

    /// <summary>Nothing is better than that.</summary>
    private static bool FliesToTarget(Body body)
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return false;
        var seconds = (target.EndPos.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        return body.Position.Y + (body.Velocity.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds > 0;
    }

    private float HeightOver(Vector3 at) => at.Y - _top * Maths.Clamp01(1 - (at.Z - From) / (_end - From));
}
