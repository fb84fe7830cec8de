using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// Explains what the train is for. Appears with the first railcar and disappears once a railcar has been unloaded at a station.
/// </summary>
internal sealed class FirstOrderHint : Component
{
    public SceneObject line = null!;

    private readonly PrefsValue _isDone = new("firstOrderDone", 0);

    protected override void FrameStep()
    {
        if (TrainLevelManager.Instance is not { } level || Instance?.mainTrain.OrNone() is not { } train)
            return;
        foreach (var station in level.trainStopTriggers)
            if (station.railcarsDelivered > 0)
                _isDone.ValueInt = 1;
        line.SetActive(_isDone.ValueInt == 0 && train.railcars.Count > 1);
        Enabled = _isDone.ValueInt == 0;
    }
}
