namespace GameContent;

/// <summary>Who waits in the ring.</summary>
/// <param name="Health">On the first round: of a fighter who has trained a little since the last one.</param>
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
        new(FighterLook.Masked, 3f, 1.1f, 0.9f),
        new(FighterLook.Giant, 4.4f, 1.2f, 0.75f) { Light = Storm },
    ];

    public Daylight Light { get; init; } = Daylight.Noon;

    public bool BringsStorm => Light == Storm;

    /// <summary>On later rounds nobody is left who is weak.</summary>
    public float HealthNow => LevelSelectController.Instance is { TotalLoopCount: > 0 and var rounds } ? Math.Min(Health + 2 + 0.6f * rounds, 7.5f) : Health;

    /// <summary>The one of the chosen level.</summary>
    public static Opponent Current =>
        All[Math.Clamp(LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0, 0, All.Length - 1)];
}
