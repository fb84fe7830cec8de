/*
 * Builds the meshes of a giant desk scene: small props, pencils, piles of books, a ruler, a
 * stapler and a paper plane, plus a bedroom wall and a bookcase. Each mesh member hands
 * ContentStore.Shared a key and a function that paints solids into a MeshBuilder, so the key has
 * to tell apart whatever the function varies by. Coats is the common set of colours, picked by
 * index. Cup adds the meshes that Pencil returns. Books and Bookmarks both place their boxes from
 * Pile, so a change there moves both together.
 */
namespace GameContent;

/// <summary>Things on a desk, as large as houses.</summary>
internal static class DeskThings
{
    private static readonly Color Wood = Color.Hex("F0CE9C");
    private static readonly Color Lead = Color.Hex("3C3F4C");

    /// <summary>Colours of book pages. They are tinted, because white pages would look like grey walls in shadow.</summary>
    private static readonly Color[] Pages = [Color.Hex("FFD978"), Color.Hex("FFF0C4"), Color.Hex("FFBE94"), Color.Hex("A9E6C6")];

    /// <summary>
    /// Both order and count matter. Crayon reads entries 1, 3 and 5 without wrapping, and Stapler
    /// repeats its coats after three kinds only because there are six entries.
    /// </summary>
    private static readonly Color[] Coats =
    [
        Palette.Yellow,
        Palette.RailRed,
        Palette.SteelBlue,
        Palette.Green,
        Palette.ConeOrange,
        Palette.Pink,
    ];

    public static PropKit Props =>
        new(Rubber, [Crayon(0), Crayon(1), Crayon(2)], Pin)
        {
            HasSteel = false,
            Pieces = [Palette.White, Palette.Pink, Palette.SteelBlue, Palette.Yellow],
        };

    /// <summary>
    /// The coloured bands are boxes slightly wider than the white cube: 0.96 and 0.97 against 0.94.
    /// Each band therefore covers the one below it, and no two side faces lie in the same plane.
    /// The second builder holds just the plain cube at the same size.
    /// </summary>
    private static Mesh Rubber =>
        ContentStore.Shared(
            "mesh rubber",
            static () =>
                new MeshBuilder(1401) { Variation = 0.02f }
                    .Paint(Palette.White)
                    .Box(Vector3.Zero, new Vector3(0.94f), 0.1f)
                    .Paint(Palette.SteelBlue)
                    .Box(Vector3.Zero, new(0.96f, 0.5f, 0.96f))
                    .Paint(Palette.Pink)
                    .Box(new(0, 0.06f, 0), new(0.97f, 0.16f, 0.97f))
                    .Build("rubber", new MeshBuilder(1401).Paint(Palette.White).Box(Vector3.Zero, new Vector3(0.94f)))
        );

    /// <summary>
    /// Takes kinds 0 to 2, which give coats 1, 3 and 5. Kind 3 would ask for entry 7 of six and
    /// throw. The body runs from -0.55 to 0.25 and the tip from there to 0.55, so the crayon is
    /// centred on its origin. The white label is 0.01 wider than the body, which keeps it visible.
    /// </summary>
    private static Mesh Crayon(int kind) =>
        ContentStore.Shared(
            $"mesh crayon {kind}",
            () =>
                new MeshBuilder((ulong)(1402 + kind)) { Variation = 0.02f }
                    .Paint(Coats[kind * 2 + 1])
                    .Cylinder(new(0, -0.55f, 0), 0.34f, 0.8f, 12)
                    .Cylinder(new(0, 0.25f, 0), 0.3f, 0.3f, 12, 0.1f)
                    .Paint(Palette.White)
                    .Cylinder(new(0, -0.3f, 0), 0.35f, 0.3f, 12)
                    .Build($"crayon {kind}")
        );

