namespace GameContent;

/// <summary>
/// Things that fly up on both sides of a vehicle that comes down among them, whole in the picture: it breaks through them.
/// </summary>
internal sealed class FlyingThings : Component
{
    /// <summary>Seconds in the air.</summary>
    private const float Life = 1.3f;

    /// <summary>Of the way to where they are highest, each second: there they are at once.</summary>
    private const float Bang = 16;

    /// <summary>Seconds until they fly on: nothing hangs in the air when all is over.</summary>
    private const float Aloft = 0.55f;

    /// <summary>The same under a wreck that leaps: until it is nearly down again.</summary>
    private const float AloftInLeap = 0.61f;

    /// <summary>Of the speed of time.</summary>
    private const float Slowest = 0.05f;

    /// <summary>
    /// Where in the picture each flies, from its middle to its edges, how many metres behind the vehicle, and its length there: on
    /// both sides of it and below its bumper, and never before the target and the driver.
    /// </summary>
    private static readonly (Vector2 Place, float Behind, float Size)[] Ways =
    [
        (new(-0.86f, -0.14f), 0.4f, 0.46f),
        (new(0.92f, -0.08f), 1.4f, 0.45f),
        (new(-0.64f, -0.5f), -0.9f, 0.5f),
        (new(0.82f, -0.48f), -0.9f, 0.5f),
    ];

    /// <summary>The same for sides of a crate that has burst: only beside the wheels, or they would hide the face of the vehicle.</summary>
    private static readonly (Vector2 Place, float Behind, float Size)[] Boards =
    [
        (new(0.96f, -0.3f), 0.6f, 0.44f), (new(-0.98f, -0.36f), 0.6f, 0.44f),
    ];

    /// <summary>From the picture's middle to its lower edge.</summary>
    private const float Lowest = -0.3f;

    /// <summary>Of the picture's half, each second and second: they leave it at its sides.</summary>
    private const float Leaving = 28;
    private const float LeavingInLeap = 400;

    /// <summary>Of their usual size, beside a vehicle that takes more of the picture: they are whole there.</summary>
    public float share = 1;

    /// <summary>
    /// Metres by which they are farther behind the vehicle, and of the picture's half by which they fly higher: who is seen from
    /// above is not hidden by them.
    /// </summary>
    public float deeper, higher;

    private readonly record struct Thing(
        MeshRenderer Look,
        float Scale,
        Vector3 Middle,
        Quaternion Turn,
        Vector3 Axis,
        float Spin,
        Vector2 Place,
        float Behind,
        float Size
    );

    private Thing[] _things = [];
    private float _age = Life;
    private float _ground;
    private float _near;
    private bool _isShown;
    private bool _leaps;
    private float _side = 1;

    public bool IsOver => _age >= Life;
    public bool AreLeaving => _age >= Aloft;

    /// <param name="things">What belongs to the place.</param>
    /// <param name="pieces">Of what has burst; none in water, and by a person.</param>
    public static FlyingThings Build(SceneBuilder s, SceneObject parent, Heap[] things, Heap? pieces)
    {
        var flying = s.Object("FlyingThings", parent).Add<FlyingThings>();
        var chance = new ChanceSource(61);
        flying._things = new Thing[Ways.Length + (pieces == null ? 0 : Boards.Length)];
        for (var i = 0; i < flying._things.Length; i++)
        {
            var thing = i < Ways.Length || pieces == null ? things[i % things.Length] : pieces;
            var (place, behind, size) = i < Ways.Length ? Ways[i] : Boards[i - Ways.Length];
            var share = 1 / Math.Max(thing.Size.X, Math.Max(thing.Size.Y, thing.Size.Z));
            var look = s.Put("Thing", thing.Look(i), Heap.PaintThrown, flying.Object).WithoutShadow().Get<MeshRenderer>()!;
            look.Enabled = false;
            flying._things[i] = new(
                look,
                thing.Scale * share,
                new Vector3(0, (0.5f - thing.Foot) * thing.Size.Y * share, 0),
                Turned(i),
                Axis(i, chance.InUnitSphere),
                chance.Range(2f, 4f),
                place,
                behind,
                size
            );
        }
        return flying;
    }

