namespace GameContent;

/// <summary>What a heap is made of, each thing as large as it is in the heap.</summary>
/// <param name="Look">By a number, for heaps of many colours.</param>
/// <param name="Size">In metres.</param>
internal sealed record Heap(Func<int, Mesh> Look, Vector3 Size, float Mass)
{
    public static readonly Heap Crates = new(static _ => Things.Crate, new(0.9f), 14) { Scale = 0.9f, Pieces = PropKit.Wood };
    public static readonly Heap Barrels = new(static i => Things.Barrel(i % 3), new(0.8f, 1.1f, 0.8f), 18) { Sounds = PropSounds.Steel };
    public static readonly Heap Tyres = new(Things.Tyres, new(1.2f, 1.08f, 1.2f), 10)
    {
        Foot = 0,
        Pieces = [Palette.Tyre, Palette.White, Palette.RailRed, Palette.SteelBlue],
        Sounds = PropSounds.Rubber,
    };
    public static readonly Heap Bales = new(static _ => Things.Bale, new(2, 1, 1.1f), 12)
    {
        Foot = 0,
        Pieces = [Palette.Straw, Palette.StrawLight],
        Sounds = PropSounds.Straw,
    };
    public static readonly Heap Balls = new(static i => SplashThings.Ball(i % 3), new(1.5f), 4)
    {
        Scale = 0.75f,
        Pieces = [Palette.Pink, Palette.Yellow, Palette.Cyan, Palette.White],
        Sounds = PropSounds.Rubber,
    };

    public static readonly Heap Parcels = new(PileThings.Parcel, new(1.6f, 1.3f, 1.3f), 8) { Foot = 0 };
    public static readonly Heap Cabins = new(PileThings.Cabin, new(1.34f, 2.34f, 1.3f), 14) { Foot = 0 };
    public static readonly Heap SandTowers = new(PileThings.SandTower, new(1.4f, 1.13f, 1.4f), 12) { Scale = 0.75f, Foot = 0 };
    public static readonly Heap Sacks = new(PileThings.Sack, new(1.88f, 0.7f, 1.12f), 14) { Foot = 0 };
    public static readonly Heap Tins = new(PileThings.Tin, new(1.46f, 1.74f, 1.46f), 7) { Foot = 0 };
    public static readonly Heap Chests = new(static _ => PileThings.Chest, new(1.8f, 1.2f, 1.2f), 14) { Foot = 0 };
    public static readonly Heap Rockets = new(PileThings.RocketBox, new(1.56f, 1.06f, 1.26f), 8) { Foot = 0 };
    public static readonly Heap Ducks = new(static _ => SplashThings.Duck, new(1.5f, 1.65f, 1.8f), 6) { Scale = 0.7f, Foot = 0.17f };

    public static readonly Heap Rings = new(static i => i % 4 == 3 ? SplashThings.Duck : PileThings.Ring(i), new(1.86f, 0.58f, 1.86f), 4)
    {
        Foot = 0,
    };
    public static readonly Heap Suds = new(PileThings.Suds, new(1.9f, 1.4f, 1.7f), 2) { Foot = 0 };

    /// <summary>Of crates that have burst.</summary>
    public static readonly Heap Sides = new(static _ => Things.CrateSide, new(1), 3);

    /// <summary>Size of the mesh, as a factor.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>From the ground to the mesh's origin, as a share of the height.</summary>
    public float Foot { get; init; } = 0.5f;

    /// <summary>The colours of what flies from it; none: sparks.</summary>
    public Color[]? Pieces { get; init; }

    /// <summary>None: wood.</summary>
    public List<ClipType>? Sounds { get; init; }

    /// <summary>One of its things alone, with its foot on its origin.</summary>
    /// <returns>Its longest side is a metre.</returns>
    public SceneObject PutOne(SceneBuilder s, SceneObject parent, int number)
    {
        var share = 1 / Math.Max(Size.X, Math.Max(Size.Y, Size.Z));
        var thing = s.Object("Thing", parent);
        s.Put("Look", Look(number), PaintThrown, thing, new Vector3(0, Foot * Size.Y * share, 0), default, Scale * share);
        return thing;
    }

    /// <summary>By night it is in the light of the lamps.</summary>
    public static Material PaintThrown =>
        Daylight.IsNight
            ? ContentStore.Shared(
                "paint thrown by night",
                static () => new Surface { Color = new Color(0.7f, 0.7f, 0.75f), Emission = Color.Hex("1C1C34") }.Make("thrown by night")
            )
            : Paints.Matte;
}
