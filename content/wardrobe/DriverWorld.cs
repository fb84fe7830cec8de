namespace GameContent;

/// <summary>What differs between the editions in which the driver himself flies.</summary>
/// <param name="Suits">The characters in the store; the first one is free.</param>
/// <param name="Places">The levels in the order of play.</param>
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
            // The suits have bright colours, visible from afar in front of grey hills and white crates.
            new("astronaut", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange),
            new("cosmonaut", Palette.White, Color.Hex("F2A93B"), Palette.White, Color.Hex("8A4BE0")),
            new("martian", Color.Hex("4FC35A"), Palette.Dark, Color.Hex("4FC35A"), Palette.Yellow),
            new("android", Palette.Steel, Palette.Cyan, Palette.Gold, Palette.Cyan),
        ],
        (Moon, 0),
        (Moon, 1),
        (Moon, 2))
    {
        Vehicle = EditionVehicles.Rover,
        HasJets = true,
        Panels = [Color.Hex("8A4BE0"), Palette.White, Palette.Cyan],
    };

    /// <summary>Colours of the target's panels.</summary>
    public Color[] Panels { get; init; } = [Color.Hex("16B89C"), Palette.White, Palette.Pink];

    /// <summary>
    /// The edition's own vehicle. In the list of vehicles it comes before the open cars that all editions share. Null leaves only the
    /// shared cars.
    /// </summary>
    public EditionVehicle? Vehicle { get; init; }

    /// <summary>
    /// Whether the driver has jets and flies up and down with them. Otherwise he is thrown as far as the power
    /// meter's needle decides.
    /// </summary>
    public bool HasJets { get; init; }
}
