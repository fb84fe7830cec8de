namespace GameContent;

/// <summary>What a ramp is made of and what stands at its edges. Its colours are those of a look.</summary>
internal sealed record RampDress(Action<RampPen> Cover, Action<RampPen> Rails)
{
    public static readonly RampDress Stunt = new(RampCovers.Stunt, RampRails.Kerbs) { HasBoards = true };

    /// <summary>A slope between two banks: nobody has built or painted it.</summary>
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
        Pitch = 6,
    };

    public static readonly RampDress Road = new(RampCovers.Stunt, RampRails.Kerbs)
    {
        HasBoards = true,
        Beside = static _ => RampSides.StreetLamp,
        BesidePaint = static () => Paints.Shining,
        Pitch = 7,
    };

    public static readonly RampDress Ice = new(RampCovers.Stunt, RampRails.Snowbanks)
    {
        HasBoards = true,
        Beside = RampSides.SlalomPole,
        Pitch = 5,
        Spray = [Palette.White, Palette.Snow],
        Glows = false,
    };

    public static readonly RampDress Stone = new(RampCovers.Slabs, RampRails.Kerbs) { HasBoards = true };

    /// <summary>For looks that shine.</summary>
    public static readonly RampDress Glass = new(RampCovers.Glass, RampRails.Tubes)
    {
        Spray = [Palette.Cyan, Palette.Pink],
        IsPlainFromAfar = true,
    };

    /// <summary>For those, too: it has bulbs.</summary>
    public static readonly RampDress Fair = new(RampCovers.Checks, RampRails.Bulbs) { IsPlainFromAfar = true };

    /// <summary>Full of air.</summary>
    public static readonly RampDress Rubber = new(RampCovers.Cushions, RampRails.Hoses) { HasBoards = true, IsWet = true };

    public bool IsBuilt { get; init; } = true;

    /// <summary>Its deck is no single sheet.</summary>
    public bool HasBoards { get; init; }

    /// <summary>In a leap, when all of it stands behind the vehicle, its pattern gives way to a single colour with a few arrows.</summary>
    public bool IsPlainFromAfar { get => field || HasBoards; init; }

    /// <summary>Stands on both rails, by its number, its +x away from the deck.</summary>
    public Func<int, Mesh> Beside { get; init; } = Things.Flag;

    public Func<Material> BesidePaint { get; init; } = static () => Paints.Airy;

    /// <summary>Pieces of the deck from one of those to the next.</summary>
    public int Pitch { get; init; } = 6;

    /// <summary>People have come to see the leap, and stand on gangways along the rails.</summary>
    public bool HasFans { get; init; }

    /// <summary>Stands on the deck.</summary>
    public Skittle Skittle { get; init; } = Skittle.Pin;

    /// <summary>Colours of what wheels throw up.</summary>
    public Color[] Spray { get; init; } = [Palette.Gold, Palette.ConeOrange];

    /// <summary>It is drops of water, whatever the colours.</summary>
    public bool IsWet { get; init; }

    /// <summary>It is sparks.</summary>
    public bool Glows { get; init; } = true;
}
