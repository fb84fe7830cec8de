namespace GameContent;

/// <summary>
/// The material of a ramp and the things along its edges. The colours come from its <see cref="CourseLook"/>.
/// </summary>
internal sealed record RampDress(Action<RampPen> Cover, Action<RampPen> Rails)
{
    public static readonly RampDress Stunt = new(RampCovers.Stunt, RampRails.Kerbs) { HasBoards = true };

    /// <summary>A natural slope between two low walls of earth.</summary>
    public static readonly RampDress Earth = new(RampCovers.Tracks, RampRails.Banks)
    {
        IsBuilt = false,
        Spray = [Palette.Sand],
        Glows = false,
    };

    public static readonly RampDress Planks = new(RampCovers.Boards, RampRails.Kerbs) { HasBoards = true };

    public static readonly RampDress Steel = new(RampCovers.Plates, RampRails.Kerbs)
    {
        HasBoards = true,
        Beside = RampSides.Beacon,
        BesidePaint = static () => Paints.Shining,
        BesideSpacing = 6,
    };

    public static readonly RampDress Road = new(RampCovers.Stunt, RampRails.Kerbs)
    {
        HasBoards = true,
        Beside = static _ => RampSides.StreetLamp,
        BesidePaint = static () => Paints.Shining,
        BesideSpacing = 7,
    };

    public static readonly RampDress Ice = new(RampCovers.Stunt, RampRails.Snowbanks)
    {
        HasBoards = true,
        Beside = RampSides.SlalomPole,
        BesideSpacing = 5,
        Spray = [Palette.White, Palette.Snow],
        Glows = false,
    };

    public static readonly RampDress Stone = new(RampCovers.Slabs, RampRails.Kerbs) { HasBoards = true };

    /// <summary>A ramp of glass, for courses whose colours glow.</summary>
    public static readonly RampDress Glass = new(RampCovers.Glass, RampRails.Tubes)
    {
        Spray = [Palette.Cyan, Palette.Pink],
        IsPlainFromAfar = true,
    };

    /// <summary>A ramp with glowing bulbs, for courses whose colours glow.</summary>
    public static readonly RampDress Fair = new(RampCovers.Checks, RampRails.Bulbs) { IsPlainFromAfar = true };

    /// <summary>A ramp of inflated rubber.</summary>
    public static readonly RampDress Rubber = new(RampCovers.Cushions, RampRails.Hoses) { HasBoards = true, IsWet = true };

    /// <summary>Whether the ramp was built by people. Other ramps end in a slope of loose earth.</summary>
    public bool IsBuilt { get; init; } = true;

    /// <summary>
    /// Whether the deck is drawn as many small fields of different brightness, like boards. If false, it is drawn as one surface.
    /// </summary>
    public bool HasBoards { get; init; }

    /// <summary>
    /// Whether the pattern is replaced by a single colour with a few arrows during a jump, when the whole ramp is
    /// visible behind the vehicle.
    /// </summary>
    public bool IsPlainFromAfar { get => field || HasBoards; init; }

    /// <summary>
    /// Creates the flag, lamp or other object with the given number. These objects stand in rows on both rails. Their +x axis points away
    /// from the deck.
    /// </summary>
    public Func<int, Mesh> Beside { get; init; } = Things.Flag;

    public Func<Material> BesidePaint { get; init; } = static () => Paints.Airy;

    /// <summary>Distance between two things on the rails, in pieces of the deck.</summary>
    public int BesideSpacing { get; init; } = 6;

    /// <summary>Whether spectators stand on gangways along the rails.</summary>
    public bool HasFans { get; init; }

    /// <summary>The thing that stands on the deck for vehicles to knock over.</summary>
    public Skittle Skittle { get; init; } = Skittle.Pin;

    /// <summary>Colours of the particles that the wheels throw up.</summary>
    public Color[] Spray { get; init; } = [Palette.Gold, Palette.ConeOrange];

    /// <summary>Whether the wheels throw up drops of water.</summary>
    public bool IsWet { get; init; }

    /// <summary>Whether the wheels throw up glowing sparks.</summary>
    public bool Glows { get; init; } = true;
}
