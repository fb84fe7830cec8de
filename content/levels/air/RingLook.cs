namespace GameContent;

/// <summary>
/// Makes a ring easy to find. It is larger while it is far away, and the light inside it flickers when it is the next one. The ring changes
/// its colour as soon as the vehicle is on course to fly through it, so that players needn't judge the distance.
/// </summary>
internal sealed class RingLook : Component
{
    /// <summary>Distance from which a ring is drawn larger than it is, in metres.</summary>
    private const float NearDistance = 25;

    /// <summary>Distance from which a ring is drawn at its largest, in metres.</summary>
    private const float FarDistance = 130;

    /// <summary>Time that the ring takes to change its size, in seconds.</summary>
    private const float GrowTime = 0.25f;

    /// <summary>A ring counts as the next one if the vehicle will reach it within this time, in seconds.</summary>
    private const float NextRingTime = 1.4f;

    /// <summary>
    /// Distant rings are drawn larger than they are. A ring beside the target grows only until it touches the target. A ring counts as
    /// beside the target if its middle is farther than this from the target's edge on the screen, as a fraction of the ring's radius.
    /// </summary>
    private const float MinRoomBesideTarget = 0.35f;

    private const float FlickerFrequency = 22;
    private const float LitAlpha = 0.7f;

    /// <summary>The arrows inside a ring disappear when the vehicle is closer than this, in metres.</summary>
    private const float ArrowHideDistance = 13;

    /// <summary>
    /// The arrows inside a ring leave this much space above the vehicle's roof, in metres, for a driver's head or a roof rack.
    /// </summary>
    private const float HeadRoom = 0.4f;

    /// <summary>
    /// The arrows inside a ring are hidden while the vehicle would cover them on the screen. The vehicle covers everything up to this far
    /// to its left and right, in metres.
    /// </summary>
    private const float OverlapHalfWidth = 1.6f;

    /// <summary>How far the arrows reach below the middle of the ring, in metres.</summary>
    private const float ArrowFoot = 0.8f;

    /// <summary>
    /// Distance from the middle of a vehicle to its wing mirror, in metres. A vehicle that touches the ring's zone with a mirror counts
    /// as having flown through.
    /// </summary>
    private const float VehicleHalfWidth = 1.4f;

    /// <summary>
    /// Tolerance at the edge of the ring, in metres. It keeps the ring from flickering between hit and miss, and a gust of wind can't
    /// turn an announced hit into a miss.
    /// </summary>
    private const float EdgeTolerance = 0.35f;

    /// <summary>
    /// Once the vehicle is this close, in metres, the ring no longer changes its prediction of whether the vehicle will fly through it.
    /// </summary>
    private const float DecisionDistance = 4.5f;

    /// <summary>
    /// Distance behind the ring within which the vehicle can still trigger it, in metres. The fastest vehicles move that far in one
    /// physics step.
    /// </summary>
    private const float PassDistance = 3;

    /// <summary>How much thicker the glowing tube around a ring is than its rim, in metres.</summary>
    private const float SleeveExtra = 0.06f;

    /// <summary>Smallest thickness of the glowing tube around a ring, in metres.</summary>
    private const float MinSleeve = 0.36f;

    public Transform rim = null!;
    public MeshRenderer light = null!;
    public Color color;
    public float size = 1;

    /// <summary>
    /// How much larger than its real size the next ring is drawn from far away. The rings behind it stay small and are visible through
    /// it.
    /// </summary>
    public float farSize = 2;

    /// <summary>
    /// Arrows inside the ring. They are shown only in the nearest ring, because many arrows would be confusing, and only where they don't
    /// cover the target.
    /// </summary>
    public Transform? arrows;

    /// <summary>The glowing tube around the rim, shown while the vehicle is on course to fly through the ring.</summary>
    public Transform? lit;

    public float radius;

    private static long _onCourseFrame;
    private static double _arrival;

    private readonly RingPlacement _sight = new();
    private Material _paint = null!;
    private MissedRing? _missed;
    private Vector3 _litScale;
    private Swaying? _swing;
    private BoxCollider? _zone;

    /// <summary>A vehicle that passes within this distance of the ring's middle counts as having flown through, in metres.</summary>
    private float _reach;

