/*
 * Models desert scenery in code, from small jars and a cactus to a pyramid, a camel and a plane
 * wreck. Each mesh is requested from ContentStore.Shared with its own text key and a callback that
 * builds it, so a new mesh needs a key of its own. Inside a callback, MeshBuilder calls run in
 * order: a Paint colour holds for the shapes after it until the next Paint, and Push and Pop
 * enclose a temporary move or turn. Props gathers the jars and the cactus into a kit, and the
 * public properties give out the larger models.
 */
namespace GameContent;

internal static class DuneThings
{
    /// <summary>
    /// Shared by jar 2's band, the tent's odd panels, the well, the ruin, the skull and the ribs,
    /// so a change here recolours them together.
    /// </summary>
    private static readonly Color Bone = Color.Hex("F6ECD2");
    private static readonly Color Clay = Color.Hex("C9653B");

    public static PropKit Props => new(Things.Crate, [Jar(0), Jar(1), Jar(2)], Sprout) { HasSteel = false };

    /// <summary>
    /// The kind must stay in the key, because the band colour and the builder's number both depend
    /// on it.
    /// </summary>
    private static Mesh Jar(int kind) => ContentStore.Shared($"mesh clay jar {kind}", () =>
    {
        // Pairs of radius and height, from the foot up. The last point drops from 0.55 to 0.5 and
        // almost reaches the axis, which closes the mouth just below the rim.
        Vector2[] profile =
        [
            new(0.2f, -0.55f),
            new(0.38f, -0.3f),
            new(0.44f, 0),
            new(0.36f, 0.26f),
            new(0.2f, 0.4f),
            new(0.24f, 0.55f),
            new(0.01f, 0.5f),
        ];
        var band = kind switch { 0 => Palette.Cyan, 1 => Palette.Yellow, _ => Bone };
        // Kinds 0 to 2 give the numbers 1121 to 1123. A kind 3 would give 1124, which the cactus
        // uses.
        return new MeshBuilder((ulong)(1121 + kind)) { Variation = 0.04f }
            .Paint(Clay)
            .Lathe(
                profile,
                12,
                (ring, _) =>
                    ring == 2 ? band
                    : ring == 5 ? Palette.Dark
                    : null
            )
            .Build($"clay jar {kind}");
    });

    /// <summary>
    /// The body's top is at 0.35 + 0.42 = 0.77, so the pink ball at 0.78 sits half sunk in it. The
    /// bottom is at -0.07, slightly below the origin.
    /// </summary>
    private static Mesh Sprout =>
        ContentStore.Shared(
            "mesh small cactus",
            static () =>
                new MeshBuilder(1124) { Variation = 0.04f }
                    .Paint(Color.Hex("3FA35B"))
                    .Blob(new(0, 0.35f, 0), new Vector3(0.26f, 0.42f, 0.26f), 0.05f)
                    .Paint(Palette.Pink)
                    .Blob(new(0, 0.78f, 0), 0.1f, 0)
                    .Build("small cactus")
        );

    /// <summary>A pyramid as high as a hill. Its sides are dark and its tip is bright, as if only the tip were in the sun.</summary>
    public static Mesh Pyramid =>
        ContentStore.Shared(
            "mesh pyramid",
            static () =>
                new MeshBuilder(1091) { Variation = 0.02f }
                    .Turn(0, 45, 0)
                    .Paint(Color.Hex("7E3A78"))
                    .Cylinder(default, 92, 58, 4, 16)
                    .Paint(Palette.Gold)
                    .Cylinder(new(0, 58, 0), 16, 12, 4, 0.1f)
                    .Build("pyramid")
        );

    /// <summary>A small ramp of boards with an arrow. Its upper end is at the origin.</summary>
    public static Mesh Planks => ContentStore.Shared("mesh planks", static () =>
    {
        const int boards = 7;
        var mesh = new MeshBuilder(1128) { Variation = 0.06f };
        var wide = DuneSea.PlanksWidth / boards;
        // Subtracting 3 from i centres the seven boards on x = 0. Each is 92% of its share of the
        // width, which leaves gaps, and i % 3 shifts the boards by 0, 0.2 or 0.4 so that their
        // ends are uneven.
        for (var i = 0; i < boards; i++)
            mesh.Paint(i % 2 == 0 ? Palette.WoodLight : Palette.Wood)
                .Box(
                    new((i - (boards - 1) / 2f) * wide, 0, -DuneSea.PlanksLength / 2 - i % 3 * 0.2f),
                    new(wide * 0.92f, 0.25f, DuneSea.PlanksLength),
                    0.05f
                );
        // Reaches from z = -0.15 to -0.65 and so covers the uneven upper ends at 0, -0.2 and -0.4,
        // apart from the tips of the unshifted boards.
        mesh.Paint(Palette.ConeOrange).Box(new(0, 0.1f, -0.4f), new(DuneSea.PlanksWidth, 0.4f, 0.5f), 0.1f);
        // Makes three chevrons, at z = -2.5, -4.9 and -7.3. An arm 2.6 long at 45 degrees reaches
        // 0.92 sideways from x = 0.95, so the two arms nearly meet in the middle. Pop undoes the
        // move and turn before the next arm.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var z = -2.5f; z > -8; z -= 2.4f)
                mesh.Push().Move(side * 0.95f, 0.16f, z).Turn(0, side * -45, 0).Box(default, new(0.6f, 0.12f, 2.6f)).Pop();
        return mesh.Build("planks");
    });

