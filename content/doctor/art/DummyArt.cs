/*
 * Models the patient at two scales: Body is the whole dummy with a small fixed face, and Head is a
 * large head around the origin for close views. Pupils, Eyelids, Pain and Smile are separate
 * meshes, so they can be moved or exchanged on a head. AddPortrait combines the large face, pupils
 * and clenched mouth in a builder that the caller supplies. The front faces negative z, so a
 * detail needs a smaller z than the surface below it to be seen. OnHead and HeadNormal place
 * things on the curved face.
 */
namespace GameContent;

/// <summary>Meshes of the patient: a crash test dummy on its back, seen from above, with its head toward +y.</summary>
internal static class DummyArt
{
    /// <summary>The z coordinate of the chest's surface.</summary>
    public const float Skin = -1.5f;

    public static readonly Color Yellow = Color.Hex("F29A1F");
    public static readonly Color Shade = Color.Hex("DE7614");

    /// <summary>
    /// Half the width, height and depth of the large head. The visible blob, OnHead and HeadNormal
    /// all use it, so features follow when it changes. The small head on Body has its own size.
    /// </summary>
    private static readonly Vector3 HeadSize = new(4.3f, 4.9f, 2.6f);

    /// <summary>
    /// Outline of the trunk: down the right side, then up the left. The second row mirrors the
    /// first in reverse order, so a change to one point needs the same change to its partner.
    /// </summary>
    private static readonly Vector2[] Trunk =
    [
        new(1.3f, 5.7f), new(3.3f, 5.2f), new(4.1f, 4.1f), new(4, 1.6f), new(3.4f, -2), new(3.7f, -5), new(3, -6.2f),
        new(-3, -6.2f), new(-3.7f, -5), new(-3.4f, -2), new(-4, 1.6f), new(-4.1f, 4.1f), new(-3.3f, 5.2f), new(-1.3f, 5.7f),
    ];

    /// <summary>The whole body, 8 units wide at the shoulders, with the chest in the middle.</summary>
    public static Mesh Body => ContentStore.Shared("mesh dummy body", static () =>
    {
        var mesh = new MeshBuilder(711) { Variation = 0.025f };
        // The thickness of 3 puts the front at -1.5, which is Skin. Change both together.
        mesh.Paint(Yellow).Plate(Trunk, 3, 0.9f);
        mesh.Paint(Palette.Dark).Rod(new(0, 5.4f, 0.2f), new(0, 7.2f, 0.2f), 1.1f, 12);
        // Three steel rings, each 0.15 long with gaps of 0.3. Their radius of 1.22 exceeds the
        // neck's 1.1, so they stand out from it.
        for (var i = 0; i < 3; i++)
            mesh.Paint(Palette.Steel).Rod(new(0, 5.75f + i * 0.45f, 0.2f), new(0, 5.9f + i * 0.45f, 0.2f), 1.22f, 12);
        mesh.Paint(Yellow).Blob(new(0, 9.5f, 0), new Vector3(2.7f, 3, 2.3f), 0, 3);
        AddFace(mesh);
        // Add the dummy's shorts, and a seam along its chest.
        mesh.Paint(Shade).Box(new(0, 0.1f, Skin), new(0.16f, 8.6f, 0.08f));
        mesh.Paint(Palette.SteelBlue)
            .Plate(
                [new(3.85f, -4.2f), new(4, -7.6f), new(0.4f, -8), new(-0.4f, -8), new(-4, -7.6f), new(-3.85f, -4.2f)],
                3.3f,
                0.8f
            );
        // The shorts are 3.3 thick, so their front is at -1.65. This band reaches -1.68 and
        // therefore stays just visible above them.
        mesh.Paint(Palette.White).Box(new(0, -4.5f, -1.62f), new(6.2f, 0.34f, 0.12f), 0.04f);
        for (var side = -1; side <= 1; side += 2)
            AddLimbs(mesh, side);
        return mesh.Build("dummy body");
    });

