namespace GameContent;

/// <summary>
/// Whoever taps just before he touches the water is thrown on by it, like a flat stone, until he has become slow. Around him
/// one ring closes in on another one: together they mean now.
/// </summary>
internal sealed class SkippingStone : Component
{
    /// <summary>Seconds before he touches it in which a tap is worth most, and before and after that in which the ring is green.</summary>
    private const float Ahead = 0.2f;
    private const float Green = 0.3f;

    /// <summary>Metres a second.</summary>
    private const float Slow = 5;

    private const float Up = 5.2f;

    /// <summary>The share of his speed that is left, by how well the tap was timed.</summary>
    private static readonly float[] Kept = [0.72f, 0.72f, 0.84f, 1];

    /// <summary>
    /// So much less after each touch, and after a perfect one: a weak throw does not skip for ever, but who times all well comes
    /// far.
    /// </summary>
    private const float Tiring = 0.12f;
    private const float LeastTiring = 0.03f;

    /// <summary>Of his middle, when he touches the water, and when it is too late for a tap.</summary>
    private const float Touch = 1.5f;
    private const float Under = 0.9f;

    /// <summary>Seconds before he touches the water.</summary>
    private const float Shown = 1.5f;

    /// <summary>In the first runs time waits over so many.</summary>
    private const int Lessons = 2;

    /// <summary>Times that the water throws a character on without a tap, weakly.</summary>
    private const int Spared = 1;

    private const int Worth = 25;

    /// <summary>From here on he comes down on what leads up to the target: no tap is asked for.</summary>
    public float shore;

    private ClosingRings _rings = null!;
    private ParticleSystem _splash = null!;
    private readonly TapJudge _judge = new(Green);
    private TapTiming? _tapped;
    private int _skips;
    private int _missed;
    private float _tired;

    public static void Put(SceneBuilder s, SceneObject scenery, float shore)
    {
        var stone = s.Object("Skipping", scenery).Add<SkippingStone>();
        stone.shore = shore;
        stone._rings = ClosingRings.Put(s, scenery, 0.85f);
        TapHint.Put("tap_at_rings", TapHint.BelowRing);
        TapAnswer.Put(scenery);
        SlowLesson.AddTo(stone.Object, isNow: () => stone.IsNow, isDone: () => stone._skips >= Lessons, runs: 3);
        stone._splash = WaterLooks.Splash(s.Object("Splash", scenery));
    }

    /// <summary>A tap is a good one.</summary>
    public bool IsNow { get; private set; }

    protected override void FrameStep()
    {
        IsNow = false;
        if (
            NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: false }
            || Stuntman.Thrown is not { ragdollMainRigid: { } body } character
            || body.Velocity.Z < Slow
        )
        {
            _rings.Hide();
            return;
        }
        var at = body.Position;
        var speed = body.Velocity;
        var left = body.SecondsTo(Touch) - Ahead;
        if (at.Z + speed.Z * (left + Ahead) > shore && Math.Abs(at.X) < Springboard.Width / 2)
        {
            _rings.Hide();
            return;
        }
        if (_tapped is null && left < Shown && at.Y > Under)
        {
            IsNow = _judge.IsGreen(left);
            _rings.Show(at, left - _judge.Green, IsNow);
            TapHint.Await(left, IsNow);
            _tapped = _judge.Judge(left);
            if (_tapped is { } how)
                TapAnswer.Say(how);
        }
        else
        {
            _rings.Hide();
        }
        if (speed.Y >= 0 || at.Y + speed.Y * Time.Delta > (_tapped is null ? Under : Touch))
            return;
        if (_tapped is { } timing)
        {
            Skip(character, speed, timing);
        }
        else if (_missed++ < Spared)
        {
            TapAnswer.Say(TapTiming.Late);
            Skip(character, speed, TapTiming.Late);
        }
    }

    private void Skip(RagdollController character, Vector3 speed, TapTiming how)
    {
        _tapped = null;
        character.SetWholeRagdollVelocity(speed with { Y = Up, Z = speed.Z * (Kept[(int)how] - _tired) });
        _tired += how == TapTiming.Perfect ? LeastTiring : Tiring;
        var water = character.position with { Y = 0.35f };
        _splash.Transform.Position = water;
        _splash.Play();
        SfxManager.Instance?.PlaySound(ClipType.waterSplash);
        PointsManager.Instance?.ShowHitNotification(water + Vector3.UnitY, Worth * ++_skips, true);
    }
}
