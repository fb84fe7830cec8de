namespace GameContent;

/// <summary>
/// The meshes of a motorbike. In place of a car's doors, bumpers and bonnet, a motorbike has number plates, mudguards and a windscreen.
/// </summary>
internal sealed class BikeArt(CarShape car) : CarArt(car)
{
    private Vector3 Bars => new(0, Car.Roof + 0.13f, Car.RoofFront + 0.06f);

    private Vector3 Neck => new(0, Car.Roof - 0.12f, Car.RoofFront + 0.16f);

    protected override void Build(MeshBuilder mesh)
    {
        var hub = new Vector3(0, Car.WheelRadius, Car.FrontAxle);
        var rear = new Vector3(0, Car.WheelRadius, Car.RearAxle);
        var seat = Car.Belt - 0.07f;
        AddFairing(mesh);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var out1 = new Vector3(side * 0.18f, 0, 0);
            mesh.Paint(Palette.Steel).Rod(hub + out1, Neck + out1 * 0.9f + new Vector3(0, 0.16f, -0.08f), 0.07f, 7, 0.055f);
            mesh.Beam(rear + out1, new Vector3(side * 0.13f, Car.WheelRadius + 0.06f, Car.RoofRear + 0.1f), 0.08f, 0.13f, 0.02f);
            // Add the handlebars with grips, and the pegs for the rider's feet.
            mesh.Rod(Bars, Bars + new Vector3(side * 0.34f, 0.05f, -0.08f), 0.028f, 6);
            mesh.Paint(Palette.Dark)
                .Rod(Bars + new Vector3(side * 0.3f, 0.045f, -0.07f), Bars + new Vector3(side * 0.46f, 0.06f, -0.12f), 0.042f, 7);
            mesh.Rod(new Vector3(side * 0.12f, Car.Sill + 0.08f, -0.06f), new Vector3(side * 0.36f, Car.Sill + 0.08f, -0.06f), 0.04f, 6);
        }
        mesh.Paint(Palette.Dark)
            .Push()
            .Move(0, seat + 0.02f, Car.RoofRear - 0.1f)
            .Turn(4, 0, 0)
            .Box(Vector3.Zero, new Vector3(0.27f, 0.12f, 0.82f), 0.05f)
            .Pop();
        mesh.Paint(Palette.Steel)
            .Push()
            .Move(0, Car.WheelRadius, Car.FrontAxle)
            .Turn(0, 0, -90)
            .Cylinder(new Vector3(0, -0.2f, 0), 0.05f, 0.4f, 8)
            .Pop();
        mesh.Paint(Color.Hex("C9CED8"))
            .Rod(new Vector3(0.21f, Car.Sill + 0.02f, 0.1f), new Vector3(0.21f, Car.Belt - 0.22f, Back + 0.16f), 0.06f, 9, 0.085f);
    }

    /// <summary>
    /// The fairing: one large piece from the bars to the saddle. It makes the bike easy to see while it flips, and shows which way it
    /// flies.
    /// </summary>
    private void AddFairing(MeshBuilder mesh)
    {
        var front = Car.FrontAxle - Car.WheelRadius - 0.1f;
        var rear = Car.RearAxle + Car.WheelRadius + 0.04f;
        // The outline is seen from the left, so ahead is to the left.
        mesh.Push().Turn(0, 90, 0);
        mesh.Paint(Car.Paint)
            .Plate(
                [
                    new(-Neck.Z - 0.1f, Neck.Y - 0.06f),
                    new(-front, Car.Sill + 0.3f),
                    new(-front + 0.16f, Car.Sill - 0.02f),
                    new(-rear - 0.06f, Car.Sill - 0.02f),
                    new(-rear, Car.Belt - 0.24f),
                    new(-Car.RearAxle + 0.1f, Car.Belt - 0.02f),
                    new(-Car.RearAxle + 0.16f, Car.Belt + 0.1f),
                    new(0.1f, Car.Belt - 0.06f),
                    new(-Car.RoofFront + 0.22f, Car.Belt + 0.14f),
                    new(-Neck.Z + 0.06f, Neck.Y + 0.08f),
                ],
                0.32f,
                0.05f
            );
        // A broad stripe on both sides of the fairing.
        mesh.Paint(Car.Accent)
            .Plate(
                [
                    new(-front - 0.02f, Car.Sill + 0.34f),
                    new(-front + 0.02f, Car.Sill + 0.14f),
                    new(-rear, Car.Belt - 0.34f),
                    new(-rear, Car.Belt - 0.16f),
                ],
                0.345f
            );
        mesh.Pop();
    }

    /// <summary>
    /// Adds a wheel with a light pattern on both sides. Players see bikes from the side, and black discs wouldn't show that the wheels
    /// turn.
    /// </summary>
    protected override void AddWheel(MeshBuilder mesh)
    {
        const int sides = 14;
        var radius = Car.WheelRadius;
        var half = Car.WheelWidth / 2;
        Vector2[] profile =
        [
            new(0.01f, -half * 0.8f),
            new(radius * 0.64f, -half * 0.8f),
            new(radius * 0.68f, -half),
            new(radius * 0.9f, -half),
            new(radius, -half * 0.5f),
            new(radius, half * 0.5f),
            new(radius * 0.9f, half),
            new(radius * 0.68f, half),
            new(radius * 0.64f, half * 0.8f),
            new(0.01f, half * 0.8f),
        ];
        mesh.Push()
            .Turn(0, 0, -90)
            .Paint(Palette.Tyre)
            .Lathe(
                profile,
                sides,
                (ring, side) =>
                    ring is 0 or 8
                        ? side % 7 < 2
                            ? Car.Accent
                            : Color.Hex("E4E7EE")
                        : null
            )
            .Pop();
    }

    /// <summary>The windscreen above the lamp, with a number on it, in place of a car's bonnet.</summary>
    public override Mesh Bonnet => Shared("screen", mesh =>
    {
        mesh.Push().Move(Neck + new Vector3(0, 0.08f, 0.13f)).Turn(-26, 0, 0);
        mesh.Paint(Car.Accent)
            .Plate(
                [
                    new(-0.17f, -0.2f),
                    new(-0.21f, 0.08f),
                    new(-0.12f, 0.25f),
                    new(0.12f, 0.25f),
                    new(0.21f, 0.08f),
                    new(0.17f, -0.2f),
                ],
                0.05f,
                0.015f
            );
        mesh.Paint(Car.Paint).Box(new Vector3(0, 0.13f, 0.035f), new Vector3(0.24f, 0.06f, 0.02f)).Pop();
    });

    /// <summary>The number plate beside the saddle, in place of a car's door.</summary>
    public override Mesh Door(bool left) => Shared(left ? "left plate" : "right plate", mesh =>
    {
        var side = left ? -1 : 1;
        mesh.Push().Move(side * 0.19f, Car.Belt - 0.16f, Car.RoofRear - 0.2f).Turn(0, side * -5, side * -8);
        mesh.Paint(Car.Accent).Box(Vector3.Zero, new Vector3(0.05f, 0.27f, 0.46f), 0.02f);
        mesh.Paint(Car.Paint).Box(new Vector3(side * 0.022f, -0.1f, 0), new Vector3(0.02f, 0.06f, 0.4f)).Pop();
    });

    public override Mesh FrontBumper => Shared("front mudguard", mesh => AddGuard(mesh, Car.FrontAxle, 0.06f, 66, 132));

    public override Mesh RearBumper => Shared("rear mudguard", mesh => AddGuard(mesh, Car.RearAxle, 0.06f, 66, 140));

    /// <param name="from">Angle around the wheel at which the mudguard starts, in degrees. 0 is the front, 90 the top.</param>
    private void AddGuard(MeshBuilder mesh, float axle, float gap, float from, float to)
    {
        var line = new Vector3[8];
        for (var i = 0; i < line.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(Maths.Lerp(from, to, i / (line.Length - 1f)) * Maths.ToRadians);
            line[i] = new Vector3(0, Car.WheelRadius + sin * (Car.WheelRadius + gap), axle + cos * (Car.WheelRadius + gap));
        }
        mesh.Paint(Car.Paint).Ribbon(line, Car.WheelWidth + 0.06f, 0.04f);
    }

    /// <summary>A rod with a pennant behind the rider, in place of a car's rear wing.</summary>
    public override Mesh Wing => Shared("pennant", mesh =>
    {
        var foot = new Vector3(0.1f, Car.Belt - 0.05f, Back + 0.3f);
        var top = new Vector3(0.1f, Car.Belt + 1.25f, Back + 0.1f);
        mesh.Paint(Palette.Steel).Rod(foot, top, 0.016f, 5);
        mesh.Paint(Car.Accent).Face(default, top, top + new Vector3(0, -0.15f, -0.5f), top + new Vector3(0, -0.3f, 0.04f));
        mesh.Face(new Vector3(5, 0, 0), top, top + new Vector3(0, -0.15f, -0.5f), top + new Vector3(0, -0.3f, 0.04f));
    });

    public override Mesh HeadLamps =>
        Shared(
            "head lamp",
            mesh =>
                mesh.Paint(Color.Hex("FFF4D2"))
                    .Push()
                    .Move(Neck + new Vector3(0, -0.02f, 0.2f))
                    .Turn(74, 0, 0)
                    .Cylinder(Vector3.Zero, 0.1f, 0.06f, 12)
                    .Pop()
        );

    public override Mesh TailLamps => Shared("tail lamp", mesh =>
        mesh.Paint(Color.Hex("C01020")).Box(new Vector3(0, Car.Belt - 0.1f, Car.RoofRear - 0.55f), new Vector3(0.2f, 0.08f, 0.06f), 0.02f));
}
