namespace Game;

/// <summary>Writes a line to the event log when a run starts or ends, a level is unlocked or another screen opens.</summary>
public sealed class EventReporter : Component
{
    protected override void OnCreated()
    {
        LevelSelectController.LevelUnlockedEvent += ReportLevelUnlocked;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += ReportBoard;
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart += ReportStart;
        game.OnGameplayStop += ReportEnd;
    }

    protected override void OnDestroyed() => LevelSelectController.LevelUnlockedEvent -= ReportLevelUnlocked;

    private static void ReportBoard(Board board) => EventLines.Write("board.shown", ("board", board));

    private static void ReportLevelUnlocked(int levelIndex, string levelName) =>
        EventLines.Write("level.unlocked", ("level", levelIndex));

    private static void ReportStart() => EventLines.Write(
        "run.started",
        ("level", LevelSelectController.CurrentLevelIndex),
        ("attempt", GameManager.Instance?.AttemptsCounter));

    private static void ReportEnd() =>
        EventLines.Write(
            "run.ended",
            ("distance", Distance),
            (
                "won",
                GameManager.win
                    || FinishTrigger.IsDone
                    || FinishTarget.IsDone
                    || LiveOpsManager.Instance is { win: true }
                    || CarTypeController.Instance is { ItsVictory: true }
            ),
            ("reason", EndReason)
        );

    /// <summary>
    /// Distance of the run. If the player has skipped the rest of the run, the vehicle may still be rolling, so the result screen's
    /// distance is used.
    /// </summary>
    private static int Distance =>
        !GameManager.skipWasUsed && NewCarCounterManager.Instance?.CarScript is { } vehicle ? vehicle.currentDistance
        : ResultScreenManager.Instance?.totalDistance ?? 0;

    private static string EndReason =>
        GameManager.skipWasUsed ? "skip"
        : GameManager.triggerResetInvoked ? "reset"
        : GameManager.win ? "win"
        : RearWheelDrive.carStopped && NewCarCounterManager.Instance?.CarScript is not null ? "stopped"
        : "end";
}
