namespace GameContent;

/// <summary>Who waits in the ring.</summary>
/// <param name="Health">On the first round: for a fighter who has trained a little for him.</param>
/// <param name="WindUp">Seconds from the begin of a blow to when it meets.</param>
/// <param name="Purse">Coins for who beats him.</param>
internal sealed record Opponent(FighterLook Look, float Health, float Size, float WindUp, int Purse)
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
        new(FighterLook.Bruiser, 0.75f, 1.04f, 1.1f, 1300) { Blows = Blow.Punches[..2] },
        new(FighterLook.Masked, 1.7f, 1.1f, 1, 1800),
        new(FighterLook.Giant, 2, 1.2f, 0.9f, 3000) { Blows = [.. Blow.Punches, .. Blow.Kicks], Light = Storm },
    ];

    public Blow[] Blows { get; init; } = Blow.Punches;

    public Daylight Light { get; init; } = Daylight.Noon;

    public bool BringsStorm => Light == Storm;

    /// <summary>On later rounds nobody is left who is weak, and nobody whom only the best can beat.</summary>
    public float HealthNow =>
        LevelSelectController.Instance is { TotalLoopCount: > 0 and var rounds } ? Math.Min(1.2f + 0.05f * rounds, 2) : Health;

    /// <summary>The one of the chosen level.</summary>
    public static Opponent Current =>
        All[Math.Clamp(LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0, 0, All.Length - 1)];
}
