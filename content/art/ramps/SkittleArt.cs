/*
 * Models the things that vehicles knock over, out of simple solids and turned outlines. Make
 * stores each mesh under its name and runs the callback that draws it, which picks fewer sides or
 * plainer blobs if Coarse is set. Skittle.Mesh later scales a mesh to the wanted height and
 * centres it, so there only the proportions chosen here count. Things with a single face look
 * toward +z. Each Push needs its Pop, or the following parts would inherit its transform.
 */
namespace GameContent;

/// <summary>
/// Meshes of things that are only found on ramps. Many are in view at once, so each has few triangles.
/// </summary>
internal static class SkittleArt
{
    /// <summary>
    /// The colour function gets the number of the band between two neighbouring points of the
    /// outline, counted from 0 at the bottom. Band 2 is the belly from 0.45 to 0.7 m and band 4 the
    /// neck from 1.12 to 1.24 m. Inserting a point shifts the red bands.
    /// </summary>
    public static Mesh Pin =>
        Make(
            "skittle",
            941,
            static mesh =>
                mesh.Lathe(
                    [
                        new(0.01f, 0),
                        new(0.22f, 0),
                        new(0.36f, 0.45f),
                        new(0.36f, 0.7f),
                        new(0.17f, 1.12f),
                        new(0.15f, 1.24f),
                        new(0.24f, 1.48f),
                        new(0.16f, 1.66f),
                        new(0.01f, 1.7f),
                    ],
                    mesh.Coarse ? 6 : 10,
                    static (ring, _) => ring is 4 or 2 ? Palette.RailRed : Palette.White
                )
        );

    /// <summary>A road cone. Its red is stronger than the colours of the decks, so that it stands out.</summary>
    public static Mesh Cone => Make("road cone", 943, static mesh =>
    {
        mesh.Paint(Palette.Dark).Box(new(0, 0.09f, 0), new(1.24f, 0.18f, 1.24f));
        // The six points give five bands, of which 0, 2 and 4 are red, so the cone is red at both
        // ends. It starts at 0.18 m, on top of the foot.
        mesh.Lathe(
            [new(0.48f, 0.18f), new(0.39f, 0.58f), new(0.29f, 0.96f), new(0.21f, 1.3f), new(0.13f, 1.62f), new(0.05f, 1.94f)],
            mesh.Coarse ? 6 : 10,
            static (ring, _) => ring % 2 == 1 ? Palette.White : Color.Hex("F4301C"));
    });

