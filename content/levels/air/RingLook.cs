namespace GameContent;

/// <summary>
/// Lets a ring be found in time: from afar it is larger, and light shines in it, which flickers when it comes next. As soon as
/// the finger leads through it, it shines in another colour: nobody has to judge how far off it is.
/// </summary>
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

    /// <summary>Of its radius, beside which a vehicle comes through with its middle.</summary>
    private const float Inside = 0.95f;

    /// <summary>It lies over the thick rim of a golden ring, too.</summary>
    private static readonly Vector3 LitSize = new(1.05f, 1.05f, 1.4f);

    public Transform rim = null!;
    public MeshRenderer light = null!;
    public Color color;
    public float size = 1;

    /// <summary>In the ring that comes next. From afar they would be a knot of colours, and from near they would cover the target.</summary>
    public Transform? arrows;

    /// <summary>Over the rim, while the way leads through it.</summary>
    public Transform? lit;

    public float radius;

    private Material _paint = null!;
    private MissedRing? _missed;
    private Vector3 _lit;
    private Swaying? _swing;

    public static void Add(SceneBuilder s, SceneObject ring, SceneObject rim, float radius, Color color)
    {
        var look = ring.Add<RingLook>();
        var light = s.Put("Light", AirThings.Disc, Paints.Light, rim, default, default, radius).WithoutShadow();
        if (Levels.IsHere)
        {
            ring.Add<MissedRing>().radius = radius;
            var lit = s.Put("Lit", AirThings.LitRing, Paints.Shining, rim).WithoutShadow().Transform;
            lit.LocalScale = LitSize * (radius / AirRing.Radius);
            (look.lit, look.radius) = (lit, radius);
        }
        (look.rim, look.light, look.color, look.size) = (rim.Transform, light.Get<MeshRenderer>()!, Color.Lerp(color, Color.White, 0.5f), rim.Transform.LocalScale.X);
    }

    protected override void OnFirstFrame() => _swing = Get<Swaying>();

    protected override void OnCreated() => (_paint, _missed, _lit) = (light.Material!, Get<MissedRing>(), lit.OrNone()?.LocalScale ?? default);

    protected override void FrameStep()
    {
        var open = _missed.OrNone()?.Open ?? 1;
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body })
        {
            // Some stand on the slope.
            lit.OrNone()?.LocalScale = default;
            rim.LocalScale = new Vector3(size * open);
            return;
        }
        var way = Transform.Position.Z - body.Position.Z;
        rim.LocalScale = new Vector3(size * Maths.Lerp(1, FarSize, (way - Near) / (Far - Near)) * open);
        var isNext = way < Next * body.Velocity.Z;
        arrows.OrNone()?.LocalScale = new Vector3(isNext && way > Close ? AirRing.ArrowSize : 0);
        var leads = isNext && way > 0 && LeadsThrough(body);
        lit.OrNone()?.LocalScale = leads ? _lit : default;
        _paint.Color = (leads ? AirThings.Lit : color).WithAlpha((leads ? 0.9f : isNext ? 0.6f + 0.3f * MathF.Sin((float)Time.Now * Flicker) : 0.4f) * ClearPane.Seen(Transform.Position));
    }

    private bool LeadsThrough(Body body)
    {
        if (lit == null || body.Get<AirHand>() is not { } hand)
            return false;
        var at = Transform.Position;
        var seconds = (at.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        var aside = at.X + (_swing.OrNone()?.WayIn(seconds).X ?? 0) - hand.PassesAt(at.Z);
        return Math.Abs(aside) < radius * size * Inside * Transform.Scale.X;
    }
}
