namespace GameContent;

/// <summary>A wind machine beside the course. Its wind carries away vehicles that don't steer against it.</summary>
internal sealed class Gust : SideWind
{
    /// <summary>Length of the windy stretch, in metres.</summary>
    public const float Length = 46;

    /// <summary>
    /// Distance from the middle of the course to the machine and to the place where the wind becomes visible, in metres.
    /// </summary>
    private const float MachineDistance = 21;

    private static readonly Color[] Petals = [Color.Hex("EF3B4E"), Palette.White, Color.Hex("FFC62E"), Color.Hex("FF7FB0")];

    /// <param name="stop">An object in the flight path that is kept at the vehicle's height.</param>
    /// <param name="side">The side that the machine stands on: 1 is right, -1 is left.</param>
    /// <param name="metres">How far the wind carries a vehicle sideways.</param>
    /// <param name="petals">Number of petals per second.</param>
    public static void Put(SceneBuilder s, SceneObject stop, int side, float metres, float petals = 70)
    {
        PutMachine(s, stop, side, petals);
        stop.Add<Gust>().carries = -side * metres;
    }

    /// <summary>
    /// Builds the wind machine, and flying petals that make its wind visible. The petals always start close to the course, even if the
    /// machine stands farther away. Otherwise they would disappear before they reach the course.
    /// </summary>
    /// <param name="petals">Number of petals per second. Use few where the vehicle flies right through them.</param>
    /// <param name="sideways">Distance from the middle of the course to the wind machine, in metres.</param>
    public static void PutMachine(SceneBuilder s, SceneObject stop, int side, float petals, float sideways = MachineDistance)
    {
        var machine = s.Put(
                "Blower",
                GaleThings.Blower,
                Paints.Matte,
                stop,
                new Vector3(side * sideways, 0, Length / 2),
                new Vector3(0, side > 0 ? 180 : 0, 0),
                1.3f
            )
            .WithoutShadow();
        var turn = s.Put("Propeller", GaleThings.Propeller, Paints.Gloss, machine).WithoutShadow().Add<RotateConstant>();
        turn.axis1 = Vector3.UnitX;
        turn.angleSpeed = 14;
        var from = new Vector3(side * MachineDistance, 0, Length / 2);
        var source = new Vector2(Length * 0.8f, 15);
        WeatherLooks.Wind(s.Object("Wind", stop, from, new Vector3(0, -side * 90, 0)), source);
        WeatherLooks.Petals(s.Object("Petals", stop, from, new Vector3(0, -side * 90, 0)), source, petals, Petals);
    }

    protected override float Stretch => Length;
}
