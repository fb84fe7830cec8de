namespace GameContent;

/// <summary>Some of what flew up when a vehicle came down falls last, and lies between it and the eye: the ground there would be bare.</summary>
internal sealed class Leftovers : Component
{
    /// <summary>Metres a second: faster the vehicle would slide on, away from where they fall.</summary>
    private const float Slow = 11;

    // Metres that they fall, and metres a second squared.
    private const float High = 6;
    private const float Gravity = 42;

    /// <summary>Of the height, after the first touch.</summary>
    private const float Bounce = 0.09f;

    /// <summary>Seconds from one to the next.</summary>
    private const float Pause = 0.07f;

    /// <summary>Degrees a second, in the air.</summary>
    private const float Tumble = 420;

    /// <summary>Metres above the ground, and the roads on it.</summary>
    private const float Lying = 0.08f;

    /// <summary>Where in the picture they lie, from its middle to its edges, beside what is written there; and their longest side, as a share of half its width.</summary>
    private static readonly (Vector2 Place, float Size)[] Places = [(new(-0.8f, -0.6f), 0.34f), (new(0.82f, -0.56f), 0.3f)];

    /// <summary>Metres from the eye to the last one: it may look over the ground.</summary>
    private const float Farthest = 12;

    private readonly Surroundings _around = new();
    private readonly Transform[] _things = new Transform[Places.Length];
    private RearWheelDrive? _vehicle;
    private float _time;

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

    protected override void LateStep()
    {
        if (_vehicle.OrNone()?.Rigid is not { } body || Camera.Main is not { } camera || _time == 0 && body.Velocity.Length() > Slow)
            return;
        var last = MathF.Sqrt(2 * High / Gravity) * (1 + 2 * MathF.Sqrt(Bounce)) + Pause * Places.Length;
        Enabled = _time < last;
        _time += Time.Delta;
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
            var (height, left) = Above(_time - Pause * i);
            _things[i].Position = eye.Position + way * away + Vector3.UnitY * height;
            _things[i].Rotation = Maths.FromEuler(left * Tumble, 35 + 70 * i, left * Tumble / 2);
            _things[i].LocalScale = new Vector3(size * wide * away);
        }
    }

    /// <returns>Metres, and the seconds until the first touch.</returns>
    private static (float Height, float Left) Above(float time)
    {
        var fall = MathF.Sqrt(2 * High / Gravity);
        time = Math.Max(time, 0);
        if (time < fall)
            return (High - Gravity / 2 * time * time, fall - time);
        var hop = MathF.Sqrt(Bounce) * fall;
        var since = time - fall - hop;
        return (Math.Max(Bounce * High - Gravity / 2 * since * since, 0), 0);
    }
}
