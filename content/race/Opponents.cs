/*
 * Supplies the opponents' names and the flags that go with them. Fill joins both name lists into
 * one text and describes each list as a range of positions in it, so the order of joining and the
 * ranges must agree. Flags come from Flags.Of.
 */
namespace GameContent;

/// <summary>Names and flags for opponents.</summary>
internal static class Opponents
{
    /// <summary>
    /// The length of this list sets where the second range starts, so names can be added freely. A
    /// name must not contain a line break, which separates the entries.
    /// </summary>
    private static readonly string[] First =
    [
        "TurboTom",
        "RampRider",
        "Maverick_77",
        "DustyBoots",
        "SpeedyKate",
        "JunkyardJoe",
        "LuckyLou",
        "CactusJack",
        "BigWheelBen",
        "RoadRunner9",
        "Grandma_Nitro",
        "FlatOutFinn",
        "PitStopPete",
        "CrashTestAnn",
        "MuddyMax",
        "SkidMarkSam",
        "NoBrakesNed",
        "ZigZagZoe",
        "HotRodHank",
        "Milly_V8",
    ];

    private static readonly string[] Others =
    [
        "Luca_GT", "SnowFox", "Anouk", "Kaito88", "MinJun", "Priya_R", "Pixel_Otto", "Bjorn_Slow", "Marisol", "Emre34",
        "Oksana", "Duc_Racer", "Wanda", "Tiago10", "Mei_Mei", "Sven_Svensson", "Aisha", "Ole_Brumm", "Chiara", "PierreDeLune",
    ];

    /// <summary>
    /// Each name must be a key in Flags, or Fill throws.
    /// </summary>
    private static readonly string[] Countries =
    [
        "Germany", "France", "Italy", "Spain", "Netherlands", "Sweden", "Norway", "Denmark", "Finland", "Poland",
        "Japan", "Korea", "China", "India", "Indonesia", "Vietnam", "Malaysia", "Turkey", "Ukraine", "Portugal", "United Kingdom",
    ];

    public static void Fill(OpponentNames names)
    {
        names.namesFile = new TextAsset("opponents", System.Text.Encoding.UTF8.GetBytes(string.Join('\n', [.. First, .. Others])));
        // With 20 names in each list, the first range ends at 20 and the second runs from 20 to
        // 40.
        names.flagParams =
        [
            new() { name = "United States", nameEndID = First.Length, flags = [Flags.Of("United States")] },
            new()
            {
                name = "Others", nameStartID = First.Length, nameEndID = First.Length + Others.Length,
                flags = Array.ConvertAll(Countries, Flags.Of), canOverrideNameByUSA = true,
            },
        ];
        // The regions must already exist, and their names must be known to Flags as well.
        foreach (var region in names.flagRegions)
            region.flag = Flags.Of(region.name);
    }
}
