using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// Marks the railcars in the shop that the open orders need, and dims the others. If the train has no railcar for some of the ordered
/// cargo, only railcars for this cargo are marked. Otherwise, all railcars that can carry ordered cargo are marked.
/// </summary>
internal sealed class WantedMark : Component
{
    public RailcarType type;
    public SceneObject? mark;
    public SceneObject? veil;

    protected override void OnEnabled()
    {
        var isWanted = IsWanted(type);
        mark.OrNone()?.SetActive(isWanted);
        veil.OrNone()?.SetActive(!isWanted && IsAnyWanted());
    }

    public static bool IsAnyWanted()
    {
        for (var other = RailcarType.locomotive; other < RailcarType._LENGTH; other++)
            if (IsWanted(other))
                return true;
        return false;
    }

    private static bool IsWanted(RailcarType type)
    {
        if (TrainLevelManager.Instance is not { } level || TrainGameManager.Instance?.mainTrain.OrNone() is not { } train)
            return false;
        var cargo = Railcars.CargoOf(type);
        var isMissing = false;
        var helps = false;
        foreach (var station in level.trainStopTriggers)
        {
            if (station.railcarsDelivered >= station.railcarsCapacity)
                continue;
            var carries = Array.IndexOf(cargo, station.cargoTypeToInteraction) >= 0;
            var isNew = train.GetRailcarWithCargoCount(station.cargoTypeToInteraction) == 0;
            if (carries && isNew)
                return true;
            isMissing |= isNew;
            helps |= carries;
        }
        return helps && !isMissing;
    }
}
