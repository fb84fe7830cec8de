namespace Game;

/// <summary>A level keeps its track, also for who comes back another day, until another one is drawn for it.</summary>
internal static class TrackOfLevel
{
    private const string LevelKey = "trackLevel";
    private const string ChancesKey = "trackChances";
    private const string VehicleKey = "trackVehicle";

    /// <summary>Deals what follows as when the level got its track.</summary>
    /// <param name="another">In place of the one that it has.</param>
    public static void Recall(int level, bool another)
    {
        var unlocked = ChunkTypeController.LastUnlockedCarValue;
        if (!another && unlocked == CarTypeEnum.None && Preferences.Get(LevelKey, -1) == level)
        {
            ChunkTypeController.LastUnlockedCarValue = (CarTypeEnum)Preferences.Get(VehicleKey, (int)unlocked);
        }
        else
        {
            Preferences.Set(LevelKey, level);
            Preferences.Set(VehicleKey, (int)unlocked);
            Preferences.Set(ChancesKey, Chance.Range(1, int.MaxValue));
        }
        Chance.Seed((ulong)Preferences.Get(ChancesKey, 1));
    }
}
