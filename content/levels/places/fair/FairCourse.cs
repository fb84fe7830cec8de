namespace GameContent;

/// <summary>
/// A fair, with a roped lane at the start, arrows that push vehicles, two rings that vehicles are teleported between, and trampolines.
/// </summary>
internal sealed class FairCourse() : StreetCourse("Fair")
{
    public override float[] Targets { get; init; } = [346, 614, 698];

    public override Islet Islet => new(
        Palette.GrassLight,
        Palette.ConeOrange,
        (SkyThings.Balloon(0), new(-0.3f, 0.6f, 0.6f), 0.05f),
        (Things.Flag(0), new(-0.1f, 0, -0.62f), 0.16f),
        (Things.Flag(1), new(0.2f, 0, -0.62f), 0.16f),
        (Things.Flag(2), new(0.5f, 0, -0.5f), 0.16f));

    /// <summary>
    /// Z coordinate of the ring that teleports the vehicle. The camera looks back during take-off. Once it has turned forward, the player
    /// has a second left to steer for this ring.
    /// </summary>
    private const float EntranceZ = 100;

    /// <summary>Z coordinate of the ring where a teleported vehicle comes out.</summary>
    private const float ExitZ = 160;

    /// <summary>Radius of the two rings between which vehicles are teleported, in metres.</summary>
    private const float DoorRadius = 5;

    /// <summary>
    /// Distance from the middle of the course to the two teleporting rings, in metres. Players have to steer far to the side to reach
    /// them.
    /// </summary>
    private const float DoorDistance = 10;

    /// <summary>Colour of the two teleporting rings. Nothing else in the air has it.</summary>
    private static readonly Color DoorBlue = Color.Hex("1F55FF");

    /// <summary>Reward for flying through the teleporting ring, in coins.</summary>
    private const int DoorCoins = 150;

    protected override string Aim => "aim_door";

    /// <summary>
    /// Two ordinary rings. Teleported vehicles come out right in front of the first one. The second one, on the other side of the course,
    /// is for players who have missed the first. Vehicles that fly straight on miss all rings.
    /// </summary>
    protected override Gift[] Gifts { get; } = [new() { Rings = [new(Gift.RingDistance), new(-Gift.RingDistance, 0.75f)] }];

    protected override float GiftsFrom => ExitZ + 64;

    protected override GroundCover Paving => Plaza.Fair;

    protected override GroundCover Outskirts => Lawn.Fairground;

    public override Daylight Light => Daylight.Afternoon;

    protected override bool HasLakes => true;

    protected override CourseLook RampLook => RampLooks.Fairground;

    protected override Heap[] HeapsBehind { get; } = [Heap.Balls, Heap.Tins, Heap.Balls];

    protected override Color[] Awnings { get; } = [Palette.Pink, Palette.Yellow];

    protected override Backstop Backstop => Backstop.BouncyCastle;

    protected override Punchline Punchline => Punchline.Bear;

