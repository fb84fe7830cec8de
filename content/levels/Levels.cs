using System.Globalization;

namespace GameContent;

/// <summary>The levels in play order: a new place is a line here.</summary>
internal static class Levels
{
    public const float LengthUnit = 500;

    private const string Current = "currentSelectedLevelPrefsID";

    /// <summary>What a player has more when he comes by again.</summary>
    private const int UpgradesInRound = 18;

    /// <summary>From there on every third target sways in the wind.</summary>
    private const int FirstMoving = 7;

    // A place that comes twice has its target farther out the second time. A ramp is made for whoever has so many engine upgrades.
    private static readonly (Course Course, int Version, int Upgrades)[] Road =
    [
        (Courses.Yard, 0, 0),
        (Courses.Works, 0, 2),
        (Courses.Bay, 0, 7),
        (new BoulevardCourse(), 0, 9),
        (Courses.Yard, 1, 9),
        (new AquaparkCourse(), 0, 10),
        (new FairCourse(), 0, 14),
        (Courses.Works, 1, 12),
        (new StudioCourse(), 0, 12),
        (new SlingCourse(), 0, 13),
        (Courses.Bay, 1, 13),
        (new SplashCourse(), 0, 10),
        (new GirdersCourse(), 0, 11),
        (new ConvoyCourse(), 0, 13),
        (new CastleCourse(), 0, 16),
    ];

    public static int Count => Road.Length;

    /// <summary>The engine upgrades that the current level's ramp is made for.</summary>
    public static int UpgradesNow =>
        Road[Math.Min(LevelSelectController.CurrentLevelIndex, Road.Length - 1)].Upgrades + UpgradesInRound * (LevelSelectController.Instance?.TotalLoopCount ?? 0);

    public static void Register(ContentRegistry c)
    {
        foreach (var course in Road.Select(static level => level.Course).Distinct())
            c.Scene(course.Name, course.Build);
    }

    public static void Fill(SceneBuilder s, LevelSelectController levels)
    {
        Fill(s, levels, Array.ConvertAll(Road, static level => (level.Course, level.Version)));
        for (var i = 0; i < Road.Length; i++)
            levels.levelParameters[i].movingTarget = i + levels.TotalLoopCount * Road.Length >= FirstMoving && (i + levels.TotalLoopCount) % 3 == 1;
        if (levels.TotalLoopCount > 0)
            Weather.Change(s, levels);
    }

    /// <summary>Saves know levels by their places in the list.</summary>
    public static void Fill(SceneBuilder s, LevelSelectController levels, params (Course Course, int Version)[] all)
    {
        var suns = new Dictionary<Daylight, SceneObject>();
        levels.loopLevels = true;
        levels.levelParameters = new LevelSelectController.LevelSettings[all.Length];
        for (var i = 0; i < all.Length; i++)
        {
            var (course, first) = all[i];
            var version = course.VersionAt(first, all.Count(level => level.Course == course), levels.TotalLoopCount);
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
                    progressBarScale = course.Targets[version] / LengthUnit,
                },
                sun);
        }
        levels.comingSoonSprite = LevelPictures.Unknown;
        levels.liveOpsSceneParameters = ClinicWay.IsHere ? ClinicWay.Settings : MissionScene.Settings(s);
    }

    /// <summary>For main scenes, which are built before they know their levels.</summary>
    public static bool IsAtFirst => Preferences.Get(Current, 1) <= 1;

    /// <summary>Unlocks a level and makes it the current one, before the game begins. In every edition they are numbered from 1.</summary>
    public static void Choose(int index)
    {
        var id = Math.Max(index, 0) + 1;
        Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"lu{id}"), 1);
        Preferences.Set(Current, id);
        // The number that the player sees.
        Preferences.Set("TotalLevelID", id);
    }
}
