/*
 * Builds the injuries, plasters, markers and belly parts that the treatment cases put on a dummy.
 * The members pass ContentStore.Shared a key and a factory, and the factory fills a MeshBuilder
 * and returns the built mesh. Parts are layered by z: a smaller z is nearer to the camera, and
 * small steps between layers decide which colour is seen. Paint sets the colour for the shapes
 * that follow it, so the order of calls matters.
 */
namespace GameContent;

/// <summary>Meshes of injuries and of the things that heal them.</summary>
internal static class InjuryArt
{
    private const int ThornKinds = 3;

    public static readonly Color Sore = Color.Hex("F0523C");

    /// <summary>A twig, a pencil or a feather that sticks out toward the camera, leaning to +y.</summary>
    public static Mesh Splinter(int kind) => ContentStore.Shared($"mesh thorn {kind % ThornKinds}", () =>
    {
        // The key holds the remainder and not the kind itself, so kinds 1 and 4 both ask for "mesh
        // thorn 1". The switch has to use the same remainder, or a key could stand for two
        // different shapes.
        var mesh = new MeshBuilder(741) { Variation = 0.04f };
        // The foot lies behind z = 0, so the end of the splinter is sunk into the surface on which
        // the mesh is placed.
        var foot = new Vector3(0, -0.1f, 0.25f);
        var top = new Vector3(0, 1.35f, -1.2f);
        switch (kind % ThornKinds)
        {
            case 0:
                mesh.Paint(Palette.Wood).Rod(foot, top, 0.1f, 5, 0.3f);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Paint(Palette.Green)
                        .Push()
                        .Move(side * 0.34f, top.Y + 0.1f, top.Z)
                        .Turn(0, 0, side * -50)
                        .Blob(default, new Vector3(0.2f, 0.44f, 0.1f), 0, 1)
                        .Pop();
                break;
            case 1:
                // The two end pieces continue from the shaft by scaling top away from the origin:
                // 1.12 and 1.3 times top put their ends at y = 1.512 and y = 1.755. Each piece
                // starts where the last one ended, so no gap shows.
                mesh.Paint(Palette.SteelBlue)
                    .Rod(foot, top, 0.2f, 6)
                    .Paint(Palette.White)
                    .Rod(top, top * 1.12f, 0.22f, 8)
                    .Paint(Palette.Pink)
                    .Rod(top * 1.12f, top * 1.3f, 0.22f, 8);
                break;
            default:
                mesh.Paint(Palette.White).Rod(foot, top * 0.6f, 0.07f, 5);
                // The vane widens from 0.12 to 0.4 and then narrows to a point. It starts at 0.45
                // of top while the shaft ends at 0.6, and this overlap hides the joint.
                mesh.Paint(Palette.Cyan).Rod(top * 0.45f, top * 0.8f, 0.12f, 6, 0.4f).Rod(top * 0.8f, top * 1.4f, 0.4f, 6, 0);
                break;
        }
        return mesh.Build("thorn");
    });

    /// <summary>Red skin around a splinter.</summary>
    public static Mesh SoreSpot => ContentStore.Shared("mesh sore spot", static () =>
    {
        var mesh = new MeshBuilder(742) { Variation = 0 };
        // The orange disc is larger and lies 0.02 behind the red one, so it shows as a rim 0.2
        // wide.
        mesh.Disc(Color.Hex("FF8A4A"), new(0, 0, 0.02f), 0.62f, 0.05f);
        mesh.Disc(Sore, default, 0.42f, 0.05f);
        return mesh.Build("sore spot");
    });

    public static Mesh Plaster => ContentStore.Shared("mesh plaster", static () =>
    {
        var mesh = new MeshBuilder(743) { Variation = 0.01f };
        // The corner of 0.42 is almost half of the height of 0.86, which makes the ends nearly
        // semicircular. A larger height needs a larger corner to keep that shape.
        mesh.Card(Color.Hex("FF9DB0"), default, new(2.3f, 0.86f), 0.42f, 0.16f, 0.05f);
        mesh.Card(Palette.White, new(0, 0, -0.04f), new(0.84f, 0.74f), 0.1f, 0.1f);
        mesh.Paint("F2708C");
        // Eight small holes, two rows of four. Their x values start at 0.58, outside the white
        // pad, which ends at 0.42.
        foreach (var x in (ReadOnlySpan<float>)[-0.8f, -0.58f, 0.58f, 0.8f])
            foreach (var y in (ReadOnlySpan<float>)[-0.16f, 0.16f])
                mesh.Box(new(x, y, -0.01f), new(0.09f, 0.09f, 0.06f));
        return mesh.Build("plaster");
    });

