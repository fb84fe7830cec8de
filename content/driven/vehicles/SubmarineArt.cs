/*
 * Models a submarine as a drivable vehicle, with z pointing forward and y up. The dimensions in
 * Shape also carry the factory that creates the art object for them. Build makes the hull, and the
 * overridden parts supply meshes that take the place of a car's bonnet, doors, bumpers, wing and
 * lamps. The static methods work on a scene instead: they add the winner's boat, the captain in
 * the played vehicle and the turning propeller. The parts fit together only through shared
 * constants such as MiddleHeight, Hatch and Propeller, and through numbers matched by hand.
 */
namespace GameContent;

/// <summary>A round submarine with a large window and a propeller. It has wheels for the sea floor.</summary>
internal sealed class SubmarineArt(CarShape car) : CarArt(car)
{
    /// <summary>
    /// Build selects the white belly by corner number, so its range 9 to 14 holds only for 16
    /// sides.
    /// </summary>
    private const int Sides = 16;
    /// <summary>
    /// Height of the hull's long axis. The window, fins, portholes and propeller follow it, but the
    /// tower, hatch, lamps, periscope and gripper arms have absolute heights and must be moved
    /// separately.
    /// </summary>
    private const float MiddleHeight = 1.35f;

    private static readonly Color Brass = Color.Hex("F2A93B");
    private static readonly Color Glass = Color.Hex("8FE4FF");

    /// <summary>Scale of the captain in the hatch, so that he is visible from afar.</summary>
    private const float CaptainScale = 1.5f;

    /// <summary>Position of the captain's feet in the hatch.</summary>
    private static readonly Vector3 Hatch = new(0, 1.75f, -0.12f);

    private static readonly BodyPose Triumph = new()
    {
        Chest = new(-6, 0, 4),
        Head = new(6, 0, 0),
        LeftArm = new(-10, 0, -148),
        RightArm = new(-10, 0, -148),
    };

    public static readonly CarShape Shape = new()
    {
        Name = "submarine",
        Length = 4.6f,
        Width = 2.5f,
        Sill = 0.5f,
        Belt = 1.5f,
        Nose = 1.9f,
        Tail = 1.7f,
        Roof = 2.7f,
        WheelRadius = 0.46f,
        WheelWidth = 0.42f,
        FrontAxle = 1.25f,
        RearAxle = -1.15f,
        Screen = 0.9f,
        RoofFront = 0.5f,
        RoofRear = -0.6f,
        RearScreen = -1.1f,
        Paint = Palette.Yellow,
        Accent = Palette.RailRed,
        Hub = Palette.RailRed,
        MakeArt = static shape => new SubmarineArt(shape),
    };

