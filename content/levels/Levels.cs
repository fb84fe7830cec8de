using System.Globalization;

namespace GameContent;

/// <summary>The levels in play order. To add a level, add a line at the end of FirstLevels.</summary>
internal static class Levels
{
    public const float LengthUnit = 500;

    private const string Current = "currentSelectedLevelPrefsID";
    private const string Won = "wonLevelPrefsID";
    private const string Rounds = "TotalLoopCount";
    private const string Total = "TotalLevelID";

    /// <summary>The main edition of the game. Only the main edition has all the levels that are listed here.</summary>
    public static readonly EditionSet ProductEdition = MultiProjectTypeEnum.Morvalt;

    /// <summary>
    /// The camera has finished turning to the target when the vehicle has covered this fraction of the distance to it. Where gravity is
    /// low, the camera turns earlier.
    /// </summary>
    private const float CameraTurnShare = 0.33f;

    /// <summary>
    /// Index of the level whose target sways in the wind. Once the player has finished all levels and starts again, every third level has
    /// such a target.
    /// </summary>
    private const int MovingTargetIndex = 7;

    /// <summary>Each time the player repeats a list of levels, the repetition begins this many levels later in the list.</summary>
    private const int RoundOffset = 3;

    // The levels when the player plays the game for the first time. A place that appears twice has a farther target the second time. The
    // last number is the angle of the jump in degrees: a steeper one makes the level easier.
    private static readonly (Course Course, int Version, float Angle)[] FirstLevels =
    [
        (Courses.Yard, 0, 19.1f),
        (Courses.Works, 0, 29.6f),
        (Courses.Bay, 0, 25.1f),
        (new BoulevardCourse(), 0, 21.7f),
        (Courses.Yard, 1, 23.7f),
        (new AquaparkCourse(), 0, 16.2f),
        (new FairCourse(), 0, 21.8f),
        (Courses.Works, 1, 24),
        (new StudioCourse(), 0, 19.5f),
        (new SlingCourse(), 0, 18.8f),
        (Courses.Bay, 1, 20.7f),
        // From this level on, players have a faster vehicle. The targets are therefore farther away, even in places that are new to the
        // player.
        (new SplashCourse(), 0, 17.5f),
        (new GirdersCourse(), 0, 16.5f),
        (new ConvoyCourse(), 0, 18.9f),
        (new CastleCourse(), 0, 17.2f),
    ];

    // The levels after the player has finished the first list. Every second one is in a new place. Each round has as many levels as the
    // first list, so another line here would move the last level to a later round.
    private static readonly (Course Course, int Version, float Angle)[] OtherLevels =
    [
        (new SweetsCourse(), 0, 16.6f),
        Again(5, 15.2f),
        (new CarrierCourse(), 0, 3),
        Again(8, 15.8f),
        (new GaleCourse(), 0, 15.1f),
        Again(6, 15.8f),
        (new CloudsCourse(), 0, 12.2f),
        Again(9, 13.6f),
        (new WestCourse(), 0, 11.8f),
        Again(3, 13.3f),
        (new MarsCourse(), 0, 9.7f),
        Again(11, 14.3f),
        (new GorgeCourse(), 0, 3.4f),
        Again(12, 12.3f),
        (new PlayroomCourse(), 0, 13.5f),
        // Levels that are added to the first list are repeated here with farther targets, so that both lists stay equally long.
        .. FirstLevels.Skip(15).Select(static (level, i) => Again(15 + i, level.Angle)),
    ];

    /// <summary>Number of levels that the player has to finish before the levels start again.</summary>
    public static int Count => FirstLevels.Length;

    /// <summary>A level of the first list, with a farther target.</summary>
    private static (Course Course, int Version, float Angle) Again(int level, float angle)
    {
        var (course, first, _) = FirstLevels[level];
        return (course, course.VersionAt(first, FirstLevels.Count(one => one.Course == course), 1), angle);
    }

    /// <summary>Numbers of the levels whose place or distance to the target did not occur in an earlier level.</summary>
    public static IEnumerable<int> Places =>
        Enumerable
            .Range(0, FirstLevels.Length + OtherLevels.Length)
            .Where(static i => i < FirstLevels.Length || At(i - FirstLevels.Length, 1).Course.FirstRound == 1);

    /// <summary>
    /// Whether a level of the game's main edition is being played. False in other editions and in scenes without levels, such as the
    /// gallery.
    /// </summary>
    public static bool IsProduct => ProductEdition.HasCurrent && LevelSelectController.Instance is { levelParameters.Length: > 0 };

    /// <summary>Whether the player has been in the place of the current level before.</summary>
    public static bool IsLaterVisit => IsProduct && IsKnown(LevelSelectController.CurrentLevelIndex, Round);

    private static bool IsKnown(int index, int round) => At(index, round).Course.FirstRound < round;

    /// <summary>Whether the player has just finished all levels for the first time.</summary>
    public static bool HasFinishedFirstRound => ProductEdition.HasCurrent && IsAtFirst && Preferences.Get(Rounds, 0) == 1;

