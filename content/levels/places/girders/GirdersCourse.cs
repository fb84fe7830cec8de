namespace GameContent;

/// <summary>
/// A building site on a golden afternoon, with hammers over the slope, an unfinished house to fly through, lifts and presses beside
/// the course, and breakable things behind the target.
/// </summary>
internal sealed class GirdersCourse() : SlopeCourse("Girders")
{
    private const float HouseZ = 74;

    /// <summary>Distance from the middle of the course to a machine, in metres.</summary>
    private const float MachineDistance = 18;

    /// <summary>Reward for flying through the house, in coins.</summary>
    private const int HouseCoins = 200;

    private static readonly Color Dust = Color.Hex("D9B27C");

    public override float[] Targets { get; init; } = [475, 731, 735];

    public override Daylight Light => Daylight.ClearAfternoon;

    public override Islet Islet => new(
        Dust,
        Palette.ConeOrange,
        (SiteParts.House(2, 4), new(0, 0, 0.6f), 0.034f),
        (SiteParts.Girder(1), new(0, 0.37f, 0.35f), 0.034f),
        (SiteParts.Girder(2), new(0, 0.61f, 0.35f), 0.034f),
        (SiteThings.Digger, new(0.2f, 0, -0.6f), 0.06f),
        (SiteThings.Barrier, new(-0.2f, 0, -0.66f), 0.1f));

    protected override RampLine Line => base.Line with { Length = 120, Drop = 32 };

    protected override CourseLook RampLook => RampLooks.Girders;

    protected override string Aim => "aim_house";

    /// <summary>Two rings on each side, one behind the other. With more rings on a side, players could not tell them apart.</summary>
    protected override Gift[] Gifts { get; } =
    [
        new()
        {
            Rings =
            [
                new(6, 0, Gift.GroupStrength),
                new(6, 0.48f, Gift.GroupStrength),
                new(-6, 2, Gift.GroupStrength),
                new(-6, 2.48f, Gift.GroupStrength),
            ],
        },
    ];

    protected override float GiftsFrom => HouseZ + 34;

