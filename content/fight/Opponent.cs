namespace GameContent;

/// <summary>Who waits in the ring.</summary>
internal sealed record Opponent(FighterLook Look, float Health, float Size, float WindUp)
{
    public static readonly Opponent[] All =
    [
        new(FighterLook.Bruiser, 0.6f, 1.04f, 1.15f),
        new(FighterLook.Masked, 1.1f, 1.1f, 0.9f),
        new(FighterLook.Giant, 1.6f, 1.2f, 0.75f),
    ];

    /// <summary>The one of the chosen level.</summary>
    public static Opponent Current =>
        All[Math.Clamp(LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0, 0, All.Length - 1)];
}
