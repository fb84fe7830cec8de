namespace GameContent;

/// <summary>
/// The meshes and colours of the things that lie in heaps in one kind of level. All kits have the sizes of the standard crates, barrels
/// and cones, so that they can replace each other.
/// </summary>
/// <param name="Barrels">Three barrels: two for the upper layers, in turn, and one for the bottom.</param>
internal sealed record PropKit(Mesh Crate, Mesh[] Barrels, Mesh Cone)
{
    public static readonly Color[] Wood = [Color.Hex("F0C083"), Color.Hex("E3AC6A"), Color.Hex("D99B58"), Color.Hex("C98747")];

    /// <summary>Darker wood for close-ups, where light wood would draw attention away from the vehicle.</summary>
    public static readonly Color[] DarkWood = [Color.Hex("C98747"), Color.Hex("B97A45"), Color.Hex("9A6638")];

    public static PropKit Yard => new(Things.Crate, [Things.Barrel(0), Things.Barrel(1), Things.Barrel(2)], Things.Cone);

    /// <summary>Colours of the fragments that fly off when a thing is hit.</summary>
    public Color[] Pieces { get; init; } = Wood;

    public Material Paint { get; init; } = Paints.Matte;

    /// <summary>Whether barrels are of steel, which rings and throws sparks. Otherwise they break like crates.</summary>
    public bool HasSteel { get; init; } = true;

    public Heap HeapOfCrates => Heap.Crates with { Look = _ => Crate, Pieces = Pieces };

    public Heap HeapOfBarrels =>
        HasSteel ? Heap.Barrels with { Look = BarrelAt } : Heap.Barrels with { Look = BarrelAt, Pieces = Pieces, Sounds = null };

    private Mesh BarrelAt(int number) => Barrels[number % Barrels.Length];
}