    /// <summary>A tent that opens toward -z. It continues below the ground, because it stands on slopes.</summary>
    public static Mesh Tent => ContentStore.Shared("mesh desert tent", static () =>
    {
        // Keep this even: the colours alternate by panel, and an odd number would put two equal
        // colours side by side where the circle closes.
        const int sides = 12;
        var mesh = new MeshBuilder(1129) { Variation = 0.03f };
        Vector2[] cloth = [new(3.2f, -2.2f), new(2.9f, 1.7f), new(1.3f, 2.9f), new(0.01f, 4.1f)];
        mesh.Lathe(cloth, sides, static (_, side) => side % 2 == 0 ? Color.Hex("0F9C94") : Bone);
        mesh.Paint(Palette.Dark).Push().Move(0, 0.85f, -2.86f).Turn(8, 0, 0).Box(default, new(1.5f, 1.8f, 0.2f), 0.08f).Pop();
        // The flag is drawn twice with opposite corner order, so that it has a face toward either
        // side.
        return mesh.Paint(Palette.Wood)
            .Rod(new(0, 4, 0), new(0, 5.1f, 0), 0.06f, 5)
            .Paint(Palette.ConeOrange)
            .Triangle(new(0, 5.1f, 0), new(0.9f, 4.8f, 0), new(0, 4.5f, 0))
            .Triangle(new(0, 5.1f, 0), new(0, 4.5f, 0), new(0.9f, 4.8f, 0))
            .Build("desert tent");
    });

