namespace GameContent;

/// <summary>
/// The place of a level: a ramp that ends at z = 0, ground or water to land on, and a target far ahead. Each version of the level
/// has its own distance to the target.
/// </summary>
internal abstract partial class Course(string name)
{
    public const float EarthGravity = -9.81f;

    /// <summary>No solid scenery is closer to the middle of the course than this, in metres.</summary>
    protected const float CourseHalfWidth = 17;

    /// <summary>Length of the course behind the target, in metres. Winners are filmed up to its end.</summary>
    private const float LengthBehindTarget = 60;

    /// <summary>
    /// Distance of the target from the course's middle, in metres for a target of size 1. A vehicle that flies straight on can only hit the
    /// outer part of the target. If it arrives low, it passes beside the target.
    /// </summary>
    protected const float TargetOffset = 5.4f;

    /// <summary>
    /// Replaces <see cref="TargetOffset"/> from the third round of levels on. Every vehicle reaches the target by then, but only players
    /// who steer hit it.
    /// </summary>
    protected virtual float LaterTargetOffset => 8.5f;

    /// <summary>Distance from the ramp's end at which the ground begins to rise, in metres.</summary>
    protected const float LevelEnd = 725;

    /// <summary>Distance at which the ground ends, in metres. It rises before that, so that vehicles come to rest.</summary>
    protected const float FarEnd = 862.5f;

    public string Name => name;

    /// <summary>
    /// Distance from the ramp's end to the target in metres, for each version of the level. Editions can set it when they reuse a course.
    /// </summary>
    public virtual float[] Targets { get; init; } = [];

    public virtual Daylight Light => Daylight.Noon;

    /// <summary>Gravity in metres per second squared.</summary>
    public virtual float Gravity => EarthGravity;

    /// <summary>The island in the picture on the level's button.</summary>
    public virtual Islet Islet => new(Palette.Grass, Palette.GrassDark);

    public virtual Islet IsletOf(int version) => Islet;

    public virtual CourseLook Look => OtherLook ?? OtherSeason?.Look ?? CourseLook.Bright;

    private CourseLook LookNow => SeasonNow?.Look ?? Look;

    /// <summary>Look of the ramp, if it differs from the rest of the course.</summary>
    protected virtual CourseLook RampLook => Look;

    /// <summary>Key of the text that says what is special about this level. Empty if nothing is.</summary>
    protected virtual string Aim => "";

    /// <summary>
    /// Whether <see cref="Aim"/> is shown. Only the main edition shows it, because players of other editions have other tasks here.
    /// </summary>
    protected virtual bool TellsAim => Levels.IsProduct;

    private string AimNow => LevelSelectController.Instance!.MovingTarget ? "aim_moving" : Levels.IsLaterVisit ? "" : Aim;

    /// <summary>Look of the ramp with the colours of the current edition and season.</summary>
    protected CourseLook RampLookNow =>
        ((SeasonNow?.Look ?? OtherLook) is { } other ? other with { Dress = RampLook.Dress } : RampLook).OfDeck;

    /// <summary>Look that replaces the course's own look. Editions set it when they reuse a course.</summary>
    public CourseLook? OtherLook { get; init; }

    /// <summary>
    /// Light that replaces the course's own light. Editions set it when they reuse a course. It is the light of the level's first version.
    /// Later versions are shown at later hours.
    /// </summary>
    public Daylight? OtherLight { get; init; }

    /// <summary>Season that changes the look and the light of the course. Editions set it when they reuse a course.</summary>
    public Season? OtherSeason { get; init; }

    protected Season? SeasonNow => Seasons.Now ?? OtherSeason;

    protected abstract Landscape Land { get; }

    /// <summary>
    /// Whether the target stands on the ground, where vehicles drive into it. Otherwise it hangs in the air behind a wall.
    /// </summary>
    protected virtual bool IsOnGround => false;

    /// <summary>Whether vehicles that fall short end up below the target and not in front of it.</summary>
    protected virtual bool IsAboveCourse => !IsOnGround;

    /// <summary>The landmark that is the target here. If null, the target is the usual disc.</summary>
    protected virtual Landmark? Landmark => null;