    /// <summary>A piece of the mark that a tyre has left on a patient. It extends along y.</summary>
    public static Mesh TyreMark => ContentStore.Shared("mesh tyre track", static () =>
    {
        var mesh = new MeshBuilder(744) { Variation = 0.03f };
        mesh.Paint("3A3532");
        for (var i = 0; i < 3; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The three chevrons start at y = -0.7, -0.1 and 0.5. Both arms rise by 0.34
                // toward the middle, so the pattern points to +y.
                var y = -0.7f + i * 0.6f;
                mesh.Beam(new(side * 0.1f, y + 0.34f, 0), new(side * 0.8f, y, 0), 0.06f, 0.3f);
            }
        return mesh.Build("tyre track");
    });

    public static Mesh Crack => ContentStore.Shared("mesh crack", static () =>
    {
        var mesh = new MeshBuilder(745) { Variation = 0 };
        // A zigzag from x = -1 to x = 1. Points 2 and 3 are also the roots of the two side
        // branches below, so inserting a point before them moves the branches.
        ReadOnlySpan<Vector3> line =
        [
            new(-1, 0.1f, 0),
            new(-0.55f, -0.2f, 0),
            new(-0.2f, 0.22f, 0),
            new(0.2f, -0.24f, 0),
            new(0.6f, 0.2f, 0),
            new(1, -0.05f, 0),
        ];
        for (var i = 0; i + 1 < line.Length; i++)
            mesh.Paint(Palette.Dark).Beam(line[i], line[i + 1], 0.1f, 0.24f);
        // The branches take the dark colour that the loop has set last.
        mesh.Beam(line[2], new(-0.05f, 0.62f, 0), 0.1f, 0.16f).Beam(line[3], new(0, -0.62f, 0), 0.1f, 0.16f);
        return mesh.Build("crack");
    });

