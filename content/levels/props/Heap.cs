namespace GameContent;

/// <summary>A kind of thing that is piled up in heaps: its look, size, weight and sounds.</summary>
/// <param name="Look">
/// Returns the mesh of the thing with this number. Each number can have another mesh, so that the things in a heap differ.
/// </param>
/// <param name="Size">Size of one thing in the heap, in metres.</param>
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

    /// <summary>Heaps of loose wooden boards, the sides of broken crates.</summary>
    public static readonly Heap Sides = new(static _ => Things.CrateSide, new(1), 3);

    public float Scale { get; init; } = 1;

    /// <summary>Height of the mesh's origin above the ground, as a fraction of the thing's height.</summary>
    public float Foot { get; init; } = 0.5f;

    /// <summary>Colours of the fragments that fly off when the thing is hit. Null makes sparks instead.</summary>
    public Color[]? Pieces { get; init; }

    /// <summary>Sounds that the thing makes when it is hit. Null uses the sounds of wood.</summary>
    public List<ClipType>? Sounds { get; init; }

    /// <summary>Adds a single thing without physics. Its lower end is at its object's origin.</summary>
    /// <returns>The thing, scaled so that its longest side is one metre.</returns>
    public SceneObject PutOne(SceneBuilder s, SceneObject parent, int number)
    {
        var share = 1 / Math.Max(Size.X, Math.Max(Size.Y, Size.Z));
        var thing = s.Object("Thing", parent);
        s.Put("Look", Look(number), PaintThrown, thing, new Vector3(0, Foot * Size.Y * share, 0), default, Scale * share);
        return thing;
    }

    /// <summary>Paint of things that are thrown about. It is brighter at night, as if lit by the vehicle's lamps.</summary>
    public static Material PaintThrown =>
        Daylight.IsNight
            ? ContentStore.Shared(
                "paint thrown by night",
                static () => new Surface { Color = new Color(0.7f, 0.7f, 0.75f), Emission = Color.Hex("1C1C34") }.Make("thrown by night")
            )
            : Paints.Matte;
}
