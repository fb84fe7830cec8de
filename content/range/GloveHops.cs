namespace GameContent;

/// <summary>
/// Gloves on springs lead to the villain. Whoever taps while the one who was thrown is over one has it strike him on to the
/// next, and the last one to the villain; who does so perfectly flies high over one, and who is a moment
/// too early or too late comes low to the very next. Even the weakest throw comes to the first; a strong one flies over it to another.
/// </summary>
internal sealed class GloveHops : Component
{
    /// <summary>Metres from where he is thrown to the first, and from each to the next.</summary>
    private const float First = 10;
    private const float Pitch = 8.5f;

    /// <summary>Seconds before and behind the middle in which the ring is green, on each level.</summary>
    private static readonly float[] Windows = [0.2f, 0.14f, 0.12f];

    /// <summary>Seconds before it.</summary>
    private const float Shown = 1;

    /// <summary>Seconds from one to another at most, on each level.</summary>
    private static readonly float[] Hops = [1.2f, 1.1f, 1];

    /// <summary>Of his speed ahead, after a good blow: each is felt, and leads far beyond where he would have come down.</summary>
    private const float Faster = 1.25f;

    /// <summary>Metres a second: long hops take longer.</summary>
    private const float Fastest = 20;

    /// <summary>Seconds for which a ring is seen to close at least: nobody could tap in time for one that is green at once.</summary>
    private const float Closes = 0.6f;

    /// <summary>The same after one that went wrong, by the player's clock: he has to get over that first.</summary>
    private const float Recovers = 0.8f;

    /// <summary>
    /// Seconds by the player's clock after a ring in which a tap was still meant for it, and does not count for the next.
    /// </summary>
    private const float Echo = 0.3f;

    /// <summary>The level on which they follow each other so fast that the first one which is missed shoves him on to the next.</summary>
    private const int Sparing = 2;

    /// <summary>Seconds of his own speed ahead for which he slides after a fall.</summary>
    private const float Slides = 0.7f;

    /// <summary>Seconds behind it in which it still reaches him.</summary>
    private const float Late = 0.4f;

    /// <summary>Seconds after a good moment in which a tap was still meant for it.</summary>
    private const float Regret = 0.8f;

    // Metres above the ground: of who can be struck, and where he comes to the next.
    private const float Low = SpringGlove.BoxHeight - 0.8f;
    private const float High = 11.5f;
    private const float Next = SpringGlove.BoxHeight + 3.2f;

    /// <summary>Of who can be struck by the last one: behind it nothing helps him any more.</summary>
    private const float Highest = 22;

    /// <summary>Metres below the villain's middle at which he is still hit.</summary>
    private const float Missing = 2;

    /// <summary>In the first run of all time waits over so many.</summary>
    private const int Lessons = 2;

    // Metres that a blow at the wrong time leads at least, and in how many seconds: never to the next glove. Who would come as
    // far by himself is only lifted a little, in metres a second.
    private const float Grazed = 6;
    private const float Brief = 0.8f;
    private const float Lifted = 0.2f;

    private const int Worth = 40;

    /// <summary>Metres that who was struck at almost the right time comes lower to the next glove.</summary>
    private const float Lower = 1.6f;

    private SpringGlove[] _gloves = [];
    private TapJudge _judge = null!;
    private ClosingRings _rings = null!;
    private int _struck;
    private bool _isSpared;

    /// <summary>Until then a tap that reaches no glove comes too late for the last one.</summary>
    private double _missedUntil;

    /// <summary>The first that he was not thrown over.</summary>
    private int _first;

    /// <summary>The one that the rings were last shown for: they stay with it for as long as it reaches him.</summary>
    private int _shown = -1;

    /// <summary>Metres to the villain, and of his middle above the ground.</summary>
    private Vector2 _villain;

    // By the player's clock: when a ring was last in sight, and until when taps belong to the one before it.
    private double _seen;
    private double _echoes;

    /// <summary>The ring comes after one that went wrong.</summary>
    private bool _isSecondChance;

