namespace GameContent;

/// <summary>
/// Meshes of the objects that hit a character, such as a boot or a hammer. Each hangs down from the origin and hits with its lower
/// end.
/// </summary>
internal static class StrikerArt
{
    /// <summary>A football boot with a sock, as large as a man.</summary>
    public static Mesh Boot => ContentStore.Shared("mesh striker boot", static () =>
    {
        // Place the boot so that its toe hits the character.
        var mesh = new MeshBuilder(388) { Variation = 0.015f }.Move(0, -4.75f, -0.95f).Scale(1.1f);
        AddBoot(mesh);
        return mesh.Build("Boot");
    });

    /// <summary>Adds a boot with its sole at the origin and its toe toward +z.</summary>
    private static void AddBoot(MeshBuilder mesh)
    {
        const float ankle = 1;
        const float ring = 0.27f;
        mesh.Paint(Palette.White).Rod(new(0, ankle - 0.2f, 0), new(0, ankle + 5 * ring, 0), 0.46f, 14);
        foreach (var i in (ReadOnlySpan<int>)[1, 3])
            mesh.Paint(Palette.CarRed).Rod(new(0, ankle + i * ring, 0), new(0, ankle + (i + 1) * ring, 0), 0.48f, 14);
        mesh.Paint(Palette.CarRed).Rod(new(0, ankle + 5 * ring, 0), new(0, ankle + 5 * ring + 0.3f, 0), 0.58f, 14, 0.62f);
        AddShell(
            mesh.Paint(Palette.ConeOrange),
            0,
            (-0.66f, 0.26f, 0.2f, 0.75f),
            (-0.52f, 0.44f, 0.12f, 1.1f),
            (-0.1f, 0.5f, 0.12f, 1.22f),
            (0.3f, 0.5f, 0.12f, 1.1f),
            (0.62f, 0.52f, 0.12f, 0.84f),
            (1, 0.53f, 0.12f, 0.7f)
        );
        AddShell(
            mesh.Paint(Palette.Yellow),
            0,
            (0.98f, 0.54f, 0.12f, 0.72f),
            (1.26f, 0.5f, 0.13f, 0.64f),
            (1.46f, 0.36f, 0.17f, 0.5f),
            (1.54f, 0.16f, 0.24f, 0.38f)
        );
        AddShell(
            mesh.Paint(Palette.Dark),
            0,
            (-0.7f, 0.26f, 0, 0.2f),
            (-0.5f, 0.48f, 0, 0.2f),
            (0.2f, 0.5f, 0, 0.2f),
            (0.9f, 0.58f, 0, 0.2f),
            (1.35f, 0.48f, 0, 0.2f),
            (1.58f, 0.2f, 0.04f, 0.2f)
        );
        mesh.Paint(Palette.White);
        for (var i = 0; i < 3; i++)
            mesh.Push().Move(0, 1.08f - i * 0.13f, 0.38f + i * 0.17f).Turn(38, 0, 0).Box(default, new(0.62f, 0.08f, 0.1f), 0.03f).Pop();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Two stripes on each side of the boot.
            for (var i = 0; i < 2; i++)
                mesh.Push().Move(side * 0.5f, 0.56f, i * 0.3f - 0.05f).Turn(-24, 0, 0).Box(default, new(0.06f, 0.62f, 0.13f), 0.02f).Pop();
            foreach (var z in (ReadOnlySpan<float>)[-0.4f, 0.55f, 1.15f])
                mesh.Cylinder(new(side * 0.28f, -0.18f, z), 0.09f, 0.2f, 8, 0.13f);
        }
    }

    /// <summary>A rounded tube along z.</summary>
    /// <param name="rings">For each cross section its place, half its width, and its lower and upper edge.</param>
    private static void AddShell(MeshBuilder mesh, float offset, params ReadOnlySpan<(float Z, float Half, float Low, float High)> rings)
    {
        const int corners = 12;
        var sections = new Vector3[rings.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            var (z, half, low, high) = rings[i];
            sections[i] = new Vector3[corners];
            for (var j = 0; j < corners; j++)
            {
                var (sin, cos) = MathF.SinCos((j + 0.5f) * MathF.Tau / corners);
                sections[i][j] = new(offset + half * Rounded(cos), (low + high) / 2 + (high - low) / 2 * Rounded(sin), z);
            }
        }
        mesh.Loft(sections);

        // Makes the cross section of the boot rounder than a square, but squarer than a circle.
        static float Rounded(float share) => Math.Sign(share) * MathF.Pow(Math.Abs(share), 0.6f);
    }

    /// <summary>A mallet with a short handle.</summary>
    public static Mesh Hammer => ContentStore.Shared("mesh striker hammer", static () =>
    {
        var mesh = new MeshBuilder(390) { Variation = 0.015f }.Move(0, -4.1f, -0.7f);
        mesh.Paint(Palette.WoodLight)
            .Rod(new(0, 0.3f, 0), new(0, 2.1f, 0), 0.17f, 10)
            .Paint(Palette.CarRed)
            .Rod(new(0, 1.4f, 0), new(0, 2.1f, 0), 0.21f, 10)
            .Rod(new(0, 2.1f, 0), new(0, 2.25f, 0), 0.28f, 10);
        mesh.Turn(90, 0, 0).Paint(Palette.Yellow).Cylinder(new(0, -0.7f, 0), 0.62f, 1.4f, 18);
        foreach (var end in (ReadOnlySpan<float>)[-0.85f, 0.55f])
            mesh.Paint(Palette.CarRed).Cylinder(new(0, end, 0), 0.74f, 0.3f, 18);
        return mesh.Build("hammer");
    });

    /// <summary>A wrecking ball on a chain.</summary>
    public static Mesh Ball => ContentStore.Shared("mesh striker ball", static () =>
    {
        var mesh = new MeshBuilder(381) { Variation = 0.03f }.Paint(Palette.Steel);
        for (var i = 0; i < 8; i++)
            mesh.Push().Move(0, -0.2f - i * 0.42f, 0).Turn(0, i * 90, 0).Box(default, new(0.3f, 0.5f, 0.09f), 0.03f).Pop();
        mesh.Paint("3A3F52").Blob(new(0, -4.35f, 0), 0.92f, 0, 2);
        return mesh.Paint(Palette.Yellow).Cylinder(new(0, -4.5f, 0), 0.94f, 0.3f, 18).Build("Ball");
    });

    /// <summary>An ice hockey stick with tape around its blade. It is thick and short, to fit beside the character.</summary>
    public static Mesh Stick => ContentStore.Shared("mesh striker stick", static () =>
    {
        Vector3 top = new(-1.35f, -1.75f, 0);
        Vector3 heel = new(-0.4f, -4.3f, 0);
        Vector3 toe = new(1.15f, -4.45f, 0);
        var mesh = new MeshBuilder(383) { Variation = 0.015f };
        mesh.Paint(Palette.Yellow).Beam(top, heel, 0.4f, 0.34f, 0.05f).Beam(heel, toe, 0.85f, 0.34f, 0.1f);
        foreach (
            var (from, to, color) in (ReadOnlySpan<(float, float, Color)>)
                [(-0.01f, 0.2f, Palette.Dark), (0.45f, 0.56f, Palette.CarRed), (0.64f, 0.75f, Palette.CarRed)]
        )
            mesh.Paint(color).Beam(Vector3.Lerp(top, heel, from), Vector3.Lerp(top, heel, to), 0.45f, 0.39f, 0.03f);
        mesh.Paint(Palette.Dark);
        for (var i = 0; i < 3; i++)
            mesh.Beam(Vector3.Lerp(heel, toe, 0.3f + i * 0.24f), Vector3.Lerp(heel, toe, 0.42f + i * 0.24f), 0.9f, 0.4f, 0.02f);
        return mesh.Build("Stick");
    });

    /// <summary>
    /// A fish that hangs by its tail on a line. It is tilted to show its side, with its head toward the character.
    /// </summary>
    public static Mesh Fish => ContentStore.Shared("mesh striker fish", static () =>
    {
        var mesh = new MeshBuilder(384) { Variation = 0.03f };
        mesh.Paint(Palette.Wood).Move(-0.35f, 0, 0).Rod(new(-0.8f, 0.6f, 0), new(-0.8f, -3, 0), 0.05f, 5);
        mesh.Move(0, -4, 0).Turn(0, 0, 38).Scale(0.84f).Move(0, 3.4f, 0);
        AddFish(mesh);
        return mesh.Build("Fish");
    });

    /// <summary>Adds a fish with its head down.</summary>
    private static void AddFish(MeshBuilder mesh)
    {
        Color blue = Color.Hex("2F8FD0");
        Color fin = Palette.ConeOrange;
        mesh.Paint(blue).Blob(new(0, -3.6f, 0), new Vector3(0.82f, 1.45f, 0.42f), 0.01f, 2);
        mesh.Paint(Palette.White).Blob(new(-0.2f, -3.7f, 0), new Vector3(0.66f, 1.22f, 0.4f), 0, 2);
        // A forked tail, a fin on the back and one on the belly.
        mesh.Paint(fin);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push().Move(side * 0.12f, -2.25f, 0).Turn(0, 0, side * -36).Box(new(0, 0.5f, 0), new(0.42f, 1.15f, 0.16f), 0.07f).Pop();
        mesh.Push().Move(0.78f, -3.25f, 0).Turn(0, 0, 24).Box(default, new(0.45f, 1.1f, 0.13f), 0.06f).Pop();
        mesh.Push().Move(-0.8f, -3.3f, 0).Turn(0, 0, -30).Box(default, new(0.36f, 0.6f, 0.13f), 0.06f).Pop();
        mesh.Paint(Palette.CarRed).Blob(new(-0.08f, -4.98f, 0), new Vector3(0.3f, 0.2f, 0.3f), 0, 1);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.White)
                .Blob(new(0.16f, -4.4f, side * 0.3f), new Vector3(0.27f, 0.27f, 0.16f), 0, 2)
                .Paint(Palette.Dark)
                .Blob(new(0.14f, -4.46f, side * 0.43f), new Vector3(0.13f, 0.13f, 0.07f), 0, 1);
            mesh.Paint(fin).Push().Move(-0.1f, -3.6f, side * 0.42f).Turn(0, 0, -24).Box(default, new(0.3f, 0.6f, 0.1f), 0.05f).Pop();
        }
    }

    public static Mesh Anchor => ContentStore.Shared("mesh striker anchor", static () =>
    {
        var mesh = new MeshBuilder(385) { Variation = 0.02f };
        mesh.Paint(Palette.WoodLight).Rod(new(0, 0.3f, 0), new(0, -1.4f, 0), 0.1f, 6).Move(0, -1.35f, 0).Scale(0.72f);
        AddAnchor(mesh);
        return mesh.Build("Anchor");
    });

    private static void AddAnchor(MeshBuilder mesh)
    {
        mesh.Paint("3A3F52").Rod(new(0, 0.2f, 0), new(0, -4.7f, 0), 0.17f, 8).Rod(new(-0.9f, -1.6f, 0), new(0.9f, -1.6f, 0), 0.14f, 8);
        for (var i = 0; i < 10; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos((i - 5) * 0.27f), MathF.SinCos((i - 4) * 0.27f));
            mesh.Rod(new(sin * 1.5f, -3.2f - cos * 1.5f, 0), new(next * 1.5f, -3.2f - ahead * 1.5f, 0), 0.2f, 8);
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push().Move(side * 1.45f, -3.4f, 0).Cone(default, 0.4f, 0.8f, 6).Pop();
    }

    /// <summary>An open white glove, as for a high five.</summary>
    public static Mesh Hand => ContentStore.Shared("mesh striker hand", static () =>
    {
        var mesh = new MeshBuilder(386) { Variation = 0.01f }.Move(0, -3.7f, 0);
        AddHand(mesh);
        return mesh.Build("Hand");
    });

    /// <summary>
    /// A hand on an arm. The hand is below the elbow, because the mesh of every object that hits a character hangs down from its origin.
    /// </summary>
    public static Mesh Arm => ContentStore.Shared("mesh striker arm", static () =>
    {
        var mesh = new MeshBuilder(391) { Variation = 0.01f }.Turn(0, 0, 180);
        mesh.Paint(Palette.CarRed).Rod(new(0, -0.4f, 0), new(0, 2.3f, 0), 0.42f, 12, 0.36f);
        AddHand(mesh.Move(0, 3.9f, 0));
        return mesh.Build("Arm");
    });

    /// <summary>Makes the white glove glow a little, so that it doesn't look like stone in the shadows.</summary>
    private const float Glow = 0.5f;

    /// <summary>Adds a hand with its fingers up and its palm toward +z.</summary>
    private static void AddHand(MeshBuilder mesh)
    {
        mesh.Paint(Palette.White.WithAlpha(Glow)).Blob(new(0, -0.25f, 0), new Vector3(0.82f, 0.86f, 0.36f), 0, 2);
        for (var i = 0; i < 4; i++)
            AddFinger(mesh, new(i * 0.4f - 0.6f, 0.2f, 0), new(i * 0.56f - 0.84f, 1.25f - Math.Abs(i - 1.4f) * 0.16f, 0.04f), 0.25f);
        AddFinger(mesh, new(0.5f, -0.45f, 0.05f), new(1.25f, 0.18f, 0.16f), 0.27f);
        mesh.Paint(Palette.CarRed)
            .Cylinder(new(0, -1.7f, 0), 0.6f, 0.65f, 16, 0.5f)
            .Paint(Palette.Yellow)
            .Cylinder(new(0, -1.78f, 0), 0.68f, 0.24f, 16);
    }

    private static void AddFinger(MeshBuilder mesh, Vector3 root, Vector3 tip, float thick) =>
        mesh.Rod(root, tip, thick, 10).Blob(tip, thick, 0, 1);

    public static Mesh Pan => ContentStore.Shared("mesh striker pan", static () =>
    {
        var mesh = new MeshBuilder(387) { Variation = 0.01f };
        AddPan(mesh);
        return mesh.Build("Pan");
    });

    private static void AddPan(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Wood)
            .Rod(new(0, 0.2f, 0), new(0, -2.6f, 0), 0.2f, 8)
            .Paint("3A3F52")
            .Rod(new(0, -2.5f, 0), new(0, -3.2f, 0), 0.14f, 6);
        mesh.Push()
            .Move(0, -4.1f, -0.15f)
            .Turn(90, 0, 0)
            .Cylinder(default, 1.15f, 0.3f, 22)
            .Paint(Palette.Steel)
            .Cylinder(new(0, 0.3f, 0), 1, 0.03f, 22)
            .Pop();
    }

    public static Sprite FishIcon => Icon("fish", AddFish, 0);

    public static Sprite AnchorIcon => Icon("anchor", AddAnchor, 12);

    public static Sprite HandIcon => Portrait.Of("striker hand", new Vector3(0, 0, 14), AddHand);

    public static Sprite PanIcon => Icon("pan", AddPan, 40);

    private static Sprite Icon(string name, Action<MeshBuilder> build, float lean) =>
        Portrait.Of("striker " + name, new Vector3(0, 180, lean), build);

    public static Sprite BallIcon => Portrait.Of("striker ball", new Vector3(-10, 20, 0), static mesh =>
    {
        mesh.Paint("3A3F52").Blob(default, 0.7f, 0, 2).Paint(Palette.Yellow).Cylinder(new(0, -0.11f, 0), 0.715f, 0.22f, 20);
        mesh.Paint(Palette.Steel).Box(new(0, 0.85f, 0), new(0.26f, 0.4f, 0.1f), 0.04f).Box(new(0, 1.12f, 0), new(0.1f, 0.4f, 0.26f), 0.04f);
    });

    public static Sprite HammerIcon => Portrait.Of("range hammer", new Vector3(215, 90, 0), static mesh => Weapons.AddHammer(mesh));
}
