namespace GameContent;

/// <summary>
/// While the player holds the screen, the bike flips backward in the air. When he lets go, the bike turns back onto its wheels. Only an
/// upright bike gets through a burning hoop, and the more flips it has made before, the more speed the hoop adds.
/// </summary>
internal sealed class StuntFlips : Component
{
    /// <summary>How fast a bike flips, in radians per second.</summary>
    private const float FlipSpeed = 7;

    /// <summary>
    /// How quickly the bike turns upright after the player lets go of the screen. The bike turns upright faster than it flips, so players
    /// may let go late.
    /// </summary>
    private const float RightingRate = 14;

    /// <summary>Top speed at which the bike turns upright when the player lets go of the screen, in radians per second.</summary>
    private const float MaxRightingSpeed = 14;

    /// <summary>
    /// If the player lets go of the screen beyond this angle, the bike completes its flip instead of falling back. In radians from upright.
    /// </summary>
    private const float CompletionAngle = 2.6f;

    /// <summary>
    /// Replaces <see cref="CompletionAngle"/> once the bike has flipped. A player who lets go a little late has already begun the next
    /// flip. This angle is larger, so that the bike turns back instead of completing that flip.
    /// </summary>
    private const float LaterCompletionAngle = 3.1f;

    /// <summary>Largest angle from upright at which a bike still gets through a hoop, in radians.</summary>
    private const float UprightTolerance = 0.95f;

    /// <summary>Strength of the boost that every hoop gives, even if the player hasn't flipped before it.</summary>
    private const float BaseStrength = 0.15f;

    /// <summary>Additional strength of the boost from a hoop if the player has made all flips for which there was time.</summary>
    private const float FlipStrength = 1.8f;

    /// <summary>Share of its speed that an upside-down bike loses when it hits a hoop.</summary>
    private const float MissedHoopLoss = 0.08f;

    /// <summary>
    /// How long before a hoop the player is told to let go, in seconds. Half of this time is for reading the instruction, the other half
    /// for reacting to it.
    /// </summary>
    private const float LetGoNotice = 0.95f;

    /// <summary>Time from the start of the first flip until the bike has passed its upside-down position, in seconds.</summary>
    private const float FirstFlipTime = 0.5f;

    /// <summary>Time for each further flip, in seconds.</summary>
    private const float FurtherFlipTime = 1;

    /// <summary>Time that the bike needs to turn onto its wheels once the player lets go, in seconds.</summary>
    private const float RightingTime = 0.25f;

    /// <summary>The instructions end after the player has jumped through this many hoops with at least one flip before each.</summary>
    private const int LessonHoops = 4;

    private readonly PrefsValue _lessons = new("flipLessons", 0);

    private readonly List<(AirThrow Pass, Setback Setback, int Flips, bool IsClose)> _hoops = [];
    private FingerPrompt _order = null!;
    private int _next;
    private int _flips;
    private float _notice;
    private bool _isOver;
    private bool _isToLearn;

    public static StuntFlips Put(SceneBuilder s)
    {
        var flips = s.Object("Flips").Add<StuntFlips>();
        flips._order = FingerPrompt.Put();
        SlowLesson.AddTo(flips.Object, isNow: () => !flips.IsToHold && PlayerInput.AnyHeld, isDone: () => flips._next > 0);
        return flips;
    }

    /// <param name="hoop">Hoops must be added in the order in which they are reached.</param>
    /// <param name="seconds">
    /// Flight time from the previous hoop. If it is too short for a flip, the flips before the previous hoop count for both hoops.
    /// </param>
    public void Add(AirThrow hoop, float seconds)
    {
        var flips = FlipsIn(seconds);
        _hoops.Add((hoop, Setback.Put(hoop.Object), Math.Max(flips, 1), flips == 0));
    }

    private static int FlipsIn(float seconds) =>
        seconds < FirstFlipTime + RightingTime ? 0 : 1 + (int)((seconds - FirstFlipTime - RightingTime) / FurtherFlipTime);

    /// <summary>Whether the player should hold the screen now. If false, the player should let go.</summary>
    public bool IsToHold { get; private set; } = true;

    protected override void OnFirstFrame() => _isToLearn = _lessons.ValueInt < LessonHoops;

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
        body.MaxSpin = MaxRightingSpeed;
        var back = angle > (_flips > 0 ? LaterCompletionAngle : CompletionAngle) ? angle - MathF.Tau : angle;
        body.Spin = new Vector3(
            PlayerInput.AnyHeld ? -FlipSpeed : Maths.Clamp(back * RightingRate, -MaxRightingSpeed, MaxRightingSpeed),
            0,
            0
        );
        // The boost pushes the bike along its flight, whichever way the bike points.
        if (bike.addFlyingBoost)
            body.Velocity += (Vector3.UnitZ - ahead) * (bike.FlyingBoost * Time.Delta);
        CountFlips(angle);
        if (_next == _hoops.Count)
            return;
        var (hoop, _, flips, isClose) = _hoops[_next];
        hoop.Enabled = Math.Abs(angle) < UprightTolerance && !PlayerInput.AnyHeld;
        hoop.strength = BaseStrength + FlipStrength * Math.Min(_flips, flips) / flips;
        var left = (hoop.Transform.Position.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        if (_notice == 0)
            _notice = isClose ? float.PositiveInfinity : Math.Min(LetGoNotice, left - FirstFlipTime - FurtherFlipTime * (flips - 1));
        IsToHold = left > _notice;
        if (left < 0)
            Pass(hoop, body);
    }

    /// <summary>Counts the complete flips. A flip is complete when the wheels are below the rider again.</summary>
    private void CountFlips(float angle)
    {
        if (_isOver && angle > -UprightTolerance)
            _flips++;
        _isOver = angle < -UprightTolerance;
    }

    private void Pass(AirThrow hoop, Body body)
    {
        if (hoop.HasThrown && _flips > 0)
            _lessons.ValueInt++;
        var setback = _hoops[_next++].Setback;
        var isClose = _next < _hoops.Count && _hoops[_next].IsClose;
        _flips = isClose ? _flips : 0;
        _notice = 0;
        IsToHold = !isClose;
        if (hoop.HasThrown)
            return;
        setback.Strike(body, MissedHoopLoss);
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
