namespace GameContent;

/// <summary>
/// A water park. The course leads over glowing plates and through a car wash onto a wave, which carries the vehicle over the
/// pool. The target is in front of a rubber island.
/// </summary>
internal sealed class SplashCourse() : SlopeCourse("Splash")
{
    private const float Surface = -0.6f;
    private const float PoolSide = 26;
    private const float PoolEnd = 146;
    private const float WashZ = -40;

    // Height of a vehicle that rides on the wave, above the ramp's end. The first number is the distance from the ramp's end. The wave
    // lifts vehicles a little higher than they would fly without it.
    private static readonly Curve Ride = Curve.Lines(
        (0, 0),
        (10, 3.1f),
        (25, 7.8f),
        (40, 11.6f),
        (55, 14.6f),
        (70, 16.6f),
        (85, 17.6f),
        (100, 18)
    );

    public override float[] Targets { get; init; } = [455, 708, 712];

    public override Daylight Light => Daylight.Summer;

    protected override CourseLook RampLook => RampLooks.Balloon;

    public override Islet Islet => new(
        Palette.Water,
        Palette.Yellow,
        (SplashThings.Duck, new(0.15f, 0.02f, -0.56f), 0.2f),
        (SeaThings.Palm(0), new(-0.5f, 0, 0.56f), 0.09f),
        (SplashThings.Ball(0), new(0.4f, 0.1f, 0.5f), 0.12f));

    protected override Vector3[] Billboards { get; } = [new(33, 0, 60), new(-33, 0, 110)];

    /// <summary>Vehicles jump no higher than the wave that then carries them on.</summary>
    protected override float JumpRise => 20;

    protected override Landscape Land { get; } =
        new()
        {
            Height = HeightAt,
            Paint = Ground,
            Lakes = new Lakes(-60, 690, static _ => PoolSide + 20),
            To = new Vector2(150, FarEnd),
        };

    protected override (GroundCover, float, float)[] Covers { get; } =
    [(Lawn.Wild, -150, 0), (Beach.Beside(PoolSide), 0, 150), (Beach.Sand, 150, LevelEnd)];

    private static float HeightAt(float x, float z)
    {
        var hills = (Relief.Rough(x * 0.014f, z * 0.014f, 61) * 4 + 1) * Maths.Clamp01((Math.Abs(x) - 62) / 40) + Rise(z);
        return Math.Abs(x) < PoolSide - 3 && z is > 19 and < PoolEnd - 3 ? -4 : hills;
    }

    // Colour of the ground: the pool's floor, sand around it, and meadows beyond.
    private static Color Ground(Vector3 at) =>
        at.Y < -3.5f && Math.Abs(at.X) < PoolSide ? Palette.Cyan
        : Math.Abs(at.X) < PoolSide + 14 && at.Z is > 0 and < LevelEnd ? Beach.Dry
        : Landscape.Meadow(at);

    protected override Color[] Awnings { get; } = [Palette.Cyan, Palette.Pink];

    protected override Backstop Backstop => Backstop.Suds;

    protected override Punchline Punchline => Punchline.Penguin;

    protected override RampFoot BelowRamp => RampFoot.Baths;

    protected override Mesh[] BesideStart => [SplashThings.Ball(0), SplashThings.Duck, SplashThings.Ball(1)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Ring(s, "splash", Land, scenery);
        Dressing.Wood(s, Name, Land, scenery, 600, 62);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        Dressing.Balloons(s, scenery, (30, 30, 60, 0.8f), (-36, 38, 150, 1));
        AddBeach(s, scenery);
        AddPool(s, scenery);
        AddToys(s, scenery);
        AddWash(s, scenery);
        AddPlates(s, scenery);
        AddWave(s, scenery);
        AddBalls(s, scenery);
        // Vehicles don't roll far on the beach, because their tyres are wet.
        var wet = Zone<AddDragTrigger>(s, scenery, new Vector3(0, 10, 6), new Vector3(24, 24, 2));
        wet.targetDrag = 0.4f;
        wet.towardSpeed = 0.5f;
        wet.velocityToBreaking = 12;
    }