    /// <summary>Length of the zone before the target that starts slow motion, in metres for a target of size 1.</summary>
    protected virtual float SlowMotionLength => 14;

    /// <summary>How far the target moves to each side, in metres. 0 if it stands still.</summary>
    protected virtual float TargetSwing =>
        LevelSelectController.Instance is not { MovingTarget: true, TotalLoopCount: var rounds } ? 0
        : rounds == 0 ? SwayReach
        : LaterSwayReach;

    /// <summary>How far a moving target swings to each side, in metres. A vehicle that flies straight on hits its edge at worst.</summary>
    private const float SwayReach = 7;

    /// <summary>
    /// How far a moving target swings to each side once the player has finished all levels, in metres. It is less than before, because
    /// targets are farther away then and harder to hit.
    /// </summary>
    private const float LaterSwayReach = 4.5f;

    /// <summary>
    /// How far the target is to the right of the course's middle, in metres. The side changes from level to level and is opposite to the
    /// side of the first ring in the air, so that only players who steer hit the target's middle. The first level's target
    /// is straight ahead.
    /// </summary>
    protected float TargetX =>
        Levels.IsProduct
        && !IsOnGround
        && (TargetSwing == 0 || IsLaterRound)
        && LevelSelectController.CurrentLevelIndex is > 0 and var index
            ? (IsLaterRound ? LaterTargetOffset : TargetOffset) * (1 - index % 2 * 2)
            : 0;

    /// <summary>Whether the player has finished all levels at least twice. Every vehicle reaches the target by then.</summary>
    private static bool IsLaterRound => LevelSelectController.Instance is { TotalLoopCount: > 1 };

    protected virtual RampLine Line => new();

    /// <summary>
    /// Angle of the camera during the flight: from behind and a little to the side, so that the target stays in view.
    /// </summary>
    protected virtual Vector3 AirView => CameraRig.FlightEuler;

    /// <summary>
    /// Upward speed that the ramp's end gives a vehicle with a jump strength of 1, in metres per second. It grows with the square of the
    /// jump strength. If 0, only the vehicle's springs lift it.
    /// </summary>
    protected virtual float JumpRise => 0;

    /// <summary>Whether vehicles start on the usual pad. Otherwise the course builds its own start.</summary>
    protected virtual bool BeginsOnPad => true;

    /// <summary>Ground covers such as grass, each with the distances at which it starts and ends.</summary>
    protected virtual (GroundCover Cover, float From, float To)[] Covers => [];

    /// <summary>
    /// Number of coins in a row on the ramp. On a wide ramp the row is beside the middle, so that players must steer to it.
    /// </summary>
    protected virtual int RampCoins => 0;

    /// <summary>
    /// Rings and other things in the air, left and right of the straight line to the target, that reward steering.
    /// </summary>
    protected virtual Gift[] Gifts => [];

    // Rings and other rewards in the air for players who have played in this place before. Levels use these sets in turn.
    private static readonly Gift[][] LaterGifts =
    [
        [Gift.Stairs, Gift.Gold, Gift.Jet], [Gift.Swing, Gift.Snake, Gift.Twins], [Gift.Row, Gift.Crates, Gift.Gold],
        [Gift.Bow, Gift.Swing, Gift.Stairs], [Gift.Twins, Gift.Jet, Gift.Snake], [Gift.Gold, Gift.Bow, Gift.Row],
    ];

    /// <summary>How often the player must have finished all levels before this place appears.</summary>
    public virtual int FirstRound => 0;

    private Gift[] GiftsNow => Levels.IsLaterVisit
        ? LaterGifts[(LevelSelectController.CurrentLevelIndex + LevelSelectController.Instance!.TotalLoopCount) % LaterGifts.Length]
        : Gifts;

    /// <summary>
    /// Side of the first ring or other reward in the air: 1 is right, -1 is left. In the main edition it changes from level to level, in
    /// all others it is random.
    /// </summary>
    protected virtual int GiftSide => Levels.IsProduct ? LevelSelectController.CurrentLevelIndex % 2 * 2 - 1 : Chance.Range(0, 2) * 2 - 1;

