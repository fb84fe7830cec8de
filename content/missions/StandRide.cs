namespace GameContent;

/// <summary>Heroes have no wheels: they slide down the drawn ramp on what they stand on, and leap off its end.</summary>
internal sealed class StandRide : Component
{
    /// <summary>Metres a second at the top.</summary>
    private const float Push = 6;

    /// <summary>
    /// What each metre downward adds to the square of the speed, and each upward takes: he is as fast as vehicles are, which have
    /// engines.
    /// </summary>
    private const float Gain = 42, Loss = 20;

    /// <summary>The leap makes him so many times as fast, as the kick of a vehicle does, and throws him up by metres a second.</summary>
    private const float Leap = 1.36f;
    private static readonly Vector3 Up = new(0, 1.5f, 0);

    /// <summary>What he stands on is not flat, and the ramp is bent.</summary>
    private static readonly Vector3 Clear = new(0, 0.12f, 0);

    private const float Turning = 12;
    private const float ToKmh = 3.6f;

    public RampLine line = null!;

    private readonly List<Vector3> _way = [];
    private RearWheelDrive _stand = null!;
    private RagdollController _hero = null!;
    private Vector3 _velocity;
    private float _square = Push * Push;
    private int _next;

    protected override void OnFirstFrame()
    {
        GameManager.Instance?.OnGameplayStart += Begin;
        Enabled = false;
    }

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= Begin;

    private void Begin()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } stand || Search.First<DrawedRampController>() is not { } ramp)
            return;
        _stand = stand;
        _hero = stand.ragdollController!;
        var at = stand.Transform.Position;
        _way.AddRange(line.Points().Where(point => point.Z > at.Z).Select(static point => point + Clear));
        _way.AddRange(DrawnRamp.EndsOf(ramp).Select(static end => end + Clear));
        // What he can do on other ways has no place here: only the ramp leads him.
        foreach (var trick in _hero.All<Trick>())
            Destroy(trick);
        _hero.isRunningStage = false;
        _hero.ignoreConstantForce = true;
        _hero.Enabled = false;
        stand.Rigid.Kinematic = true;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (_next < _way.Count)
            Slide();
        else if (!_hero.animatedRagdollEnabled)
            Fall();
        else
            LetGo();
    }

    private void Slide()
    {
        var at = _stand.Transform.Position;
        var speed = MathF.Sqrt(_square);
        var left = speed * Time.Delta;
        while (_next < _way.Count && Vector3.Distance(at, _way[_next]) is var far && far <= left)
        {
            left -= far;
            at = _way[_next++];
        }
        if (_next < _way.Count)
        {
            var ahead = Maths.Normalise(_way[_next] - at);
            _velocity = ahead * speed;
            _square = Math.Max(_square - ahead.Y * speed * Time.Delta * (ahead.Y < 0 ? Gain : Loss), Push * Push);
            _stand.Transform.SetPose(
                at + ahead * left,
                Maths.Slerp(_stand.Transform.Rotation, Maths.LookRotation(ahead), 1 - MathF.Exp(-Turning * Time.Delta))
            );
            Speedometer.Instance?.SetSpeed(speed * ToKmh);
            return;
        }
        _velocity = _velocity * Leap + Up;
        _hero.Enabled = true;
        _stand.Jump();
        _hero.StartDriving();
        _hero.EnableRagdoll(false);
    }

    /// <summary>His body is not free at once.</summary>
    private void Fall()
    {
        _velocity += PhysicsWorld.Gravity * Time.Delta;
        _hero.Transform.Position += _velocity * Time.Delta;
    }

    private void LetGo()
    {
        var body = _hero.Get<Body>()!;
        body.Drag = 0;
        body.Velocity = _velocity;
        Enabled = false;
    }
}
