namespace GameContent;

/// <summary>
/// Some of what flew up when a vehicle came down falls last, and lies between it and the eye: the ground there would be bare.
/// </summary>
internal sealed class Leftovers : Component
{
    /// <summary>Metres a second: faster the vehicle would slide on, away from where they fall.</summary>
    private const float Slow = 11;

    // Metres that they fall, and metres a second squared.
    private const float High = 6;
    private const float Gravity = 42;
    private static readonly float FallTime = MathF.Sqrt(2 * High / Gravity);

    /// <summary>Seconds from one to the next.</summary>
    private const float Pause = 0.07f;

    /// <summary>Degrees a second, in the air.</summary>
    private const float Tumble = 420;

    /// <summary>Metres above the ground, and the roads on it.</summary>
    private const float Lying = 0.08f;

    /// <summary>
    /// Where in the picture they lie, from its middle to its edges, beside what is written there; and their longest side, as a
    /// share of half its width.
    /// </summary>
    private static readonly (Vector2 Place, float Size)[] Places = [(new(-0.9f, -0.6f), 0.4f), (new(0.88f, -0.56f), 0.4f)];

    /// <summary>Metres from the eye to the last one: it may look over the ground.</summary>
    private const float Farthest = 12;

    // Then they leap, and again with each blow on the vehicle: metres, seconds in the air, and degrees.
    private const float Leap = 1.3f;
    private const float LeapTime = 0.5f;
    private const float LeapTurn = 50;

    private readonly Surroundings _around = new();
    private readonly Transform[] _things = new Transform[Places.Length];
    private readonly Vector3[] _places = new Vector3[Places.Length];
    private RearWheelDrive? _vehicle;
    private float _time;
    private float _thrown;
    private float _leap = 1;

    /// <param name="things">What belongs to the place.</param>
    public static Leftovers Build(SceneBuilder s, SceneObject parent, Heap[] things)
    {
        var left = s.Object("Leftovers", parent).Add<Leftovers>();
        for (var i = 0; i < Places.Length; i++)
            left._things[i] = things[i % things.Length].PutOne(s, left.Object, i).Transform;
        left.Object.SetActive(false);
        return left;
    }

    public void FallBefore(RearWheelDrive vehicle)
    {
        _vehicle = vehicle;
        foreach (var thing in _things)
            thing.Object.SetActive(false);
        Object.SetActive(true);
    }

    /// <summary>By what shakes the ground. Whatever is in the air already feels nothing of that.</summary>
    /// <param name="size">As a share.</param>
    public void Throw(float size)
    {
        if (_thrown >= LeapTime)
        {
            _thrown = 0;
            _leap = size;
        }
    }

    protected override void LateStep()
    {
        if (_vehicle.OrNone()?.Rigid is not { } body || Camera.Main is not { } camera || _time == 0 && body.Velocity.Length() > Slow)
            return;
        if (_time < FallTime + Pause * (Places.Length - 1))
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
        var eye = camera.Transform;
        var wide = camera.HalfHeight() * camera.Aspect;
        for (var i = 0; i < _things.Length; i++)
        {
            var (place, size) = Places[i];
            var way = camera.WayTo(place);
            var away = (ground + Lying - eye.Position.Y) / Math.Min(way.Y, -0.01f);
            _things[i].Object.SetActive(away is > 0 and < Farthest);
            var left = Maths.Clamp(FallTime + Pause * i - _time, 0, FallTime);
            _places[i] = eye.Position + way * away;
            _things[i].Position = _places[i] + Vector3.UnitY * (High - Gravity / 2 * (FallTime - left) * (FallTime - left));
            _things[i].Rotation = Maths.FromEuler(left * Tumble, Turn(i), left * Tumble / 2);
            _things[i].LocalScale = new Vector3(size * wide * away);
        }
    }

    private void Hop()
    {
        if (_thrown >= LeapTime)
            return;
        _thrown += Time.Delta;
        var part = Maths.Clamp01(_thrown / LeapTime);
        var lean = LeapTurn * MathF.Sin(part * MathF.PI) * _leap;
        for (var i = 0; i < _things.Length; i++)
        {
            _things[i].Position = _places[i] + Vector3.UnitY * (4 * Leap * part * (1 - part) * _leap);
            _things[i].Rotation = Maths.FromEuler(lean, Turn(i), lean / 2);
        }
    }

    private static float Turn(int thing) => 35 + 70 * thing;
}
