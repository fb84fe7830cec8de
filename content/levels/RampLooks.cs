/*
 * Holds the ready ramp looks that levels choose from, as data. Most take a RampDress, usually
 * copied by a with expression that leaves the shared one as it was, and lay their own colours over
 * it; what a look does not set keeps the value of CourseLook or of the dress. Castle, Galleon and
 * Girders copy another look instead, so a change to OldWall, Pier or Scaffold can reach them.
 * Static fields are set from top to bottom, so a look must stand below the one it copies.
 */
namespace GameContent;

/// <summary>Ramps as the place has them: a level chooses one.</summary>
internal static class RampLooks
{
    /// <summary>
    /// Has to stand above Barn, whose Spray reads it while the static fields are being set; farther
    /// down, the spray would get a colour that is not set yet. Barn's Cover reads it only when it
    /// is called.
    /// </summary>
    private static readonly Color Straw = Color.Hex("F2CE5A");

    /// <summary>On posters.</summary>
    public static readonly CourseLook Stunt = new() { Dress = RampDress.Stunt with { HasFans = true } };

    /// <summary>Water runs down on it, and falls where others have their bunting.</summary>
    public static readonly CourseLook Slide = new()
    {
        Dress = RampDress.Rubber with { Cover = RampCovers.Tracks },
        Deck = Color.Hex("C9EEF6"),
        DeckLight = Color.Hex("E6F8FB"),
        Rail = Palette.ConeOrange,
        RailLight = Palette.White,
        Post = Palette.White,
        Brace = Palette.Yellow,
        Lip = Palette.Yellow,
        HasBunting = false,
    };

    /// <summary>Of a building site.</summary>
    public static readonly CourseLook Scaffold = new()
    {
        Dress = RampDress.Steel with { HasFans = true },
        Deck = Color.Hex("7E88A4"),
        DeckLight = Color.Hex("929CB8"),
        Rail = Palette.Yellow,
        RailLight = Palette.Steel,
        Post = Color.Hex("6C7388"),
        Brace = Palette.ConeOrange,
        HasBunting = false,
    };

    /// <summary>Bleached by sun and salt.</summary>
    public static readonly CourseLook Pier = new()
    {
        Dress = RampDress.Planks with { Cover = static pen => RampCovers.DriftedBoards(pen, Palette.Sand), Beside = RampSides.Surfboard, BesidePaint = static () => Paints.Matte, Pitch = 5, Spray = [Palette.Sand, Palette.White], Glows = false, HasFans = true },
        Deck = Color.Hex("C99A6B"),
        DeckLight = Color.Hex("EBCB9C"),
        Rail = Palette.Cyan,
        RailLight = Palette.White,
        Post = Color.Hex("B98A5E"),
        Brace = Color.Hex("8A5F40"),
        Lip = Palette.Cyan,
    };

    /// <summary>
    /// The two deck colours are just 8 apart in each channel, 5E6478 and 666C80, so the deck looks
    /// nearly even. Lip is not set and keeps CourseLook's own colour.
    /// </summary>
    public static readonly CourseLook Street = new()
    {
        Dress = RampDress.Road with { HasFans = true },
        Deck = Color.Hex("5E6478"),
        DeckLight = Color.Hex("666C80"),
        Rail = Palette.Yellow,
        RailLight = Palette.White,
        Post = Color.Hex("B9BECD"),
        Brace = Palette.Green,
    };

    /// <summary>Of old boards, with straw all over.</summary>
    public static readonly CourseLook Barn = new()
    {
        Dress = RampDress.Planks with { Cover = static pen => RampCovers.DriftedBoards(pen, Straw), Rails = RampRails.Bars, Spray = [Straw, Color.Hex("FFE9A0")], Glows = false, HasFans = true },
        Deck = Color.Hex("A8392F"),
        DeckLight = Color.Hex("D0684C"),
        Rail = Palette.White,
        RailLight = Color.Hex("2E8F8E"),
        Post = Color.Hex("8A5A3C"),
        Brace = Palette.White,
    };

    /// <summary>
    /// Shines belongs to the look and not to the dress, so another look that takes RampDress.Fair
    /// has to set it for itself. Only this one and Neon do.
    /// </summary>
    public static readonly CourseLook Fairground = new()
    {
        Dress = RampDress.Fair with { HasFans = true },
        Shines = true,
        Deck = Color.Hex("F2789A"),
        DeckLight = Color.Hex("FFD49A"),
        Rail = Color.Hex("7A4FD0"),
        RailLight = Palette.Yellow,
        Post = Palette.White,
        Brace = Palette.Pink,
    };