    /// <summary>
    /// The three parts stand on each other, each starting at the height where the last one ends:
    /// 0.05 + 0.1 = 0.15, then 0.15 + 0.35 = 0.5. Change a height and the parts above it have to
    /// move too.
    /// </summary>
    private static Mesh Pin =>
        ContentStore.Shared(
            "mesh pin",
            static () =>
                new MeshBuilder(1405) { Variation = 0.02f }
                    .Paint(Palette.RailRed)
                    .Cylinder(new(0, 0.05f, 0), 0.3f, 0.1f, 12)
                    .Cylinder(new(0, 0.15f, 0), 0.13f, 0.35f, 10, 0.17f)
                    .Cylinder(new(0, 0.5f, 0), 0.24f, 0.14f, 12, 0.2f)
                    .Build("pin")
        );

    /// <summary>A pencil that stands on its end, one metre thick.</summary>
    public static Mesh Pencil(int kind) => ContentStore.Shared($"mesh pencil {kind % Coats.Length}", () =>
    {
        // The kind is wrapped here just as in the key, so kinds 1 and 7 ask for the same pencil.
        // Kinds must not be negative, because the remainder would be negative too and fail as an
        // index.
        var mesh = new MeshBuilder((ulong)(1410 + kind % Coats.Length)) { Variation = 0.02f };
        mesh.Paint(Palette.Pink).Cylinder(default, 0.48f, 0.9f, 10).Paint(Palette.Steel).Cylinder(new(0, 0.9f, 0), 0.52f, 0.8f, 10);
        // Sections are stacked by hand: 1.7 + 11 = 12.7, 12.7 + 1.3 = 14, and the lead ends at
        // 14.5. The wood narrows to 0.16, the radius at which the lead begins, so there is no step
        // between them.
        mesh.Paint(Coats[kind % Coats.Length])
            .Cylinder(new(0, 1.7f, 0), 0.5f, 11, 6)
            .Paint(Wood)
            .Cylinder(new(0, 12.7f, 0), 0.5f, 1.3f, 6, 0.16f)
            .Paint(Lead)
            .Cone(new(0, 14, 0), 0.16f, 0.5f, 6);
        return mesh.Build("pencil");
    });

    /// <summary>A cup full of pencils.</summary>
    public static Mesh Cup =>
        ContentStore.Shared(
            "mesh pencil cup",
            static () =>
                new MeshBuilder(1420) { Variation = 0.03f }.Build(
                    "pencil cup",
                    static mesh =>
                    {
                        // The cup is open at the top, and a dark disc at height 7 closes it from
                        // inside. Its radius of 3.2 is just below that of the wall at this height,
                        // about 3.26, so it does not poke through.
                        mesh.Paint(Palette.Cyan)
                            .Cylinder(default, 3, 8, 14, 3.3f, closed: false)
                            .Cylinder(new(0, 7.6f, 0), 3.45f, 0.6f, 14, closed: false)
                            .Paint(Palette.Dark)
                            .Cylinder(new(0, 7, 0), 3.2f, 0.1f, 14);
                        // Steps of 1.05 radians are about 60 degrees, so six pencils go once round
                        // a circle of radius 1.5. The turn of -60 degrees per pencil follows that
                        // circle, so all lean the same way relative to the middle. Kinds 0 to 5
                        // use each coat once.
                        for (var i = 0; i < 6; i++)
                            mesh.Push()
                                .Move(MathF.Cos(i * 1.05f) * 1.5f, 1, MathF.Sin(i * 1.05f) * 1.5f)
                                .Turn(0, i * -60, -7)
                                .Add(Pencil(i))
                                .Pop();
                    }
                )
        );

