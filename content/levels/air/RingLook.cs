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

    /// <summary>Seconds in which it grows to what it is to be.</summary>
    private const float Growing = 0.25f;

    /// <summary>Seconds before somebody comes to it.</summary>
    private const float Next = 1.4f;

    /// <summary>
    /// Of its radius, how far its middle is from the target's edge at least where the two stand beside each other. Others frame
    /// it.
    /// </summary>
    private const float Beside = 0.35f;

    private const float Flicker = 22;
    private const float LitAlpha = 0.7f;

    /// <summary>Metres between the vehicle and the arrows, from which on they are gone.</summary>
    private const float Close = 13;

    // Metres: of a head or a rack above the roof, of a vehicle with half the arrows beside it, and how far those reach down.
    private const float OverRoof = 0.4f;
    private const float HalfWidth = 1.6f;
    private const float ArrowFoot = 0.8f;

    /// <summary>Metres from the middle of a vehicle to its mirror: who touches what is inside has come through.</summary>
    private const float HalfVehicle = 1.4f;

    /// <summary>
    /// Metres beyond that edge, to each side of it, in which it stays as it is: it does not flicker, and no gust takes back what
    /// was shown.
    /// </summary>
    private const float Sure = 0.35f;

    /// <summary>Metres before somebody comes to it, from which on nothing changes: his bonnet touches it.</summary>
    private const float Decided = 4.5f;

    /// <summary>Metres behind it, as far as the fastest comes in a step: until there he may still be taken.</summary>
    private const float Through = 3;

    // Metres, of what lies over the rim: how much thicker it is, and how thick at least.
    private const float Sheath = 0.06f;
    private const float Thinnest = 0.36f;

    public Transform rim = null!;
    public MeshRenderer light = null!;
    public Color color;
    public float size = 1;

    /// <summary>Times its size, from afar, when it comes next: what hangs behind it stays small, and is seen through it.</summary>
    public float farSize = 2;

    /// <summary>In the nearest ring. From afar they would be a knot of colours, and from near they would cover the target.</summary>
    public Transform? arrows;

    /// <summary>Over the rim, while the way leads through it.</summary>
    public Transform? lit;

    public float radius;

    private static long _ledAt;
    private static double _meets;

    private readonly RingSight _sight = new();
    private Material _paint = null!;
    private MissedRing? _missed;
    private Vector3 _lit;
    private Swaying? _swing;
    private BoxCollider? _zone;

    /// <summary>Metres from its middle at which a vehicle still comes through with its own.</summary>
    private float _reach;

    /// <summary>The way leads through it.</summary>
    private bool _leads;

    /// <summary>What it throws on others: only the next one does, or the ground would be full of rings before anybody flies.</summary>
    private Light? _shine;

    private RingLook[] _all = [];
    private RunView? _view;

    /// <summary>The share of its size that is seen.</summary>
    private float _seen = 1;

    /// <summary>How much it has grown as the next one.</summary>
    private float _next;

    /// <summary>Times its size, with what is free beside the target.</summary>
    private float _grown = 1;

    /// <summary>The finger leads through one that is seen.</summary>
    public static bool AnyLeads => Time.Frame - _ledAt is 0 or 1;

    /// <summary>Seconds until somebody comes through the next one.</summary>
    public static float Coming => AnyLeads ? (float)(_meets - Time.Now) : float.PositiveInfinity;

    /// <returns>The look of the ring.</returns>
    public static RingLook Add(SceneBuilder s, SceneObject ring, SceneObject rim, float radius, Color color)
    {
        var look = ring.Add<RingLook>();
        var thick = rim.AllBelow<MeshRenderer>().Select(static part => part.Mesh!.Bounds.Extents.Z).DefaultIfEmpty().Max();
        var light = s.Put("Light", AirThings.Disc, Paints.Light, rim, default, default, radius).WithoutShadow();
        if (Levels.IsHere)
        {
            ring.Add<MissedRing>().radius = radius;
            var grown = radius / AirRing.Radius;
            var lit = s.Put(
                    "Lit",
                    AirThings.LitRing(Math.Max(thick + Sheath, Thinnest) / grown),
                    Paints.Shining,
                    rim,
                    default,
                    default,
                    grown
                )
                .WithoutShadow()
                .Transform;
            look.lit = lit;
            look.radius = radius;
        }
        (look.rim, look.light, look.color, look.size) = (
            rim.Transform,
            light.Get<MeshRenderer>()!,
            Color.Lerp(color, Color.White, 0.5f),
            rim.Transform.LocalScale.X
        );
        return look;
    }

    protected override void OnFirstFrame()
    {
        _swing = Get<Swaying>();
        _all = [.. Search.All<RingLook>()];
        _view = CameraMove.Instance?.Get<RunView>();
        _shine = rim.Get<Light>();
        if (lit == null || Get<BoxCollider>() is not { } zone)
            return;
        var scale = Transform.Scale.X;
        _zone = zone;
        _reach = zone.Size.X / 2 * scale + HalfVehicle;
        // The narrowest vehicle touches it, too, wherever it comes through.
        zone.Size = zone.Size with { X = 2 * (_reach + Sure) / scale };
    }

    protected override void OnCreated() =>
        (_paint, _missed, _lit) = (light.Material!, Get<MissedRing>(), lit.OrNone()?.LocalScale ?? default);

    protected override void FrameStep()
    {
        var open = _missed.OrNone()?.Open ?? 1;
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body } vehicle)
            return;
        var way = Transform.Position.Z - body.Position.Z;
        var isNext = way < Next * body.Velocity.Z;
        Foresee(body, way, isNext);
        _shine.OrNone()?.Enabled = isNext;
        if (!vehicle.afterJump)
        {
            // Some stand on the slope.
            _paint.Color = AirThings.Lit.WithAlpha(_leads ? LitAlpha : 0);
            rim.LocalScale = new Vector3(size * open * SeenBeside(isNext: false));
            return;
        }
        _next = Maths.MoveTowards(_next, isNext ? 1 : 0, Time.Delta / Growing);
        var grown = Grow(Maths.Lerp(1, farSize, (way - Near) / (Far - Near) * _next));
        if (isNext && lit != null && _view.OrNone() is { Drives: true } view)
        {
            var seconds = way / Math.Max(body.Velocity.Z, 1);
            var beside = body.Get<AirSteering>() is { } hand ? -AsideOf(hand, seconds) : 0;
            rim.LocalPosition = new Vector3(
                _sight.Step(Transform.Position, radius * size * grown * Transform.Scale.X, seconds, beside, view) / Transform.Scale.X,
                0
            );
        }
        rim.LocalScale = new Vector3(size * grown * open * SeenBeside(isNext));
        arrows
            .OrNone()
            ?.LocalScale = new Vector3(
                isNext && way > Close && IsNearest(body.Position.Z) && !IsBehind(body) && !TargetOutline.Touches(rim.Position, ArrowFoot)
                    ? AirRing.ArrowSize
                    : 0
            );
        _paint.Color = (_leads ? AirThings.Lit : color).WithAlpha(
            (
                _leads ? LitAlpha
                : isNext ? 0.4f + 0.25f * MathF.Sin((float)Time.Now * Flicker)
                : 0
            ) * ClearPane.Seen(Transform.Position)
        );
    }

    /// <summary>It does not reach over the target.</summary>
    private float Grow(float wanted)
    {
        var room = lit == null ? 0 : TargetOutline.RoomAt(rim.Position) / (radius * size * Transform.Scale.X);
        return _grown = Maths.MoveTowards(_grown, room > Beside ? Maths.Clamp(room, 1, wanted) : wanted, Time.Delta / Growing);
    }

    /// <summary>Until it comes next it is not to be tangled with the target.</summary>
    private float SeenBeside(bool isNext)
    {
        var isClear = isNext || lit == null || !TargetOutline.Touches(Transform.Position, radius * size);
        return _seen = Maths.MoveTowards(_seen, isClear ? 1 : 0, Time.Delta / Growing);
    }

    /// <summary>No other is between it and who comes.</summary>
    private bool IsNearest(float from)
    {
        var z = Transform.Position.Z - 1;
        foreach (var other in _all)
            if (other != null && other.Transform.Position.Z > from + Close && other.Transform.Position.Z < z)
                return false;
        return true;
    }

    /// <summary>Who sits in the vehicle would be tangled with the arrows.</summary>
    private bool IsBehind(Body body)
    {
        if (Camera.Main is not { } camera)
            return false;
        var roof = body.Position + new Vector3(0, (_view.OrNone()?.Seen.Max.Y ?? 0) + OverRoof, 0);
        var top = camera.WorldToViewport(roof);
        var edge = camera.WorldToViewport(roof + new Vector3(HalfWidth, 0, 0));
        var at = camera.WorldToViewport(Transform.Position - new Vector3(0, ArrowFoot, 0));
        return at.Y < top.Y && Math.Abs(at.X - top.X) < Math.Abs(edge.X - top.X);
    }

    /// <summary>It takes whom it has shown that it will, and nobody else.</summary>
    private void Foresee(Body body, float way, bool isNext)
    {
        if (lit == null || body.Get<AirSteering>() is not { } hand)
            return;
        if (!isNext || way < -Through)
            _leads = false;
        else if (way > Decided)
            _leads = Math.Abs(AsideOf(hand, way / Math.Max(body.Velocity.Z, 1))) < _reach + (_leads ? Sure : -Sure);
        lit.LocalScale = _leads ? _lit : default;
        _zone.OrNone()?.Enabled = _leads;
        _missed.OrNone()?.isTaken = _leads;
        if (!_leads)
            return;
        var meets = Time.Now + way / Math.Max(body.Velocity.Z, 1);
        _meets = _ledAt == Time.Frame ? Math.Min(_meets, meets) : meets;
        _ledAt = Time.Frame;
    }

    /// <summary>Metres between the two when he comes by.</summary>
    private float AsideOf(AirSteering hand, float seconds)
    {
        var at = Transform.Position;
        return at.X + (_swing.OrNone()?.MovementIn(seconds).X ?? 0) - hand.PassesAt(at.Z);
    }
}
