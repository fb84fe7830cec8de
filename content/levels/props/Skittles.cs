namespace GameContent;

/// <summary>
/// Small things that stand on a ramp or a road and fly off when a vehicle drives through them. They are only for show: they never
/// slow a vehicle down or turn it.
/// </summary>
internal sealed class Skittles : Component
{
    private struct Flight
    {
        public Vector3 Velocity;
        public Vector3 Axis;
        public float Spin;
        public float Time;
        public float Age;

        /// <summary>Remaining size of the thing while it shrinks away, from 1 to 0.</summary>
        public float Size;
    }

    /// <summary>Distance from the last row of things to the end of the ramp, in segments of the ramp.</summary>
    private const int LastRow = 10;

    /// <summary>The rows of things come in pairs. This is the distance between two pairs, in segments of the ramp.</summary>
    private const int PairSpacing = 9;

    /// <summary>Distance between two rows if only one thing fits into each row, in segments of the ramp.</summary>
    private const int SingleSpacing = 6;

    /// <summary>Distance from the start of the ramp to the first row of things, in segments of the ramp.</summary>
    private const int FirstRow = 13;

    /// <summary>A vehicle hits things up to this distance ahead of its middle, in metres.</summary>
    private const float HitAhead = 2.6f;

    /// <summary>A vehicle hits things up to this distance behind its middle, in metres.</summary>
    private const float HitBehind = 1;

    /// <summary>A vehicle hits things up to this distance to each side of its middle, in metres.</summary>
    private const float HitSideways = 2.8f;

    /// <summary>
    /// Things farther to the right of the vehicle's middle than this fly to the right, all others to the left. In metres.
    /// </summary>
    private const float MiddleWidth = 0.6f;

    /// <summary>A vehicle higher than this above the ramp passes over the things, in metres.</summary>
    private const float PassingHeight = 1;

    /// <summary>
    /// Things that are hit fly forward faster than the vehicle, by a random speed in this range, in metres per second. They stay visible
    /// ahead of it.
    /// </summary>
    private static readonly Vector2 Onward = new(3, 8);

    /// <summary>
    /// Things that are hit fly along beside the vehicle, at a random distance in this range, in metres. They stay clear of its path and
    /// its roof, but in the frame for a long time.
    /// </summary>
    private static readonly Vector2 Outward = new(2.3f, 4);

    /// <summary>
    /// How fast things that are hit move to their place beside the vehicle, in metres per second for each metre that is left.
    /// </summary>
    private const float SidewaysRate = 5;

    /// <summary>
    /// On the right, things fly farther from the vehicle by this factor. The camera is on that side, and things close to it would look
    /// huge and be cut off by the frame's edge.
    /// </summary>
    private const float RightFactor = 1.8f;

    private static readonly Vector2 Upward = new(9, 16);

    /// <summary>Vehicles taller than this throw things higher, in metres.</summary>
    private const float TallFrom = 1.5f;

    /// <summary>
    /// Additional upward speed for each metre by which a vehicle is taller than <see cref="TallFrom"/>, in metres per second.
    /// </summary>
    private const float UpwardPerMetre = 5;

    private const float Gravity = 17;

    /// <summary>Share of its speed that a thing keeps when it bounces off the ramp.</summary>
    private const float Bounce = 0.45f;

    /// <summary>Range of the speed at which things spin after a hit, in radians per second.</summary>
    private static readonly Vector2 Spins = new(5, 13);

    /// <summary>
    /// Some things rock from side to side after a hit instead of tumbling. This is how far they tilt to each side, in radians.
    /// </summary>
    private const float RockingAngle = 0.8f;

    /// <summary>Minimum time between two hits on the same thing, in seconds.</summary>
    private const float HitInterval = 0.4f;

    /// <summary>Number of fragments from each hit.</summary>
    private const int FragmentCount = 14;

