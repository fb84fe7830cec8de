namespace GameContent;

/// <summary>
/// A place to jump: a ramp that ends at the origin's z, ground or water to come down on, and a target far out. The
/// target and what stands around it have a distance for each version of the level.
/// </summary>
internal abstract partial class Course(string name)
{
    public const float EarthGravity = -9.81f;

    /// <summary>To each side of the middle, without anything that stands.</summary>
    protected const float ClearWay = 17;

    /// <summary>Behind the target, as far as those are seen who hit it.</summary>
    private const float Outrun = 60;

    /// <summary>More than the heart and half a vehicle reach.</summary>
    private const float HeartAside = 3.8f;

    /// <summary>From there on the ground rises.</summary>
    protected const float LevelEnd = 725;

    /// <summary>Where the ground ends; before that it rises, and whoever rolls so far comes to rest.</summary>
    protected const float FarEnd = 862.5f;

    public string Name => name;

    /// <summary>How far from the ramp's end the target is, for each version of the level.</summary>
    public abstract float[] Targets { get; }

    public virtual Daylight Light => Daylight.Noon;

    /// <summary>Metres a second, each second.</summary>
    public virtual float Gravity => EarthGravity;

    /// <summary>On the buttons of the level.</summary>
    public virtual Islet Islet => new(Palette.Grass, Palette.GrassDark);

    /// <summary>The same for a later version of the level.</summary>
    public virtual Islet IsletOf(int version) => Islet;

    public virtual CourseLook Look => OtherLook ?? OtherSeason?.Look ?? CourseLook.Bright;

    private CourseLook LookNow => SeasonNow?.Look ?? Look;

    /// <summary>Of the ramp alone.</summary>
    protected virtual CourseLook RampLook => Look;

    /// <summary>The text that tells what is to be done here and nowhere else; empty: nothing.</summary>
    protected virtual string Aim => "";

    /// <summary>Other editions have other things to do in the same places.</summary>
    protected virtual bool TellsAim => Levels.IsProduct;

    private string AimNow => LevelSelectController.Instance!.MovingTarget ? "aim_moving" : Levels.IsLaterVisit ? "" : Aim;

    /// <summary>In another edition or season the same ramp has other colours.</summary>
    protected CourseLook RampLookNow =>
        ((SeasonNow?.Look ?? OtherLook) is { } other ? other with { Dress = RampLook.Dress } : RampLook).OfDeck;

    /// <summary>Look of the same place in another edition.</summary>
    public CourseLook? OtherLook { get; init; }

    /// <summary>Light of the same place in another edition.</summary>
    public Daylight? OtherLight { get; init; }

    /// <summary>All that makes the same place another one in another edition.</summary>
    public Season? OtherSeason { get; init; }

    protected Season? SeasonNow => Seasons.Now ?? OtherSeason;

    protected abstract Landscape Land { get; }

    /// <summary>
    /// The target reaches down to where vehicles come on their wheels, or fall into something before it. Otherwise it hangs
    /// behind a wall.
    /// </summary>
    protected virtual bool IsOnGround => false;

    /// <summary>What belongs here and is hit in place of a disc.</summary>
    protected virtual Landmark? Landmark => null;

    /// <summary>Metres before the target, as large as it is, in which time is slow.</summary>
    protected virtual float SlowWay => 14;

    /// <summary>Metres to each side that the target goes, as some do in the wind.</summary>
    protected virtual float TargetSwing => LevelSelectController.Instance is { MovingTarget: true } ? SwayReach : 0;

    /// <summary>Metres to each side that a target goes in it. Who does not look where it is meets its edge, or nothing.</summary>
    protected const float SwayReach = 9;

    /// <summary>
    /// Metres, left on one level and right on the next: who flies straight on still hits the rim, but the heart is for those
    /// who steer. What one steers for first hangs on the other side. The first target is met by everybody who comes far enough.
    /// </summary>
    protected float TargetAside =>
        Levels.IsProduct && !IsOnGround && TargetSwing == 0 && LevelSelectController.CurrentLevelIndex is > 0 and var index
            ? HeartAside * (1 - index % 2 * 2)
            : 0;

    protected virtual RampLine Line => new();

