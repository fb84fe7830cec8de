namespace GameContent;

/// <summary>What differs between the editions in which the driver himself flies.</summary>
/// <param name="Suits">The characters in the store; the first one is free.</param>
/// <param name="Places">The levels in the order of play.</param>
internal sealed record DriverWorld(Suit[] Suits, params (Course Course, int Version)[] Places)
{
    private static readonly Course Yard = new YardCourse { OtherSeason = WashingDay.Fields, Targets = [134, 204, 240, 244] };
    private static readonly Course Works = new WorksCourse { OtherSeason = WashingDay.Town, Targets = [172, 217, 242, 246] };
    private static readonly Course Bay = new BayCourse { OtherSeason = WashingDay.Coast, Targets = [190, 230, 244, 248] };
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
        (new CastleCourse { DriverFlies = true, Targets = [250, 255], OtherSeason = WashingDay.Town }, 0),
        (new ConvoyCourse { Targets = [212, 220], OtherSeason = WashingDay.Town, OtherLight = Daylight.Neon }, 0))
    {
        Throw = (new(0, 12.5f, 24), new(0, 12.5f, 50)),
        Flight = (new(0, 4, 1.5f), new(0, 9.2f, 1.5f)),
        Gain = [(0, 0), (0.01f, 0.42f), (0.07f, 0.86f), (0.15f, 0.95f), (1, 1)],
    };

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
        Throw = (new(0, 5, 14.4f), new(0, 5, 48)),
        Flight = (new(0, 3.55f, 0), new(0, 4.9f, 0)),
        Gain = [(0, 0), (0.015f, 0.117f), (0.05f, 0.29f), (0.1f, 0.48f), (1, 1)],
        HasJets = true,
        Panels = [Color.Hex("8A4BE0"), Palette.White, Palette.Cyan],
    };

    /// <summary>
    /// Speed of the throw in metres per second, without upgrades and with all of them. Throws are so flat that nobody flies over a target.
    /// </summary>
    public required (Vector3 Weakest, Vector3 Strongest) Throw { get; init; }

    /// <summary>
    /// Acceleration of a sinking driver while the finger is down, in m/s², without upgrades and with all of them.
    /// </summary>
    public required (Vector3 Weakest, Vector3 Strongest) Flight { get; init; }

    /// <summary>Strength of the throw and the flight, from 0 to 1, depending on the fraction of upgrades bought.</summary>
    public required (float Bought, float Strength)[] Gain { get; init; }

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
