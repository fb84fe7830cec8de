/*
 * Builds the meshes, colours and two materials of the moon scenery in code. The mesh and material
 * members hand a build function and a text key to ContentStore.Shared, so the key has to tell
 * apart what the function makes from different arguments. A build function sets a paint on a
 * MeshBuilder, adds shapes, wraps local placing in Push and Pop, and ends with Build. Props,
 * Crystals and Eggs gather such meshes into a PropKit with matching piece colours, while the
 * landmarks and the sky are handed out singly. AddCrystal serves both the small Crystal block and
 * the tall Cluster.
 */
namespace GameContent;

/// <summary>Things that people have brought to the moon, and what is in the sky above it.</summary>
internal static class MoonThings
{
    private static readonly Color Hull = Color.Hex("EEF1FA");
    private static readonly Color Foil = Color.Hex("F2B23B");
    private static readonly Color Violet = Color.Hex("8A4BE0");

    /// <summary>The barrels are blue, so that they stand out less than the rewards in the air.</summary>
    private static Mesh[] Drums => [Things.Barrel(1)];

    /// <summary>
    /// The three kits share the drums and the beacon and differ in the block and the piece colours.
    /// A kit is made anew on every read, but its block and beacon come through ContentStore.Shared.
    /// </summary>
    public static PropKit Props => new(Box, Drums, Beacon) { Pieces = [Hull, Foil, Violet, Palette.Steel] };

    public static PropKit Crystals => new(Crystal, Drums, Beacon) { Pieces = CrystalColors };

    public static PropKit Eggs => new(Egg, Drums, Beacon) { Pieces = [Slime, Violet, Palette.Yellow] };

    private static readonly Color Slime = Color.Hex("7BE04E");
    /// <summary>
    /// Crystal looks these up with the indices 0 to 2 and Cluster with a remainder of 3, so the
    /// array must keep at least three entries.
    /// </summary>
    private static readonly Color[] CrystalColors = [Color.Hex("5FE6F2"), Color.Hex("B98CFF"), Color.Hex("FF8CD2")];

    /// <summary>A group of crystals, as large as a crate. The moon has these instead of crates.</summary>
    private static Mesh Crystal => ContentStore.Shared("mesh crystal block", static () =>
    {
        var mesh = new MeshBuilder(1152) { Variation = 0.08f };
        // The feet stand at y = -0.58 and the tallest crystal is 1.15 high, so the group ends at
        // 0.57. That keeps the origin in the middle, as in Box, which spans -0.59 to 0.59.
        foreach (
            var (x, z, height, color) in (ReadOnlySpan<(float, float, float, int)>)
                [
                    (0, 0, 1.15f, 0),
                    (-0.32f, 0.28f, 0.85f, 1),
                    (0.33f, 0.22f, 0.95f, 2),
                    (-0.26f, -0.3f, 0.95f, 0),
                    (0.3f, -0.3f, 0.8f, 1),
                ]
        )
            AddCrystal(mesh.Paint(CrystalColors[color]), new(x, -0.58f, z), 0.27f, height);
        return mesh.Build("crystal block");
    });

    /// <summary>A slimy, spotted egg.</summary>
    private static Mesh Egg => ContentStore.Shared("mesh moon egg", static () =>
    {
        var mesh = new MeshBuilder(1153) { Variation = 0.03f }.Paint(Slime).Blob(default, new Vector3(0.52f, 0.6f, 0.52f), 0, 2);
        for (var i = 0; i < 6; i++)
        {
            // Six steps of 1.05 radians make 6.3, about one full turn, so the spots go evenly
            // round the egg.
            var (sin, cos) = MathF.SinCos(i * 1.05f);
            // Heights repeat after three spots and colours after two, so opposite spots share a
            // height but not a colour: spots 1 and 4 both sit at 0.02, one yellow and one violet.
            // Their centres are 0.42 from the axis and their radius is 0.13, so they reach 0.55
            // and stand out of the egg's 0.52.
            mesh.Paint(i % 2 == 0 ? Violet : Palette.Yellow).Blob(new Vector3(cos * 0.42f, i % 3 * 0.22f - 0.2f, sin * 0.42f), 0.13f, 0);
        }
        return mesh.Build("moon egg");
    });

