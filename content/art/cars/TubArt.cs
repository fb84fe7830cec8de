namespace GameContent;

/// <summary>A bathtub with wheels in place of feet: foam, taps, towels, a shower and a duck. All but the foam can come off.</summary>
internal sealed class TubArt(CarShape car) : CarArt(car)
{
    private const int Sides = 20;

    private static readonly Color Enamel = Color.Hex("FBFAF6");
    private static readonly Color Brass = Color.Hex("F2B632");

    /// <summary>As shares of the bath's half, but for the second number and the last: metres above the rim, and their size.</summary>
    private static readonly (float X, float Y, float Z, float Size)[] Bubbles =
    [
        (-0.35f, 0.04f, 0.62f, 0.31f), (0.3f, 0.02f, 0.66f, 0.3f), (0, 0.06f, 0.42f, 0.28f), (-0.62f, 0.08f, 0.3f, 0.24f), (0.62f, 0.06f, 0.32f, 0.22f),
        (0.1f, 0.26f, 0.62f, 0.19f), (-0.24f, 0.28f, 0.52f, 0.14f), (0.42f, 0.24f, 0.52f, 0.15f),
        (-0.98f, 0.06f, -0.1f, 0.22f), (-1.1f, -0.12f, -0.02f, 0.18f), (-1.06f, -0.3f, 0.04f, 0.13f), (-0.86f, 0.16f, -0.26f, 0.15f),
        (0.98f, 0.08f, -0.42f, 0.19f), (1.06f, -0.08f, -0.36f, 0.15f), (0.9f, 0.1f, -0.56f, 0.12f), (-0.5f, 0.02f, -0.8f, 0.13f), (-0.3f, 0, -0.86f, 0.1f),
    ];

    protected override void Build(MeshBuilder mesh)
    {
        // Outside from the bottom to the rim, then down again on the inside.
        ReadOnlySpan<(float Reach, float Up)> rings =
            [(0.55f, 0), (0.76f, 0.05f), (0.9f, 0.3f), (0.96f, 0.62f), (0.97f, 0.87f), (1.1f, 0.9f), (1.13f, 1), (1.06f, 1.08f), (0.94f, 1.05f), (0.86f, 0.55f)];
        var sections = new List<Vector3[]>();
        foreach (var (reach, up) in rings)
            sections.Add(Ring(reach, up));
        mesh.Color = Car.Paint;
        mesh.Loft(sections, true, static (ring, _) => ring >= 4 ? Enamel : null);
        AddFoam(mesh);
        foreach (var z in (ReadOnlySpan<float>)[Car.FrontAxle, Car.RearAxle])
        {
            var hub = new Vector3(Half * 0.86f, Car.WheelRadius - 0.06f, z);
            mesh.Paint(Brass).Rod(hub with { X = -hub.X }, hub, 0.085f, 6);
            mesh.Paint(Car.Paint);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                AddGuard(mesh, hub with { X = side * Half * 0.9f });
        }
        // What drains, and burns, behind.
        foreach (var x in Car.Pipes)
            mesh.Paint(Brass).Rod(new Vector3(x, Car.Sill + 0.1f, Back * 0.5f), new Vector3(x, Car.Sill, Back - 0.12f), 0.07f, 7, 0.12f);
    }

    /// <summary>From the bath's side over the wheel: in the air that hangs so low that it would seem to be lost.</summary>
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

    // An oval; the end one leans on is higher.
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

    /// <summary>Water all around who sits in it, and foam that rises before him and runs over the rim.</summary>
    private void AddFoam(MeshBuilder mesh)
    {
        mesh.Paint(Color.Hex("19A9EE")).Loft([Ring(0.93f, 0.8f, 0), Ring(0.93f, 0.96f, 0)]);
        foreach (var (x, y, z, size) in Bubbles)
        {
            mesh.Paint(size < 0.17f ? Color.Hex("BDEBFF") : Palette.White);
            mesh.Blob(new Vector3(x * Half, Car.Belt + y, z * Front), size, 0, size > 0.25f ? 2 : size > 0.15f ? 1 : 0);
        }
        AddDuck(mesh, new Vector3(0.42f, Car.Belt + 0.06f, Back * 0.68f), 0.66f, 1, turn: 70);
    }

