namespace GameContent;

/// <summary>Dots that show where a drawn ramp leads, while it is drawn and on the way to its end.</summary>
internal sealed class FlightSketch : Component
{
    private const int Count = 44;

    public DrawnFlight flight = null!;

    private readonly Vector3[] _way = new Vector3[Count];
    private Transform[] _dots = [];

    public static void Put(SceneBuilder s, DrawnFlight flight)
    {
        var sketch = s.Object("Sketch").Add<FlightSketch>();
        sketch.flight = flight;
        var dot = s.Shared("mesh sketch dot", static () => new MeshBuilder(1450) { Variation = 0 }.Paint(Color.Hex("2C5FA8")).Blob(default, 0.5f, 0, 1).Build("sketch dot"));
        for (var i = 0; i < Count; i++)
            s.Put("Dot", dot, Paints.Matte, sketch.Object).WithoutShadow();
    }

    protected override void OnFirstFrame() => _dots = [.. Transform.Children];

    protected override void FrameStep()
    {
        var (end, angle, parts) = flight.Ramp;
        var isFlown = NewCarCounterManager.Instance?.CarScript is { afterJump: true };
        var count = parts == 0 || isFlown ? 0 : flight.Trace(_way, end, angle, flight.SpeedOf(parts));
        for (var i = 0; i < Count; i++)
        {
            _dots[i].Object.SetActive(i < count);
            // Those far off are to be seen, too.
            (_dots[i].Position, _dots[i].LocalScale) = (_way[i], new Vector3(0.8f + i * 0.05f));
        }
        Enabled = !isFlown;
    }
}
