namespace GameContent;

/// <summary>Makes the speed of a side-view car seen: short bands of air behind it, since the eye is there too, and streaks that rush past.</summary>
internal sealed class Slipstream : Component
{
    private const float Fast = 15;
    private const float LinesBySpeed = 3;

    private Body2D _body = null!;
    private TrailRenderer[] _bands = [];
    private ParticleSystem _lines = null!;

    /// <param name="tails">Where the bands begin, seen from the hull.</param>
    public static void Add(SceneBuilder s, SceneObject hull, params ReadOnlySpan<Vector3> tails)
    {
        foreach (var tail in tails)
        {
            var band = s.Object("Band", hull, tail).Add<TrailRenderer>();
            (band.Life, band.Width, band.Spacing, band.Emitting) = (0.13f, 0.15f, 0.4f, false);
            band.Colors = new ColorGradient((0, Color.White.WithAlpha(0.4f)), (0.4f, Color.White.WithAlpha(0.18f)), (1, Color.White.WithAlpha(0)));
            band.WidthAlong = Curve.Line(0, 1, 1, 0.25f);
        }
        var lines = EffectLooks.SpeedLines(s.Object("SpeedLines", hull));
        lines.Look = lines.Look with { Gap = 5, Size = (0.03f, 0.06f) };
        hull.Add<Slipstream>();
    }

    protected override void OnCreated()
    {
        _body = Get<Body2D>()!;
        _bands = [.. AllBelow<TrailRenderer>()];
        _lines = Object.Transform.Children.First(static child => child.Object.Name == "SpeedLines").Get<ParticleSystem>()!;
    }

    protected override void FrameStep()
    {
        var velocity = _body.Velocity;
        var beyond = velocity.Length() - Fast;
        foreach (var band in _bands)
            band.Emitting = beyond > 0;
        _lines.Rate = Math.Max(0, beyond) * LinesBySpeed;
        if (beyond > 0)
            _lines.Transform.Rotation = Maths.LookRotation(new Vector3(velocity, 0));
    }
}
