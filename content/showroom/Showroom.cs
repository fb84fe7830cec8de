namespace GameContent;

/// <summary>A still scene of the game that shows everything that can be drawn.</summary>
internal static class Showroom
{
    private static readonly RampLine Line = new() { Pad = 8, Length = 62, Drop = 22, Kicker = 24, KickerAngle = 12, Width = 7 };

    public static void Build(SceneBuilder s)
    {
        var lighting = s.Scene.Lighting;
        lighting.Sky = ContentStore.Shared("sky day", static () => new Material(Shaders.Sky));
        lighting.Fog = true;
        lighting.FogStart = 120;
        lighting.FogEnd = 1500;
        // Put the sun behind the camera, which looks back along the course.
        var sun = s.Object("Sun").Add<Light>().BecomeSun();
        sun.Transform.Rotation = Maths.LookRotation(new Vector3(0.55f, -0.8f, -0.42f));

        var camera = s.Object("Camera");
        camera.Tag = Camera.MainTag;
        camera.Add<Camera>().Far = 3000;
        camera.Add<ShowroomCamera>().views =
        [
            (new(-3.5f, 12.4f, 15), new(6.3f, 169, 0)),
            (new(1.9f, 4.2f, 30.5f), new(5, 158, 0)),
            (new(-24, 15, 18), new(9, 140, 0)),
        ];
        lighting.ShadowFocus = s.Object("Shadow focus", at: new(-2, 4, -8)).Transform;

        BuildLand(s);
        BuildRamp(s);
        BuildJump(s);
        BuildPlane(s);
        BuildPaddock(s);
        BuildConfetti(s);
    }

