/*
 * Models the things that Punchline drops onto a roof, out of simple solids such as blobs, rods and
 * cones. Each property asks ContentStore for its mesh by a key and passes the function that builds
 * it, so the keys must differ from each other. Punchline reads the properties through functions,
 * and so requests a mesh only when it builds the scene. Tail and key are meshes of their own,
 * because Punchline moves them separately from the body that carries them.
 */
namespace GameContent;

/// <summary>Meshes that land on a vehicle's roof, large enough to be recognised at once. Each stands on its origin.</summary>
internal static class PunchlineArt
{
    private static readonly Color Wing = Color.Hex("AEB8C6");
    private static readonly Color Plumage = Color.Hex("FF8416");
    /// <summary>
    /// Shared by the cat and its separate tail, which must match.
    /// </summary>
    private static readonly Color Fur = Color.Hex("EE8A3C");
    private static readonly Color Skin = Color.Hex("6FE04A");

    public static Mesh Gull => Bird("gull", Palette.White, Wing, Palette.ConeOrange, null);

    /// <summary>
    /// The last colour gives the hen its comb and wattle. The gull passes null there and has
    /// neither.
    /// </summary>
    public static Mesh Hen => Bird("hen", Palette.White, Palette.StrawLight, Palette.Yellow, Palette.RailRed);

    /// <summary>A parrot whose colours differ from those of the sea, the foam and the targets.</summary>
    public static Mesh Parrot => Bird("parrot", Plumage, Palette.Green, Palette.RailRed, Palette.Green);

