namespace GameContent;

/// <summary>
/// Gloves on springs lead to the villain. Whoever taps while the one who was thrown is over one has it strike him on to the
/// next, and the last one to the villain. Even the weakest throw comes to the first; a strong one flies high over it to another.
/// </summary>
internal sealed class GloveHops : Component
{
    /// <summary>Metres from where he is thrown to the first, and from each to the next.</summary>
    private const float First = 12, Pitch = 9;

    /// <summary>Seconds before and behind the middle in which the ring is green, on each level.</summary>
    private static readonly float[] Windows = [0.2f, 0.14f, 0.12f];

    /// <summary>Seconds before it.</summary>
    private const float Shown = 1;

    /// <summary>Seconds from one to the next, on each level.</summary>
    private static readonly float[] Hops = [1.2f, 1.1f, 1];

    /// <summary>Metres a second: the last hop is longer.</summary>
    private const float Fastest = 13;

    /// <summary>Seconds behind it in which it still reaches him.</summary>
    private const float Late = 0.4f;

    // Metres above the ground: of who can be struck, and where he comes to the next.
    private const float Low = SpringGlove.BoxHeight - 0.8f, High = 11.5f;
    private const float Next = SpringGlove.BoxHeight + 3.2f;

    /// <summary>Of who can be struck by the last one: behind it nothing helps him any more.</summary>
    private const float Highest = 22;

    /// <summary>Metres below the villain's middle at which he is still hit.</summary>
    private const float Missing = 2;

    /// <summary>In the first run of all time waits over so many.</summary>
    private const int Lessons = 2;

    // The share of a good blow in one at the wrong time: enough for the next glove, but from the last one not for the villain.
    private const float Weak = 0.86f, Short = 0.7f;

    private const int Worth = 40;

    private SpringGlove[] _gloves = [];
    private TapJudge _judge = null!;
    private ClosingRings _rings = null!;
    private int _struck;

    /// <summary>Metres to the villain, and of his middle above the ground.</summary>
    private Vector2 _villain;

    /// <summary>A tap is a good one.</summary>
    public bool IsNow { get; private set; }

    /// <param name="end">Metres, to where the last one may stand.</param>
    /// <param name="villain">See there.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float end, Vector2 villain)
    {
        var place = s.Object("GloveHops", scenery);
        var hops = place.Add<GloveHops>();
        hops._villain = villain;
        hops._judge = new(Windows[LevelSelectController.CurrentLevelIndex]);
        hops._rings = ClosingRings.Put(s, scenery, 1.05f);
        var last = (int)MathF.Round((end - First) / Pitch);
        hops._gloves = [.. Enumerable.Range(0, last + 1).Select(i => SpringGlove.Put(s, scenery, Maths.Lerp(First, end, i / (float)last)))];
        TapHint.Put("tap_at_rings");
        TapAnswer.Put(scenery);
        SlowLesson.AddTo(place, isNow: () => hops.IsNow, isDone: () => hops._struck >= Lessons, runs: 3);
    }

    protected override void FrameStep()
    {
        IsNow = false;
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } character || body.Velocity.Z < 1 || NextFor(body) is not { } next)
        {
            _rings.Hide();
            return;
        }
        var left = SecondsTo(_gloves[next], body);
        if (left > Shown)
        {
            _rings.Hide();
            return;
        }
        IsNow = _judge.IsGreen(left);
        _rings.Show(body.Position, left - _judge.Green, IsNow);
        TapHint.Await(left, IsNow);
        if (_judge.Judge(left) is { } how)
            Strike(character, body, next, how);
    }

    private static float SecondsTo(SpringGlove glove, Body body) => (glove.Transform.Position.Z - body.Position.Z) / body.Velocity.Z;

    /// <summary>The first that he comes down to; none for who flies to the villain.</summary>
    private int? NextFor(Body body)
    {
        if (body.HeightAt(_villain.X) > _villain.Y - Missing)
            return null;
        for (var i = 0; i < _gloves.Length; i++)
        {
            var left = SecondsTo(_gloves[i], body);
            if (_gloves[i].IsSpent || left < -Late)
                continue;
            if (body.Position.Y + (body.Velocity.Y + PhysicsWorld.Gravity.Y / 2 * left) * left is var high and > Low && high < (i == _gloves.Length - 1 ? Highest : High))
                return i;
        }
        return null;
    }

    private void Strike(RagdollController character, Body body, int glove, TapTiming how)
    {
        _struck++;
        TapAnswer.Say(how);
        var at = body.Position;
        var isLast = glove == _gloves.Length - 1;
        var to = isLast ? _villain : new Vector2(_gloves[glove + 1].Transform.Position.Z, Next);
        var seconds = Math.Max(Hops[LevelSelectController.CurrentLevelIndex], (to.X - at.Z) / Fastest);
        var speed = new Vector3(-at.X, to.Y - at.Y, to.X - at.Z) / seconds - PhysicsWorld.Gravity * (seconds / 2);
        character.SetWholeRagdollVelocity(how >= TapTiming.Great ? speed : speed * (isLast ? Short : Weak));
        _gloves[glove].Strike(at);
        PointsManager.Instance?.ShowHitNotification(at, how == TapTiming.Perfect ? 2 * Worth : Worth, true);
    }
}