    /// <summary>A pile of books, each turned a little.</summary>
    public static Mesh Books(int kind) =>
        ContentStore.Shared(
            $"mesh books {kind}",
            () =>
                new MeshBuilder((ulong)(1430 + kind)) { Variation = 0.03f }.Build(
                    $"books {kind}",
                    mesh =>
                    {
                        // Every Push in this loop needs the Pop at the end of the pages, or the
                        // next book would inherit this one's height and turn.
                        foreach (var (i, y, turn, (width, thick, deep)) in Pile(kind))
                        {
                            mesh.Push().Move(0, y, 0).Turn(0, turn, 0);
                            // Two covers and a spine on the -x side. The coat index moves by two,
                            // so kind 0 gives entries 0, 2 and 4, and the fourth book of a larger
                            // pile repeats the first one's coat.
                            mesh.Paint(Coats[(i * 2 + kind) % Coats.Length])
                                .Box(new(0, 0.12f, 0), new(width, 0.24f, deep))
                                .Box(new(0, thick - 0.12f, 0), new(width, 0.24f, deep))
                                .Box(new(-width / 2 + 0.15f, thick / 2, 0), new(0.3f, thick, deep));
                            // The pages reach from 0.2 to thick - 0.2 and so sink 0.04 into each
                            // cover, which leaves no slit. On the three open sides they stay 0.3
                            // inside the covers.
                            mesh.Paint(Pages[(i + kind) % Pages.Length])
                                .Box(new(0.1f, thick / 2, 0), new(width - 0.8f, thick - 0.4f, deep - 0.6f))
                                .Pop();
                        }
                    }
                )
        );