    /// <summary>From behind and a little aside: the target stays in the picture.</summary>
    protected virtual Vector3 AirView => CameraRig.FlightEuler;

    /// <summary>Radians a second that the ramp's end gives the vehicle.</summary>
    protected virtual Vector3 LeapSpin => Vector3.Zero;

    /// <summary>What the ramp's end adds to an even leap, by the vehicle's kick; 0: its springs decide how it leaves.</summary>
    protected virtual float LeapRise => 0;

    /// <summary>Vehicles start on the usual pad; otherwise the course has a start of its own.</summary>
    protected virtual bool BeginsOnPad => true;

    /// <summary>Small things all over the ground, from one z to another.</summary>
    protected virtual (GroundCover Cover, float From, float To)[] Covers => [];

    /// <summary>How many lie in a row on the ramp; on a wide one beside the middle, for who steers there.</summary>
    protected virtual int RampCoins => 0;

    /// <summary>What hangs left and right of the way to the target, to be steered for.</summary>
    protected virtual Gift[] Gifts => [];

    // Whoever comes by again has other things to steer for. One after the other, from level to level.
    private static readonly Gift[][] LaterGifts =
    [
        [Gift.Stairs, Gift.Gold, Gift.Jet], [Gift.Swing, Gift.Snake, Gift.Twins], [Gift.Row, Gift.Crates, Gift.Gold],
        [Gift.Bow, Gift.Swing, Gift.Stairs], [Gift.Twins, Gift.Jet, Gift.Snake], [Gift.Gold, Gift.Bow, Gift.Row],
    ];

    /// <summary>The way through all levels in which somebody comes here first.</summary>
    public virtual int FirstRound => 0;

    private Gift[] GiftsNow => Levels.IsLaterVisit
        ? LaterGifts[(LevelSelectController.CurrentLevelIndex + LevelSelectController.Instance!.TotalLoopCount) % LaterGifts.Length]
        : Gifts;

    /// <summary>The side of the first of them: 1 is the right one. On the long road it is another one than in the level before.</summary>
    protected virtual int GiftSide => Levels.IsProduct ? LevelSelectController.CurrentLevelIndex % 2 * 2 - 1 : Chance.Range(0, 2) * 2 - 1;

    /// <summary>Before that the place has something of its own in the air.</summary>
    protected virtual float GiftsFrom => 0;

    /// <summary>What lies about.</summary>
    protected virtual PropKit Props => PropKit.Yard;

    /// <summary>Before the target, from the first to the last.</summary>
    protected virtual Heap[] Heaps => PropField.OnTheWay;

    /// <summary>Behind the target, seen around whoever has hit it.</summary>
    protected virtual Heap[] HeapsBehind => PropField.OnTheWay;

    /// <summary>What flies up where somebody comes down: what is found only here.</summary>
    protected virtual Heap[] Thrown => HeapsBehind == PropField.OnTheWay ? Heaps : HeapsBehind;

    /// <summary>They stand in the dark, so that all eyes are on what shines.</summary>
    protected virtual bool HasDimStands => false;

    /// <summary>Of the stands, in turn.</summary>
    protected virtual Color[] Awnings => Stands.Cloths;

    /// <summary>Holds whoever comes short of the target.</summary>
    protected virtual Backstop Backstop => Backstop.Pads;

    /// <summary>What grows has the colours of it, though nobody has been here before.</summary>
    protected virtual Season? Frost => null;

    /// <summary>What comes down last, on the roof of who has missed; none: his driver.</summary>
    protected virtual Punchline? Punchline => null;

    /// <summary>What belongs here, larger.</summary>
    protected Stack Pile(Heap things, float size = 1.6f) => new(things with { Size = things.Size * size, Scale = things.Scale * size })
    {
        Pieces = Props.Pieces,
        Paint = () => Props.Paint,
    };

    /// <summary>What stands in its place in every version.</summary>
    protected abstract void Dress(SceneBuilder s, SceneObject scenery);

    /// <summary>Around the legs of the ramp; nothing where nobody sees them.</summary>
    protected virtual RampFoot? BelowRamp => null;

    /// <summary>Three things in a row where vehicles wait, from the farthest to the nearest.</summary>
    protected virtual Mesh[] BesideStart => BelowRamp is null ? Tyres : [Things.Crate, Things.Barrel(2), Things.Crate];

