namespace Game;

/// <summary>Whether a train is driving or serving a station.</summary>
public enum TrainLoadState
{
    none = 0,
    driving = 1,
    loadingOrUnloadingProcess = 2,

    /// <summary>The train pulls the next railcar up to the station.</summary>
    loadingOrUnloadingDrivingUp = 3,
}