    public static Mesh Gnome => Make("garden gnome", 944, static mesh =>
    {
        // Detail of the large blobs. Small ones such as the nose get 0 in both forms.
        var fine = mesh.Coarse ? 0 : 1;
        mesh.Paint(Palette.Dark).Box(new(0, 0.12f, 0.06f), new(0.86f, 0.24f, 0.72f));
        mesh.Paint(Palette.SteelBlue).Cylinder(new(0, 0.2f, 0), 0.52f, 0.86f, 8, 0.36f);
        mesh.Paint(Color.Hex("FFC39A")).Blob(new(0, 1.22f, 0), 0.38f, 0, fine).Blob(new(0, 1.24f, 0.42f), 0.13f, 0, 0);
        // The gnome's beard hangs down to his belt.
        mesh.Paint(Palette.White).Push().Move(0, 1.16f, 0.3f).Turn(168, 0, 0).Cone(default, 0.38f, 0.76f, 6).Pop();
        // The hat starts inside the head, which reaches up to 1.6 m, and its rim is wider than the
        // head. The eyes end at 1.37 m, just below the rim at 1.38 m, so moving the hat down would
        // cover them.
        mesh.Paint(Palette.RailRed).Cone(new(0, 1.38f, 0), 0.5f, 1.1f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.SteelBlue).Beam(new(side * 0.36f, 0.96f, 0), new(side * 0.64f, 0.5f, 0.12f), 0.22f);
            mesh.Paint(Palette.Dark).Box(new(side * 0.16f, 1.32f, 0.35f), new(0.09f, 0.1f, 0.08f));
        }
    });

    /// <summary>A smaller hen for levels in which a person runs instead of driving.</summary>
    public static Mesh Chick =>
        ContentStore.Shared(
            "mesh small chick",
            static () =>
                new MeshBuilder { Variation = 0 }
                    .Scale(0.6f)
                    .Add(Hen)
                    .Build("small chick")
        );

    /// <summary>
    /// Chick scales this finished mesh, so a change here also shows there.
    /// </summary>
    public static Mesh Hen => Make("small hen", 945, static mesh =>
    {
        var fine = mesh.Coarse ? 0 : 1;
        mesh.Paint(Palette.White)
            .Blob(new(0, 0.62f, -0.05f), new Vector3(0.46f, 0.42f, 0.64f), 0, fine)
            .Blob(new(0, 1.2f, 0.4f), 0.29f, 0, fine)
            .Cylinder(new(0, 0.75f, 0.32f), 0.25f, 0.4f, 6, 0.2f);
        // A cone grows along +y. Turning it by 90 degrees around x points the beak forward to +z,
        // while the negative angle of the tail in the next statement points that one backward.
        mesh.Paint(Palette.Yellow).Push().Move(0, 1.16f, 0.62f).Turn(90, 0, 0).Cone(default, 0.12f, 0.34f, 4).Pop();
        mesh.Paint(Palette.StrawLight).Push().Move(0, 0.74f, -0.5f).Turn(-115, 0, 0).Cone(default, 0.28f, 0.66f, 5).Pop();
        mesh.Paint(Palette.RailRed).Box(new(0, 1.53f, 0.42f), new(0.1f, 0.22f, 0.34f)).Box(new(0, 0.96f, 0.68f), new(0.1f, 0.18f, 0.1f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The hen is startled and spreads its wings.
            mesh.Paint(Palette.StrawLight)
                .Push()
                .Move(side * 0.4f, 0.8f, -0.1f)
                .Turn(0, 0, side * 28)
                .Box(new(side * 0.32f, 0, 0), new(0.7f, 0.08f, 0.6f))
                .Pop();
            mesh.Paint(Palette.Dark).Box(new(side * 0.24f, 1.27f, 0.54f), new(0.08f, 0.1f, 0.1f));
            // The legs start inside the body, whose underside is at 0.2 m, and end at y = 0.
            mesh.Paint(Palette.ConeOrange).Beam(new(side * 0.16f, 0.3f, 0), new(side * 0.16f, 0, 0.05f), 0.08f);
        }
    });

    public static Mesh Snowman => Make("small snowman", 946, static mesh =>
    {
        var fine = mesh.Coarse ? 0 : 1;
        mesh.Paint(Palette.White).Blob(new(0, 0.55f, 0), 0.64f, 0, fine).Blob(new(0, 1.42f, 0), 0.46f, 0, fine);
        // The scarf hides the seam between the two balls, which meet at a height of about 1.1 m.
        mesh.Paint(Palette.RailRed).Cylinder(new(0, 1, 0), 0.42f, 0.18f, 7);
        mesh.Paint(Palette.Dark).Cylinder(new(0, 1.76f, 0), 0.48f, 0.07f, 8).Cylinder(new(0, 1.8f, 0), 0.3f, 0.42f, 7);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // A face on both sides, so that players see a face both before and after they pass the thing.
            mesh.Paint(Palette.ConeOrange).Push().Move(0, 1.42f, side * 0.4f).Turn(side * 90, 0, 0).Cone(default, 0.1f, 0.42f, 4).Pop();
            mesh.Paint(Palette.Dark)
                .Box(new(-0.15f, 1.56f, side * 0.4f), new(0.1f, 0.1f, 0.1f))
                .Box(new(0.15f, 1.56f, side * 0.4f), new(0.1f, 0.1f, 0.1f));
        }
    });

    /// <summary>A rubber duck.</summary>
    public static Mesh Duck => Make("small duck", 947, static mesh =>
    {
        var fine = mesh.Coarse ? 0 : 1;
        mesh.Paint(Palette.Yellow)
            .Blob(new(0, 0.5f, -0.05f), new Vector3(0.62f, 0.5f, 0.8f), 0, fine)
            .Blob(new(0, 1.18f, 0.32f), 0.42f, 0, fine)
            .Cone(new(0, 0.6f, -0.78f), 0.3f, 0.55f, 5);
        // The beak reaches from z = 0.6 to 1, and the head ends at 0.74, so the beak's back is
        // hidden in the head.
        mesh.Paint(Palette.ConeOrange).Box(new(0, 1.12f, 0.8f), new(0.42f, 0.14f, 0.4f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Dark)
                .Box(new(side * 0.22f, 1.3f, 0.64f), new(0.12f, 0.16f, 0.1f))
                .Paint(Palette.GoldDark)
                .Blob(new(side * 0.56f, 0.58f, -0.15f), new Vector3(0.16f, 0.26f, 0.44f), 0, 0);
    });

    public static Mesh Popcorn => Make("popcorn", 942, static mesh =>
    {
        // The bucket has a single band, so the colour depends only on the side and gives upright
        // stripes. The number of sides must stay even, or two stripes of the same colour would
        // meet.
        mesh.Lathe(
            [new(0.44f, 0), new(0.68f, 1.2f)],
            mesh.Coarse ? 6 : 12,
            static (_, side) => side % 2 == 0 ? Palette.RailRed : Palette.White
        );
        mesh.Paint(Color.Hex("FFE680")).Blob(new(0, 1.24f, 0), new Vector3(0.6f, 0.36f, 0.6f), 0.1f, 0);
        // Six pieces, 60 degrees apart, cover the gap between the heap and the bucket's rim. Their
        // heights repeat 1.32, 1.4 and 1.48 m, which makes the heap look uneven.
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            mesh.Paint(i % 2 == 0 ? Palette.White : Color.Hex("FFE680"))
                .Blob(new(cos * 0.46f, 1.32f + i % 3 * 0.08f, sin * 0.46f), 0.25f, 0.1f, 0);
        }
        mesh.Paint(Palette.White).Blob(new(0.06f, 1.64f, 0), 0.27f, 0.1f, 0);
    });

    public static Mesh Pineapple => Make("pineapple", 952, static mesh =>
    {
        // Adding band and side gives a chequered pattern. It closes around the fruit only with an
        // even number of sides.
        mesh.Lathe(
            [new(0.24f, 0), new(0.48f, 0.2f), new(0.58f, 0.5f), new(0.56f, 0.8f), new(0.43f, 1.08f), new(0.2f, 1.24f)],
            mesh.Coarse ? 6 : 10,
            static (ring, side) => (ring + side) % 2 == 0 ? Palette.Yellow : Palette.GoldDark);
        mesh.Paint(Color.Hex("1FA04A")).Cone(new(0, 1.15f, 0), 0.2f, 0.95f, 5);
        // Each leaf is first tilted away from the vertical, by 34 or 58 degrees in turn, and then
        // turned around the fruit, because the transform that is added last acts first. With the
        // two turns swapped, all leaves would lean to the same side.
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Green : Color.Hex("1FA04A"))
                .Push()
                .Move(0, 1.16f, 0)
                .Turn(0, i * 60, 0)
                .Turn(i % 2 == 0 ? 34 : 58, 0, 0)
                .Cone(default, 0.17f, 0.84f, 4)
                .Pop();
    });

    /// <summary>A knight's shield that stands on its point.</summary>
    public static Mesh Shield => Make("small shield", 948, static mesh =>
    {
        Vector2[] outline =
        [
            new(-0.78f, 1.8f),
            new(0, 1.9f),
            new(0.78f, 1.8f),
            new(0.78f, 1),
            new(0.5f, 0.4f),
            new(0, 0),
            new(-0.5f, 0.4f),
            new(-0.78f, 1),
        ];
        mesh.Paint(Palette.Gold).Plate(outline, 0.16f);
        // Scaled to 0.82 and raised by 0.17 m, the blue plate spans 0.17 to 1.73 m of the 1.9 m,
        // which leaves an equally broad gold rim above and below. The depths grow from 0.16 over
        // 0.24 to 0.32 m, so each layer stands out 4 cm from the one beneath, on both sides of the
        // shield.
        mesh.Paint(Palette.SteelBlue).Push().Move(0, 0.17f, 0).Scale(0.82f, 0.82f, 1).Plate(outline, 0.24f).Pop();
        mesh.Paint(Palette.White).Box(new(0, 0.98f, 0), new(0.28f, 1.3f, 0.32f)).Box(new(0, 1.2f, 0), new(1.16f, 0.28f, 0.32f));
    });

    /// <summary>A sky lantern. The flame below lights its paper.</summary>
    public static Mesh Lantern(int kind) => Make($"paper lantern {kind}", 949, mesh =>
    {
        // One colour for each of the five bands between the six points of the outline, from the
        // bottom up. Another point there needs another colour here, or the index would run past
        // the end.
        Color[] paper =
            kind == 0
                ? [Color.Hex("FFD84A"), Color.Hex("FFC62C"), Color.Hex("FFAE1E"), Color.Hex("FF9214"), Color.Hex("FF9214")]
                : [Color.Hex("FFA24A"), Color.Hex("FF7460"), Color.Hex("FF4C80"), Color.Hex("EE3A84"), Color.Hex("EE3A84")];
        mesh.Lathe(
            [new(0.36f, 0.08f), new(0.43f, 0.4f), new(0.52f, 0.85f), new(0.54f, 1.15f), new(0.36f, 1.4f), new(0.02f, 1.46f)],
            mesh.Coarse ? 5 : 8,
            (row, side) => (side % 2 == 0 ? paper[row] : paper[row] * 0.84f).WithAlpha(0)
        );
        mesh.Paint(Palette.Wood).Cylinder(new(0, 0.03f, 0), 0.38f, 0.07f, 8);
        // The glowing disc starts at y = 0, 3 cm below the wooden ring, and is narrower than it.
        mesh.Paint(Color.Hex("FFF8D0").WithAlpha(0)).Cylinder(default, 0.31f, 0.05f, 8);
    });

    public static Mesh TrafficLight => Make("small traffic light", 950, static mesh =>
    {
        mesh.Paint(Palette.Yellow.WithAlpha(0)).Box(new(0, 1.1f, 0), new(0.9f, 2.2f, 0.5f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The dark plate stands out 3 cm from the box and ends at 0.28 m, where the lamps
            // begin. Both are repeated at the back, so that the lights can be seen from either
            // direction.
            mesh.Paint(Palette.Dark).Box(new(0, 1.1f, side * 0.26f), new(0.74f, 2.04f, 0.04f));
            // Counts from the bottom up: green at 0.46 m, yellow at 1.1 m and red at 1.74 m.
            for (var i = 0; i < 3; i++)
                mesh.Paint(
                        Color
                            .Hex(
                                i switch
                                {
                                    0 => "20FF5A",
                                    1 => "FFD800",
                                    _ => "FF2038",
                                }
                            )
                            .WithAlpha(0)
                    )
                    .Push()
                    .Move(0, 0.46f + i * 0.64f, side * 0.28f)
                    .Turn(side * 90, 0, 0)
                    .Cylinder(default, 0.28f, 0.06f, 8)
                    .Pop();
        }
    });

    /// <summary>
    /// The name is also the key under which the mesh is shared, so it must be unique. A mesh with
    /// variants has to put the variant into the name, as Lantern does, or all variants would get
    /// the same mesh.
    /// </summary>
    private static Mesh Make(string name, ulong seed, Action<MeshBuilder> add) =>
        ContentStore.Shared($"mesh {name}", () => new MeshBuilder(seed) { Variation = 0.02f }.Build(name, add));
}
