namespace Stage;

/// <summary>What a program does beyond the keywords of its material.</summary>
[Flags]
internal enum ProgramFeatures
{
    None = 0,

    /// <summary>Ends with the tone curve, because no passes over the whole image follow.</summary>
    Short = 1,

    Skinned = 2,
    TwoSided = 4,
    Solid = 8,

    /// <summary>Draws depth only.</summary>
    Depth = 16,

    /// <summary>The texture covers with its red part, as letters do.</summary>
    Mask = 32,

    /// <summary>Normal and colour belong to the whole face.</summary>
    Faceted = 64,
}
