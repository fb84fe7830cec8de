namespace GameContent;

/// <summary>A ski jump above a village in the snow.</summary>
internal sealed class PisteCourse() : OwnPlace("Piste")
{
    private const float LiftAside = 34;

    private static readonly Daylight PolarNight = Daylight.Night with
    {
        Name = "polar night",
        Horizon = Color.Hex("5FE0B4"),
        Middle = Color.Hex("2F5FA8"),
        Top = Color.Hex("161B52"),
        Ambient = Color.Hex("6A7DB4"),
    };

    public override float[] Targets => [290, 382, 458, 463, 468, 473];

    /// <summary>Flat and high, as a ski jump: one comes down on the slope below it.</summary>
    protected override RampLine Line => new() { Length = 84, Drop = 24, Kick = 16, KickerAngle = 1, Lip = 25 };

    protected override float LeapRise => 8;

    protected override float MostSpeed => LevelVersion switch { 0 => 42, 1 => 45, _ => 48 };

    /// <summary>The slope to land on. It ends as a second ramp.</summary>
    private RampLine Landing => new() { Pad = 0, Length = LandingEnd - LandingFrom, Drop = 17, Kicker = 34, KickerAngle = 15, Lip = 4.5f, Width = 22 };

    // Metres from the first ramp's end.
    private const float LandingFrom = 42;
    private float LandingEnd => LevelVersion switch { 0 => 150, 1 => 190, _ => 265 };

    // The same, and to each side.
    private const float SnowmenFrom = 100;
    private const float SnowmenPitch = 27;
    private const float SnowmenAside = 4.6f;

    protected override Daylight[] Lights => [Daylight.Winter, Daylight.Dusk, PolarNight];

    public override CourseLook Look { get; } = new()
    {
        Deck = Color.Hex("5CC4EC"),
        DeckLight = Color.Hex("86DAF6"),
        Rail = Color.Hex("2450C8"),
        Post = Palette.WoodLight,
        Brace = Palette.Wood,
        Heart = Palette.RailRed,
    };

    public override Islet Islet => new(
        Palette.Snow,
        WinterThings.Shade,
        (WinterThings.Pine(0, true), new(-0.4f, 0, 0.6f), 0.08f),
        (WinterThings.Pine(1, true), new(0.05f, 0, 0.68f), 0.07f),
        (WinterThings.Chalet, new(0.42f, 0, 0.5f), 0.04f),
        (WinterThings.Pine(2, true), new(0.1f, 0, -0.6f), 0.07f));