    /// <summary>True if the vehicle is on course to fly through this ring.</summary>
    private bool _isOnCourse;

    /// <summary>
    /// The ring's light on its surroundings. Only the next ring has it on. Otherwise there would be many circles of light on the
    /// ground before the flight begins.
    /// </summary>
    private Light? _shine;

    private RingLook[] _all = [];
    private RunView? _view;

    /// <summary>Factor for the ring's size, from 0 to 1. 0 hides a ring that would overlap the target on the screen.</summary>
    private float _seen = 1;

    /// <summary>The ring grows when the vehicle will soon reach it. This is how far it has grown, from 0 to 1.</summary>
    private float _growth;

    /// <summary>
    /// How much larger than its real size the ring is drawn now. It is drawn smaller if it would otherwise cover the target on the screen.
    /// </summary>
    private float _sizeFactor = 1;

    /// <summary>True if the vehicle is on course to fly through any ring.</summary>
    public static bool AnyLeads => Time.Frame - _onCourseFrame is 0 or 1;

    /// <summary>Time until the vehicle flies through the next ring, in seconds, or infinity.</summary>
    public static float Coming => AnyLeads ? (float)(_arrival - Time.Now) : float.PositiveInfinity;

    /// <returns>The component that was added to the ring.</returns>
    public static RingLook Add(SceneBuilder s, SceneObject ring, SceneObject rim, float radius, Color color)
    {
        var look = ring.Add<RingLook>();
        var thick = rim.AllBelow<MeshRenderer>().Select(static part => part.Mesh!.Bounds.Extents.Z).DefaultIfEmpty().Max();
        var light = s.Put("Light", AirThings.Disc, Paints.Light, rim, default, default, radius).WithoutShadow();
        if (Levels.IsProduct)
        {
            ring.Add<MissedRing>().radius = radius;
            var grown = radius / AirRing.Radius;
            var lit = s.Put(
                    "Lit",
                    AirThings.LitRing(Math.Max(thick + SleeveExtra, MinSleeve) / grown),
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
        look.rim = rim.Transform;
        look.light = light.Get<MeshRenderer>()!;
        look.color = Color.Lerp(color, Color.White, 0.5f);
        look.size = rim.Transform.LocalScale.X;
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
        _reach = zone.Size.X / 2 * scale + VehicleHalfWidth;
        // Widen the zone, so that even the narrowest vehicle touches it wherever it comes through.
        zone.Size = zone.Size with { X = 2 * (_reach + EdgeTolerance) / scale };
    }

    protected override void OnCreated()
    {
        _paint = light.Material!;
        _missed = Get<MissedRing>();
        _litScale = lit.OrNone()?.LocalScale ?? default;
    }

    protected override void FrameStep()
    {
        var open = _missed.OrNone()?.Open ?? 1;
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body } vehicle)
            return;
        var distance = Transform.Position.Z - body.Position.Z;
        var isNext = distance < NextRingTime * body.Velocity.Z;
        Decide(body, distance, isNext);
        _shine.OrNone()?.Enabled = isNext;
        if (!vehicle.afterJump)
        {
            // Before take-off, let the ring neither grow nor flicker.
            _paint.Color = AirThings.Lit.WithAlpha(_isOnCourse ? LitAlpha : 0);
            rim.LocalScale = new Vector3(size * open * SeenBeside(isNext: false));
            return;
        }
        _growth = Maths.MoveTowards(_growth, isNext ? 1 : 0, Time.Delta / GrowTime);
        var grown = Grow(Maths.Lerp(1, farSize, (distance - NearDistance) / (FarDistance - NearDistance) * _growth));
        if (isNext && lit != null && _view.OrNone() is { Drives: true } view)
        {
            var seconds = distance / Math.Max(body.Velocity.Z, 1);
            var beside = body.Get<AirSteering>() is { } steering ? -MissDistance(steering, seconds) : 0;
            rim.LocalPosition = new Vector3(
                _sight.Step(Transform.Position, radius * size * grown * Transform.Scale.X, seconds, beside, view) / Transform.Scale.X,
                0
            );
        }
        rim.LocalScale = new Vector3(size * grown * open * SeenBeside(isNext));
        var showsArrows =
            isNext
            && distance > ArrowHideDistance
            && IsNearest(body.Position.Z)
            && !IsBehind(body)
            && !TargetOutline.Touches(rim.Position, ArrowFoot);
        arrows.OrNone()?.LocalScale = new Vector3(showsArrows ? AirRing.ArrowSize : 0);
        _paint.Color = (_isOnCourse ? AirThings.Lit : color).WithAlpha(
            (
                _isOnCourse ? LitAlpha
                : isNext ? 0.4f + 0.25f * MathF.Sin((float)Time.Now * FlickerFrequency)
                : 0
            ) * FadingPane.Seen(Transform.Position)
        );
    }

