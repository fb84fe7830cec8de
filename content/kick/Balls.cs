namespace GameContent;

/// <summary>What can be kicked: the farther a ball flies, the less it likes to stay on the ground.</summary>
internal static class Balls
{
    private const float Radius = 0.36f;

    public static readonly (string Name, Func<Sprite> Picture)[] All =
    [
        ("Football", static () => Icon(0)),
        ("Basketball", static () => Icon(1)),
        ("Melon", static () => Icon(2)),
    ];

    private static Sprite Icon(int kind) => Portrait.Of("ball " + All[kind].Name, new Vector3(-18, 24, 0), mesh => Paint(mesh, kind));

    public static BallSelection Build(SceneBuilder s, SceneObject kicker, Vector3 at)
    {
        var holder = s.Object("Balls", kicker, at + new Vector3(0, Radius, 0));
        var choice = holder.Add<BallSelection>();
        for (var i = 0; i < All.Length; i++)
            choice.balls.Add(Add(s, holder, i));
        return choice;
    }

    private static BallController Add(SceneBuilder s, SceneObject holder, int kind)
    {
        var made = s.Put(All[kind].Name, s.Shared($"mesh ball {kind}", () => Mesh(kind)), Paints.Gloss, holder);
        made.Layer = DriverSeat.CharacterLayer;
        var shape = made.Add<SphereCollider>();
        (shape.Radius, shape.Material) = (Radius, Skin(kind));
        var body = made.Add<Body>();
        (body.Mass, body.Drag, body.AngularDrag, body.Interpolation) = (8, 0.42f, 0.3f, Interpolation.Interpolate);
        var ball = made.Add<BallController>();
        (ball.ballID, ball.collLayerMask, ball.waitUpdateTillBallJumped) = (kind, Layers.Mask("Default"), true);
        (ball.changeStartPositionCameraOffset, ball.startPositionCameraOffset) = (true, new Vector3(2.3f, 2.3f, -5.2f));
        (ball.changeCameraOffsetOnJump, ball.cameraOffsetOnJump) = (true, new Vector3(0, 3.2f, -7));
        (ball.addStartAngularVelocity, ball.startMaxAngularMgn) = (true, 14);
        ball.kickAudio = Sound(s, made, "Kick", kind == 2 ? ClipType.universalHit2 : ClipType.universalHit1);
        ball.bounceAudio = Sound(s, made, "Bounce", kind == 2 ? ClipType.bush1 : ClipType.bounceCartoon);
        var streak = s.Object("Streak", made).Add<TrailRenderer>();
        (streak.Life, streak.Width, streak.Spacing) = (0.35f, Radius * 1.5f, 0.4f);
        streak.SharedMaterial = VehicleMaterials.Spark;
        streak.Colors = new ColorGradient((0, Color.White.WithAlpha(0.55f)), (1, Color.White.WithAlpha(0)));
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

    private static PhysicsMaterial Skin(int kind) => ContentStore.Shared($"ball skin {kind}", () => DataAsset.Create<PhysicsMaterial>(m => (m.Friction, m.Bounciness) = (0.5f, kind == 1 ? 0.78f : kind == 0 ? 0.6f : 0.35f)));

    /// <summary>Where it comes to rest, it falls into them.</summary>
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

    private static Mesh Slice() => new MeshBuilder(851) { Variation = 0.03f }
        .Paint("2F9E5B").Box(new(0, 0, 0.3f), new(0.34f, 0.5f, 0.06f), 0.03f).Paint(Palette.White).Box(new(0, 0, 0.25f), new(0.3f, 0.46f, 0.05f)).Paint("F2405A").Box(new(0, 0, 0.14f), new(0.24f, 0.4f, 0.2f), 0.05f).Build("melon slice");

    private static Mesh Mesh(int kind)
    {
        var mesh = new MeshBuilder((ulong)(852 + kind)) { Variation = 0 };
        Paint(mesh, kind);
        return mesh.Build("ball");
    }

    private static void Paint(MeshBuilder mesh, int kind)
    {
        mesh.Paint(kind == 0 ? Palette.White : kind == 1 ? Palette.ConeOrange : Color.Hex("3FB55F")).Blob(default, Radius, 0, 3);
        mesh.Paint(kind == 2 ? Color.Hex("1E7A40") : Palette.Dark);
        if (kind == 0)
        {
            // A patch at each corner of an icosahedron.
            const float golden = 1.618f;
            foreach (var a in (ReadOnlySpan<int>)[-1, 1])
                foreach (var b in (ReadOnlySpan<float>)[-golden, golden])
                    foreach (var at in (ReadOnlySpan<Vector3>)[new(0, a, b), new(a, b, 0), new(b, 0, a)])
                        mesh.Blob(Vector3.Normalize(at) * Radius * 0.8f, Radius * 0.3f, 0, 2);
            return;
        }
        for (var i = 0; i < (kind == 1 ? 2 : 4); i++)
            Ring(mesh, i * (kind == 1 ? 90 : 45), kind == 1 ? 0.014f : 0.035f);
        if (kind == 1)
            mesh.Push().Turn(0, 0, 90).Paint(Palette.Dark).Pop();
    }

    private static void Ring(MeshBuilder mesh, float turn, float width)
    {
        const int sides = 20;
        mesh.Push().Turn(0, turn, 0);
        for (var i = 0; i < sides; i++)
            mesh.Rod(On(i), On(i + 1), width, 5);
        mesh.Pop();

        static Vector3 On(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            return new Vector3(0, sin, cos) * (Radius * 0.995f);
        }
    }
}
