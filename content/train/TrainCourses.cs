using static Game.TrainGameManager;

namespace GameContent;

/// <summary>The levels of the train game, in their order.</summary>
internal static class TrainCourses
{
    public static readonly TrainCourse[] All =
    [
        new("Coal valley")
        {
            Corners = [(-46, -52), (-12, -66), (26, -58), (46, -30), (30, -4), (44, 26), (36, 56), (2, 66), (-26, 48), (-22, 16), (-50, -10)],
            Lakes = [(new(40, -7), new(25, 10))],
            Stops = [new(40, 1, CargoType.coal), new(215, 1, CargoType.coal, 3)],
            Houses = [(-2, 6, 20), (9, 18, 200), (-7, 22, 110), (4, 34, 280), (66, -42, 320)],
            Fields = [(350, 13), (372, -14), (255, -13), (185, -14)],
            Windmills = [(-4, -28), (-52, 34)],
            Crossings = [330],
            Start = 285,
        },
        new("Timber hills")
        {
            Corners = [(-58, -34), (-36, -66), (4, -62), (22, -30), (52, -22), (62, 14), (36, 40), (30, 72), (-8, 80), (-30, 54), (-60, 40), (-66, 4)],
            Lakes = [(new(26, 8), new(20, 13)), (new(-62, 24), new(22, 10))],
            Light = Daylight.Evening,
            Ground = Autumn,
            Hills = 10,
            Trees = 1300,
            Stops =
            [
                new(48, 1, CargoType.wood), new(122, 1, CargoType.sand), new(170, 1, CargoType.passengers),
                new(228, 1, CargoType.wood, 2), new(290, 1, CargoType.sand, 2), new(345, 1, CargoType.passengers, 2),
            ],
            Houses = [(-14, -10, 30), (-4, 4, 200), (-20, 10, 100), (-8, 22, 300)],
            Fields = [(20, -13)],
            Windmills = [(-34, -24)],
            Crossings = [420],
            Start = 398,
        },
        new("Harbour coast")
        {
            Corners = [(-54, -52), (-20, -78), (18, -66), (52, -74), (70, -44), (48, -14), (60, 20), (70, 56), (40, 84), (6, 66), (-20, 80), (-54, 66), (-62, 30), (-30, 4), (-40, -22)],
            Lakes = [(new(18, 2), new(42, 18))],
            Light = Daylight.Morning,
            Hills = 5,
            Trees = 700,
            Stops =
            [
                new(35, 1, CargoType.coal), new(92, 1, CargoType.fuel), new(148, 1, CargoType.car),
                new(268, 1, CargoType.coal, 2), new(378, 1, CargoType.fuel, 2), new(446, 1, CargoType.car, 2),
            ],
            Houses = [(20, 44, 160), (32, 52, 200), (-18, 48, 20), (-30, 40, 90), (4, -44, 10)],
            Fields = [(530, -13)],
            Windmills = [(-20, -46), (44, 40)],
            Crossings = [478],
            Start = 510,
        },
    ];

    public static void Choose(int index) => Preferences.Set("currentLevel", Maths.Clamp(index, 0, All.Length - 1));

    /// <summary>Dry grass under a low sun.</summary>
    private static Color Autumn(Vector3 at)
    {
        var patch = Relief.At(at.X * 0.035f, at.Z * 0.035f, 7);
        return patch > 0.25f ? Color.Hex("A9B45A") : patch < -0.3f ? Color.Hex("6F9C46") : Color.Hex("8DAE4C");
    }
}