    /// <summary>A tap is a good one.</summary>
    public bool IsNow { get; private set; }

    /// <summary>Seconds to the next one at least: a little more than its ring needs, or the first frame would take that from it.</summary>
    private float Shortest => Math.Max(0.85f, Closes + _judge.GreenTime + 0.1f);

    /// <summary>Seconds before its middle from which the ring is there.</summary>
    private float InSight => _isSecondChance ? Math.Max(Shown, Recovering) : Shown;

    /// <summary>Seconds to the next one after one that went wrong.</summary>
    private float Recovering => Recovers * Time.Scale + _judge.GreenTime + 0.1f;

    private static float Hop => Hops[LevelSelectController.CurrentLevelIndex];

    /// <param name="end">Metres, to where the last one may stand.</param>
    /// <param name="villain">See there.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float end, Vector2 villain)
    {
        var place = s.Object("GloveHops", scenery);
        var hops = place.Add<GloveHops>();
        hops._villain = villain;
        hops._isSpared = LevelSelectController.CurrentLevelIndex < Sparing;
        hops._judge = new(Windows[LevelSelectController.CurrentLevelIndex]);
        hops._rings = ClosingRings.Put(s, scenery, 0.85f);
        var last = (int)MathF.Round((end - First) / Pitch);
        hops._gloves = [.. Enumerable.Range(0, last + 1).Select(i => SpringGlove.Put(s, scenery, Maths.Lerp(First, end, i / (float)last)))];
        TapHint.Put("tap_at_rings", TapHint.LowHeight);
        TapAnswer.Put(scenery);
        SlowLesson.AddTo(place, isNow: () => hops.IsNow, isDone: () => hops._struck >= Lessons, runs: 3);
    }

