namespace GameContent;

/// <summary>What stands around a vehicle, or passes on its way. Loose things do not count.</summary>
internal sealed class Surroundings
{
    /// <summary>Seconds: the eye begins to turn away so long before it would be in the way of something.</summary>
    public const float Foresight = 0.5f;

    /// <summary>Metres from the middle of a vehicle.</summary>
    private const float Reach = 6;

    /// <summary>Of a normal's height: less is a wall.</summary>
    private const float Steep = 0.5f;

    // Of a vehicle, in metres.
    private const float HalfVehicle = 2.2f;
    private const float HalfWidth = 0.8f;

    /// <summary>Half of the room that it takes on its way down.</summary>
    private const float Thick = 1.6f;

    /// <summary>Metres above the ground, of the foot of what lies on top.</summary>
    private const float HighestHeap = 5;

    /// <summary>Seconds before a blow.</summary>
    private const float Impact = 0.3f;

    private static readonly int Water = Layers.Index("Water");

    private readonly List<RayHit> _hits = [];
    private readonly List<Collider> _met = [];

    /// <summary>A vehicle that was thrown back, or came to rest before it, has left it.</summary>
    public static bool IsNear(Body vehicle, YieldingWall pads) =>
        pads.FaceAt(vehicle.Position.X) - vehicle.Position.Z < Reach * 2 + vehicle.Velocity.Length() * Foresight;

    private static bool Stays(RayHit hit) => hit.Body is null or { Kinematic: true } && hit.Object.Get<Smashing>() is null;

    /// <param name="openWalls">The eye may stand behind what somebody has broken through.</param>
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

    /// <summary>The upward way of what somebody lies on; straight up beside a wall, and in water.</summary>
    public Vector3 UpFrom(Vector3 place)
    {
        Casts.RayAll(place + Vector3.UnitY, -Vector3.UnitY, _hits, 2, triggers: false);
        foreach (var hit in _hits)
            if (Stays(hit) && hit.Normal.Y > Steep)
                return hit.Normal;
        return Vector3.UnitY;
    }

    /// <summary>Something is about to be smashed.</summary>
    public bool MeetsSoon(Body vehicle)
    {
        var way = vehicle.Velocity with { Y = 0 };
        var aside = Maths.Normalise(new Vector3(way.Z, 0, -way.X)) * HalfWidth;
        for (var side = -1; side <= 1; side += 2)
        {
            Casts.RayAll(vehicle.Position + Vector3.UnitY * HalfWidth + side * aside, way, _hits, way.Length() * Impact + HalfVehicle);
            foreach (var hit in _hits)
                if (hit.Body is not null && hit.Object.Layer == RearWheelDrive.DefaultLayerValue)
                    return true;
        }
        return false;
    }

    /// <summary>The flight is over in so many seconds.</summary>
    /// <param name="heaps">It need not meet them with its middle.</param>
    public bool FallsSoon(Body vehicle, float time, bool heaps = true)
    {
        if (vehicle.Velocity.Y > 0)
            return false;
        // Its wheels meet a heap that its middle would pass over. Through water that falls it flies on.
        var way = vehicle.Velocity.Length() * time + HalfVehicle;
        return Casts.Ray(vehicle.Position, vehicle.Velocity, out _, way, 1 << RearWheelDrive.DefaultLayerValue, triggers: false)
            || heaps && Brushes(vehicle, time)
            || Casts.Ray(vehicle.Position, vehicle.Velocity, out var water, way, 1 << Water) && water.Normal.Y > Steep;
    }

    /// <summary>On its way down it meets a high heap with its side, or its belly.</summary>
    private bool Brushes(Body vehicle, float time)
    {
        var step = 2 * Thick / vehicle.Velocity.Length();
        for (var after = step; after < time; after += step)
        {
            var at = vehicle.Position + vehicle.Velocity * after + PhysicsWorld.Gravity * (after * after / 2);
            Casts.OverlapSphere(at + Vector3.UnitY * HalfWidth, Thick, _met, 1 << RearWheelDrive.DefaultLayerValue);
            // Through what hangs in the air he flies on. The ground is not asked for its bounds: they take as long as two frames.
            foreach (var thing in _met)
                if (thing.Object.Get<Smashing>() is not null && thing.Bounds.Min.Y < HighestHeap)
                    return true;
        }
        return false;
    }

    /// <summary>The vehicle comes to a wall, or is in one that gives way.</summary>
    public bool HoldSoon(Body vehicle, out YieldingWall? yielding)
    {
        yielding = null;
        var way = vehicle.Velocity with { Y = 0 };
        Casts.RayAll(vehicle.Position + Vector3.UnitY, way, _hits, way.Length() * Foresight + Reach);
        foreach (var hit in _hits)
        {
            if (hit.Body is not null)
                continue;
            yielding = hit.Object.Get<YieldingWall>();
            if (yielding is not null || !hit.Collider.IsTrigger && Math.Abs(hit.Normal.Y) < Steep)
                return true;
        }
        return false;
    }
}
