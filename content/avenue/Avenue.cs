namespace GameContent;

/// <summary>
/// The edition in which vehicles are steered down wide slopes and over traffic. At the end the wrecks go into the
/// shredder.
/// </summary>
internal static class Avenue
{
    private static readonly CourseLook Look = new()
    {
        Deck = Color.Hex("F2603A"),
        DeckLight = Color.Hex("FF7A4C"),
        Rail = Color.Hex("16C2B4"),
        Brace = Color.Hex("16C2B4"),
        Heart = Palette.Pink,
    };

    /// <summary>
    /// Each level with its vehicle. Place, slope and vehicle differ from one level to the next. Each time the levels repeat, every level
    /// has its next distance to the target and the vehicle of the next level. The distances suit these vehicles.
    /// </summary>
    private static readonly (Course Course, string Vehicle)[] Levels =
    [
        (
            new BoulevardCourse
            {
                Targets = [243, 460, 485],
                OtherLook = Look with { Rail = Palette.RailRed },
                OtherLight = Daylight.Afternoon,
                HasGates = true,
            },
            "Brute"
        ),
        (new GatesCourse { OtherLook = Painted("2F8F78", "3DA88E", "F2A93B"), OtherLight = Daylight.Rose }, "Flash"),
        (
            new FairCourse { Targets = [332, 425, 575], OtherLook = Painted("D9528C", "EB6FA3", "FFD24A"), OtherLight = Daylight.Dusk },
            "Buggy"
        ),
        (
            new StudioCourse { Targets = [345, 525, 580], OtherLook = Painted("3B3F5C", "4A5072", "E8367A"), OtherLight = Daylight.Neon },
            "Rally"
        ),
        (
            new SplashCourse
            {
                Targets = [327, 445, 500],
                OtherLook = Painted("2C9FD6", "45B7EA", "FFFFFF"),
                OtherLight = Daylight.Evening,
            },
            "FireEngine"
        ),
        (
            new CastleCourse
            {
                Targets = [428, 540, 595],
                OtherLook = Painted("E2663C", "F07E50", "B92F3E"),
                OtherLight = Daylight.Sunset,
            },
            "SchoolBus"
        ),
        (
            new GirdersCourse
            {
                Targets = [449, 598, 610],
                OtherLook = Painted("C96A2C", "DD7F3F", "2A2F3F"),
                OtherLight = Daylight.Morning,
            },
            "Hauler"
        ),
        (new ConvoyCourse { Targets = [470, 500, 565], OtherLook = Look, OtherLight = Daylight.Dusk }, "Breeze"),
    ];

    private static CourseLook Painted(string deck, string light, string rail) =>
        Look with { Deck = Color.Hex(deck), DeckLight = Color.Hex(light), Rail = Color.Hex(rail), Brace = Color.Hex(rail) };

    private static readonly Course Bonus = new HoopsCourse();

    public static void RegisterMain(ContentRegistry c)
    {
        foreach (var (course, _) in Levels)
            c.Scene(course.Name, course.Build);
        c.Scene(Bonus.Name, Bonus.Build);
        AvenueRoster.Register(c);
        SplashScreen.Register(c, static () => LevelPictures.Flight(Levels[2].Course, CarShapes.Brute));
        c.Scene("Main", static s => MainScene.Build(s, new MainParts
        {
            Levels = FillLevels,
            Vehicles = AvenueRoster.Fill,
            HoldText = "steer_into_rings",
            Bonus = BonusScreens.Build,
            AddToCamera = static (_, camera) =>
            {
                ViewMenu.Build();
                var rig = camera.Above<CameraMove>()!;
                rig.Object.Add<CaterpillarView>().rig = rig;
            },
            Dial = MixerDial.Build,
        }));
    }

    private static void FillLevels(SceneBuilder s, LevelSelectController levels)
    {
        GameContent.Levels.Fill(s, levels, Array.ConvertAll(Levels, static level => (level.Course, 0)));
        for (var i = 0; i < Levels.Length; i++)
            levels.levelParameters[i].forcedHero = Levels[i].Vehicle;
        levels.liveOpsSceneParameters = Bonus.Light.ShineOn(new() { sceneName = Bonus.Name, prefsID = 100 }, Bonus.Light.AddSun(s));
    }
}
