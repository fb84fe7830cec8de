using System.Globalization;

namespace GameContent;

/// <summary>The levels in play order. Their numbers name them in saves and never change.</summary>
internal static class Levels
{
    private const float LengthUnit = 500;

    private static readonly (Course Course, int Id, int Version)[] All =
    [
        (Courses.Yard, 1, 0),
        (Courses.Works, 2, 0),
        (Courses.Bay, 3, 0),
        (Courses.Yard, 4, 1),
        (Courses.Works, 5, 1),
        (Courses.Bay, 6, 1),
    ];

    /// <summary>After those that all have.</summary>
    public static void FillWith(SceneBuilder s, LevelSelectController levels, params Course[] more) =>
        Fill(s, levels, [.. All, .. more.Select(static (course, i) => (course, All.Length + 1 + i, 0))]);

    public static void Fill(SceneBuilder s, LevelSelectController levels) => Fill(s, levels, All);

    public static void Fill(SceneBuilder s, LevelSelectController levels, (Course Course, int Id, int Version)[] all)
    {
        var suns = new Dictionary<Course, SceneObject>();
        levels.loopLevels = true;
        // Every pass through all levels has its targets farther out, as far as there are places for them.
        var pass = levels.TotalLoopCount;
        levels.levelParameters = Array.ConvertAll(
            all, level => Make(level with { Version = level.Version + 2 * Math.Min(pass, Math.Max(level.Course.Targets.Length / 2, 1) - 1) }));
        for (var i = 0; i < all.Length; i++)
        {
            if (!suns.TryGetValue(all[i].Course, out var sun))
                suns[all[i].Course] = sun = all[i].Course.Light.AddSun(s);
            levels.levelParameters[i].customLightObject = sun;
        }
        levels.comingSoonSprite = LevelPictures.Unknown;
        levels.liveOpsSceneParameters = ClinicWay.IsHere ? ClinicWay.Settings : MissionScene.Settings(s);
    }

    /// <summary>Unlocks a level and makes it the current one, before the game begins. In every edition they are numbered from 1.</summary>
    public static void Choose(int index)
    {
        var id = Math.Max(index, 0) + 1;
        Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"lu{id}"), 1);
        Preferences.Set("currentSelectedLevelPrefsID", id);
    }

    private static LevelSelectController.LevelSettings Make((Course Course, int Id, int Version) level) => level.Course.Light.ShineOn(new()
    {
        sceneName = level.Course.Name,
        prefsID = level.Id,
        levelVersion = level.Version,
        sprite = LevelPictures.Of(level.Course, level.Version % 2),
        progressBarScale = level.Course.Targets[level.Version] / LengthUnit,
    });
}
