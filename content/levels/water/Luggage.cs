namespace GameContent;

/// <summary>Toys that come up between the eye and a vehicle that swims: there would be nothing but water. They wait unseen.</summary>
internal sealed class Luggage : Component
{
    // In metres and shares a second.
    private const float Sunk = 1.3f;
    private const float Rising = 6;

    /// <summary>Metres between the eye and the vehicle for which they are made.</summary>
    private const float FromEye = 9.5f;

    /// <summary>Metres before the vehicle's middle, of the nearest.</summary>
    private const float Before = 2.4f;

    /// <summary>Metres by which the smallest would swim higher.</summary>
    private const float Buoyant = 0.4f;

    // What shakes the water throws them up: metres, and seconds in the air.
    private const float Leap = 0.9f;
    private const float LeapTime = 0.6f;

    private float _thrown = LeapTime;
    private float _height;

    /// <summary>From the vehicle toward the eye, along z, smaller the nearer it is.</summary>
    public static Luggage Build(SceneBuilder s, Material paint)
    {
        var things = s.Object("Luggage");
        foreach (
            var (mesh, x, z, size) in (ReadOnlySpan<(Mesh, float, float, float)>)
                [
                    (SplashThings.Duck, -0.95f, 2.5f, 0.32f),
                    (SplashThings.Ball(0), 1, 2.3f, 0.4f),
                    (SeaThings.Lifebuoy, 0.35f, 3, 0.34f),
                    (Things.Barrel(1), -0.35f, 3.7f, 0.2f),
                ]
        )
            BayCourse.Float(s.Put("Thing", mesh, paint, things, new Vector3(x, 0.2f, z), new Vector3(8, x * 50, 0), size), (int)(z * 10));
        var luggage = things.Add<Luggage>();
        things.SetActive(false);
        return luggage;
    }

    public void Throw() => _thrown = 0;

    /// <summary>In each frame from then on.</summary>
    /// <param name="surface">Where the vehicle swims.</param>
    public void Rise(Vector3 surface)
    {
        if (!Object.ActiveSelf)
        {
            Transform.Position = surface - new Vector3(0, Sunk, 0);
            Object.SetActive(true);
        }
        // A fast vehicle still swims on, and would leave them behind.
        var way = (Camera.Main!.Transform.Position - surface) with { Y = 0 };
        Transform.Rotation = Maths.LookRotation(way);
        // From near by they look no larger, keep away from the hull and do not go under.
        var size = Math.Min((way.Length() - Before) / (FromEye - Before), 1);
        Transform.LocalScale = new Vector3(size);
        surface += Maths.Normalise(way) * (Before * (1 - size)) + Vector3.UnitY * (Buoyant * (1 - size));
        var height = Maths.Lerp(Transform.Position.Y - _height, surface.Y, Rising * Time.RealDelta);
        _thrown += Time.Delta;
        var part = Math.Min(_thrown / LeapTime, 1);
        _height = 4 * Leap * part * (1 - part);
        Transform.Position = surface with { Y = height + _height };
    }
}
