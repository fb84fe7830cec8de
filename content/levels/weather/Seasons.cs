namespace GameContent;

/// <summary>
/// The seasons, which give each place a new look when the player visits it again. Consecutive levels always have different
/// seasons.
/// </summary>
internal static class Seasons
{
    /// <summary>Each time the player has completed all levels, every level skips ahead by this many seasons.</summary>
    private const int ShiftPerRound = 3;

    /// <summary>
    /// Distance at which the haze begins, in metres. When levels are repeated, their targets are farther away, and they have to be
    /// visible from the ramp.
    /// </summary>
    private const float FarHaze = 330;

    /// <summary>Rain, giant umbrellas and a rainbow.</summary>
    private static readonly Season Showers = new(
        Daylight.Rain with { Name = "showers", HazeStart = FarHaze, HazeEnd = 1700, Falls = WeatherLooks.Rain },
        new() { Deck = Color.Hex("F2B90C"), DeckLight = Color.Hex("FFD038"), Rail = Color.Hex("1F6FD0"), Heart = Palette.Cyan })
    {
        Grass = new("wet grass", (Color.Hex("1F6E52"), Color.Hex("4FC47E"))),
        Leaves = new("wet leaves", (Color.Hex("17604C"), Color.Hex("3FB08A"))),
        Giant = SeaThings.Umbrella,
        GiantSize = 7.5f,
        Far = SkyThings.Rainbow,
    };

    private static readonly Season Drought = new(
        Daylight.Sunset,
        new()
        {
            Deck = Color.Hex("0F9C94"),
            DeckLight = Color.Hex("22B8AC"),
            Rail = Color.Hex("1D5FB4"),
            RailLight = Color.Hex("F6ECD2"),
            Heart = Palette.ConeOrange,
        }
    )
    {
        Grass = new("dry grass", (Color.Hex("9C4E2A"), Color.Hex("E89A58")), (Color.Hex("B0702E"), Color.Hex("F2C878"))),
        Leaves = new("dry leaves", (Color.Hex("7A7A2C"), Color.Hex("D4B848"))),
        Props = static () => DuneThings.Props,
        Giant = static i => i % 3 == 1 ? DuneThings.Ribs : DesertThings.Cactus,
        GiantSize = 5.4f,
    };

    public static readonly Season Winter = new(
        Daylight.Winter with
        {
            Name = "snowfall",
            HazeStart = FarHaze,
            HazeEnd = 1800,
            Falls = static cloud => WeatherLooks.Flakes(cloud, Color.White),
        },
        new()
        {
            Deck = Color.Hex("5CC4EC"),
            DeckLight = Color.Hex("86DAF6"),
            Rail = Color.Hex("2450C8"),
        }
    )
    {
        Grass = new("snow", (Color.Hex("A9C2E4"), Palette.Snow)),
        Leaves = new("frost", (Color.Hex("6FA0BE"), Palette.Snow)),
        Props = static () => WinterThings.Props,
        Giant = static _ => WinterThings.Snowman,
        GiantSize = 15,
    };

    private static readonly Season Blossom = new(
        Daylight.Rose with { Name = "blossoms", Falls = static cloud => WeatherLooks.Flakes(cloud, Palette.Pink, Color.White) },
        new() { Deck = Color.Hex("F27BAA"), DeckLight = Color.Hex("FFA2C6"), Rail = Color.Hex("C93A2E"), Heart = Palette.Pink })
    {
        Grass = new("spring grass", (Color.Hex("4FA868"), Color.Hex("C4EE9A")), (Color.Hex("D880A8"), Color.Hex("FFD0E2"))),
        Leaves = new("blossoms", (Color.Hex("D8487E"), Color.Hex("FFB4D0")), (Color.Hex("E88AB0"), Color.Hex("FFEAF2"))),
        Props = static () => TerraceThings.Props,
        Giant = static i => TerraceThings.Pagoda(3 + i % 3),
        GiantSize = 1.9f,
    };

    private static readonly Season Lights = new(
        Daylight.Night,
        new() { Deck = Color.Hex("4A3FC0"), DeckLight = Color.Hex("6A5CE0"), Rail = Palette.Cyan, Heart = Palette.Pink })
    {
        Giant = NeonThings.Sign,
        GiantSize = 2.2f,
        GiantPaint = static () => Paints.Shining,
        Aloft = TerraceThings.FlyingLanterns,
    };

    private static readonly Season Autumn = new(
        Daylight.Afternoon with
        {
            Name = "autumn",
            Falls = static cloud => WeatherLooks.Flakes(cloud, Palette.Yellow, Palette.RailRed, Palette.Arrow),
        },
        new()
        {
            Deck = Color.Hex("A8382C"),
            DeckLight = Color.Hex("C24E3C"),
            Rail = Color.Hex("3F7A3A"),
            RailLight = Color.Hex("F3E8D4"),
            Heart = Palette.ConeOrange,
        }
    )
    {
        Grass = new("autumn grass", (Color.Hex("2F7A4A"), Color.Hex("74C05C")), (Color.Hex("5E8A34"), Color.Hex("B4D058"))),
        Leaves = new("autumn leaves", (Color.Hex("A8322E"), Color.Hex("F0723A")), (Color.Hex("D98A20"), Color.Hex("FFD05A"))),
        Props = static () => HarvestThings.Props,
        Giant = static _ => HarvestThings.GreatPumpkin,
        GiantSize = 2.3f,
    };

    /// <summary>Strange crystals, with flying saucers above them.</summary>
    private static readonly Season Visitors = new(
        Daylight.Dusk,
        new() { Deck = Color.Hex("6E3FD0"), DeckLight = Color.Hex("8A5CEC"), Rail = Color.Hex("7BE04E"), Heart = Color.Hex("7BE04E") })
    {
        Grass = new("lavender", (Color.Hex("5C4CB0"), Color.Hex("B49CF0")), (Color.Hex("7C4CB8"), Color.Hex("D0A6F4"))),
        Leaves = new("strange leaves", (Color.Hex("1F8FA0"), Color.Hex("6FE8D8")), (Color.Hex("C050B0"), Color.Hex("FFA6E8"))),
        Props = static () => MoonThings.Crystals,
        Giant = MoonThings.Cluster,
        GiantSize = 2.2f,
        Aloft = static _ => MoonThings.Saucer,
    };

    private static readonly Season[] All = [Showers, Drought, Winter, Blossom, Lights, Autumn, Visitors];

    /// <summary>The season of the current level. Null if the player is in this place for the first time.</summary>
    public static Season? Now =>
        Levels.IsLaterVisit ? Of(LevelSelectController.CurrentLevelIndex, LevelSelectController.Instance!.TotalLoopCount) : null;

    public static bool IsWinter => Now == Winter;

    private static Season Of(int level, int round) => All[(level + (round - 1) * ShiftPerRound) % All.Length];

    /// <param name="isKnown">
    /// Tells whether the player has been in the place of a level before. Levels in new places keep their original light.
    /// </param>
    public static void ChangeLights(SceneBuilder s, LevelSelectController levels, Func<int, bool> isKnown)
    {
        var suns = new Dictionary<Season, SceneObject>();
        for (var i = 0; i < levels.levelParameters.Length; i++)
        {
            if (!isKnown(i))
                continue;
            var season = Of(i, levels.TotalLoopCount);
            if (!suns.TryGetValue(season, out var sun))
                suns[season] = sun = season.Weather.AddSun(s);
            season.Weather.ShineOn(levels.levelParameters[i], sun);
        }
    }
}
