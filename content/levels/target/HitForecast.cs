namespace GameContent;

/// <summary>
/// Foresees where the vehicle is going to pass the target's disc, and whether it hits the disc there. The forecast checks the trigger
/// zones that decide about the hit later.
/// </summary>
internal sealed class HitForecast : Component
{
    /// <summary>The place of a moving target is foreseen this long before the vehicle arrives, in seconds.</summary>
    private const float ForeseenTime = 1;

    /// <summary>
    /// The height of the flight is foreseen this long before the vehicle arrives, in seconds. Players can still steer to a ring then.
    /// </summary>
    private const float HeightForeseenTime = 2.5f;

    private readonly List<BoxCollider> _zones = [];
    private readonly List<Collider> _vehicleParts = [];
    private Swaying? _wind;

    protected override void OnFirstFrame()
    {
        _zones.AddRange(All<BoxCollider>());
        _wind = Get<Swaying>();
    }

    /// <returns>Where the vehicle is going to hit the disc, relative to the target. Null if it won't hit.</returns>
    public Vector3? HitOf(RearWheelDrive vehicle)
    {
        var pass = PassOf(vehicle);
        return IsHit(vehicle, pass) ? pass : null;
    }

    /// <summary>
    /// Whether the vehicle is going to miss the disc. Until shortly before the target, only a miss on the left or right side is foreseen.
    /// </summary>
    public bool IsMissedBy(RearWheelDrive vehicle)
    {
        var seconds = TimeTo(vehicle);
        if (_wind != null && seconds > ForeseenTime)
            return false;
        var pass = PassOf(vehicle);
        // Where landing doesn't wreck the vehicle, such as on a ship or a bridge, it is going to jump again.
        if (seconds > HeightForeseenTime || vehicle.undestroyableSemafor > 0)
            pass.Y = Bullseye.Middle;
        return !IsHit(vehicle, pass);
    }

    private static Vector3 AccelerationOf(RearWheelDrive vehicle) =>
        PhysicsWorld.Gravity + vehicle.Transform.Forward * vehicle.FlyingBoostAcceleration;

    private float TimeTo(RearWheelDrive vehicle)
    {
        var distance = Transform.Position.Z - vehicle.Rigid.Position.Z;
        var speed = Math.Max(vehicle.Rigid.Velocity.Z, 1);
        // Vehicles get faster in flight.
        return 2 * distance / (speed + MathF.Sqrt(Math.Max(speed * speed + 2 * AccelerationOf(vehicle).Z * distance, 0)));
    }

    /// <returns>The vehicle's place when it passes the disc, relative to the target.</returns>
    private Vector3 PassOf(RearWheelDrive vehicle)
    {
        var body = vehicle.Rigid;
        var seconds = TimeTo(vehicle);
        var height = body.Position.Y + (body.Velocity.Y + AccelerationOf(vehicle).Y / 2 * seconds) * seconds;
        // Higher flights are pulled down to the middle of the disc.
        var middle = Transform.Position.Y + Bullseye.Middle * Transform.Scale.Y;
        var place = new Vector3(
            vehicle.Get<AirSteering>()!.PassesAt(Transform.Position.Z),
            Math.Min(height, middle),
            Transform.Position.Z
        );
        return _wind.OrNone()?.ToLocalIn(seconds, place) ?? Transform.ToLocal(place);
    }

    private bool IsHit(RearWheelDrive vehicle, Vector3 pass)
    {
        _vehicleParts.Clear();
        vehicle.Object.AllBelow(_vehicleParts);
        var size = Transform.Scale;
        foreach (var part in _vehicleParts)
        {
            if (!part.Running)
                continue;
            var bounds = part.Bounds;
            var box = new Bounds((bounds.Center - vehicle.Rigid.Position) / size + pass, bounds.Size / size);
            foreach (var zone in _zones)
            {
                box.Center.Z = zone.Center.Z;
                if (box.Overlaps(new Bounds(zone.Center, zone.Size)))
                    return true;
            }
        }
        return false;
    }
}