    /// <summary>A group of crystals as high as a house.</summary>
    public static Mesh Cluster(int kind) => ContentStore.Shared($"mesh crystal cluster {kind}", () =>
    {
        // The kind moves the colours on by one crystal, so kinds 0 and 3 are coloured alike. It
        // must not be negative, because (i + kind) % 3 would then give a negative index.
        var mesh = new MeshBuilder((ulong)(1154 + kind)) { Variation = 0.06f };
        for (var i = 0; i < 6; i++)
        {
            // The turn about Y comes first, so that the tilt leans a crystal outward in its own
            // direction. Crystal 0 stays upright in the middle; crystals 1 to 5 lean by 23, 30,
            // 16, 23 and 30 degrees.
            mesh.Push().Turn(0, i * 62, 0).Turn(i == 0 ? 0 : 16 + i % 3 * 7, 0, 0).Paint(CrystalColors[(i + kind) % 3]);
            AddCrystal(mesh, default, i == 0 ? 1.5f : 0.9f, i == 0 ? 10.5f : 4.5f + i % 3 * 1.6f);
            mesh.Pop();
        }
        return mesh.Build($"crystal cluster {kind}");
    });

    /// <summary>
    /// Adds one six-sided crystal in the paint and frame that the caller has set. Cluster relies on
    /// this: it tilts the frame first and passes a zero foot.
    /// </summary>
    private static void AddCrystal(MeshBuilder mesh, Vector3 foot, float radius, float height)
    {
        // The widest point is at 30% of the height and the shoulder at 75%. For radius 0.27 and
        // height 1.15 these lie 0.345 and 0.86 above the foot.
        Vector2[] facets = [new(radius * 0.75f, 0), new(radius, height * 0.3f), new(radius * 0.8f, height * 0.75f), new(0.01f, height)];
        mesh.Push().Move(foot).Lathe(facets, 6).Pop();
    }

