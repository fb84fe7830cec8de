/*
 * Models roadside scenery and obstacles in code from simple painted shapes. A mesh is requested
 * from ContentStore.Shared by name, together with a function that builds it, so two different
 * looks need two different names. Picnic and Rockfall combine the small meshes into prop kits,
 * while the cottage, lamp and hotel are larger scenery. PutLamp is the one method that places
 * objects in a scene, and it relies on the measurements of the Lamp mesh. Paint stays in force for
 * the shapes that follow it, so the order of calls decides their colours.
 */
namespace GameContent;

/// <summary>Things on and beside the coast road and the mountain road.</summary>
internal static class RoadThings
{
    /// <summary>
    /// Shared by the boulder, the broken pieces of Rockfall and the cottage's chimney, so a change
    /// here recolours all three.
    /// </summary>
    private static readonly Color Stone = Color.Hex("8C90A6");

    /// <summary>Obstacles on the coast road, which come from a picnic on the beach: cool boxes, sundaes and sand castles.</summary>
    public static PropKit Picnic =>
        new(CoolBox, [Sundae(0), Sundae(1), Sundae(2)], SandCastle)
        {
            HasSteel = false,
            Pieces = [Palette.White, Palette.Pink, Color.Hex("6FE0C8"), Palette.Yellow],
        };

    /// <summary>Rocks and logs that have fallen on the road.</summary>
    public static PropKit Rockfall =>
        new(Boulder, [Log, Log, Log], Things.Cone) { HasSteel = false, Pieces = [Stone, Palette.Rock, Palette.Wood, Palette.WoodLight] };

    /// <summary>
    /// Centred on the origin: body and lid together reach from y = -0.46 to 0.46.
    /// </summary>
    private static Mesh CoolBox =>
        ContentStore.Shared(
            "mesh cool box",
            static () =>
                new MeshBuilder(1601) { Variation = 0.02f }.Build(
                    "cool box",
                    static mesh =>
                    {
                        // The lid begins at y = 0.28 and the body ends at 0.30, so the two overlap
                        // and no gap shows between them.
                        mesh.Paint(Palette.Pink)
                            .Box(new(0, -0.08f, 0), new(0.94f, 0.76f, 0.8f), 0.07f)
                            .Paint(Palette.White)
                            .Box(new(0, 0.37f, 0), new(0.98f, 0.18f, 0.84f), 0.06f)
                            .Box(new(0, -0.08f, -0.41f), new(0.4f, 0.34f, 0.03f));
                        // Two crossed bars form a plus on the front. Each layer stands out a
                        // little from the one behind, or it would be hidden or flicker: the body
                        // ends at z = -0.4, the white plate at -0.425, the plus at -0.445.
                        mesh.Paint(Color.Hex("2FBFA8"))
                            .Box(new(0, -0.08f, -0.43f), new(0.24f, 0.08f, 0.03f))
                            .Box(new(0, -0.08f, -0.43f), new(0.08f, 0.24f, 0.03f));
                    }
                )
        );

    /// <summary>A sundae as large as a barrel.</summary>
    public static Mesh Sundae(int kind) =>
        ContentStore.Shared(
            $"mesh sundae {kind}",
            () =>
                new MeshBuilder((ulong)(1602 + kind)) { Variation = 0.03f }.Build(
                    $"sundae {kind}",
                    mesh =>
                    {
                        // Kinds 0 and 1 have their own colours and any other kind gets the third.
                        // The name holds the unreduced kind, so kind 3 would be stored as a
                        // separate mesh that has the colours of kind 2.
                        var ice =
                            kind == 0 ? Palette.Pink
                            : kind == 1 ? Color.Hex("8FE8D0")
                            : Color.Hex("FFE9A8");
                        // The cup widens from radius 0.2 at y = -0.55 to 0.38 at y = 0.07. The rim
                        // starts at 0.02, below the cup's top, and so closes the joint.
                        mesh.Paint(Color.Hex("E3A65C"))
                            .Cylinder(new(0, -0.55f, 0), 0.2f, 0.62f, 10, 0.38f)
                            .Paint(Palette.WoodLight)
                            .Cylinder(new(0, 0.02f, 0), 0.4f, 0.09f, 10);
                        // Each blob sinks into the one below: the ice ends at y = 0.47, the cream
                        // starts at 0.2, and the cherry starts at 0.5 inside cream that ends at
                        // 0.6.
                        mesh.Paint(ice)
                            .Blob(new(0, 0.2f, 0), new Vector3(0.37f, 0.27f, 0.37f), 0.03f)
                            .Paint(Palette.White)
                            .Blob(new(0.03f, 0.4f, 0), 0.2f, 0.03f)
                            .Paint(Palette.CarRed)
                            .Blob(new(0.03f, 0.58f, 0), 0.08f, 0, 0);
                    }
                )
        );

