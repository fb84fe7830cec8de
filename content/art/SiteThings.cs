/*
 * Builds meshes for machines, buildings and debris from simple solids at fixed places. Each
 * property or method asks ContentStore.Shared for its mesh by a key that includes the arguments,
 * and passes a factory to make it. Apart from the wrecking ball, the factory gives Build a
 * callback that adds the parts, and callbacks other than the digger's read mesh.Coarse to draw
 * less. The crane uses Lattice; the flats use AddWindow and take room size and colours from
 * FlatsWall.
 */
namespace GameContent;

/// <summary>Meshes for building sites and towns.</summary>
internal static class SiteThings
{
    private static readonly Color Machine = Color.Hex("F6A81C");
    private static readonly Color[] Roofs =
    [
        Color.Hex("D0483A"),
        Color.Hex("2F86C8"),
        Color.Hex("2FA08C"),
        Color.Hex("8C62C4"),
        Color.Hex("E8A02E"),
    ];
    private static readonly Color Concrete = Color.Hex("C9C2BC");

    /// <summary>A tower crane. Its arm reaches toward +x, 34 m above the ground.</summary>
    public static Mesh Crane => ContentStore.Shared("mesh crane", static () =>
    {
        const float height = 34;
        return new MeshBuilder(301) { Variation = 0.04f }.Build("crane", static mesh =>
        {
            mesh.Paint(Concrete).Box(new Vector3(0, 0.5f, 0), new Vector3(4, 1, 4), 0.1f);
            mesh.Paint(Machine);
            Lattice(mesh, new Vector3(0, 1, 0), new Vector3(0, height, 0), 1.5f, mesh.Coarse ? 7 : 14);
            Lattice(mesh, new Vector3(-9, height + 0.8f, 0), new Vector3(30, height + 0.8f, 0), 1.2f, mesh.Coarse ? 9 : 18);
            mesh.Beam(new Vector3(0, height + 1, 0), new Vector3(0, height + 7, 0), 0.7f);
            mesh.Paint(Palette.Dark);
            // Both ropes end on top of the arm, at height + 1.4: its axis is at height + 0.8 and
            // half its width is 0.6.
            mesh.Rod(new Vector3(0, height + 7, 0), new Vector3(-8.5f, height + 1.4f, 0), 0.09f, 4)
                .Rod(new Vector3(0, height + 7, 0), new Vector3(21, height + 1.4f, 0), 0.09f, 4);
            mesh.Paint(Concrete).Box(new Vector3(-7.6f, height - 0.6f, 0), new Vector3(2.6f, 2.6f, 2), 0.1f);
            mesh.Paint(Palette.White).Box(new Vector3(1.5f, height - 0.9f, -1.3f), new Vector3(1.8f, 2.2f, 1.8f), 0.15f);
            mesh.Paint(Palette.Navy).Box(new Vector3(1.6f, height - 0.6f, -1.5f), new Vector3(1.9f, 1, 1.6f), 0.05f);
        });
    });

    // Four posts with diagonal bars between them.
    private static void Lattice(MeshBuilder mesh, Vector3 from, Vector3 to, float width, int fields)
    {
        var span = to - from;
        // The span must run mainly along y or x, because b points along z in both cases and has to
        // lie across it.
        var upright = Math.Abs(span.Y) > Math.Abs(span.X);
        var (a, b) = upright
            ? (Vector3.UnitX * (width / 2), Vector3.UnitZ * (width / 2))
            : (Vector3.UnitY * (width / 2), Vector3.UnitZ * (width / 2));
        foreach (var corner in (ReadOnlySpan<Vector3>)[a + b, a - b, -a + b, -a - b])
            mesh.Beam(from + corner, to + corner, 0.2f);
        for (var i = 0; i < fields; i++)
        {
            var low = from + span * i / fields;
            var high = from + span * (i + 1) / fields;
            var side = i % 2 == 0 ? 1 : -1;
            // Both bars cross from one post to the next: on the face at +b from +a to -a, on the
            // face at -b from -a to +a. The faces at +a and -a stay open.
            mesh.Beam(low + (a + b) * side, high + (b - a) * side, 0.12f).Beam(low - (a + b) * side, high + (a - b) * side, 0.12f);
        }
    }

    /// <summary>A wrecking ball on a rope. The upper end of the rope is at the origin.</summary>
    public static Mesh WreckingBall => ContentStore.Shared("mesh wrecking ball", static () =>
    {
        var mesh = new MeshBuilder(302) { Variation = 0.04f };
        mesh.Paint(Palette.Dark).Rod(Vector3.Zero, new Vector3(0, -14, 0), 0.12f, 5);
        mesh.Paint(Color.Hex("55566A")).Blob(new Vector3(0, -15.6f, 0), 1.8f, 0.02f);
        return mesh.Build("wrecking ball");
    });