    /// <summary>Limits the size so that the ring doesn't cover the target.</summary>
    private float Grow(float wanted)
    {
        var room = lit == null ? 0 : TargetOutline.RoomAt(rim.Position) / (radius * size * Transform.Scale.X);
        var limited = room > MinRoomBesideTarget ? Maths.Clamp(room, 1, wanted) : wanted;
        return _sizeFactor = Maths.MoveTowards(_sizeFactor, limited, Time.Delta / GrowTime);
    }

    /// <summary>
    /// Hides the ring while it overlaps the target on the screen. The ring that the vehicle will reach next is always shown.
    /// </summary>
    private float SeenBeside(bool isNext)
    {
        var isClear = isNext || lit == null || !TargetOutline.Touches(Transform.Position, radius * size);
        return _seen = Maths.MoveTowards(_seen, isClear ? 1 : 0, Time.Delta / GrowTime);
    }

    /// <summary>True if there is no other ring between this one and the vehicle.</summary>
    private bool IsNearest(float from)
    {
        var z = Transform.Position.Z - 1;
        foreach (var other in _all)
            if (other != null && other.Transform.Position.Z > from + ArrowHideDistance && other.Transform.Position.Z < z)
                return false;
        return true;
    }

    /// <summary>True if the vehicle and its driver would overlap the arrows on the screen.</summary>
    private bool IsBehind(Body body)
    {
        if (Camera.Main is not { } camera)
            return false;
        var roof = body.Position + new Vector3(0, (_view.OrNone()?.Seen.Max.Y ?? 0) + HeadRoom, 0);
        var top = camera.WorldToViewport(roof);
        var edge = camera.WorldToViewport(roof + new Vector3(OverlapHalfWidth, 0, 0));
        var at = camera.WorldToViewport(Transform.Position - new Vector3(0, ArrowFoot, 0));
        return at.Y < top.Y && Math.Abs(at.X - top.X) < Math.Abs(edge.X - top.X);
    }

    /// <summary>
    /// Decides whether the vehicle will fly through the ring, and shows the result by lighting up the ring. The ring then only affects
    /// vehicles for which it has lit up.
    /// </summary>
    private void Decide(Body body, float distance, bool isNext)
    {
        if (lit == null || body.Get<AirSteering>() is not { } steering)
            return;
        if (!isNext || distance < -PassDistance)
            _isOnCourse = false;
        else if (distance > DecisionDistance)
        {
            var miss = Math.Abs(MissDistance(steering, distance / Math.Max(body.Velocity.Z, 1)));
            _isOnCourse = miss < _reach + (_isOnCourse ? EdgeTolerance : -EdgeTolerance);
        }
        lit.LocalScale = _isOnCourse ? _litScale : default;
        _zone.OrNone()?.Enabled = _isOnCourse;
        _missed.OrNone()?.staysOpen = _isOnCourse;
        if (!_isOnCourse)
            return;
        var arrival = Time.Now + distance / Math.Max(body.Velocity.Z, 1);
        _arrival = _onCourseFrame == Time.Frame ? Math.Min(_arrival, arrival) : arrival;
        _onCourseFrame = Time.Frame;
    }

    /// <summary>Sideways distance between the ring and the vehicle at the moment when the vehicle passes the ring, in metres.</summary>
    private float MissDistance(AirSteering steering, float seconds)
    {
        var at = Transform.Position;
        return at.X + (_swing.OrNone()?.MovementIn(seconds).X ?? 0) - steering.PassesAt(at.Z);
    }
}
