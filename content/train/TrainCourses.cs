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
            Lakes = [(new(70, 2), new(19, 15))],
            Stops = [new(60, 1, CargoType.coal), new(205, -1, CargoType.coal, 3)],
            Houses = [(-4, 4, 20), (8, 16, 200), (-6, 20, 110), (72, 42, 230), (60, -62, 320)],
            Start = 300,
        },
        new("Timber hills")
        {
            Corners = [(-62, -30), (-40, -64), (0, -58), (20, -28), (52, -34), (74, -4), (60, 34), (24, 34), (6, 60), (-36, 66), (-64, 34), (-40, 6)],
            Lakes = [(new(38, 2), new(15, 12)), (new(-72, 4), new(24, 9))],
            Light = Daylight.Evening,
            Hills = 10,
            Trees = 1300,
            Stops =
            [
                new(45, 1, CargoType.wood), new(150, 1, CargoType.sand),
                new(235, 1, CargoType.wood, 2), new(330, 1, CargoType.sand, 3),
            ],
            Houses = [(-10, 0, 30), (-2, 14, 200), (-14, 18, 100)],
            Start = 400,
        },
        new("Harbour coast")
        {
            Corners = [(-70, -46), (-36, -72), (6, -60), (34, -74), (70, -50), (72, -10), (44, 12), (68, 44), (42, 74), (2, 62), (-10, 26), (-40, 30), (-54, 64), (-80, 40), (-62, 0)],
            Lakes = [(new(0, -6), new(30, 17)), (new(80, 18), new(16, 13))],
            Light = Daylight.Morning,
            Hills = 5,
            Trees = 700,
            Stops =
            [
                new(40, 1, CargoType.passengers), new(100, 1, CargoType.fuel), new(185, 1, CargoType.car),
                new(270, 1, CargoType.passengers, 2), new(330, 1, CargoType.fuel, 2), new(430, 1, CargoType.car, 2),
            ],
            Start = 520,
        },
    ];

    public static void Choose(int index) => Preferences.Set("currentLevel", Maths.Clamp(index, 0, All.Length - 1));
}
