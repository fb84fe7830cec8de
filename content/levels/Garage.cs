using System.Globalization;

namespace GameContent;

/// <summary>Some levels of the long road bring a vehicle: who comes there first is driving it, and keeps it.</summary>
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

    /// <summary>The last one that was found on the way to a level.</summary>
    public static string VehicleOf(int level) => Array.FindLast(Finds, find => find.Level <= level).Vehicle;

    public static void Fill(NewCarCounterManager roster)
    {
        Vehicles.Fill(roster);
        roster.useDefaultWithForcedVehicles = true;
        // Vehicles are numbered in the order of their levels. Who has this one already may have chosen a better one.
        var find = Array.FindIndex(Finds, static find => find.Level == Levels.Index);
        if (find <= 0 || Preferences.Get(string.Create(CultureInfo.InvariantCulture, $"cu{find}"), 0) != 0)
            return;
        roster.OverrideCar = -1;
        roster.selectCarAfterUnlocked = false;
        roster.Object.Add<FoundVehicle>().id = find;
    }
}
