namespace GameContent;

/// <summary>The editions without vehicles: a hero jumps off a tower, or runs to an edge, and flies.</summary>
internal static class Heroes
{
    private static readonly Course Skyline = new SkylineCourse();
    private static readonly Course Runway = new RunwayCourse();

    private static readonly (string Name, Suit Suit, float Speed, float Lift)[] All =
    [
        ("Comet", new("comet", Palette.RailRed, Palette.Yellow, Palette.Yellow, Palette.SteelBlue), 1, 1),
        ("Falcon", new("falcon", Color.Hex("5B2FA8"), Palette.Cyan, Palette.Cyan, Color.Hex("5B2FA8")), 1.2f, 1.25f),
    ];

    public static void RegisterMain(ContentRegistry c) => Register(c, Skyline, false);

    /// <summary>They run to the edge on foot.</summary>
    public static void RegisterRunners(ContentRegistry c) => Register(c, Runway, true);

    private static void Register(ContentRegistry c, Course course, bool run)
    {
        c.Scene(course.Name, course.Build);
        foreach (var (name, suit, speed, lift) in All)
            c.Template("Cars/" + name, s => Hero.Build(s, name, suit, speed, lift, run));
        c.Scene("Main", s => MainScene.Build(s, new MainParts
        {
            Levels = (scene, levels) => Levels.Fill(scene, levels, (course, 0), (course, 1), (course, 2)),
            Vehicles = roster => FillHeroes(roster, run),
            Aim = "to_fly",
        }));
    }

    /// <summary>A hero is smaller than a car.</summary>
    public static void ViewNear(SceneBuilder s, float distance)
    {
        var view = s.Object("CameraParameters").Add<CameraParameters>();
        (view.changeCameraDeltaVector0, view.changeCameraDeltaVector1) = (true, true);
        view.deltaVector0 = view.deltaVector1 = new Vector3(0, distance, 0.5f);
    }

    private static void FillHeroes(NewCarCounterManager roster, bool run) => roster.carParameters = Array.ConvertAll(All, one => new CarSettings
    {
        name = one.Name,
        displayNameKey = "hero_" + one.Suit.Name,
        weight = 400,
        // A runner's leap takes a fifth of it.
        addMoreBoostFactor = run ? 1 + 5 * (one.Speed - 1) : 1,
        sprite = DriverArt.Portrait(one.Suit),
    });
}
