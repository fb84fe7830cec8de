namespace GameContent;

/// <summary>Who waits in the ring.</summary>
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
        new(FighterLook.Bruiser, 0.6f, 1.04f, 1.15f),
        new(FighterLook.Masked, 1.1f, 1.1f, 0.9f),
        new(FighterLook.Giant, 1.6f, 1.2f, 0.75f) { Light = Storm },
    ];

    public Daylight Light { get; init; } = Daylight.Noon;

    public bool BringsStorm => Light == Storm;

    /// <summary>The one of the chosen level.</summary>
    public static Opponent Current =>
        All[Math.Clamp(LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0, 0, All.Length - 1)];
}
