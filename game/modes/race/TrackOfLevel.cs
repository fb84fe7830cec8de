namespace Game;

/// <summary>A level keeps its track, also for who comes back another day, until another one is drawn for it.</summary>
internal static class TrackOfLevel
{
    private const string LevelKey = "trackLevel";
    private const string ChancesKey = "trackChances";
    private const string VehicleKey = "trackVehicle";
    private const string RareKey = "trackRare";

    /// <summary>Deals what follows as when the level got its track.</summary>
    /// <param name="another">In place of the one that it has.</param>
    /// <param name="useLegendary">If it gets one now: for the rarest vehicles.</param>
    /// <returns>Whether its track is for the rarest vehicles.</returns>
    public static bool Recall(int level, bool another, bool useLegendary)
    {
        var unlocked = ChunkTypeController.LastUnlockedCarValue;
        if (!another && unlocked == CarTypeEnum.None && Preferences.Get(LevelKey, -1) == level)
        {
            ChunkTypeController.LastUnlockedCarValue = (CarTypeEnum)Preferences.Get(VehicleKey, (int)unlocked);
            useLegendary = Preferences.Get(RareKey, 0) != 0;
        }
        else
        {
            Preferences.Set(LevelKey, level);
            Preferences.Set(VehicleKey, (int)unlocked);
            Preferences.Set(RareKey, useLegendary ? 1 : 0);
            Preferences.Set(ChancesKey, Chance.Range(1, int.MaxValue));
        }
        Chance.Seed((ulong)Preferences.Get(ChancesKey, 1));
        return useLegendary;
    }
}
