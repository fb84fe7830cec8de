namespace GameContent;

/// <summary>The jump levels of the side view in play order.</summary>
internal static class HillLevels
{
    private static readonly HillCourse[] All =
    [
        new("Hill 1", 128, 21) { Crates = [52], Walls = [62, 105] },
        new("Hill 2", 184, 23)
        {
            Crates = [70],
            Walls = [92, 164],
            Edges = [120],
            Aim = "leap_again",
            Light = Daylight.Morning,
            HillHeight = 2,
        },
        new("Hill 3", 220, 27)
        {
            Crates = [130, 182],
            RampAngle = 29,
            Aim = "leap_flat",
            Light = Daylight.Evening,
            HillHeight = 2.5f,
        },
        new("Hill 4", 240, 29)
        {
            Crates = [84, 150],
            Walls = [118, 186],
            Aim = "ride_lift",
            Light = Daylight.Dusk,
            HillHeight = 3.4f,
            IsWild = true,
        },
        new("Hill 5", 262, 29)
        {
            Crates = [160],
            Walls = [236],
            Edges = [120, 206],
            RampAngle = 26,
            Aim = "leap_thrice",
            Light = Daylight.Winter,
            HillHeight = 1.6f,
        },
    ];

    public static void Register(ContentRegistry c)
    {
        foreach (var course in All)
            c.Scene(course.Name, course.Build);
    }

    /// <summary>The picture on the button that opens the list of levels.</summary>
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
