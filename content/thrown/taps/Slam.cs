namespace GameContent;

/// <summary>
/// Lets a tap slam a flying character down on the stairs, from which he bounces ahead. The nearer he was to his highest point
/// above the stairs, the farther he flies. A ring closes around him and turns green when it is time to tap.
/// </summary>
internal sealed class Slam : Component
{
    /// <summary>The character hits a step when it is this near to his middle, in metres.</summary>
    private const float HitDistance = 1;

    /// <summary>
    /// A ring only appears if the character will get this high above the stairs, in metres. A fall from lower down wouldn't make
    /// him bounce.
    /// </summary>
    private const float MinDropHeight = 2.6f;

    /// <summary>The character has to fly this far along the stairs, in metres, before the first ring can appear.</summary>
    private const float StairsStart = 5;

    /// <summary>Speed at which a tap slams the character down, in metres per second.</summary>
    private const float FallSpeed = 26;

    /// <summary>The fraction of the forward speed that is left while the character falls.</summary>
    private const float KeptWhileFalling = 0.45f;

    /// <summary>The ring is green up to this many seconds before and after the character's highest point.</summary>
    private const float GreenTime = 0.26f;

    /// <summary>The ring that shows when to tap appears this many seconds before the character's highest point.</summary>
    private const float RingTime = 1.1f;

    /// <summary>Minimum time that a ring takes to close, in seconds. Players couldn't react to a faster one.</summary>
    private const float MinRingTime = 0.15f;

    /// <summary>Time scale below which a crash is being shown in slow motion.</summary>
    private const float SlowTimeScale = 0.6f;

    private const int Coins = 12;

    /// <summary>Distance from the start to the first step of the stairs, in metres.</summary>
    private const float StepsStart = 2;

    /// <summary>Fraction of the forward speed that is left after a fall, for each <see cref="TapTiming"/>.</summary>
    private static readonly float[] KeptSpeed = [0.82f, 0.82f, 0.89f, 0.95f];

    /// <summary>Upward speed after a fall, for each <see cref="TapTiming"/>, in metres per second.</summary>
    private static readonly float[] BounceSpeed = [5.8f, 5.8f, 7.3f, 8.8f];

    /// <summary>
    /// Upward speed that a bounce loses for each earlier fall that wasn't perfectly timed, in metres per second. Otherwise the character
    /// could bounce on for ever.
    /// </summary>
    private const float BounceLoss = 0.7f;

    private static readonly int Ground = Layers.Mask("Default");

    // Height of the stairs above the ground, and where they end, in metres.
    private float _height;
    private float _stairsEnd;
    private readonly TapJudge _judge = new(GreenTime);
    private ClosingRings _rings = null!;
    private ParticleSystem _dust = null!;
    private SlowLesson _lesson = null!;
    private TapTiming? _fallTiming;
    private float _forwardSpeed;
    private int _slams;
    private int _imperfect;

    /// <summary>True if a ring has begun to close. The ring then stays until it has turned green.</summary>
    private bool _isOffered;

    public static void Put(SceneBuilder s, SceneObject scenery, float top, float end)
    {
        var slam = s.Object("Slam", scenery).Add<Slam>();
        slam._height = top;
        slam._stairsEnd = end;
        slam._rings = ClosingRings.Put(s, scenery, 0.85f);
        slam._dust = EffectLooks.Dust(s.Object("Dust", scenery), 30);
        TapHint.Put("tap_at_green_ring", TapHint.HeightBelowRing);
        TapAnswer.Put(scenery);
        slam._lesson = SlowLesson.AddTo(slam.Object, isNow: () => slam.IsNow, isDone: () => slam._fallTiming != null, runs: 5);
    }

    /// <summary>True while a tap would slam the character down at a good moment.</summary>
    public bool IsNow { get; private set; }

    protected override void FrameStep()
    {
        IsNow = false;
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } character || body.Position.Z < StairsStart)
        {
            _rings.Hide();
            return;
        }
        if (_fallTiming is { } fallTiming)
        {
            if (Casts.Ray(body.Position, -Vector3.UnitY, out _, HitDistance, Ground, triggers: false) || body.Velocity.Y > -FallSpeed / 2)
                Bounce(character, body, fallTiming);
            return;
        }
        var seconds = SecondsToTop(body);
        // No tap counts during the slow motion of a crash.
        if (
            seconds > RingTime
            || HeightAbove(body.Position) < HitDistance
            || !_lesson.IsSlow && Time.Scale < SlowTimeScale
            || FliesToTarget(body)
            || !_isOffered && !IsHighEnough(body, seconds)
        )
        {
            _isOffered = false;
            _rings.Hide();
            return;
        }
        _isOffered = true;
        IsNow = _judge.IsGreen(seconds);
        if (IsNow || seconds > 0)
            _rings.ShowBehind(body.Position, seconds - _judge.GreenTime, IsNow);
        else
            _rings.Hide();
        TapHint.Await(seconds, IsNow);
        if (_judge.Judge(seconds) is not { } timing)
            return;
        _fallTiming = timing;
        _forwardSpeed = body.Velocity.Z;
        _isOffered = false;
        _rings.Hide();
        TapAnswer.Say(timing);
        character.SetWholeRagdollVelocity(new Vector3(0, -FallSpeed, body.Velocity.Z * KeptWhileFalling));
        SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
    }

    private bool IsHighEnough(Body body, float seconds) =>
        seconds > _judge.GreenTime + MinRingTime
            && HeightAbove(body.Position + (body.Velocity + PhysicsWorld.Gravity * (seconds / 2)) * seconds) > MinDropHeight;

    private void Bounce(RagdollController character, Body body, TapTiming timing)
    {
        _fallTiming = null;
        character.SetWholeRagdollVelocity(
            new Vector3(0, BounceSpeed[(int)timing] - BounceLoss * _imperfect, _forwardSpeed * KeptSpeed[(int)timing])
        );
        if (timing != TapTiming.Perfect)
            _imperfect++;
        _dust.Transform.Position = body.Position;
        _dust.Play();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        PointsManager.Instance?.ShowHitNotification(body.Position, Coins * ((int)timing + ++_slams), true);
    }

    /// <summary>Whether the character will reach the target anyway. He then needs no slam.</summary>
    private static bool FliesToTarget(Body body) => SceneTarget.Ins.OrNone() is { } target && body.HeightAt(target.EndPos.Z) > 0;

    /// <summary>
    /// Time until the character is as high as possible above the stairs or the ground, in seconds. Negative after that moment. Over the
    /// stairs, this moment comes later than the top of his flight: at first, he falls more slowly than the stairs go down.
    /// </summary>
    private float SecondsToTop(Body body)
    {
        var up = body.Velocity.Y;
        var ahead = Math.Max(body.Velocity.Z, 1);
        var overStairs = up + _height / (_stairsEnd - StepsStart) * ahead;
        return Maths.Clamp((_stairsEnd - body.Position.Z) / ahead, up / -PhysicsWorld.Gravity.Y, overStairs / -PhysicsWorld.Gravity.Y);
    }

    private float HeightAbove(Vector3 at) => at.Y - _height * Maths.Clamp01(1 - (at.Z - StepsStart) / (_stairsEnd - StepsStart));
}
