namespace Stage;

internal enum TextureKind
{
    /// <summary>Four bytes per pixel.</summary>
    Color,

    /// <summary>One byte per pixel, in the red channel.</summary>
    Mask,

    /// <summary>Four 16-bit floats, for light brighter than white.</summary>
    Light,

    /// <summary>Two 16-bit floats.</summary>
    Pair,

    /// <summary>One 32-bit float per pixel, in the red channel.</summary>
    Distance,

    Depth,

    /// <summary>A 16-bit depth, for the shadow map. This is accurate to about a centimetre.</summary>
    Shadow,
}
