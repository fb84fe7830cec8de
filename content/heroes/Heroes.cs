namespace GameContent;

/// <summary>The editions without vehicles: heroes jump off a high place, or run to its edge, and fly.</summary>
internal static class Heroes
{
    private static readonly Shot AboveTown = new(new(0.5f, 1.2f, -3), new(-0.3f, -2.1f, 9.5f), 72, -5);

    /// <summary>Superheroes above a town at night.</summary>
    public static void RegisterSuperheroes(ContentRegistry c) =>
        Register(
            c,
            new SkylineCourse(),
            new(-70, 16, 0),
            new(AboveTown)
            {
                FigureRotation = (22, 24, 9, 32),
                Jump = new(new(0.65f, -0.7f, 2.5f), new(0.15f, 0.15f, 0), 58, -8),
                JumpRotation = new(-10, 30, 35),
            },
            start: "tap_and_hold",
            aim: "fly_into_drones",
            steersFor: "fly_into_drones",
            [Skill("speed", HeroIcons.Fist), Skill("lift", HeroIcons.Cape)],
            new("Comet", new("comet", Palette.RailRed, Palette.Yellow, Palette.Yellow, Palette.SteelBlue), Wings.Cape),
            new("Falcon", new("falcon", Color.Hex("5B2FA8"), Palette.Cyan, Palette.Cyan, Color.Hex("5B2FA8")), Wings.Cape)
            {
                Speed = 1.1f,
                Lift = 1.1f,
            }
        );

    /// <summary>Wingsuit pilots over a snowy valley.</summary>
    public static void RegisterGliders(ContentRegistry c) =>
        Register(
            c,
            new SummitCourse(),
            new(-62, 15, 0),
            // The camera is above the hero, who flies low over the snow. The target and the next flags are above and
            // to the right of him, not hidden behind him.
            new(new(new(0.95f, 1.6f, -3.3f), new(-0.5f, -2.1f, 9.4f), 72, -5))
            {
                Waiting = new(new(-0.72f, 1.8f, -3.7f), new(-0.78f, 0.5f, 1.6f), 68, -2),
                FigureRotation = (20, 24, 9, 32),
                RollPerSpeed = 1.1f,
                SlopeClearance = 1,
                Fallen = new(new(0.75f, 0.7f, -2.6f), new(0.2f, 1.1f, 3), 66, 3),
                FallenLowestInFrame = 20,
            },
            start: "tap_and_hold",
            aim: "fly_between_flags",
            steersFor: "fly_between_flags",
            [Skill("speed", HeroIcons.Goggles), Skill("glide", HeroIcons.Suit)],
            new("Marten", new("marten", Palette.RailRed, Palette.Dark, Palette.White, Palette.RailRed), Wings.Cloth),
            new("Lynx", new("lynx", Palette.SteelBlue, Palette.White, Palette.Yellow, Palette.Dark), Wings.Cloth)
        );

    /// <summary>People with feathered wings on their arms.</summary>
    public static void RegisterBirds(ContentRegistry c) => Register(
        c,
        new CanyonCourse(),
        new(-74, 14, 0),
        // Show the flight from above, as a bird sees it, with the ground in the frame.
        new(new(new(0.6f, 3.1f, -4.2f), new(-0.4f, -1.2f, 9.4f), 70, -4))
        {
            Waiting = new(new(-0.35f, 2.75f, -3.3f), new(-0.2f, 0.35f, 1.6f), 68, -2),
            // Keep the camera farther away than for other heroes, so that the wide wings fit into the frame.
            Jump = new(new(0.65f, -0.8f, 3.8f), new(0.05f, 0.45f, 0), 60, -8),
            JumpRotation = new(-26, -16, 46),
            Fallen = new(new(0.6f, 0.75f, -3.5f), new(-0.3f, 1.1f, 3), 64, 3),
            FallenLowestInFrame = 18,
            FigureRotation = (38, 26, 12, 26),
        },
        start: "tap_and_hold",
        aim: "aim_nest",
        steersFor: "fly_into_warm_air",
        [Skill("speed", HeroIcons.Beak), Skill("wings", HeroIcons.Feather)],
        new("Parrot", new("parrot", Palette.RailRed, Palette.Yellow, Palette.RailRed, Palette.Yellow), Wings.Feathers),
        new("Rooster", new("rooster", Palette.White, Palette.RailRed, Palette.White, Palette.RailRed), Wings.Feathers));

