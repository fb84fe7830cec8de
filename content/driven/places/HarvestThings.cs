/*
 * Builds the meshes for the harvest course from simple shapes, in metres. Each property or method
 * hands ContentStore.Shared a key and a function that builds the mesh, so a key has to be unique
 * and has to contain every parameter that changes the shape, as in Tree. Larger meshes are built
 * by a callback that checks Coarse to leave out detail. Paint sets the colour for the shapes after
 * it, and Push and Pop enclose moves and turns, so the order of calls within a chain matters. Most
 * meshes stand on y = 0, but the bale and the small pumpkin are centred on their origin.
 */
namespace GameContent;

internal static class HarvestThings
{
    private static readonly Color Orange = Color.Hex("F07A1E");

    /// <summary>
    /// Colour of the large pumpkins. It is redder than that of the small ones, so that a yellow bus above the large pumpkins stands out.
    /// </summary>
    private static readonly Color Ripe = Color.Hex("E85A1A");

    private static readonly Color RipeDark = Color.Hex("CC451C");
    private static readonly Color Barnred = Color.Hex("B8382C");
    private static readonly Color Cream = Color.Hex("F3E8D4");

    /// <summary>
    /// All three entries of the list are the same pumpkin, so it makes no difference which of them
    /// is chosen. The colours of the pieces match the straw and the pumpkins.
    /// </summary>
    public static PropKit Props =>
        new(Bale, [Pumpkin, Pumpkin, Pumpkin], Corn) { Pieces = [Palette.Straw, Palette.StrawDark, Orange], HasSteel = false };

    private static Mesh Bale => ContentStore.Shared("mesh small bale", static () =>
    {
        // The straw is a cube of 0.96 m and the two red bands measure 0.98 m, so they stand out by
        // 1 cm on four sides instead of flickering within the straw's surface.
        var mesh = new MeshBuilder(1181) { Variation = 0.06f };
        mesh.Paint(Palette.Straw).Box(Vector3.Zero, new Vector3(0.96f), 0.08f).Paint(Barnred);
        foreach (var x in (ReadOnlySpan<float>)[-0.26f, 0.26f])
            mesh.Box(new(x, 0, 0), new(0.06f, 0.98f, 0.98f), 0.02f);
        return mesh.Build("small bale");
    });

