namespace GameContent;

/// <summary>
/// A tap throws whoever is in the air down on the stairs. The nearer he was to his highest place above them, the farther
/// they throw him on: a ring closes around him until then, and is green.
/// </summary>
internal sealed class Slam : Component
{
    /// <summary>Metres from his middle to a step that he strikes.</summary>
    private const float Near = 1;

    /// <summary>Metres that he gets above the stairs at least where a ring is shown: a fall from lower would not throw him on.</summary>
    private const float Lowest = 2.6f;

    /// <summary>Where the stairs begin: before that he has only just been struck.</summary>
    private const float Edge = 5;

    // Metres a second, and the share of his speed ahead that is left on the way down.
    private const float Fall = 26;
    private const float Steep = 0.45f;

    /// <summary>Seconds before and after the highest place in which the ring is green.</summary>
    private const float Green = 0.26f;

    /// <summary>Seconds before he is highest in which it is seen to close.</summary>
    private const float Shown = 1.1f;

    /// <summary>Seconds for which it is seen to close at least: nobody could tap in time for one that is green at once.</summary>
    private const float Closes = 0.15f;

    /// <summary>Of the usual pace of time.</summary>
    private const float SlowMotion = 0.6f;

    private const int Worth = 12;

    /// <summary>Metres.</summary>
    private const float From = 2;

    // By how well the tap was timed: the share of his speed ahead that is left, and metres a second upward.
    private static readonly float[] Kept = [0.82f, 0.82f, 0.89f, 0.95f];
    private static readonly float[] Up = [5.8f, 5.8f, 7.3f, 8.8f];

    /// <summary>
    /// Metres a second upward that each fall takes from the next ones, unless it was timed perfectly: nobody hops on for ever.
    /// </summary>
    private const float Tiring = 0.7f;

    private static readonly int Ground = Layers.Mask("Default");

    /// <summary>Of the stairs, which begin a little behind his feet and end on the ground.</summary>
    private float _top;
    private float _end;
    private readonly TapJudge _judge = new(Green);
    private ClosingRings _rings = null!;
    private ParticleSystem _dust = null!;
    private SlowLesson _lesson = null!;
    private TapTiming? _falls;
    private float _speed;
    private int _slams;
    private int _worse;

    /// <summary>A ring that has begun to close goes on until it was green.</summary>
    private bool _isOffered;

    public static void Put(SceneBuilder s, SceneObject scenery, float top, float end)
    {
        var slam = s.Object("Slam", scenery).Add<Slam>();
        slam._top = top;
        slam._end = end;
        slam._rings = ClosingRings.Put(s, scenery, 0.85f);
        slam._dust = EffectLooks.Dust(s.Object("Dust", scenery), 30);
        TapHint.Put("tap_at_green_ring", TapHint.BelowRing);
        TapAnswer.Put(scenery);
        slam._lesson = SlowLesson.AddTo(slam.Object, isNow: () => slam.IsNow, isDone: () => slam._falls != null, runs: 5);
    }

    /// <summary>A tap is a good one.</summary>
    public bool IsNow { get; private set; }

    protected override void FrameStep()
    {
        IsNow = false;
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } character || body.Position.Z < Edge)
        {
            _rings.Hide();
            return;
        }
        if (_falls is { } timing)
        {
            if (Casts.Ray(body.Position, -Vector3.UnitY, out _, Near, Ground, triggers: false) || body.Velocity.Y > -Fall / 2)
                Strike(character, body, timing);
            return;
        }
        var left = SecondsToTop(body);
        // While a crash is shown slowly nothing is to be done.
        if (
            left > Shown
            || HeightOver(body.Position) < Near
            || !_lesson.IsSlow && Time.Scale < SlowMotion
            || FliesToTarget(body)
            || !_isOffered && !IsWorthIt(body, left)
        )
        {
            _isOffered = false;
            _rings.Hide();
            return;
        }
        _isOffered = true;
        IsNow = _judge.IsGreen(left);
        if (IsNow || left > 0)
            _rings.Show(body.Position, left - _judge.Green, IsNow);
        else
            _rings.Hide();
        TapHint.Await(left, IsNow);
        if (_judge.Judge(left) is not { } how)
            return;
        _falls = how;
        _speed = body.Velocity.Z;
        _isOffered = false;
        _rings.Hide();
        TapAnswer.Say(how);
        character.SetWholeRagdollVelocity(new Vector3(0, -Fall, body.Velocity.Z * Steep));
        SfxManager.Instance?.PlaySound(ClipType.boostStartWingsuit);
    }

    private bool IsWorthIt(Body body, float left) =>
        left > _judge.Green + Closes && HeightOver(body.Position + (body.Velocity + PhysicsWorld.Gravity * (left / 2)) * left) > Lowest;

    private void Strike(RagdollController character, Body body, TapTiming how)
    {
        _falls = null;
        character.SetWholeRagdollVelocity(new Vector3(0, Up[(int)how] - Tiring * _worse, _speed * Kept[(int)how]));
        if (how != TapTiming.Perfect)
            _worse++;
        _dust.Transform.Position = body.Position;
        _dust.Play();
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        PointsManager.Instance?.ShowHitNotification(body.Position, Worth * ((int)how + ++_slams), true);
    }

    /// <summary>Nothing is better than that.</summary>
    private static bool FliesToTarget(Body body) => SceneTarget.Ins.OrNone() is { } target && body.HeightAt(target.EndPos.Z) > 0;

    /// <summary>
    /// Until he is as high above what lies below him as he gets; less than 0: he was. Over the last step that is where the stairs
    /// no longer fall away below him.
    /// </summary>
    private float SecondsToTop(Body body)
    {
        var up = body.Velocity.Y;
        var ahead = Math.Max(body.Velocity.Z, 1);
        var overStairs = up + _top / (_end - From) * ahead;
        return Maths.Clamp((_end - body.Position.Z) / ahead, up / -PhysicsWorld.Gravity.Y, overStairs / -PhysicsWorld.Gravity.Y);
    }

    private float HeightOver(Vector3 at) => at.Y - _top * Maths.Clamp01(1 - (at.Z - From) / (_end - From));
}
