namespace GameContent;

/// <summary>An opponent in the ring.</summary>
/// <param name="WindUp">Time from the start of a hit until it lands, in seconds.</param>
internal sealed record Opponent(FighterLook Look, float Health, float Size, float WindUp)
{
    private static readonly Daylight Storm = new("storm")
    {
        Horizon = Color.Hex("C7A9D8"),
        Middle = Color.Hex("6C5BA6"),
        Top = Color.Hex("2C2A5E"),
        SunColor = Color.Hex("FFD9B0"),
        SunIntensity = 1.2f,
        Ambient = Color.Hex("8581AC"),
        HazeEnd = 900,
    };

    public static readonly Opponent[] All =
    [
        new(FighterLook.Bruiser, 1, 1.04f, 1.1f) { Moves = FightMove.Punches[..2] },
        new(FighterLook.Masked, 1.7f, 1.1f, 1),
        new(FighterLook.Giant, 2, 1.2f, 0.9f) { Moves = [.. FightMove.Punches, .. FightMove.Kicks], Light = Storm },
    ];

    public FightMove[] Moves { get; init; } = FightMove.Punches;

    public Daylight Light { get; init; } = Daylight.Noon;

    public bool BringsStorm => Light == Storm;

    /// <summary>The opponent of the chosen level.</summary>
    public static Opponent Current =>
        All[Math.Clamp(LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0, 0, All.Length - 1)];
}
