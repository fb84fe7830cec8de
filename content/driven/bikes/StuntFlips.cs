namespace GameContent;

/// <summary>
/// While the finger is down, a bike turns over backwards in the air; let go, it comes back onto its wheels. Only who is on them
/// comes through a burning hoop, and he is thrown on the farther, the more often he has turned over before it.
/// </summary>
internal sealed class StuntFlips : Component
{
    /// <summary>Radians a second, while it turns over.</summary>
    private const float Turning = 7;

    // How soon it is back on its wheels, and radians a second at most: faster than it turns over, so that one may let go late.
    private const float Righting = 14;
    private const float MostRighting = 14;

    /// <summary>Radians from which on it goes on over its back when it is let go, and does not fall back.</summary>
    private const float Over = 2.6f;

    /// <summary>The same when it has turned over before that hoop: who lets go late does not want another flip.</summary>
    private const float OverAgain = 3.1f;

    /// <summary>Radians from standing upright, with which one still comes through who is not turning over.</summary>
    private const float Leeway = 0.95f;

    // How strongly a hoop throws him on: always, and besides for as many flips as there is time for.
    private const float Strength = 0.15f;
    private const float StrengthByFlips = 1.8f;

    /// <summary>The share of his speed that a hoop takes from who comes with his wheels in the air.</summary>
    private const float Loss = 0.05f;

    /// <summary>Seconds before a hoop in which one is told to let go: time to read it, and as much again before it is too late.</summary>
    private const float Notice = 0.95f;

    // Seconds until he has gone over his back, for a flip and for each one more; and that the last one takes until he is on his wheels.
    private const float ToGoOver = 0.5f;
    private const float OneMore = 1;
    private const float ToRight = 0.25f;

    /// <summary>Back to the middle, for each metre beside it.</summary>
    private const float Homing = 2;

    /// <summary>Hoops taken after a flip, until nothing is told any more.</summary>
    private const int Lessons = 4;

    private readonly PrefsValue _lessons = new("flipLessons", 0);

    private readonly List<(AirThrow Pass, int Flips, bool IsClose)> _hoops = [];
    private FingerOrder _order = null!;
    private int _next;
    private int _flips;
    private float _notice;
    private bool _isOver;
    private bool _isToLearn;

    public static StuntFlips Put(SceneBuilder s)
    {
        var flips = s.Object("Flips").Add<StuntFlips>();
        flips._order = FingerOrder.Put();
        SlowLesson.AddTo(flips.Object, isNow: () => !flips.IsToHold && PlayerInput.AnyHeld, isDone: () => flips._next > 0);
        return flips;
    }

    /// <param name="hoop">Behind those that were added before.</param>
    /// <param name="seconds">From the last one to it. Where there is no time for a flip, those before the last one count for both.</param>
    public void Add(AirThrow hoop, float seconds)
    {
        var room = RoomIn(seconds);
        _hoops.Add((hoop, Math.Max(room, 1), room == 0));
    }

    /// <returns>The flips for which there is time.</returns>
    private static int RoomIn(float seconds) => seconds < ToGoOver + ToRight ? 0 : 1 + (int)((seconds - ToGoOver - ToRight) / OneMore);

    /// <summary>What is right now.</summary>
    public bool IsToHold { get; private set; } = true;

    protected override void OnFirstFrame() => _isToLearn = _lessons.ValueInt < Lessons;

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { afterJump: true, afterFirstHit: false, isOnWaterHit: false, Rigid: { Kinematic: false } body } bike
        )
            return;
        var ahead = bike.Transform.Forward;
        var up = bike.Transform.Up;
        var angle = MathF.Atan2(ahead.Y, up.Y);
        body.MaxSpin = MostRighting;
        var back = angle > (_flips > 0 ? OverAgain : Over) ? angle - MathF.Tau : angle;
        body.Spin = new Vector3(PlayerInput.AnyHeld ? -Turning : Maths.Clamp(back * Righting, -MostRighting, MostRighting), 0, 0);
        body.Velocity = body.Velocity with { X = -Homing * body.Position.X };
        // What burns in its pipes pushes it to where it flies, however it stands.
        if (bike.addFlyingBoost)
            body.Velocity += (Vector3.UnitZ - ahead) * (bike.FlyingBoost * Time.Delta);
        Count(angle);
        if (_next == _hoops.Count)
            return;
        var (hoop, flips, isClose) = _hoops[_next];
        hoop.Enabled = Math.Abs(angle) < Leeway && !PlayerInput.AnyHeld;
        hoop.strength = Strength + StrengthByFlips * Math.Min(_flips, flips) / flips;
        var left = (hoop.Transform.Position.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        if (_notice == 0)
            _notice = isClose ? float.PositiveInfinity : Math.Min(Notice, left - ToGoOver - OneMore * (flips - 1));
        IsToHold = left > _notice;
        if (left < 0)
            Pass(hoop, body);
    }

    /// <summary>A flip is done when the wheels are below him again.</summary>
    private void Count(float angle)
    {
        if (_isOver && angle > -Leeway)
            _flips++;
        _isOver = angle < -Leeway;
    }

    private void Pass(AirThrow hoop, Body body)
    {
        if (hoop.HasThrown && _flips > 0)
            _lessons.ValueInt++;
        _next++;
        var isClose = _next < _hoops.Count && _hoops[_next].IsClose;
        _flips = isClose ? _flips : 0;
        _notice = 0;
        IsToHold = !isClose;
        if (hoop.HasThrown)
            return;
        Setback.Strike(body, 1 - Loss);
        SfxManager.Instance?.PlaySound(ClipType.burnout, 1, 1, 0, false);
    }

    protected override void FrameStep()
    {
        if (
            !GameManager.inGameplay
            || _next == _hoops.Count
            || NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false }
        )
            return;
        TutorialScreen.EndHand();
        if (_isToLearn)
            _order.Tell(IsToHold, isNow: true);
    }
}
