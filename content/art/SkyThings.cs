/*
 * Builds the meshes for the sky, and the material for the rainbow, when ContentStore.Shared runs
 * the factory for a key. Clouds, gulls and the plane are put together from ready-made solids and a
 * few flat faces. The island and the rainbow compute points on circles in a local function, so
 * that neighbouring faces get exactly the same corners. The balloon alone draws in a callback,
 * which leaves out the ropes when mesh.Coarse is set.
 */
namespace GameContent;

/// <summary>Meshes of what is in the sky: clouds, floating islands, birds, a plane, balloons and a rainbow.</summary>
internal static class SkyThings
{
    /// <summary>
    /// Cloud doesn't check its kind against this number; a higher kind just gives a longer cloud
    /// with more puffs.
    /// </summary>
    public const int CloudKinds = 3;

    /// <param name="near">Whether to add more detail, for scenes in which the cloud is close.</param>
    public static Mesh Cloud(int kind, bool near = false) => ContentStore.Shared($"mesh cloud {kind} {near}", () =>
    {
        var mesh = new MeshBuilder((ulong)(91 + kind)) { Variation = 0.015f };
        var source = new ChanceSource((ulong)(5 + kind * 7));
        mesh.Paint(Palette.Cloud);
        var puffs = (near ? 6 : 5) + kind * (near ? 2 : 1);
        for (var i = 0; i < puffs; i++)
        {
            // Runs from -1 to 1 along the cloud: five puffs lie at -1, -0.5, 0, 0.5 and 1. The
            // division needs at least two puffs.
            var t = i / (puffs - 1f) * 2 - 1;
            // Shrinks the puffs toward the ends: the factor is 1 in the middle, 0.82 at t 0.5 and
            // 0.28 at t 1.
            var size = (1 - t * t * 0.72f) * source.Range(6.5f, 8.5f);
            mesh.Blob(
                new Vector3(t * (16 + kind * 4), size * 0.22f + source.Range(-1f, 1f), source.Range(-4f, 4f)),
                new Vector3(size * 1.2f, size * 0.8f, size),
                0.045f,
                near ? 2 : 1);
        }
        return mesh.Build($"cloud {kind}");
    });

    /// <summary>A floating island: grass at height 0, and bare earth below that tapers to a point.</summary>
    public static Mesh Island(int kind, float radius) => ContentStore.Shared($"mesh sky island {kind} {radius}", () =>
    {
        var mesh = new MeshBuilder((ulong)(171 + kind)) { Variation = 0.05f };
        // Both values are multiples of the radius, from the middle of the top, over the edge, to
        // the tip. The first and last ring have no width, which closes the mesh.
        ReadOnlySpan<(float Out, float Down)> rings =
        [
            (0, 0),
            (0.55f, 0),
            (0.94f, 0.01f),
            (1, 0.05f),
            (0.88f, 0.2f),
            (0.6f, 0.42f),
            (0.34f, 0.66f),
            (0, 0.95f),
        ];
        const int sides = 20;
        for (var r = 0; r + 1 < rings.Length; r++)
        {
            for (var i = 0; i < sides; i++)
            {
                var a = At(rings[r], i, r);
                var b = At(rings[r], i + 1, r);
                var c = At(rings[r + 1], i + 1, r + 1);
                var d = At(rings[r + 1], i, r + 1);
                mesh.Paint(
                    r < 2 ? Landscape.Meadow((a + c) * 0.7f)
                    : r == 2 ? Palette.GrassDark
                    : r < 5 ? Palette.WoodLight
                    : Palette.Wood
                );
                // In the first strip a and b are the same point, in the last one c and d, so one
                // of the two triangles has no area there.
                mesh.Triangle(a, b, c).Triangle(a, c, d);
            }
        }
        return mesh.Build($"sky island {kind}");

        Vector3 At((float Out, float Down) ring, int side, int number)
        {
            // Side 20 has to become side 0, because the roughness below depends on the side number
            // and the seam would otherwise gape.
            side %= sides;
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            // The first term follows the angle and the kind, so rings 0 to 3 share one outline in
            // different sizes. The second roughens just the lower rings. Heights are left alone,
            // which keeps the grass level.
            var rough =
                1
                + 0.14f * Relief.At(cos * 1.7f + kind * 5.3f, sin * 1.7f, 25)
                + (number > 3 ? 0.16f * Relief.At(side * 1.3f, number * 2.7f, 26) : 0);
            return new Vector3(cos * radius * ring.Out * rough, -ring.Down * radius, sin * radius * ring.Out * rough);
        }
    });

