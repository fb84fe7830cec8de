namespace GameContent;

/// <summary>The balls and fruit that players can choose from.</summary>
internal static class Balls
{
    public const float Radius = 0.36f;

    /// <summary>The balls of the edition in the stadium, from weak to strong.</summary>
    public static readonly int[] OfStadium = [0, 1, 2];

    /// <summary>The balls of the edition on the beach, from weak to strong.</summary>
    public static readonly int[] OfBeach = [3, 4, 5];

    private static readonly (string Name, float Bounce, Color Skin, Action<MeshBuilder> Marks)[] All =
    [
        ("Football", 0.6f, Palette.White, AddPatches),
        ("Basketball", 0.78f, Palette.ConeOrange, static mesh => AddRings(mesh, 2, 0.014f, Palette.Dark)),
        ("Melon", 0.35f, Color.Hex("3FB55F"), static mesh => AddRings(mesh, 4, 0.035f, Color.Hex("1E7A40"))),
        ("BeachBall", 0.8f, Palette.White, AddSegments),
        ("Coconut", 0.45f, Palette.Wood, static mesh => AddRings(mesh, 5, 0.02f, Color.Hex("6B4229"))),
        ("Pineapple", 0.35f, Palette.GoldDark, AddLeaves),
    ];

    public static string NameOf(int kind) => All[kind].Name;

    public static Sprite Icon(int kind) => Portrait.Of("ball " + All[kind].Name, new Vector3(-18, 24, 0), mesh => Paint(mesh, kind));

