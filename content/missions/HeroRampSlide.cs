namespace GameContent;

/// <summary>
/// Lets a hero slide down the ramp that the player has drawn. The hero has no wheels, so he slides on the platform that he stands on. At
/// the ramp's end, he jumps off.
/// </summary>
internal sealed class HeroRampSlide : Component
{
    /// <summary>Speed of the hero at the top of the ramp, in metres per second.</summary>
    private const float StartSpeed = 6;

    /// <summary>
    /// How much the square of the hero's speed grows for each metre that he slides down. With this value, he becomes as fast as vehicles
    /// with engines.
    /// </summary>
    private const float SquareGain = 42;

    /// <summary>How much the square of the hero's speed shrinks for each metre that he slides up.</summary>
    private const float SquareLoss = 20;

    /// <summary>Factor for the hero's speed at the end of the ramp. It replaces the push that vehicles get there.</summary>
    private const float JumpFactor = 1.36f;

    /// <summary>Velocity that is added when the hero jumps off the ramp, in metres per second.</summary>
    private static readonly Vector3 JumpUp = new(0, 1.5f, 0);

    /// <summary>
    /// Height of the hero's platform above the ramp, in metres. It keeps the flat platform from cutting into the bent ramp.
    /// </summary>
    private static readonly Vector3 RampClearance = new(0, 0.12f, 0);

    private const float TurnRate = 12;
    private const float ToKmh = 3.6f;

    public RampLine line = null!;

    private readonly List<Vector3> _path = [];
    private RearWheelDrive _stand = null!;
    private RagdollController _hero = null!;
    private Vector3 _velocity;
    private float _speedSquared = StartSpeed * StartSpeed;
    private int _nextPoint;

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
        _path.AddRange(line.Points().Where(point => point.Z > at.Z).Select(static point => point + RampClearance));
        _path.AddRange(DrawnRamp.EndsOf(ramp).Select(static end => end + RampClearance));
        // Remove the tricks that the hero performs on other courses. On a drawn ramp, only the ramp determines how he moves.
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
        if (_nextPoint < _path.Count)
            Slide();
        else if (!_hero.animatedRagdollEnabled)
            Fall();
        else
            LetGo();
    }

    private void Slide()
    {
        var at = _stand.Transform.Position;
        var speed = MathF.Sqrt(_speedSquared);
        var left = speed * Time.Delta;
        while (_nextPoint < _path.Count && Vector3.Distance(at, _path[_nextPoint]) is var far && far <= left)
        {
            left -= far;
            at = _path[_nextPoint++];
        }
        if (_nextPoint < _path.Count)
        {
            var ahead = Maths.Normalise(_path[_nextPoint] - at);
            _velocity = ahead * speed;
            var change = -ahead.Y * speed * Time.Delta * (ahead.Y < 0 ? SquareGain : SquareLoss);
            _speedSquared = Math.Max(_speedSquared + change, StartSpeed * StartSpeed);
            _stand.Transform.SetPose(
                at + ahead * left,
                Maths.Slerp(_stand.Transform.Rotation, Maths.LookRotation(ahead), 1 - MathF.Exp(-TurnRate * Time.Delta))
            );
            Speedometer.Instance?.SetSpeed(speed * ToKmh);
            return;
        }
        _velocity = _velocity * JumpFactor + JumpUp;
        _hero.Enabled = true;
        _stand.Jump();
        _hero.StartDriving();
        _hero.EnableRagdoll(false);
    }

    /// <summary>Moves the hero through the air until physics takes over his body.</summary>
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
