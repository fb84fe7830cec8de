namespace GameContent;

/// <summary>
/// Stores the drawn ramp from which the vehicle flew farthest in the latest level. Players can trace its outline next time.
/// </summary>
internal sealed class BestDrawing : Component
{
    private const string LinesKey = "BestDrawing";
    private const string MetresKey = "BestDrawingMetres";
    private const string LevelKey = "BestDrawingLevel";

    private int _level;

    /// <summary>How far the vehicle flew from the stored ramp, in metres. 0 before the first flight.</summary>
    public static int Metres => Preferences.Get(MetresKey, 0);

    /// <summary>Whether the stored ramp belongs to the current level.</summary>
    public static bool IsOfThisLevel => IsKeptFor(LevelSelectController.CurrentLevelIndex);

    /// <summary>The direction of each part of the best drawing, or the given example if no drawing is stored.</summary>
    public static float[] Or(float[] example)
    {
        var angles = Preferences.Get(LinesKey, "").Split('#').Select(static part => part.Split(';')).Where(static part => part.Length >= 4)
            .Select(static part => LinePart.TryRead(part[3], out var angle) ? angle : 270).ToArray();
        return angles.Length > 0 ? angles : example;
    }

    private static bool IsKeptFor(int level) => Preferences.Get(LevelKey, -1) == level;

    protected override void OnCreated()
    {
        _level = LevelSelectController.CurrentLevelIndex;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += Keep;
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= Keep;
    }

    private void Keep(Board board)
    {
        if (board != Board.resultPage || GameManager.skipWasUsed || LineCreator.SavedLastLines.Split('#').Length <= DrawnGame.PartsAtStart)
            return;
        var metres = ResultScreenManager.Instance?.totalDistance ?? 0;
        if (metres <= Metres && IsKeptFor(_level))
            return;
        Preferences.Set(LinesKey, LineCreator.SavedLastLines);
        Preferences.Set(MetresKey, metres);
        Preferences.Set(LevelKey, _level);
    }
}
