namespace GameContent;

/// <summary>
/// Builds the meshes of a car from its measurements. Each detachable part is a separate mesh; all of them share the
/// car's origin.
/// </summary>
internal class CarArt(CarShape car)
{
    // Cross-section of the hull from side to side: distance from the middle, as a fraction of half the width, and how much lower the upper
    // edge is there than in the middle, in metres.
    private static readonly (float Out, float Down)[] Slices =
        [(-1, 0.13f), (-0.9f, 0.02f), (-0.24f, 0), (0.24f, 0), (0.9f, 0.02f), (1, 0.13f)];

    protected CarShape Car => car;
    protected float Front => car.Length / 2;
    protected float Back => -car.Length / 2;
    protected float Half => car.Width / 2;
    private Color Shade => Color.Lerp(car.Paint, Palette.Dark, 0.18f);

    /// <summary>
    /// The whole car as one mesh, for cars without detachable parts. It has the same two material slots as the body.
    /// </summary>
    public Mesh Whole =>
        ContentStore.Shared($"mesh whole {car.Name}", () => new MeshBuilder().Build("whole " + car.Name, mesh => Icons.AddCar(mesh, car)));

    /// <summary>The body. It has two material slots: paint and glass.</summary>
    public Mesh Body => Shared("body", mesh =>
    {
        Build(mesh);
        Dents(mesh);
    });

    protected virtual void Build(MeshBuilder mesh)
    {
        Hull(mesh);
        if (car.Open)
            Cockpit(mesh);
        else
            Cabin(mesh);
        Openings(mesh);
        Underside(mesh);
        Grille(mesh);
        Tail(mesh);
    }

    protected Mesh Shared(string part, Action<MeshBuilder> make) => ContentStore.Shared($"mesh car {car.Name} {part}", () =>
    {
        var mesh = new MeshBuilder(61)
        {
            Variation = 0.035f,
            EdgeLight = 0.28f,
            Bend = (new Vector3(0, car.Belt - 0.35f, 0), new Vector3(1.1f, 1, 2.3f) * (car.Width / 2), 0.4f),
        };
        return mesh.Build($"{car.Name} {part}", make);
    });

    // Outline of the car as seen from the side: up at the rear, forward to the nose, and back along the bottom with an arch over each
    // wheel.
    private List<Vector2> Outline()
    {
        var line = new List<Vector2>
        {
            new(Back + 0.12f, car.Sill + 0.08f),
            new(Back, car.Sill + 0.25f),
            new(Back + 0.03f, car.Tail - 0.12f),
            new(Back + 0.12f, car.Tail),
        };
        line.Add(new Vector2(car.RearScreen, car.Belt));
        line.Add(new Vector2(car.Screen, car.Belt));
        line.Add(new Vector2(Front - 0.35f, car.Nose + 0.05f));
        line.Add(new Vector2(Front - 0.06f, car.Nose - 0.08f));
        line.Add(new Vector2(Front, car.Sill + 0.2f));
        line.Add(new Vector2(Front - 0.14f, car.Sill));
        Arch(line, car.FrontAxle);
        Arch(line, car.RearAxle);
        return line;
    }

    private void Arch(List<Vector2> line, float axle)
    {
        var radius = car.WheelRadius + 0.1f;
        var reach = MathF.Sqrt(Math.Max(0, radius * radius - (car.Sill - car.WheelRadius) * (car.Sill - car.WheelRadius)));
        var start = MathF.Atan2(car.Sill - car.WheelRadius, reach);
        const int pieces = 6;
        for (var i = 0; i <= pieces; i++)
        {
            var angle = start + (MathF.PI - 2 * start) * i / pieces;
            line.Add(new Vector2(axle + MathF.Cos(angle) * radius, car.WheelRadius + MathF.Sin(angle) * radius));
        }
    }

