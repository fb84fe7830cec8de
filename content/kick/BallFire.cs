namespace GameContent;

/// <summary>As long as a ball is fast it burns: its flames fly back past the eye behind it.</summary>
internal sealed class BallFire : Component
{
    /// <summary>Metres a second ahead.</summary>
    private const float Hot = 7;

    /// <summary>Metres from its middle, to both sides, where a flame begins.</summary>
    private static readonly Vector3 Edge = new(0.24f, -0.06f, -0.14f);

    /// <summary>Degrees by which the flames part, and go down.</summary>
    private const float Apart = 10;
    private const float Down = 9;

    public Body ball = null!;

    public ParticleSystem[] flames = [];

    private Quaternion _turn = Quaternion.Identity;

    public static void AddTo(SceneBuilder s, SceneObject ball)
    {
        var fire = s.Object("Fire", ball).Add<BallFire>();
        fire.ball = ball.Get<Body>()!;
        fire.flames = [.. AddFlame(-1), .. AddFlame(1)];

        ParticleSystem[] AddFlame(int side)
        {
            var nozzle = s.Object("Flame", fire.Object, Edge with { X = side * Edge.X }, new Vector3(Down, 180 - side * Apart, 0));
            return PipeLooks.AddJet(nozzle, new(0.26f, 0.5f), new(5, 10), new(0.1f, 0.24f), clear: 0.9f);
        }
    }

    /// <summary>The ball turns, and they do not.</summary>
    protected override void LateStep()
    {
        var isHot = GameManager.inGameplay && !ball.Kinematic && ball.Velocity.Z > Hot;
        foreach (var flame in flames)
            flame.Emission = isHot;
        if (isHot)
            _turn = Maths.LookRotation(ball.Velocity);
        Transform.Rotation = _turn;
    }
}