    /// <summary>
    /// Stands on y = 0, unlike the cool box, which is centred on the origin. The flag is added
    /// twice with its corners in opposite order, so that it can be seen from both sides. Its pole
    /// starts at 0.6, inside the upper tower that ends at 0.64.
    /// </summary>
    private static Mesh SandCastle =>
        ContentStore.Shared(
            "mesh sand castle",
            static () =>
                new MeshBuilder(1605) { Variation = 0.04f }
                    .Paint(Color.Hex("E9BE82"))
                    .Cylinder(default, 0.34f, 0.4f, 10, 0.28f)
                    .Cylinder(new(0, 0.4f, 0), 0.2f, 0.24f, 8, 0.16f)
                    .Paint(Palette.Cyan)
                    .Triangle(new(0, 1, 0), new(0.3f, 0.9f, 0), new(0, 0.8f, 0))
                    .Triangle(new(0, 1, 0), new(0, 0.8f, 0), new(0.3f, 0.9f, 0))
                    .Paint(Palette.Wood)
                    .Rod(new(0, 0.6f, 0), new(0, 1, 0), 0.02f, 4)
                    .Build("sand castle")
        );

    /// <summary>
    /// The second blob lies mostly inside the first, so only the parts that stick out show as a
    /// coloured patch.
    /// </summary>
    private static Mesh Boulder =>
        ContentStore.Shared(
            "mesh boulder",
            static () =>
                new MeshBuilder(1606) { Variation = 0.1f }.Build(
                    "boulder",
                    static mesh =>
                        mesh.Paint(Stone)
                            .Blob(default, 0.54f, 0.14f)
                            .Paint(Color.Hex("4E8A7A"))
                            .Blob(new(0.05f, 0.34f, -0.1f), new Vector3(0.3f, 0.18f, 0.3f), 0.1f, 0)
                )
        );

    /// <summary>
    /// Stands upright along y. The pale discs at both ends have radius 0.3 against the log's 0.36,
    /// which leaves a ring of bark around the cut wood.
    /// </summary>
    private static Mesh Log =>
        ContentStore.Shared(
            "mesh log",
            static () =>
                new MeshBuilder(1607) { Variation = 0.07f }.Build(
                    "log",
                    static mesh =>
                        mesh.Paint(Palette.Wood)
                            .Cylinder(new(0, -0.55f, 0), 0.36f, 1.1f, 9)
                            .Paint(Color.Hex("EBC08A"))
                            .Cylinder(new(0, 0.55f, 0), 0.3f, 0.02f, 9)
                            .Cylinder(new(0, -0.57f, 0), 0.3f, 0.02f, 9)
                )
        );