    /// <summary>A small stunt plane with its nose toward +z.</summary>
    public static Mesh Plane => ContentStore.Shared("mesh plane", static () =>
    {
        var mesh = new MeshBuilder(161) { Variation = 0.03f };
        Vector2[] side =
        [
            new(-0.25f, -0.3f),
            new(0.25f, -0.3f),
            new(0.38f, 0.05f),
            new(0.2f, 0.35f),
            new(-0.2f, 0.35f),
            new(-0.38f, 0.05f),
        ];
        var sections = new List<Vector3[]>();
        // The rise of 0.25 keeps the back almost straight: the top is at 0.34 at the small tail
        // and at 0.35 in the next section, so mainly the belly slopes up.
        foreach (
            var (z, size, rise) in (ReadOnlySpan<(float, float, float)>)
                [(-2.6f, 0.25f, 0.25f), (-0.4f, 1, 0), (1, 1.1f, 0), (1.7f, 0.75f, 0)]
        )
            sections.Add(Array.ConvertAll(side, p => new Vector3(p.X * size, p.Y * size + rise, z)));
        mesh.Paint(Palette.RailRed).Loft(sections, true, static (i, _) => i == 2 ? Palette.White : null);
        mesh.Paint(Palette.White).Box(new(0, -0.15f, 0.7f), new(6.4f, 0.12f, 1.1f), 0.05f);
        mesh.Paint(Palette.RailRed).Box(new(0, 0.95f, 0.85f), new(6, 0.12f, 1), 0.05f);
        foreach (var x in new[] { -2.2f, 2.2f })
            mesh.Beam(new(x, -0.1f, 0.7f), new(x, 0.95f, 0.85f), 0.08f);
        mesh.Paint(Palette.White)
            .Box(new(0, 0.35f, -2.4f), new(2, 0.08f, 0.6f), 0.03f)
            .Box(new(0, 0.75f, -2.45f), new(0.08f, 0.9f, 0.65f), 0.03f);
        mesh.Paint(Color.Hex("1E3A5F")).Box(new(0, 0.4f, -0.1f), new(0.42f, 0.3f, 0.7f), 0.08f);
        // Two crossed blades, 9 cm in front of the nose at z 1.7. Their height of 0.02 is the
        // middle of the nose section, which reaches from -0.23 to 0.26.
        mesh.Paint(Palette.Dark).Box(new(0, 0.02f, 1.82f), new(0.14f, 1.7f, 0.06f)).Box(new(0, 0.02f, 1.82f), new(1.7f, 0.14f, 0.06f));
        return mesh.Build("plane");
    });

    /// <summary>Gulls that fly toward +z in a V.</summary>
    public static Mesh Gulls => ContentStore.Shared("mesh gulls", static () =>
    {
        var mesh = new MeshBuilder(151) { Variation = 0.02f };
        for (var i = 0; i < 7; i++)
        {
            var side = i % 2 * 2 - 1;
            // The divisions are between integers and round toward zero, which forms the V: i = 0
            // gives 0, i = 1 and 2 give 1 and -1, i = 3 and 4 give 2 and -2. With fractions the
            // leader would leave the middle.
            mesh.Push().Move(side * (i + 1) / 2 * 2.6f, i % 3 * 0.5f, -(i + 1) / 2 * 2.3f);
            mesh.Paint(Palette.White).Blob(Vector3.Zero, new Vector3(0.2f, 0.18f, 0.62f), 0, 0);
            mesh.Paint(Palette.ConeOrange).Cone(new Vector3(0, -0.02f, 0.6f), 0.07f, 0.1f, 3);
            // Squaring x gives both wings the same values, which grow from 0 at the body to about
            // 0.61 at a tip 1.75 m out.
            mesh.TextureMap = static at => new Vector2(0, at.X * at.X * 0.2f);
            foreach (var wing in (ReadOnlySpan<int>)[-1, 1])
            {
                var a = new Vector3(0, 0.08f, 0.3f);
                var b = new Vector3(0, 0.08f, -0.25f);
                var c = new Vector3(wing * 0.85f, 0.3f, -0.12f);
                var d = new Vector3(wing * 0.85f, 0.3f, 0.34f);
                var tip = new Vector3(wing * 1.75f, 0.15f, -0.2f);
                // The wing has no thickness, so each face is added again in reverse order to be
                // seen from above and below.
                mesh.Paint(Palette.White).Quad(a, b, c, d).Quad(d, c, b, a);
                mesh.Paint(Color.Hex("5B6478")).Triangle(d, c, tip).Triangle(d, tip, c);
            }
            // Without this, the next gull's body and beak would be mapped like wings.
            mesh.TextureMap = null;
            mesh.Pop();
        }
        return mesh.Build("gulls");
    });

