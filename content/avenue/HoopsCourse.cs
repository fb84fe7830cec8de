namespace GameContent;

/// <summary>
/// The bonus level: coins on the slope and in the air, and a caterpillar of hoops to drive through. The last hoop that the vehicle
/// passes sets the multiplier.
/// </summary>
internal sealed class HoopsCourse() : StreetCourse("Hoops")
{
    private const int Segments = 5;
    private const float SegmentSpacing = 27;
    private const float FirstSegment = 170;

    /// <summary>Where the caterpillar swallows the vehicle.</summary>
    public const float MouthZ = FirstSegment + Segments * SegmentSpacing;

    protected override float CourseEnd => TownEnd;

    public override Daylight Light => Daylight.Dusk;

    protected override GroundCover Paving => Plaza.Fair;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        var line = Line.Points();
        for (var i = 16; i < line.Length - 6; i += 24)
            AddCoin(s, scenery, line[i] + new Vector3(MathF.Sin(i * 0.12f) * (Reach - 0.6f), 1.4f, 0), 1.7f);
        for (var z = 30f; z < 150; z += 45)
            AddCoin(s, scenery, new Vector3(0, 10 + 9 * MathF.Sin(z / 155 * MathF.PI), z), 5);
        AddCaterpillar(s, scenery);
        if (CameraMove.Instance?.Get<Closeups>() is { } closeups)
            closeups.staysBehind = true;
    }

    private static Material Faded =>
        ContentStore.Shared(
            "faded coin",
            static () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Colors = SurfaceColor.Material,
                    Color = Palette.Gold.WithAlpha(0.3f),
                    Blend = SurfaceBlend.Fade,
                }.Make("faded coin")
        );

    /// <summary>Adds a coin. There are only a few, and each is worth more than the previous one.</summary>
    private static void AddCoin(SceneBuilder s, SceneObject scenery, Vector3 at, float reach)
    {
        var coin = s.Put(
            "Coin",
            s.Shared("mesh bonus coin", static () => new MeshBuilder().Scale(1.8f).Add(Things.Coin).Build("bonus coin")),
            Paints.Gold,
            scenery,
            at
        );
        var ball = coin.Add<SphereCollider>();
        ball.Radius = reach;
        ball.IsTrigger = true;
        coin.Add<BonusLevelCoin>().getCoinMaterial = Faded;
    }

    private static void AddCaterpillar(SceneBuilder s, SceneObject scenery)
    {
        var body = s.Object("Caterpillar", scenery, new Vector3(0, 0, FirstSegment));
        var moves = new AnimationClip("Anim", ClipWrap.Loop);
        for (var i = 0; i < Segments; i++)
        {
            var place = new Vector3(0, 0, i * SegmentSpacing);
            var name = $"Segment{i}";
            var hoop = s.Put(name, Hoop(i % 3), Paints.Matte, body, place);
            moves.Move(
                name,
                (0, place + WaveHeight(i)),
                (0.5f, place + WaveHeight(i + 2)),
                (1, place + WaveHeight(i + 4)),
                (1.5f, place + WaveHeight(i + 6)),
                (2, place + WaveHeight(i))
            );
            hoop.AddZone(new Vector3(0, 8, 0), new Vector3(34, 20, 1.5f));
            hoop.Add<BonusCaterpillarTrigger>().multiplier = i + 1;
            var text = s.Object("Times", hoop, new Vector3(0, 13.6f, -1.9f)).Add<TextMesh>();
            text.Font = GameFonts.Screen;
            text.FontSize = 72;
            text.CharacterSize = 0.5f;
            text.Anchor = Alignment.MiddleCenter;
            text.Text = $"x{i + 1}";
        }
        s.Put("Head", s.Shared("caterpillar head", Head), Paints.Matte, body, new Vector3(0, 0, Segments * SegmentSpacing + 4));
        body.AddZone(new Vector3(0, 8, Segments * SegmentSpacing), new Vector3(40, 24, 4));
        body.Add<ClipPlayer>().AddClip(moves);
        body.Add<BonusCaterpillarController>();
    }

    /// <summary>Raises the segments in turn, so that a wave runs through the caterpillar.</summary>
    private static Vector3 WaveHeight(int step) => new(0, step % 8 is 2 or 3 ? 1.2f : step % 8 is 1 or 4 ? 0.6f : 0, 0);

    private static Mesh Hoop(int kind) => ContentStore.Shared($"mesh caterpillar hoop {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(86 + kind)) { Variation = 0.02f };
        var color = kind == 0 ? Palette.Green : kind == 1 ? Palette.Yellow : Palette.ConeOrange;
        for (var i = 0; i < 12; i++)
            mesh.Paint(i % 2 == 0 ? color : Color.Lerp(color, Palette.White, 0.35f)).Rod(On(i), On(i + 1), 1.5f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Dark).Box(new(side * 12.4f, 0.5f, 0), new(3.4f, 1, 4.4f), 0.4f);
        return mesh.Build("caterpillar hoop");

        static Vector3 On(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 12);
            return new Vector3(cos * 12.4f, sin * 13, 0);
        }
    });

    private static Mesh Head()
    {
        var mesh = new MeshBuilder(89) { Variation = 0.02f };
        mesh.Paint(Palette.Green).Blob(new Vector3(0, 9, 6), 12, 0.03f, 2);
        mesh.Paint(Palette.Dark).Blob(new Vector3(0, 4.6f, -4.4f), new Vector3(4.6f, 2, 2), 0, 2);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Palette.White).Blob(new Vector3(side * 4.4f, 12.5f, -3.6f), 2.7f, 0, 2);
            mesh.Paint(Palette.Dark).Blob(new Vector3(side * 4.1f, 12.3f, -5.7f), 1.2f, 0, 2);
            mesh.Paint(Palette.Wood)
                .Rod(new(side * 4, 19, 4), new(side * 7, 25, 2), 0.4f, 6)
                .Paint(Palette.Pink)
                .Blob(new Vector3(side * 7, 25.6f, 2), 1.3f, 0, 2);
        }
        return mesh.Build("caterpillar head");
    }
}
