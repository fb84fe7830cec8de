namespace GameContent;

/// <summary>
/// A place to jump: a ramp that ends at the origin's z, ground or water to come down on, and a target far out. The
/// target and what stands around it have a distance for each version of the level.
/// </summary>
internal abstract class Course(string name)
{
    public const float EarthGravity = -9.81f;

    /// <summary>To each side of the middle, without anything that stands.</summary>
    protected const float ClearWay = 17;

    /// <summary>Behind the target, as far as those are seen who hit it.</summary>
    private const float Outrun = 60;

    /// <summary>Metres of the way.</summary>
    private const float MostHeaps = 115;

    /// <summary>Metres between the heaps and a target's wall: who has come through them all meets the wall, too.</summary>
    private const float BeforeWallFree = 12;

    private const float LeastWallDepth = 12;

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

    private string AimNow => LevelSelectController.Instance!.MovingTarget ? "aim_moving" : Levels.IsLaterVisit ? "" : Aim;

    /// <summary>In another edition or season the same ramp has other colours.</summary>
    private CourseLook RampLookNow => ((SeasonNow?.Look ?? OtherLook) is { } other ? other with { Dress = RampLook.Dress } : RampLook).OfDeck;

    /// <summary>Look of the same place in another edition.</summary>
    public CourseLook? OtherLook { get; init; }

    /// <summary>Light of the same place in another edition.</summary>
    public Daylight? OtherLight { get; init; }

    /// <summary>All that makes the same place another one in another edition.</summary>
    public Season? OtherSeason { get; init; }

    protected Season? SeasonNow => Seasons.Now ?? OtherSeason;

    protected abstract Landscape Land { get; }

    /// <summary>The target reaches down to where vehicles come on their wheels, or fall into something before it. Otherwise it hangs behind a wall.</summary>
    protected virtual bool IsOnGround => false;

    /// <summary>What belongs here and is hit in place of a disc.</summary>
    protected virtual Landmark? Landmark => null;

    /// <summary>Metres before the target, as large as it is, in which time is slow.</summary>
    protected virtual float SlowWay => 14;

    /// <summary>Metres to each side that the target goes, as some do in the wind.</summary>
    protected virtual float TargetSwing => LevelSelectController.Instance is { MovingTarget: true } ? 7 : 0;

    protected virtual RampLine Line => new();

    /// <summary>From behind and a little aside: the target stays in the picture.</summary>
    protected virtual Vector3 AirView => CameraRig.AirView;

    /// <summary>Radians a second that the ramp's end gives the vehicle.</summary>
    protected virtual Vector3 LeapSpin => Vector3.Zero;

    /// <summary>What the ramp's end adds to an even leap, by the vehicle's kick; 0: its springs decide how it leaves.</summary>
    protected virtual float LeapRise => 0;

    /// <summary>Metres behind the ramp where the flight to the target begins, and its lowest rise there as a share of the speed.</summary>
    protected virtual (float From, float Flattest) TargetLeap => (4, 0.05f);

    /// <summary>Each engine upgrade is felt as speed when the ramp ends, and stays so from level to level.</summary>
    protected virtual bool IsFastByEngine => false;

    /// <summary>Metres a second ahead when the ramp ends: who is faster would fly over the target.</summary>
    protected virtual float MostSpeed => float.PositiveInfinity;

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

    /// <summary>Before that the place has something of its own in the air.</summary>
    protected virtual float GiftsFrom => 0;

    /// <summary>What lies about.</summary>
    protected virtual PropKit Props => PropKit.Yard;

    /// <summary>Before the target, from the first to the last.</summary>
    protected virtual Heap[] Heaps => PropField.OnTheWay;

    /// <summary>Behind the target, seen around whoever has hit it.</summary>
    protected virtual Heap[] HeapsBehind => PropField.OnTheWay;

    /// <summary>Of the stands, in turn.</summary>
    protected virtual Color[] Awnings => Stands.Cloths;

    /// <summary>Holds whoever comes short of the target.</summary>
    protected virtual Backstop Backstop => Backstop.Pads;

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

    /// <summary>What is heard before anything happens.</summary>
    protected virtual void AddAmbience(SceneBuilder s, SceneObject scenery) => Ambience.Meadow(s, scenery);

