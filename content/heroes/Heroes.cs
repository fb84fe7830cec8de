namespace GameContent;

/// <summary>The edition without vehicles: a hero jumps off a tower and flies.</summary>
internal static class Heroes
{
    private static readonly Course Skyline = new SkylineCourse();

    private static readonly (string Name, Suit Suit, float Speed, float Lift)[] All =
    [
        ("Comet", new("comet", Palette.RailRed, Palette.Yellow, Palette.Yellow, Palette.SteelBlue), 1, 1),
        ("Falcon", new("falcon", Color.Hex("5B2FA8"), Palette.Cyan, Palette.Cyan, Color.Hex("5B2FA8")), 1.2f, 1.25f),
    ];

    public static void RegisterMain(ContentRegistry c)
    {
        c.Scene(Skyline.Name, Skyline.Build);
        foreach (var (name, suit, speed, lift) in All)
            c.Template("Cars/" + name, s => Hero.Build(s, name, suit, speed, lift));
        c.Scene("Main", static s => MainScene.Build(s, new MainParts { Levels = FillLevels, Vehicles = FillHeroes }));
    }

    private static void FillLevels(SceneBuilder s, LevelSelectController levels) =>
        Levels.Fill(s, levels, [(Skyline, 1, 0), (Skyline, 2, 1), (Skyline, 3, 2)]);

    private static void FillHeroes(NewCarCounterManager roster) => roster.carParameters = Array.ConvertAll(All, static one => new CarSettings
    {
        name = one.Name,
        displayNameKey = "hero_" + one.Suit.Name,
        weight = 400,
        sprite = DriverArt.Portrait(one.Suit),
    });
}
