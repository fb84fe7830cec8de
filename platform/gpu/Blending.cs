namespace Stage;

internal enum Blending
{
    None,

    /// <summary>Colour times alpha over what is there; alpha adds up.</summary>
    Alpha,

    /// <summary>The colour holds its alpha already.</summary>
    Premultiplied,

    /// <summary>Adds light; alpha stays.</summary>
    Additive,
}
