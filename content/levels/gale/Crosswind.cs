namespace GameContent;

/// <summary>
/// Blows across a long part of the way: it carries off who does not steer against it, and is seen around him and on the socks
/// beside the way.
/// </summary>
internal sealed class Crosswind : SideWind
{
    /// <summary>Metres along the way.</summary>
    public const float Length = 100;

    /// <summary>Metres from the middle to the socks: beyond all ways that a finger leads.</summary>
    private const float Aside = 18;

    /// <summary>In turns on either side: few, so that the way between them is seen.</summary>
    private const int Socks = 2;

    /// <summary>Metres from the vehicle to where its strokes of air begin: on the side from which it blows, and ahead.</summary>
    private const float Upwind = 15, Ahead = 12;

    /// <summary>Metres below him to their middle: higher up they would scratch through the target and the gauges.</summary>
    private const float Below = 5;

    /// <summary>Metres to the right by which it has carried him at its end.</summary>
    public float carries;

    public ParticleSystem air = null!;

    /// <param name="stop">Goes up and down with those who will come by.</param>
    /// <param name="side">From which it blows.</param>
    public static void Put(SceneBuilder s, SceneObject stop, int side, float metres)
    {
        var wind = stop.Add<Crosswind>();
        wind.carries = -side * metres;
        wind.air = WeatherLooks.Squall(s.Object("Squall", stop, euler: new Vector3(0, -side * 90, 0)));
        for (var i = 0; i < Socks; i++)
        {
            var sock = s.Put(
                    "Sock",
                    GaleThings.Sock,
                    Paints.Matte,
                    stop,
                    new Vector3((1 - i % 2 * 2) * Aside, -1.5f, i * Length / Socks),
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

    private bool Reaches(float at) => at - Transform.Position.Z is > 0 and < Length;

    public override (float Led, float Pushed) Blow(float at, float speed, float seconds) =>
        (Reaches(at) ? carries * speed * seconds / Length : 0, 0);

    protected override void LateStep()
    {
        if (Flier is not { } vehicle)
        {
            air.Emission = false;
            return;
        }
        air.Emission = Reaches(vehicle.Rigid.Position.Z);
        air.Transform.Position = vehicle.Rigid.Position + new Vector3(-Math.Sign(carries) * Upwind, -Below, Ahead);
    }
}
