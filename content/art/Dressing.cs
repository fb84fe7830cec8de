namespace GameContent;

/// <summary>
/// Adds scenery to a scene. Static objects of one kind are merged into large meshes, so that fewer objects must be tested for visibility.
/// </summary>
internal static class Dressing
{
    // No camera is higher than this, in metres. Faces that could only be seen from higher up are left out.
    private const float HighestCamera = 90;

    public static SceneObject Put(
        this SceneBuilder s,
        string name,
        Mesh mesh,
        Material paint,
        SceneObject? parent = null,
        Vector3 at = default,
        Vector3 euler = default,
        float size = 1
    )
    {
        var thing = s.Object(name, parent, at, euler, size == 1 ? null : new Vector3(size));
        thing.Add<MeshRenderer>().Show(mesh, paint);
        return thing;
    }

    /// <summary>Turns off the shadow of objects that lie flat or are so far away that nobody would see the shadow.</summary>
    public static SceneObject WithoutShadow(this SceneObject thing)
    {
        thing.Get<MeshRenderer>()!.CastsShadow = false;
        return thing;
    }

    /// <summary>Adds the ground and the hills around the ground, for scenes in which nothing drives on the ground.</summary>
    public static void Ground(SceneBuilder s, string name, Landscape land, SceneObject parent, float peak = Landscape.UsualPeak)
    {
        foreach (var piece in s.Shared($"meshes land {name}", () => land.Pieces(name).ToArray()))
            s.Put("Land", piece, land.Surface, parent).WithoutShadow();
        Ring(s, name, land, parent, peak);
    }

    /// <summary>Adds the hills and mountains around the land.</summary>
    public static void Ring(SceneBuilder s, string name, Landscape land, SceneObject parent, float peak = Landscape.UsualPeak) =>
        s.Put("Ring", s.Shared($"mesh ring {name}", () => land.Ring($"{name} ring", peak)), land.Surface, parent).WithoutShadow();

    /// <summary>Trees on both sides of the course, fewer near it, merged into square pieces.</summary>
    /// <param name="side">
    /// Side length of the squares whose trees are merged into one mesh, in metres. Small squares suit cameras that see little of the land
    /// at once.
    /// </param>
    /// <param name="plant">
    /// Returns the mesh of the plant with a given number. The second argument is true where no camera comes close. By default, there are
    /// trees, bushes and rocks.
    /// </param>
    /// <param name="size">Scale of all plants.</param>
    public static void Wood(
        SceneBuilder s,
        string name,
        Landscape land,
        SceneObject parent,
        int trees,
        float clear,
        Func<float, float, bool>? free = null,
        float side = 75,
        Func<int, bool, Mesh>? plant = null,
        float size = 1
    )
    {
        foreach (var piece in ContentStore.Shared($"mesh {name} wood", () => WoodPieces(land, trees, clear, free, side, plant, size)))
            s.Put("Wood", piece, Paints.Airy, parent);
    }