    /// <summary>A digger on tracks, with its shovel toward +z.</summary>
    public static Mesh Digger =>
        ContentStore.Shared(
            "mesh digger",
            static () =>
                new MeshBuilder(303) { Variation = 0.04f }.Build(
                    "digger",
                    static mesh =>
                    {
                        mesh.Paint(Palette.Dark);
                        foreach (var x in (ReadOnlySpan<float>)[-1.35f, 1.35f])
                            mesh.Box(new Vector3(x, 0.6f, 0), new Vector3(0.8f, 1.2f, 4.6f), 0.35f);
                        mesh.Paint(Machine).Box(new Vector3(0, 1.9f, -0.5f), new Vector3(3, 1.5f, 3.6f), 0.2f);
                        mesh.Paint(Palette.Navy).Box(new Vector3(-0.8f, 3.2f, 0.3f), new Vector3(1.4f, 1.5f, 1.7f), 0.1f);
                        mesh.Paint(Machine).Box(new Vector3(-0.8f, 4, 0.3f), new Vector3(1.5f, 0.2f, 1.8f), 0.05f);
                        // The second beam starts where the first ends, so a new elbow has to be
                        // entered in both.
                        mesh.Beam(new Vector3(0.7f, 2.3f, 1), new Vector3(0.7f, 5.6f, 3.6f), 0.55f, 0.7f, 0.08f)
                            .Beam(new Vector3(0.7f, 5.6f, 3.6f), new Vector3(0.7f, 2, 6.2f), 0.45f, 0.55f, 0.08f);
                        mesh.Paint(Color.Hex("6A6C7C")).Box(new Vector3(0.7f, 1.3f, 6), new Vector3(1.7f, 1.3f, 1.1f), 0.2f);
                    }
                )
        );

    /// <summary>
    /// The colours repeat after three kinds. The kind must not be negative, because kind % 3 is an
    /// index.
    /// </summary>
    public static Mesh Container(int kind) => ContentStore.Shared($"mesh container {kind}", () =>
    {
        Color[] colors = [Color.Hex("2F7FA8"), Color.Hex("C94A36"), Color.Hex("4E9C5B")];
        return new MeshBuilder((ulong)(311 + kind)) { Variation = 0.05f }.Build($"container {kind}", mesh =>
        {
            mesh.Paint(colors[kind % 3]).Box(new Vector3(0, 1.4f, 0), new Vector3(2.5f, 2.7f, 6.2f));
            // Ten ribs from z -2.7 to 2.7. They are 0.12 m wider than the body but lower, so they
            // stand out by 6 cm on the long sides only.
            for (var i = 0; i < 10 && !mesh.Coarse; i++)
                mesh.Box(new Vector3(0, 1.4f, (i - 4.5f) * 0.6f), new Vector3(2.62f, 2.3f, 0.26f));
        });
    });

