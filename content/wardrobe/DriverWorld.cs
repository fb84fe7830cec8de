namespace GameContent;

/// <summary>What tells the editions apart in which the driver flies.</summary>
/// <param name="Suits">Whom the player can be; the first one costs nothing.</param>
/// <param name="Places">The levels in play order.</param>
internal sealed record DriverWorld(Suit[] Suits, params (Course Course, int Version)[] Places)
{
    private static readonly Course Moon = new MoonCourse();

    public static readonly DriverWorld Earth = new(
        [
            Suit.Racer,
            new("diver", Color.Hex("2F86E0"), Palette.Yellow, Palette.Yellow, Color.Hex("2F86E0")),
            new("rescuer", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange),
            new("star", Palette.Gold, Palette.Pink, Palette.Pink, Palette.Gold),
        ],
        (Courses.Yard, 0),
        (Courses.Works, 0),
        (Courses.Bay, 0),
        (Courses.Yard, 1),
        (Courses.Works, 1),
        (Courses.Bay, 1),
        (new SlalomCourse(), 0),
        (new CastleCourse { DriverFlies = true }, 0),
        (new ConvoyCourse(), 0));

    public static readonly DriverWorld Space = new(
        [
            new("astronaut", Palette.White, Color.Hex("F2A93B"), Palette.White, Color.Hex("8A4BE0")),
            new("cosmonaut", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange),
            new("martian", Color.Hex("4FC35A"), Palette.Dark, Color.Hex("4FC35A"), Palette.Yellow),
            new("android", Palette.Steel, Palette.Cyan, Palette.Gold, Palette.Cyan),
        ],
        (Moon, 0),
        (Moon, 1),
        (Moon, 2))
    {
        Vehicle = OwnVehicles.Rover,
        HasJets = true,
    };

    /// <summary>What he flies out of at first; the open ones of all editions come after it.</summary>
    public OwnVehicle? Vehicle { get; init; }

    /// <summary>He flies up and down by his own strength, in place of being thrown as far as a needle lets him.</summary>
    public bool HasJets { get; init; }
}
