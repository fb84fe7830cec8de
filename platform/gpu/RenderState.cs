namespace Stage;

/// <summary>How drawn pixels are combined with existing ones.</summary>
internal readonly record struct RenderState(
    Blending Blend = Blending.None,
    bool DepthTest = false,
    bool DepthWrite = false,
    Culling Cull = Culling.None)
{
    /// <summary>State for flat things on top of the image. Later ones cover earlier ones.</summary>
    public static readonly RenderState Overlay = new(Blending.Alpha);
}
