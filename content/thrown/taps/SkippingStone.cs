namespace GameContent;

/// <summary>
/// Lets a character skip over the water like a flat stone: a tap just before he touches the water makes him bounce, until he is
/// too slow. A ring closes around him and turns green when it is time to tap.
/// </summary>
internal sealed class SkippingStone : Component
{
    /// <summary>The best moment for a tap is this long before the character touches the water, in seconds.</summary>
    private const float BestTime = 0.2f;

    /// <summary>A tap counts up to this long before and after the best moment, in seconds.</summary>
    private const float GreenTime = 0.3f;

    /// <summary>Minimum speed at which the character can skip over the water once more, in metres per second.</summary>
    private const float MinSpeed = 5;

    private const float BounceSpeed = 5.2f;

    /// <summary>The fraction of the speed that is left after a skip, for each <see cref="TapTiming"/>.</summary>
    private static readonly float[] KeptSpeed = [0.72f, 0.72f, 0.84f, 1];

    /// <summary>
    /// After each skip that isn't perfect, <see cref="KeptSpeed"/> is lowered by this value for all later skips. Weak throws therefore end
    /// soon.
    /// </summary>
    private const float SpeedLoss = 0.12f;

    /// <summary>The value of <see cref="SpeedLoss"/> for a perfect skip.</summary>
    private const float PerfectSpeedLoss = 0.03f;

    /// <summary>Height of the character's middle when he touches the water, in metres.</summary>
    private const float WaterHeight = 1.5f;

    /// <summary>Height of the character's middle below which a tap is too late, in metres.</summary>
    private const float TooLowHeight = 0.9f;

    /// <summary>The rings that show when to tap appear this many seconds before the character touches the water.</summary>
    private const float RingTime = 1.5f;

    /// <summary>In each of the first runs, time slows down until the character has skipped this many times.</summary>
    private const int Lessons = 2;

    /// <summary>How many times the character skips over the water without a tap. These skips are weak.</summary>
    private const int FreeSkips = 1;

    private const int CoinsPerSkip = 25;

    /// <summary>
    /// Z coordinate at which the ramp up to the target begins. Beyond this point, the character lands on the ramp and needs no tap.
    /// </summary>
    public float shore;

    private ClosingRings _rings = null!;
    private ParticleSystem _splash = null!;
    private readonly TapJudge _judge = new(GreenTime);
    private TapTiming? _tapped;
    private int _skips;
    private int _misses;
    private float _lostSpeed;

    public static void Put(SceneBuilder s, SceneObject scenery, float shore)
    {
        var stone = s.Object("Skipping", scenery).Add<SkippingStone>();
        stone.shore = shore;
        stone._rings = ClosingRings.Put(s, scenery, 0.85f);
        TapHint.Put("tap_at_rings", TapHint.HeightBelowRing);
        TapAnswer.Put(scenery);
        SlowLesson.AddTo(stone.Object, isNow: () => stone.IsNow, isDone: () => stone._skips >= Lessons, runs: 3);
        stone._splash = WaterLooks.Splash(s.Object("Splash", scenery));
    }

    /// <summary>True while a tap would make the character skip over the water.</summary>
    public bool IsNow { get; private set; }

    protected override void FrameStep()
    {
        IsNow = false;
        if (
            NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: false }
            || Stuntman.Thrown is not { ragdollMainRigid: { } body } character
            || body.Velocity.Z < MinSpeed
        )
        {
            _rings.Hide();
            return;
        }
        var position = body.Position;
        var speed = body.Velocity;
        var seconds = body.SecondsTo(WaterHeight) - BestTime;
        if (position.Z + speed.Z * (seconds + BestTime) > shore && Math.Abs(position.X) < Springboard.Width / 2)
        {
            _rings.Hide();
            return;
        }
        if (_tapped is null && seconds < RingTime && position.Y > TooLowHeight)
        {
            IsNow = _judge.IsGreen(seconds);
            _rings.ShowBehind(position, seconds - _judge.GreenTime, IsNow);
            TapHint.Await(seconds, IsNow);
            _tapped = _judge.Judge(seconds);
            if (_tapped is { } newTiming)
                TapAnswer.Say(newTiming);
        }
        else
        {
            _rings.Hide();
        }
        if (speed.Y >= 0 || position.Y + speed.Y * Time.Delta > (_tapped is null ? TooLowHeight : WaterHeight))
            return;
        if (_tapped is { } timing)
        {
            Skip(character, speed, timing);
        }
        else if (_misses++ < FreeSkips)
        {
            TapAnswer.Say(TapTiming.Late);
            Skip(character, speed, TapTiming.Late);
        }
    }

    private void Skip(RagdollController character, Vector3 speed, TapTiming timing)
    {
        _tapped = null;
        character.SetWholeRagdollVelocity(speed with { Y = BounceSpeed, Z = speed.Z * (KeptSpeed[(int)timing] - _lostSpeed) });
        _lostSpeed += timing == TapTiming.Perfect ? PerfectSpeedLoss : SpeedLoss;
        var water = character.position with { Y = 0.35f };
        _splash.Transform.Position = water;
        _splash.Play();
        SfxManager.Instance?.PlaySound(ClipType.waterSplash);
        PointsManager.Instance?.ShowHitNotification(water + Vector3.UnitY, CoinsPerSkip * ++_skips, true);
    }
}
