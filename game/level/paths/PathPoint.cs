namespace Game;

/// <summary>A waypoint that is placed on the road. The settings change how the road at this point is found.</summary>
public sealed class PathPoint : Component
{
    private const float JustAbove = 100;

    /// <summary>
    /// Searches for the road from just above the waypoint instead of from high above, so that a road far above it is ignored.
    /// </summary>
    public bool onlyDown;

    /// <summary>Keeps the waypoint at its own height instead of moving it to the road.</summary>
    public bool noRay;

    public bool ignore;

    protected override void OnCreated()
    {
        if (Get<MeshRenderer>() is { } seen)
            seen.Enabled = false;
    }

    public Vector3 GetPoint() => noRay || ignore
        ? Transform.Position
        : Roads.Drop(Transform.Position, onlyDown ? JustAbove : Roads.HighAbove);

    public static bool GetRay(Vector3 position, out RayHit hit, params ReadOnlySpan<string> layers) =>
        Roads.Find(position, Roads.HighAbove, Layers.Mask(layers), out hit);
}
