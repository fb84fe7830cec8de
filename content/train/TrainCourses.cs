/*
 * Holds the courses as fixed data and keeps the player's choice of level in the preferences.
 * Choose stores a level number, CurrentIndex reads it back, and Current picks the course that
 * TrainScene then builds. A level's number is its position in the table, so the order of the
 * courses is also the order of play. Choose does not rebuild a scene that is already there: the
 * choice counts when the scene is built next.
 */
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>The levels of the train game. After the last one, the first one begins again.</summary>
internal static class TrainCourses
{
    /// <summary>The light late in the day, with a lower and warmer sun than at noon.</summary>
    private static readonly Daylight LateDay = new("late day")
    {
        Horizon = Color.Hex("FFE7C2"),
        Middle = Color.Hex("9CC9F2"),
        Top = Color.Hex("3F74DC"),
        SunColor = Color.Hex("FFE4BA"),
        SunIntensity = 2.35f,
        SunDirection = new Vector3(-0.6f, -0.62f, 0.5f),
        Ambient = Color.Hex("ACACBC"),
        HazeEnd = 2000,
    };

    /// <summary>
    /// This field must stay below LateDay, because static fields are set in textual order and the
    /// second course reads LateDay. A new course belongs at the end, or the stored level numbers
    /// select other courses. Names must differ, because they are part of the keys for shared meshes
    /// and clips. The length of a name also feeds the relief, so renaming a course can change its
    /// hills.
    /// </summary>
    private static readonly TrainCourse[] Places =
    [
        new("Coal valley")
        {
            // Stops, Fields, Crossings and Start count metres along the line through these
            // corners, so moving one corner can shift them all. The field (372, -14) lies 372 m
            // along the track and 14 m to its left.
            Corners =
            [
                (-46, -52),
                (-12, -66),
                (26, -58),
                (46, -30),
                (30, -4),
                (44, 26),
                (36, 56),
                (2, 66),
                (-26, 48),
                (-22, 16),
                (-50, -10),
            ],
            Lakes = [(new(40, -7), new(25, 10))],
            Stops = [new(40, 1, CargoType.coal), new(215, 1, CargoType.coal, 3)],
            Village = (9, 24),
            Houses = [(5, 28, 20), (14, 20, 200), (2, 0, 110), (66, -42, 320)],
            Fields = [(350, 13), (372, -14), (255, -13), (185, -14)],
            Windmills = [(-4, -28), (-52, 34)],
            Crossings = [330],
            Start = 285,
        },
        new("Timber hills")
        {
            Corners =
            [
                (-58, -34),
                (-36, -66),
                (4, -62),
                (22, -30),
                (52, -22),
                (62, 14),
                (36, 40),
                (30, 72),
                (-8, 80),
                (-30, 54),
                (-60, 40),
                (-66, 4),
            ],
            Lakes = [(new(26, 8), new(20, 13)), (new(-62, 24), new(22, 10))],
            Light = LateDay,
            Ground = Autumn,
            Hills = 10,
            Trees = 1300,
            Stops =
            [
                new(48, 1, CargoType.wood),
                new(122, 1, CargoType.sand),
                new(170, 1, CargoType.passengers),
                new(228, 1, CargoType.wood, 2),
                new(290, 1, CargoType.sand, 2),
                new(345, 1, CargoType.passengers, 2),
            ],
            Village = (-20, 2),
            Houses = [(-24, -2, 30), (-15, 5, 200), (-24, 24, 100), (-42, -4, 300)],
            Fields = [(20, -13)],
            Windmills = [(-34, -24)],
            Crossings = [420],
            Start = 398,
        },
        new("Harbour coast")
        {
            Corners =
            [
                (-54, -52),
                (-20, -78),
                (18, -66),
                (52, -74),
                (70, -44),
                (48, -14),
                (60, 20),
                (70, 56),
                (40, 84),
                (6, 66),
                (-20, 80),
                (-54, 66),
                (-62, 30),
                (-30, 4),
                (-40, -22),
            ],
            Lakes = [(new(18, 2), new(42, 18))],
            Light = Daylight.Morning,
            Hills = 5,
            Trees = 700,
            Stops =
            [
                new(35, 1, CargoType.coal),
                new(92, 1, CargoType.fuel),
                new(148, 1, CargoType.car),
                new(268, 1, CargoType.coal, 2),
                new(378, 1, CargoType.fuel, 2),
                new(446, 1, CargoType.car, 2),
            ],
            Village = (20, 44),
            Houses = [(16, 48, 160), (25, 40, 200), (-18, 48, 20), (-30, 40, 90), (4, -44, 10)],
            Fields = [(530, -13)],
            Windmills = [(-20, -46), (46, 44)],
            Crossings = [478],
            Start = 510,
        },
    ];

    public static int Count => Places.Length;

    /// <summary>The course that the scene is about to load.</summary>
    public static TrainCourse Current => Places[CurrentIndex];

    /// <summary>
    /// Clamping keeps the index valid if the stored number is out of range: with three courses, 7
    /// is read as 2. Choose wraps instead, so choosing 3 stores 0.
    /// </summary>
    public static int CurrentIndex => Maths.Clamp(Preferences.Get(TrainGameManager.LevelKey, 0), 0, Count - 1);

    /// <summary>Selects a level by its number, which starts at 0.</summary>
    public static void Choose(int index) => Preferences.Set(TrainGameManager.LevelKey, Math.Max(index, 0) % Count);

    /// <summary>Returns the colour of the ground at a point, in shades of dry grass.</summary>
    private static Color Autumn(Vector3 at)
    {
        // The factor 0.035 stretches the pattern, so that one unit of it covers about 29 m of
        // ground.
        var patch = Relief.At(at.X * 0.035f, at.Z * 0.035f, 7);
        // Two limits split the smooth pattern into three flat shades: 0.3 gives the first, -0.4
        // the second and 0 the last. TrainCourse paints ground below -0.35 m as sand before it
        // asks for this colour.
        return patch > 0.25f ? Color.Hex("A9B45A") : patch < -0.3f ? Color.Hex("6F9C46") : Color.Hex("8DAE4C");
    }
}
