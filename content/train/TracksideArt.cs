namespace GameContent;

/// <summary>The meshes of things that stand along the toy railway.</summary>
internal static class TracksideArt
{
    public const float PoleHeight = 6.2f;

    private static readonly Color Road = Color.Hex("8C90A0");

    /// <summary>Flowers and tall grass on both sides of the track, and sheep on the side that the camera sees.</summary>
    public static IEnumerable<Mesh> Meadow(TrackLine track, Func<Vector3, bool> isFree)
    {
        const float length = 40;
        const float step = 2.2f;
        for (var from = 0f; from < track.Length; from += length)
        {
            var mesh = new MeshBuilder(651) { Variation = 0.05f };
            var pen = new GroundPen(mesh, 651);
            var source = new ChanceSource((ulong)(652 + from));
            // Add a box below the ground, out of sight, because the mesh must not be empty.
            mesh.Paint(Palette.GrassDark).Box(track.At(from) - new Vector3(0, 2, 0), new Vector3(0.1f));
            for (var (i, at) = (0, from); at < Math.Min(from + length, track.Length); i++, at += step)
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var place = track.Beside(at, side * source.Range(3.4f, 11f));
                    if (!isFree(place))
                        continue;
                    var flat = new Vector2(place.X, place.Z);
                    pen.Patch(
                        pen.OneOf(Palette.GrassLight, Palette.GrassDark, Lawn.Earth),
                        flat,
                        source.Range(0.7f, 2f),
                        // Neighbouring patches overlap, so their heights differ. All are above most of the uneven ground.
                        source.Range(2, 5) + i % 3 / 3f
                    );
                    if (i % 3 == 0)
                        TrackKind.AddFlowers(pen, flat);
                    else if (i % 3 == 1)
                        for (var j = 0; j < 5; j++)
                            pen.Tuft(
                                flat + new Vector2(source.Range(-1.4f, 1.4f), source.Range(-1.4f, 1.4f)),
                                source.Range(0.4f, 0.9f),
                                Lawn.Blades
                            );
                    else if (i % 9 == 2 && side > 0)
                        pen.Put(CastleThings.WholeSheep, flat, 0, Palette.GrassDark, source.Range(0f, 360f));
                }
            yield return mesh.Build("trackside meadow");
        }
    }

    /// <summary>A road that crosses the rails along X. The ground is at height 0.</summary>
    public static Mesh Crossing => ContentStore.Shared("mesh crossing", static () =>
    {
        var mesh = new MeshBuilder(641) { Variation = 0.04f };
        const float top = TrackLine.RailTop;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // On each side of the rails, the road goes down the embankment and then on through the country.
            Strip(mesh, side * 1.1f, top, side * 4.2f, 0.16f, side);
            Strip(mesh, side * 4.2f, 0.16f, side * 30, 0.12f, side);
            mesh.Paint(Palette.White);
            for (var i = 0; i < 10; i++)
                mesh.Box(new Vector3(side * (5.5f + i * 2.4f), 0.17f, 0), new Vector3(1.2f, 0.05f, 0.22f));
        }
        mesh.Paint(Road)
            .Box(new Vector3(0, top - 0.14f, 0), new Vector3(1.2f, 0.22f, 5))
            .Box(new Vector3(-1.06f, top - 0.14f, 0), new Vector3(0.5f, 0.22f, 5))
            .Box(new Vector3(1.06f, top - 0.14f, 0), new Vector3(0.5f, 0.22f, 5));
        return mesh.Build("crossing");
    });

    private static void Strip(MeshBuilder mesh, float from, float fromHeight, float to, float toHeight, float side)
    {
        Vector3 a = new(from, fromHeight, -2.5f),
            b = new(from, fromHeight, 2.5f),
            c = new(to, toHeight, 2.5f),
            d = new(to, toHeight, -2.5f);
        mesh.Paint(Road);
        if (side > 0)
            mesh.Quad(a, b, c, d);
        else
            mesh.Quad(d, c, b, a);
    }

    public static Mesh BarrierPost => ContentStore.Shared("mesh barrier post", static () =>
    {
        var mesh = new MeshBuilder(642) { Variation = 0.03f };
        mesh.Paint(Palette.White).Box(new Vector3(0, 0.9f, 0), new Vector3(0.5f, 1.8f, 0.5f), 0.08f);
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, 1.9f, 0), new Vector3(0.62f, 0.3f, 0.62f), 0.08f);
        mesh.Paint(Palette.White).Cylinder(new Vector3(0, 2, 0), 0.08f, 1.6f, 6);
        mesh.Push()
            .Move(0, 3.2f, 0)
            .Turn(0, 0, 45)
            .Paint(Palette.White)
            .Box(Vector3.Zero, new Vector3(0.1f, 1.5f, 0.24f))
            .Turn(90, 0, 0)
            .Pop();
        mesh.Paint(Palette.Dark).Box(new Vector3(0, 2.7f, 0), new Vector3(0.3f, 0.5f, 1), 0.1f);
        mesh.Paint(Color.Hex("FF5A4A"));
        foreach (var z in (ReadOnlySpan<float>)[-0.26f, 0.26f])
            mesh.Box(new Vector3(0, 2.7f, z), new Vector3(0.36f, 0.28f, 0.28f), 0.08f);
        return mesh.Build("barrier post");
    });

    /// <summary>The arm of a barrier. It reaches from its pivot along +Z.</summary>
    public static Mesh BarrierArm => ContentStore.Shared("mesh barrier arm", static () =>
    {
        var mesh = new MeshBuilder(643) { Variation = 0.03f };
        mesh.Paint(Palette.Dark).Box(new Vector3(0, 0, -0.5f), new Vector3(0.4f, 0.5f, 0.7f), 0.06f);
        for (var i = 0; i < 7; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White)
                .Box(new Vector3(0, 0, 0.4f + i * 0.75f), new Vector3(0.16f, 0.24f, 0.75f));
        return mesh.Build("barrier arm");
    });

    public static Mesh WindmillTower => ContentStore.Shared(
        "mesh windmill tower", static () => new MeshBuilder(644) { Variation = 0.04f }.Build("windmill tower", static mesh =>
    {
        Vector2[] tower = [new(2.6f, 0), new(2.3f, 1.6f), new(1.9f, 5), new(1.6f, 8)];
        mesh.Lathe(tower, 8, static (ring, _) => ring == 0 ? Palette.RockDark : Palette.White);
        mesh.Paint(Palette.RailRed).Cone(new Vector3(0, 7.9f, 0), 2.1f, 2.5f, 8);
        mesh.Paint(Palette.Wood)
            .Box(new Vector3(0, 1.2f, -2.3f), new Vector3(1.1f, 2.4f, 0.3f), 0.05f)
            .Rod(new Vector3(0, 7.2f, 0), new Vector3(0, 7.2f, -2.4f), 0.22f, 8);
        mesh.Paint(Color.Hex("8FD3F2")).Box(new Vector3(0, 4.6f, -1.85f), new Vector3(0.8f, 0.9f, 0.3f), 0.05f);
    }));

    /// <summary>The sails of a windmill, which turn about Z.</summary>
    public static Mesh WindmillSails => ContentStore.Shared("mesh windmill sails", static () =>
    {
        var mesh = new MeshBuilder(645) { Variation = 0.03f };
        for (var i = 0; i < 4; i++)
        {
            mesh.Push().Turn(0, 0, i * 90);
            mesh.Paint(Palette.Wood).Box(new Vector3(0, 2.6f, 0), new Vector3(0.2f, 5.2f, 0.16f));
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.White).Box(new Vector3(0.58f, 3.1f, 0), new Vector3(1, 3.9f, 0.08f)).Pop();
        }
        mesh.Paint(Palette.RailRed).Rod(new Vector3(0, 0, -0.2f), new Vector3(0, 0, 0.2f), 0.4f, 8);
        return mesh.Build("windmill sails");
    });

    /// <summary>A fenced field with a crop in rows.</summary>
    public static Mesh Field(int kind) => ContentStore.Shared(
        $"mesh field {kind}", () => new MeshBuilder((ulong)(651 + kind)) { Variation = 0.08f }.Build($"field {kind}", mesh =>
    {
        (Color Crop, Color Earth) colors = (kind % 3) switch
        {
            0 => (Color.Hex("F2C230"), Color.Hex("C98B3E")),
            1 => (Palette.Green, Color.Hex("8A5A3C")),
            _ => (Palette.Pink, Color.Hex("5FB146")),
        };
        mesh.Paint(colors.Earth).Box(new Vector3(0, 0, 0), new Vector3(10, 0.24f, 13), 0.1f);
        for (var row = 0; row < 6; row++)
            for (var i = 0; i < 6; i++)
                mesh.Paint(colors.Crop).Box(new Vector3((row - 2.5f) * 1.55f, 0.4f, (i - 2.5f) * 2), new Vector3(0.9f, 0.75f, 1.9f), 0.22f);
        mesh.Paint(Palette.WoodLight);
        foreach (var x in (ReadOnlySpan<float>)[-5.3f, 5.3f])
        {
            for (var i = 0; i < 6; i++)
                mesh.Box(new Vector3(x, 0.6f, (i - 2.5f) * 2.6f), new Vector3(0.2f, 1.2f, 0.2f));
            mesh.Box(new Vector3(x, 0.95f, 0), new Vector3(0.12f, 0.16f, 13.2f))
                .Box(new Vector3(x, 0.55f, 0), new Vector3(0.12f, 0.16f, 13.2f));
        }
    }));

    /// <summary>Telegraph poles along the track, with wires between them.</summary>
    public static Mesh Poles(TrackLine track, float side, Func<Vector3, bool> free)
    {
        const float distance = 19;
        var mesh = new MeshBuilder(661) { Variation = 0.04f };
        var count = (int)(track.Length / distance);
        Vector3? last = null;
        for (var i = 0; i <= count; i++)
        {
            var at = i % count * track.Length / count;
            var foot = track.Beside(at, side);
            if (!free(foot))
            {
                last = null;
                continue;
            }
            if (i < count)
            {
                mesh.Push().Move(foot).Turn(0, track.TurnAt(at), 0);
                mesh.Paint(Palette.Wood)
                    .Cylinder(new Vector3(0, -1, 0), 0.15f, PoleHeight + 1.4f, 6, 0.11f)
                    .Box(new Vector3(0, PoleHeight, 0), new Vector3(1.6f, 0.16f, 0.16f));
                mesh.Paint(Palette.White)
                    .Box(new Vector3(-0.65f, PoleHeight + 0.18f, 0), new Vector3(0.16f, 0.24f, 0.16f))
                    .Box(new Vector3(0.65f, PoleHeight + 0.18f, 0), new Vector3(0.16f, 0.24f, 0.16f))
                    .Pop();
            }
            var top = foot + new Vector3(0, PoleHeight + 0.25f, 0);
            if (last is { } from)
            {
                var sag = (from + top) / 2 - new Vector3(0, 0.8f, 0);
                mesh.Paint(Palette.Dark).Rod(from, sag, 0.035f, 3).Rod(sag, top, 0.035f, 3);
            }
            last = top;
        }
        return mesh.Build("poles");
    }
}
