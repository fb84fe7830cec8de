using Tanks;

namespace GameContent;

/// <summary>
/// A motorway at night, with oncoming cars that swerve, a convoy of trucks, neon hoops that lead to the target, and a runway behind the
/// target.
/// </summary>
internal sealed class ConvoyCourse() : SlopeCourse("Convoy")
{
    private const float PieceLength = 40;
    private const float StillRoadZ = 6 * PieceLength;

    /// <summary>Dusk, with a last glow behind the town and all lamps lit.</summary>
    private static readonly Daylight Clear = Daylight.Neon with
    {
        Name = "motorway at night",
        Horizon = Color.Hex("EE5C9C"),
        Middle = Color.Hex("4336C8"),
        Top = Color.Hex("0C105C"),
        SunIntensity = 1.2f,
        Ambient = Color.Hex("6C70C0"),
        HazeStart = 260,
        HazeEnd = 1900,
    };

    public override float[] Targets { get; init; } = [500, 500, 565];

    public override Daylight Light => Clear;

    public override Islet Islet => new(
        Color.Hex("3A4160"),
        Palette.Pink,
        (SiteThings.Flats(1), new(-0.25f, 0, 0.66f), 0.03f),
        (SiteThings.Flats(2), new(0.2f, 0, 0.7f), 0.026f),
        (NightThings.Truck(0), new(0.1f, 0, -0.55f), 0.05f));

    protected override RampLine Line => base.Line with { Length = 120, Drop = 32 };

    protected override CourseLook RampLook => RampLooks.Neon;

    protected override string Aim => "aim_hoops";

    protected override Vector3[] Billboards { get; } = [new(-34, 0, 90), new(34, 0, 126)];

