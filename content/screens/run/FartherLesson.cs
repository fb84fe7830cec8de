namespace GameContent;

/// <summary>
/// Tells players that the vehicle moves as far as their finger. Some players make only a short swipe toward a ring and then wait, because
/// they expect the vehicle to keep moving sideways. Players who steer far enough never see this lesson.
/// </summary>
internal sealed class FartherLesson : Component
{
    /// <summary>Number of flights in which the lesson is shown.</summary>
    private const int MaxLessons = 2;

    private const int FirstLevel = 2;

    /// <summary>Last level with this lesson. Players who have got further steer well enough.</summary>
    private const int LastLevel = 6;

    /// <summary>How long the finger must be still before the lesson appears, in seconds.</summary>
    private const float StillTime = 0.2f;

    /// <summary>The lesson appears only if the vehicle will reach the next ring within this time, in seconds.</summary>
    private const float LookAhead = 0.75f;

    /// <summary>How long the text stays, in seconds.</summary>
    private const float ReadingTime = 1.7f;

    /// <summary>A player counts as steering if the vehicle is at least this far from the middle of the course, in metres.</summary>
    private const float MinSteering = 0.6f;

    /// <summary>Sideways distance from the middle of a ring within which the vehicle hits it, in metres.</summary>
    private const float HitDistance = 3.5f;

    /// <summary>How far a still finger may move per frame, in pixels.</summary>
    private const float MaxTremble = 1.5f;

    private readonly PrefsValue _lessons = new("fartherLessons", 0);
    private readonly List<AirThrow> _things = new(16);
    private readonly List<RingLook> _rings = new(16);
    private float _still;
    private float _timeLeft;
    private bool _wasTold;
    private bool _hasLooked;

    /// <summary>
    /// The thing that the vehicle was about to miss when the lesson began. Null if that thing was a ring that doesn't push vehicles.
    /// </summary>
    private AirThrow? _missed;

    public bool IsNow => _timeLeft > 0;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, isOnWaterHit: false, Rigid: var body })
        {
            _still = 0;
            _timeLeft = 0;
            _wasTold = false;
            _hasLooked = false;
            _missed = null;
            _things.Clear();
            _rings.Clear();
            return;
        }
        if (!_hasLooked)
        {
            _hasLooked = true;
            Search.All(_things);
            Search.All(_rings);
        }
        // End the lesson if the vehicle has hit the thing that it was about to miss.
        _timeLeft = _missed.OrNone() is { HasThrown: true } ? 0 : _timeLeft - Time.Delta;
        _still = !PlayerInput.AnyHeld || Math.Abs(PlayerInput.PointerMovement.X) > MaxTremble ? 0 : _still + Time.Delta;
        if (
            _wasTold
            || _still < StillTime
            || _lessons.ValueInt >= MaxLessons
            || Levels.Number is < FirstLevel or > LastLevel
            || !FallsShort(body)
        )
            return;
        _lessons.ValueInt++;
        _timeLeft = ReadingTime;
        _wasTold = true;
    }

    private bool FallsShort(Body body)
    {
        if (RingLook.AnyLeads || body.Get<AirSteering>() is not { } hand)
            return false;
        var isShort = false;
        var isMet = false;
        foreach (var thing in _things)
            if (Look(thing.Transform.Position))
                _missed = thing;
        // Also check the rings that don't push the vehicle but take it to another place. They are not in `_things`.
        foreach (var ring in _rings)
            Look(ring.Transform.Position);
        return isShort && !isMet;

        bool Look(Vector3 at)
        {
            if (at.Z < body.Position.Z || at.Z > body.Position.Z + LookAhead * body.Velocity.Z)
                return false;
            var side = Math.Sign(at.X);
            var passes = hand.PassesAt(at.Z);
            isMet |= Math.Abs(at.X - passes) < HitDistance;
            var fallsShort = passes * side > MinSteering && passes * side < at.X * side;
            isShort |= fallsShort;
            return fallsShort;
        }
    }
}
