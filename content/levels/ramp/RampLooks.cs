namespace GameContent;

/// <summary>The looks of ramps, from which levels choose.</summary>
internal static class RampLooks
{
    /// <summary>An orange ramp for stunts.</summary>
    public static readonly CourseLook Stunt = new()
    {
        Dress = RampDress.Stunt with { HasFans = true },
        Deck = Color.Hex("FF6408"),
        DeckLight = Color.Hex("FF8812"),
    };

    /// <summary>A water slide. Water runs down the ramp and falls from its end.</summary>
    public static readonly CourseLook Slide = new()
    {
        Dress = RampDress.Rubber with { Cover = RampCovers.Stunt, Skittle = Skittle.Ring },
        Deck = Color.Hex("FF7606"),
        DeckLight = Color.Hex("FF9014"),
        Rail = Palette.ConeOrange,
        Post = Palette.White,
        Brace = Palette.Yellow,
        Lip = Palette.Yellow,
    };

    /// <summary>A scaffold in the bright colours of a building site.</summary>
    public static readonly CourseLook Scaffold = new()
    {
        Dress = RampDress.Steel with { HasFans = true, Skittle = Skittle.Cone },
        Deck = Color.Hex("F79400"),
        DeckLight = Color.Hex("FFB41C"),
        Rail = Palette.Dark,
        Post = Palette.White,
        Brace = Palette.SteelBlue,
    };

    /// <summary>A ramp that looks like a wooden pier, in the colours of sun and sand.</summary>
    public static readonly CourseLook Pier = new()
    {
        Dress = RampDress.Planks with
        {
            Beside = RampSides.Surfboard,
            BesidePaint = static () => Paints.Matte,
            BesideSpacing = 5,
            Spray = [Palette.Sand, Palette.White],
            Glows = false,
            HasFans = true,
            Skittle = Skittle.BeachBall,
        },
        Deck = Color.Hex("FA700E"),
        DeckLight = Color.Hex("FF8E20"),
        Post = Color.Hex("B98A5E"),
        Brace = Color.Hex("8A5F40"),
        Lip = Palette.Cyan,
    };

    public static readonly CourseLook Street = new()
    {
        Dress = RampDress.Road with { HasFans = true, Skittle = Skittle.Gnome },
        Deck = Color.Hex("3A78E0"),
        DeckLight = Color.Hex("5590F0"),
        Stage = Palette.RailRed,
        Post = Color.Hex("B9BECD"),
        Brace = Palette.Green,
    };

    /// <summary>A ramp of old wooden boards, as in a barn.</summary>
    public static readonly CourseLook Barn = new()
    {
        Dress = RampDress.Planks with
        {
            Spray = [Palette.StrawLight, Color.Hex("FFE9A0")],
            Glows = false,
            HasFans = true,
            Skittle = Skittle.Hen,
        },
        Deck = Color.Hex("E4502A"),
        DeckLight = Color.Hex("F0643A"),
        Rail = Color.Hex("2E8F8E"),
        Post = Color.Hex("8A5A3C"),
        Brace = Palette.White,
    };

    public static readonly CourseLook Fairground = new()
    {
        Dress = RampDress.Fair with { HasFans = true, Skittle = Skittle.Tin },
        Shines = true,
        Deck = Color.Hex("EE4F86"),
        DeckLight = Color.Hex("F86C9C"),
        Rail = Color.Hex("7A4FD0"),
        Post = Palette.White,
        Brace = Palette.Pink,
    };

    public static readonly CourseLook Piste = new()
    {
        Dress = RampDress.Ice with { HasFans = true, Skittle = Skittle.Snowman },
        Deck = Color.Hex("F0352C"),
        DeckLight = Color.Hex("FA4A38"),
        Arrow = Color.Hex("FFEBC0"),
        Post = Color.Hex("6FB4EA"),
        Brace = Palette.SteelBlue,
        Lip = Palette.White,
    };

    /// <summary>A ramp with a red carpet between spotlights.</summary>
    public static readonly CourseLook Premiere = new()
    {
        Dress = RampDress.Planks with
        {
            Cover = RampCovers.Carpet,
            HasBoards = false,
            Beside = static _ => RampSides.Spotlight,
            BesidePaint = static () => Paints.Shining,
            BesideSpacing = 6,
            HasFans = true,
            Skittle = Skittle.Popcorn,
        },
        Deck = Color.Hex("D42440"),
        DeckLight = Color.Hex("E63A52"),
        Rail = Palette.Gold,
        Post = Color.Hex("F79A1E"),
        Brace = Palette.Gold,
        Lip = Palette.Gold,
    };

    /// <summary>A ramp that looks like an old town wall, lit by lanterns.</summary>
    public static readonly CourseLook OldWall = new()
    {
        Dress = RampDress.Stone with { HasFans = true, Skittle = Skittle.Lantern },
        Deck = Color.Hex("E8803A"),
        DeckLight = Color.Hex("F89A50"),
        Post = Color.Hex("9AA0BA"),
        Brace = Palette.GoldDark,
        Lip = Palette.Gold,
    };

    public static readonly CourseLook Castle = OldWall with
    {
        Dress = OldWall.Dress with { Skittle = Skittle.Shield },
        Deck = Color.Hex("E2663C"),
        DeckLight = Color.Hex("F07E50"),
        Rail = Color.Hex("8A3FC0"),
        Post = Color.Hex("D2C2A6"),
        Brace = Palette.Wood,
    };

    /// <summary>A ramp that looks like the deck of an anchored sailing ship.</summary>
    public static readonly CourseLook Galleon = Pier with
    {
        Dress = RampDress.Planks with { HasFans = true, Skittle = Skittle.Pineapple },
        Deck = Color.Hex("F07A12"),
        DeckLight = Color.Hex("FF9626"),
        Post = Color.Hex("6A3E26"),
        Brace = Palette.GoldDark,
        Lip = Palette.Gold,
    };

    /// <summary>An inflatable ramp.</summary>
    public static readonly CourseLook Balloon = new()
    {
        Dress = RampDress.Rubber with { Skittle = Skittle.Duck },
        Deck = Color.Hex("2F62E0"),
        DeckLight = Color.Hex("4A80F4"),
        Stage = Palette.RailRed,
        Post = Palette.White,
        Brace = Palette.Cyan,
    };

    public static readonly CourseLook Girders = Scaffold with
    {
        Dress = Scaffold.Dress with { Skittle = Skittle.Barrel },
        Deck = Color.Hex("149A92"),
        DeckLight = Color.Hex("24B2A6"),
        Stage = Palette.RailRed,
        Rail = Palette.RailRed,
        Brace = Palette.RailRed,
    };

    public static readonly CourseLook Neon = new()
    {
        Dress = RampDress.Glass with { HasFans = true, Skittle = Skittle.TrafficLight },
        Shines = true,
        Deck = Color.Hex("F2481E").WithAlpha(0.5f),
        DeckLight = Color.Hex("FF6A2A").WithAlpha(0.5f),
        Arrow = Palette.Yellow,
        Rail = Palette.Cyan,
        RailLight = Palette.Pink,
        Post = Color.Hex("2C3060"),
        Brace = Palette.SteelBlue,
        Lip = Palette.Pink.WithAlpha(0),
    };
}