    private static void AddFace(MeshBuilder mesh)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            // Each pupil is centred 0.2 below its white and slightly nearer to the viewer, so the
            // dummy looks down at its chest. The brows are higher at their inner ends, which gives
            // a worried look.
            mesh.Disc(Palette.White, new(side * 0.95f, 10.1f, -2.25f), 0.72f, 0.3f);
            mesh.Disc(Palette.Dark, new(side * 0.95f, 9.9f, -2.32f), 0.34f, 0.1f);
            mesh.Paint(Palette.Dark).Beam(new(side * 0.4f, 11.3f, -2), new(side * 1.6f, 10.95f, -1.9f), 0.22f, 0.2f);
        }
    }

    private static void AddLimbs(MeshBuilder mesh, int side)
    {
        // The side is -1 or 1 and multiplies each x, so one set of numbers serves both halves of
        // the body. Calls without Paint keep the last colour, so their order matters.
        mesh.Paint(Yellow).Rod(new(side * 4.6f, 4, 0.3f), new(side * 5.6f, -1.6f, 0.5f), 1.25f, 10, 1.05f);
        mesh.Rod(new(side * 5.65f, -2.4f, 0.5f), new(side * 5.9f, -7, 0.5f), 1.05f, 10, 0.85f);
        // The elbow covers the gap between the upper arm, which ends at y = -1.6, and the forearm,
        // which starts at -2.4. The knee below does the same between -13 and -14.
        mesh.Paint(Palette.Dark).Blob(new(side * 5.6f, -2, 0.5f), 0.95f, 0, 2);
        mesh.Paint(Palette.White).Blob(new(side * 6, -7.9f, 0.4f), new Vector3(1, 1.3f, 0.8f), 0, 2);
        mesh.Quarters(new(side * 4.55f, 3.9f, -1.25f), 0.95f);
        mesh.Paint(Yellow).Rod(new(side * 2, -7, 0.2f), new(side * 2.2f, -13, 0.3f), 1.6f, 10, 1.35f);
        mesh.Rod(new(side * 2.2f, -14, 0.3f), new(side * 2.3f, -19, 0.3f), 1.35f, 10, 1.05f);
        mesh.Paint(Palette.Dark).Blob(new(side * 2.2f, -13.5f, 0.1f), 1.25f, 0, 2);
        mesh.Quarters(new(side * 2.2f, -13.5f, -1.2f), 0.75f);
        mesh.Paint(Palette.RailRed).Box(new(side * 2.5f, -20.2f, -0.2f), new(2.2f, 2.6f, 2.4f), 0.6f);
    }

    /// <summary>The head alone, with sockets for moving eyes.</summary>
    public static Mesh Head => ContentStore.Shared("mesh dummy head", static () =>
    {
        var mesh = new MeshBuilder(712) { Variation = 0.02f };
        mesh.Paint(Palette.Dark).Rod(new(0, -4, 1.4f), new(0, -8, 1.4f), 1.9f, 14);
        for (var i = 0; i < 4; i++)
            mesh.Paint(Palette.Steel).Rod(new(0, -5 - i * 0.75f, 1.4f), new(0, -5.3f - i * 0.75f, 1.4f), 2.1f, 14);
        mesh.Paint(Yellow)
            .Plate(
                [new(5.2f, -7.7f), new(7.4f, -9.2f), new(7.6f, -13), new(-7.6f, -13), new(-7.4f, -9.2f), new(-5.2f, -7.7f)],
                3,
                0.9f
            );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Quarters(new(side * 5, -9.9f, -1.6f), 1);
        AddFeatures(mesh);
        return mesh.Build("dummy head");
    });

    /// <summary>Adds the parts of the face that don't move.</summary>
    private static void AddFeatures(MeshBuilder mesh)
    {
        mesh.Paint(Yellow).Blob(default, HeadSize, 0, 3);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.Steel).Rod(new(side * 4.1f, 0.2f, 0.3f), new(side * 4.75f, 0.2f, 0.3f), 0.85f, 12);
            mesh.Paint(Palette.Dark).Rod(new(side * 4.7f, 0.2f, 0.3f), new(side * 4.9f, 0.2f, 0.3f), 0.5f, 6);
            // A dark disc of radius 1.22 behind a white one of 1.1 leaves a rim of 0.12 around the
            // eye.
            mesh.Disc(Palette.Dark, OnHead(side * EyeX, EyeY) - new Vector3(0, 0, 0.2f), 1.22f, 0.9f);
            mesh.Disc(Palette.White, OnHead(side * EyeX, EyeY) - new Vector3(0, 0, 0.28f), 1.1f, 0.9f);
            mesh.Paint(Palette.Dark).Beam(OnHead(side * 0.85f, 3.05f), OnHead(side * 2.5f, 2.45f), 0.34f, 0.4f, 0.08f);
        }
        mesh.Paint(Shade).Blob(OnHead(0, -0.55f), new Vector3(0.62f, 0.75f, 0.6f), 0, 2);
        mesh.Quarters(OnHead(0, 3.6f) - new Vector3(0, 0, 0.22f), 0.62f);
    }

    /// <summary>Adds the head with eyes and mouth.</summary>
    public static void AddPortrait(MeshBuilder mesh)
    {
        AddFeatures(mesh);
        // Pupils already contains both eyes at plus and minus EyeX, so X is set to 0 and only
        // height and depth are taken from the head. The surface there is at z = -2.35 and the
        // whites are centred at -2.63. The extra 0.5 puts the pupils at -2.85, in front of them.
        mesh.Push().Move(OnHead(EyeX, EyeY) with { X = 0 } - new Vector3(0, 0, 0.5f)).Add(Pupils).Pop();
        mesh.Push().Move(OnHead(0, -2.35f) - new Vector3(0, 0, 0.25f)).Add(Pain).Pop();
    }

    /// <summary>
    /// Distance of each eye from the middle of the face. Head, Pupils and Eyelids share it, so they
    /// line up when moved with X = 0. EyeY is not part of the last two, which are modelled around y
    /// = 0.
    /// </summary>
    public const float EyeX = 1.62f;
    public const float EyeY = 1;

    /// <summary>A mouth with clenched teeth.</summary>
    public static Mesh Pain => ContentStore.Shared("mesh dummy pain", static () =>
    {
        var mesh = new MeshBuilder(715) { Variation = 0.01f };
        mesh.Card(Palette.Dark, default, new(3.1f, 1.15f), 0.5f, 0.5f);
        // Two rows of five teeth. They are 0.46 wide at steps of 0.52, which leaves dark gaps of
        // 0.06, and the same gap separates the rows.
        for (var i = -2; i <= 2; i++)
            foreach (var row in (ReadOnlySpan<float>)[-0.23f, 0.23f])
                mesh.Card(Palette.White, new(i * 0.52f, row, -0.07f), new(0.46f, 0.4f), 0.1f, 0.3f);
        return mesh.Build("dummy pain");
    });

    public static Mesh Smile => ContentStore.Shared("mesh dummy smile", static () =>
    {
        var mesh = new MeshBuilder(716) { Variation = 0.01f };
        mesh.Paint(Palette.Dark).Plate(HalfRound(1.75f, 1.45f), 0.5f);
        // The matching Pop is at the end of the next statement. Without it, the tongue's offset
        // would be added to that of the teeth.
        mesh.Push().Move(0, -0.12f, -0.06f);
        mesh.Paint(Palette.White).Plate([new(1.4f, 0), new(1.22f, -0.42f), new(-1.22f, -0.42f), new(-1.4f, 0)], 0.5f).Pop();
        mesh.Push().Move(0, -0.72f, -0.06f);
        mesh.Paint("FF5F6E").Plate(HalfRound(0.85f, 0.6f), 0.5f).Pop();
        return mesh.Build("dummy smile");

        static Vector2[] HalfRound(float wide, float deep)
        {
            // Thirteen points in steps of 15 degrees trace the lower half of an ellipse from
            // (wide, 0) through (0, -deep) to (-wide, 0). The edge that closes the outline is the
            // flat top of the mouth.
            var outline = new Vector2[13];
            for (var i = 0; i < outline.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / (outline.Length - 1));
                outline[i] = new Vector2(cos * wide, -sin * deep);
            }
            return outline;
        }
    });

    /// <summary>Place of the mouth on <see cref="Body"/>.</summary>
    public static readonly Vector3 BodyMouth = new(0, 8.25f, -2.3f);

    /// <summary>Returns the point on the front of the dummy's head that has the given x and y.</summary>
    public static Vector3 OnHead(float x, float y) =>
        new(x, y, -HeadSize.Z * MathF.Sqrt(Math.Max(0, 1 - x * x / (HeadSize.X * HeadSize.X) - y * y / (HeadSize.Y * HeadSize.Y))));

    /// <summary>
    /// Dividing by the squared half sizes gives the direction perpendicular to the ellipsoid, which
    /// differs from the direction away from the centre. The point must be relative to the head's
    /// centre and not zero. For example, (0, 0, -2.6) gives (0, 0, -1).
    /// </summary>
    public static Vector3 HeadNormal(Vector3 onHead) => Vector3.Normalize(onHead / (HeadSize * HeadSize));

    public static Mesh Pupils => ContentStore.Shared("mesh dummy pupils", static () =>
    {
        var mesh = new MeshBuilder(713) { Variation = 0 };
        for (var side = -1; side <= 1; side += 2)
        {
            mesh.Disc(Palette.Dark, new(side * EyeX, 0, 0), 0.5f, 0.06f);
            // The glint is shifted the same way in both eyes instead of being mirrored, as if both
            // reflected one lamp.
            mesh.Disc(Palette.White, new(side * EyeX - 0.17f, 0.18f, -0.04f), 0.15f, 0.06f);
        }
        return mesh.Build("dummy pupils");
    });

    public static Mesh Eyelids => ContentStore.Shared("mesh dummy eyelids", static () =>
    {
        var mesh = new MeshBuilder(714) { Variation = 0 };
        for (var side = -1; side <= 1; side += 2)
        {
            // A radius of 1.2 covers the white of the eye, 1.1, but stays within the dark rim of
            // 1.22.
            mesh.Disc(Shade, new(side * EyeX, 0, 0), 1.2f, 0.1f);
            mesh.Paint(Palette.Dark).Box(new(side * EyeX, -0.1f, -0.04f), new(1.9f, 0.16f, 0.08f));
        }
        return mesh.Build("dummy eyelids");
    });
}