    /// <summary>Right and lower edge of the gauges in the upper left corner of the frame, as fractions of the frame's size.</summary>
    private static readonly Vector2 Gauges = new(0.3f, 0.825f);

    /// <summary>A thing shrinks away when more than this fraction of it is outside the frame.</summary>
    private const float MaxShareOutside = 0.2f;

    /// <summary>How fast a thing shrinks away, as a fraction of its size per second.</summary>
    private const float ShrinkRate = 9;

    /// <summary>
    /// After a hit, a thing may cover the driver's head on the screen for this long, in seconds. Later, it shrinks away if it covers the
    /// head.
    /// </summary>
    private const float InFrontTime = 0.2f;

    /// <summary>Distance from the roof up to the middle of the space that stays free for the driver's head, in metres.</summary>
    private const float HeadAboveRoof = 0.4f;

    /// <summary>Radius of the space that stays free for the driver's head, in metres.</summary>
    private const float HeadRadius = 0.5f;

    /// <summary>Things that have fallen this far below the ramp are removed, in metres.</summary>
    private const float RemovalDepth = 9;

    /// <summary>Fragments that fly from a thing at each hit.</summary>
    public ParticleSystem? pieces;

    public ClipType sound;
    public bool tumbles;

    /// <summary>Longest side of a thing, in metres. Things turn as they fly, so each may be this large in any direction.</summary>
    public float longest;

    /// <summary>Extra distance between the vehicle and the things that fly along beside it, in metres.</summary>
    public float extraSideways;

    /// <summary>Points along the middle of the ramp or road.</summary>
    public Vector3[] line = [];

    /// <summary>Half the width of the ramp or road.</summary>
    public float halfWidth;

    /// <summary>Whether the things stand on a road where vehicles land after their flight, and not on the ramp.</summary>
    public bool isOnRoad;

    /// <summary>A separate random source. Sharing one would change the other random events of a run with a fixed seed.</summary>
    private readonly ChanceSource _chance = new(951);

    private Transform[] _pieces = [];
    private Flight[] _flights = [];
    private float _soundPause;
    private Vector3 _lastPlace;
    private Closeups? _closeups;
    private RunView? _view;

    /// <summary>Place of the driver's head in the frame. Z is its distance from the camera.</summary>
    private Vector3 _head;

    /// <summary>Puts things on a ramp, in pairs of staggered rows between the coins.</summary>
    public static void Put(SceneBuilder s, SceneObject parent, RampLine line, Skittle kind)
    {
        var skittles = Begin(s, parent, line.Points(), line.Width / 2, kind);
        var across = (int)(line.Width / kind.Spacing);
        var number = 0;
        for (var at = LastRow; at < skittles.line.Length - line.PadPieces - FirstRow; at += across > 1 ? PairSpacing : SingleSpacing)
            for (var row = 0; row < 2; row++)
                for (var i = 0; i < across - row; i++, number++)
                    Stand(
                        s, skittles, kind,
                        skittles.line[^(at - row)] + new Vector3((i - (across - row - 1) / 2f) * kind.Spacing, 0, 0),
                        number);
    }

    /// <summary>Puts things on a road behind the ramp's end.</summary>
    /// <param name="line">Points along the middle of the road.</param>
    /// <param name="halfWidth">Half the width of the road.</param>
    public static void PutOnRoad(
        SceneBuilder s,
        SceneObject parent,
        Vector3[] line,
        float halfWidth,
        Skittle kind,
        IEnumerable<Vector3> places
    )
    {
        var skittles = Begin(s, parent, line, halfWidth, kind);
        var number = 0;
        skittles.isOnRoad = true;
        foreach (var place in places)
            Stand(s, skittles, kind, place, number++);
    }

