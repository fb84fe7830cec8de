namespace GameContent;

/// <summary>A frozen lake among snowy hills. The character is the puck, and the goal is a giant one.</summary>
internal sealed class IcePlace() : ThrowPlace("IceRink")
{
    private const float Larger = 2.1f;

    /// <summary>How far aside one can slide.</summary>
    private const float Reach = 8;

    private const float ManWidth = 1.7f;
    private const float ManMass = 32;

    /// <summary>The first arrows lie on free ice: their share of the way to the goal, and where. The first gap is on the other side.</summary>
    private static readonly (float Way, float Aside) Arrows = (0.34f, 4.5f);

    /// <summary>The share of the way to the goal over which arrows send somebody: one alone is not enough.</summary>
    private const float Push = 0.75f;

    /// <summary>Shares of the way to the goal, and where the gap is.</summary>
    private static readonly (float Way, float Gap, bool Skates)[] Rows = [(0.74f, -5, false), (0.52f, 5, false), (0.86f, 4, true)];

    private static readonly Color Ice = Color.Hex("8CCBEF");
    private static readonly Color IceLight = Color.Hex("A9DCF6");
    private static readonly Color Snow = Color.Hex("F3F7FC");
    private static readonly Color SnowShade = Color.Hex("D5E2F0");

    private static readonly (Color Ground, Color Shape)[] Sponsors = [(Palette.SteelBlue, Palette.White), (Palette.White, Palette.CarRed), (Palette.Yellow, Palette.Dark), (Palette.CarRed, Palette.White)];
    private static readonly Color[] Scarves = [Palette.CarRed, Palette.SteelBlue, Palette.Green];

    public override (float Distance, Daylight Light)[] Levels => [(70, Daylight.Morning), (92, Daylight.Dusk), (116, Daylight.Floodlight)];

    /// <summary>He stands on the ice, and slides from the first moment on.</summary>
    public override float Top => 0;

    protected override float Weakest => 0.44f;

    /// <summary>Enough to come through snowmen, too.</summary>
    protected override Vector3 SpeedTo(float distance, float height, float rise) => new(0, 0, SlideOver(1.7f * distance));

    /// <summary>Metres a second that the ice takes on such a way.</summary>
    private static float SlideOver(float metres) => MathF.Sqrt(6.3f * metres);

    protected override PlacePicture Islet =>
        new(Ice, Snow, (Plants.Pine(0), new(-0.1f, 0, 0.6f), 0.09f), (Snowman(0), new(0.15f, 0, -0.55f), 0.14f), (Plants.Pine(1), new(0.35f, 0, 0.62f), 0.08f)) { Target = (GoalNet.Look(Palette.CarRed), 0.06f) };

