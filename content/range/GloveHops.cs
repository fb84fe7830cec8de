namespace GameContent;

/// <summary>
/// Gloves on springs that hit a thrown character toward the villain when the player taps. The better the tap is timed, the higher and
/// faster he flies on. Even the weakest throw reaches the first glove.
/// </summary>
internal sealed class GloveHops : Component
{
    /// <summary>Distance from the start to the first glove, in metres.</summary>
    private const float FirstGlove = 10;

    /// <summary>Distance between two gloves, in metres.</summary>
    private const float GloveSpacing = 8.5f;

    /// <summary>The ring that shows when to tap is green for this many seconds before and after the best moment, on each level.</summary>
    private static readonly float[] GreenTimes = [0.2f, 0.14f, 0.12f];

    /// <summary>The ring around a glove appears this many seconds before the best moment to tap.</summary>
    private const float RingTime = 1;

    /// <summary>Minimum velocity after a glove's hit, in metres per second, for each <see cref="TapTiming"/>.</summary>
    private static readonly Vector3[] HitVelocities = [new(0, 4, 5), new(0, 4, 5), new(0, 8, 11), new(0, 8.6f, 13.5f)];

    /// <summary>A hit leaves the character at least this fraction of his forward speed.</summary>
    private const float MinKeptSpeed = 0.8f;

    /// <summary>
    /// A ring shrinks for at least this many seconds before the best moment to tap. With less time, players couldn't react before the ring
    /// is green.
    /// </summary>
    private const float MinRingTime = 0.6f;

    /// <summary>A glove still reaches a character this many seconds after he has passed it.</summary>
    private const float ReachTime = 0.4f;

    /// <summary>A player who taps up to this many seconds after a missed green ring is told that the tap was too late.</summary>
    private const float MissedTapTime = 0.8f;

    /// <summary>Smallest height of the character's middle at which a glove can hit him, in metres.</summary>
    private const float MinHeight = SpringGlove.BoxHeight - 0.8f;

    /// <summary>Largest height of the character's middle at which a glove can hit him, in metres.</summary>
    private const float MaxHeight = 11.5f;

    /// <summary>A character counts as hitting the villain if he arrives at most this many metres below the villain's middle.</summary>
    private const float HitTolerance = 2;

    /// <summary>In their first runs, players get slow motion at the right moment to tap, until they have hit this many gloves.</summary>
    private const int Lessons = 2;

    private const int Coins = 40;

    private SpringGlove[] _gloves = [];
    private TapJudge _judge = null!;
    private ClosingRings _rings = null!;
    private int _hits;

    /// <summary>Until this time, a player whose tap reaches no glove is told that the tap was too late.</summary>
    private double _lateTapsUntil;

    /// <summary>Index of the first glove that can still hit the character.</summary>
    private int _firstInReach;

    /// <summary>
    /// Index of the glove whose ring was shown last. The ring stays at this glove as long as the glove can reach the character.
    /// </summary>
    private int _lastShown = -1;

    /// <summary>Place of the villain: his distance along the course (X) and the height of his middle (Y), in metres.</summary>
    private Vector2 _villain;

    /// <summary>True if a tap in this frame would be well timed.</summary>
    public bool IsNow { get; private set; }

    /// <param name="end">Where the last glove may stand, in metres.</param>
    /// <param name="villain">Place of the villain: his distance along the course (X) and the height of his middle (Y), in metres.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float end, Vector2 villain)
    {
        var place = s.Object("GloveHops", scenery);
        var hops = place.Add<GloveHops>();
        hops._villain = villain;
        hops._judge = new(GreenTimes[LevelSelectController.CurrentLevelIndex]);
        hops._rings = ClosingRings.Put(s, scenery, 0.85f);
        var last = (int)MathF.Round((end - FirstGlove) / GloveSpacing);
        hops._gloves =
            [.. Enumerable.Range(0, last + 1).Select(i => SpringGlove.Put(s, scenery, Maths.Lerp(FirstGlove, end, i / (float)last)))];
        TapHint.Put("tap_at_rings", TapHint.LowHeight);
        TapAnswer.Put(scenery);
        SlowLesson.AddTo(place, isNow: () => hops.IsNow, isDone: () => hops._hits >= Lessons, runs: 3);
    }

