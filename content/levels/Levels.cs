using System.Globalization;

namespace GameContent;

/// <summary>The levels in play order. Their numbers name them in saves and never change.</summary>
internal static class Levels
{
    private const float LengthUnit = 500;

    private static readonly (string Scene, int Id, int Version)[] All =
    [
        (Courses.Meadow, 1, 0),
        (Courses.Valley, 2, 0),
        (Courses.Meadow, 3, 1),
        (Courses.Hills, 4, 0),
        (Courses.Valley, 5, 1),
        (Courses.Meadow, 6, 2),
        (Courses.Hills, 7, 1),
    ];

    public static void Fill(LevelSelectController levels)
    {
        levels.levelParameters = Array.ConvertAll(All, Make);
        levels.comingSoonSprite = LevelPictures.Unknown;
        levels.liveOpsSceneParameters = Make((Courses.Hills, 100, 0));
    }

    /// <summary>Unlocks a level and makes it the current one, before the game begins.</summary>
    public static void Choose(int index)
    {
        var id = All[Maths.Clamp(index, 0, All.Length - 1)].Id;
        Preferences.Set(string.Create(CultureInfo.InvariantCulture, $"lu{id}"), 1);
        Preferences.Set("currentSelectedLevelPrefsID", id);
    }

    private static LevelSelectController.LevelSettings Make((string Scene, int Id, int Version) level) => new()
    {
        sceneName = level.Scene,
        prefsID = level.Id,
        levelVersion = level.Version,
        sprite = LevelPictures.Of(level.Scene, level.Version),
        progressBarScale = Courses.TargetDistance(level.Scene, level.Version) / LengthUnit,
        skyboxMaterial = ContentStore.Shared("sky day", static () => new Material(Shaders.Sky)),
    };
}
