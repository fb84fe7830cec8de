namespace GameContent;

/// <summary>The colours of a ramp, of the target and of the wall below it, and the balloons that hold the target.</summary>
internal sealed record CourseLook
{
    public static readonly CourseLook Bright = new();

    public Color Deck { get; init; } = Palette.RampDark;
    public Color DeckLight { get; init; } = Palette.RampLight;
    public Color Arrow { get; init; } = Palette.Arrow;

    /// <summary>Rails, pads and rings alternate between this colour and <see cref="RailLight"/>.</summary>
    public Color Rail { get; init; } = Palette.RailRed;

    public Color RailLight { get; init; } = Palette.White;
    public Color Post { get; init; } = Palette.Steel;
    public Color Brace { get; init; } = Palette.SteelBlue;

    /// <summary>Colour of the stripes at the ramp's end. They alternate with stripes in <see cref="LipGap"/>.</summary>
    public Color Lip { get; init; } = Palette.Yellow;
    public Color LipGap { get; init; } = Palette.Dark;

    /// <summary>Colour of the platform below the ramp's end, on which people cheer. It should stand out from the ramp's surface.</summary>
    public Color Stage { get; init; } = Color.Hex("2B59C3");

    public RampDress Dress { get; init; } = RampDress.Stunt;

    /// <summary>Colour of the target's middle.</summary>
    public Color Heart { get; init; } = Palette.Yellow;

    /// <summary>Whether the course has parts that glow even by day. An alpha of 0 marks the colours that glow.</summary>
    public bool Shines { get; init; }

    public Material Paint => Shines ? Paints.Shining : Paints.Matte;

    /// <summary>Paint of the ramp, which is lit by lanterns at night.</summary>
    public Material DeckPaint => Shines ? Paints.Shining : Daylight.IsNight ? Paints.NightDeck : Paints.Matte;

    /// <summary>The look for the ramp. At night its colours glow, so that marks and kerbs are visible from a distance.</summary>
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

    /// <summary>
    /// Mesh of the balloons that hold the target, about 12 metres wide. The argument is 0 for the left balloon and 1 for the right one.
    /// </summary>
    public Func<int, Mesh> Float { get; init; } = SkyThings.Balloon;
}