    protected override void Build(MeshBuilder mesh)
    {
        (float Z, float Size)[] rings =
        [
            (-2.1f, 0.24f),
            (-1.75f, 0.58f),
            (-1.1f, 0.9f),
            (-0.3f, 1.04f),
            (0.6f, 1.04f),
            (1.2f, 0.94f),
            (1.32f, 0.98f),
            (1.46f, 0.9f),
        ];
        // The ring tests come first, so the brass front and the accent band run all the way around
        // and the white belly doesn't cut through them. Corners 9 to 14 lie at 213.75 to 326.25
        // degrees in Ring, which is the underside.
        mesh.Paint(Car.Paint)
            .Loft(
                [.. rings.Select(static ring => Ring(ring.Z, ring.Size))],
                true,
                (ring, side) =>
                    ring >= 5 ? Brass
                    : ring == 2 ? Car.Accent
                    : side is >= 9 and <= 14 ? Palette.White
                    : null
            );
        AddPane(mesh);
        mesh.Paint(Car.Paint).Side(0.9f, 0.12f, new(-0.75f, 2.2f), new(-0.6f, 2.72f), new(0.35f, 2.72f), new(0.6f, 2.2f));
        mesh.Paint(Car.Accent).Box(new(0, 2.76f, -0.12f), new(0.98f, 0.1f, 1.1f), 0.04f);
        // The rudder's fins.
        foreach (var turn in (ReadOnlySpan<float>)[0, 90, 180, 270])
            mesh.Push()
                .Move(0, MiddleHeight, 0)
                .Turn(0, 0, turn)
                .Side(0.1f, 0.03f, new(-2.25f, 0.3f), new(-2.4f, 1.12f), new(-1.9f, 1.12f), new(-1.4f, 0.6f))
                .Pop();
        // Each strut starts at wheel centre height and leans inward to the hull. The factor 0.9
        // also draws its upper end toward the middle of the boat, for example from z = 1.25 to
        // 1.125 at the front.
        foreach (var z in (ReadOnlySpan<float>)[Car.FrontAxle, Car.RearAxle])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Steel).Rod(new(side * 0.95f, Car.WheelRadius, z), new(side * 0.6f, 0.95f, z * 0.9f), 0.11f, 7);
    }

    /// <summary>Adds the large bright window at the front, with reflections.</summary>
    private static void AddPane(MeshBuilder mesh)
    {
        mesh.Paint(Glass).Blob(new(0, MiddleHeight, 1.42f), new Vector3(0.8f, 0.72f, 0.36f), 0, 2);
        var shine = new Vector3[6];
        // Angles are in degrees, counted from +x toward the top, so both arcs lie on the upper
        // half at negative x. They share one array, so Ribbon has to read the points before the
        // second pass overwrites them.
        foreach (var (from, to, wide) in (ReadOnlySpan<(float, float, float)>)[(112, 168, 0.13f), (120, 150, 0.07f)])
        {
            for (var i = 0; i < shine.Length; i++)
            {
                // Dividing by 5f, not by 6, makes the last point reach the end angle exactly. The
                // width also selects the radius: the wide arc lies at 0.56, the narrow one at
                // 0.34.
                var ((sin, cos), far) = (
                    MathF.SinCos(Maths.Lerp(from, to, i / (shine.Length - 1f)) * Maths.ToRadians),
                    wide > 0.1f ? 0.56f : 0.34f
                );
                // This follows the ellipsoid of the pane, since 0.64 is 0.8 squared and 0.8 * 0.9
                // is its height of 0.72. Starting at 1.46 instead of 1.42 keeps the arc 0.04 in
                // front of the glass. With far = 0.56, z is about 1.72. Radii above 0.8 would give
                // NaN.
                shine[i] = new Vector3(cos * far, MiddleHeight + sin * far * 0.9f, 1.46f + 0.36f * MathF.Sqrt(1 - far * far / 0.64f));
            }
            mesh.Paint(Palette.White).Ribbon(shine, wide, 0.03f);
        }
    }

    private static Vector3[] Ring(float z, float size)
    {
        var ring = new Vector3[Sides];
        for (var i = 0; i < Sides; i++)
        {
            // The half step puts corners 3 and 4 at 78.75 and 101.25 degrees, so the hull has a
            // flat strip on top instead of an edge.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Sides);
            ring[i] = new Vector3(cos * size, MiddleHeight + sin * size * 0.9f, z);
        }
        return ring;
    }

    /// <summary>The hatch with the wheel that opens it, in place of a bonnet.</summary>
    public override Mesh Bonnet =>
        Shared(
            "hatch",
            mesh =>
                mesh.Paint(Brass)
                    .Cylinder(new(0, 2.8f, -0.12f), 0.36f, 0.1f, 12)
                    .Paint(Car.Accent)
                    .Cylinder(new(0, 2.94f, -0.12f), 0.2f, 0.05f, 10)
                    .Paint(Palette.Steel)
                    .Cylinder(new(0, 2.88f, -0.12f), 0.05f, 0.1f, 6)
        );

    /// <summary>Two portholes, and the fin that steers up and down, in place of a door.</summary>
    public override Mesh Door(bool left) => Shared(left ? "left portholes" : "right portholes", mesh =>
    {
        // Left is negative x. The turn by 82 degrees tips each cylinder's upright axis outward, so
        // the glass, moved 0.1 along that axis, ends up on the outer face of the brass.
        var side = left ? -1 : 1;
        foreach (var z in (ReadOnlySpan<float>)[-0.3f, 0.55f])
            mesh.Push()
                .Move(side * 0.98f, MiddleHeight + 0.22f, z)
                .Turn(0, 0, side * -82)
                .Paint(Brass)
                .Cylinder(default, 0.34f, 0.12f, 12)
                .Paint(Glass)
                .Cylinder(new(0, 0.1f, 0), 0.23f, 0.05f, 10)
                .Pop();
        mesh.Paint(Car.Accent)
            .Push()
            .Move(side * 1.32f, MiddleHeight - 0.12f, 0.1f)
            .Turn(-8, 0, side * -6)
            .Box(default, new(0.72f, 0.09f, 0.66f), 0.03f)
            .Pop();
    });

    /// <summary>Two gripper arms, in place of a front bumper.</summary>
    public override Mesh FrontBumper => Shared("arms", mesh =>
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Steel)
                .Rod(new(side * 0.6f, 0.8f, 1.2f), new(side * 0.8f, 0.62f, 2.1f), 0.09f, 7)
                .Paint(Car.Accent)
                .Blob(new(side * 0.8f, 0.62f, 2.1f), 0.16f, 0, 1);
            // The fingers set no paint of their own and keep the accent colour of the joint.
            foreach (var finger in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(side * 0.8f, 0.62f, 2.15f), new(side * 0.8f + finger * 0.16f, 0.62f, 2.5f), 0.09f);
        }
    });

    /// <summary>A ring around the propeller, in place of a rear bumper.</summary>
    public override Mesh RearBumper => Shared("screw guard", static mesh =>
    {
        // At radius 0.78 the circumference is about 4.9, or 0.35 for each of 14 pieces. The boxes
        // are 0.37 wide, so they overlap slightly. Fewer pieces need wider boxes to keep the ring
        // closed.
        const int pieces = 14;
        mesh.Paint(Brass);
        for (var i = 0; i < pieces; i++)
            mesh.Push()
                .Move(0, MiddleHeight, Propeller)
                .Turn(0, 0, i * 360f / pieces)
                .Box(new(0, 0.78f, 0), new(0.37f, 0.08f, 0.34f), 0.02f)
                .Pop();
    });

    /// <summary>The periscope, in place of a rear wing.</summary>
    public override Mesh Wing => Shared("periscope", mesh =>
    {
        mesh.Paint(Palette.Steel)
            .Rod(new(0, 2.7f, -0.5f), new(0, 3.5f, -0.5f), 0.08f, 8)
            .Paint(Car.Accent)
            .Rod(new(0, 3.46f, -0.56f), new(0, 3.46f, -0.14f), 0.12f, 8);
        // The glass is thinner than the tube around it and ends 0.04 farther forward, so only its
        // tip shows.
        mesh.Paint(Glass).Rod(new(0, 3.46f, -0.15f), new(0, 3.46f, -0.1f), 0.09f, 8);
    });

    public override Mesh HeadLamps => Shared("head lamps", static mesh =>
    {
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var x in (ReadOnlySpan<float>)[-0.62f, 0.62f])
            mesh.Push().Move(x, 2.16f, 1.02f).Turn(90, 0, 0).Cylinder(default, 0.17f, 0.24f, 12).Pop();
    });

    public override Mesh TailLamps => Shared("tail lamps", static mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            mesh.Blob(new(x, 2, -1.45f), 0.14f, 0, 1);
    });

    /// <summary>
    /// Shared by the guard and the propeller so that they stay in one plane, just behind the last
    /// hull ring at -2.1.
    /// </summary>
    private const float Propeller = -2.32f;

    /// <summary>Adds the winning boat. It comes out of the giant shell that is the target, with a pearl in its gripper arms.</summary>
    public static void PutWinner(SceneBuilder s, RearWheelDrive vehicle)
    {
        var winner = WinnersDouble.Put(s, vehicle, rides: true);
        winner.withTarget = (
            new(new(-0.22f, -0.37f), 7.2f, new(0.3f, 0.2f), 82, 6),
            new(new(-0.2f, -0.3f), 7.6f, new(0.34f, 0.24f), 78, 4)
        );
        // Show the shell far above the winner on the screen. If the shell were closer to him there, the camera would have to be below the
        // sea floor.
        winner.resultShot = new(new(0, -0.15f), 12, new(0, 0.53f), 58, 3);
        winner.exitDistance = 26;
        winner.wheelieAngle = 14;
        winner.turnsTarget = true;
        winner.look.Add<MeshRenderer>().Show(Bikes.Whole(Shape), Paints.Gloss, Paints.Glass);
        var captain = s.Object("Captain", winner.look, Hatch, default, new Vector3(CaptainScale));
        // The pose needs these bones, so they are built before DriverPose.Take.
        winner.bones = DriverBody.Build(s, captain, Suit.Racer);
        winner.inAir = Triumph.Limbs;
        DriverPose.Take(winner.bones, winner.inAir);
        // Without a lamp, the boat would be a shadow in deep water.
        var lamp = s.Object("Lamp", winner.look, new Vector3(-1, 4.6f, 5)).Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Color = Color.Hex("FFF1DC");
        // The lamp is about 8.1 from the propeller if the boat isn't scaled, so this range still
        // reaches the stern.
        lamp.Range = 11;
        lamp.Intensity = 3.2f;
        // As a child of the boat's look, the pearl moves along with it. It sits midway between the
        // arms, at the z where the fingers end.
        s.Put("Treasure", ReefThings.Treasure, Paints.Shining, winner.look, new Vector3(0, 0.12f, 2.5f), new Vector3(20, 0, 0), 0.78f);
    }

    /// <summary>
    /// Uses the same place and scale as PutWinner, so the captain sits alike in both boats.
    /// </summary>
    public static void PutCaptain(SceneBuilder s, RearWheelDrive vehicle) =>
        Captain.Put(s, vehicle.Object, Hatch, CaptainScale, Suit.Racer);

    /// <summary>Adds the turning propeller, which leaves bubbles instead of smoke and fire.</summary>
    public static void AddScrew(SceneBuilder s, RearWheelDrive vehicle)
    {
        // The propeller is an object of its own because it turns while the hull doesn't. Its mesh
        // is built around its own origin, which lies on the hull's axis.
        var screw = s.Object("Screw", vehicle.Object, new Vector3(0, MiddleHeight, Propeller));
        screw.Layer = RearWheelDrive.CarLayerValue;
        screw.Add<MeshRenderer>().Show(s.Shared("mesh screw", static () =>
        {
            var mesh = new MeshBuilder { Variation = 0.03f };
            mesh.Paint(Palette.Steel).Blob(default, 0.17f, 0, 1);
            // Each blade is turned to its quarter first, then moved outward and pitched by 32
            // degrees. Its tip reaches 0.38 + 0.28 = 0.66, which clears the guard's inner edge at
            // about 0.74.
            for (var i = 0; i < 4; i++)
                mesh.Push().Turn(0, 0, i * 90).Move(0, 0.38f, 0).Turn(0, 32, 0).Box(default, new(0.3f, 0.56f, 0.05f), 0.02f).Pop();
            return mesh.Build("screw");
        }), Paints.Matte);
        var turn = screw.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = 14;
        // The vehicle's particle systems must be assigned before this call, flyParticles included,
        // because it is used without a null check. Inactive systems below it are converted too.
        foreach (
            var pipe in (ParticleSystem[])
                [
                    .. vehicle.boostParticlesOnVehicle,
                    .. vehicle.exhoustParticles,
                    .. vehicle.flyParticles!.AllBelow<ParticleSystem>(inactive: true),
                ]
        )
            WaterLooks.BecomeBubbles(pipe);
    }
}