    private static void AddDuck(MeshBuilder mesh, Vector3 at, float size, int detail, float turn = 0)
    {
        mesh.Push().Move(at).Turn(0, turn, 0).Scale(size);
        mesh.Paint(Palette.Yellow).Blob(Vector3.Zero, new Vector3(0.34f, 0.25f, 0.36f), 0.02f, detail).Blob(new Vector3(0, 0.36f, 0.12f), 0.22f, 0.02f, detail);
        mesh.Paint(Palette.ConeOrange).Box(new Vector3(0, 0.32f, 0.38f), new Vector3(0.2f, 0.07f, 0.18f), 0.03f);
        mesh.Paint(Palette.Dark).Box(new Vector3(-0.1f, 0.43f, 0.3f), new Vector3(0.06f, 0.07f, 0.05f)).Box(new Vector3(0.1f, 0.43f, 0.3f), new Vector3(0.06f, 0.07f, 0.05f)).Pop();
    }

    /// <summary>The taps.</summary>
    public override Mesh Bonnet => Shared("taps", mesh =>
    {
        var (z, top) = (Front * 0.98f, Car.Belt + 0.06f);
        mesh.Paint(Brass).Rod(new Vector3(0, top - 0.1f, z), new Vector3(0, top + 0.26f, z), 0.06f, 8).Rod(new Vector3(0, top + 0.24f, z + 0.03f), new Vector3(0, top + 0.18f, z - 0.32f), 0.055f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Brass).Rod(new Vector3(side * 0.3f, top - 0.1f, z - 0.05f), new Vector3(side * 0.3f, top + 0.1f, z - 0.05f), 0.05f, 7);
            mesh.Paint(side < 0 ? Palette.RailRed : Palette.SteelBlue).Box(new Vector3(side * 0.3f, top + 0.13f, z - 0.05f), new Vector3(0.2f, 0.07f, 0.07f), 0.03f).Box(new Vector3(side * 0.3f, top + 0.13f, z - 0.05f), new Vector3(0.07f, 0.07f, 0.2f), 0.03f);
        }
    });

    /// <summary>A small towel over the rim, which leaves the bath's side free.</summary>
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

    /// <summary>The duck.</summary>
    public override Mesh FrontBumper => Shared("duck", mesh => AddDuck(mesh, new Vector3(0, Car.Sill + 0.32f, Front + 0.16f), 1, 2));

    /// <summary>The number plate, on a rail.</summary>
    public override Mesh RearBumper => Shared("board", mesh =>
    {
        var at = new Vector3(0, Car.Sill + 0.24f, Back * 0.97f);
        mesh.Paint(Brass).Rod(at with { X = -0.5f }, at with { X = 0.5f }, 0.05f, 6);
        Plate(mesh, at - new Vector3(0, 0, 0.07f), -1);
    });

    /// <summary>A shower beside who bathes, no higher than he: it would stand before what he flies to.</summary>
    public override Mesh Wing => Shared("shower", mesh =>
    {
        var foot = new Vector3(-Half * 0.98f, Car.Belt - 0.1f, Front * -0.1f);
        ReadOnlySpan<Vector3> bend = [foot, foot + new Vector3(0, 0.86f, 0), foot + new Vector3(0.07f, 1.02f, 0), foot + new Vector3(0.22f, 1.08f, 0), foot + new Vector3(0.36f, 1, 0)];
        mesh.Paint(Brass);
        for (var i = 1; i < bend.Length; i++)
            mesh.Rod(bend[i - 1], bend[i], 0.05f, 6);
        mesh.Paint(Palette.SteelBlue).Cylinder(bend[^1] - new Vector3(0, 0.16f, 0), 0.25f, 0.16f, 10, 0.08f);
    });

    /// <summary>Dimmer than a car's: the bath is white all around them, and would be lost in their glow.</summary>
    public override Material LampPaint => ContentStore.Shared("paint bath lamp", static () => Surface.Lamp("bath lamp", Color.Hex("FFDC8C"), 0.6f));

    public override Mesh HeadLamps => Shared("head lamps", mesh =>
    {
        // Where the bath curves back, beside the duck's head.
        mesh.Paint(Color.Hex("FFF4D2"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push().Move(side * Half * 0.7f, Car.Belt - 0.3f, Front * 0.8f).Turn(90, side * 32, 0).Cylinder(Vector3.Zero, 0.12f, 0.16f, 12).Pop();
    });

    public override Mesh TailLamps => Shared("tail lamps", mesh =>
    {
        mesh.Paint(Color.Hex("C01020"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new Vector3(side * Half * 0.46f, Car.Belt - 0.2f, Back * 0.93f), new Vector3(0.28f, 0.18f, 0.16f), 0.05f);
    });
}
