/*
 * Builds the models of the sea scenery from code: coast, foam, boats, beach things and a palm. A
 * mesh method hands ContentStore.Shared a key and a function; the key holds the method's
 * arguments, so a new argument that changes the shape must go into the key as well. The function
 * then fills a MeshBuilder, whose paint, texture map and transform hold for the shapes added after
 * them, so the order of calls matters. ShoreOf, Island and Foam each contain the same noise
 * formula for the coastline. They must change together, or water colour, land and foam drift
 * apart.
 */
namespace GameContent;

/// <summary>Meshes of things that stand in the sea or float on it.</summary>
internal static class SeaThings
{
    /// <summary>Flowers on an island are drawn when the camera is closer to the shore than this, in metres.</summary>
    private const float FlowersVisibleWithin = 60;

    /// <summary>Half the width of the strip on which vehicles slide over a large island, in metres.</summary>
    private const float TrackHalfWidth = 18;

    /// <summary>Height of the pirate ship's deck above the water, in metres.</summary>
    public const float GalleonDeck = 5.2f;

    /// <summary>
    /// The kind sets the seed, the height, the lean and the turn of the leaves. Kind 0 is 5.5 m
    /// high and leans 0.9 m; kind 2 is 7.7 m high and leans 1.9 m.
    /// </summary>
    public static Mesh Palm(int kind) => ContentStore.Shared($"mesh palm {kind}", () =>
    {
        return new MeshBuilder((ulong)(401 + kind)) { Variation = 0.08f }.Build($"palm {kind}", mesh =>
        {
            var height = 5.5f + kind * 1.1f;
            var lean = 0.9f + kind * 0.5f;
            var foot = Vector3.Zero;
            var sides = mesh.Coarse ? 3 : 5;
            for (var i = 1; i <= 3; i++)
            {
                // The lean grows with the square of the height, so the trunk starts nearly upright
                // and bends more toward the top. For kind 0 the joints lie at x 0.1, 0.4 and 0.9.
                var t = i / 3f;
                var next = new Vector3(lean * t * t, height * t, 0);
                mesh.Paint(i % 2 == 0 ? Palette.WoodLight : Color.Hex("A8713F"))
                    .Rod(foot, next, 0.3f - 0.045f * i, sides, 0.25f - 0.045f * i);
                // The next piece starts where this one ends. After the loop, foot is the top of
                // the trunk, where the leaves and the blobs are attached.
                foot = next;
            }
            // Seven steps of 51.4 degrees make 359.8, so the leaves go once around the trunk.
            for (var i = 0; i < 7; i++)
                AddLeaf(mesh, foot, i * 51.4f + kind * 17, i % 2 == 0);
            // AddLeaf leaves its texture map set on the builder. Without this reset the blobs
            // would get the leaves' texture coordinates.
            mesh.TextureMap = null;
            mesh.Paint(Palette.Wood);
            for (var i = 0; i < 2 && !mesh.Coarse; i++)
                mesh.Blob(foot + new Vector3(MathF.Cos(i * 2.1f) * 0.32f, -0.25f, MathF.Sin(i * 2.1f) * 0.32f), 0.22f, 0.05f, 0);
        });
    });