    /// <summary>Aslant, so that one sees their depth.</summary>
    private static Quaternion Turned(int number) => number < Ways.Length
        ? Maths.FromEuler(-25, number % 2 == 0 ? 215 : 145, number % 2 == 0 ? 24 : -20)
        : Maths.FromEuler(25, 20, 50 + 80 * number);

    /// <summary>Boards spin as wheels do, before the eye: from the side there is little of them to see.</summary>
    private static Vector3 Axis(int number, Vector3 any) => Maths.Normalise(number < Ways.Length ? any : Vector3.UnitZ + any / 4);

    /// <summary>As far as there is room above what is told there.</summary>
    /// <param name="outline">Of the target, in the picture.</param>
    /// <param name="length">Metres, a metre from the eye.</param>
    private static Vector2 BelowTarget(Camera camera, (Vector2 Middle, float Radius)? outline, Vector2 place, float length)
    {
        if (outline is not { } target)
            return place;
        var high = camera.HalfHeight();
        var room = target.Radius + length / 2;
        var middle = 2 * target.Middle - Vector2.One;
        return Math.Abs(place.X - middle.X) * high * camera.Aspect < room
            ? place with
            {
                Y = Maths.Clamp(middle.Y - room / high, Math.Min(Lowest, place.Y), place.Y),
            }
            : place;
    }

    /// <param name="ground">Its height.</param>
    /// <param name="shows">No: it only takes its time.</param>
    /// <param name="near">Metres from the eye to the vehicle: none is shown to who is nearer.</param>
    public void Play(float ground, bool shows = true, float near = 0) => (_age, _ground, _isShown, _near) = (0, ground, shows, near);

    /// <summary>Once more, under a wreck that leaps and comes down again: what flew to the left flies to the right.</summary>
    /// <param name="ground">Its height.</param>
    public void Again(float ground)
    {
        _leaps = true;
        _side = -_side;
        Play(ground);
    }

    protected override void LateStep()
    {
        if (IsOver || Camera.Main is not { } camera)
            return;
        // In slow motion, too, one sees it burst. Under a wreck that leaps it lasts until that is down again.
        _age += _leaps ? Time.Delta : Time.Delta / MathF.Sqrt(Math.Max(Time.Scale, Slowest));
        var eye = camera.Transform;
        var away = Vector3.Dot(Transform.Position - eye.Position, eye.Forward);
        var high = camera.HalfHeight();
        var leaving = Math.Max(_age - (_leaps ? AloftInLeap : Aloft), 0);
        var left = (_leaps ? LeavingInLeap : Leaving) * leaving * leaving;
        var outline = TargetOutline.InPicture(camera);
        foreach (var thing in _things)
        {
            thing.Look.Enabled = _isShown && !IsOver && away > _near;
            // Metres, a metre from the eye.
            var length = thing.Size * share * high * camera.Aspect;
            var from = new Vector2(thing.Place.X * _side * MathF.Sqrt(share), thing.Place.Y + higher);
            var place = BelowTarget(camera, outline, from, length) + new Vector2(Math.Sign(from.X) * left, 0);
            var way = camera.WayTo(place);
            var behind = thing.Behind + deeper;
            // None of them is in the ground.
            var far = way.Y < 0 ? Math.Min(away + behind, (eye.Position.Y - _ground) / (length / 2 - way.Y)) : away + behind;
            var at = Vector3.Lerp(
                Transform.Position with { Y = _ground } + eye.Forward * behind,
                eye.Position + way * far,
                1 - MathF.Exp(-Bang * _age)
            );
            var turn = Quaternion.CreateFromAxisAngle(thing.Axis, thing.Spin * _age) * thing.Turn;
            thing.Look.Transform.Position = at - Vector3.Transform(thing.Middle * length * far, turn);
            thing.Look.Transform.Rotation = turn;
            thing.Look.Transform.LocalScale = new Vector3(thing.Scale * length * far);
        }
    }
}
