namespace Game;

/// <summary>A volume of water in which bodies float.</summary>
public sealed class WaterBody : Component
{
    /// <summary>Uses <see cref="surfaceLevel"/> as the height of the water's surface instead of the top of the collider.</summary>
    public bool customSurfaceLevel;

    public float surfaceLevel;

    private Collider? coll;

    public float GetYBound()
    {
        if (coll == null)
            coll = Get<Collider>();
        if (!customSurfaceLevel && coll != null)
            surfaceLevel = coll.Bounds.Max.Y;
        return surfaceLevel;
    }
}
