namespace GameContent;

/// <summary>
/// Things that fly up on both sides of a vehicle that comes down among them. They are placed by where they appear on the screen, so that
/// all of them are completely visible.
/// </summary>
internal sealed class FlyingDebris : Component
{
    /// <summary>How long the things stay in the air, in seconds.</summary>
    private const float Life = 1.3f;

    /// <summary>
    /// How fast the things reach their highest point, in metres per second for each metre that is left. They reach it almost at once.
    /// </summary>
    private const float RiseRate = 16;

    /// <summary>The thrown things begin to leave the screen after this time, in seconds. They are gone before the run ends.</summary>
    private const float LeaveAfter = 0.55f;

    /// <summary>
    /// A wreck that bounces throws up the things once more. This is the value of <see cref="LeaveAfter"/> for this second time. The things
    /// stay on the screen until the wreck has nearly come down.
    /// </summary>
    private const float LeaveAfterInJump = 0.61f;

    /// <summary>
    /// In slow motion, the things slow down less than everything else. Time scales below this value count as this value, because the code
    /// divides by them.
    /// </summary>
    private const float MinTimeScale = 0.05f;

    /// <summary>
    /// `Place` is a thing's position on the screen, from -1 to 1. `Behind` is how much farther from the camera the thing is than the
    /// vehicle, in metres. `Size` is its length as a fraction of half the screen's width. On the screen, the things are to the left and
    /// right of the vehicle, so that they hide neither the target nor the driver.
    /// </summary>
    private static readonly (Vector2 Place, float Behind, float Size)[] Places =
    [
        (new(-0.86f, -0.14f), 0.4f, 0.46f),
        (new(0.92f, -0.08f), 1.4f, 0.45f),
        (new(-0.64f, -0.5f), -0.9f, 0.5f),
        (new(0.82f, -0.48f), -0.9f, 0.5f),
    ];

    /// <summary>
    /// Positions and sizes for the sides of a burst crate. They stay beside the wheels. Otherwise they would hide the front of the vehicle.
    /// </summary>
    private static readonly (Vector2 Place, float Behind, float Size)[] Boards =
    [
        (new(0.96f, -0.3f), 0.6f, 0.44f), (new(-0.98f, -0.36f), 0.6f, 0.44f),
    ];

    /// <summary>Things that would cover the target move down on the screen, but no lower than this place on the screen.</summary>
    private const float LowestPlace = -0.3f;

    /// <summary>Acceleration with which the things leave the screen at its sides, in half screen widths per second squared.</summary>
    private const float LeaveAcceleration = 28;

    /// <summary>The value of <see cref="LeaveAcceleration"/> after a bouncing wreck has thrown up the things once more.</summary>
    private const float LeaveAccelerationInJump = 400;

    /// <summary>Scale of the things. Smaller things stay completely visible even if the vehicle fills much of the screen.</summary>
    public float share = 1;

    /// <summary>
    /// Moves the flying things farther away from the camera, in metres, so that they don't hide a character who is seen from above.
    /// </summary>
    public float deeper;

    /// <summary>Moves the flying things up on the screen, as a fraction of half the screen's height.</summary>
    public float higher;

