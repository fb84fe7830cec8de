using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// A long railway line. The vehicle jumps over the roofs of moving trains to the terminus; other trains run beside them.
/// </summary>
internal sealed class JunctionCourse() : Course("Junction")
{
    /// <summary>The cars of the trains that run beside the course.</summary>
    private static readonly RailcarType[][] Traffic =
    [
        [
            RailcarType.locomotive,
            RailcarType.flatcar,
            RailcarType.hopper,
            RailcarType.flatcar,
            RailcarType.boxcar,
            RailcarType.flatcar,
            RailcarType.tanker,
            RailcarType.hopper,
        ],
        [
            RailcarType.locomotive,
            RailcarType.passenger,
            RailcarType.flatcar,
            RailcarType.gondola,
            RailcarType.boxcar,
            RailcarType.flatcar,
            RailcarType.tanker,
            RailcarType.boxcar,
        ],
    ];

    /// <summary>Distance of the side tracks from the middle, in metres.</summary>
    private const float TrafficX = 9;

    /// <summary>Number of trains whose roofs lead to the target.</summary>
    private static int RoofTrains => 2 + Math.Min(LevelVersion, 2);

    /// <summary>Length of the siding behind the target, in metres.</summary>
    private const float SidingEnd = 64;

    protected override string Aim => "aim_green_boards";

    protected override bool TellsAim => true;

    public override float[] Targets => [415, 572, 700, 704, 708, 712];

    public override Daylight Light => Daylight.Morning;

    public override Daylight LightOf(int version) => (version % 3) switch { 0 => Light, 1 => Daylight.Afternoon, _ => Daylight.Dusk };