    /// <summary>
    /// Distance at which the first ring or other reward in the air may be placed, in metres. Some courses have something else in the air
    /// before this distance.
    /// </summary>
    protected virtual float GiftsFrom => 0;

    /// <summary>Meshes and colours of the things that vehicles crash into.</summary>
    protected virtual PropKit Props => PropKit.Yard;

    /// <summary>Heaps of objects on the ground before the target, in order of distance.</summary>
    protected virtual Heap[] Heaps => PropField.UsualHeaps;

    /// <summary>Heaps of objects on the ground behind the target. Winners land in them.</summary>
    protected virtual Heap[] HeapsBehind => PropField.UsualHeaps;

    /// <summary>Things that fly up where a vehicle lands. They are typical of this place.</summary>
    protected virtual Heap[] Thrown => HeapsBehind == PropField.UsualHeaps ? Heaps : HeapsBehind;

    /// <summary>Whether the stands are dark, so that glowing things draw more attention.</summary>
    protected virtual bool HasDimStands => false;

    /// <summary>Colours of the stands' awnings, in turn.</summary>
    protected virtual Color[] Awnings => Stands.Cloths;

    /// <summary>The obstacle that stops vehicles that fall short of the target.</summary>
    protected virtual Backstop Backstop => Backstop.Pads;

    /// <summary>A season that only changes the colours of plants. It is used when no other season applies.</summary>
    protected virtual Season? Frost => null;

    /// <summary>
    /// The funny object that falls on the roof of a vehicle that has missed the target. If null, the driver lands on the roof instead.
    /// </summary>
    protected virtual Punchline? Punchline => null;

    /// <summary>Makes a stack of enlarged things, which is the obstacle below the target.</summary>
    protected Stack Pile(Heap things, float size = 1.6f) => new(things with { Size = things.Size * size, Scale = things.Scale * size })
    {
        Pieces = Props.Pieces,
        Paint = () => Props.Paint,
    };

    /// <summary>Adds the scenery that is the same for every distance of the target.</summary>
    protected abstract void Dress(SceneBuilder s, SceneObject scenery);

    /// <summary>The things around the ramp's legs. Null if the legs are out of sight.</summary>
    protected virtual RampFoot? BelowRamp => null;

    /// <summary>Three things in a row beside the start, from the farthest to the nearest.</summary>
    protected virtual Mesh[] BesideStart => BelowRamp is null ? Tyres : [Things.Crate, Things.Barrel(2), Things.Crate];

    protected static Mesh[] Tyres => [Things.Tyres(0), Things.Tyres(2), Things.Tyres(1)];

    protected virtual void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Meadow(s, scenery);

    protected virtual Vector3[] Billboards => [];

    /// <summary>
    /// Adds the things around the target, which move with it. The group's origin is on the ground below the target.
    /// </summary>
    protected abstract void BuildGoal(SceneBuilder s, SceneObject goal);

    /// <summary>Light for the second version of the level.</summary>
    protected virtual Daylight SecondLight => Light.Later(1);

    public virtual Daylight LightOf(int version) =>
        (OtherLight ?? OtherSeason?.Weather) is { } other ? other.Later(version) : version == 1 ? SecondLight : Light.Later(version);

    /// <summary>
    /// Returns the version of the level, an index into <see cref="Targets"/>. The more often the player has played all levels, the later
    /// the version, up to the last one.
    /// </summary>
    /// <param name="first">Version when the player plays the level for the first time.</param>
    /// <param name="step">Number of levels that use this place.</param>
    public int VersionAt(int first, int step, int pass) => first + step * Math.Min(pass, (Targets.Length - first - 1) / step);

    /// <summary>Height of the ground, which rises near its end.</summary>
    protected static float Rise(float z)
    {
        var t = Maths.Clamp01((z - FarEnd + 140) / 130);
        return 26 * t * t;
    }

    /// <summary>
    /// Returns 0 if a point's distance from the middle of the course is at most `from`. Beyond that, the result rises to 1 over the
    /// distance `over`.
    /// </summary>
    protected static float Beside(float x, float from, float over) => Maths.Clamp01((Math.Abs(x) - from) / over);

