namespace Stage;

internal enum Blending
{
    None,

    /// <summary>Mixes the new colour with the old one, depending on the alpha of the new colour.</summary>
    Alpha,

    /// <summary>Blends colours that are already multiplied by their alpha.</summary>
    Premultiplied,

    /// <summary>Adds the colours and keeps the alpha.</summary>
    Additive,
}
