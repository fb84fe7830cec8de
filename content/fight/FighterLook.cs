namespace GameContent;

/// <summary>The colours and features of a fighter. His headband has the colour of his gloves.</summary>
internal sealed record FighterLook(string Name, Color Skin, Color Hair, Color Shorts, Color Trim, Color Gloves)
{
    public static readonly FighterLook Hero = new(
        "hero",
        Color.Hex("F2B98A"),
        Color.Hex("5A3A24"),
        Palette.RailRed,
        Palette.White,
        Palette.RailRed
    );

    public static readonly FighterLook Bruiser = new(
        "bruiser",
        Color.Hex("B87848"),
        Palette.Dark,
        Palette.SteelBlue,
        Palette.Yellow,
        Palette.SteelBlue
    )
    {
        Bearded = true,
    };

    public static readonly FighterLook Masked = new(
        "masked",
        Color.Hex("F2B98A"),
        Palette.Green,
        Palette.Dark,
        Palette.Green,
        Palette.Green
    )
    {
        HasMask = true,
    };

    public static readonly FighterLook Giant = new(
        "giant",
        Color.Hex("C98B62"),
        Color.Hex("E0701C"),
        Palette.Yellow,
        Palette.Dark,
        Palette.Dark
    )
    {
        Bearded = true,
    };

    public bool Bearded { get; init; }

    /// <summary>Whether the fighter wears a wrestler's mask. The mask has the colour of his hair.</summary>
    public bool HasMask { get; init; }
}
