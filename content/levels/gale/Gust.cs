namespace GameContent;

/// <summary>A machine beside the way blows across it: who does not steer against the wind is carried off.</summary>
internal sealed class Gust : SideWind
{
    /// <summary>Metres along the way.</summary>
    public const float Length = 46;

    /// <summary>Metres from the middle to a machine, and to where its wind is first seen.</summary>
    private const float Aside = 21;

    private static readonly Color[] Petals = [Color.Hex("EF3B4E"), Palette.White, Color.Hex("FFC62E"), Color.Hex("FF7FB0")];

    /// <summary>Metres a second each second, to the right.</summary>
    public float push;

    /// <param name="stop">Goes up and down with those who will come by.</param>
    /// <param name="side">Where the machine stands.</param>
    /// <param name="petals">A second.</param>
    public static void Put(SceneBuilder s, SceneObject stop, int side, float push, float petals = 70)
    {
        PutMachine(s, stop, side, petals);
        stop.Add<Gust>().push = -side * push;
    }

    /// <summary>
    /// With its wind, which blows across the way from near by even if the machine stands farther off: no petal lives long enough
    /// to come from there.
    /// </summary>
    /// <param name="petals">A second: few where one flies through the midst of them.</param>
    /// <param name="aside">Metres from the middle to the machine.</param>
    public static void PutMachine(SceneBuilder s, SceneObject stop, int side, float petals, float aside = Aside)
    {
        var machine = s.Put(
                "Blower",
                GaleThings.Blower,
                Paints.Matte,
                stop,
                new Vector3(side * aside, 0, Length / 2),
                new Vector3(0, side > 0 ? 180 : 0, 0),
                1.3f
            )
            .WithoutShadow();
        var turn = s.Put("Propeller", GaleThings.Propeller, Paints.Gloss, machine).WithoutShadow().Add<RotateConstant>();
        turn.axis1 = Vector3.UnitX;
        turn.angleSpeed = 14;
        var from = new Vector3(side * Aside, 0, Length / 2);
        var source = new Vector2(Length * 0.8f, 15);
        WeatherLooks.Wind(s.Object("Wind", stop, from, new Vector3(0, -side * 90, 0)), source);
        WeatherLooks.Petals(s.Object("Petals", stop, from, new Vector3(0, -side * 90, 0)), source, petals, Petals);
    }

    public override (float Led, float Pushed) Blow(float at, float speed, float seconds)
    {
        var way = (at - Transform.Position.Z) / Length;
        return (0, way is > 0 and < 1 ? push * MathF.Sin(way * MathF.PI) * seconds : 0);
    }
}
