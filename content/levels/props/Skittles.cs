namespace GameContent;

/// <summary>
/// Stand on the deck of a ramp, and fly before whoever drives down through them. They are only seen: nobody gets slower by them,
/// or goes another way.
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

        /// <summary>The share of its size that is left.</summary>
        public float Size;
    }

    // Pieces of the deck: from its end to the last ones, from one pair of rows, or one that stands alone, to the next, and from
    // the start to the first.
    private const int Last = 10;
    private const int Pitch = 9;
    private const int Alone = 6;
    private const int First = 13;

    // Metres from the middle of a vehicle to what it throws: ahead, behind, and to each side.
    private const float Ahead = 2.6f;
    private const float Behind = 1;
    private const float Aside = 2.8f;
    private const float Middle = 0.6f;

    /// <summary>Metres from the deck to a vehicle's wheels: whoever is higher passes over them.</summary>
    private const float Over = 1;

    /// <summary>Metres a second, beyond the speed of the vehicle: they fly on before it.</summary>
    private static readonly Vector2 Onward = new(3, 8);

    /// <summary>
    /// Metres from its middle to where they fly beside it: out of its way and off its roof at once, and then in the picture for
    /// long.
    /// </summary>
    private static readonly Vector2 Outward = new(2.3f, 4);

    /// <summary>How soon they are there, in shares a second.</summary>
    private const float Parting = 5;

    /// <summary>Times: the eye is on the right, and what flies there would be large, and cut off by the picture's edge.</summary>
    private const float Rightward = 1.8f;

    private static readonly Vector2 Upward = new(9, 16);

    /// <summary>Metres. Over a vehicle that is higher they fly higher, so many metres a second for each metre.</summary>
    private const float Low = 1.5f;
    private const float UpwardByHeight = 5;

    private const float Gravity = 17;

    /// <summary>Of their speed, when they come down on the deck.</summary>
    private const float Bounce = 0.45f;

    /// <summary>Radians a second.</summary>
    private static readonly Vector2 Spins = new(5, 13);

    /// <summary>Radians to each side, of what does not tumble.</summary>
    private const float Lean = 0.8f;

    /// <summary>Seconds from one blow to the next.</summary>
    private const float Pause = 0.4f;

    /// <summary>Pieces that burst from one.</summary>
    private const int Burst = 14;

    // In the picture, the corner that the gauges fill, and the share of itself by which a thing may be beyond an edge. Then it goes,
    // so much of its size a second.
    private static readonly Vector2 Gauges = new(0.3f, 0.825f);
    private const float Cut = 0.2f;
    private const float Going = 9;

    /// <summary>Seconds in which one flies off the bumper. Later none is to be seen around the head of who drives, nor on a roof.</summary>
    private const float OffBumper = 0.2f;

    // Metres above the roof, and around that point, which stay free.
    private const float OverRoof = 0.4f;
    private const float AroundHead = 0.5f;

    /// <summary>Metres below the deck, where nobody sees them any more.</summary>
    private const float Deep = 9;

    /// <summary>What bursts from one at each blow.</summary>
    public ParticleSystem? pieces;

    public ClipType sound;
    public bool tumbles;

    /// <summary>Metres: they turn as they fly.</summary>
    public float longest;

    /// <summary>Metres farther aside than others.</summary>
    public float beyond;

    /// <summary>Of the deck.</summary>
    public Vector3[] line = [];

    /// <summary>Of its width.</summary>
    public float half;

    /// <summary>Whoever has leapt comes down among them, and rolls on.</summary>
    public bool isOnRoad;

    /// <summary>Its own: the run is the same without them.</summary>
    private readonly ChanceSource _chance = new(951);

    private Transform[] _pieces = [];
    private Flight[] _flights = [];
    private float _heard;
    private Vector3 _last;
    private Closeups? _closeups;
    private RunView? _view;

    /// <summary>In the picture, and the distance from the eye.</summary>
    private Vector3 _head;

    /// <summary>In rows that are offset to each other, two by two, between the coins.</summary>
    public static void Put(SceneBuilder s, SceneObject parent, RampLine line, Skittle kind)
    {
        var skittles = Begin(s, parent, line.Points(), line.Width / 2, kind);
        var across = (int)(line.Width / kind.Spacing);
        var number = 0;
        for (var at = Last; at < skittles.line.Length - line.PadPieces - First; at += across > 1 ? Pitch : Alone)
            for (var row = 0; row < 2; row++)
                for (var i = 0; i < across - row; i++, number++)
                    Stand(
                        s, skittles, kind,
                        skittles.line[^(at - row)] + new Vector3((i - (across - row - 1) / 2f) * kind.Spacing, 0, 0),
                        number);
    }

    /// <summary>On a road below a ramp.</summary>
    /// <param name="line">Its middle.</param>
    /// <param name="half">Of its width.</param>
    public static void PutOnRoad(SceneBuilder s, SceneObject parent, Vector3[] line, float half, Skittle kind, IEnumerable<Vector3> places)
    {
        var skittles = Begin(s, parent, line, half, kind);
        var number = 0;
        skittles.isOnRoad = true;
        foreach (var place in places)
            Stand(s, skittles, kind, place, number++);
    }

    private static Skittles Begin(SceneBuilder s, SceneObject parent, Vector3[] line, float half, Skittle kind)
    {
        var skittles = s.Object("Skittles", parent).Add<Skittles>();
        skittles.sound = kind.Sound;
        skittles.tumbles = kind.Tumbles;
        skittles.longest = kind.Longest;
        skittles.beyond = kind.ExtraSideways;
        skittles.line = line;
        skittles.half = half;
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
        // Whoever runs is moved, and has no speed of his own.
        var runner = RagdollController.Ins is { isRunningStage: true } one ? one.Transform : null;
        var place = runner?.Position ?? vehicle.Rigid.Position;
        var speed = runner is null ? vehicle.Rigid.Velocity : (place - _last) / Time.Delta;
        _last = place;
        _heard -= Time.Delta;
        // On a road they are seen from beside a long vehicle, too: its nose throws them.
        var ahead = isOnRoad && _view.OrNone() is { Shape.Max.Z: var nose } ? Math.Max(nose, Ahead) : Ahead;
        // Nothing flies between the vehicle and the eye then, and the ramp behind it is clean.
        if (_closeups.OrNone()?.Now == Moment.Jump && !isOnRoad)
        {
            Object.SetActive(false);
            return;
        }
        if (Camera.Main is { } camera && _view.OrNone() is { } view)
            _head = camera.WorldToViewport(vehicle.Transform.ToWorld(view.Seen.Center with { Y = view.Seen.Max.Y + OverRoof }));
        var touches = (runner != null || vehicle.afterJump == isOnRoad) && place.Y < DeckAt(place.Z).Y + Over;
        for (var i = 0; i < _pieces.Length; i++)
        {
            var piece = _pieces[i];
            if (!piece.Object.ActiveSelf)
                continue;
            ref var flight = ref _flights[i];
            var way = piece.Position - place;
            if (touches && way.Z > -Behind && way.Z < ahead && Math.Abs(way.X) < Aside && way.Y < Aside && flight.Time <= 0)
                Throw(piece, ref flight, way, speed);
            if (flight.Spin == 0)
                continue;
            flight.Time -= Time.Delta;
            Fly(piece, ref flight);
            Leave(piece, ref flight);
        }
    }

    private void Throw(Transform piece, ref Flight flight, Vector3 way, Vector3 speed)
    {
        // The target stands to the right of the vehicle in the picture.
        var side = way.X > Middle ? 1 : -1;
        // Over a tall vehicle, too.
        var high = UpwardByHeight * Math.Max((_view.OrNone()?.Shape.Max.Y ?? 0) - Low, 0);
        flight.Velocity =
            speed
            + new Vector3(
                ((Between(Outward) + beyond) * (side > 0 ? Rightward : side) - way.X) * Parting,
                Between(Upward) + high,
                Between(Onward)
            );
        flight.Time = Pause;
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
            burst.Emit(Burst);
        }
        if (_heard > 0)
            return;
        _heard = Pause / 2;
        SfxManager.Instance?.PlaySound(sound);
    }

    private float Between(Vector2 range) => _chance.Range(range.X, range.Y);

    private void Fly(Transform piece, ref Flight flight)
    {
        flight.Velocity.Y -= Gravity * Time.Delta;
        flight.Velocity.X *= MathF.Exp(-Parting * Time.Delta);
        var at = piece.Position + flight.Velocity * Time.Delta;
        var deck = DeckAt(at.Z);
        if (Math.Abs(at.X - deck.X) < half && at.Z < line[^1].Z && at.Y < deck.Y)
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
        if (at.Y < deck.Y - Deep)
            piece.Object.SetActive(false);
    }

    /// <summary>Before the edge of the picture cuts it, or it comes behind the gauges or over a head.</summary>
    private void Leave(Transform piece, ref Flight flight)
    {
        if (Camera.Main is not { } camera || camera.WorldToViewport(piece.Position) is not { Z: > 0 } at)
            return;
        var half = longest / 2 / (2 * camera.HalfHeight() * at.Z);
        var aside = half / camera.Aspect;
        var isCut = Math.Min(at.X, 1 - at.X) < aside * (1 - 2 * Cut);
        var toHead = new Vector2((at.X - _head.X) * camera.Aspect, at.Y - _head.Y);
        var isOverHead = flight.Age > OffBumper && _head.Z > 0 && toHead.Length() < half + AroundHead / (2 * camera.HalfHeight() * _head.Z);
        if (flight.Size == 1 && !isCut && !isOverHead && (at.X - aside > Gauges.X || at.Y + half < Gauges.Y))
            return;
        flight.Size -= Going * Time.RealDelta;
        piece.LocalScale = new Vector3(Math.Max(flight.Size, 0));
        if (flight.Size <= 0)
            piece.Object.SetActive(false);
    }

    /// <summary>Radians since it stood.</summary>
    private float Turned(in Flight flight) => tumbles ? flight.Spin * flight.Age : MathF.Sin(flight.Spin * flight.Age) * Lean;

    /// <summary>The middle of what they lie on.</summary>
    private Vector3 DeckAt(float z)
    {
        const float thick = 0.4f;
        var at = Math.Clamp((z - line[0].Z) / (line[1].Z - line[0].Z), 0, line.Length - 1.01f);
        return Maths.Lerp(line[(int)at], line[(int)at + 1], at - (int)at) + new Vector3(0, thick, 0);
    }
}
