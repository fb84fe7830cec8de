namespace GameContent;

/// <summary>Flames behind a fast ball. They fly past the camera that follows the ball.</summary>
internal sealed class BallFire : Component
{
    /// <summary>The ball burns above this forward speed, in metres per second.</summary>
    private const float MinSpeed = 7;

    /// <summary>Start of the flame on the right, relative to the ball's middle, in metres.</summary>
    private static readonly Vector3 FlameOrigin = new(0.24f, -0.06f, -0.14f);

    /// <summary>How far the flames spread outward, in degrees.</summary>
    private const float SpreadAngle = 10;

    /// <summary>How far the flames point downward, in degrees.</summary>
    private const float DownAngle = 9;

    public Body ball = null!;

    public ParticleSystem[] flames = [];

    private Quaternion _rotation = Quaternion.Identity;

    public static void AddTo(SceneBuilder s, SceneObject ball)
    {
        var fire = s.Object("Fire", ball).Add<BallFire>();
        fire.ball = ball.Get<Body>()!;
        fire.flames = [.. AddFlame(-1), .. AddFlame(1)];

        ParticleSystem[] AddFlame(int side)
        {
            var nozzle = s.Object(
                "Flame",
                fire.Object,
                FlameOrigin with { X = side * FlameOrigin.X },
                new Vector3(DownAngle, 180 - side * SpreadAngle, 0)
            );
            return PipeLooks.AddJet(nozzle, new(0.26f, 0.5f), new(5, 10), new(0.1f, 0.24f), clear: 0.9f);
        }
    }

    /// <summary>Makes the flames point backward, however the ball turns.</summary>
    protected override void LateStep()
    {
        var isFast = GameManager.inGameplay && !ball.Kinematic && ball.Velocity.Z > MinSpeed;
        foreach (var flame in flames)
            flame.Emission = isFast;
        if (isFast)
            _rotation = Maths.LookRotation(ball.Velocity);
        Transform.Rotation = _rotation;
    }
}