    protected static Mesh[] Tyres => [Things.Tyres(0), Things.Tyres(2), Things.Tyres(1)];

    /// <summary>What is heard before anything happens.</summary>
    protected virtual void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Meadow(s, scenery);

    /// <summary>Where billboards stand, on both sides of the way to the target.</summary>
    protected virtual Vector3[] Billboards => [];

    /// <summary>What goes with the target; its place is the group's origin, on the ground.</summary>
    protected abstract void BuildGoal(SceneBuilder s, SceneObject goal);

    /// <summary>What the place was made for, the second time. Another edition has a light of its own.</summary>
    protected virtual Daylight SecondLight => Light.Later(1);

    /// <summary>Whoever comes again later finds other weather.</summary>
    public virtual Daylight LightOf(int version) =>
        (OtherLight ?? OtherSeason?.Weather) is { } other ? other.Later(version) : version == 1 ? SecondLight : Light.Later(version);

    /// <summary>Each pass through all levels has its targets farther out, as far as there are places for them.</summary>
    /// <param name="first">The version in the first pass.</param>
    /// <param name="step">How many levels of a pass are in this place.</param>
    public int VersionAt(int first, int step, int pass) => first + step * Math.Min(pass, (Targets.Length - first - 1) / step);

    /// <summary>Height of the ground, which rises near its end.</summary>
    protected static float Rise(float z)
    {
        var t = Maths.Clamp01((z - FarEnd + 140) / 130);
        return 26 * t * t;
    }

    /// <summary>Beside the way everything is free to rise.</summary>
    protected static float Beside(float x, float from, float over) => Maths.Clamp01((Math.Abs(x) - from) / over);

    /// <summary>Of the ground before the target.</summary>
    private Color GroundColor
    {
        get
        {
            const float before = 40;
            var z = Targets.Length > 0 ? Targets[LevelVersion] - before : 0;
            return Array.FindLast(Covers, one => one.From <= z && z < one.To && one.Cover.Ground != null).Cover?.Ground
                ?? Land.Paint(new Vector3(0, 0, z));
        }
    }

    private PavedStrip[] PavedStrips() =>
        [.. from laid in Covers where laid.Cover.ClosedHalf > 0 select new PavedStrip(laid.Cover.ClosedHalf, laid.From, laid.To)];

    /// <summary>On the long road a level is the same in each try: who has seen where its rings hang steers better for them.</summary>
    public void Build(SceneBuilder s)
    {
        if (!Levels.IsProduct)
        {
            BuildAll(s);
            return;
        }
        var after = Chance.Range(1, int.MaxValue);
        Chance.Seed((ulong)Levels.Number);
        BuildAll(s);
        Chance.Seed((ulong)after);
    }