    /// <summary>A camel that faces +z.</summary>
    public static Mesh Camel => ContentStore.Shared("mesh camel", static () =>
    {
        Color fur = Color.Hex("C98A4E"), dark = Color.Hex("8A5A34");
        var mesh = new MeshBuilder(1130) { Variation = 0.03f };
        mesh.Paint(fur)
            .Blob(new(0, 1.65f, 0), new Vector3(0.5f, 0.5f, 0.95f), 0.03f)
            .Blob(new(0, 2.15f, -0.4f), new Vector3(0.3f, 0.42f, 0.36f), 0.03f)
            .Blob(new(0, 2.15f, 0.4f), new Vector3(0.3f, 0.42f, 0.36f), 0.03f);
        // The neck's second rod starts inside the end of the first, which leaves no gap at the
        // bend.
        mesh.Rod(new(0, 1.6f, 0.8f), new(0, 1.5f, 1.35f), 0.24f, 8, 0.2f).Rod(new(0, 1.45f, 1.3f), new(0, 2.6f, 1.65f), 0.2f, 8, 0.15f);
        mesh.Blob(new(0, 2.68f, 1.85f), new Vector3(0.2f, 0.19f, 0.38f), 0.02f).Rod(new(0, 1.7f, -0.9f), new(0, 1.1f, -1.1f), 0.06f, 5);
        // A saddle cloth between the camel's humps.
        mesh.Paint(Palette.CarRed).Box(new(0, 1.98f, 0), new(1.04f, 0.2f, 0.42f), 0.06f).Paint(Palette.Yellow);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.CarRed)
                .Box(new(side * 0.5f, 1.6f, 0), new(0.08f, 0.8f, 0.5f), 0.03f)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.16f, 2.76f, 1.95f), 0.05f, 0);
            // Fur is set again for each leg because the foot before it left the dark colour
            // active. Feet sit 0.05 further toward +z, the way the camel faces.
            foreach (var end in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(fur)
                    .Rod(new(side * 0.28f, 1.4f, end * 0.62f), new(side * 0.28f, 0.1f, end * 0.66f), 0.14f, 7, 0.09f)
                    .Paint(dark)
                    .Blob(new(side * 0.28f, 0.08f, end * 0.66f + 0.05f), new Vector3(0.14f, 0.09f, 0.17f), 0);
        }
        return mesh.Build("camel");
    });

    /// <summary>A well, full to the rim. It continues below the ground.</summary>
    public static Mesh Well =>
        ContentStore.Shared(
            "mesh desert well",
            static () =>
                new MeshBuilder(1131) { Variation = 0.03f }
                    .Paint(Bone)
                    .Cylinder(new(0, -2, 0), 3.4f, 3.2f, 12)
                    .Paint(Palette.Cyan)
                    .Cylinder(new(0, 1.1f, 0), 2.8f, 0.2f, 12)
                    .Build("desert well")
        );

    /// <summary>A ruined temple: two columns still carry a beam, two are broken.</summary>
    public static Mesh Ruin => ContentStore.Shared("mesh desert ruin", static () =>
    {
        // The floor's top is at -0.6 + 1 = 0.4, so columns that start at 0.3 are sunk into it.
        var mesh = new MeshBuilder(1136) { Variation = 0.04f }.Paint(Bone).Box(new(0, -0.6f, 0), new(11, 2, 4.4f), 0.2f);
        foreach (var (x, high) in (ReadOnlySpan<(float, float)>)[(-4.2f, 6.4f), (-1.4f, 6.4f), (1.4f, 3.8f), (4.2f, 2.2f)])
            mesh.Cylinder(new(x, 0.3f, 0), 0.75f, high, 9, 0.62f);
        // The beam spans x = -5.3 to -0.3, over the two tall columns only. Their tops at 6.7 reach
        // into its underside at 6.65. The blue band is slightly larger than the beam, so it shows
        // on the outside.
        return mesh.Box(new(-2.8f, 7.1f, 0), new(5, 0.9f, 1.9f), 0.12f)
            .Paint(Palette.SteelBlue)
            .Box(new(-2.8f, 7.1f, 0), new(5.1f, 0.3f, 2))
            .Build("desert ruin");
    });

    /// <summary>An ox skull that faces -z.</summary>
    public static Mesh Skull => ContentStore.Shared("mesh skull", static () =>
    {
        var mesh = new MeshBuilder(1125) { Variation = 0.03f };
        mesh.Paint(Bone)
            .Blob(new(0, 0.5f, 0.2f), new Vector3(0.45f, 0.4f, 0.45f), 0.03f)
            .Box(new(0, 0.3f, -0.4f), new(0.42f, 0.36f, 0.8f), 0.12f);
        // Each horn's second rod continues from the first one's end at the same thickness. Bone is
        // restored last, or the second horn would be as dark as the eye.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * 0.35f, 0.65f, 0.2f), new(side * 0.95f, 0.75f, 0.15f), 0.13f, 7, 0.1f)
                .Rod(new(side * 0.95f, 0.75f, 0.15f), new(side * 1.2f, 1.25f, 0), 0.1f, 7, 0.02f)
                .Paint(Palette.Dark)
                .Blob(new(side * 0.24f, 0.52f, -0.14f), 0.12f, 0)
                .Paint(Bone);
        return mesh.Build("skull");
    });

    /// <summary>The ribs of a huge animal.</summary>
    public static Mesh Ribs =>
        ContentStore.Shared(
            "mesh ribs",
            static () =>
                new MeshBuilder(1126) { Variation = 0.03f }.Build(
                    "ribs",
                    static mesh =>
                    {
                        mesh.Paint(Bone);
                        for (var i = 0; i < 7; i++)
                        {
                            var z = (i - 3) * 1.9f;
                            // The peak lies between ribs 2 and 3, both 4.85 high. Rib 0 is 3.45
                            // high and rib 6 only 2.75, so the two ends differ.
                            var high = 5.2f - Math.Abs(i - 2.5f) * 0.7f;
                            mesh.Blob(new(0, high, z), new Vector3(0.55f, 0.45f, 0.7f), 0.05f);
                            // Each rib bows out to 0.55 of its height, then comes back to 0.4 at
                            // the ground. At 4.85 high that is about 2.67, then 1.94.
                            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                                mesh.Rod(new(side * 0.3f, high, z), new(side * high * 0.55f, high * 0.66f, z), 0.24f, 6)
                                    .Rod(new(side * high * 0.55f, high * 0.66f, z), new(side * high * 0.4f, 0, z), 0.24f, 6, 0.1f);
                        }
                    }
                )
        );

    /// <summary>A plane that came down long ago.</summary>
    public static Mesh Wreck => ContentStore.Shared("mesh plane wreck", static () =>
    {
        var mesh = new MeshBuilder(1127) { Variation = 0.05f };
        // The cylinder is built upright and turned to lie along z, from -6 to 6, with the wide end
        // at the nose.
        mesh.Paint(Color.Hex("C8CCD0")).Push().Turn(90, 0, 0).Cylinder(new(0, -6, 0), 1.1f, 12, 12, 1.5f).Pop();
        mesh.Paint(Color.Hex("B5482E"))
            .Box(new(0, 0.2f, 1.5f), new(15, 0.3f, 2.8f), 0.1f)
            .Box(new(0, 2.2f, -5.3f), new(0.3f, 3, 1.8f), 0.1f)
            .Box(new(0, 0.8f, -5.4f), new(5, 0.2f, 1.4f), 0.08f);
        // Engines get the same turn and end at z = 4. The propeller blade comes after Pop, so its
        // 4.1 is in the plane's own axes, just ahead of the engine.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Dark)
                .Push()
                .Move(side * 4, 0, 3)
                .Turn(90, 0, 0)
                .Cylinder(new(0, -0.8f, 0), 0.7f, 1.8f, 10)
                .Pop()
                .Box(new(side * 4, 0, 4.1f), new(0.2f, 3.2f, 0.1f));
        mesh.Paint(Palette.Navy).Box(new(0, 1.1f, 4.2f), new(1.4f, 0.7f, 1.6f), 0.2f);
        return mesh.Build("plane wreck");
    });
}
