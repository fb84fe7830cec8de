namespace Stage;

/// <summary>
/// The Bidi_Class of a Unicode character, which determines its writing direction. The generated table contains these values as numbers, so
/// their order must not change.
/// </summary>
internal enum BidiClass : byte
{
    L,
    R,
    AL,
    EN,
    ES,
    ET,
    AN,
    CS,
    NSM,
    BN,
    B,
    S,
    WS,
    ON,
    LRE,
    LRO,
    RLE,
    RLO,
    PDF,
    LRI,
    RLI,
    FSI,
    PDI,
}
