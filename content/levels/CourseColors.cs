namespace GameContent;

/// <summary>What a ramp, its target and the wall before that are painted with.</summary>
internal sealed record CourseColors
{
    public static readonly CourseColors Bright = new();

    public Color Deck { get; init; } = Palette.RampDark;
    public Color DeckLight { get; init; } = Palette.RampLight;
    public Color Arrow { get; init; } = Palette.Arrow;

    /// <summary>Rails, pads and rings are in this colour and the next one, in turn.</summary>
    public Color Rail { get; init; } = Palette.RailRed;

    public Color RailLight { get; init; } = Palette.White;
    public Color Post { get; init; } = Palette.Steel;
    public Color Brace { get; init; } = Palette.SteelBlue;

    /// <summary>The middle of the target.</summary>
    public Color Heart { get; init; } = Palette.Yellow;
}
