namespace GameContent;

/// <summary>Rocks that fall during the flight. Each passes just below a car that flies along a line of coins.</summary>
internal static class MeteorRain
{
    private const float Speed = 24;

    /// <summary>Distance between the car and a rock that passes below it, in metres.</summary>
    private const float BelowCar = 3.5f;

    /// <summary>The first rock passes below the car this many seconds after take-off.</summary>
    private const float FirstTime = 0.75f;

    /// <summary>Time between two rocks that pass below the car, in seconds.</summary>
    private const float Interval = 0.5f;

    /// <param name="flights">
    /// One take-off velocity for each line of coins. A car that takes off at this velocity flies along the line, just above the rocks.
    /// </param>
    public static void Build(SceneBuilder s, Vector2 lip, ReadOnlySpan<Vector2> flights, Func<float, float> ground, SceneEvent begin)
    {
        var storm = s.Object("Meteors");
        foreach (var flight in flights)
            for (var time = FirstTime; ; time += Interval)
            {
                var pull = HillCourse.Gravity * time * time / 2;
                var crossing = lip + flight * time + new Vector2(0, pull - BelowCar);
                if (crossing.Y < ground(crossing.X) + 2)
                    break;
                Meteor.Add(s, storm, crossing + new Vector2(Speed * time, Speed * time - pull));
            }
        var rain = storm.Add<MeteorStorm>();
        rain.directionForceMultiplier = new Vector2(Speed, Speed + 1);
        rain.rotationForceMultiplier = new Vector2(60, 200);
        rain.meteorSizeValues = new Vector2(1.7f, 3);
        rain.meteorMassValues = new Vector2(8, 26);
        begin.Bind(rain, static r => r.StartRain());
    }
}
