namespace Stage;

internal enum QuadKind : uint
{
    /// <summary>A rounded rectangle, computed from its distance; needs no texture.</summary>
    Box,

    /// <summary>A texture, multiplied by the colour.</summary>
    Picture,

    /// <summary>The colour, covered by a letter.</summary>
    Glyph,

    /// <summary>A texture whose light is added.</summary>
    Glow,
}