    private static void BuildJump(SceneBuilder s)
    {
        CarStage.Put(s, CarShapes.Rally, new(-0.9f, 9.6f, 5.6f), new(-6, -44, -7));
        var dust = s.Object("Dust", at: new(-0.4f, 6.3f, 0), euler: new(-25, 0, 0)).Add<ParticleSystem>();
        dust.Look = new ParticleLook
        {
            Life = (0.9f, 1.6f),
            Speed = (1, 3),
            Size = (1, 2),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 1.6f),
            ColorOverLife = new ColorGradient(
                (0, Color.White.WithAlpha(0)),
                (0.2f, Color.White.WithAlpha(0.35f)),
                (1, Color.White.WithAlpha(0))
            ),
            Drag = 1.2f,
            Gravity = -0.03f,
            Shape = ParticleShape.Box,
            Box = new(5, 0.3f, 1),
            Spin = (-40, 40),
        };
        dust.SharedMaterial = s.Shared("dust", static () => Surface.Soft("dust", SoftPictures.Puff));
        dust.StartColor = Color.Hex("FFF1DE");
        dust.Rate = 22;
        dust.PreWarm = true;
        var sparks = s.Object("Sparks", at: new(-1.8f, 9.1f, 6.6f), euler: new(-20, 150, 0)).Add<ParticleSystem>();
        sparks.Look = new ParticleLook
        {
            Life = (0.3f, 0.8f),
            Speed = (3, 8),
            Size = (0.05f, 0.1f),
            Gravity = 0.8f,
            Angle = 35,
            Stretch = 0.03f,
        };
        sparks.SharedMaterial = s.Shared("sparks", static () => Surface.Soft("sparks", SoftPictures.Bead, glow: true));
        sparks.StartColors = ColorGradient.Even(Color.Hex("FFD34A"), Color.Hex("FF8A1F"));
        sparks.Rate = 45;
    }

    private static void BuildPlane(SceneBuilder s)
    {
        var center = s.Object("Loop", at: new(-6, 26, -48));
        center.Add<Circling>();
        var plane = s.Put("Plane", SkyThings.Plane, Paints.Gloss, center, new(24, 0, 0), new(0, 180, -35));
        foreach (var x in new[] { -2.9f, 2.9f })
        {
            var trail = s.Object("Trail", plane, new(x, 0.3f, 0.2f)).Add<TrailRenderer>();
            trail.Life = 3.2f;
            trail.Width = 0.75f;
            trail.Spacing = 0.8f;
            trail.Colors = new ColorGradient(
                (0, Color.White.WithAlpha(0.85f)),
                (0.6f, Color.White.WithAlpha(0.5f)),
                (1, Color.White.WithAlpha(0))
            );
            trail.WidthAlong = Curve.Line(0, 0.35f, 1, 1);
        }
    }

    private static void BuildPaddock(SceneBuilder s)
    {
        var ground = s.Object("Paddock");
        CarStage.Put(s, CarShapes.Baron, Stand(6.2f, 18), new(0, 20, 0));
        CarStage.Put(s, CarShapes.Pixie, Stand(9.8f, 21.5f), new(0, 5, 0));
        var art = CarShapes.Rally.Art;
        var wreck = s.Object("Wreck", ground, Stand(2.4f, 20), new(0, 35, 0));
        var body = s.Object("Body", wreck).Add<SkinnedMeshRenderer>().Show(art.Body, Paints.Gloss, Paints.Glass);
        wreck.Add<Crushing>().body = body;
        foreach (var left in new[] { true, false })
            foreach (var front in new[] { true, false })
                s.Put("Wheel", art.Wheel, Paints.Matte, wreck, CarShapes.Rally.Wheel(left, front), new(0, left ? 180 : 0, 0));
        Color[] shirts = [Palette.Yellow, Palette.Cyan, Palette.Pink];
        for (var i = 0; i < 3; i++)
        {
            var figure = FigureArt.Put(s, "Fan", shirts[i], Stand(3.6f + i * 1.5f, 23.6f - i * 0.3f), new(0, -20 + i * 14, 0), ground);
            var cheering = figure.Object.Parent!.Add<Cheering>();
            cheering.hips = figure.Joints[0];
            cheering.leftArm = figure.Joints[3];
            cheering.rightArm = figure.Joints[5];
            cheering.beat = i * 2;
        }

        static Vector3 Stand(float x, float z) => new(x, Height(x, z), z);
    }

    private static float Height(float x, float z)
    {
        var lake = MathF.Exp(-((x - 24) * (x - 24) / 300 + (z + 24) * (z + 24) / 260));
        return Relief.Rough(x * 0.014f, z * 0.014f) * 5 * Maths.Clamp01((Math.Abs(x) - 12) / 40) - lake * 4;
    }

    private static Color Paint(Vector3 at) => at.Y < -1 ? Palette.Sand : Landscape.Meadow(at);

    private static void BuildLand(SceneBuilder s)
    {
        var land = new Landscape { Height = Height, Paint = Paint, From = new(-150, -300), To = new(150, 75) };
        var ground = s.Object("Ground");
        var pieces = s.Shared("showroom land", () => land.Pieces("showroom").ToArray());
        foreach (var piece in pieces)
            s.Put("Piece", piece, Paints.Matte, ground);
        s.Put("Ring", s.Shared("showroom ring", () => land.Ring("ring")), Paints.Matte, ground);
        s.Put("Water", s.Shared("showroom water", Water), Paints.Water, ground, new(24, -1.35f, -24));
        Dressing.Wood(s, "showroom", land, ground, 1100, 13, static (x, z) => Height(x, z) > -0.8f && z < -8);
        Dressing.Clouds(s, ground, new(0, 0, 0), 30);
        foreach (
            var (x, y, z, size) in (ReadOnlySpan<(float, float, float, float)>)
                [
                    (42, 34, -135, 0.75f),
                    (20, 92, -190, 1.1f),
                    (-8, 66, -170, 0.9f),
                    (86, 66, -190, 1),
                    (-66, 50, -180, 1),
                    (30, 52, -175, 0.7f),
                ]
        )
            s.Put("Cloud", SkyThings.Cloud((int)y % SkyThings.CloudKinds, near: true), Paints.Cloud, ground, new(x, y, z), default, size)
                .WithoutShadow();
        s.Put("House", Things.House(0), Paints.Matte, ground, new(22, Height(22, -62), -62), new(0, 200, 0));
        s.Put("Balloon", SkyThings.Balloon(0), Paints.Matte, null, new(17, 32, -44), default, 0.75f);
        s.Put("Balloon", SkyThings.Balloon(1), Paints.Matte, null, new(-12, 56, -112), default, 0.8f);
    }

    private static Mesh Water()
    {
        var mesh = new MeshBuilder(9) { Variation = 0.03f }.Paint(Palette.Water);
        for (var i = 0; i < 28; i++)
        {
            var a = Rim(i);
            var b = Rim(i + 1);
            mesh.Triangle(default, b / 2, a / 2).Quad(a / 2, b / 2, b, a);
        }
        return mesh.Build("water");

        static Vector3 Rim(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 28);
            return new Vector3(cos, Relief.At(i * 3.1f, 2) * 0.01f, sin) * 27;
        }
    }

    private static void BuildRamp(SceneBuilder s)
    {
        var ramp = new RampArt(Line, Height);
        ramp.PutBeside(s, s.Put("Deck", s.Shared("showroom deck", () => ramp.Deck("showroom")), Paints.Matte));
        s.Put("Legs", s.Shared("showroom legs", () => ramp.Legs("showroom")), Paints.Matte);
        s.Put("Gate", s.Shared("showroom gate", () => ramp.Gate("showroom")), Paints.Matte);
        for (var i = 0; i < 7; i++)
        {
            var t = i / 6f;
            var at = Vector3.Lerp(new(-0.6f, 8.6f, -3.5f), new(-0.2f, 14, -34), t) + new Vector3(0, MathF.Sin(t * MathF.PI) * 1.4f, 0);
            s.Put("Coin", Things.Coin, Paints.Gold, null, at, new(0, 169 - i * 14, 0), 1.35f);
        }
        foreach (
            var (x, z) in (ReadOnlySpan<(float, float)>)
                [(6, 3.5f), (4.6f, 6.5f), (-7.2f, 3.5f), (-7.6f, 6.4f), (-6.9f, -0.5f), (6.4f, -0.5f)]
        )
            s.Put("Cone", Things.Cone, Paints.Matte, null, new(x, Height(x, z), z), default, 1.5f);
        s.Put("Crate", Things.Crate, Paints.Matte, null, new(-7.5f, Height(-7.5f, 8.5f) + 0.6f, 8.5f), new(0, 20, 0), 1.2f);
    }

    private static void BuildConfetti(SceneBuilder s)
    {
        var confetti = s.Object("Confetti", at: new(-6, 13, -4)).Add<ParticleSystem>();
        confetti.Look = new ParticleLook
        {
            Life = (5, 8),
            Speed = 0.4f,
            Size = (0.14f, 0.26f),
            Gravity = 0.05f,
            Drag = 0.8f,
            Spin = (120, 400),
            Shape = ParticleShape.Box,
            Box = new(34, 14, 22),
            Tumbles = true,
            Aspect = 0.6f,
        };
        confetti.SharedMaterial = s.Shared("confetti paper", static () => new Material(Shaders.Soft) { Name = "confetti" });
        confetti.StartColors = ColorGradient.Even(
            Palette.Pink,
            Palette.Yellow,
            Palette.Green,
            Palette.Cyan,
            Color.Hex("9B5BE0"),
            Palette.RailRed
        );
        confetti.Capacity = 400;
        confetti.Rate = 55;
        confetti.PreWarm = true;
        confetti.Duration = 7;
    }
}