    protected override Landscape Land { get; } =
        new()
        {
            IsDark = true,
            Height = HeightAt,
            Paint = NightMeadow,
            Hills = NightMeadow,
            Shore = Color.Hex("4A4C9C"),
            Lakes = new Lakes(-60, 690, static _ => 42),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Verge.Posts, -150, LevelEnd)];

    private static Color NightMeadow(Vector3 at) => Color.Lerp(Landscape.Meadow(at), Color.Hex("1C5C9C"), 0.7f);

    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, 81) * 4 + 1) * Maths.Clamp01((Math.Abs(x) - 66) / 40) + Rise(z);

    protected override Backstop Backstop => Backstop.Rockets;

    protected override Punchline Punchline => Punchline.Owl;

    protected override RampFoot BelowRamp => new() { Large = [Things.Tyres(1), NightThings.Truck(1), NightThings.Truck(2)] };

    protected override Mesh[] BesideStart => [PileThings.RocketBox(0), Things.Barrel(2), PileThings.RocketBox(1)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Ring(s, "convoy", Land, scenery);
        Dressing.Wood(s, Name, Land, scenery, 500, 70);
        NightDecoration.AddStars(s, scenery);
        scenery.Add<ShadowDistanceActivator>();
        AddTown(s, scenery);
        AddLamps(s, scenery);
        foreach (var z in (ReadOnlySpan<float>)[-92, -50])
            BoostPad.Put(s, scenery, OnSlope(z), OnSlope(z + 6), deck: RampLookNow);
        AddRoads(s, scenery);
        if (Daylight.IsNight)
            NightThings.PutEdges(s, scenery, 9.2f, Targets[LevelVersion], Palette.Cyan);
        AddOncoming(s, scenery);
        AddTraffic(s, scenery);
        AddConvoy(s, scenery);
        AddTrailer(s, scenery, new Vector3(7, 0, 150));
        AddHoops(s, scenery);
        AddStairs(s, scenery);
        AddSky(s, scenery);
        NightDecoration.Build(s, scenery, Targets[LevelVersion] + 40);
        // The flames at the start are blue in this level and make a humming sound.
        var fire = s.Object("Fire", scenery).Add<BurningParticlesColorChanger>();
        fire.newStartColor = Palette.Cyan;
        fire.useNewBurningSound = true;
        fire.newBurningClip = ClipType.engineElectricLoop;
    }

    private void AddTown(SceneBuilder s, SceneObject scenery)
    {
        // Put no blocks of flats near the start, because a lake takes up that space.
        foreach (var (i, side, z) in SidesOfCourse(92, 46))
            NightDecoration.PutFlats(s, scenery, i, side, z);
        // A part of the town behind the target, which is only visible from close by.
        var quarter = s.Object("Quarter", scenery, new Vector3(0, 0, Targets[LevelVersion] + 100));
        for (var i = 0; i < 8; i++)
            s.Put(
                "Flats",
                SiteThings.Flats(i + 3),
                NightDecoration.Walls,
                quarter,
                new Vector3((i % 2 * 2 - 1) * 34, 0, i / 2 * 30),
                new Vector3(0, i % 2 == 0 ? 90 : -90, 0),
                1.3f
            );
        var near = quarter.Add<RenderDistanceController>();
        near.includeChilds = true;
        near.renderDistance = 300;
    }

    /// <summary>Rows of lights that run down both sides of the slope.</summary>
    private void AddLamps(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 8; i++)
        {
            var side = i % 2 * 2 - 1;
            var row = s.Object("Lamps", scenery).Add<LightsAnim>();
            row.lights = new SceneObject[4];
            for (var lamp = 0; lamp < row.lights.Length; lamp++)
                row.lights[lamp] = s.Put(
                    "Lamp",
                    Bulb,
                    NightThings.Neon(side < 0 ? Palette.Cyan : Palette.Pink),
                    row.Object,
                    OnSlope(-116 + i / 2 * 28 + lamp * 7) + new Vector3(side * 7.9f, 1.5f, 0)
                );
            row.interval = 0.12f;
            row.delay = 0.02f;
        }
    }

    private static Mesh Bulb =>
        ContentStore.Shared(
            "mesh running bulb",
            static () =>
                new MeshBuilder { Variation = 0 }
                    .Blob(Vector3.Zero, 0.65f, 0)
                    .Build("running bulb")
        );

    private void AddRoads(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (_, side, z) in SidesOfCourse(0, PieceLength * 2))
            AddRoad(side * 26, z);
        // The part of the road that stands still. It begins where the moving part ends.
        for (var z = StillRoadZ; z < Targets[LevelVersion]; z += PieceLength * 2)
            AddRoad(0, z);

        void AddRoad(float x, float z) =>
            s.Put("Road", NightThings.Road, Paints.Wet, scenery, new Vector3(x, -0.01f, z)).WithoutShadow().Transform.LocalScale =
                new Vector3(0.9f, 1, 2);
    }

    /// <summary>
    /// The road below the flight moves toward the player, together with its cars. It stops when the vehicle lands, and the trucks
    /// that waited beside the target drive away.
    /// </summary>
    private void AddOncoming(SceneBuilder s, SceneObject scenery)
    {
        var road = s.Object("Oncoming", scenery);
        var loop = road.Add<LevelLoop>();
        loop.parent = road.Transform;
        loop.moveDir = -Vector3.UnitZ;
        loop.speedMultiplier = 0.14f;
        loop.flipPosition = 3 * PieceLength;
        loop.stopOnHit = true;
        loop.animationOnHit_v2 = true;
        var waiting = s.Object("Waiting", scenery, new Vector3(-20.4f, 0.05f, Targets[LevelVersion] - 30));
        loop.trainParent = waiting.Transform;
        for (var i = 0; i < 6; i++)
            s.Put("Truck", NightThings.Truck(i), Paints.Gloss, waiting, new Vector3(0, 0, i * 15));
        CarShape[] shapes = [CarShapes.Pixie, CarShapes.Baron, CarShapes.Breeze, CarShapes.Brute];
        var smashing = new SmashEffects(s, scenery);
        for (var i = 0; i < 9; i++)
        {
            var piece = s.Put("Piece", NightThings.Road, Paints.Wet, road, new Vector3(0, 0, (i - 2) * PieceLength)).WithoutShadow();
            loop.parts.Add(piece.Transform);
            loop.partEnds.Add(s.Object("End", piece, new Vector3(0, 0, PieceLength)).Transform);
            var car = PutCar(s, piece, shapes[i % 4], new Vector3(-1.5f, 0.05f, 20));
            car.Transform.LocalEuler = new Vector3(0, 180, 0);
            car.AddBody(120);
            var swerve = car.Add<DrivingCar>();
            swerve.curvePos = Curve.EaseInOut(0, 0, 1, 1);
            swerve.curveRot = Curve.Lines((0, 0), (0.35f, 1), (0.7f, 1), (1, 0));
            LetFly(car, swerve, scenery);
            foreach (var z in (ReadOnlySpan<float>)[3, 33])
                AddLostCargo(s, piece, new Vector3(Chance.Range(-0.6f, 0.6f), 0, z), scenery, smashing);
        }
    }

    /// <summary>Crates that fell from a truck, so that vehicles that land between the cars also hit something.</summary>
    private static void AddLostCargo(SceneBuilder s, SceneObject road, Vector3 at, SceneObject scenery, SmashEffects smashing)
    {
        for (var i = -1; i <= 1; i++)
        {
            var crate = s.Put(
                "Cargo",
                Things.Crate,
                Paints.Matte,
                road,
                at + new Vector3(i * 1.5f, 0.6f, i * i * 1.4f),
                new Vector3(0, i * 25, 0),
                1.1f
            );
            crate.AddSolid(Vector3.One);
            crate.AddBody(10);
            var prop = crate.Add<KinematicRigid>();
            prop.unparent = true;
            prop.customParent = scenery.Transform;
            smashing.AddTo(prop, PropKit.Wood);
        }
    }

    /// <summary>Lets a car fly off the road when the player's vehicle hits it.</summary>
    private static void LetFly(SceneObject car, DrivingCar driver, SceneObject scenery)
    {
        var prop = car.Add<KinematicRigid>();
        prop.unparent = true;
        prop.customParent = scenery.Transform;
        prop.addCarVelocityMultiplier = 0.8f;
        prop.playSoundClips = PropSounds.Car;
        prop.playSoundForce = true;
        prop.TriggerEnteredEvent.Bind(driver, static d => EngineObject.Destroy(d));
        var push = car.Add<RigidbodyHelper>();
        push.addForceOnKinematicRigidRelease = true;
        push.minRandForce = new Vector3(-7, 7, 4);
        push.maxRandForce = new Vector3(7, 11, 10);
        push.minAngularVelocity = new Vector3(-5);
        push.maxAngularVelocity = new Vector3(5);
        var view = car.Add<ClearView>();
        view.near = 5.3f;
        view.room = 1.9f;
        view.middle = 0.8f;
    }

    private static SceneObject PutCar(SceneBuilder s, SceneObject parent, CarShape shape, Vector3 at)
    {
        var car = s.Put("Car", shape.Art.Whole, Paints.Gloss, parent, at);
        car.Get<MeshRenderer>()!.SharedMaterials = [Paints.Gloss, Paints.Glass];
        car.AddSolid(new Vector3(0, 0.8f, 0), new Vector3(shape.Width, 1.4f, shape.Length));
        // The lit lamps cover the unlit ones, which are slightly behind them.
        s.Put("HeadLamps", shape.Art.HeadLamps, Paints.HeadLamp, car, new Vector3(0, 0, 0.02f)).WithoutShadow();
        s.Put("TailLamps", shape.Art.TailLamps, Paints.TailLamp, car, new Vector3(0, 0, -0.02f)).WithoutShadow();
        NightThings.PutLightPool(s, car, shape.Length / 2 + 3.6f);
        return car;
    }

    /// <summary>Cars on the road on the left. They get faster and faster until something stops them.</summary>
    private static void AddTraffic(SceneBuilder s, SceneObject scenery)
    {
        CarShape[] shapes = [CarShapes.Breeze, CarShapes.Brute, CarShapes.Pixie, CarShapes.Baron];
        for (var i = 0; i < 5; i++)
        {
            var car = PutCar(s, scenery, shapes[i % 4], new Vector3(i % 2 == 0 ? -22 : -29, 0.1f, 10 + i * 18));
            car.Get<BoxCollider>()!.Material = VehicleMaterials.Ice;
            car.AddBody(1500);
            car.Add<TrafficCar>().worldAccelerationEndValue = new Vector3(0, 0, 90);
        }
        var block = s.Put("Block", SiteThings.Container(1), Paints.Matte, scenery, new Vector3(-26, 0, 236), new Vector3(0, 90, 0), 1.4f);
        block.AddSolid(new Vector3(0, 1.4f, 0), new Vector3(2.5f, 2.7f, 12));
        block.Add<TrafficCollisionTrigger>();
    }

    private static void AddConvoy(SceneBuilder s, SceneObject scenery)
    {
        var column = s.Object("Convoy", scenery, new Vector3(23, 0.05f, -30)).Add<ConvoyController>();
        for (var i = 0; i < 5; i++)
        {
            var place = s.Object("Place", column.Object);
            place.SetActive(false);
            s.Put("Truck", NightThings.Truck(i), Paints.Gloss, place);
            var clips = place.Add<ClipPlayer>();
            clips.AddClip(new AnimationClip("Drive", ClipWrap.Loop).Move("Truck", (0, default), (14, new Vector3(0, 0, 330))));
            column.animations.Add(clips);
            if (i == 0)
                s.Object("Anchor", place.Transform.Child(0).Object, new Vector3(0, 5.4f, 4)).Add<GOTarget>().key = "convoy";
        }
        // The blue light of the police escort stays above the first truck.
        var escort = s.Put("Escort", Bulb, NightThings.Neon(Palette.SteelBlue), scenery, default, default, 1.3f).Add<GOFollow>();
        escort.findByKey = true;
        escort.key = "convoy";
    }

    private static void AddTrailer(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var tractor = s.Put("Tractor", NightThings.Tractor, Paints.Gloss, scenery, at + new Vector3(0, 0, 7.4f));
        tractor.AddSolid(new Vector3(0, 1.7f, 0.4f), new Vector3(2.8f, 3, 5.6f));
        var drawn = tractor.AddBody(3000, kinematic: true);
        var trailer = s.Put("Trailer", NightThings.Bed, Paints.Gloss, tractor, new Vector3(0, 0, -7.4f));
        trailer.AddSolid(new Vector3(0, 1.3f, 0), new Vector3(2.9f, 0.4f, 8));
        trailer.AddBody(600, kinematic: true);
        var coupling = trailer.Add<CharacterJoint>();
        coupling.ConnectedBody = drawn;
        coupling.Anchor = new Vector3(0, 1.3f, 4.2f);
        var wheels = trailer.Add<Trailer>();
        foreach (var z in (ReadOnlySpan<float>)[-2.8f, -1.4f])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var holder = s.Object("Wheel", trailer, new Vector3(side * 1.2f, 0.75f, z));
                var wheel = holder.Add<WheelCollider>();
                wheel.Radius = 0.6f;
                wheel.SuspensionDistance = 0.3f;
                s.Object("Brake", holder);
                s.Put("Seen", NightThings.Wheel, Paints.Matte, holder);
                wheels.wheelToCopyRotation = wheel;
            }
        // Hide the truck when it would block the view, because many vehicles land near it.
        var view = tractor.Add<ClearView>();
        view.room = 5;
        view.middle = 1.5f;
        var physics = trailer.Add<TrailerPhysics>();
        physics.joint = coupling;
        var cargo = new List<KinematicRigid?>();
        for (var i = 0; i < 8; i++)
        {
            var barrel = s.Put(
                "Cargo",
                Things.Barrel(i),
                Paints.Matte,
                trailer,
                new Vector3(i % 2 * 1.3f - 0.65f, 2.1f, i / 2 * 1.7f - 2.6f),
                default,
                1.1f
            );
            barrel.AddSolid(new Vector3(0.8f, 1.1f, 0.8f));
            barrel.AddBody(10);
            var prop = barrel.Add<KinematicRigid>();
            prop.playSoundClips = PropSounds.Steel;
            cargo.Add(prop);
        }
        physics.relatedKinematics = [.. cargo];
    }

    /// <summary>Neon hoops that push vehicles on toward the target. They disappear when touched.</summary>
    private void AddHoops(SceneBuilder s, SceneObject scenery)
    {
        const float radius = 5;
        var lip = Line.Points()[^1].Y;
        Color[] colors = [Palette.Cyan, NightThings.Magenta, Palette.Yellow, Palette.Green];
        var flight = FlightStops.Begin(s, Targets[LevelVersion]);
        var fliesAlone = EditionSet.Divers.HasCurrent;
        var i = 0;
        var side = GiftSide;
        foreach (var z in flight.Places(Targets[LevelVersion]))
        {
            // Characters who fly alone keep their course and can't collect coins. For vehicles, the hoops hang so far to the side that
            // players have to steer to reach them.
            var stop = flight.AddStop(s, new Vector3(fliesAlone ? 0 : side * 6.8f, lip, z));
            for (var coin = 0; coin < 4 && !fliesAlone; coin++)
                AirCoins.Add(s, stop, new Vector3(0, 0, coin * 4), AirCoins.Reach, 20, coin);
            side = -side;
            var color = Levels.IsProduct ? NightThings.Amber : colors[i++ % colors.Length];
            var hoop = NightThings.PutGate(s, stop, radius, color);
            var inside = new Vector3(2 * radius - 2, 2 * radius, 1);
            hoop.AddZone(inside);
            hoop.Add<TriggerDisableObject>().selfDisabe = true;
            var pass = AirThrow.Put(s, stop, inside);
            pass.AddRing(s, hoop, color, radius);
            pass.AddRush(s, color, radius);
            AirRing.AddLift(s, pass, hoop);
        }
        flight.SetRingPay();
        Zone<TriggerVehicleRotation>(s, scenery, new Vector3(0, 18, 90), new Vector3(26, 36, 80));
        var haze = Zone<TriggerFog>(s, scenery, new Vector3(0, 14, 12), new Vector3(40, 40, 2));
        haze.fogAnimStartEnd = new Vector2(240, 1700);
        haze.fogAnimSpeed = 1;
    }

    /// <summary>An escalator into the underground, with a passenger on it.</summary>
    private static void AddStairs(SceneBuilder s, SceneObject scenery)
    {
        var stairs = s.Put("schodki", NightThings.Stairs, Paints.Matte, scenery, new Vector3(15, -1.4f, 46), new Vector3(0, 30, 0));
        stairs.AddSolid(new Vector3(0, 1.5f, 6), new Vector3(3, 3, 12));
        var move = stairs.Add<ObstacleMove>();
        move.animationTime = 5;
        move.intervalTime = 1;
        move.endPosTrans = s.Object("Up", scenery, new Vector3(15, 1.6f, 46)).Transform;
        var traveller = FigureArt
            .Put(s, "Traveller", Palette.Pink, new Vector3(18, 4.2f, 51), new Vector3(0, 210, 0), scenery)
            .Object.Parent!;
        traveller.Add<ParentToStairsControler>().raycastPoint = s.Object("Feet", traveller, new Vector3(0, 0.1f, 0)).Transform;
    }

    private static void AddSky(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 9; i++)
        {
            var rock = s.Put(
                "Meteor",
                NightThings.Meteor(i % 3),
                Paints.Matte,
                scenery,
                new Vector3((i % 2 * 2 - 1) * (17 + i * 3 % 11), 14 + i * 7 % 17, 30 + i * 19),
                default,
                1.2f + i % 3 * 0.5f
            );
            rock.Add<SphereCollider>().Radius = 1.2f;
            rock.AddBody(40).UseGravity = false;
            var tumble = rock.Add<Asteroida>();
            tumble.minTorque = -1.4f;
            tumble.maxTorque = 1.4f;
            tumble.playOnStart = i % 2 == 0;
        }
        var sky = s.Object("Sky", scenery).Add<BelowGauges>();
        var airship = s.Put("Airship", NightThings.Airship, Paints.Gloss, sky.Object, new Vector3(-70, 46, 210));
        airship.Add<MoveObject2D>().speed = 5;
        sky.floating = airship.Transform;
        sky.halfSize = new Vector2(9, 4);
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        NightThings.FrameTarget(s, target);
        var light = s.Object("Light", target, new Vector3(0, Bullseye.Middle, -9)).Add<Light>();
        light.Kind = LightKind.Point;
        light.Range = 34;
        light.Color = Color.Hex("FFE9C4");
        light.Intensity = 5;
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayHeaps(s, goal, StillRoadZ + 6);
        var runway = s.Put("Runway", NightThings.Runway, Paints.Wet, goal, new Vector3(0, 0, 14)).WithoutShadow();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var row = s.Object("Lamps", runway).Add<LightsAnim>();
            row.lights = new SceneObject[10];
            for (var i = 0; i < row.lights.Length; i++)
                row.lights[i] = s.Put(
                    "Lamp",
                    Bulb,
                    NightThings.Neon(Palette.Yellow),
                    row.Object,
                    new Vector3(side * 10.4f, 0.5f, 4 + i * 10)
                );
            row.interval = 0.09f;
            row.delay = 0.2f;
        }
        // Only vehicles that fly low touch this zone. Winners fly above it.
        Zone<LandingTrigger>(s, runway, new Vector3(0, 3.6f, 6), new Vector3(26, 5, 4));
        var magnet = Zone<TargetTriggerForce>(s, goal, new Vector3(0, Bullseye.Middle, -3), new Vector3(30, 26, 22));
        magnet.force = 0.12f;
    }
}
