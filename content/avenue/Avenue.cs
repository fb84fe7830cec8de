namespace GameContent;

/// <summary>The edition in which vehicles are steered down wide slopes, over traffic, and what is left goes into the shredder.</summary>
internal static class Avenue
{
    private static readonly CourseLook Look = new()
    {
        Deck = Color.Hex("6F62B0"),
        DeckLight = Color.Hex("8376C4"),
        Arrow = Palette.Yellow,
        Rail = Color.Hex("16C2B4"),
        Brace = Color.Hex("16C2B4"),
        Heart = Palette.Pink,
    };

    private static readonly (Course Course, int Version)[] Levels =
    [
        (new BoulevardCourse { OtherLook = Look, OtherLight = Daylight.Sunset }, 0),
        (new SumsCourse { OtherLook = Look, OtherLight = Daylight.Rose }, 0),
        (new FairCourse { OtherLook = Look, OtherLight = Daylight.Dusk }, 0),
        (new SplashCourse { OtherLook = Look, OtherLight = Daylight.Evening }, 0),
        (new StudioCourse { OtherLook = Look, OtherLight = Daylight.Neon }, 0),
        (new CastleCourse { OtherLook = Look, OtherLight = Daylight.Sunset }, 0),
        (new GirdersCourse { OtherLook = Look, OtherLight = Daylight.Morning }, 0),
        (new ConvoyCourse { OtherLook = Look, OtherLight = Daylight.Dusk }, 0),
    ];

    private static readonly Course Bonus = new HoopsCourse();

    public static void RegisterMain(ContentRegistry c)
    {
        foreach (var (course, _) in Levels)
            c.Scene(course.Name, course.Build);
        c.Scene(Bonus.Name, Bonus.Build);
        Vehicles.Register(c, AvenueCar.Equip);
        c.Scene("Main", static s => MainScene.Build(s, new MainParts { Levels = FillLevels, Bonus = BonusScreens.Build, View = static (_, _) => ViewMenu.Build(), Dial = MixerDial.Build }));
    }

    private static void FillLevels(SceneBuilder s, LevelSelectController levels)
    {
        GameContent.Levels.Fill(s, levels, Levels);
        levels.liveOpsSceneParameters = Bonus.Light.ShineOn(new() { sceneName = Bonus.Name, prefsID = 100 }, Bonus.Light.AddSun(s));
    }
}