    /// <summary>The colours of an old station.</summary>
    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Stunt with { Cover = Rails, Skittle = Skittle.Hen },
        Deck = Color.Hex("D9482B"),
        DeckLight = Color.Hex("EE6238"),
        Arrow = Color.Hex("F4E3B8"),
        Rail = Color.Hex("1F7A4C"),
        RailLight = Color.Hex("F4E3B8"),
        Post = Color.Hex("B5523B"),
        Brace = Color.Hex("2B3346"),
        Heart = Palette.Green,
    };

    protected override bool HasSkittles => true;

    /// <summary>Depending on the level, the ramp looks like a station, an old wall or a barn.</summary>
    protected override CourseLook RampLook => (LevelVersion % 3) switch { 0 => Look, 1 => RampLooks.OldWall, _ => RampLooks.Barn };

    /// <summary>A short ramp with a push at its top: from a standstill the locomotive would accelerate too slowly.</summary>
    protected override RampLine Line => new() { Length = 51, Drop = 15, Kicker = 30, Kick = 25, Lip = 10 };

    /// <summary>A low jump, so that the vehicle lands on the roof of the first train.</summary>
    protected override float JumpRise => 10;

    protected override Gift[] Gifts => [];

    protected override Landmark Landmark => Terminus.Front;

    /// <summary>The terminus stands on the ground, so that locomotives can also drive into it.</summary>
    protected override bool IsOnGround => true;

    protected override Heap[] Heaps => [Heap.Sacks, Heap.Barrels, Heap.Crates, Heap.Parcels];

    protected override Vector3[] Billboards { get; } = [new(31, 0, 176), new(-31, 0, 182)];

    protected override Landscape Land { get; } = new() { Height = HeightAt, To = new Vector2(150, FarEnd) };

    protected override (GroundCover, float, float)[] Covers => [(Gardens.Beside, 0, FarEnd - 140)];

    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, 43) * 5 + 1.5f) * Maths.Clamp01((Math.Abs(x) - 66) / 40) + Rise(z);

    private static readonly Color Sleeper = Color.Hex("7C3A24");

    /// <summary>Rails and sleepers on the ramp. They lead to its end, and point to the terminus.</summary>
    private static void Rails(RampPen pen)
    {
        const float gauge = 0.95f;
        for (var i = 0; i + 1 < pen.Pieces; i++)
            pen.Field(Sleeper, -1.6f, 1.6f, i + 0.25f, i + 0.7f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pen.Lane(Palette.Steel, side * gauge - 0.12f, side * gauge + 0.12f, 0, pen.Pieces - 1, 0.07f);
    }

    /// <summary>A turntable, and a platform on which the station master waves his green disc.</summary>
    protected override void DressStart(SceneBuilder s, SceneObject track, RampArt ramp, string look)
    {
        const int rightArm = 5;
        Turntable.Put(s, track, ramp.Start);
        s.Put("Platform", s.Shared("mesh start platform", Platform), Paints.Matte, track, ramp.OnDeck(-3.7f, 3, 0));
        var master = FigureArt.Put(s, "StationMaster", Palette.Navy, ramp.OnDeck(-3.3f, 5, 0.5f), new Vector3(0, 190, 0), track).Joints[
            rightArm
        ]!;
        master.LocalEuler = new Vector3(0, 0, 150);
        var disc = s.Put(
                "Disc",
                s.Shared(
                    "mesh green disc",
                    static () =>
                        new MeshBuilder(818) { Variation = 0 }
                            .Paint(Palette.White)
                            .Rod(default, new(0, 0.6f, 0), 0.03f, 5)
                            .Push()
                            .Move(0, 0.95f, 0)
                            .Turn(90, 0, 0)
                            .Cylinder(new(0, -0.03f, 0), 0.42f, 0.06f, 16)
                            .Paint(Palette.Green)
                            .Cylinder(new(0, -0.05f, 0), 0.33f, 0.1f, 16)
                            .Pop()
                            .Build("green disc")
                ),
                Paints.Matte,
                master.Object,
                new Vector3(0.03f, -0.62f, 0),
                new Vector3(0, 0, 195)
            )
            .Add<Swaying>();
        disc.reach = Vector3.Zero;
        disc.turn = new Vector3(0, 0, 11);
        disc.period = 1.6f;
    }

    private static Mesh Platform()
    {
        var mesh = new MeshBuilder(817) { Variation = 0.03f };
        mesh.Paint(Color.Hex("C9B79A"))
            .Box(new(0, 0.22f, 0), new(1.9f, 0.44f, 9), 0.06f)
            .Paint(Palette.White)
            .Box(new(0.86f, 0.46f, 0), new(0.18f, 0.06f, 9));
        mesh.Paint(Palette.Green)
            .Rod(new(-0.6f, 0.4f, 3.8f), new(-0.6f, 3.6f, 3.8f), 0.09f, 6)
            .Paint(Color.Hex("FFE9A8"))
            .Blob(new(-0.6f, 3.8f, 3.8f), 0.32f, 0, 1);
        // The passengers' luggage.
        mesh.Paint(Palette.RailRed)
            .Box(new(-0.3f, 0.74f, -1.2f), new(0.9f, 0.6f, 0.45f), 0.06f)
            .Paint(Palette.SteelBlue)
            .Box(new(-0.2f, 0.7f, -2), new(0.75f, 0.5f, 0.4f), 0.06f)
            .Paint(Palette.Yellow)
            .Box(new(-0.3f, 1.24f, -1.2f), new(0.6f, 0.38f, 0.36f), 0.05f);
        return mesh.Build("start platform");
    }

    protected override float GroundDrag => 1.4f;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("junction ring"));
        Dressing.Wood(s, Name, Land, scenery, 800, 66);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        Dressing.Balloons(s, scenery, (30, 30, 90, 0.8f), (-36, 42, 180, 1), (32, 46, 290, 1));
        PutDistances(s, scenery, Signs.Distances("junction", 50, 400, 50, 2 * CourseHalfWidth - 2));
        for (var i = 0; i < Traffic.Length; i++)
            AddTraffic(s, scenery, i);
        s.Put(
            "Line",
            s.Shared(
                $"mesh main line {Targets[LevelVersion]}",
                () =>
                    Rails(new MeshBuilder(816) { Variation = 0.04f, Unseen = -Vector3.UnitY }, 20, Targets[LevelVersion] - 30)
                        .Build("main line")
            ),
            Paints.Matte,
            scenery
        );
        RoofRun.Build(s, scenery, Heaps, RoofTrains, LevelVersion, Targets[LevelVersion]);
        AddExpress(s, scenery);
        AddPlanes(s, scenery);
        FillingUp.Build(s, scenery, new RampArt(Line, Land.Height).Start);
        HoldLevel(s, scenery);
    }

    /// <summary>Keeps vehicles level in the air. Otherwise the locomotive would tip up before it reaches the target.</summary>
    private void HoldLevel(SceneBuilder s, SceneObject scenery)
    {
        const float low = 6;
        const float high = 80;
        const float behindTarget = 30;
        var end = Targets[LevelVersion] + behindTarget;
        var air = s.Object("Air", scenery);
        air.AddZone(new Vector3(0, (low + high) / 2, end / 2), new Vector3(80, high - low, end));
        var hold = air.Add<FreezeRotationTrigger>();
        hold.freezeX = true;
        hold.freezeY = true;
        hold.freezeZ = true;
    }

    /// <summary>The line of the trains beside the course: a loop that leads out on one side of the course and back on the other.</summary>
    private TrackLine SideLoop
    {
        get
        {
            var end = Targets[LevelVersion] - 36;
            return new(
                (-TrafficX, 30),
                (-TrafficX, end / 3),
                (-TrafficX, end * 2 / 3),
                (-TrafficX, end - 14),
                (0, end),
                (TrafficX, end - 14),
                (TrafficX, end * 2 / 3),
                (TrafficX, end / 3),
                (TrafficX, 30),
                (0, 16)
            );
        }
    }

    private void AddTraffic(SceneBuilder s, SceneObject scenery, int number)
    {
        var line = SideLoop;
        var types = Traffic[number];
        if (number == 0)
            foreach (var piece in s.Shared($"meshes junction {LevelVersion}", () => TrackArt.Pieces(line, HeightAt)))
                s.Put("Track", piece, Paints.Matte, scenery);
        var point = s.Object("Point", s.Object("Rails", scenery));
        var ride = point.Add<ClipPlayer>();
        ride.PlayAutomatically = false;
        ride.AddClip(s.Shared($"clip junction {LevelVersion}", () => line.Ride(Railcars.Speed)));
        var train = s.Object("Train", scenery).Add<TrainContainer>();
        train.railcarAnimationTemplate = point;
        train.useRaycast = false;
        train.maxSpeedFactor = 0.8f;
        train.initAnimationNormalizedTime = 0.15f + number * 0.5f;
        for (var i = 0; i < types.Length; i++)
            AddRailcar(s, train.Object, types[i]);
        train.Below<AudioSource>()!.Volume = 0.05f;
        // Hide trains that pass close to the camera, or through it. Otherwise they would fill the frame.
        var view = train.Object.Add<ClearView>();
        view.near = 8;
        view.room = 3.8f;
        view.middle = 1.6f;
    }

    private static void AddRailcar(SceneBuilder s, SceneObject train, RailcarType type)
    {
        var railcar = s.Place(Railcars.PathOf(type), parent: train);
        var body = railcar.Add<Body>();
        body.Kinematic = true;
        body.Mass = type == RailcarType.locomotive ? 900 : 350;
        var loose = railcar.Add<TrainKinematicRigid>();
        loose.activeOnlyInGameplay = true;
        loose.addAffectOnKinematicRigidOnContact = true;
        loose.forwardVelocityFactor = 9;
        if (type != RailcarType.flatcar)
            return;
        for (var i = -1; i <= 1; i++)
        {
            var crate = s.Put(
                "Crate",
                Things.Crate,
                Paints.Matte,
                railcar,
                new Vector3(0, RailcarArt.Floor + 0.25f, i * 1.9f),
                new Vector3(0, i * 12, 0),
                1.1f
            );
            crate.AddSolid(new Vector3(0, 0.7f, 0), new Vector3(1.3f));
            var part = crate.Add<Body>();
            part.Kinematic = true;
            part.Mass = 20;
            crate.Add<WagonPart>();
        }
    }

    /// <summary>An express train that passes far to the side now and then.</summary>
    private static void AddExpress(SceneBuilder s, SceneObject scenery)
    {
        const float expressX = -84;
        // The express train starts beside the ramp, out of sight, so that its animation is short. `TrainAnim` waits for the animation's
        // duration and some more seconds before it plays the animation. With a longer one, the train would appear after the end of the run.
        const float from = -60;
        var express = s.Put("Express", s.Shared("mesh express", static () =>
        {
            var mesh = new MeshBuilder(811);
            RailcarType[] types =
            [
                RailcarType.locomotive,
                RailcarType.passenger,
                RailcarType.passenger,
                RailcarType.passenger,
                RailcarType.boxcar,
            ];
            for (var i = 0; i < types.Length; i++)
                mesh.Push().Move(0, 0, i * -6.9f).Add(RailcarArt.Body(types[i])).Pop();
            return mesh.Build("express");
        }), Paints.Gloss, scenery, new Vector3(expressX, 6, from));
        var ride = express.Add<ClipPlayer>();
        ride.PlayAutomatically = false;
        ride.AddClip(s.Shared("clip express", static () =>
        {
            var clip = new AnimationClip("Anim");
            clip.Track("").Position = VectorCurve.Through(
                false,
                (0, new Vector3(expressX, 6, from)),
                (4.5f, new Vector3(expressX, 6, 420))
            );
            return clip;
        }));
        express.Add<TrainAnim>();
        s.Put("Viaduct", s.Shared("mesh viaduct", static () => Viaduct(expressX)), Paints.Matte, scenery);
    }

    private static Mesh Viaduct(float x)
    {
        var mesh = new MeshBuilder(812) { Variation = 0.04f, Unseen = -Vector3.UnitY };
        for (var z = -195f; z < 560; z += 18)
        {
            mesh.Paint(Palette.Rock)
                .Box(new Vector3(x, 5.4f, z + 9), new Vector3(3.6f, 0.9f, 18))
                .Box(new Vector3(x, 2, z), new Vector3(2.6f, 7, 2.2f));
            mesh.Paint(Palette.RailRed).Box(new Vector3(x + 1.8f, 6.1f, z + 9), new Vector3(0.2f, 0.6f, 18));
        }
        return mesh.Build("viaduct");
    }

    /// <summary>Planes fly low beside the course, because players in the air don't look up.</summary>
    private static void AddPlanes(SceneBuilder s, SceneObject scenery)
    {
        var crossing = s.Object("Crossing plane", scenery, new Vector3(-44, 0, 150));
        s.Put("Look", SkyThings.Plane, Paints.Gloss, crossing, size: 1.4f);
        var flight = crossing.Add<ClipPlayer>();
        flight.PlayAutomatically = false;
        flight.AddClip(s.Shared("clip crossing plane", static () =>
        {
            var clip = new AnimationClip("Anim");
            var look = clip.Track("Look");
            // Move the plane far away before it is hidden, so that nobody sees it disappear.
            look.Position = new VectorCurve(
                Curve.Constant(0),
                Curve.Flat((0, 36), (2, 15), (4, 70)),
                Curve.Lines((0, -150), (2, 0), (4, 260))
            );
            look.Euler = new VectorCurve(
                Curve.Flat((0, 10), (2, 0), (4, -12)),
                Curve.Constant(0),
                Curve.Flat((0.7f, 0), (2, 32), (3.3f, 0), (6, 0))
            );
            return clip;
        }));
        crossing.Add<PlaneAnim>();

        // The plane flies toward its own -Y, so the model's nose points there.
        var diver = s.Object("Diving plane", scenery, new Vector3(42, 31, 40), new Vector3(-60, 0, 0));
        s.Put("Look", SkyThings.Plane, Paints.Gloss, diver, euler: new Vector3(90, 0, 0), size: 1.3f);
        diver.Add<Body>().UseGravity = false;
        var dive = diver.Add<Airplane>();
        dive.fixedVelocity = 14;
        dive.flyUpDelay = 6;
        dive.flyUpRotation = new Vector3(-120, 0, 0);
    }

    /// <summary>Adds a siding with buffers behind the target. A winner lands on it and rolls to a stop.</summary>
    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        var siding = s.Put(
            "Siding",
            s.Shared("mesh siding", static () => Siding()),
            Paints.Matte,
            null,
            new Vector3(0, 0, Targets[LevelVersion])
        );
        var hit = target.Get<SceneTarget>()!;
        hit.vehicleTargetPos = s.Object("Stop", siding, new Vector3(0, 0, SidingEnd - 6)).Transform;
        // Slow down the vehicle gently, like a braking train.
        hit.vehicleTargetSpeed = 0.8f;
        hit.reparentVehicleAtStart = false;
        hit.enableKinematicAtEnd = false;
        s.Object("WonByBrick").Add<WonByBrick>();
        foreach (var brick in hit.shatterParent!.Children)
        {
            brick.Object.Layer = FinishBrick.BrickLayerValue;
            brick.Object.Add<FinishBrick>().ignoreLayer = Layers.Name(0);
        }
    }

    private static MeshBuilder Rails(MeshBuilder mesh, float from, float to)
    {
        for (var z = from; z < to; z += 1.3f)
            mesh.Paint(Palette.Wood).Box(new Vector3(0, 0.06f, z), new Vector3(3.4f, 0.12f, 0.55f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Steel).Box(new Vector3(side * 1.1f, 0.18f, (from + to) / 2), new Vector3(0.16f, 0.14f, to - from));
        return mesh;
    }

    private static Mesh Siding()
    {
        var mesh = Rails(new MeshBuilder(815) { Variation = 0.04f, Unseen = -Vector3.UnitY }, 20, SidingEnd);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.RailRed)
                .Beam(new Vector3(side * 1.1f, 0, SidingEnd + 2.4f), new Vector3(side * 1.1f, 1.7f, SidingEnd), 0.3f);
            mesh.Paint(Palette.Dark).Box(new Vector3(side * 1.1f, 1.5f, SidingEnd - 0.5f), new Vector3(0.7f, 0.7f, 0.6f), 0.1f);
        }
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, 1.5f, SidingEnd), new Vector3(3.6f, 0.7f, 0.4f), 0.06f);
        return mesh.Build("siding");
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        // The heaps of goods begin behind the last side track.
        LayHeaps(s, goal, Targets[LevelVersion] - 40);
        for (var i = 0; i < 2; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Stands.Put(s, goal, new Vector3(side * (CourseHalfWidth + 3), 0, -20 + i * (Stands.Length + 3)), side * 90, i);
    }
}
