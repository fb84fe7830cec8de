/*
 * Turns race events into log lines through EventLines: the track of a new level, the player's
 * switches of vehicle, the ground entered, and the result. The handlers are static and keep no
 * state; the component's lifetime only decides how long they are subscribed.
 */
namespace Game;

/// <summary>Writes the events of a race to the log, one line each.</summary>
public sealed class RaceReporter : Component
{
    protected override void OnCreated()
    {
        CarTypeController.LevelCreatedEvent += Created;
        CarTypeController.CarTypeChangedEvent += Switched;
        CarTypeController.LevelEndedEvent += Ended;
        ChunkTypeController.ChunkTypeChangedEvent += Entered;
    }

    /// <summary>
    /// The events are static and outlive this component. Without the removal, the next reporter
    /// would make each event appear twice in the log.
    /// </summary>
    protected override void OnDestroyed()
    {
        CarTypeController.LevelCreatedEvent -= Created;
        CarTypeController.CarTypeChangedEvent -= Switched;
        CarTypeController.LevelEndedEvent -= Ended;
        ChunkTypeController.ChunkTypeChangedEvent -= Entered;
    }

    private static void Created(CarType player, CarType opponent, CarType?[] available)
    {
        // Both controllers must exist by the time a level is created, because their instances are
        // used here without a null check.
        var track = ChunkTypeController.Instance!.Chunks;
        EventLines.Write(
            "race.created",
            ("level", CarTypeController.Instance!.CurrentLevel),
            ("track", string.Join(',', track.Select(static chunk => chunk.BestCarType)))
        );
    }

    private static void Switched(CarType car, bool itsPerfect, int perfectCount) =>
        EventLines.Write("race.switched", ("vehicle", car.carType), ("perfect", itsPerfect), ("count", perfectCount));

    /// <summary>
    /// The cast drops the fraction of the start position, so 12.9 is logged as 12.
    /// </summary>
    private static void Entered(ChunkType chunk, ChunkType? previous, ChunkType? next) =>
        EventLines.Write("race.ground", ("best", chunk.BestCarType), ("x", (int)chunk.StartPosition.X));

    private static void Ended(CarType player, CarType opponent, bool isVictory, int level) =>
        EventLines.Write("race.ended", ("won", isVictory), ("level", level));
}
