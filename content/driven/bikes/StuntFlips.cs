namespace GameContent;

/// <summary>
/// Counts a bike's backflips in the air. The bike flips while it is boosted. When the player lets go or the boost is used up, the bike
/// turns back onto its wheels. A burning hoop adds speed only to an upright bike, and adds more for each flip before the hoop.
/// </summary>
internal sealed class StuntFlips : Component
{
    /// <summary>How fast bikes turn in the air, in radians per second.</summary>
    public const float TurnSpeed = 7;

    /// <summary>How quickly a nearly upright bike stops turning, per second.</summary>
    private const float RightingRate = 14;

    /// <summary>Time that a bike needs for half a flip, in seconds.</summary>
    private const float HalfFlip = MathF.PI / TurnSpeed;

    /// <summary>Largest angle from upright at which a bike still gets speed from a hoop, in radians.</summary>
    private const float UprightTolerance = 0.95f;

    /// <summary>Strength of a hoop's boost if the player hasn't flipped before it.</summary>
    private const float BaseStrength = 0.1f;

    /// <summary>Additional strength of a hoop's boost for each flip before it.</summary>
    private const float FlipStrength = 0.8f;

    /// <summary>Number of a player's first runs in which he is told when to hold the screen and when to let go.</summary>
    private const int LessonRuns = 8;

    /// <summary>The hoops in the order in which the bike reaches them.</summary>
    public List<AirThrow> hoops = [];

    private FingerPrompt _order = null!;
    private int _next;
    private int _flips;
    private bool _isOver;

    /// <summary>Whether there is enough time for another flip before the next hoop.</summary>
    public bool IsToHold { get; private set; } = true;

    public static StuntFlips Put(SceneBuilder s)
    {
        var flips = s.Object("Flips").Add<StuntFlips>();
        flips._order = FingerPrompt.Put();
        SlowLesson.AddTo(flips.Object, isNow: () => !flips.IsToHold && PlayerInput.AnyHeld, isDone: () => flips._next > 0);
        return flips;
    }

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript
            is not { afterJump: true, afterFirstHit: false, isOnWaterHit: false, Rigid: { Kinematic: false } body } bike
        )
            return;
        // Angle from upright, from -π to π. It is positive while the front wheel is above the rear wheel.
        var angle = MathF.Atan2(bike.Transform.Forward.Y, bike.Transform.Up.Y);
        if (!bike.addFlyingBoost)
            body.Spin = new Vector3(Maths.Clamp(angle * RightingRate, -TurnSpeed, TurnSpeed), 0, 0);
        if (_isOver && angle > -UprightTolerance)
            _flips++;
        _isOver = angle < -UprightTolerance;
        if (_next == hoops.Count)
            return;
        var hoop = hoops[_next];
        hoop.Enabled = Math.Abs(angle) < UprightTolerance && !bike.addFlyingBoost;
        hoop.strength = BaseStrength + FlipStrength * _flips;
        // Once the bike is upside down, it completes the flip by itself.
        var untilUpsideDown = (MathF.PI - angle) / TurnSpeed;
        IsToHold = bike.boostTimeNormalized > 0 && SecondsTo(hoop, body) > untilUpsideDown + HalfFlip;
        if (body.Position.Z < hoop.Transform.Position.Z)
            return;
        if (!hoop.HasThrown)
            SfxManager.Instance?.PlaySound(ClipType.burnout, 1, 1, 0, false);
        _next++;
        // If there is no time for a flip before the next hoop, the last flips count for that hoop as well.
        if (_next < hoops.Count && SecondsTo(hoops[_next], body) > 2 * HalfFlip)
            _flips = 0;
    }

    private static float SecondsTo(AirThrow hoop, Body bike) =>
        (hoop.Transform.Position.Z - bike.Position.Z) / Math.Max(bike.Velocity.Z, 1);

    protected override void FrameStep()
    {
        if (
            !GameManager.inGameplay
            || _next == hoops.Count
            || NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false }
        )
            return;
        TutorialScreen.EndHand();
        if (GameManager.Instance is { AttemptsCounter: <= LessonRuns })
            _order.Tell(IsToHold, isNow: true);
    }
}