    /// <summary>Bookmarks that stick out of a pile of books on both long sides.</summary>
    public static Mesh Bookmarks(int kind) => ContentStore.Shared($"mesh bookmarks {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(1434 + kind)) { Variation = 0.02f };
        // Uses the same pile as Books, so the kind must match that of the books for the bookmarks
        // to sit between the right covers.
        foreach (var (i, y, turn, (width, thick, deep)) in Pile(kind))
        {
            mesh.Push().Move(0, y, 0).Turn(0, turn, 0);
            // Each note runs through the whole book. At deep - 0.2 it sticks out 0.2 beyond the
            // pages at both ends but stays 0.1 inside the covers. The term note * 3 % 4 gives 0,
            // 3, 2, 1, 0, so the heights vary between 0.36 and 0.63 of the thickness. Odd books
            // shift their notes sideways by 0.4 of a step.
            for (var note = 0; note < 5; note++)
                mesh.Paint(Coats[(i + note * 5) % Coats.Length])
                    .Box(
                        new((note - 2 + i % 2 * 0.4f) * width / 5.4f, thick * (0.36f + note * 3 % 4 * 0.09f), 0),
                        new(1 + note % 2 * 0.5f, thick * 0.3f, deep - 0.2f)
                    );
            mesh.Pop();
        }
        return mesh.Build($"bookmarks {kind}");
    });

    /// <summary>
    /// Lists the books of a pile from the bottom up, with nothing random, so that separate calls
    /// with one kind agree. Kind 0 has three books with thicknesses 1.8, 2.4 and 3, at heights 0,
    /// 1.8 and 4.2, turned by -13, 8 and 3 degrees. Books shrink by 1.4 in width per step, so the
    /// twelfth, first reached by kind 9, would have a negative width.
    /// </summary>
    private static IEnumerable<(int Number, float Y, float Turn, (float Width, float Thick, float Deep) Size)> Pile(int kind)
    {
        var y = 0f;
        for (var i = 0; i < 3 + kind; i++)
        {
            var thick = 1.8f + (i + kind) % 3 * 0.6f;
            yield return (i, y, (i * 47 + kind * 31) % 26 - 13, (15 - i * 1.4f, thick, 11 - i * 0.9f));
            // Must come after the yield, because a book's height is the sum of the thicknesses
            // below it.
            y += thick;
        }
    }

    /// <summary>A piece of a ruler that stands on its edge, 5 metres long, along z.</summary>
    public static Mesh Ruler =>
        ContentStore.Shared(
            "mesh ruler",
            static () =>
                new MeshBuilder(1440) { Variation = 0 }.Build(
                    "ruler",
                    static mesh =>
                    {
                        mesh.Paint(Color.Hex("FFD98A")).Box(new(0, 0.65f, 0), new(0.24f, 1.3f, 5));
                        // Marks are 0.03 wider than the ruler, so they show on both faces, and
                        // they hang from its upper edge. The first is longest and the sixth is of
                        // middle length. They run from -2.47 to 2.03, so a piece placed 5 metres
                        // further on continues the spacing of 0.5. A coarse mesh gets just the
                        // first mark.
                        for (var i = 0; i < (mesh.Coarse ? 1 : 10); i++)
                            mesh.Paint(Lead)
                                .Box(
                                    new(
                                        0,
                                        i == 0 ? 0.95f
                                            : i == 5 ? 1.03f
                                            : 1.1f,
                                        i * 0.5f - 2.47f
                                    ),
                                    new(
                                        0.27f,
                                        i == 0 ? 0.72f
                                            : i == 5 ? 0.56f
                                            : 0.4f,
                                        0.08f
                                    )
                                );
                    }
                )
        );

    /// <summary>An open stapler, about 13 metres long, along z.</summary>
    public static Mesh Stapler(int kind) => ContentStore.Shared($"mesh stapler {kind % 3}", () =>
    {
        var mesh = new MeshBuilder((ulong)(1445 + kind % 3)) { Variation = 0.02f };
        // Kinds 0, 1 and 2 give coats 1, 3 and 5, and kind 3 gives 7 % 6 = 1 again. This period of
        // three is what lets the key use kind % 3.
        var coat = Coats[(kind * 2 + 1) % Coats.Length];
        mesh.Paint(Lead)
            .Box(new(0, 0.4f, 0), new(4.6f, 0.8f, 13), 0.3f)
            .Paint(Palette.Steel)
            .Box(new(0, 0.9f, -4.4f), new(2.2f, 0.3f, 2), 0.1f);
        // Moves the origin to the hinge near the +z end before turning, so the arm swings about
        // that point. The transform stays in force for the coloured shell below, until its Pop.
        mesh.Push().Move(0, 1, 5.6f).Turn(9, 0, 0).Paint(Palette.Steel).Box(new(0, 0.8f, -5.6f), new(2.8f, 0.9f, 11.6f), 0.1f);
        mesh.Paint(coat)
            .Box(new(0, 1.8f, -5.4f), new(4, 1.5f, 12.4f), 0.6f)
            .Paint(Palette.White)
            .Box(new(0, 2.6f, -6), new(1.2f, 0.14f, 6), 0.05f)
            .Pop();
        return mesh.Build("stapler");
    });

    /// <summary>A wall with striped wallpaper, a window and a picture. Its front faces -z.</summary>
    public static Mesh BedroomWall => ContentStore.Shared("mesh bedroom wall", static () =>
    {
        const float stripe = 40;
        const float high = 420;
        var mesh = new MeshBuilder(1442) { Variation = 0 };
        // Makes 29 stripes of 40, so the wall is 1160 wide and centred on x = 0. Comparing the
        // remainder with 0 also works left of the middle, where odd numbers give -1. The front
        // lies at z = 0, so everything hung on the wall has a negative z.
        for (var i = -14; i <= 14; i++)
            mesh.Paint(i % 2 == 0 ? Color.Hex("8474DE") : Color.Hex("9688EA")).Box(new(i * stripe, high / 2, 5), new(stripe, high, 10));
        Frame(new(95, 165), new(150, 170), Color.Hex("BDEBFF"));
        mesh.Paint(Palette.White).Box(new(95, 165, -6), new(8, 170, 6)).Box(new(95, 165, -6), new(150, 8, 6));
        // The curtains are centred 92 from the window's middle and 36 wide, so they cover the
        // frame's outer edge, which lies at 83.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.ConeOrange).Box(new(95 + side * 92, 160, -12), new(36, 210, 8), 3);
        Frame(new(-110, 150), new(120, 90), Palette.Yellow);
        // The picture shows a car: a body, a roof that overlaps it by 4, and two wheels turned by
        // 90 degrees so that their round side faces the room.
        mesh.Paint(Palette.CarRed).Box(new(-110, 140, -6), new(70, 20, 4), 2).Box(new(-114, 155, -6), new(36, 18, 4), 2);
        mesh.Paint(Palette.Dark)
            .Push()
            .Move(-134, 130, -9)
            .Turn(90, 0, 0)
            .Cylinder(default, 10, 4, 12)
            .Pop()
            .Push()
            .Move(-86, 130, -9)
            .Turn(90, 0, 0)
            .Cylinder(default, 10, 4, 12)
            .Pop();
        return mesh.Build("bedroom wall");

        // The inside is a box of the same depth set 1 further forward than the white one, so it
        // shows in front while a border of 8 remains on each side.
        void Frame(Vector2 middle, Vector2 size, Color inside) =>
            mesh.Paint(Palette.White)
                .Box(new(middle, -2), new(size.X + 16, size.Y + 16, 4))
                .Paint(inside)
                .Box(new(middle, -3), new(size.X, size.Y, 4));
    });

    /// <summary>A full bookcase as wide as the wall. Its front faces -z.</summary>
    public static Mesh Bookcase => ContentStore.Shared("mesh bookcase", static () =>
    {
        const float half = 230;
        const float pitch = 62;
        var mesh = new MeshBuilder(1443) { Variation = 0.02f, Unseen = Vector3.UnitZ };
        // One source serves all shelves, so an added, removed or reordered draw changes the books
        // that come after it.
        var source = new ChanceSource(1444);
        for (var shelf = 0; shelf < 4; shelf++)
        {
            mesh.Paint(Wood).Box(new(0, shelf * pitch + 2, -14), new(2 * half, 4, 28));
            // A book starts left of 210 and is at most 19 thick, so it ends before the shelf does
            // at 230. The tallest book, 52, also fits below the next board, since 58 is free
            // between boards.
            for (var x = -half; x < half - 20;)
            {
                var thick = source.Range(9f, 19f);
                var high = source.Range(34f, 52f);
                var middle = x + thick / 2;
                var foot = shelf * pitch + 4;
                mesh.Paint(Coats[source.Range(0, Coats.Length)]).Box(new(middle, foot + high / 2, -12), new(thick - 0.8f, high, 20));
                // Bands and a title on each spine, because plain books would look like slabs.
                mesh.Paint(Palette.Gold);
                // The bands are centred on the spine's face at z = -22, half sunk into it. The
                // title fills 0.5 to 0.74 of the height and so stays clear of both.
                foreach (var band in (ReadOnlySpan<float>)[0.12f, 0.88f])
                    mesh.Box(new(middle, foot + high * band, -22), new(thick - 0.8f, 1.6f, 0.4f));
                mesh.Paint(Palette.White).Box(new(middle, foot + high * 0.62f, -22), new(thick * 0.62f, high * 0.24f, 0.4f));
                // Leave a gap for a missing book now and then.
                x += thick + (source.Range(0, 7) == 0 ? 16 : 0);
            }
        }
        return mesh.Build("bookcase");
    });

    public static Mesh PaperPlane => ContentStore.Shared("mesh paper plane", static () =>
    {
        var mesh = new MeshBuilder(1441) { Variation = 0.03f };
        var nose = new Vector3(0, 0, 2.6f);
        var keel = new Vector3(0, -0.8f, -1.8f);
        // Each triangle is added twice with opposite corner order, so the thin paper has a face on
        // both sides. This also covers the mirrored half, where the order of the corners flips.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wing = new Vector3(side * 1.9f, 0.3f, -1.8f);
            var fold = new Vector3(side * 0.16f, 0, -1.8f);
            mesh.Paint(Palette.White)
                .Triangle(nose, wing, fold)
                .Triangle(nose, fold, wing)
                .Paint(Color.Hex("C9DDF4"))
                .Triangle(nose, fold, keel)
                .Triangle(nose, keel, fold);
        }
        return mesh.Build("paper plane");
    });
}
