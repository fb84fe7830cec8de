namespace Stage;

internal enum Blending
{
    None,

    /// <summary>Mixes the new colour with the old one according to its alpha.</summary>
    Alpha,

    /// <summary>Blends colours that are already multiplied by their alpha.</summary>
    Premultiplied,

    /// <summary>Adds the colours and keeps the alpha.</summary>
    Additive,
}
