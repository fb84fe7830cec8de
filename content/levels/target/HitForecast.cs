namespace GameContent;

/// <summary>
/// Foresees where the vehicle is going to pass the target's disc, and whether it hits the disc there. The forecast checks the trigger
/// zones that decide about the hit later.
/// </summary>
internal sealed class HitForecast : Component
{
    /// <summary>
    /// The height of the flight and the place of a moving target are foreseen this long before the vehicle arrives, in seconds. Vehicles
    /// get faster in flight, so earlier forecasts would be wrong.
    /// </summary>
    private const float ForeseenTime = 1;

    /// <summary>The boost reduces a flying vehicle's downward acceleration by about this much, in m/s².</summary>
    private const float Lift = 3.2f;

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
        var pass = PassOf(vehicle);
        if (TimeTo(vehicle) > ForeseenTime)
        {
            if (_wind != null)
                return false;
            pass.Y = Bullseye.Middle;
        }
        return !IsHit(vehicle, pass);
    }

    private float TimeTo(RearWheelDrive vehicle) =>
        (Transform.Position.Z - vehicle.Rigid.Position.Z) / Math.Max(vehicle.Rigid.Velocity.Z, 1);

    /// <returns>The vehicle's place when it passes the disc, relative to the target.</returns>
    private Vector3 PassOf(RearWheelDrive vehicle)
    {
        var body = vehicle.Rigid;
        var seconds = TimeTo(vehicle);
        var place = new Vector3(
            vehicle.Get<AirSteering>()!.PassesAt(Transform.Position.Z),
            body.Position.Y + (body.Velocity.Y + (PhysicsWorld.Gravity.Y + Lift) / 2 * seconds) * seconds,
            Transform.Position.Z
        );
        var pass = _wind.OrNone()?.ToLocalIn(seconds, place) ?? Transform.ToLocal(place);
        // Higher flights are pulled down to the middle of the disc.
        return pass with { Y = Math.Min(pass.Y, Bullseye.Middle) };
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
