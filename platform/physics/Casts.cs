namespace Stage;

/// <summary>Finds colliders with rays, spheres and other shapes. A collider that contains the start of a ray is not reported.</summary>
public static class Casts
{
    /// <summary>Finds the nearest hit. Returns false if there is none.</summary>
    public static bool Ray(
        Vector3 origin,
        Vector3 direction,
        out RayHit hit,
        float length = float.PositiveInfinity,
        int mask = Layers.All,
        bool triggers = true
    )
    {
        hit = default;
        return Prepare(origin, ref direction, length)
            && PhysicsWorld.Simulation.Casting.Ray(origin, direction, length, mask, triggers, out hit);
    }

    /// <summary>Fills the list with all colliders hit, nearest first.</summary>
    public static int RayAll(
        Vector3 origin,
        Vector3 direction,
        List<RayHit> hits,
        float length = float.PositiveInfinity,
        int mask = Layers.All,
        bool triggers = true
    )
    {
        hits.Clear();
        if (Prepare(origin, ref direction, length))
            PhysicsWorld.Simulation.Casting.RayAll(origin, direction, length, mask, triggers, hits);
        return hits.Count;
    }

    /// <summary>Fills the list with the colliders that reach into the sphere, triggers included.</summary>
    public static int OverlapSphere(Vector3 centre, float radius, List<Collider> colliders, int mask = Layers.All)
    {
        colliders.Clear();
        PhysicsWorld.Refresh();
        PhysicsWorld.Simulation.Casting.Overlap(centre, radius, mask, true, colliders);
        return colliders.Count;
    }

    public static bool TouchesSphere(Vector3 centre, float radius, int mask = Layers.All, bool triggers = true)
    {
        PhysicsWorld.Refresh();
        return PhysicsWorld.Simulation.Casting.Overlap(centre, radius, mask, triggers, null);
    }

    private static bool Prepare(Vector3 origin, ref Vector3 direction, float length)
    {
        direction = Maths.Normalise(direction);
        if (direction == Vector3.Zero || !(length > 0) || !float.IsFinite(origin.X + origin.Y + origin.Z))
            return false;
        PhysicsWorld.Refresh();
        return true;
    }
}
