using System.Globalization;

namespace GameContent;

/// <summary>The levels in play order: a new place is a line here.</summary>
internal static class Levels
{
    public const float LengthUnit = 500;

    private const string Current = "currentSelectedLevelPrefsID";
    private const string Arrival = "upgradesAtArrival";
    private const string Rounds = "TotalLoopCount";
    private const string Total = "TotalLevelID";

    public static readonly EditionSet HasRoad = MultiProjectTypeEnum.Morvalt;

    /// <summary>Upgrades beyond the usual ones. Who has still more wins easily.</summary>
    private const float MostAhead = 16;

    /// <summary>
    /// The share of the way after which the camera has turned to the target. Long before that it would lose it in a slow flight.
    /// </summary>
    private const float TurnedAt = 0.33f;

    /// <summary>There the target sways in the wind. On later ways through all levels every third one does.</summary>
    private const int Moving = 7;

    /// <summary>Who comes by the first road again knows it, and steers better than ever: he is helped less.</summary>
    private const float Known = 0.93f;

    /// <summary>Who comes by a road again begins in another place, so many levels on.</summary>
    private const int Shift = 3;

    /// <summary>Metres a second at the ramp's end, by the engine's upgrades: what was bought is never taken back by a new level.</summary>
    private static readonly Curve Speed = Curve.Lines((0, 30.6f), (4, 35.2f), (10, 40.8f), (20, 50), (30, 59.5f), (60, 85), (110, 115));

    /// <summary>Metres a second that the number of the level asks for: targets stand farther and farther out.</summary>
    private static readonly Curve Asked = Curve.Lines(
        (1, 31.2f),
        (2, 36.5f),
        (3, 36.5f),
        (4, 38.2f),
        (9, 43.2f),
        (15, 50.6f),
        (16, 53.3f),
        (30, 57.5f),
        (60, 62)
    );

    /// <summary>The upgrades of each kind of who buys as much as most do: who has fewer needs another run, which pays for them.</summary>
    private static readonly Curve Usual = Curve.Lines((1, 0), (2, 1), (3, 6), (5, 9), (15, 28), (30, 46), (60, 74));

    // A place that comes twice has its target farther out the second time. The last number is how much everybody is helped
    // there: more makes a level easier.
    private static readonly (Course Course, int Version, float Help)[] Road =
    [
        (Courses.Yard, 0, 0.86f),
        (Courses.Works, 0, 0.78f),
        (Courses.Bay, 0, 0.74f),
        (new BoulevardCourse(), 0, 0.76f),
        (Courses.Yard, 1, 0.61f),
        (new AquaparkCourse(), 0, 0.74f),
        (new FairCourse(), 0, 0.78f),
        (Courses.Works, 1, 0.74f),
        (new StudioCourse(), 0, 0.68f),
        (new SlingCourse(), 0, 0.64f),
        (Courses.Bay, 1, 0.65f),
        // One comes here in a faster vehicle than elsewhere.
        (new SplashCourse { First = 455 }, 0, 0.52f),
        (new GirdersCourse { First = 475 }, 0, 0.48f),
        (new ConvoyCourse(), 0, 0.64f),
        (new CastleCourse(), 0, 0.56f),
    ];

    // Who has come through all of those finds something new in every other level.
    private static readonly (Course Course, int Version, float Help)[] Beyond =
    [
        (new SweetsCourse(), 0, 0.92f),
        Again(5, 0.77f),
        (new CarrierCourse(), 0, 0.73f),
        Again(8, 0.78f),
        (new GaleCourse(), 0, 0.68f),
        Again(6, 0.64f),
        (new CloudsCourse(), 0, 0.74f),
        Again(9, 0.72f),
        (new WestCourse(), 0, 0.52f),
        Again(7, 0.47f),
        (new MarsCourse(), 0, 0.53f),
        Again(11, 0.8f),
        (new GorgeCourse(), 0, 0.88f),
        Again(12, 0.65f),
        (new PlayroomCourse(), 0, 0.9f),
    ];

