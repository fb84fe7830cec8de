using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// Explains in the first level what the train is for. Appears with the first railcar and disappears once a railcar has been unloaded at a
/// station.
/// </summary>
internal sealed class FirstOrderHint : Component
{
    public SceneObject line = null!;

    protected override void FrameStep()
    {
        if (TrainLevelManager.Instance is not { } level || Instance?.mainTrain.OrNone() is not { } train)
            return;
        var isDone =
            Instance.currentLevelIndex > 0 || Array.Exists(level.trainStopTriggers, static station => station.railcarsDelivered > 0);
        line.SetActive(!isDone && train.railcars.Count > 1);
        Enabled = !isDone;
    }
}
