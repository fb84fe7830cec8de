using static Game.TrainGameManager;

namespace GameContent;

/// <summary>Says what the train is for, from its first railcar until that has been emptied once.</summary>
internal sealed class FirstOrder : Component
{
    public SceneObject line = null!;

    private readonly PrefsValue _isKnown = new("firstOrderDone", 0);

    protected override void FrameStep()
    {
        if (TrainLevelManager.Instance is not { } level || Instance?.mainTrain.OrNone() is not { } train)
            return;
        foreach (var station in level.trainStopTriggers)
            if (station.railcarsDelivered > 0)
                _isKnown.ValueInt = 1;
        line.SetActive(_isKnown.ValueInt == 0 && train.railcars.Count > 1);
        Enabled = _isKnown.ValueInt == 0;
    }
}