    /// <summary>A concrete barrier with warning stripes. It is 3 m long and lies along z.</summary>
    public static Mesh Barrier => ContentStore.Shared("mesh barrier", static () =>
    {
        // Three stripes make 2.94 m, from z -1.47 to 1.47, which leaves a gap of 6 cm between
        // barriers set 3 m apart.
        const float Stripe = 0.98f;
        return new MeshBuilder(321) { Variation = 0.04f }.Build("barrier", static mesh =>
        {
            Vector2[] side = mesh.Coarse
                ? [new(-0.42f, 0), new(0.42f, 0), new(0, 1)]
                : [new(-0.42f, 0), new(0.42f, 0), new(0.3f, 0.35f), new(0.14f, 0.95f), new(-0.14f, 0.95f), new(-0.3f, 0.35f)];
            for (var i = 0; i < 3; i++)
            {
                var z = (i - 1.5f) * Stripe;
                mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White);
                mesh.Loft(
                    [Array.ConvertAll(side, p => new Vector3(p, z)), Array.ConvertAll(side, p => new Vector3(p, z + Stripe))],
                    i % 2 == 0
                );
            }
        });
    });

    /// <summary>The rubble of a wall.</summary>
    public static Mesh Rubble(int kind) => ContentStore.Shared($"mesh rubble {kind}", () =>
    {
        return new MeshBuilder((ulong)(331 + kind)) { Variation = 0.1f }.Build($"rubble {kind}", mesh =>
        {
            // Created inside the callback, so that a run of it never continues the draws of an
            // earlier one. A stone takes eight draws whether the mesh is coarse or not.
            var source = new ChanceSource((ulong)(341 + kind));
            mesh.Paint(Color.Hex("B9A28E")).Blob(new Vector3(0, 0.1f, 0), new Vector3(3.4f, 1.1f, 2.6f), 0.2f);
            for (var i = 0; i < (mesh.Coarse ? 8 : 14); i++)
            {
                // Pop below restores the placement, or else the next stone would be placed
                // relative to this one. Arguments are evaluated in the written order, so swapping
                // these calls changes which draw each one gets.
                mesh.Push()
                    .Move(source.Range(-3.2f, 3.2f), source.Range(0.2f, 1.1f), source.Range(-2.4f, 2.4f))
                    .Turn(source.Range(0f, 90f), source.Range(0f, 90f), 0);
                mesh.Paint(i % 3 == 0 ? Concrete : Color.Hex("C9694A"))
                    .Box(
                        Vector3.Zero,
                        new Vector3(source.Range(0.5f, 1.5f), source.Range(0.3f, 0.7f), source.Range(0.4f, 0.9f))
                    )
                    .Pop();
            }
        });
    });

    /// <summary>A block of flats with lit windows. A broken block is a ruin without light.</summary>
    public static Mesh Flats(int kind, bool broken = false) => ContentStore.Shared($"mesh flats {kind} {broken}", () =>
    {
        const float room = FlatsWall.RoomSize;
        return new MeshBuilder((ulong)(351 + kind)) { Variation = 0.04f }.Build($"flats {kind} {broken}", mesh =>
        {
            var source = new ChanceSource((ulong)(361 + kind));
            var rooms = 3 + kind % 3;
            // Gives 4 to 10 storeys. Since 5 and 7 share no factor, neighbouring kinds differ
            // clearly: kinds 0 to 6 get 4, 9, 7, 5, 10, 8 and 6.
            var storeys = 4 + kind * 5 % 7;
            mesh.TextureMap = static _ => FlatsWall.White;
            // One roof can span an intact block. A ruin has columns of uneven height, so it needs
            // the loop below even when coarse. The return leaves the callback, not Flats.
            if (mesh.Coarse && !broken)
            {
                FlatsWall.Add(mesh, kind, rooms, storeys);
                mesh.Paint(Roofs[kind % Roofs.Length]).Box(new Vector3(0, storeys * room + 0.2f, 0), new Vector3(rooms * room, 0.5f, 9.5f));
                return;
            }
            for (var x = 0; x < rooms; x++)
            {
                // The upper bound is exclusive, so a ruin's column is at least one storey lower
                // than the intact block: with 4 storeys it gets 1 to 3.
                var height = broken ? source.Range(1, storeys) : storeys;
                var middle = (x - (rooms - 1) / 2f) * room;
                mesh.Paint(FlatsWall.WallOf(kind)).Box(new Vector3(middle, height * room / 2, 0), new Vector3(room, height * room, 9));
                if (!broken)
                    mesh.Paint(Roofs[kind % Roofs.Length]).Box(new Vector3(middle, height * room + 0.2f, 0), new Vector3(room, 0.5f, 9.5f));
                for (var y = 0; y < height; y++)
                {
                    mesh.Paint(FlatsWall.WindowOf(kind, x, y, dark: broken));
                    // The wall's faces are at 4.5, so the windows stand 2 cm in front of them and
                    // don't coincide with the wall.
                    foreach (var z in (ReadOnlySpan<float>)[-4.52f, 4.52f])
                        AddWindow(mesh, new Vector3(middle, (y + 0.55f) * room, z), Vector3.UnitX * 0.75f);
                }
            }
            // Windows of the two short sides.
            for (var y = 0; y < storeys && !broken; y++)
                for (var i = -1; i <= 1; i++)
                {
                    // One paint serves both ends, so opposite windows match. The index i + 1 runs
                    // from 0 to 2.
                    mesh.Paint(FlatsWall.WindowOf(kind, FlatsWall.ShortRoom(i + 1), y));
                    foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        AddWindow(mesh, new Vector3(side * (rooms * room / 2 + 0.03f), (y + 0.55f) * room, i * 2.8f), Vector3.UnitZ * 0.7f);
                }
        });
    });

    /// <summary>
    /// Adds an upright window, 1.6 m high. The vector half is half its width along the wall; its x
    /// must be positive on the long sides and 0 on the short ones, because that picks the case
    /// below.
    /// </summary>
    private static void AddWindow(MeshBuilder mesh, Vector3 at, Vector3 half)
    {
        var up = new Vector3(0, 0.8f, 0);
        // The first point lies straight behind the window, on the building's middle plane: x 3, z
        // -4.52 gives x 3, z 0. The corners have the same order on opposite walls, so only this
        // point tells the two outward directions apart.
        mesh.Face(
            at with
            {
                X = half.X > 0 ? at.X : 0,
                Z = half.X > 0 ? 0 : at.Z,
            },
            at - half - up,
            at + half - up,
            at + half + up,
            at - half + up
        );
    }
}
