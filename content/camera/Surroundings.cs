namespace GameContent;

/// <summary>Finds obstacles around a vehicle and on its course. Loose things don't count.</summary>
internal sealed class Surroundings
{
    /// <summary>The camera begins to turn away this many seconds before something would come between the camera and the vehicle.</summary>
    public const float Foresight = 0.5f;

    /// <summary>Things within this distance of a vehicle's middle count as touching it, in metres.</summary>
    private const float VehicleReach = 6;

    /// <summary>Surfaces whose normal has a smaller Y are walls.</summary>
    private const float MinGroundNormal = 0.5f;

    /// <summary>Half the length of a vehicle, in metres.</summary>
    private const float HalfLength = 2.2f;

    /// <summary>Half the width of a vehicle, in metres.</summary>
    private const float HalfWidth = 0.8f;

    /// <summary>Half the height that a falling vehicle takes up, in metres.</summary>
    private const float HalfFallingRoom = 1.6f;

    /// <summary>Something that begins higher above the ground than this, in metres, hangs in the air and isn't a heap.</summary>
    private const float MaxHeapFoot = 5;

    /// <summary>The vehicle counts as about to hit something if that will happen within this time, in seconds.</summary>
    private const float ImpactTime = 0.3f;

    private static readonly int Water = Layers.Index("Water");

    private readonly List<RayHit> _hits = [];
    private readonly List<Collider> _met = [];

    /// <summary>
    /// Whether the vehicle is close to the soft wall or about to reach it. False once the vehicle has been thrown back from the wall.
    /// </summary>
    public static bool IsNear(Body vehicle, YieldingWall pads) =>
        pads.FaceAt(vehicle.Position.X) - vehicle.Position.Z < VehicleReach * 2 + vehicle.Velocity.Length() * Foresight;

    private static bool Stays(RayHit hit) => hit.Body is null or { Kinematic: true } && hit.Object.Get<Smashing>() is null;

    /// <param name="openWalls">Whether the camera may look through walls that somebody has broken through.</param>
    public bool IsFree(Vector3 from, Vector3 to, bool openWalls = false)
    {
        Casts.RayAll(from, to - from, _hits, Vector3.Distance(from, to), triggers: false);
        foreach (var hit in _hits)
            if (Stays(hit) && !(openWalls && hit.Object.Get<YieldingWall>() is { IsOpen: true }))
                return false;
        return true;
    }

    public float GroundBelow(Vector3 place)
    {
        Casts.RayAll(place, -Vector3.UnitY, _hits, 12, triggers: false);
        foreach (var hit in _hits)
            if (Stays(hit))
                return hit.Point.Y;
        return float.NegativeInfinity;
    }

    /// <summary>Returns the normal of the ground below a person. Beside a wall and in water, this is straight up.</summary>
    public Vector3 UpFrom(Vector3 place)
    {
        Casts.RayAll(place + Vector3.UnitY, -Vector3.UnitY, _hits, 2, triggers: false);
        foreach (var hit in _hits)
            if (Stays(hit) && hit.Normal.Y > MinGroundNormal)
                return hit.Normal;
        return Vector3.UnitY;
    }

    /// <summary>Whether the vehicle is about to smash something.</summary>
    public bool MeetsSoon(Body vehicle)
    {
        var speed = vehicle.Velocity with { Y = 0 };
        var toSide = Maths.Normalise(new Vector3(speed.Z, 0, -speed.X)) * HalfWidth;
        for (var side = -1; side <= 1; side += 2)
        {
            Casts.RayAll(
                vehicle.Position + Vector3.UnitY * HalfWidth + side * toSide,
                speed,
                _hits,
                speed.Length() * ImpactTime + HalfLength
            );
            foreach (var hit in _hits)
                if (hit.Body is not null && hit.Object.Layer == RearWheelDrive.DefaultLayerValue)
                    return true;
        }
        return false;
    }

    /// <summary>Whether the flight ends within the given number of seconds.</summary>
    public bool FallsSoon(Body vehicle, float time)
    {
        if (vehicle.Velocity.Y > 0)
            return false;
        // Also look for heaps beside the flight path, and for the surface of water. Ignore waterfalls, because they don't stop a vehicle.
        var distance = vehicle.Velocity.Length() * time + HalfLength;
        return Casts.Ray(vehicle.Position, vehicle.Velocity, out _, distance, 1 << RearWheelDrive.DefaultLayerValue, triggers: false)
            || Brushes(vehicle, time)
            || Casts.Ray(vehicle.Position, vehicle.Velocity, out var water, distance, 1 << Water) && water.Normal.Y > MinGroundNormal;
    }

    /// <summary>Whether the falling vehicle will touch a high heap with its side or its belly.</summary>
    private bool Brushes(Body vehicle, float time)
    {
        var step = 2 * HalfFallingRoom / vehicle.Velocity.Length();
        for (var after = step; after < time; after += step)
        {
            var at = vehicle.Position + vehicle.Velocity * after + PhysicsWorld.Gravity * (after * after / 2);
            Casts.OverlapSphere(at + Vector3.UnitY * HalfWidth, HalfFallingRoom, _met, 1 << RearWheelDrive.DefaultLayerValue);
            // Ignores things that hang in the air, because vehicles fly through them. Ignores the ground, because computing its bounds
            // takes two frames.
            foreach (var thing in _met)
                if (thing.Object.Get<Smashing>() is not null && thing.Bounds.Min.Y < MaxHeapFoot)
                    return true;
        }
        return false;
    }

    /// <summary>Whether the vehicle will soon reach a wall, or is already inside a soft one.</summary>
    public bool HoldSoon(Body vehicle, out YieldingWall? yielding)
    {
        yielding = null;
        var speed = vehicle.Velocity with { Y = 0 };
        Casts.RayAll(vehicle.Position + Vector3.UnitY, speed, _hits, speed.Length() * Foresight + VehicleReach);
        foreach (var hit in _hits)
        {
            if (hit.Body is not null)
                continue;
            yielding = hit.Object.Get<YieldingWall>();
            if (yielding is not null || !hit.Collider.IsTrigger && Math.Abs(hit.Normal.Y) < MinGroundNormal)
                return true;
        }
        return false;
    }
}