    public static Mesh MeshOf(int kind) => ContentStore.Shared($"mesh ball {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(852 + kind)) { Variation = 0 };
        Paint(mesh, kind);
        return mesh.Build("ball");
    });

    /// <param name="kinds">The kinds of ball to choose from, one for each button.</param>
    /// <param name="rollingDrag">Angular drag of the balls. With more drag, rolling balls stop sooner.</param>
    public static BallSelection Build(SceneBuilder s, SceneObject kicker, int[] kinds, Vector3 at, float rollingDrag)
    {
        var holder = s.Object("Balls", kicker, at + new Vector3(0, Radius, 0));
        var choice = holder.Add<BallSelection>();
        for (var i = 0; i < kinds.Length; i++)
            choice.balls.Add(Add(s, holder, i, kinds[i], rollingDrag));
        return choice;
    }

    private static BallController Add(SceneBuilder s, SceneObject holder, int index, int kind, float rollingDrag)
    {
        var made = s.Put(All[kind].Name, MeshOf(kind), Paints.Gloss, holder);
        made.Layer = DriverSeat.CharacterLayer;
        var shape = made.Add<SphereCollider>();
        shape.Radius = Radius;
        shape.Material = Skin(kind);
        var body = made.Add<Body>();
        body.Mass = 8;
        body.Drag = 0.04f;
        body.AngularDrag = rollingDrag;
        body.Interpolation = Interpolation.Interpolate;
        var ball = made.Add<BallController>();
        ball.ballID = index;
        ball.collLayerMask = Layers.Mask("Default");
        ball.waitUpdateTillBallJumped = true;
        ball.changeStartPositionCameraOffset = true;
        ball.startPositionCameraOffset = new Vector3(0.3f, 1, -4.5f);
        ball.changeCameraOffsetOnJump = true;
        ball.cameraOffsetOnJump = new Vector3(0.15f, 1, -2.75f);
        ball.addStartAngularVelocity = true;
        ball.startMaxAngularMgn = 14;
        ball.kickAudio = Sound(s, made, "Kick", kind == 2 ? ClipType.universalHit2 : ClipType.universalHit1);
        ball.bounceAudio = Sound(s, made, "Bounce", kind == 2 ? ClipType.bush1 : ClipType.bounceCartoon);
        BallFire.AddTo(s, made);
        if (kind == 2)
            AddSlices(s, ball);
        return ball;
    }

    private static AudioClipPlayer Sound(SceneBuilder s, SceneObject ball, string name, ClipType clip)
    {
        var player = s.Object(name, ball).Add<AudioClipPlayer>();
        player.audioClips = [new AudioEntity { clip = GameSounds.Clip(clip) }];
        return player;
    }

    private static PhysicsMaterial Skin(int kind) =>
        ContentStore.Shared(
            $"ball skin {kind}",
            () => DataAsset.Create<PhysicsMaterial>(m => (m.Friction, m.Bounciness) = (0.6f, All[kind].Bounce))
        );

    /// <summary>Adds slices into which a melon breaks when it comes to rest.</summary>
    private static void AddSlices(SceneBuilder s, BallController ball)
    {
        ball.useShattered = true;
        for (var i = 0; i < 6; i++)
        {
            var slice = s.Put("Slice", s.Shared("mesh melon slice", Slice), Paints.Gloss, ball.Object, default, new Vector3(0, i * 60, 0));
            slice.Add<BoxCollider>().Size = new Vector3(0.3f);
            var body = slice.Add<Body>();
            body.Mass = 1;
            slice.SetActive(false);
            ball.shatteredVersion.Add(body);
        }
    }

    private static Mesh Slice() =>
        new MeshBuilder(851) { Variation = 0.03f }
            .Paint("2F9E5B")
            .Box(new(0, 0, 0.3f), new(0.34f, 0.5f, 0.06f), 0.03f)
            .Paint(Palette.White)
            .Box(new(0, 0, 0.25f), new(0.3f, 0.46f, 0.05f))
            .Paint("F2405A")
            .Box(new(0, 0, 0.14f), new(0.24f, 0.4f, 0.2f), 0.05f)
            .Build("melon slice");

    private static void Paint(MeshBuilder mesh, int kind)
    {
        mesh.Paint(All[kind].Skin).Blob(default, Radius, 0, 3);
        All[kind].Marks(mesh);
    }

    /// <summary>Adds the dark patches of a football, one at each corner of an icosahedron.</summary>
    private static void AddPatches(MeshBuilder mesh)
    {
        const float golden = 1.618f;
        mesh.Paint(Palette.Dark);
        foreach (var a in (ReadOnlySpan<int>)[-1, 1])
            foreach (var b in (ReadOnlySpan<float>)[-golden, golden])
                foreach (var at in (ReadOnlySpan<Vector3>)[new(0, a, b), new(a, b, 0), new(b, 0, a)])
                    mesh.Blob(Vector3.Normalize(at) * Radius * 0.8f, Radius * 0.3f, 0, 2);
    }

    private static void AddRings(MeshBuilder mesh, int count, float width, Color color)
    {
        mesh.Paint(color);
        for (var i = 0; i < count; i++)
            Ring(mesh, i * 180f / count, width);
    }

    /// <summary>Paints a beach ball: three coloured segments with white between them.</summary>
    private static void AddSegments(MeshBuilder mesh)
    {
        const int around = 18;
        const int high = 10;
        Color[] colors = [Palette.RailRed, Palette.Yellow, Palette.SteelBlue];
        for (var i = 0; i < around; i++)
        {
            if (i / 3 % 2 == 1)
                continue;
            mesh.Paint(colors[i / 6]);
            for (var j = 0; j < high; j++)
                mesh.Quad(On(i, j), On(i + 1, j), On(i + 1, j + 1), On(i, j + 1));
        }
        mesh.Paint(Palette.White).Blob(new(0, Radius * 0.93f, 0), Radius * 0.2f, 0);

        static Vector3 On(int i, int j)
        {
            var ((sin, cos), (up, wide)) = (MathF.SinCos(i * MathF.Tau / around), MathF.SinCos((j / (float)high - 0.5f) * MathF.PI));
            return new Vector3(sin * wide, up, cos * wide) * (Radius * 1.045f);
        }
    }

    private static void AddLeaves(MeshBuilder mesh)
    {
        AddRings(mesh, 5, 0.016f, Palette.Wood);
        mesh.Paint(Palette.Green);
        for (var i = 0; i < 7; i++)
            mesh.Push().Move(0, Radius * 0.8f, 0).Turn(0, i * 51, 0).Turn(i == 0 ? 0 : 34, 0, 0).Cone(default, 0.08f, 0.36f, 5).Pop();
    }

    private static void Ring(MeshBuilder mesh, float turn, float width)
    {
        const int pieces = 20;
        mesh.Push().Turn(0, turn, 0);
        for (var i = 0; i < pieces; i++)
            mesh.Rod(On(i), On(i + 1), width, 5);
        mesh.Pop();

        static Vector3 On(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / pieces);
            return new Vector3(0, cos, sin) * (Radius * 0.995f);
        }
    }
}
