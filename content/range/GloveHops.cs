namespace GameContent;

/// <summary>
/// Gloves on springs that bounce a thrown character toward the villain. After a well-timed tap he flies on faster, and after a perfectly
/// timed tap he even skips a glove. After a slightly mistimed tap he flies low to the next glove and doesn't get faster. Even the weakest
/// throw reaches the first glove.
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

    /// <summary>The longest flight between two gloves on each level, in seconds.</summary>
    private static readonly float[] MaxHopTimes = [1.2f, 1.1f, 1];

    /// <summary>After a well-timed tap, the glove's hit multiplies the character's forward speed by this.</summary>
    private const float SpeedGain = 1.25f;

    /// <summary>Maximum forward speed, in metres per second.</summary>
    private const float MaxSpeed = 20;

    /// <summary>
    /// A ring shrinks for at least this many seconds before the best moment to tap. With less time, players couldn't react before the ring
    /// is green.
    /// </summary>
    private const float MinRingTime = 0.6f;

    /// <summary>
    /// After a badly timed tap, the next ring shrinks for at least this many real seconds. The player needs a moment to recover from the
    /// mistake.
    /// </summary>
    private const float RecoveryTime = 0.8f;

    /// <summary>
    /// A tap within this time after a ring still belongs to that ring and doesn't count for the next one. In real seconds.
    /// </summary>
    private const float LateTapTime = 0.3f;

    /// <summary>
    /// Usually, a glove hits the character only if the player taps in time. From the level with this index on, the first glove for which
    /// the player doesn't tap in time still hits him. In these levels, he passes the gloves so quickly that players easily miss one.
    /// </summary>
    private const int FirstLenientLevel = 2;

    /// <summary>A fallen character slides on for this many seconds at his forward speed.</summary>
    private const float SlideTime = 0.7f;

    /// <summary>A glove still reaches a character this many seconds after he has passed it.</summary>
    private const float ReachTime = 0.4f;

    /// <summary>A player who taps up to this many seconds after a missed green ring is told that the tap was too late.</summary>
    private const float MissedTapTime = 0.8f;

    /// <summary>Smallest height of the character's middle at which a glove can hit him, in metres.</summary>
    private const float MinHeight = SpringGlove.BoxHeight - 0.8f;

    /// <summary>Largest height of the character's middle at which a glove can hit him, in metres.</summary>
    private const float MaxHeight = 11.5f;

    /// <summary>Height of the character's middle when a hit has brought him to the next glove, in metres.</summary>
    private const float ArrivalHeight = SpringGlove.BoxHeight + 3.2f;

    /// <summary>
    /// Largest height of the character's middle at which the last glove can hit him, in metres. The last glove reaches higher than the
    /// others, because he has no later chance to be hit.
    /// </summary>
    private const float MaxHeightAtLast = 22;

    /// <summary>A character counts as hitting the villain if he arrives at most this many metres below the villain's middle.</summary>
    private const float HitTolerance = 2;

    /// <summary>In their first runs, players get slow motion at the right moment to tap, until they have hit this many gloves.</summary>
    private const int Lessons = 2;

    /// <summary>Distance that a badly timed hit carries the character, in metres. It is never enough to reach the next glove.</summary>
    private const float GrazeDistance = 6;

    /// <summary>How long a badly timed hit carries the character, in seconds.</summary>
    private const float GrazeTime = 0.8f;

    /// <summary>
    /// A character who is fast enough to fly farther than <see cref="GrazeDistance"/> keeps his speed after a badly timed hit. The hit only
    /// adds this upward speed, in metres per second.
    /// </summary>
    private const float GrazeLift = 0.2f;

    private const int Coins = 40;

    /// <summary>After a slightly mistimed tap the character arrives this much lower at the next glove, in metres.</summary>
    private const float HeightLoss = 1.6f;

    private SpringGlove[] _gloves = [];
    private TapJudge _judge = null!;
    private ClosingRings _rings = null!;
    private int _hits;
    private bool _hasBeenSpared;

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

    // In real time: when a ring was last visible, and until when taps still count for the previous ring.
    private double _lastSeenAt;
    private double _ignoresTapsUntil;

    /// <summary>True if the current ring follows a badly timed tap.</summary>
    private bool _isSecondChance;

    /// <summary>True if a tap in this frame would be well timed.</summary>
    public bool IsNow { get; private set; }

    /// <summary>
    /// A flight from one glove to the next takes at least this long, in seconds. During the flight, a ring shrinks to show when to tap, and
    /// the player needs time to react to it.
    /// </summary>
    private float MinHopTime => Math.Max(0.85f, MinRingTime + _judge.GreenTime + 0.1f);

    /// <summary>The ring is visible for this many seconds before the best moment.</summary>
    private float TimeInSight => _isSecondChance ? Math.Max(RingTime, MinRecovery) : RingTime;

    /// <summary>The shortest flight after a badly timed tap, in seconds.</summary>
    private float MinRecovery => RecoveryTime * Time.Scale + _judge.GreenTime + 0.1f;

    private static float MaxHopTime => MaxHopTimes[LevelSelectController.CurrentLevelIndex];

    /// <param name="end">Where the last glove may stand, in metres.</param>
    /// <param name="villain">Place of the villain: his distance along the course (X) and the height of his middle (Y), in metres.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float end, Vector2 villain)
    {
        var place = s.Object("GloveHops", scenery);
        var hops = place.Add<GloveHops>();
        hops._villain = villain;
        hops._hasBeenSpared = LevelSelectController.CurrentLevelIndex < FirstLenientLevel;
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
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } character || body.Velocity.Z < 1)
        {
            HideRings();
            return;
        }
        if (!_hasBeenSpared && IsMissed(body))
        {
            Shove(character, body, _lastShown);
            return;
        }
        if (NextFor(body) is not { } next)
        {
            HideRings();
            return;
        }
        var seconds = SecondsTo(_gloves[next], body);
        if (seconds > TimeInSight || !IsSeenToClose(next, seconds))
        {
            HideRings();
            return;
        }
        if (next != _lastShown)
            _ignoresTapsUntil = _lastSeenAt + LateTapTime;
        _lastShown = next;
        _lastSeenAt = Time.RealNow;
        IsNow = _judge.IsGreen(seconds);
        if (IsNow)
            _lateTapsUntil = Time.Now + MissedTapTime;
        _rings.ShowBehind(body.Position, seconds - _judge.GreenTime, IsNow);
        TapHint.Await(seconds, IsNow);
        if (Time.RealNow >= _ignoresTapsUntil && _judge.Judge(seconds) is { } timing)
            Strike(character, body, next, timing, _judge.IsClose(seconds));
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

    /// <summary>
    /// True if the player didn't tap in time for the glove whose ring was shown most recently, and it isn't the last glove.
    /// </summary>
    private bool IsMissed(Body body) =>
        _lastShown >= _firstInReach && _lastShown < _gloves.Length - 1 && SecondsTo(_gloves[_lastShown], body) is < 0 and var seconds
        && (!_judge.IsClose(seconds) || HeightOver(_gloves[_lastShown], body, ReachTime) < MinHeight);

    private void Shove(RagdollController character, Body body, int glove)
    {
        _hasBeenSpared = true;
        _lateTapsUntil = 0;
        TapAnswer.Say(TapTiming.Late);
        var at = body.Position;
        character.SetWholeRagdollVelocity(Stumble(glove + 1, body));
        _gloves[glove].Strike(at);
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
    /// Index of the glove that should hit the character next: the first one that he passes at the right height. If he is too high above all
    /// of them, it is the last glove that he passes before he lands. Null if he flies to the villain or over the last glove.
    /// </summary>
    private int? NextFor(Body body)
    {
        if (body.HeightAt(_villain.X) > _villain.Y - HitTolerance)
            return null;
        if (_lastShown >= _firstInReach && HeightOver(_gloves[_lastShown], body, ReachTime) >= MinHeight)
            return _lastShown;
        int? last = null;
        for (var i = _firstInReach; i < _gloves.Length; i++)
        {
            if (HeightOver(_gloves[i], body, 0) is not { } high || high < MinHeight)
                continue;
            if (high < (i == _gloves.Length - 1 ? MaxHeightAtLast : MaxHeight))
                return i;
            last = i;
        }
        return last == _gloves.Length - 1 ? null : last;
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

    private void Strike(RagdollController character, Body body, int glove, TapTiming timing, bool isClose)
    {
        _hits++;
        _isSecondChance = false;
        _firstInReach = glove + 1;
        _lateTapsUntil = 0;
        TapAnswer.Say(timing);
        var at = body.Position;
        character.SetWholeRagdollVelocity(
            timing >= TapTiming.Great ? SpeedTo(NextFrom(glove, body) + (timing == TapTiming.Perfect ? 1 : 0), body)
            : isClose && glove < _gloves.Length - 1 ? Stumble(glove + 1, body)
            : Graze(body));
        _gloves[glove].Strike(at);
        PointsManager.Instance?.ShowHitNotification(at, timing == TapTiming.Perfect ? 2 * Coins : Coins, true);
    }

    /// <summary>
    /// Index of the next glove that is far enough away. Before the character reaches a glove, a ring closes around him to show when to tap.
    /// Even at the higher speed after a hit, there must be enough time for this.
    /// </summary>
    private int NextFrom(int glove, Body body)
    {
        do
            glove++;
        while (glove < _gloves.Length && _gloves[glove].Transform.Position.Z - body.Position.Z < SpeedGain * body.Velocity.Z * MinHopTime);
        return glove;
    }

    /// <summary>Speed that takes the character to a glove.</summary>
    /// <param name="glove">Index of the glove. An index equal to the number of gloves means the villain.</param>
    private Vector3 SpeedTo(int glove, Body body)
    {
        _firstInReach = glove;
        var to = glove < _gloves.Length ? new Vector2(_gloves[glove].Transform.Position.Z, ArrivalHeight) : _villain;
        var distance = to.X - body.Position.Z;
        return Throw(body.Position, to, distance / Math.Min(Math.Max(distance / MaxHopTime, SpeedGain * body.Velocity.Z), MaxSpeed));
    }

    /// <summary>Velocity after a badly timed tap: the character flies low to the next glove and doesn't get faster.</summary>
    private Vector3 Stumble(int glove, Body body)
    {
        _firstInReach = glove;
        _isSecondChance = true;
        var to = new Vector2(_gloves[glove].Transform.Position.Z, ArrivalHeight - HeightLoss);
        return Throw(body.Position, to, Math.Max((to.X - body.Position.Z) / body.Velocity.Z, MinRecovery));
    }

    private static Vector3 Graze(Body body) =>
        body.Velocity.Z * (body.SecondsTo(0) + SlideTime) > GrazeDistance * (1 + SlideTime / GrazeTime)
            ? body.Velocity + GrazeLift * Vector3.UnitY
            : Throw(body.Position, new Vector2(body.Position.Z + GrazeDistance, 0), Math.Max(body.SecondsTo(0), GrazeTime));

    /// <summary>The speed that takes the character to the given point, in the middle of the course, in the given time.</summary>
    private static Vector3 Throw(Vector3 from, Vector2 to, float seconds) =>
        new Vector3(-from.X, to.Y - from.Y, to.X - from.Z) / seconds - PhysicsWorld.Gravity * (seconds / 2);
}