    private float WidthAt(float z, float y)
    {
        var toNose = Maths.Clamp01((z - car.FrontAxle) / (Front - car.FrontAxle));
        var toTail = Maths.Clamp01((car.RearAxle - z) / (car.RearAxle - Back));
        return Half * (1 - 0.13f * toNose * toNose - 0.07f * toTail * toTail) * (1 - 0.05f * Maths.Clamp01((car.Sill + 0.25f - y) / 0.3f));
    }

    private void Hull(MeshBuilder mesh)
    {
        var outline = Outline();
        var sections = new List<Vector3[]>();
        foreach (var (reach, down) in Slices)
            sections.Add(outline.Select((p, i) =>
            {
                var top = i is >= 2 and <= 7;
                var y = p.Y - (top ? down : 0) + (top && Math.Abs(reach) < 0.5f ? 0.03f : 0);
                return new Vector3(reach * WidthAt(p.X, p.Y), y, p.X);
            }).ToArray());
        mesh.Color = car.Paint;
        mesh.Loft(sections, true, (slice, edge) =>
            edge is >= 9 or 0 ? Palette.Dark
            : car.Stripe && slice == 2 && edge is >= 2 and <= 7 ? car.Accent
            : slice is 0 or 4 ? Shade : null);
        // A light line along each side, just below the windows.
        mesh.Color = Color.Lerp(car.Paint, Palette.White, 0.3f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(
                new Vector3(side * (Half - 0.05f), car.Belt - 0.1f, car.RearScreen),
                new Vector3(side * (Half - 0.05f), car.Belt - 0.1f, car.Screen),
                0.05f,
                0.03f
            );
    }

    private void Cabin(MeshBuilder mesh)
    {
        var low = Half * 0.86f;
        var high = Half * 0.68f;
        var roof = car.Roof;
        var belt = car.Belt - 0.03f;
        var glass = Color.Hex("1E3A5F");
        Vector3[] foot =
        [
            new(-low, belt, car.RearScreen),
            new(-low, belt, car.Screen),
            new(low, belt, car.Screen),
            new(low, belt, car.RearScreen),
        ];
        Vector3[] head =
        [
            new(-high, roof - 0.07f, car.RoofRear),
            new(-high, roof - 0.07f, car.RoofFront),
            new(high, roof - 0.07f, car.RoofFront),
            new(high, roof - 0.07f, car.RoofRear),
        ];
        mesh.Paint(glass, 1).Loft([foot, head]);
        // Pillars in the colour of the car, from the lower edge of the windows to the roof.
        mesh.Paint(car.Paint, 0);
        for (var i = 0; i < 4; i++)
            mesh.Beam(foot[i], head[i], 0.13f, 0.13f, 0.02f);
        var middle = (car.RoofFront + car.RoofRear) / 2;
        foreach (var side in new[] { -1, 1 })
            mesh.Beam(new Vector3(side * low * 0.995f, belt, middle - 0.05f), new Vector3(side * high, roof - 0.1f, middle), 0.1f, 0.08f);
        var length = car.RoofFront - car.RoofRear;
        mesh.Box(new Vector3(0, roof - 0.05f, middle), new Vector3(high * 2 + 0.14f, 0.13f, length + 0.16f), 0.05f);
        if (car.Stripe)
            mesh.Paint(car.Accent).Box(new Vector3(0, roof + 0.015f, middle), new Vector3(Half * 0.46f, 0.02f, length + 0.02f));
        mesh.Paint(Palette.Dark);
        foreach (var x in (ReadOnlySpan<float>)[-Half * 0.28f, Half * 0.28f, -high * 0.92f, high * 0.92f])
            mesh.Box(new Vector3(x, roof + 0.016f, middle), new Vector3(0.022f, 0.012f, length));
        if (car.Scoop)
            mesh.Box(new Vector3(0, roof + 0.05f, car.RoofFront - 0.24f), new Vector3(Half * 0.5f, 0.11f, 0.34f), 0.035f);
        mesh.Rod(
            new Vector3(high * 0.62f, roof, car.RoofRear + 0.12f),
            new Vector3(high * 0.62f, roof + 0.56f, car.RoofRear - 0.14f),
            0.014f,
            4
        );
        Glare(mesh, foot[0], head[0], head[3], foot[3]);
        Glare(mesh, foot[2], head[2], head[1], foot[1]);
    }

    /// <summary>Two slanted reflections on a window. The corners are given clockwise from the lower left one.</summary>
    private static void Glare(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var lift = Maths.Normalise(Vector3.Cross(b - a, d - a)) * 0.012f;
        mesh.Paint(Color.Hex("5FA8E0"), 1);
        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(0.56f, 0.72f), (0.77f, 0.82f)])
            mesh.Quad(At(from, 0.12f), At(from + 0.07f, 0.9f), At(to + 0.07f, 0.9f), At(to, 0.12f));
        mesh.Slot = 0;