    /// <summary>Where billboards stand, on both sides of the way to the target.</summary>
    protected virtual Vector3[] Billboards => [];

    /// <summary>What goes with the target; its place is the group's origin, on the ground.</summary>
    protected abstract void BuildGoal(SceneBuilder s, SceneObject goal);

    /// <summary>Whoever comes again later finds other weather.</summary>
    public virtual Daylight LightOf(int version) => (OtherLight ?? OtherSeason?.Weather ?? Light).Later(version);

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

    public void Build(SceneBuilder s)
    {
        // Before all that suits itself to how vehicles are steered.
        if (Line.Reach > 0)
            s.Object("Steering").Add<SideSteering>().reach = Line.Reach;
        var (land, season) = (Land, SeasonNow);
        var ground = s.Object("Ground");
        ground.Tag = LevelLoop.GroundTag;
        ground.Add<MeshCollider>().Mesh = s.Shared(name + " solid ground", () => land.Solid(name));
        foreach (var piece in s.Shared(name + land.Season + " ground", () => land.Pieces(name).ToArray()))
            s.Put("Piece", piece, land.Surface, ground).WithoutShadow();
        foreach (var (cover, from, to) in Covers)
            cover.Lay(s, ground, from, to, isDark: land.IsDark);
        AddWorldEnd(s);
        AddRamp(s, land);
        var scenery = s.Object("Scenery");
        AddAmbience(s, scenery);
        Dress(s, scenery);
        BelowRamp?.Build(s, scenery, name, land.Height, Line.Width / 2);
        // A road stays whole.
        if (!IsOnGround)
            Furrow.Build(s, scenery, land);
        Underfoot.Build(s, scenery, Covers, land.IsDark, season?.Grass);
        Aftermath.Build(s, scenery, Punchline);
        HardStop.Build(s, scenery, LookNow.Rail, LookNow.RailLight, LookNow.Heart, PropKit.Wood[0]);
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

        // Waits out of sight until a run has ended.
        var marker = s.Put("FlagMarker", Things.Flag(0), Paints.Airy, null, new Vector3(0, -20, 0));
        marker.Add<FlagMarker>();
        marker.Add<ClearView>();
        if (Levels.IsHere && AimNow is { Length: > 0 } aim)
            s.Object("Aim").Add<LevelAim>().key = aim;
        s.Object("View").Add<SetMoveCameraParametersPerLevel>().flyingAndLandingTargetRotationEuler = AirView;
    }

    /// <summary>What grows and shrinks with it.</summary>
    protected virtual void DressTarget(SceneBuilder s, SceneObject target)
    {
    }

    private void AddGoal(SceneBuilder s, SceneObject goal)
    {
        BuildGoal(s, goal);
        var target = Bullseye.Build(s, LookNow, Landmark);
        target.Add<EnoughBoost>().middle = new Vector3(0, Bullseye.Middle, 0);
        target.Add<Overshoot>().hangs = !IsOnGround;
        if (Levels.IsHere)
        {
            var ploughing = target.Add<Ploughing>();
            (ploughing.front, ploughing.depth) = (Backstop.Back - WallDepth, WallDepth);
        }
        if (SpinOut.IsHere)
            target.Add<SpinOut>();
        AddPrize(s, target);
        AddStars(s, target);
        // A large disc takes more speed, so that what stands behind it is not flown over.
        var disc = target.Get<SceneTarget>()!;
        (disc.clampRigidVelocity, disc.clampVelocityFactor) = (true, new Vector3(1, 1, 1 / TargetScale(Targets[LevelVersion])));
        DressTarget(s, target);
        if (TargetSwing > 0)
            Sway(target, TargetSwing);
        target.Add<SlowMotionTimerTrigger>().newTimeScale = 0.15f;
        AddSlowMotion(s, target, new Vector3(0, Bullseye.Middle, 3 - SlowWay / 2), new Vector3(16, 16, SlowWay)).initMinTimeScale = 0.3f;
        s.Object("Versions").Add<LevelVersionController>().levelVersionObjects =
        [
            Versions(goal, static _ => Vector3.One),
            Versions(target, static z => new Vector3(TargetScale(z)), IsOnGround ? -Bullseye.Foot : 0),
            .. IsOnGround ? [] : new[] { Versions(AddWall(s, WallDepth, target.Get<Ploughing>()), static z => new Vector3(1, TargetScale(z), 1)) },
        ];
        AddExtremeSize(s, target);
        if (Gifts.Length == 0)
            return;
        // A driver who flies by himself is thrown as far as he needs: no ring throws him beyond that.
        if (EditionSet.Divers.HasCurrent)
            WashingLine.Hang(s, Line.Lip, Targets[LevelVersion]);
        else
            FlightWay.Build(s, Line.Lip, GiftsFrom, Targets[LevelVersion], GiftsNow);
    }

