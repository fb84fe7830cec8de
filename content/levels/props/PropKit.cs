namespace GameContent;

/// <summary>What heaps are made of. It is as large as the crates, barrels and cones in whose places it stands.</summary>
/// <param name="Barrels">Two for the top, in turn, and one for below.</param>
internal sealed record PropKit(Mesh Crate, Mesh[] Barrels, Mesh Cone)
{
    public static readonly Color[] Wood = [Color.Hex("F0C083"), Color.Hex("E3AC6A"), Color.Hex("D99B58"), Color.Hex("C98747")];

    /// <summary>Seen from so near that the lighter one would outshine a vehicle.</summary>
    public static readonly Color[] DarkWood = [Color.Hex("C98747"), Color.Hex("B97A45"), Color.Hex("9A6638")];

    public static PropKit Yard => new(Things.Crate, [Things.Barrel(0), Things.Barrel(1), Things.Barrel(2)], Things.Cone);

    /// <summary>The colours of what flies from it.</summary>
    public Color[] Pieces { get; init; } = Wood;

    public Material Paint { get; init; } = Paints.Matte;

    /// <summary>The barrels ring and throw sparks; otherwise they break as the crates do.</summary>
    public bool HasSteel { get; init; } = true;

    public Heap HeapOfCrates => Heap.Crates with { Look = _ => Crate, Pieces = Pieces };

    public Heap HeapOfBarrels =>
        HasSteel ? Heap.Barrels with { Look = BarrelAt } : Heap.Barrels with { Look = BarrelAt, Pieces = Pieces, Sounds = null };

    private Mesh BarrelAt(int number) => Barrels[number % Barrels.Length];
}
