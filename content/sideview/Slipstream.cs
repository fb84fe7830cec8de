namespace GameContent;

/// <summary>Makes the speed of a side-view car visible: flames from its exhaust pipes, and streaks that rush past.</summary>
internal sealed class Slipstream : Component
{
    /// <summary>Speed above which flames and streaks appear, in metres per second.</summary>
    private const float MinSpeed = 15;

    /// <summary>Streaks per second for each metre per second above <see cref="MinSpeed"/>.</summary>
    private const float StreaksBySpeed = 3;

    private const string Flame = "PipeFlame";

    /// <summary>True if the exhaust pipes also spit flames while the car waits for its run.</summary>
    public bool revs;

    private Body2D _body = null!;
    private ParticleSystem[] _flames = [];
    private ParticleSystem _streaks = null!;

    /// <param name="pipes">Positions of the exhaust pipes, relative to the hull.</param>
    public static void Add(SceneBuilder s, SceneObject hull, params ReadOnlySpan<Vector3> pipes)
    {
        foreach (var pipe in pipes)
            PipeLooks.AddFlame(s.Object(Flame, hull, pipe, new Vector3(0, -90, 0)));
        var lines = EffectLooks.SpeedLines(s.Object("SpeedLines", hull));
        lines.Look = lines.Look with { Gap = 5, Size = (0.03f, 0.06f) };
        hull.Add<Slipstream>();
    }

    protected override void OnCreated()
    {
        _body = Get<Body2D>()!;
        _flames = [.. AllBelow<ParticleSystem>().Where(static one => one.Object.Name == Flame)];
        _streaks = Object.Transform.Children.First(static child => child.Object.Name == "SpeedLines").Get<ParticleSystem>()!;
    }

    protected override void FrameStep()
    {
        var velocity = _body.Velocity;
        var excess = velocity.Length() - MinSpeed;
        foreach (var flame in _flames)
            flame.Emission = excess > 0 || revs && !GameManager.inGameplay && BoardManager.Instance?.CurrentBoardIs(Board.playMenu) == true;
        _streaks.Rate = Math.Max(0, excess) * StreaksBySpeed;
        if (excess > 0)
            _streaks.Transform.Rotation = Maths.LookRotation(new Vector3(velocity, 0));
    }
}
