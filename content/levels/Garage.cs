using System.Globalization;

namespace GameContent;

/// <summary>
/// The vehicles that players find in certain levels and can keep. A found vehicle is driven in that level, unless the player already has
/// a faster one.
/// </summary>
internal static class Garage
{
    private static readonly (int Level, string Vehicle)[] Finds =
    [
        (0, "Rally"),
        (4, "Pixie"),
        (6, "Baron"),
        (8, "Breeze"),
        (11, "Tub"),
        (13, "Brute"),
    ];

    /// <summary>The last vehicle found up to and including this level.</summary>
    public static string VehicleOf(int level) => Array.FindLast(Finds, find => find.Level <= level).Vehicle;

    public static void Fill(NewCarCounterManager roster)
    {
        Vehicles.Fill(roster);
        roster.useDefaultWithForcedVehicles = true;
        // Vehicles are numbered in the order in which they are found. If the player already owns this level's vehicle, keep the vehicle
        // that he has chosen.
        var find = Array.FindIndex(Finds, static find => find.Level == Levels.Index);
        if (find <= 0 || Preferences.Get(string.Create(CultureInfo.InvariantCulture, $"cu{find}"), 0) != 0)
            return;
        roster.forceDefaultCarOnNewLevel = true;
        roster.selectCarAfterUnlocked = false;
        var found = roster.Object.Add<FoundVehicle>();
        found.id = find;
        found.before = roster.FirstCar();
    }
}
