namespace GameContent;

/// <summary>The jump levels of the side view in play order.</summary>
internal static class HillLevels
{
    private static readonly HillCourse[] All =
    [
        new("Hill 1", 95, 21) { Crates = [34, 62], Walls = [48] },
        new("Hill 2", 135, 24) { Crates = [50, 108], Walls = [38, 78], Light = Daylight.Morning, Roll = 3.2f },
        new("Hill 3", 180, 27) { Crates = [44, 92, 150], Walls = [66, 122], Light = Daylight.Evening, Roll = 4 },
    ];

    public static void Register(ContentRegistry c)
    {
        foreach (var course in All)
            c.Scene(course.Name, course.Build);
    }

    public static void Fill(LevelSelectController levels) => levels.levelParameters = Array.ConvertAll(All, static course => new LevelSelectController.LevelSettings
    {
        sceneName = course.Name,
        prefsID = Array.IndexOf(All, course) + 1,
        gravity = -12,
        skyboxMaterial = course.Light.Sky,
        ambientColor = course.Light.Ambient,
        fogSettings = course.Light.Haze,
        predefinedEngineLevel = 2,
        predefinedBoostLevel = 4,
    });
}