    /// <summary>From side to side: one has to look where it will be.</summary>
    private static void Sway(SceneObject target, float reach)
    {
        var wind = target.Add<Swaying>();
        (wind.way, wind.period, wind.phase) = (new Vector3(reach, 0, 0), reach * 0.85f, Chance.Value);
    }

    /// <summary>In extreme mode the target is smaller. Comes after the version has placed it.</summary>
    private void AddExtremeSize(SceneBuilder s, SceneObject target)
    {
        const float smaller = 0.6f;
        var sizes = s.Object("ExtremeSize").Add<TargetController>();
        (sizes.changeTargetOnGameLoop, sizes.changeTargetOnExtremeMode, sizes.target) = (false, true, target.Transform);
        var z = Targets[LevelVersion];
        foreach (var size in (ReadOnlySpan<float>)[1, smaller])
        {
            // Its foot stays where it is.
            var pose = s.Object("Pose", sizes.Object, new Vector3(0, Bullseye.Foot * TargetScale(z) * ((IsOnGround ? 0 : 1) - size), z)).Transform;
            pose.LocalScale = new Vector3(TargetScale(z) * size);
            sizes.targetSettings.Add(pose);
        }
    }

    private void AddRamp(SceneBuilder s, Landscape land)
    {
        var line = Line;
        var colours = RampLookNow;
        var ramp = new RampArt(line, land.Height, colours);
        var look = $"{name} {colours.Deck}";
        var track = s.Put("Ramp", s.Shared(look + " deck", () => ramp.Deck(look)), colours.DeckPaint);
        if (colours.Dress.IsBuilt)
        {
            s.Put("Legs", s.Shared(look + " legs", () => ramp.Legs(look)), colours.DeckPaint, track);
            s.Put("Gate", s.Shared(look + " gate", () => ramp.Gate(look)), colours.DeckPaint, track);
        }
        track.Add<MeshCollider>().Mesh = s.Shared(name + " solid", () => ramp.Solid(name));
        ramp.PutBeside(s, track);
        if (colours.Dress.HasFans)
            s.Put("Fans", s.Shared(look + " fans", () => ramp.Fans(look)), Paints.Crowd, track).WithoutShadow();
        var spray = s.Object("Spray", track).Add<WheelSpray>();
        spray.spray = DebrisLooks.WheelSpray(spray.Object, colours.Dress.Spray, colours.Dress.Glows);

        if (BeginsOnPad)
        {
            s.Object("Start", at: ramp.Start + new Vector3(0, 0.02f, 0)).Add<StartingPlayerLocation>();
            DressStart(s, track, ramp, look);
            if (line.Kick > 0)
                Catapult.Put(s, track, ramp, line.Width, line.Kick);
        }
        var points = line.Points();
        // So far apart that each is seen from behind the vehicle.
        for (var i = 0; i < RampCoins; i++)
            AirCoins.Add(s, track, points[^(line.Reach > 0 ? 4 + i * 4 : 16 + i * 5)] + new Vector3(-line.Reach * 0.7f, 1, 0), 2, 8, i);
        AddVolume<SetParametersTrigger>(s, BeginsOnPad ? ramp.Push : points[(int)(line.Pad / 1.5f) + 1]);
        AddVolume<ShowParticleTrigger>(s, points[^14]);
        AddRampEnd(s, points[^1]);
        SceneEffects.AddRampConfetti(s, points[^1], line.Width);
    }

