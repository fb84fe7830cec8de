namespace GameContent;

/// <summary>The edition in which vehicles are steered down wide slopes, over traffic, and what is left goes into the shredder.</summary>
internal static class Avenue
{
    private static readonly (Course Course, int Version)[] Levels =
    [
        (new BoulevardCourse(), 0),
        (new SlingCourse(), 0),
        (new SumsCourse(), 0),
        (new FairCourse(), 0),
        (new StudioCourse(), 0),
        (new SplashCourse(), 0),
        (new AquaparkCourse(), 0),
        (new GirdersCourse(), 0),
        (new ConvoyCourse(), 0),
        (new CastleCourse(), 0),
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
