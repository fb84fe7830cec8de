namespace GameContent;

/// <summary>The obstacle that spans the course below a target and stops vehicles that fall short.</summary>
internal abstract record Backstop
{
    public static readonly Backstop Pads = new Pads();
    public static readonly Backstop Straw = new Stack(Heap.Bales with { Look = Things.TrackBale })
    {
        Sound = ClipType.bush1,
        Pieces = [Palette.Straw, Palette.StrawLight],
        Rows = 3,
    };
    public static readonly Backstop Cabins = new Stack(Heap.Cabins)
    {
        Sound = ClipType.waterSplash,
        Pieces = [Palette.White, Color.Hex("2F8FE0")],
        Burst = WaterLooks.Splash,
    };
    public static readonly Backstop SandCastle = new Stack(Heap.SandTowers)
    {
        Sound = ClipType.wallCement,
        Pieces = [Palette.Sand, Color.Hex("E2B45F")],
        Dust = 40,
    };
    public static readonly Backstop Parcels = new Stack(Heap.Parcels)
    {
        Sound = ClipType.woodBreak1,
        Pieces = [Palette.White, Color.Hex("D9A566"), Color.Hex("F3E3C4")],
    };
    public static readonly Backstop Tyres = new Stack(Heap.Tyres) { Sound = ClipType.bounceCartoon, Pieces = [Palette.Tyre], Toss = 7 };
    public static readonly Backstop Sacks = new Stack(Heap.Sacks) { Sound = ClipType.wallCement, Pieces = [Palette.White], Dust = 40 };
    public static readonly Backstop Tins = new Stack(Heap.Tins)
    {
        Sound = ClipType.hitmetal,
        Pieces = [Palette.Steel, Palette.White],
        Toss = 4,
    };
    public static readonly Backstop Ducks = new Stack(Heap.Ducks)
    {
        Sound = ClipType.waterSplash,
        Pieces = [Palette.Yellow, Palette.White],
        Rows = 1,
        Burst = WaterLooks.Splash,
        Behind = BathWater.Put,
    };
    public static readonly Backstop Rockets = new Stack(Heap.Rockets)
    {
        Sound = ClipType.thunderShort,
        Pieces = [Palette.RailRed, Palette.Yellow],
        Burst = PartyLooks.Fireworks,
    };
    public static readonly Backstop Treasure = new Stack(Heap.Chests)
    {
        Sound = ClipType.crashCoins,
        Pieces = [Palette.Gold, Palette.GoldDark],
        Rows = 1,
        Burst = EffectLooks.Glitter,
        Behind = BathWater.PutMoat,
    };

    public static readonly Backstop Pool = new Stack(Heap.Rings)
    {
        Sound = ClipType.waterSplash,
        Pieces = [Palette.White, Palette.Cyan],
        Rows = 2,
        Burst = WaterLooks.Splash,
        Behind = BathWater.Put,
    };
    public static readonly Backstop Suds = new Stack(Heap.Suds)
    {
        Paint = static () => Paints.Foam,
        Sound = ClipType.waterSplash,
        Pieces = [Palette.White, Color.Hex("9FE6F0")],
        Dust = 2,
        Rows = 3,
        Burst = WaterLooks.Splash,
        Behind = BathWater.Put,
    };
    public static readonly Backstop BouncyCastle = new Stack(Heap.Balls)
    {
        Sound = ClipType.bounceCartoon,
        Pieces = [Palette.White, Palette.Yellow],
        Rows = 1,
        Behind = BouncyFloor.PutCastle,
    };
    public static readonly Backstop Net = new Net { Sound = ClipType.bounceCartoon };

    public static readonly Backstop Fronts = new HouseFronts { Sound = ClipType.woodBreak2 };

    /// <summary>Width across the course, in metres.</summary>
    public const float Width = 33.5f;

    /// <summary>Z coordinate of the far end of this obstacle, relative to the target.</summary>
    public const float Back = -4;

    /// <summary>The camera sees a stopped vehicle over obstacles up to this height above the ground, in metres.</summary>
    protected const float LineOfSight = 1.2f;

    public ClipType Sound { get; init; } = ClipType.universalHit1;

    /// <summary>Maximum upward speed that this obstacle gives a vehicle, in metres per second.</summary>
    public float Toss { get; init; }

    /// <summary>
    /// A second, lower obstacle right below the target, for vehicles that jump over the first one. Null if there is no second obstacle.
    /// </summary>
    public virtual Stack? Last => null;

    /// <param name="place">The object on the ground below the target.</param>
    /// <param name="front">Z coordinate of the side that vehicles hit, relative to the target.</param>
    public abstract Face Build(SceneBuilder s, SceneObject place, CourseLook look, float front, float height);
}
