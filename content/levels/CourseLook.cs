namespace GameContent;

/// <summary>The colours of a ramp, its target and the wall before that, and what the target hangs on.</summary>
internal sealed record CourseLook
{
    public static readonly CourseLook Bright = new();

    public Color Deck { get; init; } = Palette.RampDark;
    public Color DeckLight { get; init; } = Palette.RampLight;
    public Color Arrow { get; init; } = Palette.Arrow;

    /// <summary>Rails, pads and rings are in this colour and the next one, in turn.</summary>
    public Color Rail { get; init; } = Palette.RailRed;

    public Color RailLight { get; init; } = Palette.White;
    public Color Post { get; init; } = Palette.Steel;
    public Color Brace { get; init; } = Palette.SteelBlue;

    /// <summary>At the ramp's end, in turn with the next one.</summary>
    public Color Lip { get; init; } = Palette.Yellow;
    public Color LipGap { get; init; } = Palette.Dark;

    /// <summary>Of the stage before the ramp's end, on which people cheer. It stands out from the deck.</summary>
    public Color Stage { get; init; } = Color.Hex("2B59C3");

    public RampDress Dress { get; init; } = RampDress.Stunt;

    /// <summary>The middle of the target.</summary>
    public Color Heart { get; init; } = Palette.Yellow;

    /// <summary>What is painted without alpha.</summary>
    public bool Shines { get; init; }

    public Material Paint => Shines ? Paints.Shining : Paints.Matte;

    /// <summary>Of the ramp, which is in the light of its lanterns by night.</summary>
    public Material DeckPaint => Shines ? Paints.Shining : Daylight.IsNight ? Paints.NightDeck : Paints.Matte;

    /// <summary>Of the ramp, too: its marks and kerbs are seen from afar by night.</summary>
    public CourseLook OfDeck => Shines || !Daylight.IsNight ? this : this with
    {
        Deck = Deck.WithAlpha(0.45f),
        DeckLight = DeckLight.WithAlpha(0.4f),
        Arrow = Arrow.WithAlpha(0.5f),
        Rail = Rail.WithAlpha(0.7f),
        RailLight = RailLight.WithAlpha(0.6f),
        Post = Post.WithAlpha(0.6f),
        Brace = Brace.WithAlpha(0.45f),
    };

    /// <summary>One on the left and one on the right, about 12 across.</summary>
    public Func<int, Mesh> Float { get; init; } = SkyThings.Balloon;
}
