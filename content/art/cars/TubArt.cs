namespace GameContent;

/// <summary>
/// A bathtub on wheels, with foam, taps, towels, a shower and ducks. Everything but the foam and the large duck can come off.
/// </summary>
internal sealed class TubArt(CarShape car) : CarArt(car)
{
    private const int Sides = 20;

    private static readonly Color Enamel = Color.Hex("FBFAF6");
    private static readonly Color Brass = Color.Hex("F2B632");
    private static readonly Color Water = Color.Hex("19A9EE");

    /// <summary>
    /// Places and sizes of the bubbles in the tub. X and Z are fractions of half the width and half the length. Y is the height above the
    /// rim, and Size the radius, both in metres.
    /// </summary>
    private static readonly (float X, float Y, float Z, float Size)[] Bubbles =
    [
        (-0.5f, 0.06f, 0.5f, 0.3f),
        (-0.12f, 0.02f, 0.66f, 0.24f),
        (0.16f, 0.04f, 0.44f, 0.17f),
        (-0.72f, 0.1f, 0.2f, 0.2f),
        (-0.42f, 0.34f, 0.4f, 0.17f),
        (0.98f, 0.1f, -0.5f, 0.2f),
        (1.06f, -0.04f, -0.38f, 0.13f),
        (-0.5f, 0.02f, -0.8f, 0.13f),
    ];

    /// <summary>
    /// Where water runs over the rim: position along the tub in metres, and 1 for the right side or -1 for the left.
    /// </summary>
    private static readonly (float Z, int Side)[] Spills = [(-0.42f, 1), (0.62f, -1)];

    protected override void Build(MeshBuilder mesh)
    {
        // Rings that form the tub's wall: from the bottom up to the rim on the outside, then down again on the inside.
        ReadOnlySpan<(float Reach, float Up)> rings =
        [
            (0.5f, 0),
            (0.74f, 0.05f),
            (0.89f, 0.3f),
            (0.95f, 0.6f),
            (0.96f, 0.82f),
            (1.08f, 0.82f),
            (1.15f, 0.9f),
            (1.16f, 1),
            (1.1f, 1.1f),
            (1, 1.12f),
            (0.93f, 1.05f),
            (0.86f, 0.55f),
        ];
        var sections = new List<Vector3[]>();
        foreach (var (reach, up) in rings)
            sections.Add(Ring(reach, up));
        mesh.Color = Car.Paint;
        mesh.Loft(sections, true, static (ring, _) => ring >= 4 ? Enamel : null);
        AddFoam(mesh);
        AddSpill(mesh);
        AddLamps(mesh.Paint(Brass), 0.18f, 0.17f);
        foreach (var z in (ReadOnlySpan<float>)[Car.FrontAxle, Car.RearAxle])
        {
            var hub = new Vector3(Half * 0.86f, Car.WheelRadius - 0.06f, z);
            mesh.Paint(Brass).Rod(hub with { X = -hub.X }, hub, 0.085f, 6);
            mesh.Paint(Car.Paint);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                AddGuard(mesh, hub with { X = side * Half * 0.9f });
        }
        // Drain pipes, which serve as exhausts.
        foreach (var x in Car.Pipes)
            mesh.Paint(Brass).Rod(new Vector3(x, Car.Sill + 0.1f, Back * 0.5f), new Vector3(x, Car.Sill, Back - 0.12f), 0.07f, 7, 0.12f);
    }

