namespace GameContent;

/// <summary>A straight road between palms, in the colours of ice cream.</summary>
internal sealed class CoastRoadCourse() : MegaRampCourse("Coast road")
{
    private static readonly Color Sand = Color.Hex("FFE3C2");
    private static readonly Color Pink = Color.Hex("FF9FC4");
    private static readonly Color Mint = Color.Hex("6FE0C8");

    protected override Daylight[] Lights => [Daylight.Rose, Daylight.Summer, Daylight.Dusk];

    public override CourseLook Look { get; } = new() { Deck = Pink, DeckLight = Color.Hex("FFB8D4"), Rail = Color.Hex("2FBFA8"), RailLight = Palette.White, Post = Palette.White, Brace = Pink, Heart = Palette.Pink };

    public override Islet Islet => new(Sand, Mint, (SeaThings.Palm(0), new(-0.4f, 0, 0.6f), 0.09f), (SeaThings.Palm(1), new(0.4f, 0, 0.6f), 0.09f), (SeaThings.Umbrella(1), new(0.15f, 0, -0.6f), 0.09f));

    public override float[] Targets => [436, 536, 606, 610, 620, 630];

    protected override Color Asphalt => Color.Hex("8C86B8");

    protected override Color Covered => Color.Hex("F2CFA0");

    protected override Func<Vector3, Color> Ground => static at => at.Y < 2.2f && Math.Abs(at.X) > 40 ? Mint : Relief.At(at.X * 0.05f, at.Z * 0.05f, 122) > 0.2f ? Color.Hex("FFD3B0") : Sand;

    protected override PropKit Props => RoadThings.Picnic;

    /// <summary>Sand that the wind has brought.</summary>
    protected override float Gravel => LevelVersion == 0 ? 25 : 23;

    protected override float Waves => 1.2f;

    // Metres: from where the slow ones come down, from stop to stop, and to each side.
    private const float StripsFrom = 225;
    private const float StripPitch = 31;
    private const float StripAside = 3.7f;

    /// <summary>Metres a second.</summary>
    private const float StripGain = 2;

    // Metres, in the air.
    private const float FirstRing = 128;
    private const float RingPitch = 92;
    private const float RingAside = 6;
    private const float CoinPitch = 8;

    /// <summary>Of what a ring over other ways does.</summary>
    private const float RingShare = 0.5f;

    /// <summary>Arrows on one side of the road, things to smash on the other, and coins that lead from one stop to the next.</summary>
    protected override void LayProps(SceneBuilder s, SceneObject goal)
    {
        var target = Targets[LevelVersion];
        var coins = CoinsOf(s, goal);
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var z = StripsFrom; z < target - 40; z += StripPitch)
        {
            RoadThrow.PutStrip(s, goal, On(side * StripAside, z), SlopeAt(z), StripGain);
            PropField.Put(s, goal, On(-side * (StripAside + 1), z), (int)(z / StripPitch) % 2 == 0 ? Props.HeapOfCrates : Props.HeapOfBarrels, Props);
            var next = Chance.Value < FlightWay.Turns ? -side : side;
            for (var i = 1; i <= 3; i++)
                AirCoins.Add(s, coins, On(Maths.Lerp(side, next, i / 4f) * StripAside, z + i / 4f * StripPitch) + Vector3.UnitY, 1.8f, 5, i);
            side = next;
        }
        AddRings(s, target);

        Vector3 On(float x, float z) => new(x, RoadAt(z) + 0.05f, z - target);
    }

    /// <summary>One more from level to level, and coins that lead into each.</summary>
    private void AddRings(SceneBuilder s, float target)
    {
        const int coins = 5;
        var way = FlightWay.Begin(s, target);
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var i = 0; i <= LevelVersion; i++, side = -side)
        {
            var z = FirstRing + i * RingPitch;
            AirRing.Build(s, way.AddStop(s, new Vector3(side * RingAside, Line.Lip, z)), new AirPlace(0, 0, RingShare) { Swings = i == 1 });
            for (var j = 1; j <= coins; j++)
                AirCoins.Add(s, way.AddStop(s, new Vector3(side * RingAside * j / (coins + 1), Line.Lip, z - (coins + 1 - j) * CoinPitch)), default, AirCoins.Reach, 6, j);
        }
    }

    protected override void DressLand(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 60; i++)
        {
            var (side, z) = (i % 2 * 2 - 1, 20 + i / 2 * 19f);
            var x = side * (17 + i % 3 * 3f);
            s.Put("Palm", SeaThings.Palm(i % 3), Paints.Airy, scenery, new Vector3(x, HeightAt(x, z) - 0.3f, z), new Vector3(0, i * 73, 0), 1.3f);
            if (i % 4 == 1)
                s.Put("Umbrella", SeaThings.Umbrella(i), Paints.Matte, scenery, new Vector3(x + side * 9, HeightAt(x + side * 9, z) - 0.1f, z + 6), new Vector3(0, i * 50, 0), 1.4f);
        }
        Dressing.Balloons(s, scenery, (30, 44, 120, 0.8f), (-34, 52, 240, 1), (32, 40, 380, 0.9f));
    }
}