    public static Sprite[] FirstPictures => Array.ConvertAll(FirstLevels, static level => LevelPictures.Of(level.Course, level.Version));

    /// <summary>Number of the current level as players see it. It keeps counting when the levels start again.</summary>
    public static int Number => LevelSelectController.CurrentLevelIndex + 1 + Round * FirstLevels.Length;

    private static int Round => LevelSelectController.Instance?.TotalLoopCount ?? 0;

    /// <summary>Angle of the jump in the current level, in degrees.</summary>
    public static float JumpAngle => At(LevelSelectController.CurrentLevelIndex, Round).Angle;

    /// <summary>
    /// The level with this index. Round counts how often the player has finished all levels. Even rounds use the first list of levels, odd
    /// ones the second.
    /// </summary>
    private static (Course Course, int Version, float Angle) At(int index, int round)
    {
        var levels = round % 2 == 0 ? FirstLevels : OtherLevels;
        return levels[(index + round / 2 * RoundOffset) % levels.Length];
    }

    public static void Register(ContentRegistry c)
    {
        foreach (var course in FirstLevels.Concat(OtherLevels).Select(static level => level.Course).Distinct())
            c.Scene(course.Name, course.Build);
    }

    public static void Fill(SceneBuilder s, LevelSelectController levels)
    {
        // The higher `pass` is, the farther away the targets are. The player goes through two lists of levels in turn. For the second list,
        // `pass` is 0, 1, 2 and so on. For the first list, it rises twice as fast: 0, 2, 4 and so on. The reason is that the second list
        // repeats some levels of the first list with farther targets.
        var pass = levels.TotalLoopCount % 2 == 0 ? levels.TotalLoopCount : levels.TotalLoopCount / 2;
        Fill(
            s,
            levels,
            pass,
            [
                .. Enumerable
                    .Range(0, FirstLevels.Length)
                    .Select(i => At(i, levels.TotalLoopCount))
                    .Select(static level => (level.Course, level.Version)),
            ]
        );
        for (var i = 0; i < FirstLevels.Length; i++)
        {
            levels.levelParameters[i].forcedHero = Garage.VehicleOf(i);
            levels.levelParameters[i].movingTarget =
                levels.TotalLoopCount == 0 ? i == MovingTargetIndex : (i + levels.TotalLoopCount) % 3 == 1;
        }
        Seasons.ChangeLights(s, levels, i => IsKnown(i, levels.TotalLoopCount));
    }

    public static void Fill(SceneBuilder s, LevelSelectController levels, params (Course Course, int Version)[] all) =>
        Fill(s, levels, levels.TotalLoopCount, all);

    /// <summary>Sets up the levels. Their order must not change, because saved games refer to levels by their index.</summary>
    /// <param name="pass">Number of times the player has finished these levels before.</param>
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
                    disableAutorotationCameraFactor = CameraTurnShare * MathF.Min(MathF.Pow(course.Gravity / Course.EarthGravity, 2), 1),
                    progressBarScale = course.Targets[version] / LengthUnit,
                },
                sun);
        }
        levels.comingSoonSprite = LevelPictures.Unknown;
        levels.liveOpsSceneParameters = ClinicAccess.IsHere ? ClinicAccess.Settings : MissionScene.Settings(s);
    }

    /// <summary>
    /// Index of the current level. It is read from the saved preferences, so that it is already known while the main scene is being built.
    /// </summary>
    public static int Index => Math.Max(Preferences.Get(Current, 1) - 1, 0);

    public static bool IsAtFirst => Index == 0;

    /// <summary>
    /// Whether the player is in the very first level. Players who come back to it after finishing all levels already know what to do.
    /// </summary>
    public static bool IsBeginning => IsAtFirst && IsFirstRound;

    /// <summary>Whether the player has not yet finished all levels.</summary>
    public static bool IsFirstRound => Preferences.Get(Rounds, 0) == 0;

    /// <summary>Number of the current level or race. It keeps counting when the levels start again.</summary>
    public static int Reached => Math.Max(Preferences.Get(Total, 1), Preferences.Get(CarTypeController.LevelKey, 0) + 1);

    /// <summary>
    /// Unlocks a level and makes it the current one, before the game begins. With an index past the last level, the levels start again.
    /// </summary>
    public static void Choose(int index)
    {
        index = Math.Max(index, 0);
        var id = index % FirstLevels.Length + 1;
        Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"lu{id}"), 1);
        Preferences.Set(Current, id);
        // Otherwise, a player who was about to go on to the next level would get there instead.
        Preferences.Delete(Won);
        // Store the level's number as it is shown to the player.
        Preferences.Set(Total, index + 1);
        // Mark the message about finishing all levels as already shown. Otherwise it would appear, although the player has only chosen a
        // level.
        Preferences.Set("RSLN_WSOLS", 1);
        if (index >= FirstLevels.Length)
            Preferences.Set(Rounds, index / FirstLevels.Length);
    }
}