    protected override Vector3[] Billboards { get; } = [new(-33, 0, 130), new(33, 0, 146)];

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Lakes = new Lakes(-60, 690, Lakes.BeforeTown),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Site.Yard, -150, 0), (Site.Street, 0, LevelEnd)];

    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, 71) * 4 + 1) * Maths.Clamp01((Math.Abs(x) - 62) / 40) + Rise(z);

    /// <summary>Colour of the ground: sand on the course and meadows beside it.</summary>
    private static Color Ground(Vector3 at) =>
        at.Z > 0 && Math.Abs(at.X) < 24 + 9 * Relief.At(at.X * 0.03f, at.Z * 0.03f, 9)
            ? Relief.At(at.X * 0.05f, at.Z * 0.05f, 7) > 0.1f
                ? Dust
                : Color.Lerp(Dust, Palette.Wood, 0.1f)
            : Landscape.Meadow(at);

    protected override Color[] Awnings { get; } = [Palette.Yellow, Palette.ConeOrange];

    protected override Backstop Backstop => Backstop.Net;

    protected override RampFoot BelowRamp => RampFoot.Site;

    protected override Mesh[] BesideStart => [Things.Barrel(1), Things.Cone, Things.Barrel(0)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Ring(s, "girders", Land, scenery);
        Dressing.Wood(s, Name, Land, scenery, 500, 66);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        PutDistances(s, scenery, Signs.Distances("girders", 50, 250, 50, 2 * CourseHalfWidth - 2));
        AddYard(s, scenery);
        AddSlope(s, scenery);
        AddBoards(s, scenery);
        AddHouse(s, scenery);
        AddHuts(s, scenery);
        AddMachines(s, scenery);
        AddCraneLoad(s, scenery);
        AddCrates(s, scenery);
        AddCones(s, scenery);
    }

    private void AddYard(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (i, side, z) in SidesOfCourse(14, 30))
        {
            var sideways = side * (46 + i % 3 * 5);
            if (Land.Lakes!.IsDry(sideways, z))
                s.Put(
                    "Flats",
                    SiteThings.Flats(i, broken: i % 3 == 0),
                    FlatsWall.Paint,
                    scenery,
                    new Vector3(sideways, -0.6f, z),
                    new Vector3(0, side * -90, 0)
                );
            s.Put("Container", SiteThings.Container(i), Paints.Matte, scenery, new Vector3(side * 27, 0, z + 9), new Vector3(0, i * 23, 0))
                .AddSolid(new Vector3(0, 1.4f, 0), new Vector3(2.5f, 2.7f, 6.2f));
            s.Put(
                "Rubble",
                SiteThings.Rubble(i % 3),
                Paints.Matte,
                scenery,
                new Vector3(side * 31, 0, z - 5),
                new Vector3(0, i * 50, 0),
                1.4f
            );
        }
        // The digger stands in another place each time the player has finished all levels and starts again.
        var digger = s.Object("Digger", scenery);
        // Shake a separate object, because the shaking would reset the digger's own rotation.
        s.Put("Seen", SiteThings.Digger, Paints.Matte, digger).Add<ShakeAnimation>().angleNoiseFactor = 1.6f;
        var places = s.Object("DiggerPlaces", scenery).Add<TargetController>();
        places.target = digger.Transform;
        places.targetSettings =
        [
            s.Object("First", places.Object, new Vector3(-21, 0, 36), new Vector3(0, 60, 0)).Transform,
            s.Object("Second", places.Object, new Vector3(21, 0, 112), new Vector3(0, -70, 0)).Transform,
        ];
    }

    private void AddSlope(SceneBuilder s, SceneObject scenery)
    {
        var gate = OnSlope(-114);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            s.Put("Post", SiteParts.Post, Paints.Matte, scenery, gate + new Vector3(side * 7.9f, 0, 0));
            var arm = s.Put(
                    "Arm",
                    SiteParts.Arm,
                    Paints.Matte,
                    scenery,
                    gate + new Vector3(side * 7.9f, 0.7f, 0),
                    new Vector3(0, side > 0 ? 180 : 0, 0)
                )
                .Add<SetRotation>();
            arm.targetLocalRotationEuler = new Vector3(0, side > 0 ? 180 : 0, 78);
            arm.speed = 90;
            arm.enableOnGameplayStart = true;
            var door = s.Put("Door", SiteParts.Panel(side + 1), Paints.Matte, scenery, OnSlope(-104) + new Vector3(side * 3.8f, 0, 0))
                .Add<TranslateScript>();
            door.translateVector = new Vector3(side * 8.6f, 0, 0);
            door.translateOnGameplay = true;
            door.speed = 0.8f;
            // Make the door low, so that it doesn't block the camera's view at the start of the run.
            door.Transform.LocalScale = new Vector3(1, 0.14f, 1);
            for (var i = 0; i < 3; i++)
            {
                var z = -36 + i * 8f;
                var wing = s.Put(
                        "Wing",
                        SiteParts.Panel(i),
                        Paints.Matte,
                        scenery,
                        OnSlope(z) + new Vector3(side * 10.4f, 0, 0),
                        new Vector3(0, 90, 0),
                        0.7f
                    )
                    .Add<HingeRotate>();
                wing.tiltSpeed = 3;
                wing.MaxTiltAngle = 30;
                wing.MinTiltAngle = 30;
            }
        }
        // The gantries rise when the run begins. Until then they are hidden below the slope and don't block the view of it.
        var lift = new Vector3(0, 15, 0);
        foreach (var z in (ReadOnlySpan<float>)[-79, -66])
        {
            var gantry = s.Put("Gantry", SiteParts.Gantry, Paints.Matte, scenery, OnSlope(z) - lift);
            gantry.Add<HiddenAfterJump>();
            var rise = gantry.Add<TranslateScript>();
            rise.translateVector = lift;
            rise.translateOnGameplay = true;
            rise.speed = 1.4f;
            var hammer = s.Put("Hammer", SiteParts.Hammer, Paints.Gloss, gantry, new Vector3(0, 14.6f, 0)).Add<Obstacle>();
            hammer.moveType = Obstacle.MoveType.swing;
            hammer.swingAngle = 42;
        }
        AddTrap(s, scenery, -60);
        foreach (var z in (ReadOnlySpan<float>)[-96, -54])
            BoostPad.Put(s, scenery, OnSlope(z), OnSlope(z + 6), deck: RampLookNow);
    }

    /// <summary>A trap that snaps shut behind the vehicle.</summary>
    private void AddTrap(SceneBuilder s, SceneObject scenery, float z)
    {
        var trap = s.Object("Trap", scenery, OnSlope(z), new Vector3(SlopeAt(z), 0, 0));
        var snap = new AnimationClip("Anim");
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var name = side < 0 ? "Left" : "Right";
            var turn = side > 0 ? 0 : 180f;
            s.Put(name, SiteParts.Jaw, Paints.Matte, trap, new Vector3(side * 5.4f, 0, 0), new Vector3(0, turn, 0));
            snap.Turn(
                name,
                (0, new Vector3(0, turn, 0)),
                (0.12f, new Vector3(0, turn, 112)),
                (0.2f, new Vector3(0, turn, 98)),
                (1.4f, new Vector3(0, turn, 100)),
                (2, new Vector3(0, turn, 0))
            );
        }
        var clips = trap.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(snap);
        trap.AddZone(new Vector3(0, 2, 1), new Vector3(15, 5, 1));
        trap.Add<TrapAnim>();
    }

    /// <summary>Thin wooden boards in the air. They don't destroy vehicles, but they break other things that they fall on.</summary>
    private void AddBoards(SceneBuilder s, SceneObject scenery)
    {
        Zone<UndestroyTrigger>(s, scenery, new Vector3(0, 14, 33), new Vector3(26, 30, 24));
        var lift = new Vector3(0, 24, 0);
        var boards = s.Object("Boards", scenery, -lift);
        // The boards rise during take-off, when the camera looks back. Any earlier, they would hide the target.
        var rise = boards.Add<TranslateScript>();
        rise.translateVector = lift;
        rise.speed = 6;
        rise.Enabled = false;
        Zone<ColliderTriggerEvent>(s, scenery, OnSlope(0) + new Vector3(0, 2, 5), new Vector3(24, 12, 2))
            .TriggerEnteredEvent.Bind(rise, static r => r.Enabled = true);
        // Hide the wooden boards when the camera is close, because it flies through them before the vehicle does.
        boards.Add<ClearView>().near = 15;
        for (var i = 0; i < 20; i++)
        {
            var board = s.Put("Board", SiteParts.Board(i), Paints.Matte, boards, new Vector3((i % 4 - 1.5f) * 3, 10 + i / 4 * 2, 30));
            board.AddSolid(new Vector3(2.9f, 1.9f, 0.22f));
            board.AddBody(6);
            var prop = board.Add<KinematicRigid>();
            prop.addCarVelocityMultiplier = 0.24f;
            prop.addAffectOnKinematicRigidOnCollision = true;
            prop.ignoreCollisionsWithCar = true;
            var push = board.Add<RigidbodyHelper>();
            push.addForceOnKinematicRigidRelease = true;
            push.minRandForce = new Vector3(-7, -9, -4);
            push.maxRandForce = new Vector3(7, 0, 4);
            push.minAngularVelocity = new Vector3(-6);
            push.maxAngularVelocity = new Vector3(6);
        }
    }

    /// <summary>A house to fly through. Each storey shows its rooms when a vehicle flies in.</summary>
    private static void AddHouse(SceneBuilder s, SceneObject scenery)
    {
        const int storeys = 2;
        const float foot = 11;
        // The passage is so wide that neither a vehicle steered fully to the side nor its camera flies through the walls.
        const float halfPassage = 18.5f;
        const float width = 2 * halfPassage + 11;
        var house = s.Put("House", SiteParts.House(storeys, foot, halfPassage), Paints.Matte, scenery, new Vector3(0, 0, HouseZ));
        var girders = s.Object("Girders", house);
        // Add only one girder, in front of the top of the house. More would cross the vehicle and the target on the screen.
        s.Put("Girder", SiteParts.Girder(storeys), Paints.Matte, girders, new Vector3(0, foot + storeys * 7, -7.3f)).Transform.LocalScale =
            new Vector3((width + 2) / SiteParts.GirderLength, 1, 1);
        // Hide the girder near the camera, so that the target stays visible during the flight through the house.
        girders.Add<ClearView>().near = 20;
        var insides = s.Object("Insides", scenery).Add<BuildingsInsideBuffer>();
        insides.insidesBuffer = [new(), new()];
        for (var type = 0; type < 2; type++)
        {
            var rooms = new Transform?[2];
            for (var i = 0; i < rooms.Length; i++)
            {
                rooms[i] = s.Put("Inside", SiteParts.Inside(type + i, halfPassage), Paints.Matte, insides.Object).Transform;
                rooms[i]!.Object.SetActive(false);
            }
            insides.insidesBuffer[type].insideTemplateTrans = rooms;
        }
        var slow = Zone<SlowMotionTrigger>(s, house, new Vector3(0, foot + storeys * 3.5f, -8), new Vector3(width, storeys * 7, 4));
        slow.useSlowMotionWithDuration = true;
        slow.slowMotionDuration = 0.8f;
        slow.initMinTimeScale = 0.4f;
        // The zone spans the whole house, so that every flight through it pays.
        var pay = Zone<CoinsTriggerAdd>(s, house, new Vector3(0, foot + storeys * 3.5f, 0), new Vector3(width, storeys * 7, 2));
        pay.pointsToAdd = new PointsRange(HouseCoins, HouseCoins);
        pay.Collected += static () => Search.First<SpeedGain>()?.ShowWord("great");
        for (var storey = 0; storey < storeys; storey++)
        {
            var floor = s.Object("Storey", house, new Vector3(0, foot + storey * 7 + 3.5f, 0));
            // Show the rooms on the left and on the right shortly before the vehicle reaches the house. Inside the house, the player can't
            // see both sides any more.
            floor.AddZone(new Vector3(0, 0, -6), new Vector3(width, 5.6f, 25));
            floor.Add<BuildingFloorsController>().myBuildingType = storey % 2;
        }
    }

    /// <summary>Huts and walls that collapse when something falls on them.</summary>
    private static void AddHuts(SceneBuilder s, SceneObject scenery)
    {
        RoomController? last = null;
        for (var i = 0; i < 4; i++)
        {
            var hut = s.Object("Hut", scenery, new Vector3((i % 2 * 2 - 1) * 6.5f, 0, 42 + i / 2 * 7));
            var walls = s.Object("Walls", hut);
            for (var wall = 0; wall < 4; wall++)
            {
                var (sin, cos) = MathF.SinCos(wall * MathF.PI / 2);
                AddLoose(
                    s,
                    walls,
                    SiteParts.HutWall(i),
                    new Vector3(sin * 2.4f, 1.55f, cos * 2.4f),
                    new Vector3(0, wall * 90, 0),
                    new Vector3(4.6f, 3, 0.2f),
                    20
                );
            }
            hut.AddZone(new Vector3(0, 2.6f, 0), new Vector3(5.4f, 5.2f, 5.4f));
            var room = hut.Add<RoomController>();
            room.wallParent = walls.Transform;
            var crew = s.Put("Dust", SiteThings.Rubble(i), Paints.Matte, hut);
            crew.SetActive(false);
            room.enableObjects = [crew];
            if (last != null)
                room.disableRooms = [last];
            last = room;
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wall = s.Object("Wall", scenery, new Vector3(side * 13.5f, 0, 47));
            var whole = s.Object("Whole", wall);
            var pieces = s.Object("Pieces", wall);
            for (var i = 0; i < 12; i++)
            {
                var at = new Vector3((i % 4 - 1.5f) * 1.95f, 0.5f + i / 4, 0);
                s.Put("Brick", SiteParts.Brick(i), Paints.Matte, whole, at);
                AddLoose(s, pieces, SiteParts.Brick(i), at, default, new Vector3(1.9f, 0.95f, 1), 12);
            }
            wall.AddZone(new Vector3(0, 2.5f, 0), new Vector3(8.4f, 5, 3));
            var breaks = wall.Add<WallController>();
            breaks.noShutterParent = whole;
            breaks.shutterParent = pieces;
            breaks.addVehicleVelocity = true;
            breaks.velocityFactorMinMax = new Vector2(0.1f, 0.3f);
        }
    }

    private static SceneObject AddLoose(SceneBuilder s, SceneObject parent, Mesh mesh, Vector3 at, Vector3 euler, Vector3 size, float mass)
    {
        var piece = s.Put("Piece", mesh, Paints.Matte, parent, at, euler);
        piece.AddSolid(size);
        piece.AddBody(mass, kinematic: true);
        return piece;
    }

    /// <summary>
    /// Adds two lifts with spikes and two presses. They stand beside the course, farther out than any ring, so that no ring hides them from
    /// players.
    /// </summary>
    private static void AddMachines(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (side, z) in (ReadOnlySpan<(int, float)>)[(1, 214), (-1, 236)])
        {
            var shaft = s.Put("Shaft", SiteParts.Shaft, Paints.Matte, scenery, new Vector3(side * MachineDistance, 0, z));
            var lift = s.Put("Lift", SiteParts.SpikePlate, Paints.Gloss, shaft).Add<ObstacleMove>();
            // A vehicle that is caught on the lift's spikes rides up and down once.
            lift.animationTime = 0.9f;
            lift.intervalTime = 0.5f;
            lift.endPosTrans = s.Object("Top", shaft, new Vector3(0, 7.4f, 0)).Transform;
            var spikes = Zone<SpikesTrigger>(s, lift.Object, new Vector3(0, 1.4f, 0), new Vector3(6, 1.8f, 6));
            spikes.clipsOnTrigger = [ClipType.spikesHit];
            // End the run even if a part of the vehicle leaves the spikes while the lift moves.
            spikes.forceEnd = true;
            var press = s.Put("Press", SiteParts.Press, Paints.Gloss, scenery, new Vector3(-side * MachineDistance, 6, z));
            var fall = press.Add<ObstacleMove>();
            press.Add<ClearView>().near = 9;
            fall.animationTime = 0.9f;
            fall.intervalTime = 0.7f;
            fall.curve = Curve.Lines((0, 0), (0.6f, 0.1f), (1, 1));
            fall.endPosTrans = s.Object("Bottom", scenery, new Vector3(-side * MachineDistance, 0.2f, z)).Transform;
            Zone<DestroyTrigger>(s, press, new Vector3(0, 0.8f, 0), new Vector3(6, 2.2f, 6));
        }
        // Upright boards that rise into the air and come down again.
        var lanes = s.Object("Lanes", scenery, new Vector3(0, 0, 57));
        lanes.Add<LanesAnim>();
        for (var i = 0; i < 6; i++)
        {
            // The boards lean a little, so that they fall over when nothing holds them.
            var lane = s.Object("Lane", lanes, new Vector3((i - 2.5f) * 3.6f, 0.1f, i % 2 * 4), new Vector3(12, 0, 0));
            s.Put("Arm", SiteParts.Board(i), Paints.Matte, lane, new Vector3(0, 1, 0)).AddSolid(new Vector3(2.9f, 1.9f, 0.22f));
            lane.AddZone(new Vector3(0, 1, 0), new Vector3(3, 2, 0.6f));
            lane.AddBody(10, kinematic: true);
            var clips = lane.Add<ClipPlayer>();
            clips.PlayAutomatically = false;
            clips.AddClip(
                new AnimationClip("Anim").Move(
                    "Arm",
                    (0, new Vector3(0, 1, 0)),
                    (0.5f, new Vector3(0, 4, 0)),
                    (1.4f, new Vector3(0, 4, 0)),
                    (1.8f, new Vector3(0, 1, 0))
                )
            );
            lane.Add<LaneAnim>().waveID = i;
        }
    }

    /// <summary>
    /// Adds heaps of crates and signs. A heap is a single mesh until the vehicle comes near. Signs that have been knocked over are missing
    /// in all later runs.
    /// </summary>
    private static void AddCrates(SceneBuilder s, SceneObject scenery)
    {
        foreach (var x in (ReadOnlySpan<float>)[-1.6f, 1.6f])
        {
            var heap = s.Object("Heap", scenery, new Vector3(x, 0, 150));
            var whole = s.Put("Whole", s.Shared("mesh crate heap", static () =>
            {
                var mesh = new MeshBuilder(658) { Variation = 0 };
                for (var i = 0; i < 8; i++)
                    mesh.Push().Move(CrateAt(i)).Scale(1.3f).Add(Things.Crate).Pop();
                return mesh.Build("crate heap");
            }), Paints.Matte, heap);
            var pieces = s.Object("Pieces", heap);
            for (var i = 0; i < 8; i++)
            {
                var crate = s.Put("Crate", Things.Crate, Paints.Matte, pieces, CrateAt(i), default, 1.3f);
                crate.AddSolid(Vector3.One);
                crate.AddBody(8);
                crate.Add<KinematicRigid>();
            }
            pieces.Add<ClearView>().bySize = true;
            var near = heap.Add<ShutterObjectHelper>();
            near.simpleObject = whole;
            near.shutterObject = pieces;

            var sign = s.Put("Sign" + (x < 0 ? "Left" : "Right"), SiteParts.Board(1), Paints.Matte, scenery, new Vector3(x * 2.4f, 1, 147));
            sign.AddSolid(new Vector3(2.9f, 1.9f, 0.22f));
            sign.AddBody(6);
            sign.Add<KinematicRigid>();
            var memory = sign.Add<GameElementHelper>();
            memory.useOnKinemateRigid = true;
            memory.useAllParentsName = true;
        }

        static Vector3 CrateAt(int i) => new((i % 2 - 0.5f) * 1.32f, 0.65f + i / 4 * 1.3f, (i / 2 % 2 - 0.5f) * 1.32f);
    }

    /// <summary>Cones on the slope. They are removed for wide vehicles.</summary>
    private void AddCones(SceneBuilder s, SceneObject scenery)
    {
        var cones = s.Object("Cones", scenery);
        for (var i = 0; i < 12; i++)
        {
            var cone = s.Put(
                "Cone",
                Things.Cone,
                Paints.Matte,
                cones,
                OnSlope(-34 + i / 2 * 4) + new Vector3((i % 2 * 2 - 1) * 4.6f, 0, 0),
                default,
                1.4f
            );
            cone.AddSolid(new Vector3(0, 0.4f, 0), new Vector3(0.5f, 0.8f, 0.5f));
            cone.AddBody(4);
            cone.Add<KinematicRigid>().playSoundClips = PropSounds.Rubber;
        }
        cones.Add<DisableOnWideVehicles>();
    }

    /// <summary>
    /// A crane load that drops when the vehicle passes. It hangs farther to the side than vehicles and their camera can be steered.
    /// </summary>
    private static void AddCraneLoad(SceneBuilder s, SceneObject scenery)
    {
        // Place the crane so that its arm doesn't cover the target when seen from the start.
        s.Put("Crane", SiteThings.Crane, Paints.Matte, scenery, new Vector3(36, 0, 92), new Vector3(0, 180, 0));
        // Most vehicles have passed before the load comes down. It falls through the others without effect.
        var load = s.Object("Load", scenery, new Vector3(20, 30.5f, 92));
        for (var kind = 0; kind < 3; kind++)
            s.Put("Container", SiteThings.Container(kind), Paints.Matte, load, new Vector3(0, -1.4f, 0));
        load.Add<EnableRandomChild>();
        load.AddSolid(new Vector3(2.5f, 2.7f, 6.2f));
        load.AddBody(60, kinematic: true);
        var drop = load.Add<KinematicRigid>();
        drop.ignoreCollisionsWithCar = true;
        drop.addCarVelocity = false;
        var rope = s.Put(
            "Rope",
            s.Shared(
                "mesh crane rope",
                static () => new MeshBuilder().Paint(Palette.Dark).Rod(Vector3.Zero, new Vector3(0, 2.5f, 0), 0.1f, 4).Build("crane rope")
            ),
            Paints.Matte,
            scenery,
            new Vector3(20, 31.8f, 92)
        );
        var release = Zone<TriggerRigidbody>(s, scenery, new Vector3(0, 16, 80), new Vector3(30, 32, 2));
        release.disableObjects = [rope];
        release.Object.Add<ColliderTriggerEvent>().TriggerEnteredEvent.Bind(drop, static d => d.EnableRigid());
    }

    protected override Heap[] Heaps { get; } = [Heap.Barrels, Heap.Tyres, Heap.Crates, Heap.Barrels];

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayHeaps(s, goal, 158);
        SeatOnlookers(s, goal, Targets[LevelVersion] - 120);
        PropField.Lay(s, goal, 36, 68);
        AddBarrels(s, goal);
        AddBricks(s, goal);
        AddPaperWall(s, goal);
        AddPowder(s, goal);
        // A plate on springs throws vehicles up once more.
        var plate = s.Put("Spring", SiteParts.SpringPlate, Paints.Gloss, goal, new Vector3(0, 0, 19.5f));
        plate.AddSolid(new Vector3(0, 0.2f, 0), new Vector3(13, 0.4f, 4.6f));
        var kick = plate.Add<AffectOnCarVelocity>();
        kick.addVelocity = true;
        kick.velocityToAdd = new Vector3(0, 11, 3);
    }

    /// <summary>Two heaps of barrels that explode when the vehicle comes.</summary>
    private static void AddBarrels(SceneBuilder s, SceneObject goal)
    {
        var burst = Zone<TriggerActivateParticleAndAddForce>(s, goal, new Vector3(0, 12, -14), new Vector3(34, 26, 2));
        var barrels = new List<Body?>();
        var blasts = new List<SceneObject?>();
        var heaps = s.Object("Heaps", goal);
        heaps.Add<ClearView>().bySize = true;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (var i = 0; i < 6; i++)
            {
                var barrel = s.Put(
                    "Barrel",
                    Things.Barrel(i % 3),
                    Paints.Matte,
                    heaps,
                    new Vector3(side * (10 + i % 3 * 1.1f), 0.8f + i / 3 * 1.5f, -12),
                    default,
                    1.4f
                );
                barrel.AddSolid(new Vector3(0.8f, 1.1f, 0.8f));
                barrels.Add(barrel.AddBody(12, kinematic: true));
            }
            var blast = s.Object("Blast", goal, new Vector3(side * 11, 1.5f, -12));
            FireLooks.Blast(blast).PlayOnActivation = true;
            blast.SetActive(false);
            blasts.Add(blast);
        }
        burst.rigidsToAddForce = [.. barrels];
        burst.particlesToEnabled = [.. blasts];
    }

    private static void AddBricks(SceneBuilder s, SceneObject goal)
    {
        for (var i = 0; i < 45; i++)
        {
            var row = i / 9;
            var brick = AddLoose(
                s,
                goal,
                SiteParts.Brick(i + row),
                new Vector3((i % 9 - 4 + row % 2 * 0.5f) * 1.95f, 0.5f + row, 14),
                default,
                new Vector3(1.9f, 0.95f, 1),
                8
            );
            brick.Get<BoxCollider>()!.IsTrigger = true;
            if (i % 2 == 0)
            {
                brick.Layer = FinishBrick.BrickLayerValue;
                brick.Add<FinishBrick>();
            }
            else
            {
                brick.Add<SceneTargetBrick>();
            }
        }
    }

    /// <summary>A paper wall that strong vehicles tear and weak ones only dent.</summary>
    private static void AddPaperWall(SceneBuilder s, SceneObject goal)
    {
        s.Put("Frame", SiteParts.PaperFrame, Paints.Gloss, goal, new Vector3(0, 7.4f, 26));
        var wall = s.Object("PaperWall", goal, new Vector3(0, 7.4f, 26));
        wall.Add<SkinnedMeshRenderer>().Show(SiteParts.PaperWall, Paints.Matte);
        // Hide the paper wall when it is between the camera and a winner. The camera flies ahead of him and passes the wall first.
        var view = wall.Add<ClearView>();
        // Hide the torn paper near the camera, where it would look like a spike in front of the winner.
        view.near = 9;
        view.room = 14;
        wall.AddZone(new Vector3(11, 13, 0.6f));
        var hole = wall.Add<OctagonBlendshapeHole>();
        hole.soundHitHighPower = new() { clip = GameSounds.Clip(ClipType.woodBreak2) };
        hole.soundHitLowPower = new() { clip = GameSounds.Clip(ClipType.bounceCartoon) };
    }

    private static void AddPowder(SceneBuilder s, SceneObject goal)
    {
        var store = s.Object("Powder", goal, new Vector3(0, 0, 44));
        for (var i = 0; i < 14; i++)
        {
            var barrel = s.Put(
                "Barrel",
                Things.Barrel(0),
                Paints.Matte,
                store,
                new Vector3((i % 7 - 3) * 1.5f, 0.85f + i / 7 * 1.7f, i % 2),
                default,
                1.5f
            );
            barrel.AddSolid(new Vector3(0.8f, 1.1f, 0.8f));
            barrel.AddBody(6);
        }
        store.AddZone(new Vector3(0, 3, -1), new Vector3(16, 6, 6));
        var bang = store.Add<Explosion>();
        bang.radius = 12;
        bang.power = 90;
        bang.lift = 4;
        var fire = s.Object("Fire", store, new Vector3(0, 2, 0));
        FireLooks.Blast(fire).PlayOnActivation = true;
        fire.SetActive(false);
        bang.enableOnExplosion = [fire];
    }
}