    /// <param name="comb">Colour of the comb and the wattle, or null for birds without them.</param>
    private static Mesh Bird(string name, Color body, Color wing, Color beak, Color? comb) =>
        ContentStore.Shared(
            "mesh sitting " + name,
            () =>
            {
                // The key holds only the name and not the colours, so each bird needs a name of
                // its own.
                var mesh = new MeshBuilder(861) { Variation = 0.02f };
                mesh.Paint(body)
                    .Blob(new(0, 0.62f, -0.05f), new Vector3(0.42f, 0.4f, 0.62f), 0.01f, 2)
                    .Blob(new(0, 1.18f, 0.4f), new Vector3(0.27f, 0.3f, 0.28f), 0, 2);
                // The neck starts inside the body and ends inside the head, so that no gap shows
                // between the two.
                mesh.Cylinder(new(0, 0.75f, 0.32f), 0.24f, 0.4f, 8, 0.2f);
                // Turning by 90 degrees lays the cone's tip from +y to +z, the direction in which
                // the bird looks.
                mesh.Paint(beak).Push().Move(0, 1.14f, 0.62f).Turn(90, 0, 0).Cone(default, 0.11f, 0.34f, 6).Pop();
                // At -90 degrees the tail would point straight back. The further 25 degrees let
                // its tip hang below the horizontal.
                mesh.Paint(wing).Push().Move(0, 0.72f, -0.5f).Turn(-115, 0, 0).Cone(default, 0.26f, 0.62f, 6).Pop();
                // Side is the sign of x, so one set of numbers makes both the left and the right
                // half.
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    mesh.Paint(wing).Blob(new(side * 0.38f, 0.66f, -0.12f), new Vector3(0.13f, 0.28f, 0.56f), 0, 1);
                    mesh.Paint(Palette.Dark).Blob(new(side * 0.2f, 1.25f, 0.58f), 0.065f, 0, 1);
                    // The legs start at 0.3, just inside the belly, and the feet are boxes 0.06
                    // high around 0.03, so their soles lie at 0, the height of the origin.
                    mesh.Paint(beak)
                        .Rod(new(side * 0.16f, 0.3f, 0), new(side * 0.16f, 0, 0.05f), 0.05f, 5)
                        .Box(new(side * 0.16f, 0.03f, 0.14f), new(0.2f, 0.06f, 0.3f));
                }
                // Two blobs on top of the head form the comb, and the third, below the beak, is
                // the wattle.
                if (comb is { } crest)
                    mesh.Paint(crest)
                        .Blob(new(0, 1.5f, 0.5f), new Vector3(0.07f, 0.13f, 0.11f), 0)
                        .Blob(new(0, 1.53f, 0.34f), new Vector3(0.07f, 0.15f, 0.12f), 0)
                        .Blob(new(0, 0.95f, 0.68f), new Vector3(0.07f, 0.13f, 0.06f), 0);
                return mesh.Build("sitting " + name);
            }
        );

    /// <summary>A sitting cat. The tail is a separate mesh.</summary>
    public static Mesh Cat => ContentStore.Shared("mesh cat", static () =>
    {
        var mesh = new MeshBuilder(864) { Variation = 0.01f };
        mesh.Paint(Fur)
            .Blob(new(0, 0.5f, -0.08f), new Vector3(0.42f, 0.56f, 0.46f), 0, 2)
            .Blob(new(0, 1.18f, 0.16f), new Vector3(0.4f, 0.34f, 0.34f), 0, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // An ear and a foreleg. The leg ends at 0.06, within the white paw, whose underside is
            // at 0.07 - 0.07 = 0.
            mesh.Paint(Fur)
                .Cone(new(side * 0.24f, 1.36f, 0.12f), 0.16f, 0.36f, 5)
                .Rod(new(side * 0.16f, 0.6f, 0.28f), new(side * 0.17f, 0.06f, 0.36f), 0.1f);
            mesh.Paint(Palette.White)
                .Blob(new(side * 0.17f, 0.07f, 0.44f), new Vector3(0.12f, 0.07f, 0.14f), 0)
                .Blob(new(side * 0.08f, 1.06f, 0.47f), 0.1f, 0);
            mesh.Paint(Palette.Green).Blob(new(side * 0.17f, 1.24f, 0.44f), new Vector3(0.1f, 0.12f, 0.06f), 0, 1);
            // The pupil is a narrow upright slit. Its front is at 0.5 + 0.03 = 0.53, ahead of the
            // green eye's 0.44 + 0.06 = 0.5, or the green would cover it.
            mesh.Paint(Palette.Dark).Blob(new(side * 0.17f, 1.24f, 0.5f), new Vector3(0.03f, 0.1f, 0.03f), 0);
        }
        return mesh.Paint(Palette.Pink).Blob(new(0, 1.12f, 0.56f), 0.05f, 0).Build("cat");
    });

    /// <summary>
    /// Starts at its origin, because it swings about that point. Punchline puts the origin inside
    /// the cat's back, which hides the root. Both rods must share the bend at (0.2, 0.5, -0.25), or
    /// the tail would come apart.
    /// </summary>
    public static Mesh CatTail =>
        ContentStore.Shared(
            "mesh cat tail",
            static () =>
                new MeshBuilder(865) { Variation = 0.01f }
                    .Paint(Fur)
                    .Rod(default, new(0.2f, 0.5f, -0.25f), 0.09f)
                    .Rod(new(0.2f, 0.5f, -0.25f), new(0.42f, 1.2f, -0.2f), 0.09f)
                    .Paint(Palette.White)
                    .Blob(new(0.44f, 1.26f, -0.2f), 0.12f, 0)
                    .Build("cat tail")
        );

    public static Mesh Cherry => ContentStore.Shared("mesh cherry on cream", static () =>
    {
        var mesh = new MeshBuilder(869) { Variation = 0.01f };
        mesh.Paint(Palette.White);
        // Two rings of seven puffs of cream, the upper one narrower. In the lower ring neighbours
        // are about 0.48 apart with a radius of 0.3, so they overlap and leave no gaps.
        foreach (var (y, out_, size) in (ReadOnlySpan<(float, float, float)>)[(0.12f, 0.55f, 0.3f), (0.4f, 0.32f, 0.27f)])
            for (var i = 0; i < 7; i++)
                mesh.Push().Turn(0, i * 360f / 7, 0).Blob(new(0, y, out_), size, 0).Pop();
        // Fills the hollow middle of the rings up to 0.3 + 0.45 = 0.75. The cherry's underside is
        // at 0.98 - 0.4 = 0.58, so it sits sunk in the cream.
        mesh.Blob(new(0, 0.3f, 0), 0.45f, 0);
        return mesh.Paint(Palette.RailRed)
            .Blob(new(0, 0.98f, 0), 0.4f, 0, 2)
            .Paint(Palette.Wood)
            .Rod(new(0, 1.3f, 0), new(0.2f, 1.85f, 0), 0.04f)
            .Build("cherry on cream");
    });

    /// <summary>
    /// The ring lies flat around its origin. Punchline lifts it with Foot, so that it floats above
    /// the roof.
    /// </summary>
    public static Mesh Halo => ContentStore.Shared("mesh halo", static () =>
    {
        var mesh = new MeshBuilder(870) { Variation = 0 }.Paint(Palette.Gold);
        // The last rod ends at step 20, a full turn, where the first one began, and so closes the
        // ring.
        for (var i = 0; i < 20; i++)
            mesh.Rod(On(i), On(i + 1), 0.1f);
        return mesh.Build("halo");

        static Vector3 On(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 20);
            return new Vector3(cos * 0.85f, 0, sin * 0.85f);
        }
    });

    public static Mesh Martian => ContentStore.Shared("mesh small martian", static () =>
    {
        var mesh = new MeshBuilder(871) { Variation = 0.01f };
        mesh.Paint(Skin)
            .Blob(new(0, 0.42f, 0), new Vector3(0.32f, 0.44f, 0.28f), 0, 1)
            .Blob(new(0, 1.1f, 0), new Vector3(0.52f, 0.42f, 0.42f), 0, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // A feeler with a ball at its tip, and an arm stretched out sideways and up.
            mesh.Paint(Skin)
                .Rod(new(side * 0.2f, 1.4f, 0), new(side * 0.36f, 1.8f, 0), 0.04f)
                .Blob(new(side * 0.36f, 1.82f, 0), 0.11f, 0)
                .Rod(new(side * 0.26f, 0.6f, 0), new(side * 0.66f, 0.95f, 0.1f), 0.07f);
            // The pupils sit at 0.18, a little further in than the whites at 0.2, and stand out
            // 0.05 in front of them.
            mesh.Paint(Palette.White)
                .Blob(new(side * 0.2f, 1.16f, 0.34f), 0.17f, 0, 1)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.18f, 1.16f, 0.48f), 0.08f, 0, 1);
        }
        return mesh.Build("small martian");
    });

    /// <summary>
    /// The socket that stays still while the key turns in it. It is 0.34 high and Punchline puts
    /// the key at 0.3, so the shaft begins inside it.
    /// </summary>
    public static Mesh KeyFoot => ContentStore.Shared("mesh key foot", static () =>
        new MeshBuilder(872) { Variation = 0 }.Paint(Palette.Steel).Cylinder(default, 0.2f, 0.34f, 10).Build("key foot"));

    /// <summary>
    /// The shaft stands on the y axis, about which Punchline spins the key, so that it turns on the
    /// spot.
    /// </summary>
    public static Mesh Key => ContentStore.Shared("mesh key", static () =>
    {
        var mesh = new MeshBuilder(873) { Variation = 0.01f };
        mesh.Paint(Palette.Gold).Cylinder(default, 0.1f, 0.6f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < 10; i++)
                mesh.Rod(On(side, i), On(side, i + 1), 0.11f);
        return mesh.Build("key");

        static Vector3 On(int side, int step)
        {
            // Each loop of the handle is an ellipse in the xy plane. Step 0 is the outer edge at
            // 0.38 + 0.36 = 0.74, and step 5 the inner one at 0.02, so the loops meet at the
            // shaft. Their lowest point, 0.9 - 0.34 = 0.56, is below the shaft's top at 0.6.
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 10);
            return new Vector3(side * (0.38f + cos * 0.36f), 0.9f + sin * 0.34f, 0);
        }
    });
}