    // Adds a palm leaf: two bent halves on a drooping rib.
    private static void AddLeaf(MeshBuilder mesh, Vector3 at, float turn, bool light)
    {
        // The leaf is built along its own x axis, then moved and turned into place. Both ways out
        // of this method must call Pop, or the next shapes would inherit the transform.
        mesh.Paint(light ? Color.Hex("5CC24A") : Color.Hex("2FA355")).Push().Move(at).Turn(0, turn, 0);
        // The first texture coordinate grows with the square of x, from 0 at the foot of the leaf
        // to 0.27 at x = 3. The lambda's own parameter hides the method's parameter of the same
        // name.
        mesh.TextureMap = static at => new Vector2(at.X * at.X * 0.03f, 0);
        if (mesh.Coarse)
        {
            var foot = new Vector3(0, 0.1f, 0);
            var left = new Vector3(1.7f, 0, -0.6f);
            var tip = new Vector3(3, -0.9f, 0);
            var right = new Vector3(1.7f, 0, 0.6f);
            // The second quad has the same corners in reverse order, which gives the leaf a face
            // on its other side too.
            mesh.Quad(foot, right, tip, left).Quad(left, tip, right, foot).Pop();
            return;
        }
        // Points along the middle of the leaf: distance from the trunk, height and half width. The
        // leaf rises to 0.45, then droops to -0.9 at its tip, the same point at which the coarse
        // leaf ends. This form takes 12 quads, the coarse one 2.
        ReadOnlySpan<(float Out, float Up, float Half)> rib = [(0, 0, 0.08f), (1.1f, 0.45f, 0.5f), (2.2f, 0.1f, 0.46f), (3, -0.9f, 0.05f)];
        for (var i = 0; i + 1 < rib.Length; i++)
        {
            var a = rib[i];
            var b = rib[i + 1];
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The outer edge hangs below the rib by 0.6 of the half width, so the leaf is
                // shaped like a roof. At the second point the rib is at 0.45 and the edge at 0.15.
                Vector3[] corners =
                [
                    new(a.Out, a.Up, 0), new(b.Out, b.Up, 0),
                    new(b.Out, b.Up - b.Half * 0.6f, side * b.Half), new(a.Out, a.Up - a.Half * 0.6f, side * a.Half),
                ];
                mesh.Quad(corners[0], corners[1], corners[2], corners[3]).Quad(corners[3], corners[2], corners[1], corners[0]);
            }
        }
        mesh.Pop();
    }

    /// <summary>
    /// Distance from a point to the shoreline of an island, in metres. Negative on land. The point is relative to the
    /// middle of the island.
    /// </summary>
    public static float ShoreOf(int kind, float radius, Vector2 at)
    {
        // Only the direction from the middle enters the noise, and the result is measured along
        // that ray. The factor 1.03 is where the beach of Island crosses height 0: between its
        // rings at 1.06 (height -0.4) and 1 (height 0.35), which gives about 1.028. For radius 50
        // the coast lies between 43.3 and 59.7 m from the middle. The finer 3 % roughness of
        // Island is left out here.
        var direction = Maths.Normalise(at);
        return at.Length() - radius * 1.03f * (1 + 0.16f * Relief.At(direction.X * 1.7f + kind * 5.3f, direction.Y * 1.7f, 21));
    }

    /// <summary>A round island with a beach. The sea lies at height 0.</summary>
    /// <param name="steep">
    /// Whether the island has a vertical edge in place of the beach. Collisions use this form, because vehicles would bounce off a beach
    /// that slopes down into the water.
    /// </param>
    public static Mesh Island(int kind, float radius, float height, bool steep = false) =>
        ContentStore.Shared(
            $"mesh island {kind} {radius} {height} {steep}",
            () =>
            {
                const int sides = 22;
                var island = new MeshBuilder((ulong)(411 + kind)) { Variation = 0.05f }.Build(
                    $"island {kind}",
                    mesh =>
                    {
                        // Rings from below the water up to the middle: distance as a fraction of
                        // the radius, and height for an island 2.8 m high. Before roughness, the
                        // part below the third ring spreads 11 m outward at radius 50, but only
                        // 0.05 m when steep.
                        ReadOnlySpan<(float Out, float Up)> rings =
                        [
                            (steep ? 1.001f : 1.22f, -3),
                            (steep ? 1.0005f : 1.06f, -0.4f),
                            (1, 0.35f),
                            (0.86f, 0.9f),
                            (0.66f, 1.6f),
                            (0.4f, 2.4f),
                            (0, 2.8f),
                        ];
                        for (var r = 0; r + 1 < rings.Length; r++)
                            for (var i = 0; i < sides; i++)
                            {
                                var a = At(rings[r], i, r);
                                var b = At(rings[r], i + 1, r);
                                var c = At(rings[r + 1], i + 1, r + 1);
                                var d = At(rings[r + 1], i, r + 1);
                                // Vehicles land on this part of the island.
                                var isLanding = a.Z < 0 && Math.Abs(a.X) < 2 * TrackHalfWidth && radius > 2 * TrackHalfWidth;
                                // Sand covers the three lowest bands all around. On the landing
                                // side it reaches one band farther inland, from 0.86 to 0.66 of
                                // the radius.
                                var isSand = r < 3 || r == 3 && isLanding;
                                mesh.Paint(
                                    r < 2 ? Beach.Wet
                                    : isSand ? Beach.Dry
                                    : Landscape.Meadow((a + c) * 0.7f)
                                );
                                mesh.Triangle(a, d, c).Triangle(a, c, b);
                                // Band 0 lies wholly under water, from -3 to -0.4, so nothing is
                                // strewn there. The last argument is a different number for each
                                // cell.
                                if (r > 0 && isSand && isLanding && !steep)
                                    Beach.Strew(mesh, a, b, c, d, r * sides + i);
                                // Plants go on every second cell, in a chequered pattern. On large
                                // islands they are low along the strip where vehicles slide.
                                if (!isSand && (r + i) % 2 == 0 && !steep)
                                    Growth.Add(
                                        mesh,
                                        Vector3.Lerp(a, c, 0.5f),
                                        i * 5 + r + kind,
                                        isLow: Math.Abs(a.X) < TrackHalfWidth && radius > 2 * TrackHalfWidth
                                    );
                            }
                    }
                );
                // The constant counts from the shore, so the radius is added: an island of radius
                // 50 gets 110 m.
                island.FarFrom = FlowersVisibleWithin + radius;
                return island;

                Vector3 At((float Out, float Up) ring, int side, int number)
                {
                    // The last cell asks for side 22, which becomes side 0. Its corners then take
                    // the same noise as those of the first cell, and the island closes without a
                    // gap.
                    side %= sides;
                    var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                    // The first noise term is the coastline shared with ShoreOf and Foam. The
                    // second moves each corner by up to 3 % more.
                    var rough =
                        1 + 0.16f * Relief.At(cos * 1.7f + kind * 5.3f, sin * 1.7f, 21) + 0.03f * Relief.At(side * 1.3f, number * 2.7f, 22);
                    // Heights near the water stay exact, so the waterline does not move with the
                    // island's height. Higher rings are scaled and varied by up to 20 %: on an
                    // island 5.6 m high, the ring at 1.6 lies at 3.2 m, give or take 0.64.
                    var up = ring.Up <= 0.4f ? ring.Up : ring.Up * height / 2.8f * (1 + 0.2f * Relief.At(side * 0.9f, number * 1.9f, 23));
                    return new Vector3(cos * radius * ring.Out * rough, up, sin * radius * ring.Out * rough);
                }
            }
        );

    /// <summary>A ring of white water around an island, slightly above the sea.</summary>
    public static Mesh Foam(int kind, float radius) => ContentStore.Shared($"mesh foam {kind} {radius}", () =>
    {
        var mesh = new MeshBuilder((ulong)(421 + kind)) { Variation = 0.02f };
        mesh.Paint(Color.Hex("E8FBFF"));
        // Twice the 22 sides of Island, so every second corner of the foam has the same direction
        // as a corner of the land.
        const int sides = 44;
        for (var i = 0; i < sides; i++)
        {
            // The inner edge lies inside the waterline, which is at about 1.03, so the foam starts
            // under the sand and leaves no gap. The outer edge wavers between 1.09 and 1.17.
            var a = At(i, 0.98f);
            var b = At(i, 1.13f + 0.04f * Relief.At(i % sides * 0.8f, kind, 24));
            var c = At(i + 1, 1.13f + 0.04f * Relief.At((i + 1) % sides * 0.8f, kind, 24));
            var d = At(i + 1, 0.98f);
            mesh.Quad(a, d, c, b);
        }
        return mesh.Build($"foam {kind}");

        Vector3 At(int side, float reach)
        {
            // The remainder makes the last corner equal to the first, as in Island.
            var (sin, cos) = MathF.SinCos(side % sides * MathF.Tau / sides);
            var rough = 1 + 0.16f * Relief.At(cos * 1.7f + kind * 5.3f, sin * 1.7f, 21);
            return new Vector3(cos * radius * reach * rough, 0.06f, sin * radius * reach * rough);
        }
    });

    /// <summary>A square sheet of foam, one metre wide, with enough corners to follow the waves when it is scaled up.</summary>
    public static Mesh FoamSheet => ContentStore.Shared("foam sheet", static () =>
    {
        const int parts = 8;
        // Moves the sheet's range of -0.5 to 0.5 to texture coordinates from 0 to 1. It has to be
        // set before the quads are added.
        var mesh = new MeshBuilder { Variation = 0, TextureMap = static at => new Vector2(at.X + 0.5f, at.Z + 0.5f) };
        for (var i = 0; i < parts * parts; i++)
        {
            // The remainder gives the column and the whole-number division below gives the row.
            // Cell 10 is column 2 of row 1, so it starts at x = -0.25, z = -0.375.
            var x = (float)(i % parts) / parts - 0.5f;
            var z = (float)(i / parts) / parts - 0.5f;
            const float side = 1f / parts;
            mesh.Quad(new(x, 0, z), new(x, 0, z + side), new(x + side, 0, z + side), new(x + side, 0, z));
        }
        return mesh.Build("foam sheet");
    });

    /// <param name="waves">Whether the foam moves with the waves of the sea.</param>
    public static Material FoamPaint(Texture picture, bool waves = true)
    {
        // This does not go through ContentStore.Shared, so each call runs Make again.
        var paint = new Surface
        {
            Colors = SurfaceColor.Material,
            Blend = SurfaceBlend.Fade,
            Waves = waves,
            Texture = picture,
        }.Make(picture.Name);
        // The foam is drawn after clear water, which would otherwise cover it.
        paint.Queue++;
        return paint;
    }

    /// <summary>A sailing boat. It floats at height 0, with the bow toward +z.</summary>
    public static Mesh SailBoat(int kind) => ContentStore.Shared($"mesh sail boat {kind}", () =>
    {
        Color[] colors = [Palette.RailRed, Palette.Yellow, Palette.SteelBlue];
        var mesh = new MeshBuilder((ulong)(431 + kind)) { Variation = 0.04f };
        var sections = new List<Vector3[]>();
        // Cross-sections from stern to bow, each running from one rim under the hull to the other
        // rim. The rims are 0.9 above the water and the bottom 0.4 below it. At the bow the half
        // width shrinks to 0.06, which closes the hull to a point.
        foreach (var (z, half) in (ReadOnlySpan<(float, float)>)[(-2.6f, 0.8f), (0, 1.15f), (1.8f, 0.8f), (3.4f, 0.06f)])
            sections.Add([
                new(-half, 0.9f, z),
                new(-half * 0.6f, -0.4f, z * 0.95f),
                new(half * 0.6f, -0.4f, z * 0.95f),
                new(half, 0.9f, z),
            ]);
        // Edge 3 leads from the last point of a section back to the first, across the top, so it
        // is the deck. Null keeps the current paint.
        mesh.Paint(Palette.White).Loft(sections, true, static (_, edge) => edge == 3 ? Palette.WoodLight : null);
        mesh.Paint(Palette.Wood)
            .Rod(new Vector3(0, 0.8f, 0.4f), new Vector3(0, 8.4f, 0.4f), 0.09f, 6)
            .Rod(new Vector3(0, 1.7f, 0.4f), new Vector3(0, 1.7f, -2.8f), 0.07f, 5);
        // The kind must not be negative, because the remainder keeps its sign and would index
        // outside the array. Kind 4 gives yellow.
        var color = colors[kind % 3];
        Sail(color, new(0, 8, 0.25f), new(0, 1.9f, 0.25f), new(0.55f, 1.9f, -2.7f));
        Sail(Palette.White, new(0, 7.4f, 0.55f), new(0.4f, 1.6f, 0.9f), new(0, 1.3f, 3.2f));
        return mesh.Build($"sail boat {kind}");

        // Adds the triangle in both directions, so that the sail has a face on either side.
        void Sail(Color paint, Vector3 a, Vector3 b, Vector3 c) => mesh.Paint(paint).Triangle(a, b, c).Triangle(a, c, b);
    });

    /// <summary>A pirate ship with its broadside toward -z.</summary>
    public static Mesh Galleon => ContentStore.Shared("mesh galleon", static () =>
    {
        var mesh = new MeshBuilder(972) { Variation = 0.03f };
        var sections = new List<Vector3[]>();
        // Cross-sections along x, with the bow at 13. The rims are one metre higher at the
        // sections beyond -6 and 8, so GalleonDeck is the height only at the section x = 4, the
        // lowest place of the deck.
        foreach (
            var (x, half, keel) in (ReadOnlySpan<(float, float, float)>)
                [(-11, 2.6f, 0.5f), (-7, 4, -1.6f), (4, 4, -1.8f), (9, 2.6f, -0.6f), (13, 0.2f, 1.8f)]
        )
            sections.Add([
                new(x, GalleonDeck + (x < -6 || x > 8 ? 1 : 0), half),
                new(x, keel, half * 0.5f),
                new(x, keel, -half * 0.5f),
                new(x, GalleonDeck + (x < -6 || x > 8 ? 1 : 0), -half),
            ]);
        mesh.Paint(Palette.Wood).Loft(sections, true, static (_, edge) => edge == 3 ? Palette.WoodLight : null);
        // The trim runs from x = -7 to 4, the part where the hull keeps its full half width of 4.
        // The lower strip sits closer to the middle because the hull narrows toward the keel.
        mesh.Paint(Palette.Yellow)
            .Box(new(-1.5f, GalleonDeck - 0.5f, -4.02f), new(11, 0.35f, 0.16f))
            .Box(new(-1.5f, GalleonDeck - 3, -3.3f), new(11, 0.3f, 0.2f));
        // Four guns, at x = -6, -3, 0 and 3, on the -z side only.
        for (var x = -6; x <= 3; x += 3)
            mesh.Paint(Palette.RailRed)
                .Box(new(x, GalleonDeck - 1.75f, -3.75f), new(1.3f, 1.3f, 0.2f))
                .Paint(Palette.Dark)
                .Rod(new(x, GalleonDeck - 1.75f, -3.6f), new(x, GalleonDeck - 1.75f, -4.8f), 0.36f, 10);
        mesh.Paint(Palette.Wood);
        // DeckAt repeats the slopes of the lofted deck: it rises one metre over the 11 m from x =
        // 4 to -7, and one metre over the 5 m from 4 to 9. It fits the hull only between these
        // sections and must change with them. At x = -5 it gives about 6.02.
        for (var x = -5; x <= 7; x++)
            mesh.Box(new(x, DeckAt(x), 0), new(0.09f, 0.04f, 6.8f));
        // The loot on the deck.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Wood)
                .Box(new(side * 3.6f, DeckAt(side * 3.6f) + 0.4f, 2.6f), new(1.5f, 0.8f, 1), 0.05f)
                .Paint(Palette.Gold)
                .Blob(new(side * 3.6f, DeckAt(side * 3.6f) + 0.8f, 2.6f), new Vector3(0.66f, 0.4f, 0.42f), 0.1f);
        mesh.Paint(Palette.Dark).Rod(new(0, GalleonDeck, 3), new(0, 21, 3), 0.34f, 8);
        // Seven strips of 1.85 m lie edge to edge and make a sail 12.95 m wide. The middle strip
        // is 12 m high and the outermost 10.5 m.
        for (var i = 0; i < 7; i++)
            mesh.Paint(i % 2 == 0 ? Color.Hex("7A46C0") : Palette.White)
                .Box(new((i - 3) * 1.85f, GalleonDeck + 7.6f, 3.4f), new(1.85f, 12 - Math.Abs(i - 3) * 0.5f, 0.22f));
        // The turn lays the cylinders' own y axis along z, so the discs face along z like the
        // sail. The offset of 0.1 puts the dark disc on top of the yellow one, which is 0.1 thick.
        mesh.Paint(Palette.Yellow)
            .Push()
            .Move(0, GalleonDeck + 8, 3.22f)
            .Turn(-90, 0, 0)
            .Cylinder(default, 2.2f, 0.1f, 20)
            .Paint(Palette.Dark)
            .Cylinder(new(0, 0.1f, 0), 1, 0.08f, 16)
            .Pop();
        mesh.Paint(Palette.Dark)
            .Triangle(new(0, 21, 3), new(0, 19, 3), new(3.4f, 20, 3))
            .Triangle(new(0, 21, 3), new(3.4f, 20, 3), new(0, 19, 3));
        return mesh.Build("galleon");

        // The deck rises toward the bow and the stern.
        static float DeckAt(float x) => GalleonDeck + (x < 4 ? (4 - x) / 11 : (x - 4) / 5);
    });

    /// <summary>
    /// The parts are stacked by fixed heights: the tower ends at 14.3, the lantern adds 1.9, and
    /// the roof starts at 16.2. A change to one height must be carried on to the parts above it.
    /// </summary>
    public static Mesh Lighthouse => ContentStore.Shared("mesh lighthouse", static () =>
    {
        var mesh = new MeshBuilder(441) { Variation = 0.03f };
        // Radius and height of each ring. The tower narrows in four steps of 3.4 m, then widens
        // again to a platform that the narrower lantern stands on.
        Vector2[] profile =
        [
            new(2.6f, 0),
            new(2.35f, 3.4f),
            new(2.1f, 6.8f),
            new(1.85f, 10.2f),
            new(1.6f, 13.6f),
            new(2.1f, 13.8f),
            new(2.1f, 14.3f),
        ];
        mesh.Lathe(profile, 14, static (ring, _) => ring % 2 == 0 ? Palette.RailRed : Palette.White);
        mesh.Paint(Palette.Yellow).Cylinder(new Vector3(0, 14.3f, 0), 1.15f, 1.9f, 10);
        mesh.Paint(Palette.RailRed).Cone(new Vector3(0, 16.2f, 0), 1.7f, 1.8f, 12);
        return mesh.Build("lighthouse");
    });

    public static Mesh Buoy =>
        ContentStore.Shared(
            "mesh buoy",
            static () =>
                new MeshBuilder(451) { Variation = 0.03f }.Build(
                    "buoy",
                    static mesh =>
                    {
                        // Radius and height of each ring. The profile starts at -0.3, so the
                        // buoy's bottom is under water when it stands at height 0.
                        Vector2[] profile =
                        [
                            new(0.9f, -0.3f),
                            new(1.1f, 0.1f),
                            new(1, 0.5f),
                            new(0.45f, 0.8f),
                            new(0.28f, 2),
                            new(0.01f, 2.3f),
                        ];
                        mesh.Lathe(profile, mesh.Coarse ? 6 : 12, static (ring, _) => ring is 1 or 3 ? Palette.White : Palette.RailRed);
                    }
                )
        );

    public static Mesh Lifebuoy => ContentStore.Shared("mesh lifebuoy", static () =>
    {
        var mesh = new MeshBuilder(456) { Variation = 0.03f };
        const int sides = 16;
        // One point more than there are sides: the last is turned by 360 degrees and meets the
        // first, which closes the ring.
        var line = new Vector3[sides + 1];
        for (var i = 0; i <= sides; i++)
            line[i] = Vector3.Transform(Vector3.UnitX * 0.95f, Maths.FromEuler(0, i * 360f / sides, 0));
        // The six-sided cross-section reaches 0.3 to either side of the line, so the ring spans
        // radii from 0.65 to 1.25. Every fourth segment is white, a quarter turn apart.
        mesh.Sweep(
            line,
            [new(0.3f, 0), new(0.2f, 0.22f), new(-0.2f, 0.22f), new(-0.3f, 0), new(-0.2f, -0.2f), new(0.2f, -0.2f)],
            colors: static i => i % 4 == 0 ? Palette.White : Palette.ConeOrange
        );
        return mesh.Build("lifebuoy");
    });

    /// <summary>A striped beach umbrella with two towels.</summary>
    public static Mesh Umbrella(int kind) => ContentStore.Shared($"mesh umbrella {kind}", () =>
    {
        var color = kind % 2 == 0 ? Palette.RailRed : Palette.SteelBlue;
        var mesh = new MeshBuilder((ulong)(461 + kind)) { Variation = 0.03f };
        mesh.Paint(Palette.White).Rod(Vector3.Zero, new Vector3(0.2f, 2.7f, 0), 0.06f, 5);
        // Tilts the canopy by 5 degrees, close to the slant of the pole, which leans 0.2 m over
        // 2.7 m.
        mesh.Push().Move(0.2f, 2.1f, 0).Turn(0, 0, -5);
        Vector2[] profile = [new(1.9f, 0), new(1.1f, 0.55f), new(0.01f, 0.8f)];
        // Twelve sides, an even number, let the two colours alternate all the way around. Pop
        // comes before the towels, so they lie flat on the ground and do not tilt with the canopy.
        mesh.Lathe(profile, 12, (_, side) => side % 2 == 0 ? color : Palette.White).Pop();
        mesh.Paint(Palette.Yellow).Box(new Vector3(-0.9f, 0.05f, 0.5f), new Vector3(0.8f, 0.06f, 1.9f));
        mesh.Paint(Palette.Pink).Box(new Vector3(0.7f, 0.05f, 0.7f), new Vector3(0.8f, 0.06f, 1.9f));
        return mesh.Build($"umbrella {kind}");
    });
}
