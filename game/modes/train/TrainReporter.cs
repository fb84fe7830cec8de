/*
 * Compares the train, the coins, the stations and the tutorial board with the values last written,
 * late in each frame, and writes a line only for what differs. The private fields hold those last
 * values, so each must be updated together with its line, or the line would repeat frame after
 * frame. The level is written once, on the first frame.
 */
namespace Game;

/// <summary>Writes each event of the player's train, its stations and its coins to the log, one line each.</summary>
public sealed class TrainReporter : Component
{
    private TrainLoadState _state;
    /// <summary>
    /// Starts at -1 so that a first balance of 0 also counts as a change and is written.
    /// </summary>
    private int _coins = -1;
    private int _railcars;
    private int _delivered;
    private int _step = -1;

    protected override void OnFirstFrame()
    {
        if (TrainGameManager.Instance is { } game)
            EventLines.Write("train.level", ("level", game.currentLevelIndex));
    }

    protected override void LateStep()
    {
        if (TrainGameManager.Instance?.mainTrain.OrNone() is { } train)
        {
            if (train.trainLoadState != _state)
                EventLines.Write(
                    "train.state",
                    ("state", _state = train.trainLoadState),
                    ("cargo", train.currentTrainStopTrigger.OrNone()?.cargoTypeToInteraction)
                );
            if (train.railcars.Count != _railcars)
                EventLines.Write("train.railcars", ("count", _railcars = train.railcars.Count));
        }
        if (TrainCoinsManager.Instance is { } wallet && wallet.GetCoins() != _coins)
            EventLines.Write("train.coins", ("coins", _coins = wallet.GetCoins()));
        if (CountDelivered() is var delivered && delivered != _delivered)
            EventLines.Write("train.delivered", ("count", _delivered = delivered));
        if (TrainGameTutorial.Instance is not { } tutorial)
            return;
        // A hidden board counts as -1, so closing it writes "none", and opening it again on the
        // same step writes that step again.
        var step = tutorial.tutorialBoard.OrNone() is { ActiveSelf: true } ? tutorial.currentStep : -1;
        if (step == _step)
            return;
        _step = step;
        EventLines.Write("train.board", ("step", step < 0 ? "none" : (TrainGameTutorial.TutorialStep)step));
    }

    private static int CountDelivered()
    {
        var count = 0;
        if (TrainLevelManager.Instance is { } level)
            foreach (var station in level.trainStopTriggers)
                count += station.railcarsDelivered;
        return count;
    }
}
