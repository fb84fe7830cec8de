namespace GameContent;

/// <summary>The jump levels of the side view in play order.</summary>
internal static class HillLevels
{
    private static readonly HillCourse[] All =
    [
        new("Hill 1", 128, 21) { Crates = [72, 102], Walls = [88] },
        new("Hill 2", 170, 24) { Crates = [66, 102], Walls = [84, 132], Light = Daylight.Morning, Roll = 3.2f },
        new("Hill 3", 220, 27) { Crates = [78, 120, 176], Walls = [98, 146, 192], Light = Daylight.Evening, Roll = 4 },
        new("Hill 4", 240, 29) { Crates = [84, 150], Walls = [118, 186], Light = Daylight.Dusk, Roll = 3.4f, IsWild = true },
    ];

    public static void Register(ContentRegistry c)
    {
        foreach (var course in All)
            c.Scene(course.Name, course.Build);
    }

    /// <summary>For the way to the list of levels.</summary>
    public static Sprite Picture => All[0].Picture;

    public static Sprite Poster => All[0].Poster;

    public static void Fill(SceneBuilder s, LevelSelectController levels)
    {
        levels.comingSoonSprite = LevelPictures.Unknown;
        levels.levelParameters = Array.ConvertAll(All, course => course.Light.ShineOn(new()
        {
            sceneName = course.Name,
            prefsID = Array.IndexOf(All, course) + 1,
            sprite = course.Picture,
            gravity = HillCourse.Gravity,
            predefinedEngineLevel = 1 + 2 * Array.IndexOf(All, course),
            predefinedBoostLevel = 3 + 2 * Array.IndexOf(All, course),
        }, course.Light == Daylight.Noon ? null : course.Light.AddSun(s)));
    }
}
