namespace Stage;

internal enum TextureKind
{
    /// <summary>Four bytes a pixel.</summary>
    Color,

    /// <summary>One byte a pixel, read as red.</summary>
    Mask,

    /// <summary>Four half floats, for light brighter than white.</summary>
    Light,

    /// <summary>Two half floats.</summary>
    Pair,

    /// <summary>Red as a whole float.</summary>
    Distance,

    Depth,

    /// <summary>Depth in two bytes. Over the whole range of the sun's light this is accurate to a centimetre.</summary>
    Shadow,
}