    /// <summary>A cottage with lit windows. Its front faces -z.</summary>
    public static Mesh Cottage(int kind) =>
        ContentStore.Shared(
            $"mesh cottage {kind % 3}",
            () =>
                new MeshBuilder((ulong)(1608 + kind % 3)) { Variation = 0.03f }.Build(
                    $"cottage {kind % 3}",
                    mesh =>
                    {
                        // The stored name holds only kind % 3, so the look must not depend on
                        // anything else about kind. Otherwise the first kind requested would
                        // decide it for the others that share the name.
                        var (wall, roof) = (kind % 3) switch
                        {
                            0 => (Color.Hex("F2D9B0"), Color.Hex("E2503E")),
                            1 => (Color.Hex("E8A0A8"), Color.Hex("3F7FD0")),
                            _ => (Color.Hex("9ED8CC"), Color.Hex("E8842E")),
                        };
                        // The roof's angle and panel length further down are worked out from these
                        // numbers and don't follow them by themselves.
                        const float half = 4.4f,
                            deep = 3.4f,
                            eaves = 4.4f,
                            ridge = 7.6f;
                        // The walls reach from y = -2 to the eaves at 4.4. The part below zero
                        // keeps a gap from showing where the ground slopes away.
                        mesh.Paint(wall).Box(new(0, eaves / 2 - 1, 0), new(2 * half, eaves + 2, 2 * deep));
                        // Here side serves two axes: it picks the left or right end for gables and
                        // windows, and the front or back half for the roof.
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            mesh.Paint(wall)
                                .Face(default, new(side * half, eaves, -deep), new(side * half, ridge, 0), new(side * half, eaves, deep));
                            mesh.Paint(roof)
                                .Beam(
                                    new(-half - 0.6f, (eaves + ridge) / 2, side * deep / 2),
                                    new(half + 0.6f, (eaves + ridge) / 2, side * deep / 2),
                                    0.4f,
                                    0.4f
                                );
                            // The roof rises 3.2 over a depth of 3.4, which gives 43.3 degrees and
                            // a slope 4.67 long. At 5.4, the panels cross at the ridge and hang
                            // about 0.4 beyond the walls. Pop undoes the move and turn, which
                            // would otherwise shift the windows too.
                            mesh.Push()
                                .Move(0, (eaves + ridge) / 2, side * (deep / 2 + 0.15f))
                                .Turn(side * 43.3f, 0, 0)
                                .Box(default, new(2 * half + 1.2f, 0.35f, 5.4f))
                                .Pop();
                            mesh.Paint(Lit);
                            foreach (var front in (ReadOnlySpan<int>)[-1, 1])
                                mesh.Box(new(side * 2.6f, 2.5f, front * deep), new(1.7f, 1.5f, 0.16f))
                                    .Box(new(side * half, 2.5f, front * 1.6f), new(0.16f, 1.5f, 1.5f));
                        }
                        // The door is drawn before the next Paint, so it still has the lit colour
                        // of the windows. The chimney starts at y = 6.3, below the roof's surface,
                        // so no gap shows under it.
                        mesh.Box(new(0, 1.4f, -deep), new(1.3f, 2.6f, 0.16f)).Paint(Stone).Box(new(2.4f, ridge, 1), new(1, 2.6f, 1));
                    }
                )
        );

    /// <summary>Colour of lit windows and bulbs. Alpha 0 makes it shine.</summary>
    private static readonly Color Lit = Color.Hex("FFC85A").WithAlpha(0);

    /// <summary>A street lamp whose arm points toward +x, with a bulb at the end.</summary>
    public static Mesh Lamp =>
        ContentStore.Shared(
            "mesh road lamp",
            static () =>
                new MeshBuilder(1612) { Variation = 0.02f }
                    .Paint(Palette.SteelBlue)
                    .Cylinder(new(0, -1, 0), 0.16f, 7.6f, 6, 0.1f)
                    .Beam(new(0, 6.5f, 0), new(LampReach, 6.9f, 0), 0.16f)
                    .Cone(new(LampReach, 6.7f, 0), 0.7f, 0.5f, 8)
                    .Paint(Lit)
                    .Blob(new(LampReach, 6.6f, 0), new Vector3(0.5f, 0.3f, 0.5f), 0, 1)
                    .Build("road lamp")
        );

    /// <summary>
    /// Used by both the mesh and PutLamp, so that the pool of light moves along when the arm's
    /// length changes.
    /// </summary>
    private const float LampReach = 2.4f;

    /// <summary>Puts a lamp beside a road. At night, also adds the light that the lamp throws on the road.</summary>
    /// <param name="side">The side of the road: 1 for the right, -1 for the left.</param>
    /// <param name="slope">Slope of the road, in degrees downward.</param>
    public static void PutLamp(SceneBuilder s, SceneObject scenery, Vector3 at, int side, float slope)
    {
        // The arm of the mesh points toward +x, which is already over the road for a lamp on the
        // left. A lamp on the right is turned around.
        s.Put("Lamp", Lamp, Paints.Shining, scenery, at, new Vector3(0, side < 0 ? 0 : 180, 0)).WithoutShadow();
        if (!Daylight.IsNight)
            return;
        // The pool lies 6 metres from the post toward the road, 3.6 beyond the bulb. The 90
        // degrees lay the upright picture flat, and the slope tilts it with the road. It is raised
        // by 0.12 so that the road doesn't cover it.
        var pool = s.Object("Pool", scenery, at + new Vector3(-side * (LampReach + 3.6f), 0.12f, 0), new Vector3(90 + slope, 0, 0))
            .Add<SpriteRenderer>();
        pool.Sprite = ContentStore.Shared("lamp pool", static () => new Sprite(SoftPictures.Dot));
        // The factor cancels the picture's size in pixels, so the pool is 9 metres wide and 17
        // long at any resolution. It uses only the picture's width, so the length is right only
        // for a square picture.
        pool.Transform.LocalScale = new Vector3(9, 17, 1) * (Sprite.PixelsPerUnit / pool.Sprite.Size.X);
        pool.Color = Color.Hex("FFE690").WithAlpha(0.4f);
    }

    /// <summary>A beach hotel with balconies. Its front faces -z.</summary>
    public static Mesh Hotel(int kind) =>
        ContentStore.Shared(
            $"mesh beach hotel {kind % 5}",
            () =>
                new MeshBuilder((ulong)(1620 + kind % 5)) { Variation = 0.02f }.Build(
                    $"beach hotel {kind % 5}",
                    mesh =>
                    {
                        const float wide = 24;
                        const float storey = 3.4f;
                        Color[] walls =
                        [
                            Color.Hex("FFB3CF"),
                            Color.Hex("8FE6D6"),
                            Color.Hex("FFE6A3"),
                            Color.Hex("B9B5F2"),
                            Color.Hex("FFC9A6"),
                        ];
                        // A negative kind would give a negative index and throw.
                        var wall = walls[kind % 5];
                        var band = kind % 2 == 0 ? Palette.White : Color.Hex("FFF3DC");
                        // Evaluated from left to right, this gives 3, 5, 4, 4 and 3 storeys for
                        // kinds 0 to 4, and then repeats.
                        var storeys = 3 + kind * 2 % 5 % 3;
                        var high = storeys * storey + 1;
                        // The block reaches from z = 0 to 10, so whatever is to show on the front
                        // must stick out below z = 0.
                        mesh.Paint(wall).Box(new(0, high / 2, 5), new(wide, high, 10), 0.8f);
                        for (var i = 0; i < storeys; i++)
                        {
                            var y = i * storey;
                            mesh.Paint(Color.Hex("3C7FA8")).Box(new(0, y + 2.1f, 0), new(wide - 2, 1.7f, 0.2f));
                            mesh.Paint(band).Box(new(0, y + 0.8f, -0.5f), new(wide + 0.4f, 0.5f, 1.4f), 0.2f);
                            // Seven pillars, from x = -9 to 9, divide the strip of glass into
                            // windows. They are left out of a coarse mesh, which saves 35 boxes on
                            // a hotel with five storeys.
                            if (!mesh.Coarse)
                                for (var x = -wide / 2 + 3; x < wide / 2; x += 3)
                                    mesh.Paint(wall).Box(new(x, y + 2.1f, -0.06f), new(0.8f, 1.8f, 0.25f));
                        }
                        mesh.Paint(band).Box(new(0, high + 0.1f, 4.6f), new(wide + 1, 0.5f, 11), 0.2f);
                        // Two places further in the list is never the wall's own colour, so the
                        // tower stands out. It starts at y = 0 and rises 3.2 above the block, and
                        // its front at z = -1.7 covers the middle of the balconies, which end at
                        // -1.2.
                        mesh.Paint(walls[(kind + 2) % 5])
                            .Box(new(0, high / 2 + 1.6f, -0.7f), new(2.6f, high + 3.2f, 2), 0.4f)
                            .Paint(band)
                            .Box(new(0, high / 2 + 1.6f, -1.5f), new(0.7f, high + 4.6f, 1), 0.2f);
                    }
                )
        );
}
