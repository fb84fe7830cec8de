namespace Stage;

internal enum Blending
{
    None,

    /// <summary>Blends by alpha. The alpha values add up.</summary>
    Alpha,

    /// <summary>Blends colours that are already multiplied by their alpha.</summary>
    Premultiplied,

    /// <summary>Adds the colours and keeps the alpha.</summary>
    Additive,
}
