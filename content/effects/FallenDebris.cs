namespace GameContent;

/// <summary>
/// A few of the things that flew up when a vehicle crashed to the ground. They fall last and lie between the vehicle and the camera, where
/// the ground would otherwise be bare.
/// </summary>
internal sealed class FallenDebris : Component
{
    /// <summary>
    /// The debris falls when the vehicle is slower than this, in metres per second. A faster vehicle would slide away from it.
    /// </summary>
    private const float MaxVehicleSpeed = 11;

    /// <summary>Height from which the debris falls, in metres.</summary>
    private const float FallHeight = 6;

    /// <summary>Acceleration of the falling debris, in metres per second squared.</summary>
    private const float Gravity = 42;

    private static readonly float FallTime = MathF.Sqrt(2 * FallHeight / Gravity);

    /// <summary>Time between two falling pieces, in seconds.</summary>
    private const float Interval = 0.07f;

    /// <summary>How fast the pieces turn in the air, in degrees per second.</summary>
    private const float TumbleSpeed = 420;

    /// <summary>The pieces lie this far above the ground, in metres. Otherwise, the road surface would cover them.</summary>
    private const float GroundDistance = 0.08f;

    /// <summary>
    /// Places of the pieces on the screen, from -1 to 1, where no text covers them. Size is the length of their longest side as a fraction
    /// of half the screen's width.
    /// </summary>
    private static readonly (Vector2 Place, float Size)[] Places = [(new(-0.9f, -0.6f), 0.4f), (new(0.88f, -0.56f), 0.4f)];

    /// <summary>
    /// Each piece lies at a fixed place on the screen. If the ground at that place is farther from the camera than this, in metres, the
    /// piece is hidden.
    /// </summary>
    private const float MaxDistance = 12;

    /// <summary>How high the pieces on the ground hop when the vehicle hits something again, in metres.</summary>
    private const float HopHeight = 1.3f;

    /// <summary>How long the pieces are in the air when they hop, in seconds.</summary>
    private const float HopTime = 0.5f;

    /// <summary>How far the pieces turn when they hop, in degrees.</summary>
    private const float HopTurn = 50;

    private readonly Surroundings _around = new();
    private readonly Transform[] _pieces = new Transform[Places.Length];
    private readonly Vector3[] _places = new Vector3[Places.Length];
    private RearWheelDrive? _vehicle;
    private float _time;
    private float _sinceHop;
    private float _hopSize = 1;

    /// <param name="things">Things that the debris is chosen from. They suit the scenery.</param>
    public static FallenDebris Build(SceneBuilder s, SceneObject parent, Heap[] things)
    {
        var left = s.Object("Leftovers", parent).Add<FallenDebris>();
        for (var i = 0; i < Places.Length; i++)
            left._pieces[i] = things[i % things.Length].PutOne(s, left.Object, i).Transform;
        left.Object.SetActive(false);
        return left;
    }

    public void FallBefore(RearWheelDrive vehicle)
    {
        _vehicle = vehicle;
        foreach (var thing in _pieces)
            thing.Object.SetActive(false);
        Object.SetActive(true);
    }

    /// <summary>Lets the fallen things hop when another hit shakes the ground. Things that are still in the air are not affected.</summary>
    /// <param name="size">Size of the hop as a fraction of the largest one.</param>
    public void Throw(float size)
    {
        if (_sinceHop >= HopTime)
        {
            _sinceHop = 0;
            _hopSize = size;
        }
    }

    protected override void LateStep()
    {
        if (_vehicle.OrNone()?.Rigid is not { } body || Camera.Main is not { } camera)
            return;
        if (_time == 0 && body.Velocity.Length() > MaxVehicleSpeed)
            return;
        if (_time < FallTime + Interval * (Places.Length - 1))
            Fall(body, camera);
        else
            Hop();
        _time += Time.Delta;
    }

    private void Fall(Body body, Camera camera)
    {
        var ground = _around.GroundBelow(body.Position + Vector3.UnitY);
        if (!float.IsFinite(ground))
            return;
        var view = camera.Transform;
        var wide = camera.HalfHeight() * camera.Aspect;
        for (var i = 0; i < _pieces.Length; i++)
        {
            var (place, size) = Places[i];
            var direction = camera.DirectionTo(place);
            var away = (ground + GroundDistance - view.Position.Y) / Math.Min(direction.Y, -0.01f);
            _pieces[i].Object.SetActive(away is > 0 and < MaxDistance);
            var left = Maths.Clamp(FallTime + Interval * i - _time, 0, FallTime);
            _places[i] = view.Position + direction * away;
            _pieces[i].Position = _places[i] + Vector3.UnitY * (FallHeight - Gravity / 2 * (FallTime - left) * (FallTime - left));
            _pieces[i].Rotation = Maths.FromEuler(left * TumbleSpeed, Turn(i), left * TumbleSpeed / 2);
            _pieces[i].LocalScale = new Vector3(size * wide * away);
        }
    }

    private void Hop()
    {
        if (_sinceHop >= HopTime)
            return;
        _sinceHop += Time.Delta;
        var part = Maths.Clamp01(_sinceHop / HopTime);
        var lean = HopTurn * MathF.Sin(part * MathF.PI) * _hopSize;
        for (var i = 0; i < _pieces.Length; i++)
        {
            _pieces[i].Position = _places[i] + Vector3.UnitY * (4 * HopHeight * part * (1 - part) * _hopSize);
            _pieces[i].Rotation = Maths.FromEuler(lean, Turn(i), lean / 2);
        }
    }

    private static float Turn(int thing) => 35 + 70 * thing;
}
