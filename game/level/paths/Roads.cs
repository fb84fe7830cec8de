namespace Game;

/// <summary>Finds the road below a position.</summary>
internal static class Roads
{
    public const float HighAbove = 500;

    private const float RayLength = 1000;

    private static readonly int RoadMask = Layers.Mask("Road");

    /// <summary>The given position, moved to the height of the road below it if there is one.</summary>
    public static Vector3 Drop(Vector3 place, float above = HighAbove, float lift = 0) =>
        Find(place, above, RoadMask, out var hit) ? place with { Y = hit.Point.Y + lift } : place;

    public static bool Find(Vector3 place, float above, int mask, out RayHit hit) =>
        Casts.Ray(place + Vector3.UnitY * above, -Vector3.UnitY, out hit, RayLength, mask);
}