    /// <summary>A four-pointed star, shown when something is clean or healed.</summary>
    public static Mesh Sparkle => ContentStore.Shared("mesh sparkle", static () =>
    {
        var mesh = new MeshBuilder(746) { Variation = 0 };
        var outline = new Vector2[8];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            // Even points lie at radius 1 and odd ones at 0.27, 45 degrees apart, which gives four
            // long tips with notches between them.
            outline[i] = new Vector2(cos, sin) * (i % 2 == 0 ? 1 : 0.27f);
        }
        mesh.Paint(Palette.White).Plate(outline, 0.1f);
        return mesh.Build("sparkle");
    });

    /// <summary>Rings that mark a spot on the chest.</summary>
    public static Mesh Spot => ContentStore.Shared("mesh chest spot", static () =>
    {
        var mesh = new MeshBuilder(747) { Variation = 0 };
        // Each smaller disc is 0.02 nearer to the camera than the one before it, so four full
        // discs look like rings.
        mesh.Disc(Palette.White, new(0, 0, 0.04f), 1.05f, 0.05f);
        mesh.Disc(Palette.RailRed, new(0, 0, 0.02f), 0.86f, 0.05f);
        mesh.Disc(Palette.White, default, 0.6f, 0.05f);
        mesh.Disc(Palette.RailRed, new(0, 0, -0.02f), 0.32f, 0.05f);
        return mesh.Build("chest spot");
    });

    /// <summary>An opening in the belly, full of wires.</summary>
    public static Mesh Hatch => ContentStore.Shared("mesh belly hatch", static () =>
    {
        var mesh = new MeshBuilder(748) { Variation = 0.02f };
        mesh.Card(Palette.Steel, new(0, 0, 0.05f), new(7.3f, 8.3f), 1.1f, 0.5f, 0.12f);
        mesh.Card(Color.Hex("26406F"), new(0, 0, -0.02f), new(6.5f, 7.5f), 0.8f, 0.2f);
        // The darker card is smaller and shifted down by 0.14. The lighter card behind it stays
        // visible as a strip of 0.34 at the top but just 0.06 at the bottom, which makes the
        // opening look deep.
        mesh.Card(Color.Hex("1A2D52"), new(0, -0.14f, -0.05f), new(6.2f, 7.1f), 0.7f, 0.2f);
        Color[] wires = [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.Green];
        for (var i = 0; i < wires.Length; i++)
        {
            // The wires start at x = -2.5, -0.85, 0.8 and 2.45. The bend to the right adds 0.5, so
            // the last one reaches 2.95 and stays inside the dark card, which ends at 3.1.
            var x = -2.5f + i * 1.65f;
            mesh.Paint(wires[i]);
            // The upper bend is 0.3 lower for each further wire, from y = 1.6 for the first to 0.7
            // for the last; the lower bends are level.
            ReadOnlySpan<Vector3> line =
            [
                new(x, 3.3f, -0.1f),
                new(x, 1.6f - i * 0.3f, -0.1f),
                new(x + 0.5f, 0.9f - i * 0.3f, -0.1f),
                new(x + 0.5f, -1.2f, -0.1f),
                new(x - 0.1f, -1.9f, -0.1f),
                new(x - 0.1f, -3.6f, -0.1f),
            ];
            for (var j = 0; j + 1 < line.Length; j++)
                mesh.Rod(line[j], line[j + 1], 0.09f, 6);
        }
        foreach (var x in (ReadOnlySpan<int>)[-1, 1])
            foreach (var y in (ReadOnlySpan<int>)[-1, 1])
                mesh.Disc(Palette.SteelBlue, new(x * 3.25f, y * 3.75f, -0.08f), 0.2f, 0.2f);
        return mesh.Build("belly hatch");
    });

    /// <summary>
    /// Distance of each battery pole from the middle, in the units of the battery mesh. HeartCase
    /// places the targets of the clamps with the same value, so the two stay together when it
    /// changes.
    /// </summary>
    public const float PoleX = 1.5f;

    /// <summary>The battery that some dummies have as a heart.</summary>
    public static Mesh Battery => ContentStore.Shared("mesh dummy battery", static () =>
    {
        var mesh = new MeshBuilder(750) { Variation = 0.02f };
        mesh.Card(Palette.Steel, new(0, 0, -0.05f), new(6.4f, 5.4f), 0.8f, 0.4f, 0.1f);
        mesh.Card(Color.Hex("1A2D52"), new(0, 0, -0.1f), new(5.8f, 4.8f), 0.6f, 0.2f);
        // The block is 0.6 thick with its front at -0.5, so its back reaches 0.1 and is sunk into
        // the two cards behind it.
        mesh.Card(Palette.SteelBlue, new(0, -0.25f, -0.5f), new(5, 3.6f), 0.3f, 0.6f, 0.12f);
        mesh.Card(Palette.White, new(0, -1.05f, -0.53f), new(4.2f, 1.4f), 0.2f, 0.2f);
        // Two crossed cards form the plus sign. They share one depth and one colour, so their
        // overlap does not show. The sign is on the side of negative x, where HeartCase puts the
        // red clamp.
        mesh.Card(Palette.RailRed, new(-1.2f, -1.1f, -0.56f), new(0.9f, 0.26f), 0.05f, 0.1f)
            .Card(Palette.RailRed, new(-1.2f, -1.1f, -0.56f), new(0.26f, 0.9f), 0.05f, 0.1f);
        mesh.Card(Palette.Dark, new(1.2f, -1.1f, -0.56f), new(0.9f, 0.26f), 0.05f, 0.1f);
        // The poles run from z = -0.75 back to -0.25, so they are rooted in the block, whose front
        // is at -0.5.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Disc(Palette.GoldDark, new(side * PoleX, 1.2f, -0.75f), 0.4f, 0.5f);
        return mesh.Build("dummy battery");
    });

    public static Mesh Lid => ContentStore.Shared("mesh belly lid", static () =>
    {
        var mesh = new MeshBuilder(749) { Variation = 0.02f };
        // At 7 by 8 the lid covers the hatch's opening of 6.5 by 7.5 and leaves 0.15 of its steel
        // frame visible on each side, as long as both are placed at the same scale.
        mesh.Card(DummyArt.Yellow, default, new(7, 8), 1, 0.5f, 0.16f);
        mesh.Quarters(new(0, 0.4f, -0.08f), 1.5f);
        mesh.Card(DummyArt.Shade, new(0, -2.9f, -0.08f), new(2.6f, 0.5f), 0.2f, 0.2f, 0.05f);
        return mesh.Build("belly lid");
    });
}