    private static Skittles Begin(SceneBuilder s, SceneObject parent, Vector3[] line, float halfWidth, Skittle kind)
    {
        var skittles = s.Object("Skittles", parent).Add<Skittles>();
        skittles.sound = kind.Sound;
        skittles.tumbles = kind.Tumbles;
        skittles.longest = kind.Longest;
        skittles.extraSideways = kind.ExtraSideways;
        skittles.line = line;
        skittles.halfWidth = halfWidth;
        if (kind.Pieces is { } colors)
            skittles.pieces = DebrisLooks.Chunks(s.Object("Pieces", parent), colors);
        return skittles;
    }

    private static void Stand(SceneBuilder s, Skittles skittles, Skittle kind, Vector3 foot, int number) =>
        s.Put(
            "Skittle",
            kind.Mesh(number),
            kind.Paint(),
            skittles.Object,
            foot + new Vector3(0, kind.Height / 2, 0),
            new Vector3(0, 180 + number * 37 % 60 - 30, 0)
        );

    protected override void OnFirstFrame()
    {
        _pieces = Transform.Children;
        _flights = new Flight[_pieces.Length];
        _closeups = CameraMove.Instance?.Get<Closeups>();
        _view = CameraMove.Instance?.Get<RunView>();
    }

    protected override void LateStep()
    {
        if (!GameManager.inGameplay || Time.Delta <= 0 || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        // A running driver is moved without physics, so calculate his speed from his previous position.
        var runner = RagdollController.Ins is { isRunningStage: true } one ? one.Transform : null;
        var place = runner?.Position ?? vehicle.Rigid.Position;
        var speed = runner is null ? vehicle.Rigid.Velocity : (place - _lastPlace) / Time.Delta;
        _lastPlace = place;
        _soundPause -= Time.Delta;
        // On a road, things fly off when the vehicle's nose touches them. The camera is beside the vehicle there and would show any gap.
        var ahead = isOnRoad && _view.OrNone() is { Shape.Max.Z: var nose } ? Math.Max(nose, HitAhead) : HitAhead;
        // Hide the things during take-off. It is filmed from the front, where they would hide the vehicle.
        if (_closeups.OrNone()?.Now == Moment.Jump && !isOnRoad)
        {
            Object.SetActive(false);
            return;
        }
        if (Camera.Main is { } camera && _view.OrNone() is { } view)
            _head = camera.WorldToViewport(vehicle.Transform.ToWorld(view.Seen.Center with { Y = view.Seen.Max.Y + HeadAboveRoof }));
        var touches = (runner != null || vehicle.afterJump == isOnRoad) && place.Y < DeckAt(place.Z).Y + PassingHeight;
        for (var i = 0; i < _pieces.Length; i++)
        {
            var piece = _pieces[i];
            if (!piece.Object.ActiveSelf)
                continue;
            ref var flight = ref _flights[i];
            var offset = piece.Position - place;
            if (
                touches
                && offset.Z > -HitBehind
                && offset.Z < ahead
                && Math.Abs(offset.X) < HitSideways
                && offset.Y < HitSideways
                && flight.Time <= 0
            )
                Throw(piece, ref flight, offset, speed);
            if (flight.Spin == 0)
                continue;
            flight.Time -= Time.Delta;
            Fly(piece, ref flight);
            ShrinkAway(piece, ref flight);
        }
    }

    private void Throw(Transform piece, ref Flight flight, Vector3 offset, Vector3 speed)
    {
        // Things in the middle fly to the left, because the target is to the right of the vehicle in the frame.
        var side = offset.X > MiddleWidth ? 1 : -1;
        // Throw things higher for tall vehicles, so that they clear the roof.
        var extraUpward = UpwardPerMetre * Math.Max((_view.OrNone()?.Shape.Max.Y ?? 0) - TallFrom, 0);
        flight.Velocity =
            speed
            + new Vector3(
                ((Between(Outward) + extraSideways) * (side > 0 ? RightFactor : side) - offset.X) * SidewaysRate,
                Between(Upward) + extraUpward,
                Between(Onward)
            );
        flight.Time = HitInterval;
        if (flight.Spin == 0)
        {
            flight.Size = 1;
            flight.Spin = Between(Spins);
            flight.Axis = Maths.Normalise(_chance.InUnitSphere * 0.6f + (tumbles ? Vector3.UnitX : -side * Vector3.UnitZ));
        }
        if (pieces.OrNone() is { } burst)
        {
            burst.Transform.Position = piece.Position;
            burst.Carried = speed;
            burst.Emit(FragmentCount);
        }
        if (_soundPause > 0)
            return;
        _soundPause = HitInterval / 2;
        SfxManager.Instance?.PlaySound(sound);
    }

    private float Between(Vector2 range) => _chance.Range(range.X, range.Y);

    private void Fly(Transform piece, ref Flight flight)
    {
        flight.Velocity.Y -= Gravity * Time.Delta;
        flight.Velocity.X *= MathF.Exp(-SidewaysRate * Time.Delta);
        var at = piece.Position + flight.Velocity * Time.Delta;
        var deck = DeckAt(at.Z);
        if (Math.Abs(at.X - deck.X) < halfWidth && at.Z < line[^1].Z && at.Y < deck.Y)
        {
            at.Y = deck.Y;
            var slope = (DeckAt(at.Z + 1).Y - deck.Y) * flight.Velocity.Z;
            flight.Velocity = flight.Velocity with
            {
                Y = slope + Math.Abs(flight.Velocity.Y - slope) * Bounce,
                Z = flight.Velocity.Z * 0.9f,
            };
        }
        piece.Position = at;
        var turned = Turned(flight);
        flight.Age += Time.Delta;
        piece.Rotation = Quaternion.CreateFromAxisAngle(flight.Axis, Turned(flight) - turned) * piece.Rotation;
        if (at.Y < deck.Y - RemovalDepth)
            piece.Object.SetActive(false);
    }

    /// <summary>
    /// Shrinks a thing away before the frame's edge cuts it off, or before it covers the gauges or the driver's head.
    /// </summary>
    private void ShrinkAway(Transform piece, ref Flight flight)
    {
        if (Camera.Main is not { } camera || camera.WorldToViewport(piece.Position) is not { Z: > 0 } at)
            return;
        var half = longest / 2 / (2 * camera.HalfHeight() * at.Z);
        var halfWidthInFrame = half / camera.Aspect;
        var isCut = Math.Min(at.X, 1 - at.X) < halfWidthInFrame * (1 - 2 * MaxShareOutside);
        var toHead = new Vector2((at.X - _head.X) * camera.Aspect, at.Y - _head.Y);
        var isOverHead =
            flight.Age > InFrontTime && _head.Z > 0 && toHead.Length() < half + HeadRadius / (2 * camera.HalfHeight() * _head.Z);
        if (flight.Size == 1 && !isCut && !isOverHead && (at.X - halfWidthInFrame > Gauges.X || at.Y + half < Gauges.Y))
            return;
        flight.Size -= ShrinkRate * Time.RealDelta;
        piece.LocalScale = new Vector3(Math.Max(flight.Size, 0));
        if (flight.Size <= 0)
            piece.Object.SetActive(false);
    }

    /// <summary>How far the thing has turned since it was hit, in radians.</summary>
    private float Turned(in Flight flight) => tumbles ? flight.Spin * flight.Age : MathF.Sin(flight.Spin * flight.Age) * RockingAngle;

    /// <summary>Returns the middle of the ramp's surface at this Z coordinate.</summary>
    private Vector3 DeckAt(float z)
    {
        const float thick = 0.4f;
        var at = Math.Clamp((z - line[0].Z) / (line[1].Z - line[0].Z), 0, line.Length - 1.01f);
        return Maths.Lerp(line[(int)at], line[(int)at + 1], at - (int)at) + new Vector3(0, thick, 0);
    }
}