    /// <summary>A striped hot-air balloon with a white band and a basket on ropes.</summary>
    public static Mesh Balloon(int kind) => ContentStore.Shared($"mesh balloon {kind}", () =>
    {
        (Color A, Color B) colors = kind switch
        {
            0 => (Palette.Yellow, Palette.Pink),
            1 => (Palette.Green, Color.Hex("C9F0C0")),
            _ => (Palette.Cyan, Palette.RailRed),
        };
        Vector2[] profile =
        [
            new(1.1f, -7.4f),
            new(2.9f, -5),
            new(4.9f, -2),
            new(5.9f, 0.4f),
            new(6, 1.6f),
            new(5.3f, 4.2f),
            new(3.4f, 6.3f),
            new(0.01f, 7.2f),
        ];
        return new MeshBuilder((ulong)(131 + kind)) { Variation = 0.03f }.Build($"balloon {kind}", mesh =>
        {
            // Pairs of sides share a colour, so 16 sides make eight stripes, and the colours still
            // alternate where the last side meets the first.
            mesh.Lathe(profile, 16, (ring, side) => ring == 3 ? Palette.White : side / 2 % 2 == 0 ? colors.A : colors.B);
            mesh.Paint(Palette.Wood);
            for (var i = 0; i < 4 && !mesh.Coarse; i++)
            {
                var x = i % 2 * 2 - 1;
                var z = i / 2 * 2 - 1;
                mesh.Rod(new Vector3(x * 0.95f, -7.3f, z * 0.95f), new Vector3(x * 0.6f, -10, z * 0.6f), 0.06f, 4);
            }
            mesh.Paint(Palette.WoodLight).Box(new Vector3(0, -10.6f, 0), new Vector3(1.7f, 1.3f, 1.7f), 0.12f);
            mesh.Paint(Palette.Wood).Box(new Vector3(0, -9.95f, 0), new Vector3(1.9f, 0.2f, 1.9f), 0.06f);
        });
    });

    /// <summary>A rainbow far behind everything that a vehicle can reach.</summary>
    public static Mesh Rainbow() => ContentStore.Shared("mesh rainbow", static () =>
    {
        const int sides = 40;
        const float wide = 9;
        Color[] bands =
        [
            Color.Hex("FF4A4A"),
            Color.Hex("FF9A2E"),
            Color.Hex("FFE14A"),
            Color.Hex("5FE07A"),
            Color.Hex("4AB8FF"),
            Color.Hex("8A6BFF"),
        ];
        var mesh = new MeshBuilder { Variation = 0 };
        // The inner edge of a band is the outer edge of the next. The last band asks On for number
        // 6, which is only used for the radius: 300 - 6 * 9 = 246.
        for (var band = 0; band < bands.Length; band++)
            for (var i = 0; i < sides; i++)
                mesh.Paint(bands[band].WithAlpha(0.55f)).Quad(On(band, i), On(band, i + 1), On(band + 1, i + 1), On(band + 1, i));
        return mesh.Build("rainbow");

        static Vector3 On(int band, int side)
        {
            // PI rather than Tau gives half a circle, so side 40 is the other foot and doesn't
            // wrap.
            var (sin, cos) = MathF.SinCos(side * MathF.PI / sides);
            return new Vector3(cos, sin, 0) * (300 - band * wide) + new Vector3(40, -20, 800);
        }
    });

    /// <summary>
    /// Fade lets the bands' alpha of 0.55 show the sky behind them. TwoSided matters because the
    /// quads are added in one order only, and without fog the distance of 800 m doesn't tint them.
    /// </summary>
    public static Material RainbowLight => ContentStore.Shared("rainbow light", static () =>
        new Surface { Light = SurfaceLight.Unlit, Blend = SurfaceBlend.Fade, TwoSided = true, Fog = false }.Make("rainbow light"));
}
