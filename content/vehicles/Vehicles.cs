namespace GameContent;

/// <summary>The vehicles of the game: their templates and their places in the roster.</summary>
internal static class Vehicles
{
    private static readonly (CarSettings Entry, CarShape Shape, CarHandling Handling)[] All =
    [
        (new() { name = "Rally" }, CarShapes.Rally, new()),
    ];

    public static void Register(ContentRegistry c)
    {
        foreach (var (entry, shape, handling) in All)
            c.Template("Cars/" + entry.name, s => CarTemplate.Build(s, entry.name, shape, handling));
    }

    public static void Fill(NewCarCounterManager roster) => roster.carParameters = Array.ConvertAll(All, static one => one.Entry);
}
