namespace GameContent;

/// <summary>Comes down during the flight. Each rock crosses one of the ways of the coins right below a car that is there in time.</summary>
internal static class MeteorRain
{
    private const float Speed = 24;
    private const float Below = 3.5f;
    private const float First = 0.75f;
    private const float Interval = 0.5f;

    /// <param name="ways">Velocities at the lip.</param>
    public static void Build(SceneBuilder s, Vector2 lip, ReadOnlySpan<Vector2> ways, Func<float, float> ground, SceneEvent begin)
    {
        var storm = s.Object("Meteors");
        foreach (var way in ways)
            for (var time = First; ; time += Interval)
            {
                var pull = HillCourse.Gravity * time * time / 2;
                var meeting = lip + way * time + new Vector2(0, pull - Below);
                if (meeting.Y < ground(meeting.X) + 2)
                    break;
                Meteor.Add(s, storm, meeting + new Vector2(Speed * time, Speed * time - pull));
            }
        var rain = storm.Add<MeteorStorm>();
        rain.directionForceMultiplier = new Vector2(Speed, Speed + 1);
        rain.rotationForceMultiplier = new Vector2(60, 200);
        rain.meteorSizeValues = new Vector2(1.7f, 3);
        rain.meteorMassValues = new Vector2(8, 26);
        begin.Bind(rain, static r => r.StartRain());
    }
}