    /// <summary>Colour of the ground shortly before the target.</summary>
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

    /// <summary>
    /// Builds the scene. In the main edition, the random numbers are the same for each attempt, so that players learn where the rings are.
    /// </summary>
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
        // Add the component for steering first, because other components adapt to it.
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
        // Vehicles that miss a hanging target land on the ground. Let pieces of the ground fly up there.
        if (!IsOnGround)
            Furrow.Build(s, scenery, GroundColor);
        CloseGround.Build(s, scenery, Covers, land.IsDark, season?.Grass);
        // Leave out tyres from the things that fly up at a crash. From close up, they look like black lumps.
        var thrown = Array.FindAll(Thrown, static thing => thing != Heap.Tyres) is { Length: > 0 } bright ? bright : Thrown;
        Aftermath.Build(s, scenery, Punchline, thrown);
        HardStop.Build(s, scenery, GroundColor, thrown, LookNow.Rail, LookNow.RailLight, LookNow.Heart, PropKit.Wood[0]);
        if (CrashLanding.IsLast)
            s.Object("SlideMarks", scenery).Add<SlideMarks>();
        if (Daylight.IsNight && !land.IsDark)
            NightDecoration.Build(s, scenery, CourseEnd);
        var billboards = s.Object("Billboards");
        for (var i = 0; i < Billboards.Length; i++)
            Billboard.Put(s, billboards, i, Billboards[i], Math.Sign(Billboards[i].X) * 24);

        var goal = s.Object("Goal");
        if (Targets.Length > 0)
            AddGoal(s, goal);
        season?.Adorn(s, scenery, land, CourseEnd);
        season?.Colour(ground, scenery, goal);
        if (season == null)
            Frost?.Colour(scenery);

        // Add the flag that marks where a run ended. Until then it is hidden below the ground.
        var marker = s.Put("FlagMarker", Things.Flag(0), Paints.Airy, null, new Vector3(0, -20, 0));
        marker.Add<FlagMarker>();
        marker.Add<ClearView>();
        marker.Add<FlagInSight>();
        if (Levels.IsProduct)
            s.Object("CoinSight").Add<CoinShrinking>();
        if (TellsAim && AimNow is { Length: > 0 } aim)
            s.Object("Aim").Add<LevelAim>().key = aim;
        s.Object("View").Add<SetMoveCameraParametersPerLevel>().flyingAndLandingTargetRotationEuler = AirView;
    }

    /// <summary>Adds distance numbers on the ground. They stay readable when the player has chosen to see the scene mirrored.</summary>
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

    /// <summary>Adds solid hills around the ground. Vehicles that fly too far land on them.</summary>
    protected void AddHills(SceneBuilder s, SceneObject scenery, Func<Mesh> make)
    {
        var hills = s.Shared(name + Land.Season + " hills", make);
        s.Put("Hills", hills, Land.Surface, scenery).WithoutShadow().Add<MeshCollider>().Mesh = hills;
    }

    /// <summary>Distance at which the course ends, a little behind the target, in metres.</summary>
    protected virtual float CourseEnd => Targets[LevelVersion] + LengthBehindTarget;

    /// <summary>
    /// Places on both sides of the course, at regular distances. The first two are at <paramref name="from"/>, and the last two are near
    /// the end of the course.
    /// </summary>
    protected IEnumerable<(int Number, int Side, float Z)> SidesOfCourse(float from, float spacing)
    {
        for (var i = 0; from + i / 2 * spacing < CourseEnd; i++)
            yield return (i, i % 2 * 2 - 1, from + i / 2 * spacing);
    }

    protected static int LevelVersion => LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0;

    /// <summary>Adds the trigger below the ground that ends the run of a vehicle that falls off.</summary>
    /// <param name="lower">How much farther than usual a vehicle can fall, in metres.</param>
    internal static void AddWorldEnd(SceneBuilder s, float lower = 0)
    {
        var end = s.Object("WorldEnd").Add<BoxCollider>();
        end.Center = new Vector3(0, -50 - lower, 400);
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
