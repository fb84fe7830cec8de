namespace GameContent;

/// <summary>What tells the editions apart in which the driver flies.</summary>
/// <param name="Suits">Whom the player can be; the first one costs nothing.</param>
/// <param name="Places">The levels in play order.</param>
internal sealed record DriverWorld(Suit[] Suits, params (Course Course, int Version)[] Places)
{
    private static readonly Course Yard = new YardCourse { OtherSeason = WashingDay.Fields };
    private static readonly Course Works = new WorksCourse { OtherSeason = WashingDay.Town };
    private static readonly Course Bay = new BayCourse { OtherSeason = WashingDay.Coast };
    private static readonly Course Moon = new MoonCourse();

    public static readonly DriverWorld Earth = new(
        [
            Suit.Racer,
            new("diver", Color.Hex("2F86E0"), Palette.Yellow, Palette.Yellow, Color.Hex("2F86E0")),
            Suit.Rescuer,
            new("star", Palette.Gold, Palette.Pink, Palette.Pink, Palette.Gold),
        ],
        (Yard, 0),
        (Works, 0),
        (Bay, 0),
        (Yard, 1),
        (Works, 1),
        (Bay, 1),
        (new SlalomCourse { OtherSeason = WashingDay.Fields }, 0),
        (new CastleCourse { DriverFlies = true, OtherSeason = WashingDay.Town }, 0),
        (new ConvoyCourse { OtherSeason = WashingDay.Town, OtherLight = Daylight.Neon }, 0));

    public static readonly DriverWorld Space = new(
        [
            // Seen from afar before grey hills and white crates.
            new("astronaut", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange),
            new("cosmonaut", Palette.White, Color.Hex("F2A93B"), Palette.White, Color.Hex("8A4BE0")),
            new("martian", Color.Hex("4FC35A"), Palette.Dark, Color.Hex("4FC35A"), Palette.Yellow),
            new("android", Palette.Steel, Palette.Cyan, Palette.Gold, Palette.Cyan),
        ],
        (Moon, 0),
        (Moon, 1),
        (Moon, 2))
    {
        Vehicle = OwnVehicles.Rover,
        HasJets = true,
        Panels = [Color.Hex("8A4BE0"), Palette.White, Palette.Cyan],
    };

    /// <summary>Of what a target is made of.</summary>
    public Color[] Panels { get; init; } = [Color.Hex("16B89C"), Palette.White, Palette.Pink];

    /// <summary>What he flies out of at first; the open ones of all editions come after it.</summary>
    public OwnVehicle? Vehicle { get; init; }

    /// <summary>He flies up and down by his own strength, in place of being thrown as far as a needle lets him.</summary>
    public bool HasJets { get; init; }
}