    /// <summary>What stands where vehicles wait: the first that a player sees.</summary>
    /// <param name="look">Names the ramp's meshes.</param>
    protected virtual void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        s.Put("StartBox", s.Shared(look + " start", () => ramp.StartBox(look, BelowRamp is { } foot ? foot.ThingAt : Things.Tyres)), RampLookNow.DeckPaint, track);
        Starter.Put(s, track, ramp.StarterPlace);
    }

    /// <summary>What makes a drive a flight.</summary>
    protected virtual void AddRampEnd(SceneBuilder s, Vector3 lip)
    {
        var jump = AddVolume<JumpTrigger>(s, lip);
        // Nobody leaves a wide one beside it, and rolls on for ever.
        var end = jump.Get<BoxCollider>()!;
        end.Size = end.Size with { X = Math.Max(end.Size.X, Line.Width + 4) };
        jump.forcePlayerAngularVelocity = LeapSpin != Vector3.Zero;
        jump.playerAngularVelocity = LeapSpin;
        if (!Levels.IsHere)
        {
            var wind = jump.Object.Add<TailWind>();
            (wind.isOfEngine, wind.most) = (IsFastByEngine, MostSpeed);
            jump.OnTriggeredEvent.Bind(wind, static w => w.Blow());
        }
        jump.OnTriggeredEvent.Bind(PartyLooks.ConfettiCloud(s.Object("Confetti", at: lip + new Vector3(0, 5, 11), euler: new Vector3(-90, 0, 0))), static c => c.Play());
        if (LeapRise > 0)
        {
            var leap = jump.Object.Add<EvenLeap>();
            (leap.angle, leap.rise) = (Line.KickerAngle, LeapRise);
            jump.OnTriggeredEvent.Bind(leap, static l => l.Leap());
        }
        if (Levels.IsHere)
        {
            var leap = jump.Object.Add<SteepLeap>();
            (leap.from, leap.flattest) = TargetLeap;
            jump.OnTriggeredEvent.Bind(leap, static l => l.Leap());
        }
        // The kick comes once a frame. It is over before there are more of them, or they would make the leap uneven.
        var slow = AddSlowMotion(s, null, lip + (LeapRise > 0 ? new Vector3(0, 6, 15) : new Vector3(0, 4, 8)), new Vector3(20, 20, 2));
        slow.useSlowMotionWithDuration = true;
        slow.initMinTimeScale = 0.4f;
        slow.slowMotionDuration = 0.4f;
    }

    /// <summary>The numbers can be read in the mirrored view, too.</summary>
    protected static SceneObject PutDistances(SceneBuilder s, SceneObject scenery, Mesh numbers, Vector3 at = default, Material? paint = null)
    {
        var signs = s.Put("Distances", numbers, paint ?? Paints.Matte, scenery, at).WithoutShadow();
        signs.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [signs.Transform];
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

    /// <summary>For what stands before the wall. Its z is seen from a target without one.</summary>
    protected SceneObject BeforeWall(SceneBuilder s, SceneObject goal) => s.Object("BeforeWall", goal, new Vector3(0, 0, -WallDepth));

    /// <summary>Heaps before the target, where those come down who nearly reach it, and a few things where weaker vehicles do.</summary>
    /// <param name="free">From there on nothing else stands in the way.</param>
    /// <param name="to">Seen from the target; 0: up to its wall.</param>
    protected void LayHeaps(SceneBuilder s, SceneObject goal, float free, float to = 0)
    {
        to = to == 0 ? Backstop.Back - WallDepth - BeforeWallFree : to;
        free -= Targets[LevelVersion];
        var from = Math.Max(free, to - MostHeaps);
        var heaps = SeasonNow?.Heaps(Heaps) ?? Heaps;
        PropField.Lay(s, goal, from, to, heaps, Props);
        PropField.Scatter(s, goal, free, from, heaps, Props);
    }

    /// <summary>Stands on the left, from there to the target: a crash is seen from the right, against them.</summary>
    /// <param name="to">Seen from the target, as where they end.</param>
    protected void SeatOnlookers(SceneBuilder s, SceneObject goal, float from, float to = -Stands.Length / 2)
    {
        const float pitch = Stands.Length + 3;
        var number = 0;
        for (var z = from + Stands.Length / 2 - Targets[LevelVersion]; z + Stands.Length / 2 < to; z += pitch)
            Stands.Put(s, goal, new Vector3(-ClearWay - 2, 0, z), -90, number++, isClosed: true, cloths: Awnings);
    }

    protected static int LevelVersion => LevelSelectController.Instance?.CurrentSelectedLevel.levelVersion ?? 0;

    /// <summary>Whoever flies into it by himself, without a vehicle, leaves them where he hit.</summary>
    private static void AddStars(SceneBuilder s, SceneObject target)
    {
        var hit = target.Add<VillainTrigger>();
        hit.hitTarget = s.Object("Hit", target, new Vector3(0, Bullseye.Middle, -1)).Transform;
        hit.hitParticles = [ContentStore.Load<SceneObject>(VillainArt.Hit)!];
    }

    /// <summary>A hit pays more than any crash before it: about what the long way there would.</summary>
    private void AddPrize(SceneBuilder s, SceneObject target)
    {
        // On a long way each target is a smaller part of it.
        var worth = (int)(Targets[LevelVersion] * (Levels.IsHere ? 1.2f : 3));
        var points = s.Object("Prize", target, new Vector3(0, Bullseye.Middle, 0)).Add<CoinsTriggerAdd>();
        points.pointsToAdd = new PointsRange(worth, worth);
        target.Get<SceneTarget>()!.OnHitEvent.Bind(points, static p => p.AddPoints(p.Transform.Position));
        BullseyeHeart.Put(s, target, worth * 3 / 5);
    }

    /// <summary>Between the front of the wall and what holds it: longer flights differ by more metres.</summary>
    protected float WallDepth => Maths.Clamp(Targets[LevelVersion] * 0.055f, LeastWallDepth, 26);

    /// <summary>From the ground to the target's foot, so that only a jump reaches it.</summary>
    private SceneObject AddWall(SceneBuilder s, float depth, Ploughing? ground)
    {
        var size = TargetScale(Targets[LevelVersion]);
        var wall = s.Object("Backstop");
        var yielding = wall.Add<YieldingWall>();
        (yielding.front, yielding.back, yielding.fast) = (Backstop.Back - depth, Backstop.Back, FlightWay.SpeedTo(Targets[LevelVersion]));
        (yielding.sound, yielding.toss, yielding.ground) = (Backstop.Sound, Backstop.Toss, ground);
        // The wall is as high as the target is large; what it is made of keeps its size.
        var place = s.Object("Face", wall, scale: new Vector3(1, 1 / size, 1));
        yielding.face = Backstop.Build(s, place, LookNow, yielding.front, Bullseye.Foot * size);
        yielding.face.front = yielding.front;
        if (Backstop.Last is { } last)
        {
            var below = Backstop.Back - 1 - last.Thing.Size.Z;
            yielding.last = last.Build(s, s.Object("Last", wall, scale: new Vector3(1, 1 / size, 1)), LookNow, below, Bullseye.Reach * size);
            yielding.last.front = below;
        }
        // A driver who flies by himself comes down behind all that, and is to see what ends his flight.
        if (EditionSet.Divers.HasCurrent)
            s.Put("Pads", Signs.PadWall(Backstop.Width, Bullseye.Foot, LookNow), LookNow.Paint, wall, new Vector3(0, 0, Backstop.Back));
        var blow = s.Object("Blow", wall).Add<SlowMotionTrigger>();
        (blow.useSlowMotionWithDuration, blow.slowMotionDuration, blow.initMinTimeScale) = (true, 0.3f, 0.25f);
        yielding.blow = blow;
        const float height = Bullseye.Foot - 0.5f;
        wall.AddSolid(new Vector3(0, Bullseye.Reach / 2, Backstop.Back), new Vector3(2 * ClearWay, Bullseye.Reach, 2));
        wall.AddZone(new Vector3(0, height / 2, Backstop.Back - depth / 2), new Vector3(2 * ClearWay, height, depth));
        return wall;
    }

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

    /// <summary>Long jumps differ more: their targets are larger.</summary>
    protected static float TargetScale(float distance) => Maths.Clamp(distance / 165, 1, 1.7f);

    private LevelVersionController.LevelVersionObject Versions(SceneObject moved, Func<float, Vector3> scale, float height = 0) => new()
    {
        gObject = moved,
        versionPositions = [.. Targets.Select(z => new Vector3(0, height * TargetScale(z), z))],
        versionLocalScale = [.. Targets.Select(scale)],
        versionEulerRotation = [.. Targets.Select(static _ => Vector3.Zero)],
        versionActiveSelf = [.. Targets.Select(static _ => true)],
    };
}
