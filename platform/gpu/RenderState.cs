namespace Stage;

/// <summary>How drawn pixels are combined with existing ones.</summary>
internal readonly record struct RenderState(
    Blending Blend = Blending.None,
    bool DepthTest = false,
    bool DepthWrite = false,
    Culling Cull = Culling.None)
{
    /// <summary>Settings for drawing the user interface on top of the image. Elements that are drawn later cover earlier ones.</summary>
    public static readonly RenderState Overlay = new(Blending.Alpha);
}
