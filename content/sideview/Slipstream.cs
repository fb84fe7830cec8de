namespace GameContent;

/// <summary>Makes the speed of a side-view car seen: fire in its pipes, and streaks that rush past.</summary>
internal sealed class Slipstream : Component
{
    private const float Fast = 15;
    private const float LinesBySpeed = 3;
    private const string Flame = "PipeFlame";

    /// <summary>Who waits for his run has fire in his pipes, too.</summary>
    public bool revs;

    private Body2D _body = null!;
    private ParticleSystem[] _flames = [];
    private ParticleSystem _lines = null!;

    /// <param name="pipes">Seen from the hull.</param>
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
        _lines = Object.Transform.Children.First(static child => child.Object.Name == "SpeedLines").Get<ParticleSystem>()!;
    }

    protected override void FrameStep()
    {
        var velocity = _body.Velocity;
        var beyond = velocity.Length() - Fast;
        foreach (var flame in _flames)
            flame.Emission = beyond > 0 || revs && !GameManager.inGameplay && BoardManager.Instance?.CurrentBoardIs(Board.playMenu) == true;
        _lines.Rate = Math.Max(0, beyond) * LinesBySpeed;
        if (beyond > 0)
            _lines.Transform.Rotation = Maths.LookRotation(new Vector3(velocity, 0));
    }
}