    protected override void FrameStep()
    {
        IsNow = false;
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } character || body.Velocity.Z < 1)
        {
            Miss();
            return;
        }
        if (!_isSpared && IsMissed(body))
        {
            Shove(character, body, _shown);
            return;
        }
        if (NextFor(body) is not { } next)
        {
            Miss();
            return;
        }
        var left = SecondsTo(_gloves[next], body);
        if (left > InSight || !IsSeenToClose(next, left))
        {
            Miss();
            return;
        }
        if (next != _shown)
            _echoes = _seen + Echo;
        _shown = next;
        _seen = Time.RealNow;
        IsNow = _judge.IsGreen(left);
        if (IsNow)
            _missedUntil = Time.Now + Regret;
        _rings.ShowBehind(body.Position, left - _judge.GreenTime, IsNow);
        TapHint.Await(left, IsNow);
        if (Time.RealNow >= _echoes && _judge.Judge(left) is { } how)
            Strike(character, body, next, how, _judge.IsClose(left));
    }

    /// <summary>One that comes too soon after another is left out.</summary>
    private bool IsSeenToClose(int glove, float left)
    {
        if (glove == _shown || left - _judge.GreenTime >= Closes)
            return true;
        _first = glove + 1;
        return false;
    }

    /// <summary>Nobody has tapped for the ring that was shown last, and another one follows.</summary>
    private bool IsMissed(Body body) =>
        _shown >= _first && _shown < _gloves.Length - 1 && SecondsTo(_gloves[_shown], body) is < 0 and var left
        && (!_judge.IsClose(left) || HeightOver(_gloves[_shown], body, Late) < Low);

    private void Shove(RagdollController character, Body body, int glove)
    {
        _isSpared = true;
        _missedUntil = 0;
        TapAnswer.Say(TapTiming.Late);
        var at = body.Position;
        character.SetWholeRagdollVelocity(Stumble(glove + 1, body));
        _gloves[glove].Strike(at);
    }

    /// <summary>There is nothing to tap for; who still does so is told why nothing happens.</summary>
    private void Miss()
    {
        _rings.Hide();
        if (!PlayerInput.PointerDown || Time.Now >= _missedUntil)
            return;
        _missedUntil = 0;
        TapAnswer.Say(TapTiming.Late);
    }

    private static float SecondsTo(SpringGlove glove, Body body) => (glove.Transform.Position.Z - body.Position.Z) / body.Velocity.Z;

    /// <summary>The first that he comes down to, or the last that he comes over at all; none for who flies to the villain.</summary>
    private int? NextFor(Body body)
    {
        if (body.HeightAt(_villain.X) > _villain.Y - Missing)
            return null;
        if (_shown >= _first && HeightOver(_gloves[_shown], body, Late) >= Low)
            return _shown;
        int? last = null;
        for (var i = _first; i < _gloves.Length; i++)
        {
            if (HeightOver(_gloves[i], body, 0) is not { } high || high < Low)
                continue;
            if (high < (i == _gloves.Length - 1 ? Highest : High))
                return i;
            last = i;
        }
        return last == _gloves.Length - 1 ? null : last;
    }

    /// <summary>Metres above the ground; none where it strikes no more.</summary>
    /// <param name="late">Seconds behind it in which it still does.</param>
    private static float? HeightOver(SpringGlove glove, Body body, float late)
    {
        var left = SecondsTo(glove, body);
        return glove.IsSpent || left < -late ? null : body.Position.Y + (body.Velocity.Y + PhysicsWorld.Gravity.Y / 2 * left) * left;
    }

    private void Strike(RagdollController character, Body body, int glove, TapTiming how, bool isClose)
    {
        _struck++;
        _isSecondChance = false;
        _first = glove + 1;
        _missedUntil = 0;
        TapAnswer.Say(how);
        var at = body.Position;
        character.SetWholeRagdollVelocity(
            how >= TapTiming.Great ? SpeedTo(NextFrom(glove, body) + (how == TapTiming.Perfect ? 1 : 0), body)
            : isClose && glove < _gloves.Length - 1 ? Stumble(glove + 1, body)
            : Graze(body));
        _gloves[glove].Strike(at);
        PointsManager.Instance?.ShowHitNotification(at, how == TapTiming.Perfect ? 2 * Worth : Worth, true);
    }

    /// <summary>The first that is far enough for him to come there faster than he is.</summary>
    private int NextFrom(int glove, Body body)
    {
        do
            glove++;
        while (glove < _gloves.Length && _gloves[glove].Transform.Position.Z - body.Position.Z < Faster * body.Velocity.Z * Shortest);
        return glove;
    }

    /// <param name="glove">Behind the last one is the villain.</param>
    private Vector3 SpeedTo(int glove, Body body)
    {
        _first = glove;
        var to = glove < _gloves.Length ? new Vector2(_gloves[glove].Transform.Position.Z, Next) : _villain;
        var way = to.X - body.Position.Z;
        return Throw(body.Position, to, way / Math.Min(Math.Max(way / Hop, Faster * body.Velocity.Z), Fastest));
    }

    /// <summary>Low to the very next one, and no faster than he was.</summary>
    private Vector3 Stumble(int glove, Body body)
    {
        _first = glove;
        _isSecondChance = true;
        var to = new Vector2(_gloves[glove].Transform.Position.Z, Next - Lower);
        return Throw(body.Position, to, Math.Max((to.X - body.Position.Z) / body.Velocity.Z, Recovering));
    }

    private static Vector3 Graze(Body body) =>
        body.Velocity.Z * (body.SecondsTo(0) + Slides) > Grazed * (1 + Slides / Brief)
            ? body.Velocity + Lifted * Vector3.UnitY
            : Throw(body.Position, new Vector2(body.Position.Z + Grazed, 0), Math.Max(body.SecondsTo(0), Brief));

    /// <summary>The speed that leads there, in the middle, in so many seconds.</summary>
    private static Vector3 Throw(Vector3 from, Vector2 to, float seconds) =>
        new Vector3(-from.X, to.Y - from.Y, to.X - from.Z) / seconds - PhysicsWorld.Gravity * (seconds / 2);
}
