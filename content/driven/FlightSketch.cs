namespace GameContent;

/// <summary>
/// Dots that show how the vehicle will fly off a drawn ramp. They are visible while the player draws and until the vehicle has left the
/// ramp.
/// </summary>
internal sealed class FlightSketch : Component
{
    /// <summary>Maximum number of dots. There is one for every 0.1 s of flight, and steep flights take several seconds.</summary>
    private const int DotCount = 120;

    /// <summary>From this dot on, all are equally large. Otherwise, the last dots of a steep flight would hide the view.</summary>
    private const int LargestDot = 43;

    /// <summary>Factor for the size of the dots while the player draws the ramp.</summary>
    private const float DrawingScale = 1.7f;

    /// <summary>Factor for the size of the last dot, which marks the landing.</summary>
    private const float LandingScale = 2;

    public DrawnFlight flight = null!;

    private readonly Vector3[] _path = new Vector3[DotCount];
    private MeshRenderer[] _dots = [];
    private bool _reaches;

    public static void Put(SceneBuilder s, DrawnFlight flight)
    {
        var sketch = s.Object("Sketch").Add<FlightSketch>();
        sketch.flight = flight;
        for (var i = 0; i < DotCount; i++)
            s.Put("Dot", Dot(false), Paints.Matte, sketch.Object).WithoutShadow();
    }

    private static Mesh Dot(bool reaches) =>
        ContentStore.Shared(
            $"mesh sketch dot {reaches}",
            () =>
                new MeshBuilder(1450) { Variation = 0 }
                    .Paint(reaches ? Palette.Green : Color.Hex("2C5FA8"))
                    .Blob(default, 0.5f, 0, 1)
                    .Build("sketch dot")
        );

    protected override void OnFirstFrame() => _dots = [.. Transform.Children.Select(static dot => dot.Get<MeshRenderer>()!)];

    protected override void FrameStep()
    {
        var (end, angle, parts) = flight.Ramp;
        var isFlown = NewCarCounterManager.Instance?.CarScript is { afterJump: true };
        var count = parts == 0 || isFlown ? 0 : DrawnFlight.Trace(_path, end, angle);
        if (LeadsToTarget(count) != _reaches)
        {
            _reaches = !_reaches;
            foreach (var dot in _dots)
                dot.Mesh = Dot(_reaches);
        }
        for (var i = 0; i < DotCount; i++)
        {
            _dots[i].Object.SetActive(i < count);
            // Dots get larger with distance, so that the far ones are visible, too. The last one marks the landing.
            var size = 0.8f + Math.Min(i, LargestDot) * 0.05f;
            size *= (GameManager.inGameplay ? 1 : DrawingScale) * (i == count - 1 ? LandingScale : 1);
            _dots[i].Transform.Position = _path[i];
            _dots[i].Transform.LocalScale = new Vector3(size);
        }
        Enabled = !isFlown;
    }

    private bool LeadsToTarget(int count)
    {
        if (SceneTarget.Ins.OrNone()?.Transform is not { } target)
            return false;
        foreach (var at in _path.AsSpan(0, count))
            if (at.Z > target.Position.Z)
                return at.Y > Bullseye.Reach * target.LocalScale.Y;
        return false;
    }
}
