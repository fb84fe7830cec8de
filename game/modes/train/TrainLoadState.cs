namespace Game;

/// <summary>Whether a train is under way or serves a station.</summary>
public enum TrainLoadState
{
    none = 0,
    driving = 1,
    loadingOrUnloadingProcess = 2,

    /// <summary>Pulls the next railcar up to the station.</summary>
    loadingOrUnloadingDrivingUp = 3,
}