    /// <summary>Farther out.</summary>
    private static (Course Course, int Version, float Help) Again(int level, float help)
    {
        var (course, first, _) = Road[level];
        return (course, course.VersionAt(first, Road.Count(one => one.Course == course), 1), help);
    }

    /// <summary>Numbers of the levels that have a place, or a distance, of their own.</summary>
    public static IEnumerable<int> Places =>
        Enumerable
            .Range(0, Road.Length + Beyond.Length)
            .Where(static i => i < Road.Length || At(i - Road.Length, 1).Course.FirstRound == 1);

    /// <summary>Whether this road is played, not the few levels of an edition of its own.</summary>
    public static bool IsHere => LevelSelectController.Instance?.levelParameters.Length == Road.Length;

    /// <summary>The player has been in the place of the current level before.</summary>
    public static bool IsLaterVisit => IsHere && IsKnown(LevelSelectController.CurrentLevelIndex, Round);

    private static bool IsKnown(int index, int round) => At(index, round).Course.FirstRound < round;

    /// <summary>The first road lies right behind the player. For main scenes, too.</summary>
    public static bool EndsRoad => HasRoad.HasCurrent && IsAtFirst && Preferences.Get(Rounds, 0) == 1;

    public static Sprite[] RoadPictures => Array.ConvertAll(Road, static level => LevelPictures.Of(level.Course, level.Version));

    /// <summary>The number that the player sees.</summary>
    public static int Number => LevelSelectController.CurrentLevelIndex + 1 + Round * Road.Length;

    private static int Round => LevelSelectController.Instance?.TotalLoopCount ?? 0;

    /// <summary>The upgrades of each kind that the current level is made for: it is to be won anew by who comes with more, too.</summary>
    public static float UpgradesNow
    {
        get
        {
            var usual = Usual.At(Number);
            return Math.Clamp(Preferences.Get(Arrival + Number, 0), usual, usual + MostAhead);
        }
    }

    /// <summary>
    /// Counts the upgrades of each kind that the player comes with, or can pay for at once. It is done once for each level.
    /// </summary>
    public static void Arrive(int upgrades)
    {
        if (!Preferences.Has(Arrival + Number))
            Preferences.Set(Arrival + Number, upgrades);
    }

    /// <summary>Runs of the current level that were lost in a row.</summary>
    public static int LostTries => Math.Max((GameManager.Instance?.AttemptsPerLevel ?? 0) - 1, 0);

    /// <summary>
    /// What the tries that were lost give for the next one, a little at first: no two are alike, and nobody stays in a level for
    /// ever.
    /// </summary>
    /// <param name="enough">So many give all, which is 1.</param>
    public static float Practice(int enough)
    {
        var share = Math.Min((GameManager.Instance?.AttemptsPerLevel ?? 0) / (float)enough, 1);
        return share * share;
    }

    /// <summary>Metres a second at the ramp's end.</summary>
    public static float SpeedBy(int engine) => Speed.At(engine);

    /// <summary>The speed that the current level's target asks for, as a factor of what the engine gives.</summary>
    public static float AskedOf(int engine) =>
        Asked.At(Number) * At(LevelSelectController.CurrentLevelIndex, Round).Help / Speed.At(engine);

    /// <summary>The two roads take turns.</summary>
    private static (Course Course, int Version, float Help) At(int index, int round)
    {
        var road = round % 2 == 0 ? Road : Beyond;
        var level = road[(index + round / 2 * Shift) % road.Length];
        return round > 1 && level.Course.FirstRound == 0 ? level with { Help = level.Help * Known } : level;
    }

    public static void Register(ContentRegistry c)
    {
        foreach (var course in Road.Concat(Beyond).Select(static level => level.Course).Distinct())
            c.Scene(course.Name, course.Build);
    }

