namespace Stage;

/// <summary>What a program does in addition to the keywords of its material.</summary>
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

    /// <summary>Uses the red channel of the texture as opacity, as for letters.</summary>
    Mask = 32,

    /// <summary>Each face has one normal and one colour.</summary>
    Faceted = 64,
}