    protected override void Dress(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) => (Relief.Rough(x * 0.014f, z * 0.014f, 47) * 7 + 3) * Maths.Clamp01((Math.Abs(x) - 30) / 36),
            Paint = static at => Math.Abs(at.X) < 25 && at.Z is > -20 and < 190
                ? Relief.At(at.X * 0.06f, at.Z * 0.06f, 19) > 0.1f ? IceLight : Ice
                : Relief.At(at.X * 0.05f, at.Z * 0.05f, 20) > 0 ? Snow : SnowShade,
            Hills = static at => Relief.At(at.X * 0.02f, at.Z * 0.02f, 20) > 0 ? Snow : SnowShade,
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery);
        Dressing.Wood(s, Name, land, scenery, 380, 40);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100));
        s.Put("Lines", s.Shared($"mesh rink lines {distance}", () => Lines(distance)), Paints.Matte, scenery).WithoutShadow();
        for (var i = 0; i < 5; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Stands.Put(s, scenery, new Vector3(side * 27, 0, distance - 86 + i * (Stands.Length + 1)), side * 90, i);
        AddRows(s, scenery, distance);
        Swerve.Put(s, Reach);
    }

    /// <summary>Snowmen from side to side, with a gap that arrows lead to: who runs into them pays for it with his speed. One more row from level to level, and the last one skates.</summary>
    private static void AddRows(SceneBuilder s, SceneObject scenery, float distance)
    {
        var pins = s.Object("Pins", scenery);
        pins.Add<ClearView>();
        PutArrows(s, s.Object("Way", pins, new Vector3(Arrows.Aside, 0, distance * Arrows.Way)), distance);
        for (var i = 0; i <= Math.Min(LevelSelectController.CurrentLevelIndex, Rows.Length - 1); i++)
        {
            var (way, gap, skates) = Rows[i];
            var row = s.Object("Row", pins, new Vector3(gap, 0, distance * way));
            for (var place = -9; place <= 9; place++)
            {
                var x = place * ManWidth;
                if (Math.Abs(place) < 3 || Math.Abs(gap + x) > Reach + 3)
                    continue;
                var man = s.Put("Snowman", Snowman((place + 9) % 3), Paints.Matte, row, new Vector3(x, 0, 0), new Vector3(0, 170 + place * 7 % 20, 0));
                man.AddSolid(new Vector3(0, 1.1f, 0), new Vector3(1.2f, 2.2f, 1.2f));
                man.AddBody(ManMass);
                var prop = man.Add<KinematicRigid>();
                (prop.pointsToAdd, prop.playSoundClips) = (new PointsRange(25, 35), [ClipType.bush1]);
            }
            PutArrows(s, row, distance);
            if (!skates)
                continue;
            var skating = row.Add<ObstacleMove>();
            skating.endPosTrans = s.Object("Turn", pins, new Vector3(-gap, 0, distance * way)).Transform;
            skating.animationTime = 2.4f;
        }
    }

    /// <summary>Whoever slides onto them is sent on, and through a gap.</summary>
    private static void PutArrows(SceneBuilder s, SceneObject parent, float distance)
    {
        s.Put("Arrows", s.Shared("mesh ice arrows", ArrowsOnIce), Paints.Matte, parent).WithoutShadow();
        var place = s.Object("Push", parent, new Vector3(0, 0, -10));
        place.AddZone(new Vector3(0, 0.8f, 0), new Vector3(5, 1.6f, 5));
        var push = place.Add<TrampolineTrigger>();
        (push.ragdollVelocityAfterBounce, push.ragdollAngularVelocityMultiplierFactor, push.clipsOnTrigger) = (new Vector3(0, 1, SlideOver(Push * distance)), 1, [ClipType.boostStart]);
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(40, 40);
    }

    private static Mesh ArrowsOnIce()
    {
        var mesh = new MeshBuilder(954) { Variation = 0 }.Paint(Palette.ConeOrange);
        for (var i = 0; i < 6; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(side * 1.1f, 0.03f, i * 2.6f - 12), new(0, 0.03f, i * 2.6f - 11), 0.45f, 0.03f);
        return mesh.Build("ice arrows");
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        goal.Transform.LocalScale = new Vector3(Larger * size);
        GoalNet.Put(s, goal, Palette.CarRed);
        // Behind it: whoever slides well scores, too.
        s.Put("Boards", s.Shared("mesh rink boards", Boards), Paints.Gloss, goal, new Vector3(0, 0, 4.4f)).Add<BoxCollider>().Size = new Vector3(16, 2.4f, 0.8f);
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) => Striker.Put(s, back, StrikerArt.Stick);

    private static Mesh Lines(float goal)
    {
        var mesh = new MeshBuilder(951) { Variation = 0 };
        foreach (var (z, color) in (ReadOnlySpan<(float, Color)>)[(goal - 1, Palette.CarRed), (goal - 24, Palette.SteelBlue), (goal - 48, Palette.CarRed)])
            mesh.Paint(color).Box(new(0, 0.02f, z), new(48, 0.05f, 0.7f));
        for (var i = 0; i < 32; i++)
        {
            var ((sin, cos), (next, ahead)) = (MathF.SinCos(i * MathF.Tau / 32), MathF.SinCos((i + 1) * MathF.Tau / 32));
            foreach (var x in (ReadOnlySpan<float>)[-13, 13])
                mesh.Paint(Palette.CarRed).Beam(new(x + sin * 6, 0.02f, goal - 14 + cos * 6), new(x + next * 6, 0.02f, goal - 14 + ahead * 6), 0.3f, 0.05f);
        }
        return mesh.Build("rink lines");
    }

    /// <summary>As around a rink, with what pays for it painted on.</summary>
    private static Mesh Boards()
    {
        var mesh = new MeshBuilder(953) { Variation = 0.02f };
        mesh.Paint(Palette.Yellow).Box(new(0, 0.1f, 0), new(16, 0.2f, 0.5f)).Paint(Palette.CarRed).Box(new(0, 1.14f, 0), new(16, 0.12f, 0.5f), 0.03f);
        for (var i = 0; i < 8; i++)
        {
            var (x, (ground, shape)) = (i * 2 - 7f, Sponsors[i % Sponsors.Length]);
            mesh.Paint(ground).Box(new(x, 0.64f, 0), new(1.94f, 0.88f, 0.4f)).Paint(shape);
            foreach (var bar in (ReadOnlySpan<float>)[x - 0.5f, x, x + 0.5f])
                mesh.Face(new(x, 0.64f, 0), new(bar + 0.26f, 0.92f, -0.21f), new(bar + 0.06f, 0.92f, -0.21f), new(bar - 0.26f, 0.36f, -0.21f), new(bar - 0.06f, 0.36f, -0.21f));
        }
        return mesh.Build("rink boards");
    }

    private static Mesh Snowman(int kind) => ContentStore.Shared($"mesh snowman {kind}", () =>
    {
        var mesh = new MeshBuilder(952) { Variation = 0.01f };
        mesh.Paint(Palette.White).Blob(new(0, 0.6f, 0), 0.7f, 0.02f, 2).Blob(new(0, 1.45f, 0), 0.5f, 0.02f, 2).Blob(new(0, 2.1f, 0), 0.36f, 0.02f, 2);
        mesh.Paint(Palette.ConeOrange).Push().Move(0, 2.1f, 0.32f).Turn(90, 0, 0).Cone(default, 0.08f, 0.4f, 6).Pop();
        mesh.Paint(Palette.Dark).Cylinder(new(0, 2.36f, 0), 0.42f, 0.06f, 12).Cylinder(new(0, 2.42f, 0), 0.27f, 0.4f, 12);
        foreach (var x in (ReadOnlySpan<float>)[-0.13f, 0.13f])
            mesh.Blob(new(x, 2.2f, 0.32f), 0.05f, 0, 0);
        mesh.Paint(Scarves[kind]).Cylinder(new(0, 1.7f, 0), 0.42f, 0.2f, 12).Box(new(0.22f, 1.45f, 0.44f), new(0.2f, 0.6f, 0.08f));
        return mesh.Build($"snowman {kind}");
    });
}