    public static void Fill(SceneBuilder s, LevelSelectController levels)
    {
        // The second road has been through the next distances of the first one.
        var pass = levels.TotalLoopCount % 2 == 0 ? levels.TotalLoopCount : levels.TotalLoopCount / 2;
        Fill(
            s,
            levels,
            pass,
            [
                .. Enumerable
                    .Range(0, Road.Length)
                    .Select(i => At(i, levels.TotalLoopCount))
                    .Select(static level => (level.Course, level.Version)),
            ]
        );
        for (var i = 0; i < Road.Length; i++)
        {
            levels.levelParameters[i].forcedHero = Garage.VehicleOf(i);
            levels.levelParameters[i].movingTarget = levels.TotalLoopCount == 0 ? i == Moving : (i + levels.TotalLoopCount) % 3 == 1;
        }
        Seasons.ChangeLights(s, levels, i => IsKnown(i, levels.TotalLoopCount));
    }

    public static void Fill(SceneBuilder s, LevelSelectController levels, params (Course Course, int Version)[] all) =>
        Fill(s, levels, levels.TotalLoopCount, all);

    /// <summary>Saves know levels by their places in the list.</summary>
    /// <param name="pass">How often the same levels have been played before.</param>
    private static void Fill(SceneBuilder s, LevelSelectController levels, int pass, (Course Course, int Version)[] all)
    {
        var suns = new Dictionary<Daylight, SceneObject>();
        levels.loopLevels = true;
        levels.levelParameters = new LevelSelectController.LevelSettings[all.Length];
        for (var i = 0; i < all.Length; i++)
        {
            var (course, first) = all[i];
            var version = course.VersionAt(first, all.Count(level => level.Course == course), pass);
            var light = course.LightOf(version);
            if (!suns.TryGetValue(light, out var sun))
                suns[light] = sun = light.AddSun(s);
            levels.levelParameters[i] = light.ShineOn(
                new()
                {
                    sceneName = course.Name,
                    prefsID = i + 1,
                    levelVersion = version,
                    sprite = LevelPictures.Of(course, first),
                    gravity = course.Gravity,
                    disableAutorotationCameraFactor = TurnedAt * MathF.Pow(course.Gravity / Course.EarthGravity, 2),
                    progressBarScale = course.Targets[version] / LengthUnit,
                },
                sun);
        }
        levels.comingSoonSprite = LevelPictures.Unknown;
        levels.liveOpsSceneParameters = ClinicWay.IsHere ? ClinicWay.Settings : MissionScene.Settings(s);
    }

    /// <summary>Of the current level, for main scenes: they are built before they know their levels.</summary>
    public static int Index => Math.Max(Preferences.Get(Current, 1) - 1, 0);

    public static bool IsAtFirst => Index == 0;

    /// <summary>
    /// The same on the first way through all of them: who comes by again has learned what there is to do. For main scenes, too.
    /// </summary>
    public static bool IsBeginning => IsAtFirst && Preferences.Get(Rounds, 0) == 0;

    /// <summary>The number of the current level, or race, counted on through all rounds. For main scenes, too.</summary>
    public static int Reached => Math.Max(Preferences.Get(Total, 1), Preferences.Get(CarTypeController.LevelKey, 0) + 1);

    /// <summary>
    /// Unlocks a level and makes it the current one, before the game begins. After the last one of a way through all they go on.
    /// </summary>
    public static void Choose(int index)
    {
        index = Math.Max(index, 0);
        var id = index % Road.Length + 1;
        Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"lu{id}"), 1);
        Preferences.Set(Current, id);
        // The number that the player sees.
        Preferences.Set(Total, index + 1);
        if (index < Road.Length)
            return;
        Preferences.Set(Rounds, index / Road.Length);
        // Nobody is congratulated who has only chosen it.
        Preferences.Set("RSLN_WSOLS", 1);
    }
}
