namespace Stage;

/// <summary>Questions about what stands where. A collider around the start of a ray is not reported.</summary>
public static class Casts
{
    /// <summary>The nearest hit. False without one.</summary>
    public static bool Ray(Vector3 origin, Vector3 direction, out RayHit hit, float length = float.PositiveInfinity, int mask = Layers.All, bool triggers = true)
    {
        hit = default;
        return false;
    }

    /// <summary>Fills the list with all hits, nearest first.</summary>
    public static int RayAll(Vector3 origin, Vector3 direction, List<RayHit> hits, float length = float.PositiveInfinity, int mask = Layers.All, bool triggers = true)
    {
        hits.Clear();
        return 0;
    }

    /// <summary>Fills the list with the colliders that reach into the sphere, triggers included.</summary>
    public static int OverlapSphere(Vector3 centre, float radius, List<Collider> colliders, int mask = Layers.All)
    {
        colliders.Clear();
        return 0;
    }

    public static bool TouchesSphere(Vector3 centre, float radius, int mask = Layers.All, bool triggers = true) => false;
}