    protected override Landscape Land { get; } = new() { Height = HeightAt, Paint = Ground, Hills = Ground, Mountains = Peaks, To = new Vector2(150, FarEnd) };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Piste, 0, 500)];

    protected override PropKit Props => WinterThings.Props;

    protected override Gift[] Gifts { get; } = [Gift.Ring];

    protected override float HeapsFrom => LandingEnd + 16;

    protected override float GiftsFrom => LandingEnd + 16;

    protected override Backstop Backstop => Pile(Props.HeapOfCrates, DeepSnow, 1) with { Sound = ClipType.bush1, Dust = 60 };

    private static Mire DeepSnow => new("deep snow", WinterThings.Shade, Palette.Snow) { Rough = 0.3f };

    private static readonly GroundCover Piste = new("piste", static pen =>
    {
        // As a snowcat leaves it.
        for (var i = 0; i < (pen.IsFar ? 8 : 17); i++)
        {
            var width = pen.IsFar ? 4.25f : 2;
            pen.Field(i % 2 == 0 ? Palette.Snow : Color.Hex("E2ECF9"), i * width - 17, 0, (i + 1) * width - 17, GroundCover.Length);
        }
        pen.Tracks(Color.Hex("B9D2EE"), 3, 0.3f, 2.5f, 2);
        pen.Tracks(Color.Hex("B9D2EE"), -5, 0.3f, -3, 2);
        pen.Kerb(Color.Hex("2450C8"), Palette.Snow, 14, 0.7f, 16);
        pen.ScatterBeside(10, 17, 31, at => pen.Patch(WinterThings.Shade, at, pen.Chance(1.5f, 4), 0));
        pen.ScatterBeside(24, 15, 31, at => pen.Stone(at, pen.Chance(0.4f, 1.1f), pen.One(Palette.Snow, WinterThings.Shade)));
        for (var i = 0; i < 4; i++)
            pen.Put(WinterThings.Pole, new(i % 2 * 25 - 12.5f, i * 12.5f + 5), 0.4f, WinterThings.Shade, i * 60);
    });

    private static float HeightAt(float x, float z)
    {
        var side = Beside(x, ClearWay + 10, 110);
        return side * side * 60 + (Relief.Rough(x * 0.02f, z * 0.02f, 71) * 6 + 3) * Beside(x, ClearWay + 4, 20) + Rise(z);
    }

    private static Color Ground(Vector3 at) => Relief.At(at.X * 0.05f, at.Z * 0.05f, 72) > 0.15f ? WinterThings.Shade : Palette.Snow;

    private static Color Peaks(Vector3 middle, float height, float steep) => steep > 0.5f ? Color.Hex("8496C4") : Ground(middle);

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("piste ring", 300));
        Dressing.Wood(s, Name, Land, scenery, 900, ClearWay + 16, static (x, _) => Math.Abs(Math.Abs(x) - LiftAside) > 6, plant: WinterThings.Pine);
        Dressing.Clouds(s, scenery, new Vector3(0, 30, 200), 20);
        PutDistances(s, scenery, Signs.Distances("piste", 50, 500, 50, 2 * ClearWay - 2, paint: Color.Hex("2450C8")));
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(30, 40, 70), (-29, 58, -60), (-31, 130, -100), (30, 205, 80), (-30, 262, -75), (31, 330, 95)])
            s.Put("Chalet", WinterThings.Chalet, Paints.Matte, scenery, new Vector3(x, HeightAt(x, z) - 0.4f, z), new Vector3(0, turn, 0));
        AddLift(s, scenery);
        AddLanding(s, scenery);
        OnWheels.Build(s, scenery);
    }

    private void AddLanding(SceneBuilder s, SceneObject scenery)
    {
        var snow = Look with { Deck = Color.Hex("A9DDF8"), DeckLight = Palette.Snow, Arrow = Palette.RailRed };
        var art = new RampArt(Landing, static (_, _) => 0, snow);
        var slope = s.Put("Landing", s.Shared($"mesh piste landing {LandingEnd}", () => art.Deck("piste landing")), Paints.Matte, scenery, new Vector3(0, 0, LandingEnd));
        s.Put("Legs", s.Shared($"mesh piste landing legs {LandingEnd}", () => art.Legs("piste landing")), Paints.Matte, slope);
        LandingGround.Put(s, slope, s.Shared($"mesh piste landing solid {LandingEnd}", () => art.Solid("piste landing")), -Landing.Length, 0, Landing.Width, Landing.Drop + Landing.Lip, 1.35f * MostSpeed);
        AddSnowmen(s, slope);
    }

    /// <summary>From where the slow ones come down, now on one side and now on the other.</summary>
    private void AddSnowmen(SceneBuilder s, SceneObject slope)
    {
        var points = Landing.Points();
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var z = SnowmenFrom; z < LandingEnd - 8; z += SnowmenPitch)
        {
            var at = Array.FindIndex(points, point => point.Z > z - LandingEnd);
            var way = points[at] - points[at - 1];
            Snowmen.Put(s, slope, points[at] + new Vector3(side * SnowmenAside, 0, 0), -MathF.Atan2(way.Y, way.Z) / Maths.ToRadians);
            side = Chance.Value < FlightWay.Turns ? -side : side;
        }
    }

    /// <summary>Chairs go up the valley on one side.</summary>
    private static void AddLift(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 9; i++)
        {
            var foot = new Vector3(-LiftAside, HeightAt(LiftAside, i * 45), i * 45);
            s.Put("Post", WinterThings.LiftPost, Paints.Matte, scenery, foot);
            for (var j = 0; j < 3; j++)
            {
                var next = HeightAt(LiftAside, (i + 1) * 45);
                var chair = s.Put("Chair", WinterThings.Chair, Paints.Matte, scenery, foot + new Vector3(j % 2 * 4.4f - 2.2f, 14 + (next - foot.Y) * j / 3, j * 15), new Vector3(0, j % 2 * 180, 0)).WithoutShadow();
                var wind = chair.Add<Swaying>();
                (wind.way, wind.turn, wind.period, wind.phase) = (Vector3.Zero, new Vector3(7, 0, 3), 3.4f, i * 0.3f + j * 0.17f);
            }
        }
    }
}
