namespace GameContent;

/// <summary>
/// Tells who steers toward what would throw him on, but not far enough, that he goes as far as he moves his finger: he takes it for a
/// push, and waits. Who sees that by himself is never told.
/// </summary>
internal sealed class FartherLesson : Component
{
    /// <summary>Flights.</summary>
    private const int Times = 2;

    // Levels by their numbers. Who has come farther steers well enough.
    private const int From = 2;
    private const int To = 6;

    // Seconds: how long his finger has been still, how soon he comes by then, and how long he reads.
    private const float Still = 0.2f;
    private const float Soon = 0.75f;
    private const float Read = 1.7f;

    /// <summary>Metres from the middle, from which on he is seen to steer.</summary>
    private const float Steered = 0.6f;

    /// <summary>Metres beside the middle of what he misses.</summary>
    private const float Missed = 3.5f;

    /// <summary>Pixels in a frame, less than what a finger moves that is to steer.</summary>
    private const float Trembling = 1.5f;

    private readonly PrefsValue _told = new("fartherLessons", 0);
    private readonly List<AirThrow> _things = new(16);
    private readonly List<RingLook> _rings = new(16);
    private float _still;
    private float _left;
    private bool _wasTold;
    private bool _hasLooked;

    public bool IsNow => _left > 0;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, isOnWaterHit: false, Rigid: var body })
        {
            _still = 0;
            _left = 0;
            _wasTold = false;
            _hasLooked = false;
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
        _left -= Time.Delta;
        _still = !PlayerInput.AnyHeld || Math.Abs(PlayerInput.PointerMovement.X) > Trembling ? 0 : _still + Time.Delta;
        if (_wasTold || _still < Still || _told.ValueInt >= Times || Levels.Number is < From or > To || !FallsShort(body))
            return;
        _told.ValueInt++;
        _left = Read;
        _wasTold = true;
    }

    private bool FallsShort(Body body)
    {
        if (RingLook.AnyLeads || body.Get<AirSteering>() is not { } hand)
            return false;
        var isShort = false;
        var isMet = false;
        foreach (var thing in _things)
            Look(thing.Transform.Position);
        // Some lead elsewhere, and throw nobody.
        foreach (var ring in _rings)
            Look(ring.Transform.Position);
        return isShort && !isMet;

        void Look(Vector3 at)
        {
            if (at.Z < body.Position.Z || at.Z > body.Position.Z + Soon * body.Velocity.Z)
                return;
            var side = Math.Sign(at.X);
            var passes = hand.PassesAt(at.Z);
            isMet |= Math.Abs(at.X - passes) < Missed;
            isShort |= passes * side > Steered && passes * side < at.X * side;
        }
    }
}