    private readonly record struct Piece(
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

    private Piece[] _pieces = [];
    private float _age = Life;
    private float _ground;
    private float _hiddenWithin;
    private bool _isShown;
    private bool _isJump;
    private float _side = 1;

    public bool IsOver => _age >= Life;
    public bool AreLeaving => _age >= LeaveAfter;

    /// <param name="things">Things that fly up. They suit the scenery.</param>
    /// <param name="pieces">Sides of a burst crate. Null in water, and for a character without a vehicle.</param>
    public static FlyingDebris Build(SceneBuilder s, SceneObject parent, Heap[] things, Heap? pieces)
    {
        var flying = s.Object("FlyingThings", parent).Add<FlyingDebris>();
        var chance = new ChanceSource(61);
        flying._pieces = new Piece[Places.Length + (pieces == null ? 0 : Boards.Length)];
        for (var i = 0; i < flying._pieces.Length; i++)
        {
            var thing = i < Places.Length || pieces == null ? things[i % things.Length] : pieces;
            var (place, behind, size) = i < Places.Length ? Places[i] : Boards[i - Places.Length];
            var share = 1 / Math.Max(thing.Size.X, Math.Max(thing.Size.Y, thing.Size.Z));
            var look = s.Put("Thing", thing.Look(i), Heap.PaintThrown, flying.Object).WithoutShadow().Get<MeshRenderer>()!;
            look.Enabled = false;
            flying._pieces[i] = new(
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

    /// <summary>The rotation at which a thing flies. It shows the thing at an angle, so that its depth is visible.</summary>
    private static Quaternion Turned(int number) => number < Places.Length
        ? Maths.FromEuler(-25, number % 2 == 0 ? 215 : 145, number % 2 == 0 ? 24 : -20)
        : Maths.FromEuler(25, 20, 50 + 80 * number);

    /// <summary>The axis around which a thing spins. Boards always show the camera their flat side, because they are thin.</summary>
    private static Vector3 Axis(int number, Vector3 any) => Maths.Normalise(number < Places.Length ? any : Vector3.UnitZ + any / 4);

    /// <summary>Moves a thing down if it would cover the target, but never so far that it covers the texts on the screen.</summary>
    /// <param name="outline">The circle that the target fills on the screen.</param>
    /// <param name="length">The thing's length, divided by its distance from the camera.</param>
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
                Y = Maths.Clamp(middle.Y - room / high, Math.Min(LowestPlace, place.Y), place.Y),
            }
            : place;
    }

    /// <param name="ground">Height of the ground.</param>
    /// <param name="shows">
    /// Whether the things are visible. Even if they aren't, <see cref="IsOver"/> tells when the next burst may begin.
    /// </param>
    /// <param name="near">The things are hidden while the vehicle is closer to the camera than this, in metres.</param>
    public void Play(float ground, bool shows = true, float near = 0)
    {
        _age = 0;
        _ground = ground;
        _isShown = shows;
        _hiddenWithin = near;
    }

    /// <summary>Plays the effect once more below a wreck that bounces up again. Left and right are swapped this time.</summary>
    /// <param name="ground">Height of the ground.</param>
    public void Again(float ground)
    {
        _isJump = true;
        _side = -_side;
        Play(ground);
    }

    protected override void LateStep()
    {
        if (IsOver || Camera.Main is not { } camera)
            return;
        // In slow motion, the things move faster than everything else. After a wreck has bounced up again, they move in game time instead,
        // so that they stay in the air until the wreck comes down.
        _age += _isJump ? Time.Delta : Time.Delta / MathF.Sqrt(Math.Max(Time.Scale, MinTimeScale));
        var view = camera.Transform;
        var away = Vector3.Dot(Transform.Position - view.Position, view.Forward);
        var high = camera.HalfHeight();
        var leaving = Math.Max(_age - (_isJump ? LeaveAfterInJump : LeaveAfter), 0);
        var left = (_isJump ? LeaveAccelerationInJump : LeaveAcceleration) * leaving * leaving;
        var outline = TargetOutline.InPicture(camera);
        foreach (var thing in _pieces)
        {
            thing.Look.Enabled = _isShown && !IsOver && away > _hiddenWithin;
            // The thing's length, divided by its distance from the camera.
            var length = thing.Size * share * high * camera.Aspect;
            var from = new Vector2(thing.Place.X * _side * MathF.Sqrt(share), thing.Place.Y + higher);
            var place = BelowTarget(camera, outline, from, length) + new Vector2(Math.Sign(from.X) * left, 0);
            var direction = camera.DirectionTo(place);
            var behind = thing.Behind + deeper;
            // Keeps the things above the ground.
            var far = direction.Y < 0 ? Math.Min(away + behind, (view.Position.Y - _ground) / (length / 2 - direction.Y)) : away + behind;
            var at = Vector3.Lerp(
                Transform.Position with { Y = _ground } + view.Forward * behind,
                view.Position + direction * far,
                1 - MathF.Exp(-RiseRate * _age)
            );
            var turn = Quaternion.CreateFromAxisAngle(thing.Axis, thing.Spin * _age) * thing.Turn;
            thing.Look.Transform.Position = at - Vector3.Transform(thing.Middle * length * far, turn);
            thing.Look.Transform.Rotation = turn;
            thing.Look.Transform.LocalScale = new Vector3(thing.Scale * length * far);
        }
    }
}
