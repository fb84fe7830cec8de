namespace GameContent;

/// <summary>
/// Wind across a long stretch of the course. It carries the vehicle sideways unless the player steers against it. Streaks of air around the
/// vehicle and wind socks beside the course make the wind visible.
/// </summary>
internal sealed class Crosswind : SideWind
{
    /// <summary>Length of the windy stretch, in metres.</summary>
    public const float Length = 100;

    /// <summary>Distance from the middle of the course to the wind socks, in metres. No vehicle can fly that far to the side.</summary>
    private const float SockDistance = 18;

    /// <summary>Number of wind socks, on alternate sides. There are few, so that the course between them stays visible.</summary>
    private const int SockCount = 2;

    /// <summary>Distance beside the vehicle at which streaks of air start, on the side that the wind comes from, in metres.</summary>
    private const float StreaksUpwind = 15;

    /// <summary>Distance ahead of the vehicle at which streaks of air start, in metres.</summary>
    private const float StreaksAhead = 12;

    /// <summary>
    /// The streaks of air are this far below the vehicle, in metres, so that they don't cross the target and the gauges on the screen.
    /// </summary>
    private const float StreaksBelow = 5;

    public ParticleSystem air = null!;

    /// <param name="stop">An object in the flight path that is kept at the vehicle's height.</param>
    /// <param name="side">The side that the wind comes from: 1 is right, -1 is left.</param>
    public static void Put(SceneBuilder s, SceneObject stop, int side, float metres)
    {
        var wind = stop.Add<Crosswind>();
        wind.carries = -side * metres;
        wind.air = WeatherLooks.Squall(s.Object("Squall", stop, euler: new Vector3(0, -side * 90, 0)));
        for (var i = 0; i < SockCount; i++)
        {
            var sock = s.Put(
                    "Sock",
                    GaleThings.Sock,
                    Paints.Matte,
                    stop,
                    new Vector3((1 - i % 2 * 2) * SockDistance, -1.5f, i * Length / SockCount),
                    new Vector3(0, side > 0 ? 180 : 0, 0)
                )
                .WithoutShadow()
                .Add<Swaying>();
            sock.reach = Vector3.Zero;
            sock.turn = new Vector3(0, 7, 5);
            sock.period = 0.5f;
            sock.phase = i * 0.3f;
        }
    }

    protected override float Stretch => Length;

    protected override void LateStep()
    {
        if (Flier is not { } vehicle)
        {
            air.Emission = false;
            return;
        }
        air.Emission = Reaches(vehicle.Rigid.Position.Z);
        air.Transform.Position = vehicle.Rigid.Position + new Vector3(-Math.Sign(carries) * StreaksUpwind, -StreaksBelow, StreaksAhead);
    }
}
