namespace Stage;

/// <summary>Features of a shader that don't come from the material, but from the mesh or the graphics quality.</summary>
[Flags]
internal enum ProgramFeatures
{
    None = 0,

    /// <summary>
    /// Low quality: the shader itself converts light to screen colours. Otherwise, a later pass over the whole image does that.
    /// </summary>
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