        Vector3 At(float across, float up) => Vector3.Lerp(Vector3.Lerp(a, d, across), Vector3.Lerp(b, c, across), up) + lift;
    }

    // Two seats behind a low windscreen. The dark top of the solid hull serves as the floor.
    private void Cockpit(MeshBuilder mesh)
    {
        var belt = car.Belt + 0.035f;
        var half = Half * 0.8f;
        mesh.Paint(Color.Hex("2A2A36"), 0)
            .Box(new Vector3(0, belt, (car.Screen + car.RearScreen) / 2), new Vector3(half * 2, 0.06f, car.Screen - car.RearScreen), 0.02f);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.Paint(Color.Hex("B9673A")).Push().Move(side * half * 0.48f, belt, car.RoofRear).Turn(-12, 0, 0);
            mesh.Box(new Vector3(0, 0.14f, 0), new Vector3(half * 0.74f, 0.34f, 0.14f), 0.05f)
                .Box(new Vector3(0, 0.36f, 0), new Vector3(half * 0.4f, 0.12f, 0.12f), 0.04f)
                .Pop();
        }
        mesh.Paint(car.Paint);
        mesh.Box(new Vector3(0, belt + 0.02f, car.RearScreen + 0.02f), new Vector3(half * 2 + 0.1f, 0.12f, 0.2f), 0.04f);
        // The roll bar is behind the seats, and the windscreen leans back over the dashboard.
        Vector3[] bar =
        [
            new(-half, belt, car.RoofRear - 0.2f),
            new(-half * 0.8f, car.Roof + 0.12f, car.RoofRear - 0.24f),
            new(half * 0.8f, car.Roof + 0.12f, car.RoofRear - 0.24f),
            new(half, belt, car.RoofRear - 0.2f),
        ];
        Vector3[] frame =
        [
            new(-half, belt, car.Screen),
            new(-half * 0.86f, car.Roof, car.RoofFront),
            new(half * 0.86f, car.Roof, car.RoofFront),
            new(half, belt, car.Screen),
        ];
        for (var i = 0; i < 3; i++)
        {
            mesh.Paint(Palette.Steel).Rod(bar[i], bar[i + 1], 0.045f, 7);
            mesh.Paint(car.Accent).Beam(frame[i], frame[i + 1], 0.06f, 0.05f, 0.015f);
        }
        mesh.Paint(Color.Hex("1E3A5F"), 1).Quad(frame[0], frame[1], frame[2], frame[3]).Quad(frame[3], frame[2], frame[1], frame[0]);
        mesh.Slot = 0;
    }

    /// <summary>Distance between the rear edge of a door and the rear edge of the dark opening that the door covers, in metres.</summary>
    private const float OpeningInset = 0.1f;

    // The interior that becomes visible when a door or the bonnet has come off.
    private void Openings(MeshBuilder mesh)
    {
        foreach (var side in new[] { -1, 1 })
        {
            mesh.Paint(Color.Hex("1C1C26"));
            // The opening is smaller than the door. Otherwise a closed door would look open from behind.
            Panel(mesh, side, 0.004f, 0.012f, OpeningInset);
            AddSeat(mesh, side * (Half + 0.014f));
        }
        var z = (car.Screen + Front) / 2;
        var length = (Front - car.Screen) * 0.62f;
        mesh.Push().Move(0, BonnetHeight(z) - 0.02f, z).Turn(BonnetSlope, 0, 0);
        mesh.Paint(Color.Hex("3A3A46")).Box(Vector3.Zero, new Vector3(Half * 1.3f, 0.08f, length), 0.02f);
        // The engine, its battery and a tank. They are flat, because the bonnet lies on them.
        mesh.Paint(Color.Hex("C9CED8")).Box(new(0, 0.045f, 0), new(Half * 0.56f, 0.05f, length * 0.8f));
        mesh.Paint(Palette.SteelBlue).Box(new(Half * 0.46f, 0.045f, -length * 0.24f), new(Half * 0.24f, 0.05f, length * 0.3f));
        mesh.Paint(Palette.White).Box(new(Half * -0.46f, 0.045f, -length * 0.28f), new(Half * 0.2f, 0.05f, length * 0.22f));
        mesh.Paint(Palette.Yellow);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(side * Half * 0.15f, 0.055f, 0), new(Half * 0.14f, 0.06f, length * 0.62f));
        mesh.Pop();
    }

    /// <summary>A flat seat on the dark panel that represents the open doorway.</summary>
    private void AddSeat(MeshBuilder mesh, float x)
    {
        var low = car.Sill + 0.14f;
        var high = car.Belt - 0.2f;
        var rear = car.RearAxle + car.WheelRadius + 0.2f + OpeningInset;
        mesh.Paint(Color.Hex("B9673A")).Push().Move(x, low, Math.Max((car.RoofFront + car.RoofRear) / 2, rear + 0.36f));
        mesh.Box(new Vector3(0, 0.07f, 0.12f), new Vector3(0.008f, 0.14f, 0.5f));
        mesh.Turn(-14, 0, 0).Box(new Vector3(0, (high - low) / 2, -0.16f), new Vector3(0.008f, high - low, 0.15f)).Pop();
    }

    /// <summary>
    /// Frame, engine, exhaust and axles. They are visible when a wreck lies on its roof, when the car flies overhead,
    /// and when a wheel is lost.
    /// </summary>
    private void Underside(MeshBuilder mesh)
    {
        var rear = car.RearAxle + car.WheelRadius + 0.15f;
        var front = car.FrontAxle - car.WheelRadius - 0.15f;
        mesh.Paint(car.Paint);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new Vector3(side * Half * 0.78f, car.Sill, (rear + front) / 2), new Vector3(Half * 0.22f, 0.07f, front - rear));
        mesh.Paint(Color.Hex("6E7688"));
        mesh.Box(new Vector3(0, car.Sill, front - 0.2f), new Vector3(Half * 0.8f, 0.14f, 0.7f));
        foreach (var axle in (ReadOnlySpan<float>)[car.RearAxle, car.FrontAxle])
            mesh.Rod(new Vector3(-Half * 0.8f, car.WheelRadius, axle), new Vector3(Half * 0.8f, car.WheelRadius, axle), 0.06f, 5);
        mesh.Paint(Color.Hex("C9CED8"));
        mesh.Rod(new Vector3(Half * 0.25f, car.Sill - 0.03f, rear), new Vector3(Half * 0.25f, car.Sill - 0.03f, front - 0.5f), 0.05f, 5);
        mesh.Box(new Vector3(Half * 0.25f, car.Sill - 0.02f, rear + 0.3f), new Vector3(0.3f, 0.12f, 0.6f));
    }

    private float BonnetHeight(float z) =>
        Maths.Lerp(car.Belt, car.Nose + 0.05f, (z - car.Screen) / (Front - 0.35f - car.Screen)) + 0.03f;

    private float BonnetSlope => MathF.Atan2(car.Belt - car.Nose - 0.05f, Front - 0.35f - car.Screen) * Maths.ToDegrees;

    private void Panel(MeshBuilder mesh, int side, float gap, float thickness, float within = 0)
    {
        var from = car.RearAxle + car.WheelRadius + 0.2f + within;
        var to = car.FrontAxle - car.WheelRadius - 0.2f;
        var low = car.Sill + 0.07f;
        var high = car.Belt - 0.16f;
        var x = side * (Half + gap + thickness / 2);
        mesh.Box(
            new Vector3(x, (low + high) / 2, (from + to) / 2),
            new Vector3(thickness, high - low, to - from),
            Math.Min(0.03f, thickness * 0.45f)
        );
    }

    private void Grille(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Dark);
        mesh.Box(new Vector3(0, car.Nose - 0.17f, Front - 0.03f), new Vector3(Half * 0.95f, 0.17f, 0.1f), 0.03f);
        // The dark frames around the lamps.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push()
                .Move(side * Half * 0.62f, car.Nose - 0.12f, Front - 0.075f)
                .Turn(0, side * 10, 0)
                .Box(Vector3.Zero, new Vector3(0.5f, 0.27f, 0.12f), 0.02f)
                .Pop();
    }

    /// <summary>The boot lid, a dark panel around the lamps, and a number plate.</summary>
    private void Tail(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Dark).Box(new Vector3(0, car.Tail - 0.2f, Back + 0.02f), new Vector3(Half * 1.82f, 0.27f, 0.06f), 0.02f);
        Vector3[] lid = [Lid(-0.74f, 0.06f), Lid(-0.74f, 0.94f), Lid(0.74f, 0.94f), Lid(0.74f, 0.06f)];
        for (var i = 0; i < lid.Length; i++)
            mesh.Beam(lid[i], lid[(i + 1) % lid.Length], 0.024f, 0.012f);
        // The number plate is between the lamps. Lower down, the bumper would hide it from behind.
        Plate(mesh, new Vector3(0, car.Tail - 0.2f, Back - 0.03f), -1);

        Vector3 Lid(float side, float part) => Vector3.Lerp(
            new Vector3(side * Half, car.Tail + 0.006f, Back + 0.14f), new Vector3(side * Half, car.Belt + 0.006f, car.RearScreen), part);
    }

    /// <param name="facing">1 if the plate faces forward, -1 if it faces backward.</param>
    protected static void Plate(MeshBuilder mesh, Vector3 at, int facing)
    {
        mesh.Paint(Palette.Yellow).Box(at, new Vector3(0.52f, 0.15f, 0.04f), 0.012f).Paint(Palette.Dark);
        for (var i = 0; i < 5; i++)
                mesh.Box(at + new Vector3((i - 2) * 0.085f, 0, facing * 0.021f), new Vector3(0.045f, 0.085f, 0.01f));
    }

    public virtual Mesh Bonnet => Shared("bonnet", mesh =>
    {
        var z = (car.Screen + Front) / 2 - 0.05f;
        mesh.Push().Move(0, BonnetHeight(z) + 0.035f, z).Turn(BonnetSlope, 0, 0);
        var length = (Front - car.Screen) * 0.78f;
        mesh.Paint(car.Paint).Box(Vector3.Zero, new Vector3(Half * 1.52f, 0.07f, length), 0.03f);
        if (car.Stripe)
            mesh.Paint(car.Accent).Box(new Vector3(0, 0.03f, 0), new Vector3(Half * 0.46f, 0.03f, length * 0.99f), 0.012f);
        if (car.Scoop)
            mesh.Paint(Palette.Dark).Box(new Vector3(0, 0.1f, -length * 0.18f), new Vector3(Half * 0.62f, 0.15f, length * 0.36f), 0.05f);
        mesh.Pop();
    });

    public virtual Mesh Door(bool left) => Shared(left ? "left door" : "right door", mesh =>
    {
        var side = left ? -1 : 1;
        mesh.Paint(car.Paint);
        Panel(mesh, side, 0.012f, 0.06f);
        mesh.Paint(Palette.Dark)
            .Box(new Vector3(side * (Half + 0.085f), car.Belt - 0.32f, -0.35f), new Vector3(0.04f, 0.05f, 0.2f), 0.015f);
        var mirror = new Vector3(side * (Half + 0.2f), car.Belt + 0.07f, car.Screen - 0.35f);
        mesh.Beam(mirror with { X = side * (Half * 0.86f) }, mirror, 0.05f);
        mesh.Paint(car.Paint).Box(mirror, new Vector3(0.22f, 0.17f, 0.13f), 0.04f);
        mesh.Paint(Color.Hex("8FD3F2")).Box(mirror - new Vector3(0, 0, 0.065f), new Vector3(0.17f, 0.12f, 0.02f));
    });

    public virtual Mesh FrontBumper => Shared("front bumper", mesh =>
    {
        var width = WidthAt(Front, car.Sill + 0.2f) * 2 + 0.1f;
        mesh.Paint(Palette.Dark).Box(new Vector3(0, car.Sill + 0.12f, Front - 0.02f), new Vector3(width, 0.24f, 0.32f), 0.07f);
        mesh.Paint(Color.Hex("4A4A58"))
            .Box(new Vector3(0, car.Sill + 0.02f, Front + 0.06f), new Vector3(width * 0.8f, 0.06f, 0.22f), 0.02f);
        Plate(mesh, new Vector3(0, car.Sill + 0.13f, Front + 0.15f), 1);
    });

    public virtual Mesh RearBumper => Shared("rear bumper", mesh =>
    {
        var width = WidthAt(Back, car.Sill + 0.2f) * 2 + 0.08f;
        // Use a light colour. A dark bumper would merge with the dark panel around the lamps.
        mesh.Paint(Color.Hex("C9CED8")).Box(new Vector3(0, car.Sill + 0.14f, Back + 0.02f), new Vector3(width, 0.24f, 0.3f), 0.07f);
        foreach (var x in new[] { -0.42f, 0.42f })
            mesh.Push().Move(x, car.Sill - 0.02f, Back + 0.05f).Turn(-90, 0, 0).Cylinder(Vector3.Zero, 0.07f, 0.26f, 8).Pop();
    });

    public virtual Mesh Wing => Shared("wing", mesh =>
    {
        var z = Back + 0.28f;
        mesh.Paint(Palette.Dark);
        foreach (var x in new[] { -Half * 0.55f, Half * 0.55f })
            mesh.Beam(new Vector3(x, car.Tail - 0.03f, z), new Vector3(x, car.Tail + 0.34f, z - 0.08f), 0.07f, 0.14f, 0.01f);
        mesh.Paint(car.Paint).Push().Move(0, car.Tail + 0.38f, z - 0.1f).Turn(-8, 0, 0);
        mesh.Box(Vector3.Zero, new Vector3(Half * 1.9f, 0.06f, 0.42f), 0.025f);
        if (car.Stripe)
            mesh.Paint(car.Accent).Box(Vector3.Zero, new Vector3(Half * 0.46f, 0.07f, 0.43f), 0.025f);
        foreach (var x in new[] { -Half * 0.95f, Half * 0.95f })
            mesh.Box(new Vector3(x, 0.03f, 0), new Vector3(0.06f, 0.26f, 0.48f), 0.02f);
        mesh.Pop();
    });

    public virtual Mesh HeadLamps => Shared("head lamps", mesh =>
    {
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var side in new[] { -1, 1 })
        {
            var x = side * Half * 0.62f;
            mesh.Push()
                .Move(x, car.Nose - 0.12f, Front - 0.06f)
                .Turn(0, side * 10, 0)
                .Box(Vector3.Zero, new Vector3(0.42f, 0.19f, 0.12f), 0.035f)
                .Pop();
            mesh.Push()
                .Move(side * Half * 0.36f, car.Sill + 0.13f, Front + 0.12f)
                .Turn(90, 0, 0)
                .Cylinder(Vector3.Zero, 0.095f, 0.06f, 10)
                .Pop();
        }
    });

    public virtual Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var side in new[] { -1, 1 })
            mesh.Box(new Vector3(side * Half * 0.62f, car.Tail - 0.2f, Back + 0.01f), new Vector3(Half * 0.47f, 0.17f, 0.1f), 0.03f);
    });

    /// <summary>A wheel with its middle at the origin. Its axle lies along x, and its outer side faces +x.</summary>
    public Mesh Wheel =>
        ContentStore.Shared(
            $"mesh car {car.Name} wheel",
            () => new MeshBuilder(61) { Variation = 0.06f }.Build($"{car.Name} wheel", AddWheel)
        );

    /// <summary>Radius above which wheels get lighter rubber, in metres. Large dark wheels would look like black lumps at night.</summary>
    private const float LargeWheelRadius = 0.6f;

    protected virtual void AddWheel(MeshBuilder mesh)
    {
        var radius = car.WheelRadius;
        var half = car.WheelWidth / 2;
        mesh.Push().Turn(0, 0, -90);
        if (mesh.Coarse)
        {
            mesh.Paint(Palette.Tyre).Cylinder(new Vector3(0, -half, 0), radius, half * 2, 20);
            mesh.Paint(Color.Hex("E4E7EE")).Cylinder(new Vector3(0, half, 0), radius * 0.55f, 0.01f, 10).Pop();
            return;
        }
        Vector2[] profile =
        [
            new(radius * 0.62f, -half),
            new(radius * 0.9f, -half),
            new(radius, -half * 0.68f),
            new(radius, half * 0.68f),
            new(radius * 0.9f, half),
            new(radius * 0.62f, half),
            new(radius * 0.58f, half * 0.5f),
            new(0.01f, half * 0.45f),
        ];
        var rubber = radius > LargeWheelRadius ? Color.Hex("313340") : Palette.Tyre;
        mesh.Paint(rubber).Lathe(profile, 14, (ring, side) => ring is 2 && side % 2 == 0 ? Color.Lerp(rubber, Palette.Steel, 0.14f) : null);
        mesh.Pop();
        mesh.Paint(Color.Hex("E4E7EE"));
        for (var i = 0; i < 5; i++)
        {
            var direction = Vector3.Transform(Vector3.UnitY, Maths.FromEuler(i * 72, 0, 0));
            mesh.Beam(
                new Vector3(half * 0.62f, 0, 0) + direction * radius * 0.1f,
                new Vector3(half * 0.78f, 0, 0) + direction * radius * 0.6f,
                0.1f,
                0.06f,
                0.015f
            );
        }
        mesh.Paint(car.Hub)
            .Push()
            .Move(half * 0.55f, 0, 0)
            .Turn(0, 0, -90)
            .Cylinder(Vector3.Zero, radius * 0.2f, half * 0.45f, 8, radius * 0.15f)
            .Pop();
    }

    /// <summary>
    /// Blend shapes for dents at the front, back, left, right and roof. A weight of 100 is a full dent.
    /// </summary>
    private void Dents(MeshBuilder mesh)
    {
        // Dented cars are drawn in full detail at any distance.
        if (mesh.Coarse)
            return;
        mesh.Shape("front", p => Crush(p, (p.Z - car.FrontAxle * 0.7f) / (Front - car.FrontAxle * 0.7f), new Vector3(0, 0.08f, -0.42f)));
        mesh.Shape("back", p => Crush(p, (car.RearAxle * 0.7f - p.Z) / (car.RearAxle * 0.7f - Back), new Vector3(0, 0.06f, 0.4f)));
        mesh.Shape("left", p => Crush(p, -p.X / Half, new Vector3(0.24f, 0.03f, 0)));
        mesh.Shape("right", p => Crush(p, p.X / Half, new Vector3(-0.24f, 0.03f, 0)));
        mesh.Shape("roof", p => Crush(p, (p.Y - car.Belt) / (car.Roof - car.Belt), new Vector3(0.05f, -0.26f, -0.05f)));
    }

    private static Vector3 Crush(Vector3 point, float depth, Vector3 direction)
    {
        depth = Maths.Clamp01(depth);
        var crumple = 0.7f + 0.45f * Relief.At(point.X * 3.1f + point.Y * 2.3f, point.Z * 2.7f, 15);
        return direction * depth * depth * crumple;
    }
}