    protected override Mesh[] BesideStart => [SplashThings.Ball(0), Things.Barrel(2), SplashThings.Ball(1)];

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        var line = Line.Points();
        foreach (var (at, side) in (ReadOnlySpan<(int, float)>)[(26, -4), (44, 4), (60, 0)])
            AddArrows(s, scenery, line[at] with { X = side }, line[at + 4] with { X = side });
        RopeLane.Build(s, scenery, line, 18, (16, 26));
        AddDoors(s, scenery);
        RingJump.Build(s);
        // Trampolines beside the course, where short flights end. Vehicles that steer there are thrown farther.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(11, 212), (-11, 226), (11, 244)])
            AddTrampoline(s, scenery, new Vector3(x, 0, z));
    }

    /// <summary>
    /// Adds two rings. A vehicle that flies into the first is teleported to the second. It comes out at the height at which it would have
    /// arrived there anyway, but with the upward speed that it had at the first ring. So it flies farther than without the rings.
    /// </summary>
    private void AddDoors(SceneBuilder s, SceneObject scenery)
    {
        var flight = FlightStops.Begin(s, Targets[LevelVersion]);
        var side = GiftSide;
        flight.LeadInto(s, new Vector3(0, Line.Lip, EntranceZ), side, DoorDistance);
        var entrance = Door(EntranceZ, isEntrance: true);
        entrance.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(DoorCoins, DoorCoins);
        entrance.ConnectedTeleport = Door(ExitZ);
        entrance.ConnectedTeleport.Get<MissedRing>()?.entrance = entrance.Transform;

        Teleport Door(float z, bool isEntrance = false)
        {
            var place = flight.AddStop(s, new Vector3(side * DoorDistance, Line.Lip, z));
            // Give the ring another parent object. The children of the flight path's object are hidden near the camera, but both rings must
            // stay visible.
            place.Transform.Parent = scenery.Transform;
            return AddRing(s, place, isEntrance);
        }
    }

    private static void AddArrows(SceneBuilder s, SceneObject scenery, Vector3 from, Vector3 to)
    {
        var pad = s.Object("Arrows", scenery, from);
        pad.Transform.LocalRotation = Maths.LookRotation(to - from);
        pad.AddZone(new Vector3(0, 1, 3), new Vector3(5, 2, 6));
        pad.Add<HiddenAfterJump>();
        var push = pad.Add<SpeedArrowsTrigger>();
        push.defaultColor = ScreenLook.Blue;
        push.highlightColor = Palette.Yellow;
        push.powerFactor = 1.08f;
        push.defaultMat = ContentStore.Shared(
            "speed arrow",
            static () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Colors = SurfaceColor.Material,
                    TwoSided = true,
                }.Make("speed arrow")
        );
        for (var i = 0; i < 4; i++)
            s.Put("Arrow", s.Shared("mesh speed arrow", Arrow), push.defaultMat, pad, new Vector3(0, 0.12f, i * 1.6f));
    }

    private static Mesh Arrow() => new MeshBuilder()
        .Quad(new(0, 0, 0.8f), new(0, 0, 1.8f), new(2.2f, 0, 0.6f), new(2.2f, 0, -0.4f))
        .Quad(new(-2.2f, 0, -0.4f), new(-2.2f, 0, 0.6f), new(0, 0, 1.8f), new(0, 0, 0.8f))
        .Build("speed arrow");

    private static Teleport AddRing(SceneBuilder s, SceneObject place, bool isEntrance)
    {
        var ring = s.Object("Ring", place);
        var look = s.Object("Look", ring);
        var mesh = s.Shared("mesh door", static () =>
        {
            var made = new MeshBuilder(91) { Variation = 0.02f };
            for (var i = 0; i < 20; i++)
                made.Paint(i % 4 < 2 ? DoorBlue : Color.Lerp(DoorBlue, Color.White, 0.4f)).Rod(On(i), On(i + 1), 0.8f, 8);
            return made.Build("ring");
        });
        var turn = s.Put("Rim", mesh, Paints.Gloss, look).Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = 1.5f;
        if (Levels.IsProduct && isEntrance)
        {
            // Always draw this ring at its real size. Other rings are enlarged while they are far away.
            RingLook.Add(s, ring, look, DoorRadius, DoorBlue).farSize = 1;
        }
        else if (Levels.IsProduct)
        {
            var missed = ring.Add<MissedRing>();
            missed.look = look.Transform;
            missed.radius = DoorRadius;
        }
        // Large rings that the vehicle misses must shrink early. Otherwise the edge of the frame would cut them off.
        ring.Get<MissedRing>()?.closeBefore = 0.45f;
        ring.AddZone(new Vector3(2 * DoorRadius - 1.5f, 2 * DoorRadius + 3, 2));
        if (!isEntrance)
            return ring.Add<Teleport>();
        // A film of light inside the ring marks it as a door.
        var light = s.Shared(
            "ring skin",
            static () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Blend = SurfaceBlend.Fade,
                    Color = Color.Lerp(DoorBlue, Color.White, 0.2f),
                    TwoSided = true,
                }.Make("ring skin")
        );
        var skin = s.Put("Skin", AirThings.Disc, light, look, default, default, DoorRadius).WithoutShadow();
        skin.Add<FadingPane>().pane = skin.Get<MeshRenderer>()!;
        return ring.Add<Teleport>();
    }

    private static Vector3 On(int step)
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / 20);
        return new Vector3(cos * DoorRadius, sin * DoorRadius, 0);
    }

    /// <summary>A point of the star's outline. Every second one is a tip.</summary>
    private static Vector3 OnStar(int step)
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / 10);
        return new Vector3(sin, 0, cos) * (step % 2 == 0 ? 4.4f : 1.9f) + new Vector3(0, 1.08f, 0);
    }

    private static void AddTrampoline(SceneBuilder s, SceneObject scenery, Vector3 at)
    {
        var frame = s.Put("Trampoline", s.Shared("mesh trampoline", static () =>
        {
            var mesh = new MeshBuilder(92) { Variation = 0.02f };
            mesh.Paint(Color.Hex("2E8BF0")).Cylinder(new(0, 0.9f, 0), 8, 0.1f, 24);
            // Add a woven pattern. Without it, the trampoline would look like a hole in the meadow.
            for (var i = -3; i <= 3; i++)
            {
                var off = i * 2f;
                var half = MathF.Sqrt(60 - 4 * i * i);
                mesh.Paint(Color.Hex("5CACFA"))
                    .Quad(
                        new(off - 0.2f, 1.02f, -half),
                        new(off - 0.2f, 1.02f, half),
                        new(off + 0.2f, 1.02f, half),
                        new(off + 0.2f, 1.02f, -half)
                    )
                    .Quad(
                        new(-half, 1.03f, off - 0.2f),
                        new(-half, 1.03f, off + 0.2f),
                        new(half, 1.03f, off + 0.2f),
                        new(half, 1.03f, off - 0.2f)
                    );
            }
            for (var i = 0; i < 10; i++)
                mesh.Paint(Palette.White).Triangle(new(0, 1.08f, 0), OnStar(i), OnStar(i + 1));
            for (var i = 0; i < 16; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
                var (next, ahead) = MathF.SinCos((i + 1) * MathF.Tau / 16);
                mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.Yellow)
                    .Rod(new(cos * 8.3f, 1, sin * 8.3f), new(ahead * 8.3f, 1, next * 8.3f), 0.45f, 6);
                if (i % 4 == 0)
                    mesh.Paint(Palette.Steel).Rod(new(cos * 8.3f, 0, sin * 8.3f), new(cos * 8.3f, 1, sin * 8.3f), 0.25f, 6);
            }
            return mesh.Build("trampoline");
        }), Paints.Matte, scenery, at);
        // Hide the trampoline while the camera is close to it. This can happen when a vehicle crashes near the trampoline.
        frame.Add<ClearView>().near = 9.5f;
        frame.AddZone(new Vector3(0, 0.5f, 0), new Vector3(15, 1, 15));
        var bounce = frame.Add<TrampolineTrigger>();
        // The trampoline throws a vehicle only once. After the second landing the vehicle comes to rest.
        bounce.setColliderCollision = true;
        bounce.trampolinePower = 0.6f;
        bounce.constantVelocityToAdd = 9;
        bounce.clipsOnTrigger = [ClipType.bounceCartoon];
    }
}
