namespace Stage;

/// <summary>How drawn pixels meet those that are there.</summary>
internal readonly record struct RenderState(
    Blending Blend = Blending.None,
    bool DepthTest = false,
    bool DepthWrite = false,
    Culling Cull = Culling.None)
{
    /// <summary>Flat things over the picture, later on top.</summary>
    public static readonly RenderState Overlay = new(Blending.Alpha);
}
