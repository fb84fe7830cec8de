namespace Stage;

/// <summary>Finds 2D colliders with rays, circles and points. A collider that contains the start of a ray is not reported.</summary>
public static class Casts2D
{
    /// <summary>Finds the nearest hit. Returns false if there is none.</summary>
    public static bool Ray(
        Vector2 origin,
        Vector2 direction,
        out RayHit2D hit,
        float length = float.PositiveInfinity,
        int mask = Layers.All,
        bool triggers = true
    )
    {
        hit = default;
        return Prepare(origin, ref direction, length)
            && PhysicsWorld2D.Simulation.Casting.Ray(origin, direction, length, mask, triggers, out hit);
    }

    /// <summary>Fills the list with all colliders hit, nearest first.</summary>
    public static int RayAll(
        Vector2 origin,
        Vector2 direction,
        List<RayHit2D> hits,
        float length = float.PositiveInfinity,
        int mask = Layers.All,
        bool triggers = true
    )
    {
        hits.Clear();
        if (Prepare(origin, ref direction, length))
            PhysicsWorld2D.Simulation.Casting.RayAll(origin, direction, length, mask, triggers, hits);
        return hits.Count;
    }

    /// <summary>
    /// The collider at the given point, or null. If there are several, the one whose object is closest to the camera (smallest z) is
    /// returned, and if several are equally close, the one created last.
    /// </summary>
    public static Collider2D? Point(Vector2 point, int mask = Layers.All, bool triggers = true)
    {
        PhysicsWorld2D.Refresh();
        return PhysicsWorld2D.Simulation.Casting.Point(point, mask, triggers);
    }

    /// <summary>Fills the list with the colliders that overlap the circle, in the order in which they were created.</summary>
    public static int OverlapCircle(Vector2 centre, float radius, List<Collider2D> colliders, int mask = Layers.All, bool triggers = true)
    {
        colliders.Clear();
        PhysicsWorld2D.Refresh();
        PhysicsWorld2D.Simulation.Casting.Circle(centre, radius, mask, triggers, colliders);
        return colliders.Count;
    }

    private static bool Prepare(Vector2 origin, ref Vector2 direction, float length)
    {
        direction = Maths.Normalise(direction);
        if (direction == Vector2.Zero || !(length > 0) || !float.IsFinite(origin.X + origin.Y))
            return false;
        PhysicsWorld2D.Refresh();
        return true;
    }
}