    private void BuildAll(SceneBuilder s)
    {
        // Before all that suits itself to how vehicles are steered.
        if (Line.Reach > 0 || Levels.IsProduct)
            s.Object("Steering").Add<SideSteering>().reach = Line.Reach;
        var land = Land;
        var season = SeasonNow;
        var ground = s.Object("Ground");
        ground.Tag = LevelLoop.GroundTag;
        ground.Add<MeshCollider>().Mesh = s.Shared(name + " solid ground", () => land.Solid(name));
        foreach (var piece in s.Shared(name + land.Season + " ground", () => land.Pieces(name, PavedStrips()).ToArray()))
            s.Put("Piece", piece, land.Surface, ground).WithoutShadow();
        foreach (var (cover, from, to) in Covers)
            cover.Lay(s, ground, from, to, isDark: land.IsDark);
        AddWorldEnd(s);
        AddRamp(s, land);
        var scenery = s.Object("Scenery");
        AddAmbience(s, scenery);
        Dress(s, scenery);
        land.Lakes?.Build(s, scenery, name);
        BelowRamp?.Build(s, scenery, name, land.Height, Line.Width / 2, RampLookNow.Stage);
        // A road stays whole.
        if (!IsOnGround)
            Furrow.Build(s, scenery, GroundColor);
        CloseGround.Build(s, scenery, Covers, land.IsDark, season?.Grass);
        // Tyres are black lumps from near by.
        var thrown = Array.FindAll(Thrown, static thing => thing != Heap.Tyres) is { Length: > 0 } bright ? bright : Thrown;
        Aftermath.Build(s, scenery, Punchline, thrown);
        HardStop.Build(s, scenery, GroundColor, thrown, LookNow.Rail, LookNow.RailLight, LookNow.Heart, PropKit.Wood[0]);
        if (SpinOut.IsLast)
            s.Object("SpinMarks", scenery).Add<SpinMarks>();
        if (Daylight.IsNight && !land.IsDark)
            Nightfall.Build(s, scenery, WayEnd);
        var billboards = s.Object("Billboards");
        for (var i = 0; i < Billboards.Length; i++)
            Billboard.Put(s, billboards, i, Billboards[i], Math.Sign(Billboards[i].X) * 24);

        var goal = s.Object("Goal");
        if (Targets.Length > 0)
            AddGoal(s, goal);
        season?.Adorn(s, scenery, land, WayEnd);
        season?.Colour(ground, scenery, goal);
        if (season == null)
            Frost?.Colour(scenery);

        // Waits out of sight until a run has ended.
        var marker = s.Put("FlagMarker", Things.Flag(0), Paints.Airy, null, new Vector3(0, -20, 0));
        marker.Add<FlagMarker>();
        marker.Add<ClearView>();
        marker.Add<FlagInSight>();
        if (Levels.IsProduct)
            s.Object("CoinSight").Add<CoinSight>();
        if (TellsAim && AimNow is { Length: > 0 } aim)
            s.Object("Aim").Add<LevelAim>().key = aim;
        s.Object("View").Add<SetMoveCameraParametersPerLevel>().flyingAndLandingTargetRotationEuler = AirView;
    }

    /// <summary>The numbers can be read in the mirrored view, too.</summary>
    protected static SceneObject PutDistances(
        SceneBuilder s,
        SceneObject scenery,
        Mesh[] numbers,
        Vector3 at = default,
        Material? paint = null
    )
    {
        var signs = s.Object("Distances", scenery, at);
        foreach (var number in numbers)
            s.Put("Distance", number, paint ?? Paints.Matte, signs).WithoutShadow();
        signs.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [signs.Transform];
        signs.Add<ReadInFlight>();
        return signs;
    }

    /// <summary>Around the ground, solid: who flies beyond it comes down there.</summary>
    protected void AddHills(SceneBuilder s, SceneObject scenery, Func<Mesh> make)
    {
        var hills = s.Shared(name + Land.Season + " hills", make);
        s.Put("Hills", hills, Land.Surface, scenery).WithoutShadow().Add<MeshCollider>().Mesh = hills;
    }

    /// <summary>A little behind the target.</summary>
    protected virtual float WayEnd => Targets[LevelVersion] + Outrun;

    /// <summary>Both sides of the way, in turns, from there to its end.</summary>
    protected IEnumerable<(int Number, int Side, float Z)> SidesOfWay(float from, float pitch)
    {
        for (var i = 0; from + i / 2 * pitch < WayEnd; i++)
            yield return (i, i % 2 * 2 - 1, from + i / 2 * pitch);
    }

    protected static int LevelVersion => LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0;

    /// <summary>Whoever leaves the ground falls into it, and the run ends there.</summary>
    internal static void AddWorldEnd(SceneBuilder s)
    {
        var end = s.Object("WorldEnd").Add<BoxCollider>();
        end.Center = new Vector3(0, -50, 400);
        end.Size = new Vector3(8000, 40, 8000);
        end.IsTrigger = true;
        end.Object.Add<TriggerReset>();
    }

    internal static T AddVolume<T>(SceneBuilder s, Vector3 at) where T : Component
    {
        var volume = s.Object(typeof(T).Name, at: at);
        var box = volume.Add<BoxCollider>();
        box.Size = new Vector3(14, 16, 3);
        box.IsTrigger = true;
        return volume.Add<T>();
    }

    private static SlowMotionTrigger AddSlowMotion(SceneBuilder s, SceneObject? parent, Vector3 at, Vector3 size)
    {
        var volume = s.Object("SlowMotion", parent, at);
        var box = volume.Add<BoxCollider>();
        box.Size = size;
        box.IsTrigger = true;
        return volume.Add<SlowMotionTrigger>();
    }
}