    private static Mesh[] WoodPieces(
        Landscape land,
        int trees,
        float clear,
        Func<float, float, bool>? free,
        float side,
        Func<int, bool, Mesh>? plant,
        float scale
    )
    {
        var source = new ChanceSource(77);
        // Cameras stay in the strip without trees along the course. Faces that can't be seen from there are left out. Without such a strip,
        // the camera may be anywhere between the trees, so all faces are kept.
        Bounds? eyes = clear > 0 ? Bounds.Between(new Vector3(-clear, 0, land.From.Y), new Vector3(clear, HighestCamera, land.To.Y)) : null;
        var pieces = new Dictionary<(int, int), (MeshBuilder Near, MeshBuilder Far)>();
        for (var i = 0; i < trees; i++)
        {
            var x = source.Range(land.From.X + 4, land.To.X - 4);
            var z = source.Range(land.From.Y + 4, land.To.Y - 4);
            var turn = source.Range(0f, 360f);
            var size = scale * source.Range(0.8f, 1.45f);
            var kind = source.Range(0, Plants.Kinds);
            var pine = Relief.At(x * 0.02f, z * 0.02f, 12) + source.Range(-0.4f, 0.4f) > -0.15f;
            if (Math.Abs(x) < clear + source.Range(0f, 26f) || free is not null && !free(x, z) || land.Lakes?.IsDry(x, z) == false)
                continue;
            var key = ((int)MathF.Floor(x / side), (int)MathF.Floor(z / side));
            if (!pieces.TryGetValue(key, out var piece))
                pieces[key] = piece = (MakePiece(i), MakePiece(i));
            var far = Math.Abs(x) > clear + 30;
            var mesh =
                plant is not null ? plant(i, far)
                : i % 9 == 0 ? Plants.Rock(kind, far)
                : i % 7 == 0 ? Plants.Bush(kind, far)
                : pine ? Plants.Pine(kind, far)
                : Plants.Round(kind, far);
            var at = new Vector3(x, land.SeenHeight(x, z) - 0.1f, z);
            piece.Near.Push().Move(at).Turn(0, turn, 0).Scale(size).Add(mesh).Pop();
            piece.Far.Push().Move(at).Turn(0, turn, 0).Scale(size).Add(mesh.Far!).Pop();
        }
        var made = new List<Mesh>();
        foreach (var (key, (near, far)) in pieces)
        {
            var mesh = near.Build($"wood {key}", far);
            // Beyond this distance the simple trees are drawn. The distance is measured to the middle of the mesh, so the nearest tree is
            // closer.
            mesh.FarFrom = 60 + side * 0.7f;
            made.Add(mesh);
        }
        return [.. made];

        MeshBuilder MakePiece(int seed) => new((ulong)(seed + 1)) { Variation = 0.04f, Unseen = -Vector3.UnitY, Eyes = eyes };
    }

    /// <summary>
    /// Adds clouds all around, most of them close to the horizon. The camera looks down on the course and rarely sees higher ones.
    /// </summary>
    public static void Clouds(SceneBuilder s, SceneObject parent, Vector3 center, int count = 34)
    {
        if (Daylight.IsNight)
            NightDecoration.AddStars(s, parent);
        foreach (var piece in s.Shared($"mesh clouds {center} {count}", () => CloudPieces(center, count)))
            s.Put("Clouds", piece, Daylight.IsNight ? Paints.NightCloud : Paints.Cloud, parent).WithoutShadow();
    }