    private void AddBeach(SceneBuilder s, SceneObject scenery)
    {
        // Hide umbrellas near the camera. They are 3 metres wide and would otherwise cover the vehicle.
        var umbrellas = s.Object("Umbrellas", scenery);
        var view = umbrellas.Add<ClearView>();
        view.near = 9;
        view.room = 4;
        view.middle = 3;
        foreach (var (i, side, z) in SidesOfCourse(24, 14))
        {
            // Place the umbrellas irregularly. On the right behind the pool they are closer to the course, because the spectators' stands
            // are only on the left.
            var sideways = side > 0 && z > PoolEnd ? CourseHalfWidth + 2 : PoolSide + 4;
            s.Put("Umbrella", SeaThings.Umbrella(i), Paints.Matte, umbrellas, new Vector3(side * (sideways + i % 3), 0, z), default, 1.6f)
                .Add<SetRandomRotation>();
            s.Put(
                "Palm",
                SeaThings.Palm(i % 3),
                Paints.Airy,
                scenery,
                new Vector3(side * (PoolSide + 11 + i % 4), 0, z + 6),
                new Vector3(0, i * 61, 0),
                1.3f
            );
        }
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(30, 34), (-31, 82), (31, 140)])
        {
            s.Put(
                "Pole",
                s.Shared(
                    "mesh sun pole",
                    static () => new MeshBuilder().Paint(Palette.White).Cylinder(Vector3.Zero, 0.35f, 9, 8).Build("sun pole")
                ),
                Paints.Matte,
                scenery,
                new Vector3(x, 0, z)
            );
            s.Put("Sun", SplashThings.SunFace, Paints.Gloss, scenery, new Vector3(x, 12, z)).Add<LookAtCamera>();
        }
    }

    private static void AddPool(SceneBuilder s, SceneObject scenery)
    {
        var length = PoolEnd - 14;
        var middle = (PoolEnd + 14) / 2;
        var water = s.Put("Pool", s.Shared("mesh pool", () => WaterMesh(length)), Paints.Water, scenery, new Vector3(0, Surface, middle));
        water.Tag = "Water";
        water.Layer = Layers.Index("Water");
        water.AddZone(new Vector3(0, -4, 0), new Vector3(2 * PoolSide, 8, length));
        water.Add<WaterBody>();
        water.Add<WaterSlowDownTrigger>().checkCarLayout = true;
        var splash = water.Add<TriggerParticle>();
        splash.waterParticle = true;
        splash.playWaterSound = true;
    }

    private static Mesh WaterMesh(float length)
    {
        // Distances from the pool's rim to the first lines of the water mesh, in metres. The lines in the middle are evenly spaced.
        ReadOnlySpan<float> shallows = [0, 1.5f, 4, 8];
        const float cell = 7.5f;
        var columns = Lines(PoolSide, shallows, cell);
        var rows = Lines(length / 2, shallows, cell);
        var mesh = new MeshBuilder(620) { Variation = 0.04f, TextureMap = at => new Vector2(Maths.Clamp01(1 - ShoreAt(at) / 7), 0) };
        for (var row = 0; row + 1 < rows.Length; row++)
            for (var column = 0; column + 1 < columns.Length; column++)
            {
                var a = new Vector3(columns[column], 0, rows[row]);
                var d = new Vector3(columns[column + 1], 0, rows[row + 1]);
                var b = a with { Z = d.Z };
                var c = d with { Z = a.Z };
                var deep = Color.Lerp(Color.Hex("1FBBE2"), Color.Hex("45D8EA"), 0.5f + 0.5f * Relief.At(column * 0.7f, row * 0.6f, 5));
                mesh.Paint(Color.Lerp(Color.Hex("A4F6E4"), deep, Maths.Clamp01(ShoreAt((a + d) / 2) / 7)));
                mesh.Triangle(a, b, d).Triangle(a, d, c);
            }
        return mesh.Build("pool");

        float ShoreAt(Vector3 at) => Math.Min(PoolSide - Math.Abs(at.X), length / 2 - Math.Abs(at.Z));
    }

    private static float[] Lines(float half, ReadOnlySpan<float> fromRim, float cell)
    {
        var lines = new List<float>();
        foreach (var off in fromRim)
            lines.AddRange([off - half, half - off]);
        var inner = half - fromRim[^1];
        var count = (int)MathF.Ceiling(2 * inner / cell);
        for (var i = 1; i < count; i++)
            lines.Add(inner * (2f * i / count - 1));
        lines.Sort();
        return [.. lines];
    }

    private static void AddToys(SceneBuilder s, SceneObject scenery)
    {
        var toys = s.Object("Toys", scenery);
        for (var i = 0; i < 18; i++)
        {
            var at = new Vector3((i * 37 % 41 - 20) * 1.05f, Surface + 0.2f, 26 + i * 7.6f);
            var toy = s.Put(
                "Toy",
                i % 3 == 0 ? SplashThings.Duck
                    : i % 3 == 1 ? SeaThings.Lifebuoy
                    : SplashThings.Ball(i),
                Paints.Gloss,
                toys,
                at,
                new Vector3(0, i * 70, 0),
                i % 3 == 0 ? 1.5f : 1.3f
            );
            toy.Add<SphereCollider>().Radius = i % 3 == 1 ? 0.6f : 0.9f;
            var body = toy.AddBody(8);
            body.Drag = 1.5f;
            body.AngularDrag = 2;
            toy.Add<Buoyancy>().offsetY = -0.4f;
        }
        // A duck leads her ducklings around the pool.
        var ducks = s.Object("Ducks", scenery, new Vector3(-12, Surface, 100)).Add<Rotateobject>();
        ducks.speed = 24;
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(-i * 0.34f);
            s.Put("Duck", SplashThings.Duck, Paints.Gloss, ducks.Object, new Vector3(cos * 9, 0.1f, sin * 9), default, i == 0 ? 1.7f : 0.8f)
                .Add<LookAtDirection>();
        }
        var boat = s.Put("Boat", SeaThings.SailBoat(1), Paints.Matte, scenery, new Vector3(19, Surface, 40), new Vector3(0, 0, 0), 1.4f)
            .Add<MoveObject>();
        boat.moveOnlyInGameplay = true;
        boat.useEndPos = true;
        boat.endPosVector = new Vector3(19, Surface, 150);
        boat.speed = 9;
    }

    private void AddWash(SceneBuilder s, SceneObject scenery)
    {
        var gate = s.Put("Wash", SplashThings.WashGate, Paints.Gloss, scenery, OnSlope(WashZ), new Vector3(SlopeAt(WashZ), 0, 0));
        gate.Add<HiddenAfterJump>();
        // Hide the gate where its beam would cover the vehicle.
        var view = gate.Add<ClearView>();
        view.room = 7;
        view.middle = 5;
        for (var i = 0; i < 4; i++)
            s.Put("Brush", SplashThings.Brush(i), Paints.Matte, gate, new Vector3((i % 2 * 2 - 1) * 7.6f, 0, i / 2 * 2.8f - 1.4f))
                .Add<Rotateobject>()
                .speed = i % 2 == 0 ? 300 : -300;
        var wash = Zone<SlowDownTrigger>(s, gate, new Vector3(0, 3, 0), new Vector3(15, 6, 3));
        wash.useVibrations = true;
        wash.slowDownPercent = 0.1f;
        wash.decreasePower = true;
        var foam = Zone<ShowParticleOnTrigger>(s, gate, new Vector3(0, 2, 3), new Vector3(15, 6, 1));
        foam.particleTemplate = s.Template("Effects/WaterHit");
        foam.scaleFactor = 1.6f;
    }

    /// <summary>Plates on the slope that light up under the wheels.</summary>
    private void AddPlates(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 9; i++)
        {
            var z = -84 + i * 4.2f;
            var color = (i % 3) switch { 0 => Palette.Pink, 1 => Palette.Yellow, _ => Palette.Cyan };
            var plate = s.Put(
                "Plate",
                Plate,
                ContentStore.Shared("plate off", static () => new Surface { Color = Color.Hex("2F6C9E") }.Make("plate off")),
                scenery,
                OnSlope(z) + new Vector3(0, 0.05f, 0),
                new Vector3(SlopeAt(z), 0, 0)
            );
            s.Put("Frame", PlateFrame, Paints.Matte, plate).WithoutShadow();
            plate.AddZone(new Vector3(0, 1, 0), new Vector3(13, 2, 3));
            var light = plate.Add<ChangeMaterialTrigger>();
            light.materialOnEnter = ContentStore.Shared(
                $"plate on {i % 3}",
                () =>
                    new Surface
                    {
                        Light = SurfaceLight.Unlit,
                        Colors = SurfaceColor.Material,
                        Color = color,
                        Emission = color * 0.7f,
                    }.Make($"plate on {color}")
            );
            // Keep every second plate lit until the target is hit.
            light.onlyEnable = light.setExitAfterSceneWin = i % 2 == 0;
        }
    }

    /// <summary>The mesh of a glowing plate, made of panes side by side.</summary>
    private static Mesh Plate => ContentStore.Shared("mesh light plate", static () =>
    {
        var mesh = new MeshBuilder(621) { Variation = 0 }.Paint(Color.White);
        for (var i = 0; i < 12; i++)
            mesh.Box(new Vector3((i % 6 - 2.5f) * 2.1f, 0, i / 6 * 1.35f - 0.675f), new Vector3(1.8f, 0.08f, 1.1f), 0.03f);
        return mesh.Build("light plate");
    });

    private static Mesh PlateFrame =>
        ContentStore.Shared(
            "mesh light plate frame",
            static () =>
                new MeshBuilder { Variation = 0 }
                    .Paint(Palette.Navy)
                    .Box(new Vector3(0, -0.02f, 0), new Vector3(13, 0.06f, 2.9f))
                    .Build("light plate frame")
        );

    private void AddWave(SceneBuilder s, SceneObject scenery)
    {
        var lip = Line.Points()[^1];
        var crest = new List<Vector3>();
        for (var z = 6f; z <= 62; z += 2)
            crest.Add(lip + new Vector3(0, Ride.At(z) - Maths.Lerp(0.9f, 1.4f, (z - 26) / 36), z));
        var height = Curve.Lines([.. crest.Select(static at => (at.Z, at.Y))]);
        // End the wave before it would hide the target from the player.
        crest.AddRange([
            lip + new Vector3(0, 11, 67),
            lip + new Vector3(0, 8, 71),
            lip + new Vector3(0, 4, 74),
            lip + new Vector3(0, -6.4f, 75),
        ]);
        // Let the wave rise only after take-off. During take-off, the camera is where the wave will be.
        var wave = s.Put("Wave", SplashThings.Wave([.. crest]), Paints.Water, scenery).WithoutShadow().Add<Swell>();
        wave.from = 16;
        wave.to = 46;
        wave.height = height;
        s.Put("Breaker", SplashThings.Breaker([.. crest]), Paints.Gloss, wave.Object).WithoutShadow();
        var foam = WaterPaints.Foam;
        // Draw the foam before the flames. Otherwise the foam would make the flames look white.
        foam.Queue = 2999;
        s.Put("Foam", SplashThings.WaveFoam([.. crest]), foam, wave.Object).WithoutShadow();
        // Add ducks that ride on the wave beside the vehicle, far enough away from its flames.
        for (var i = 0; i < 5; i++)
        {
            var z = lip.Z + 45 + i * 4.5f;
            s.Put(
                    "Duck",
                    SplashThings.Duck,
                    Paints.Gloss,
                    wave.Object,
                    new Vector3(2.2f - i % 2 * 0.5f, height.At(z) + 0.1f, z),
                    new Vector3(0, i % 2 * 50 - 30, 0),
                    i % 2 == 0 ? 0.34f : 0.24f
                )
                .WithoutShadow();
        }
        var carry = Zone<RigidForcePositionAfterJump>(s, scenery, lip + new Vector3(0, 4, 1), new Vector3(18, 16, 3));
        carry.forcePosY = Ride;
        var steady = Zone<FreezeRotationTrigger>(s, scenery, lip + new Vector3(0, 14, 52), new Vector3(24, 40, 92));
        steady.freezeY = true;
        steady.freezeZ = true;
    }

    /// <summary>Balls that are shot up when the vehicle comes, and float where they fall.</summary>
    private static void AddBalls(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-15, 64), (15, 98)])
        {
            var raft = s.Put("Raft", SplashThings.Raft, Paints.Matte, scenery, new Vector3(x, Surface + 0.1f, z));
            raft.AddSolid(new Vector3(8, 1, 6));
            var shot = Zone<TriggerAddForce>(s, scenery, new Vector3(0, 20, z - 34), new Vector3(40, 50, 2));
            shot.forceToAdd = new Vector3(0, 19, 4);
            var balls = new List<Body?>();
            for (var i = -1; i <= 1; i++)
            {
                var ball = s.Put("Ball", SplashThings.Ball(i + 1), Paints.Gloss, raft, new Vector3(i * 2.6f, 2.2f, 0));
                ball.Add<SphereCollider>().Radius = 1;
                balls.Add(ball.AddBody(5));
                ball.Add<Buoyancy>();
                ball.Add<ClampVelocity>().maxMagnitude = 24;
            }
            shot.rigidsToAddForce = [.. balls];
        }
    }

    protected override string Aim => "aim_wave";

    /// <summary>Rings that lead the vehicle gradually from one side of the course to the other.</summary>
    protected override Gift[] Gifts { get; } =
    [
        new()
        {
            Rings =
            [
                new(7.9f, 0, Gift.GroupStrength), new(6.4f, 0.4f, Gift.GroupStrength), new(4.9f, 0.8f, Gift.GroupStrength),
                new(-4.9f, 2, Gift.GroupStrength), new(-6.4f, 2.4f, Gift.GroupStrength), new(-7.9f, 2.8f, Gift.GroupStrength),
            ],
        },
    ];

    /// <summary>The rings in the air begin behind the wave.</summary>
    protected override float GiftsFrom => 118;

    /// <summary>Kinds of heaps. Each heap has only one colour, so that the debris of a crash stands out in front of it.</summary>
    protected override Heap[] Heaps { get; } = [BallsOf(1), Heap.Barrels, BallsOf(2)];

    protected override Heap[] Thrown { get; } = [Heap.Ducks, Heap.Balls, Heap.Rings];

    private static Heap BallsOf(int kind) => Heap.Balls with { Look = _ => SplashThings.Ball(kind) };

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        var ring = s.Put("Marker", SplashThings.LandingRing, Paints.Matte, goal).Add<Marker>();
        var place = new Vector3(0, 0.08f, Targets[LevelVersion] - 3);
        // Show the ring on the water that marks the landing place as soon as the vehicle leaves the ramp, so that players have something to
        // aim at.
        Zone<ColliderTriggerEvent>(s, s.Object("Lip"), new Vector3(0, 10, 3), new Vector3(20, 20, 2))
            .TriggerEnteredEvent.Bind(ring, static (r, at) => r.Show(at, true), place);
        AddIsland(s, goal);
        LayHeaps(s, goal, PoolEnd + 8);
        SeatOnlookers(s, goal, PoolEnd + 8);
    }

    /// <summary>Adds an arrow above the target's disc that points down to it.</summary>
    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        var above = target.Get<SeenFromAfar>()!.AddPart(s, "Above");
        var arrow = s.Put("Arrow", SplashThings.Arrow, Paints.Gloss, above, new Vector3(0, Bullseye.Foot + Bullseye.Size + 0.6f, 0))
            .Add<ArrowFinish>();
        arrow.dontUnparent = true;
        arrow.minScale = 1.2f;
        arrow.maxScale = 4;
    }

    private static void AddIsland(SceneBuilder s, SceneObject goal)
    {
        var island = s.Put("Island", SplashThings.Island, Paints.Gloss, goal, new Vector3(0, 0.6f, 34));
        island.Add<MeshCollider>().Mesh = SplashThings.IslandSolid;
        var petals = new Transform[10];
        for (var i = 0; i < petals.Length; i++)
            petals[i] = s.Put(
                "Petal",
                SplashThings.Petal(i),
                Paints.Gloss,
                island,
                new Vector3(0, 0.3f, 0),
                new Vector3(0, i * 36, 0)
            ).Transform;
        var flower = island.Add<FinishGreenFieldAnimation>();
        flower.transToScale = petals;
        flower.speed = 3;
        flower.scale0 = Array.ConvertAll(petals, static _ => new Vector3(0.3f));
        flower.scale1 = Array.ConvertAll(petals, static _ => new Vector3(2.2f, 0.6f, 2.2f));
        Zone<FinishCarStabiliser>(s, goal, new Vector3(0, 15, 12), new Vector3(20, 30, 2));
        var finish = Zone<FinishTrigger>(s, goal, new Vector3(0, 14, 34), new Vector3(20, 28, 28));
        finish.ignoreExitTrigger = true;
        finish.OnFinishEnterEvent.Bind(flower, static f => f.StartAnimation());
    }
}