    /// <summary>
    /// A mudguard between the tub and a wheel. In the air the wheels hang so low that they would otherwise seem to
    /// have come off.
    /// </summary>
    private void AddGuard(MeshBuilder mesh, Vector3 hub)
    {
        const int pieces = 4;
        for (var i = 0; i < pieces; i++)
            mesh.Beam(At(i), At(i + 1), 0.4f, 0.07f);

        Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos((0.15f + 0.7f * i / pieces) * MathF.PI);
            return hub + new Vector3(0, sin, cos) * (Car.WheelRadius + 0.1f);
        }
    }

    // An oval ring of the tub. The end that the bather leans against is higher.
    private Vector3[] Ring(float reach, float up, float rise = 0.2f)
    {
        var ring = new Vector3[Sides];
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            var x = MathF.Sign(cos) * MathF.Pow(Math.Abs(cos), 0.75f);
            var z = MathF.Sign(sin) * MathF.Pow(Math.Abs(sin), 0.8f);
            var lean = Math.Max(0, -z) * Math.Max(0, -z) * rise * up;
            ring[i] = new Vector3(x * Half * reach, Car.Sill - 0.1f + up * (Car.Belt - Car.Sill + 0.06f) + lean, z * Front * reach);
        }
        return ring;
    }

    /// <summary>Water around the bather, and foam that rises in front and runs over the rim.</summary>
    private void AddFoam(MeshBuilder mesh)
    {
        mesh.Paint(Water).Loft([Ring(0.93f, 0.8f, 0), Ring(0.93f, 0.96f, 0)]);
        foreach (var (x, y, z, size) in Bubbles)
        {
            mesh.Paint(size < 0.17f ? Color.Hex("BDEBFF") : Palette.White);
            mesh.Blob(new Vector3(x * Half, Car.Belt + y, z * Front), size, 0, size > 0.25f ? 2 : size > 0.15f ? 1 : 0);
        }
        AddDuck(mesh, new Vector3(0.42f, Car.Belt + 0.06f, Back * 0.68f), 0.66f, 1, turn: 70);
    }

    /// <summary>Drops that hang from the rim.</summary>
    private void AddSpill(MeshBuilder mesh)
    {
        Vector2[] drops = [new(-0.2f, 0.04f), .. Drop(-0.11f, 0.34f), .. Drop(0.11f, 0.2f), new(0.2f, 0.04f)];
        mesh.Paint(Water);
        foreach (var (z, side) in Spills)
        {
            mesh.Push().Move(side * Half * 1.12f, Car.Belt + 0.05f, z).Turn(0, side * (90 - z * 14), 0);
            mesh.Plate(drops, 0.08f, 0.02f).Box(new Vector3(0, 0.03f, -0.11f), new Vector3(0.38f, 0.07f, 0.3f), 0.03f).Pop();
        }

        static IEnumerable<Vector2> Drop(float x, float fall) => Enumerable.Range(0, 5).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            return new Vector2(x - cos * 0.09f, -fall - sin * 0.09f);
        });
    }

    private static void AddDuck(MeshBuilder mesh, Vector3 at, float size, int detail, float turn = 0)
    {
        mesh.Push().Move(at).Turn(0, turn, 0).Scale(size);
        mesh.Paint(Palette.Yellow)
            .Blob(Vector3.Zero, new Vector3(0.36f, 0.25f, 0.38f), 0, detail)
            .Blob(new Vector3(0, 0.42f, 0.1f), 0.3f, 0, detail);
        // A laughing beak.
        mesh.Paint(Palette.ConeOrange)
            .Blob(new Vector3(0, 0.39f, 0.44f), new Vector3(0.17f, 0.045f, 0.17f), 0, 1)
            .Blob(new Vector3(0, 0.27f, 0.38f), new Vector3(0.13f, 0.04f, 0.14f), 0, 1);
        mesh.Paint(Color.Hex("A3202C")).Blob(new Vector3(0, 0.33f, 0.36f), new Vector3(0.12f, 0.06f, 0.1f), 0, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.White).Blob(new Vector3(side * 0.12f, 0.53f, 0.32f), new Vector3(0.095f, 0.115f, 0.06f), 0, 1);
            mesh.Paint(Palette.Dark).Blob(new Vector3(side * 0.105f, 0.525f, 0.37f), new Vector3(0.05f, 0.068f, 0.03f), 0, 1);
        }
        mesh.Pop();
    }

    /// <summary>The taps, beside the duck's head. In a crash the taps come off, as the bonnet does on other cars.</summary>
    public override Mesh Bonnet => Shared("taps", mesh =>
    {
        var z = Front * 0.86f;
        var top = Car.Belt + 0.06f;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var foot = new Vector3(side * 0.52f, top - 0.1f, z);
            var handle = foot + new Vector3(0, 0.36f, 0);
            mesh.Paint(Brass)
                .Rod(foot, handle, 0.06f, 8)
                .Rod(foot + new Vector3(0, 0.2f, 0), foot + new Vector3(-side * 0.08f, 0.14f, -0.3f), 0.05f, 8);
            mesh.Paint(side < 0 ? Palette.RailRed : Palette.SteelBlue)
                .Box(handle, new Vector3(0.34f, 0.09f, 0.1f), 0.03f)
                .Box(handle, new Vector3(0.1f, 0.09f, 0.34f), 0.03f);
        }
    });

    /// <summary>A small towel that hangs over the rim. Most of the tub's side stays visible.</summary>
    public override Mesh Door(bool left) => Shared(left ? "left towel" : "right towel", mesh =>
    {
        var side = left ? -1 : 1;
        for (var i = 0; i < 3; i++)
        {
            mesh.Paint(i % 2 == 0 ? Palette.Cyan : Palette.White);
            mesh.Box(new Vector3(side * (Half + 0.09f), Car.Belt - 0.06f, i * 0.14f), new Vector3(0.06f, 0.4f, 0.14f));
            mesh.Box(new Vector3(side * (Half - 0.06f), Car.Belt + 0.13f, i * 0.14f), new Vector3(0.34f, 0.05f, 0.14f));
        }
    });

    /// <summary>The large duck, like the figurehead of a ship.</summary>
    public override Mesh FrontBumper => Shared("duck", mesh => AddDuck(mesh, new Vector3(0, Car.Sill + 0.32f, Front + 0.01f), 1, 2));

    /// <summary>The number plate, mounted on a rail.</summary>
    public override Mesh RearBumper => Shared("board", mesh =>
    {
        var at = new Vector3(0, Car.Sill + 0.24f, Back * 0.97f);
        mesh.Paint(Brass).Rod(at with { X = -0.5f }, at with { X = 0.5f }, 0.05f, 6);
        Plate(mesh, at - new Vector3(0, 0, 0.07f), -1);
    });

    /// <summary>
    /// A shower beside the bather. It is no taller than he is, because it would otherwise hide the target.
    /// </summary>
    public override Mesh Wing => Shared("shower", mesh =>
    {
        var foot = new Vector3(-Half * 0.98f, Car.Belt - 0.1f, Front * -0.1f);
        ReadOnlySpan<Vector3> bend =
        [
            foot,
            foot + new Vector3(0, 0.86f, 0),
            foot + new Vector3(0.07f, 1.02f, 0),
            foot + new Vector3(0.22f, 1.08f, 0),
            foot + new Vector3(0.36f, 1, 0),
        ];
        mesh.Paint(Brass);
        for (var i = 1; i < bend.Length; i++)
            mesh.Rod(bend[i - 1], bend[i], 0.05f, 6);
        mesh.Paint(Palette.SteelBlue).Cylinder(bend[^1] - new Vector3(0, 0.16f, 0), 0.25f, 0.16f, 10, 0.08f);
    });

    public override Mesh HeadLamps => Shared("head lamps", mesh => AddLamps(mesh.Paint(Color.Hex("FFF4D2")), 0.13f, 0.2f));

    private void AddLamps(MeshBuilder mesh, float radius, float length)
    {
        // The lamps are beside the duck, where the tub curves back.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push()
                .Move(side * Half * 0.7f, Car.Belt - 0.38f, Front * 0.8f)
                .Turn(90, side * 24, 0)
                .Cylinder(Vector3.Zero, radius, length, 14)
                .Pop();
    }

    public override Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new Vector3(side * Half * 0.46f, Car.Belt - 0.2f, Back * 0.93f), new Vector3(0.28f, 0.18f, 0.16f), 0.05f);
    });
}