    private static Mesh[] CloudPieces(Vector3 center, int count)
    {
        const int perPiece = 4;
        var eyes = new Bounds(center, new Vector3(60, HighestCamera, 220));
        var source = new ChanceSource(78);
        var made = new List<Mesh>();
        var piece = new MeshBuilder();
        for (var i = 0; i < count; i++)
        {
            var angle = i * 360f / count + source.Range(-6f, 6f);
            var direction = Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(0, angle, 0));
            var far = source.Range(330f, 620f);
            var rise = i % 3 == 0 ? source.Range(0.2f, 0.6f) : source.Range(0.02f, 0.15f);
            var at = center + direction * far + new Vector3(0, 26 + far * rise, 0);
            if (i % perPiece == 0)
                piece = new MeshBuilder { Eyes = eyes };
            piece.Push().Move(at).Turn(0, angle + source.Range(-25f, 25f), 0).Scale(source.Range(1.5f, 3.2f) * far / 480)
                .Add(SkyThings.Cloud(i % SkyThings.CloudKinds)).Pop();
            if (i % perPiece == perPiece - 1 || i == count - 1)
                made.Add(piece.Build($"clouds {made.Count}"));
        }
        return [.. made];
    }

    /// <summary>Flocks of gulls that circle over the given places.</summary>
    public static void Birds(SceneBuilder s, SceneObject parent, params ReadOnlySpan<(float X, float Y, float Z, float Reach)> places)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var (x, y, z, reach) = places[i];
            var middle = s.Object("Birds", parent, new Vector3(x, y, z), new Vector3(0, i * 130, 0));
            var turn = middle.Add<RotateConstant>();
            turn.axis1 = Vector3.UnitY;
            turn.angleSpeed = 0.22f;
            s.Put("Flock", SkyThings.Gulls, Paints.Airy, middle, new Vector3(-reach, 0, 0), new Vector3(0, 0, -14)).WithoutShadow();
        }
    }

    /// <summary>Hot-air balloons that sway in a light wind.</summary>
    public static void Balloons(SceneBuilder s, SceneObject parent, params ReadOnlySpan<(float X, float Y, float Z, float Size)> places)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var (x, y, z, size) = places[i];
            var place = s.Object("Place", parent).Add<BelowGauges>();
            var balloon = s.Put(
                    "Balloon",
                    SkyThings.Balloon(i % 3),
                    Paints.Cloth,
                    place.Object,
                    new Vector3(x, y, z),
                    new Vector3(0, i * 40, 0),
                    size
                )
                .WithoutShadow();
            var wind = balloon.Add<Swaying>();
            wind.reach = new Vector3(1.5f, 2.2f, 0);
            wind.turn = new Vector3(0, 14, 2);
            wind.period = 9 + i % 4;
            wind.phase = i * 0.37f;
            place.floating = balloon.Transform;
            place.halfSize = new Vector2(6, 7.2f) * size;
            if (Levels.IsProduct)
                balloon.Add<FreeSky>();
        }
    }

    /// <summary>A fence along both sides of a course, merged into long pieces.</summary>
    /// <param name="part">Returns the mesh for the part of the fence with a given number, or null for a gap.</param>
    /// <param name="perPiece">
    /// Number of parts in a piece. <see cref="OpenSight"/> can hide a piece that covers the vehicle only if the piece is shorter than 40 m.
    /// </param>
    public static void Fence(
        SceneBuilder s,
        string name,
        SceneObject parent,
        float side,
        float from,
        float to,
        float length,
        Func<int, Mesh?> part,
        int perPiece = 10
    )
    {
        var count = (int)((to - from) / length / perPiece) * perPiece;
        for (var first = 0; first < count; first += perPiece)
        {
            var begin = first;
            var piece = s.Shared($"mesh fence {name} {first}", () =>
            {
                var fence = new MeshBuilder(201) { Variation = 0, Unseen = -Vector3.UnitY }.Build("fence", mesh =>
                {
                    for (var i = 0; i < perPiece; i++)
                        if (part(begin + i) is { } made)
                            mesh.Push().Move(0, 0, (i + 0.5f) * length).Add(made).Pop();
                });
                fence.FarFrom = 60 + perPiece * length / 2;
                return fence;
            });
            foreach (var x in (ReadOnlySpan<float>)[-side, side])
            {
                var fence = s.Put("Fence", piece, Paints.Matte, parent, new Vector3(x, 0, from + first * length));
                fence.AddSolid(new Vector3(0, 0.7f, perPiece * length / 2), new Vector3(0.4f, 1.4f, perPiece * length));
            }
        }
    }

    /// <summary>Blocks of flats on both sides of the course, merged into a few meshes.</summary>
    /// <param name="isTornDown">Whether most of the blocks next to the course are ruins.</param>
    public static void Town(SceneBuilder s, string name, Landscape land, SceneObject parent, float near, float to, bool isTornDown = true)
    {
        const float street = 26;
        const int perPiece = 3;
        var pieces = s.Shared($"mesh {name} town", () =>
        {
            var made = new List<Mesh>();
            var source = new ChanceSource(79);
            for (var z = -110f; z < to; z += perPiece * street)
            {
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var mesh = MakePiece(side);
                    var far = MakePiece(side);
                    far.Coarse = true;
                    for (var i = 0; i < perPiece * 3; i++)
                    {
                        var row = i % 3;
                        var x = side * (near + 14 + row * 30 + source.Range(0f, 8f));
                        var at = z + i / 3 * street + source.Range(-4f, 4f);
                        var turn = source.Range(-12f, 12f) + 90;
                        var kind = source.Range(0, 8);
                        var isBroken = row == 0 && source.Range(0, 3) > 0 && isTornDown;
                        if (land.Lakes?.IsDry(x, at) == false)
                            continue;
                        var flats = SiteThings.Flats(kind, isBroken);
                        mesh.Push().Move(x, land.Height(x, at) - 0.6f, at).Turn(0, turn, 0).Scale(1, 0.75f + row * 0.3f, 1);
                        far.Place = mesh.Place;
                        mesh.Add(flats).Pop();
                        far.Add(flats);
                    }
                    var piece = mesh.Build("town", far);
                    piece.FarFrom = 90;
                    made.Add(piece);
                }
            }
            return made.ToArray();

            MeshBuilder MakePiece(int side) => new(202)
            {
                Variation = 0.02f,
                Eyes = Bounds.Between(new Vector3(-near, 0, -200), new Vector3(near, HighestCamera, to)),
            };
        });
        foreach (var piece in pieces)
            s.Put("Town", piece, FlatsWall.Paint, parent);
    }
}
