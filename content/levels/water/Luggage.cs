namespace GameContent;

/// <summary>
/// Toys that rise to the surface between the camera and a floating vehicle, where only water would be visible otherwise.
/// </summary>
internal sealed class Luggage : Component
{
    /// <summary>Depth at which the toys start, in metres.</summary>
    private const float StartDepth = 1.3f;

    /// <summary>How fast the toys rise to the surface, in metres per second for each metre that is left.</summary>
    private const float RiseRate = 6;

    /// <summary>Distance from the camera to the vehicle at which the toys have their full size, in metres.</summary>
    private const float FullSizeDistance = 9.5f;

    /// <summary>Distance from the vehicle's middle to the nearest toy, in metres.</summary>
    private const float NearestDistance = 2.4f;

    /// <summary>Extra height of the smallest toys, in metres, so that they stay above the water.</summary>
    private const float ExtraHeight = 0.4f;

    /// <summary>Height to which a splash throws the toys, in metres.</summary>
    private const float JumpHeight = 0.9f;

    /// <summary>Time that toys thrown up by a splash are in the air, in seconds.</summary>
    private const float JumpTime = 0.6f;

    private float _thrown = JumpTime;
    private float _height;

    /// <summary>The toys lie along the z axis, from the vehicle toward the camera. Those near the camera are smaller.</summary>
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

    /// <summary>Lets the toys rise and follow the vehicle. Must be called in each frame.</summary>
    /// <param name="surface">Point on the surface where the vehicle floats.</param>
    public void Rise(Vector3 surface)
    {
        if (!Object.ActiveSelf)
        {
            Transform.Position = surface - new Vector3(0, StartDepth, 0);
            Object.SetActive(true);
        }
        // Keep the toys between the vehicle and the camera. Both may still be moving.
        var toCamera = (Camera.Main!.Transform.Position - surface) with { Y = 0 };
        Transform.Rotation = Maths.LookRotation(toCamera);
        // When the camera is close, shrink the row of toys, which would look too large. The row shrinks toward the vehicle, so move it away
        // from the vehicle. Otherwise the toys would stick into the hull.
        var size = Math.Min((toCamera.Length() - NearestDistance) / (FullSizeDistance - NearestDistance), 1);
        Transform.LocalScale = new Vector3(size);
        surface += Maths.Normalise(toCamera) * (NearestDistance * (1 - size)) + Vector3.UnitY * (ExtraHeight * (1 - size));
        var height = Maths.Lerp(Transform.Position.Y - _height, surface.Y, RiseRate * Time.RealDelta);
        _thrown += Time.Delta;
        var part = Math.Min(_thrown / JumpTime, 1);
        _height = 4 * JumpHeight * part * (1 - part);
        Transform.Position = surface with { Y = height + _height };
    }
}