    protected override void FrameStep()
    {
        IsNow = false;
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } character || body.Velocity.Z < 1 || NextFor(body) is not { } next)
        {
            HideRings();
            return;
        }
        var seconds = SecondsTo(_gloves[next], body);
        if (seconds > RingTime || !IsSeenToClose(next, seconds))
        {
            HideRings();
            return;
        }
        _lastShown = next;
        IsNow = _judge.IsGreen(seconds);
        if (IsNow)
            _lateTapsUntil = Time.Now + MissedTapTime;
        _rings.ShowBehind(body.Position, seconds - _judge.GreenTime, IsNow);
        TapHint.Await(seconds, IsNow);
        if (_judge.Judge(seconds) is { } timing)
            Strike(character, body, next, timing);
    }

    /// <summary>
    /// True if the player has enough time to see the ring around the glove shrink before the best moment to tap. Otherwise the glove is
    /// skipped.
    /// </summary>
    private bool IsSeenToClose(int glove, float seconds)
    {
        if (glove == _lastShown || seconds - _judge.GreenTime >= MinRingTime)
            return true;
        _firstInReach = glove + 1;
        return false;
    }

    /// <summary>Hides the rings. A player who taps now is told that it was too late.</summary>
    private void HideRings()
    {
        _rings.Hide();
        if (!PlayerInput.PointerDown || Time.Now >= _lateTapsUntil)
            return;
        _lateTapsUntil = 0;
        TapAnswer.Say(TapTiming.Late);
    }

    private static float SecondsTo(SpringGlove glove, Body body) => (glove.Transform.Position.Z - body.Position.Z) / body.Velocity.Z;

    /// <summary>
    /// Index of the glove that can hit the character next: the first one that he passes at the right height. Null if he flies to the
    /// villain, or passes no more gloves at that height.
    /// </summary>
    private int? NextFor(Body body)
    {
        if (body.HeightAt(_villain.X) > _villain.Y - HitTolerance)
            return null;
        if (_lastShown >= _firstInReach && HeightOver(_gloves[_lastShown], body, ReachTime) >= MinHeight)
            return _lastShown;
        for (var i = _firstInReach; i < _gloves.Length; i++)
            if (HeightOver(_gloves[i], body, 0) is >= MinHeight and < MaxHeight)
                return i;
        return null;
    }

    /// <summary>
    /// Height of the character above the ground when he passes the glove, in metres. Null if the glove can't reach him any
    /// more.
    /// </summary>
    /// <param name="late">For how many seconds the glove can still hit the character after he has passed it.</param>
    private static float? HeightOver(SpringGlove glove, Body body, float late)
    {
        var seconds = SecondsTo(glove, body);
        return glove.IsSpent || seconds < -late
            ? null
            : body.Position.Y + (body.Velocity.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds;
    }

    private void Strike(RagdollController character, Body body, int glove, TapTiming timing)
    {
        _hits++;
        _firstInReach = glove + 1;
        _lateTapsUntil = 0;
        TapAnswer.Say(timing);
        var at = body.Position;
        var hit = HitVelocities[(int)timing];
        var forward = Math.Max(hit.Z, body.Velocity.Z * MinKeptSpeed);
        // Limits the upward speed, so that the character doesn't fly over the villain.
        var seconds = (_villain.X - at.Z) / forward;
        var maxUp = (_villain.Y - at.Y) / seconds - PhysicsWorld.Gravity.Y / 2 * seconds;
        character.SetWholeRagdollVelocity(new Vector3(0, Math.Min(hit.Y, maxUp), forward));
        _gloves[glove].Strike(at);
        PointsManager.Instance?.ShowHitNotification(at, timing == TapTiming.Perfect ? 2 * Coins : Coins, true);
    }
}
