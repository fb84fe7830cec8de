using static Game.TrainGameManager;

namespace GameContent;

/// <summary>Shows in the shop which railcars an open order waits for: none of the train can carry its cargo yet.</summary>
internal sealed class WantedMark : Component
{
    public RailcarType type;
    public SceneObject? mark;

    protected override void OnEnabled() => mark.OrNone()?.SetActive(IsWanted());

    private bool IsWanted()
    {
        if (TrainLevelManager.Instance is not { } level || TrainGameManager.Instance?.mainTrain.OrNone() is not { } train)
            return false;
        var cargo = Railcars.CargoOf(type);
        foreach (var station in level.trainStopTriggers)
            if (station.railcarsDelivered < station.railcarsCapacity && Array.IndexOf(cargo, station.cargoTypeToInteraction) >= 0 && train.GetRailcarWithCargoCount(station.cargoTypeToInteraction) == 0)
                return true;
        return false;
    }
}