    /// <summary>A pumpkin with a carved face toward -z.</summary>
    public static Mesh Pumpkin => ContentStore.Shared("mesh pumpkin", static () =>
    {
        var mesh = new MeshBuilder(1182) { Variation = 0.03f };
        // Seven ribs stand in a circle. As seven is odd, the first and the last rib are neighbours
        // of the same colour.
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7);
            mesh.Paint(i % 2 == 0 ? Orange : Color.Hex("E0661A"))
                .Blob(new(cos * 0.22f, -0.08f, sin * 0.22f), new Vector3(0.32f, 0.45f, 0.32f), 0);
        }
        // The last Paint is for the face. Its corners lie at z = -0.52 to -0.56, about where the
        // ribs end (0.22 + 0.32 = 0.54). If the ribs change size, the face has to move with them,
        // or it disappears inside.
        mesh.Paint(Color.Hex("5E8A4A")).Rod(new(0, 0.32f, 0), new(0.08f, 0.58f, 0.05f), 0.08f, 6, 0.05f).Paint(Color.Hex("FFE27A"));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Face(new(0, 0, 0), new(side * 0.08f, 0, -0.56f), new(side * 0.28f, 0, -0.52f), new(side * 0.18f, 0.2f, -0.53f));
        mesh.Face(
            new(0, 0, 0),
            new(-0.24f, -0.12f, -0.54f),
            new(0.24f, -0.12f, -0.54f),
            new(0.12f, -0.28f, -0.54f),
            new(-0.12f, -0.28f, -0.54f)
        );
        return mesh.Build("pumpkin");
    });

    /// <summary>A flat pumpkin, 12 metres wide.</summary>
    public static Mesh GreatPumpkin =>
        ContentStore.Shared(
            "mesh great pumpkin",
            static () =>
                new MeshBuilder(1189) { Variation = 0.03f }.Build(
                    "great pumpkin",
                    static mesh =>
                    {
                        // Twelve ribs, an even number, so the two colours alternate all the way
                        // round. Each reaches 3.4 + 2.7 = 6.1 m from the middle. They extend from
                        // 0.6 m below the origin to 4.4 m above it, so the pumpkin sits in the
                        // ground a little.
                        for (var i = 0; i < 12; i++)
                        {
                            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                            mesh.Paint(i % 2 == 0 ? Ripe : RipeDark)
                                .Blob(new(cos * 3.4f, 1.9f, sin * 3.4f), new Vector3(2.7f, 2.5f, 2.7f), 0, mesh.Coarse ? 1 : 2);
                        }
                        mesh.Paint(Color.Hex("5E8A4A"))
                            .Cylinder(new(0, 3.4f, 0), 1.3f, 0.9f, 7, 0.5f)
                            .Rod(new(0, 4, 0), new(0.5f, 5.3f, 0.3f), 0.4f, 6, 0.25f);
                    }
                )
        );

    /// <summary>The great pumpkin with a glowing face toward -z.</summary>
    public static Mesh Lantern =>
        ContentStore.Shared(
            "mesh great lantern",
            static () =>
                new MeshBuilder(1190) { Variation = 0.03f }.Build(
                    "great lantern",
                    static mesh =>
                    {
                        // Same body as GreatPumpkin, but in pale colours. The sizes are repeated
                        // here, so a change to one shape doesn't reach the other.
                        for (var i = 0; i < 12; i++)
                        {
                            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                            mesh.Paint(i % 2 == 0 ? Color.Hex("FBF3E4") : Color.Hex("EADFCB"))
                                .Blob(new(cos * 3.4f, 1.9f, sin * 3.4f), new Vector3(2.7f, 2.5f, 2.7f), 0, mesh.Coarse ? 1 : 2);
                        }
                        mesh.Paint(Color.Hex("5E8A4A"))
                            .Cylinder(new(0, 3.4f, 0), 1.3f, 0.9f, 7, 0.5f)
                            .Rod(new(0, 4, 0), new(0.5f, 5.3f, 0.3f), 0.4f, 6, 0.25f);
                        mesh.Paint(Palette.Dark);
                        // The eyes are boxes turned by 45 degrees, so they look like diamonds. The
                        // opposite turns about y make each follow the round front.
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            mesh.Push().Move(side * 1.7f, 3.1f, -5.5f).Turn(0, side * -14, 45).Box(default, new(1.3f, 1.3f, 1)).Pop();
                        // Five diamonds form the mouth. The squares of i raise the outer ones and
                        // set them back along the curve: the middle one is at y = 1.2, z = -6, the
                        // outermost at y = 1.84, z = -5.48. Each is about 1.34 m wide from corner
                        // to corner but only 1.1 m from the next, so they overlap to a jagged
                        // band.
                        for (var i = -2; i <= 2; i++)
                            mesh.Push()
                                .Move(i * 1.1f, 1.2f + i * i * 0.16f, -6 + i * i * 0.13f)
                                .Turn(0, i * -12, 45)
                                .Box(default, new(0.95f, 0.95f, 0.8f))
                                .Pop();
                    }
                )
        );

    /// <summary>A few corn stalks, tied together.</summary>
    private static Mesh Corn => ContentStore.Shared("mesh corn", static () =>
    {
        var mesh = new MeshBuilder(1183) { Variation = 0.05f };
        // The stalks lean inward from 0.2 to 0.16 m. At the height of the red band they stand
        // about at its radius of 0.18 m, so it seems to hold them.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            mesh.Paint(i % 2 == 0 ? Color.Hex("C8A04A") : Color.Hex("9CA848"))
                .Rod(new(cos * 0.2f, 0, sin * 0.2f), new(cos * 0.16f, 1.1f, sin * 0.16f), 0.06f, 4, 0.02f);
        }
        return mesh.Paint(Barnred).Cylinder(new(0, 0.45f, 0), 0.18f, 0.1f, 7).Build("corn");
    });

    /// <summary>An autumn tree in red, orange or yellow.</summary>
    public static Mesh Tree(int kind, bool far) => ContentStore.Shared($"mesh autumn tree {kind % 4} {far}", () =>
    {
        // The remainder lets callers pass any count from 0 upward: kinds 1 and 5 share both the
        // colours and the key.
        var (leaf, light) = (kind % 4) switch
        {
            0 => (Color.Hex("D8482A"), Color.Hex("F0723A")),
            1 => (Color.Hex("EE9A26"), Color.Hex("FFC24A")),
            2 => (Color.Hex("E8C03A"), Color.Hex("F8DC6A")),
            _ => (Color.Hex("A8322E"), Color.Hex("D8543A")),
        };
        var mesh = new MeshBuilder((ulong)(1184 + kind % 4)) { Variation = 0.08f };
        // The trunk can stay open at its ends: the lower one is on the ground, and the upper one,
        // at 2.8 m, is inside the crown, which starts at 2.3 m.
        mesh.Paint(Color.Hex("6B4636")).Cylinder(Vector3.Zero, 0.34f, 2.8f, far ? 3 : 6, 0.2f, closed: false);
        // Gives every point the same texture coordinate, so no pattern runs across the leaves. It
        // is set after the trunk is drawn.
        mesh.TextureMap = static _ => new Vector2(0.07f, 0);
        mesh.Paint(leaf).Blob(new(0, 4.2f, 0), new Vector3(2.1f, 1.9f, 2.1f), 0.14f, far ? 0 : 1);
        mesh.Paint(light).Blob(new(0.8f, 5.2f, 0.4f), 1.35f, 0.1f, 0).Paint(leaf).Blob(new(-1.1f, 3.6f, -0.5f), 1.2f, 0.1f, 0);
        // The simple version is a single crown without a trunk. Its colour is mixed from both leaf
        // colours, so that the tree keeps its overall tint when this version replaces the detailed
        // one.
        var simple = new MeshBuilder { Variation = 0.08f };
        simple.Paint(Color.Lerp(leaf, light, 0.4f)).Blob(new(0, 4.3f, 0), new Vector3(2.3f, 2.1f, 2.2f), 0.1f, 0);
        return mesh.Build($"autumn tree {kind % 4}", simple);
    });

    public static Mesh Barn =>
        ContentStore.Shared(
            "mesh barn",
            static () =>
                new MeshBuilder(1188) { Variation = 0.03f }.Build(
                    "barn",
                    static mesh =>
                    {
                        // The outline is the gable, 12 m wide along z, and is drawn out to 11 m
                        // along x. The barn's ends with the doors therefore face -x and +x.
                        mesh.Paint(Barnred)
                            .Side(
                                11,
                                0,
                                new(-6, 0),
                                new(-6, 5.5f),
                                new(-4.2f, 8.4f),
                                new(0, 10.2f),
                                new(4.2f, 8.4f),
                                new(6, 5.5f),
                                new(6, 0)
                            );
                        mesh.Paint(Color.Hex("6E7484"));
                        // Two slabs for each half of the roof follow the outline's upper edges.
                        // They are 11.8 m long, so they overhang the walls by 0.4 m at each end.
                        // The upper slab starts a little below the end of the lower one, which
                        // closes the bend.
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            mesh.Beam(new(0, 5.4f, side * 6.3f), new(0, 8.7f, side * 4.2f), 11.8f, 0.35f);
                            mesh.Beam(new(0, 8.6f, side * 4.4f), new(0, 10.6f, 0), 11.8f, 0.35f);
                        }
                        // The coarse version ends here, with walls and roof only. Anything that
                        // has to be seen from afar belongs above this line.
                        if (mesh.Coarse)
                            return;
                        mesh.Paint(Cream);
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            // The wall ends at x = 5.5. Frame, door and cross bars are each set
                            // slightly further out, at 5.56, 5.62 and 5.67, so that no two
                            // surfaces coincide. Multiplying by x keeps this right on both sides.
                            var x = side * 5.56f;
                            mesh.Box(new(x, 2.2f, 0), new(0.12f, 4.4f, 5))
                                .Paint(Barnred)
                                .Box(new(x * 1.01f, 2.2f, 0), new(0.12f, 3.9f, 4.5f))
                                .Paint(Cream);
                            mesh.Beam(new(x * 1.02f, 0.3f, -2.2f), new(x * 1.02f, 4.1f, 2.2f), 0.12f, 0.3f)
                                .Beam(new(x * 1.02f, 0.3f, 2.2f), new(x * 1.02f, 4.1f, -2.2f), 0.12f, 0.3f);
                            mesh.Box(new(x, 7, 0), new(0.14f, 1.8f, 1.8f));
                        }
                    }
                )
        );

    /// <summary>A bus stop: a bench under a roof, and a sign. Its front faces +z.</summary>
    public static Mesh BusStop => ContentStore.Shared("mesh bus stop", static () =>
    {
        var mesh = new MeshBuilder(1194) { Variation = 0.03f };
        // The roof is tilted by 12 degrees and falls toward the front. The posts below match it:
        // 2.5 m high at the back, 2.3 m at the front.
        mesh.Paint(Palette.WoodLight)
            .Box(new(0, 0.5f, -0.1f), new(2.6f, 0.12f, 0.55f), 0.03f)
            .Box(new(0, 1.2f, -0.45f), new(3, 1.5f, 0.1f), 0.03f)
            .Paint(Barnred)
            .Push()
            .Move(0, 2.5f, 0)
            .Turn(12, 0, 0)
            .Box(default, new(3.5f, 0.16f, 1.7f), 0.05f)
            .Pop()
            .Paint(Palette.Wood);
        foreach (var x in (ReadOnlySpan<float>)[-1.45f, 1.45f])
            mesh.Rod(new(x, 0, -0.45f), new(x, 2.5f, -0.45f), 0.08f, 5)
                .Rod(new(x, 0, 0.5f), new(x, 2.3f, 0.5f), 0.07f, 5)
                .Box(new(x * 0.7f, 0.25f, -0.1f), new(0.1f, 0.5f, 0.45f));
        // The round sign is a flat cylinder turned upright. It ends at z = 0.46 and the dark plate
        // starts at 0.47, so the plate lies just in front of it, on the side the stop faces.
        mesh.Paint(Palette.Steel)
            .Rod(new(2.3f, 0, 0.4f), new(2.3f, 2.9f, 0.4f), 0.06f, 6)
            .Paint(Palette.Yellow)
            .Push()
            .Move(2.3f, 3.1f, 0.4f)
            .Turn(90, 0, 0)
            .Cylinder(new(0, -0.06f, 0), 0.62f, 0.12f, 8)
            .Pop()
            .Paint(Palette.Dark)
            .Box(new(2.3f, 3.12f, 0.5f), new(0.7f, 0.42f, 0.06f), 0.05f);
        return mesh.Build("bus stop");
    });

    /// <summary>
    /// The middle ring and the foot of the roof are slightly wider than the wall (2.16 and 2.25
    /// against 2.1 m), so they stand out from it.
    /// </summary>
    public static Mesh Silo =>
        ContentStore.Shared(
            "mesh silo",
            static () =>
                new MeshBuilder(1189) { Variation = 0.03f }
                    .Paint(Palette.Steel)
                    .Cylinder(default, 2.1f, 11, 14)
                    .Paint(Color.Hex("8E98AC"))
                    .Cylinder(new(0, 5, 0), 2.16f, 0.3f, 14)
                    .Paint(Barnred)
                    .Cylinder(new(0, 11, 0), 2.25f, 1.6f, 14, 0.5f)
                    .Build("silo")
        );

    public static Mesh Mill =>
        ContentStore.Shared(
            "mesh mill",
            static () =>
                new MeshBuilder(1190) { Variation = 0.03f }.Build(
                    "mill",
                    static mesh =>
                    {
                        // The tower narrows from 4.2 to 2.7 m, and the cap starts wider, at 3.1 m,
                        // to overhang it. Shaft, door and window all point to -z, which is the
                        // mill's front.
                        mesh.Paint(Cream)
                            .Cylinder(default, 4.2f, 11.5f, mesh.Coarse ? 6 : 8, 2.7f)
                            .Paint(Color.Hex("6E7484"))
                            .Cylinder(new(0, 11.5f, 0), 3.1f, 3.2f, 8, 0.6f);
                        mesh.Paint(Palette.Wood)
                            .Rod(new(0, 12.6f, 0), new(0, 12.6f, -3.6f), 0.3f, 6)
                            .Box(new(0, 1.4f, -4), new(1.6f, 2.8f, 0.5f), 0.08f);
                        mesh.Paint(Color.Hex("FFD98A")).Box(new(0, 6.4f, -3.5f), new(1.1f, 1.2f, 0.3f), 0.05f);
                    }
                )
        );

    /// <summary>
    /// The origin is the hub, so the sails can spin about it. They reach about 8 m out and, mounted
    /// at 12.6 m, pass well above the mill's door.
    /// </summary>
    public static Mesh Sails => ContentStore.Shared("mesh mill sails", static () =>
    {
        var mesh = new MeshBuilder(1191) { Variation = 0.02f };
        for (var i = 0; i < 4; i++)
        {
            // Each sail is drawn upright and turned into place. The cloth lies on one side of its
            // spar only, and opposite sails share a colour.
            mesh.Push()
                .Turn(0, 0, i * 90)
                .Paint(Palette.Wood)
                .Box(new(0, 4, 0), new(0.3f, 8, 0.25f))
                .Paint(i % 2 == 0 ? Cream : Barnred)
                .Box(new(0.95f, 4.9f, 0.05f), new(1.6f, 6, 0.1f));
            mesh.Paint(Palette.Wood);
            for (var j = 0; j < 4; j++)
                mesh.Box(new(0.9f, 2.4f + j * 1.7f, -0.05f), new(1.8f, 0.12f, 0.1f));
            mesh.Pop();
        }
        return mesh.Build("mill sails");
    });

    /// <summary>A large round bale.</summary>
    public static Mesh Roll =>
        ContentStore.Shared(
            "mesh straw roll",
            static () =>
                new MeshBuilder(1192) { Variation = 0.06f }
                    .Push()
                    .Move(0, 1.1f, 0)
                    .Turn(0, 0, 90)
                    .Paint(Palette.Straw)
                    .Cylinder(new(0, -0.9f, 0), 1.1f, 1.8f, 14)
                    .Paint(Palette.StrawDark)
                    .Cylinder(new(0, -0.92f, 0), 0.7f, 1.84f, 12)
                    .Paint(Palette.Straw)
                    .Cylinder(new(0, -0.94f, 0), 0.35f, 1.88f, 10)
                    .Pop()
                    .Build("straw roll")
        );

    public static Mesh Scarecrow => ContentStore.Shared("mesh scarecrow", static () =>
    {
        var mesh = new MeshBuilder(1193) { Variation = 0.04f };
        // The crossbar reaches 1.1 m to each side and the sleeves only 0.9 m, so bare wood shows
        // as hands.
        mesh.Paint(Palette.Wood).Rod(default, new(0, 2.2f, 0), 0.08f, 5).Rod(new(-1.1f, 1.65f, 0), new(1.1f, 1.65f, 0), 0.07f, 5);
        mesh.Paint(Color.Hex("4A6CB8"))
            .Box(new(0, 1.35f, 0), new(0.7f, 0.8f, 0.35f), 0.1f)
            .Box(new(-0.6f, 1.62f, 0), new(0.6f, 0.26f, 0.26f), 0.08f)
            .Box(new(0.6f, 1.62f, 0), new(0.6f, 0.26f, 0.26f), 0.08f);
        // The hat's brim, at 2.34 m, cuts through the upper part of the head, which ends at 2.42
        // m, so no gap shows between them.
        mesh.Paint(Orange)
            .Blob(new(0, 2.1f, 0), 0.32f, 0.03f)
            .Paint(Color.Hex("6B4636"))
            .Cylinder(new(0, 2.34f, 0), 0.55f, 0.06f, 12)
            .Cone(new(0, 2.36f, 0), 0.3f, 0.6f, 8);
        return mesh.Build("scarecrow");
    });
}
