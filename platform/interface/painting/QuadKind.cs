namespace Stage;

internal enum QuadKind : uint
{
    /// <summary>A rounded rectangle that the shader calculates without a texture.</summary>
    Box,

    /// <summary>A texture, multiplied by the colour.</summary>
    Picture,

    /// <summary>A letter in a single colour. The texture contains only the letter's shape.</summary>
    Glyph,

    /// <summary>A texture that is added to the image as light.</summary>
    Glow,
}