    /// <summary>
    /// RailLight is not set here, while the other looks that set Rail also set it or copy it. A new
    /// default in CourseLook would therefore show on these rails.
    /// </summary>
    public static readonly CourseLook Piste = new()
    {
        Dress = RampDress.Ice with { HasFans = true },
        Deck = Color.Hex("C6DDF6"),
        DeckLight = Color.Hex("EAF4FE"),
        Rail = Palette.RailRed,
        Post = Color.Hex("6FB4EA"),
        Brace = Palette.SteelBlue,
        Lip = Palette.White,
    };

    /// <summary>
    /// Starts from the same planks as Pier and Barn but leaves Spray and Glows as RampDress.Planks
    /// has them. What stands beside is a Spotlight whatever the argument is.
    /// </summary>
    public static readonly CourseLook Premiere = new()
    {
        Dress = RampDress.Planks with { Cover = RampCovers.Carpet, Beside = static _ => RampSides.Spotlight, BesidePaint = static () => Paints.Shining, Pitch = 6, HasFans = true },
        Deck = Color.Hex("4A3A66"),
        DeckLight = Color.Hex("584678"),
        Rail = Color.Hex("12917C"),
        RailLight = Palette.Gold,
        Post = Color.Hex("4A3A66"),
        Brace = Palette.Gold,
        Lip = Palette.Gold,
    };

    /// <summary>Of a town that was built long ago.</summary>
    public static readonly CourseLook OldWall = new()
    {
        Dress = RampDress.Stone with { Cover = static pen => RampCovers.Slabs(pen, Color.Hex("FFC878").WithAlpha(0.45f)), HasFans = true },
        Deck = Color.Hex("8D93AE"),
        DeckLight = Color.Hex("A8AEC6"),
        Rail = Palette.SteelBlue,
        RailLight = Palette.Gold,
        Post = Color.Hex("9AA0BA"),
        Brace = Palette.Wood,
        Lip = Palette.Gold,
    };

    /// <summary>
    /// Dress is replaced as a whole, so OldWall's slabs do not come along and HasFans has to be set
    /// again. RailLight, Brace and Lip still come from OldWall.
    /// </summary>
    public static readonly CourseLook Castle = OldWall with
    {
        Dress = RampDress.Stone with { HasFans = true },
        Deck = Color.Hex("C9B79C"),
        DeckLight = Color.Hex("E2D3B8"),
        Rail = Color.Hex("B02A4A"),
        Post = Color.Hex("D2C2A6"),
    };

    /// <summary>Of a ship that lies at anchor.</summary>
    public static readonly CourseLook Galleon = Pier with
    {
        Dress = RampDress.Planks with { HasFans = true },
        Deck = Color.Hex("7E4A2C"),
        DeckLight = Color.Hex("A8683C"),
        Rail = Palette.Gold,
        RailLight = Color.Hex("C23A2E"),
        Post = Color.Hex("6A3E26"),
        Brace = Palette.GoldDark,
        Lip = Palette.Gold,
    };

    /// <summary>Full of air.</summary>
    public static readonly CourseLook Balloon = new()
    {
        Dress = RampDress.Rubber,
        Deck = Color.Hex("1F8FE0"),
        DeckLight = Color.Hex("7FE0EE"),
        Rail = Color.Hex("6C50D8"),
        RailLight = Palette.White,
        Post = Palette.White,
        Brace = Palette.Cyan,
    };

    /// <summary>
    /// Takes the steel dress with its fans, RailLight and the missing bunting from Scaffold; only
    /// the five colours below are its own.
    /// </summary>
    public static readonly CourseLook Girders = Scaffold with
    {
        Deck = Color.Hex("BDAFA0"),
        DeckLight = Color.Hex("D0C4B6"),
        Rail = Palette.White,
        Post = Color.Hex("A8402C"),
        Brace = Color.Hex("C8553A"),
    };

    /// <summary>
    /// Copies no other look, so it has to turn the bunting off itself. RailLight and Lip share one
    /// pink: change both if the lip is to go on matching the rails.
    /// </summary>
    public static readonly CourseLook Neon = new()
    {
        Dress = RampDress.Glass with { HasFans = true },
        Shines = true,
        Deck = Color.Hex("2A2F66"),
        DeckLight = Color.Hex("353B7C"),
        Rail = Palette.Cyan,
        RailLight = Palette.Pink,
        Post = Color.Hex("2C3060"),
        Brace = Palette.SteelBlue,
        Lip = Palette.Pink,
        HasBunting = false,
    };
}