    /// <summary>Runners with jet wings, who take a run-up.</summary>
    public static void RegisterRunners(ContentRegistry c) => Register(
        c,
        new RooftopCourse(),
        new(-74, 16, 0),
        new(new(new(0.9f, 1.5f, -2.9f), new(-1.3f, -1.6f, 9.5f), 74, -8))
        {
            RunUp = new(new(1.15f, 0.75f, -2.8f), new(-0.65f, -0.1f, 4), 72, -6),
            RunUpStart = new(new(1.3f, -0.25f, 2.75f), new(-0.16f, 0.1f, 0), 70, -8),
            Jump = new(new(0.75f, -0.35f, 2.8f), new(0.05f, 0.05f, 0), 64, -8),
            JumpRotation = new(-32, -22, 26),
            FigureRotation = (16, 26, 9, 30),
        },
        start: "tap_and_hold",
        aim: "aim_tank",
        steersFor: "aim_hoops",
        [Skill("leap", HeroIcons.Shoe), Skill("jets", HeroIcons.Jet)],
        new("Arrow", new("arrow", Palette.Dark, Palette.ConeOrange, Palette.White, Palette.ConeOrange), Wings.Jet) { Runs = true },
        new("Spark", new("spark", Palette.White, Palette.Cyan, Palette.Cyan, Palette.Dark), Wings.Jet) { Runs = true, SeesItself = true });

    private static (string, Func<Sprite>) Skill(string key, Func<Sprite> picture) => (key, picture);

    /// <param name="view">Rotation of the camera rig while the hero waits at the edge.</param>
    /// <param name="start">Key of the text that explains how to take off.</param>
    /// <param name="aim">Key of the text in the menu that tells players why to hold the finger down.</param>
    /// <param name="steersFor">
    /// Key of the hint during the flight that tells players what to steer toward. Null if it only tells them to steer with the finger.
    /// </param>
    private static void Register(
        ContentRegistry c,
        Course course,
        Vector3 view,
        FlightShots flight,
        string start,
        string aim,
        string? steersFor,
        (string, Func<Sprite>)[] skills,
        params HeroSettings[] heroes
    )
    {
        c.Scene(course.Name, course.Build);
        foreach (var hero in heroes)
            c.Template("Cars/" + hero.Name, s => Hero.Build(s, hero));
        SplashScreen.Register(c, () => LevelPictures.Flight(course, heroes[0].Suit));
        c.Scene("Main", s => MainScene.Build(s, new MainParts
        {
            HasFreeDeck = false,
            HasMissions = false,
            MakeCamera = scene => FlierView.Build(scene, view, flight),
            Levels = (scene, levels) => FillLevels(scene, levels, course),
            Vehicles = roster => FillHeroes(roster, heroes),
            Choice = MainParts.Characters,
            Skills = skills,
            HasBoost = false,
            // Every run earns enough for one or two upgrades, because heroes only get farther with upgrades.
            // Later prices rise less in the edition in which players start without upgrades on each new level.
            Prices = CarParameterManager.SellsOnEveryLevel
                ? Curve.Lines((0, 70), (2, 110), (5, 220), (10, 480), (50, 4000), (199, 50000))
                : Curve.Lines((0, 70), (2, 110), (5, 220), (10, 480), (20, 1400), (50, 6000), (100, 30000), (199, 200000)),
            StartText = start,
            HoldText = aim,
            SteersFor = steersFor,
        }));
    }

    private static void FillLevels(SceneBuilder s, LevelSelectController levels, Course course)
    {
        Levels.Fill(s, levels, (course, 0), (course, 1), (course, 2));
        // When the levels repeat for the first time, only the targets are farther away. Superheroes fly in hard mode from the next time on.
        foreach (var level in levels.levelParameters)
            level.superHeroParameters.enableHardModeFromGameLoop = 2;
    }

    private static void FillHeroes(NewCarCounterManager roster, HeroSettings[] heroes) =>
        roster.carParameters = Array.ConvertAll(
            heroes,
            static hero => new CarSettings
            {
                name = hero.Name,
                displayNameKey = "hero_" + hero.Suit.Name,
                weight = 400,
                sprite = DriverArt.Portrait(hero.Suit),
            }
        );
}