    public static Mesh Saucer => ContentStore.Shared("mesh saucer", static () =>
    {
        // The rim is ring 2, between the third and fourth points, and becomes violet below. For
        // other rings the function returns null, which leaves the steel paint.
        Vector2[] hull = [new(0.01f, -0.7f), new(1.6f, -0.6f), new(3.6f, 0), new(3.5f, 0.2f), new(1.7f, 0.75f)];
        // The dome starts at the hull's last radius, 1.7, but 0.05 lower than the hull ends, so no
        // gap shows between them.
        Vector2[] dome = [new(1.7f, 0.7f), new(1.5f, 1.4f), new(0.9f, 1.95f), new(0.01f, 2.15f)];
        var mesh = new MeshBuilder(1157) { Variation = 0.02f }
            .Paint(Palette.Steel)
            .Lathe(hull, 18, static (ring, _) => ring == 2 ? Violet : null);
        mesh.Paint(Slime).Lathe(dome, 14);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            // At 3.1 from the axis the upper hull is about 0.32 high, so lamps centred at 0.3 are
            // sunk halfway into it.
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Pink).Blob(new Vector3(cos * 3.1f, 0.3f, sin * 3.1f), 0.27f, 0);
        }
        return mesh.Build("saucer");
    });

    private static Mesh Box => ContentStore.Shared("mesh moon box", static () =>
    {
        var mesh = new MeshBuilder(1141) { Variation = 0.03f }.Paint(Palette.RampLight).Box(Vector3.Zero, new(1.18f, 1.18f, 1.18f), 0.09f);
        // The same panel is added to the four upright sides by turning the frame; top and bottom
        // stay plain. The box ends at 0.59, the panel reaches 0.62 and the violet square 0.645, so
        // the layers overlap without sharing a surface.
        for (var side = 0; side < 4; side++)
            mesh.Push()
                .Turn(0, side * 90, 0)
                .Paint(Hull)
                .Box(new(0, 0, 0.6f), new(0.74f, 0.74f, 0.04f), 0.02f)
                .Paint(Violet)
                .Box(new(0, 0, 0.63f), new(0.3f, 0.3f, 0.03f))
                .Pop();
        return mesh.Build("moon box");
    });

    public static Mesh Bottle(int kind) => ContentStore.Shared($"mesh air bottle {kind}", () =>
    {
        Vector2[] profile =
        [
            new(0.3f, -0.55f),
            new(0.42f, -0.45f),
            new(0.42f, 0.2f),
            new(0.3f, 0.38f),
            new(0.12f, 0.44f),
            new(0.12f, 0.55f),
            new(0.01f, 0.55f),
        ];
        // Kinds 0 and 1 have their own colours, and other values fall back to Foil.
        var color = kind switch { 0 => Palette.Cyan, 1 => Violet, _ => Foil };
        var mesh = new MeshBuilder((ulong)(1142 + kind)) { Variation = 0.03f }
            .Paint(color)
            .Lathe(
                profile,
                12,
                (ring, _) =>
                    ring > 3 ? Palette.Dark
                    : ring is 0 ? Hull
                    : null
            );
        // The white paint has to be set before the call, since AddFormula uses whatever paint is
        // current.
        AddFormula(mesh.Paint(Color.White));
        return mesh.Build($"air bottle {kind}");
    });

    /// <summary>Adds the formula O2 to the side of an air bottle that faces the player.</summary>
    private static void AddFormula(MeshBuilder mesh)
    {
        // The body of the bottle has a radius of 0.42, so the middle of the strokes lies 0.02 in
        // front of it.
        const float frontZ = -0.44f;
        // Ten strokes form the O. A stroke covers 1.2 steps instead of one, so it overlaps the
        // next and closes the corner.
        for (var i = 0; i < 10; i++)
            mesh.Beam(OnRing(i), OnRing(i + 1.2f), 0.075f);
        Vector2[] two = [new(0.12f, -0.08f), new(0.28f, -0.08f), new(0.28f, -0.19f), new(0.12f, -0.3f), new(0.3f, -0.3f)];
        // Joins neighbouring points, so the five points make the four strokes of the 2; the loop
        // stops before the last point, which has no successor.
        for (var i = 0; i + 1 < two.Length; i++)
            mesh.Beam(new(two[i], frontZ), new(two[i + 1], frontZ), 0.055f);

        static Vector3 OnRing(float step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 10);
            return new Vector3(cos * 0.15f - 0.12f, sin * 0.19f - 0.08f, frontZ);
        }
    }

    /// <summary>A flat arrow that points forward; its broad faces are left and right.</summary>
    public static Mesh Arrow =>
        ContentStore.Shared(
            "mesh air arrow",
            static () =>
                new MeshBuilder(1153) { Variation = 0 }
                    .Paint(Color.Hex("8CFF4A"))
                    .Beam(new(0, 0.95f, -0.7f), new(0, -0.12f, 0.6f), 0.1f, 0.5f)
                    .Beam(new(0, -0.95f, -0.7f), new(0, 0.12f, 0.6f), 0.1f, 0.5f)
                    .Build("air arrow")
        );

    /// <summary>
    /// The parts overlap to hide the joints: the post ends at 0.6, while the ball around 0.72 with
    /// radius 0.17 begins at 0.55.
    /// </summary>
    private static Mesh Beacon =>
        ContentStore.Shared(
            "mesh beacon",
            static () =>
                new MeshBuilder(1145) { Variation = 0.03f }
                    .Paint(Palette.Dark)
                    .Cylinder(default, 0.34f, 0.1f, 8)
                    .Paint(Hull)
                    .Cylinder(new(0, 0.1f, 0), 0.12f, 0.5f, 8, 0.08f)
                    .Paint(Palette.Cyan)
                    .Blob(new(0, 0.72f, 0), 0.17f, 0)
                    .Build("beacon")
        );

    public static Mesh Dome => ContentStore.Shared("mesh moon dome", static () =>
    {
        var mesh = new MeshBuilder(1146) { Variation = 0.03f };
        Vector2[] shell =
        [
            new(7.2f, 0),
            new(7.2f, 1.2f),
            new(6.9f, 1.3f),
            new(6.2f, 3.3f),
            new(4.7f, 5),
            new(2.6f, 6.1f),
            new(0.01f, 6.5f),
        ];
        // Ring 0 is the upright wall. On rings 2 and 3 the sides with even numbers become yellow
        // windows; with 16 sides the pattern closes without two windows side by side.
        mesh.Paint(Hull)
            .Lathe(
                shell,
                16,
                static (ring, side) =>
                    ring < 1 ? Violet
                    : ring is 2 or 3 && side % 2 == 0 ? Color.Hex("FFD45A")
                    : null
            );
        // The porch ends at z = -7.8, exactly where the back of the door begins, so the door
        // stands 0.1 proud of it. The entrance therefore faces -Z.
        mesh.Paint(Foil)
            .Box(new(0, 1.5f, -7), new(2.6f, 3, 1.6f), 0.3f)
            .Paint(Palette.Navy)
            .Box(new(0, 1.4f, -7.85f), new(1.5f, 2.2f, 0.1f), 0.04f);
        return mesh.Paint(Palette.Steel)
            .Rod(new(0, 6.4f, 0), new(0, 9, 0), 0.08f, 5)
            .Paint(Palette.CarRed)
            .Blob(new(0, 9.1f, 0), 0.25f, 0)
            .Build("moon dome");
    });

    public static Mesh Rocket => ContentStore.Shared("mesh moon rocket", static () =>
    {
        var mesh = new MeshBuilder(1147) { Variation = 0.03f };
        Vector2[] hull = [new(1.1f, 2), new(1.9f, 4.4f), new(2.1f, 8), new(1.7f, 12), new(0.9f, 15), new(0.01f, 17)];
        mesh.Paint(Hull).Lathe(hull, 14, static (ring, _) => ring is 0 or > 2 ? Violet : null);
        // Three legs, 120 degrees apart, run from the hull down to pads that rest on y = 0. The
        // hull itself starts at y = 2, so the pads carry the rocket's height.
        for (var fin = 0; fin < 3; fin++)
            mesh.Push()
                .Turn(0, fin * 120, 0)
                .Paint(Foil)
                .Beam(new(0, 5, 1.6f), new(0, 0.3f, 3.6f), 0.35f, 1.6f)
                .Paint(Palette.Dark)
                .Cylinder(new(0, 0, 3.6f), 0.9f, 0.3f, 8)
                .Pop();
        foreach (var y in (ReadOnlySpan<float>)[7.2f, 10])
            mesh.Push()
                .Move(0, y, -1.95f)
                .Turn(90, 0, 0)
                .Paint(Foil)
                .Cylinder(default, 0.75f, 0.2f, 12)
                .Paint(Color.Hex("7FD8F2"))
                .Cylinder(new(0, -0.06f, 0), 0.55f, 0.2f, 12)
                .Pop();
        // The nozzle narrows from 1.3 to 0.9 and ends at y = 2.1, so it reaches 0.1 into the hull.
        return mesh.Paint(Palette.Dark).Cylinder(new(0, 1.2f, 0), 1.3f, 0.9f, 12, 0.9f).Build("moon rocket");
    });

    /// <summary>A radio dish that points toward +Z.</summary>
    public static Mesh Dish => ContentStore.Shared("mesh moon dish", static () =>
    {
        var mesh = new MeshBuilder(1148) { Variation = 0.03f }
            .Paint(Palette.Steel)
            .Cylinder(default, 1.1f, 0.4f, 8)
            .Rod(new(0, 0.3f, 0), new(0, 3, 0), 0.28f, 7);
        // Tilts the frame by 52 degrees for the bowl, its rod and the ball at the end, which are
        // therefore placed along the bowl's own axis. The Pop at the end of the chain below undoes
        // this.
        mesh.Push().Move(0, 3.4f, 0).Turn(52, 0, 0);
        // The outline runs out along the back of the bowl and returns along the front, 0.14 higher
        // at the centre. The bowl thus has a surface on both sides, with ring 2 as its rim.
        Vector2[] bowl = [new(0.01f, 0), new(1.3f, 0.2f), new(2.5f, 0.95f), new(2.55f, 1.05f), new(1.3f, 0.34f), new(0.01f, 0.14f)];
        mesh.Paint(Hull)
            .Lathe(bowl, 16, static (ring, _) => ring == 2 ? Violet : null)
            .Paint(Foil)
            .Rod(new(0, 0.1f, 0), new(0, 1.9f, 0), 0.07f, 5)
            .Blob(new(0, 2, 0), 0.24f, 0)
            .Pop();
        return mesh.Build("moon dish");
    });

    public static Mesh Panels => ContentStore.Shared("mesh solar panels", static () =>
    {
        var mesh = new MeshBuilder(1149) { Variation = 0.05f };
        for (var i = 0; i < 3; i++)
        {
            // The post is added before the tilt, so it stays upright while the table and its cells
            // lean. Tables are 3 wide and 3.3 apart, which leaves gaps of 0.3. The one Pop below
            // undoes both moves and the turn.
            mesh.Push()
                .Move(i * 3.3f - 3.3f, 0, 0)
                .Paint(Palette.Steel)
                .Rod(default, new(0, 1.7f, 0), 0.12f, 6)
                .Move(0, 1.9f, 0)
                .Turn(-38, 0, 0);
            mesh.Paint(Hull).Box(default, new(3, 0.12f, 2.2f), 0.04f);
            // The remainder picks one of three columns and the whole quotient one of two rows:
            // cell 4 is column 1, row 1, at x = 0 and z = 0.49.
            for (var cell = 0; cell < 6; cell++)
                mesh.Paint(Color.Hex("2D4FC2"))
                    .Box(new(cell % 3 * 0.93f - 0.93f, 0.08f, cell / 3 * 0.98f - 0.49f), new(0.85f, 0.03f, 0.9f));
            mesh.Pop();
        }
        return mesh.Build("solar panels");
    });

    /// <summary>
    /// Two-sided, so that the flat stars show whichever way their quads face; without fog, because
    /// they are 2300 away.
    /// </summary>
    public static Material StarLight =>
        ContentStore.Shared(
            "star light",
            static () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Fog = false,
                    TwoSided = true,
                }.Make("star light")
        );

    /// <summary>
    /// Unlit because the night side is already painted into the Earth mesh, and scene light would
    /// shade it a second time.
    /// </summary>
    public static Material EarthLight =>
        ContentStore.Shared("earth light", static () => new Surface { Light = SurfaceLight.Unlit, Fog = false }.Make("earth light"));

    /// <summary>Stars everywhere above the horizon.</summary>
    public static Mesh Stars => ContentStore.Shared("mesh stars", static () =>
    {
        var chance = new ChanceSource(1150);
        var mesh = new MeshBuilder(1150) { Variation = 0 };
        for (var i = 0; i < 420; i++)
        {
            // The draws for turn, height and size come from one source in this order, so an added
            // or moved draw changes the stars after it.
            var turn = chance.Range(0f, 360f);
            // Drawing the sine of the height, not the angle, spreads the stars evenly over the
            // sky; even angles would crowd them overhead. The lowest value, 0.06, is about 3.4
            // degrees above the horizon.
            var rise = MathF.Asin(chance.Range(0.06f, 1f)) * Maths.ToDegrees;
            var size = chance.Range(2.5f, 7f);
            // The move comes after the two turns, so it pushes the star out along the direction
            // they chose. The last turn sets the square on its corner.
            mesh.Push().Turn(0, turn, 0).Turn(-rise, 0, 0).Move(0, 0, 2300).Turn(0, 0, 45);
            // The test for 7 comes first, so star 35 is orange, not blue. Of the 420 stars 60 are
            // orange, 72 blue and 288 white.
            mesh.Paint(i % 7 == 0 ? Color.Hex("FFD9A0") : i % 5 == 0 ? Color.Hex("A8D8FF") : Color.White);
            mesh.Quad(new(-size, -size, 0), new(-size, size, 0), new(size, size, 0), new(size, -size, 0)).Pop();
        }
        return mesh.Build("stars");
    });

    /// <summary>The Earth with radius 1, half of it in the dark.</summary>
    public static Mesh Earth => ContentStore.Shared("mesh earth", static () =>
    {
        const int rows = 22;
        const int columns = 36;
        var mesh = new MeshBuilder(1151) { Variation = 0 };
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var a = At(row, column);
                var b = At(row + 1, column);
                var c = At(row + 1, column + 1);
                var d = At(row, column + 1);
                // A face has one colour, taken at its middle: the sum of the corners, brought back
                // to length 1.
                mesh.Paint(ColorOf(Maths.Normalise(a + b + c + d))).Face(default, a, b, c, d);
            }
        return mesh.Build("earth");

        static Vector3 At(int row, int column)
        {
            // Row 0 is the north pole and row 22 the south pole, where the points of a row fall
            // together. Column 36 comes round to column 0 and closes the ball.
            var (sin, cos) = MathF.SinCos(row * MathF.PI / rows);
            var (side, ahead) = MathF.SinCos(column * MathF.Tau / columns);
            return new(side * sin, cos, ahead * sin);
        }

        static Color ColorOf(Vector3 at)
        {
            var land = Relief.Rough(at.X * 1.7f + at.Y + 4, at.Z * 1.7f - at.Y, 95);
            // White is tested first, so it covers land and sea alike. The limit 0.86 puts the caps
            // beyond about 59 degrees of latitude.
            var color =
                Math.Abs(at.Y) > 0.86f || Relief.Rough(at.X * 3 + 9, at.Y * 5 + at.Z, 96) > 0.3f ? Color.White
                : land > 0.08f ? Color.Hex("4FB86A")
                : Color.Hex("2F7FE6");
            // The dot product is negative on the half that faces away from this direction, and
            // clamping keeps that half in full colour. On the other half the dark grows with it:
            // 0.5 gives 0.65, and from about 0.77 on the blend is complete.
            return Color.Lerp(
                color,
                Color.Hex("2B2F9E"),
                Maths.Clamp01(1.3f * Vector3.Dot(at, Maths.Normalise(new Vector3(0.75f, -0.35f, 0.1f))))
            );
        }
    });
}
