namespace GameContent;

/// <summary>Lets a ring be found in time: from afar it is larger, and light shines in it, which flickers when it comes next.</summary>
internal sealed class RingLook : Component
{
    // Metres.
    private const float Near = 25;
    private const float Far = 130;

    /// <summary>Times its size, from afar.</summary>
    private const float FarSize = 2;

    /// <summary>Seconds before somebody comes to it.</summary>
    private const float Next = 1.4f;

    private const float Flicker = 22;

    /// <summary>Metres between the vehicle and the arrows, from which on they are gone.</summary>
    private const float Close = 13;

    public Transform rim = null!;
    public MeshRenderer light = null!;
    public Color color;
    public float size = 1;

    /// <summary>In the ring that comes next. From afar they would be a knot of colours, and from near they would cover the target.</summary>
    public Transform? arrows;

    private Material _paint = null!;
    private MissedRing? _missed;

    public static void Add(SceneBuilder s, SceneObject ring, SceneObject rim, float radius, Color color)
    {
        var look = ring.Add<RingLook>();
        var light = s.Put("Light", AirThings.Disc, Paints.Light, rim, default, default, radius).WithoutShadow();
        if (Levels.IsHere)
            ring.Add<MissedRing>().radius = radius;
        (look.rim, look.light, look.color, look.size) = (rim.Transform, light.Get<MeshRenderer>()!, Color.Lerp(color, Color.White, 0.5f), rim.Transform.LocalScale.X);
    }

    protected override void OnCreated() => (_paint, _missed) = (light.Material!, Get<MissedRing>());

    protected override void FrameStep()
    {
        var open = _missed.OrNone()?.Open ?? 1;
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body })
        {
            // Some stand on the slope.
            rim.LocalScale = new Vector3(size * open);
            return;
        }
        var way = Transform.Position.Z - body.Position.Z;
        rim.LocalScale = new Vector3(size * Maths.Lerp(1, FarSize, (way - Near) / (Far - Near)) * open);
        var isNext = way < Next * body.Velocity.Z;
        arrows.OrNone()?.LocalScale = new Vector3(isNext && way > Close ? AirRing.ArrowSize : 0);
        _paint.Color = color.WithAlpha((isNext ? 0.6f + 0.3f * MathF.Sin((float)Time.Now * Flicker) : 0.4f) * ClearPane.Seen(Transform.Position));
    }
}
