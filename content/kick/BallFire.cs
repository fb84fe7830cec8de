namespace GameContent;

/// <summary>As long as a ball is fast it burns: its flames fly back past the eye behind it.</summary>
internal sealed class BallFire : Component
{
    /// <summary>Metres a second ahead.</summary>
    private const float Hot = 9;

    /// <summary>Metres from its middle, to both sides, where a flame begins.</summary>
    private static readonly Vector3 Edge = new(0.24f, -0.06f, -0.14f);

    /// <summary>Degrees by which the flames part, and go down.</summary>
    private const float Apart = 10, Down = 9;

    public Body ball = null!;

    public ParticleSystem[] flames = [];

    private Quaternion _turn = Quaternion.Identity;

    public static void AddTo(SceneBuilder s, SceneObject ball)
    {
        var fire = s.Object("Fire", ball).Add<BallFire>();
        fire.ball = ball.Get<Body>()!;
        var flames = new List<ParticleSystem>();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var flame = PipeLooks.AddFlame(s.Object("Flame", fire.Object, Edge with { X = side * Edge.X }, new Vector3(Down, 180 - side * Apart, 0)));
            (flame.Rate, flame.Capacity) = (90, 30);
            flame.Look = flame.Look with { Size = new(0.26f, 0.5f), Speed = new(5, 10), Life = new(0.1f, 0.24f) };
            var blaze = PipeLooks.AddBlaze(flame);
            blaze.Look = blaze.Look with { Clear = 0.9f };
            flames.Add(flame);
            flames.Add(blaze);
        }
        fire.flames = [.. flames];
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
