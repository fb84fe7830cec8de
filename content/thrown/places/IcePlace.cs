namespace GameContent;

/// <summary>A frozen lake among snowy hills. The character is the puck, and the goal is a giant one.</summary>
internal sealed class IcePlace() : ThrowPlace("IceRink")
{
    private const float Larger = 2.1f;

    /// <summary>Metres from the line to where he is seen to break through the net, in a goal of the usual size.</summary>
    private const float InGoal = 1.2f;

    /// <summary>Metres below his back where the stick waits: its blade is at his feet.</summary>
    private const float LowStick = 0.6f;

    /// <summary>How far aside one can slide.</summary>
    private const float Reach = 8;

    /// <summary>From the middle to the boards.</summary>
    private const float Wide = 15;

    private const float ManWidth = 1.7f;
    private const float ManMass = 32;

    // Metres: to the first arrow, which the weakest hit leads to, from one to the next, and before the goal.
    private const float FirstArrow = 7;
    private const float ArrowPitch = 6;
    private const float TrailEnd = 9;

    /// <summary>Of the way to the next arrow, what each gives: who stays on the trail gets faster and faster.</summary>
    private const float Push = 1.2f;

    // Metres a second, without any upgrade and with so many of each: as fast on each level, so that one who has bought something
    // is faster everywhere.
    private const float Slowest = 11;
    private const float Fastest = 37;
    private const float Upgrades = 12;

    /// <summary>Shares of the way to the goal, and whether they skate to and fro.</summary>
    private static readonly (float Way, bool Skates)[] Rows = [(0.78f, false), (0.56f, false), (0.9f, true)];

    // Metres: to where the first run waits for who does not steer, how far ahead of him, and beside the arrows.
    private const float Taught = 32;
    private const float Ahead = 7;
    private const float Beside = 2.6f;

    // Metres: to the first snowmen beside the trail, from pair to pair, and from the trail's middle to them; and their size.
    private const float FirstLine = 16;
    private const float LinePitch = 9;
    private const float BesideTrail = 3.1f;
    private const float LineSize = 0.62f;

    private static readonly Color Snow = Color.Hex("F3F7FC");
    private static readonly Color SnowShade = Color.Hex("D5E2F0");

    public override (float Distance, Daylight Light)[] Levels => [(70, Daylight.Morning), (92, Daylight.Dusk), (116, Daylight.Floodlight)];

    /// <summary>He stands on the ice, and slides from the first moment on.</summary>
    public override float Top => 0;

    protected override float WeakestAt(int version) => Slowest / Fastest;

    protected override float FullStrengthAt(int version) => Upgrades;

    /// <summary>Enough to come through snowmen, too.</summary>
    protected override Vector3 SpeedTo(float distance, float height, float rise) => new(0, 0, Fastest);

    protected override Mesh Stand => ThrowStands.Puck;

    /// <summary>It is as large as he is, and would hide his way from the eye behind him.</summary>
    protected override bool StandDrops => true;

    protected override float DropPace => 3;

    protected override PlacePicture Islet =>
        new(
            IceThings.Ice,
            Snow,
            (Plants.Pine(0), new(-0.1f, 0, 0.6f), 0.09f),
            (IceThings.Snowman(0), new(0.15f, 0, -0.55f), 0.14f),
            (Plants.Pine(1), new(0.35f, 0, 0.62f), 0.08f)
        )
        {
            Target = (PaintedArt.Standing(PaintedArt.Keeper(false)), 0.15f),
        };

    protected override void Dress(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) => (Relief.Rough(x * 0.014f, z * 0.014f, 47) * 7 + 3) * Maths.Clamp01((Math.Abs(x) - 30) / 36),
            Paint = static at => Math.Abs(at.X) < 25 && at.Z is > -20 and < 190
                ? Relief.At(at.X * 0.06f, at.Z * 0.06f, 19) > 0.1f ? IceThings.IceLight : IceThings.Ice
                : Relief.At(at.X * 0.05f, at.Z * 0.05f, 20) > 0 ? Snow : SnowShade,
            Hills = static at => Relief.At(at.X * 0.02f, at.Z * 0.02f, 20) > 0 ? Snow : SnowShade,
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery);
        Dressing.Wood(s, Name, land, scenery, 380, 40);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100));
        Dressing.Balloons(
            s,
            scenery,
            (-19, 22, distance + 10, 1),
            (20, 26, distance + 16, 1.1f),
            (-36, 32, distance - 8, 1),
            (38, 30, distance - 4, 0.9f)
        );
        Cover(s, scenery, StuntGrounds.Rink, -10, distance + 10);
        s.Put("Lines", s.Shared($"mesh rink paint {distance}", () => IceThings.Paint(distance)), Paints.Matte, scenery).WithoutShadow();
        for (var i = 0; i < 6; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var z = distance + 6 - i * (Stands.Length + 1);
                s.Put("Side", IceThings.Boards(11), Paints.Gloss, scenery, new Vector3(side * Wide, 0, z), new Vector3(0, side * 90, 0));
                Stands.Put(s, scenery, new Vector3(side * (Wide + 2), 0, z), side * 90, i);
            }
        for (var i = -1; i <= 1; i++)
            Stands.Put(s, scenery, new Vector3(i * (Stands.Length + 1), 0, distance + 5.5f * Larger * SizeAt(distance)), 0, i + 1);
        var trail = new SlideTrail(distance - TrailEnd);
        AddTrail(s, scenery, distance, trail);
        AddRows(s, scenery, distance, trail);
        Swerve.Put(s, Reach, aim: "steer_to_arrows");
        SwerveWake.Put(s, scenery, DebrisLooks.CarvedSnow, new Vector2(1, -0.5f), rise: 0.7f);
        s.Object("Frost", scenery).Add<Frost>();
        s.Object("TrailView", scenery).Add<TrailView>().trail = trail;
        SlideCoach.Put();
    }

    /// <summary>A painted way that winds to the goal, with an arrow at each few metres.</summary>
    private static void AddTrail(SceneBuilder s, SceneObject scenery, float distance, SlideTrail trail)
    {
        var line = new Vector3[(int)distance];
        for (var z = 0; z < line.Length; z++)
            line[z] = new(trail.At(z + 4), 0, z + 4);
        var lane = s.Put(
                "Trail",
                s.Shared($"mesh ice trail {distance}", () => SlideArrows.Trail(line)),
                Paints.Matte,
                scenery
            )
            .WithoutShadow();
        var arrows = 0;
        var rush = SlideArrows.Rush(s, lane);
        for (var z = FirstArrow; z < distance - TrailEnd; z += ArrowPitch)
            SlideArrows.Put(s, lane, new Vector3(trail.At(z), 0, z), ArrowPitch * Push, pays: ++arrows % 3 == 0, rush);
        SlowLesson.AddTo(lane, isNow: () => Leaves(trail), isDone: static () => RearWheelDrive.WorldPos.Z > Taught);
    }

    /// <summary>The finger leads him past the next arrow.</summary>
    private static bool Leaves(SlideTrail trail) =>
        Swerve.IsNow && RagdollController.Ins?.ragdollMainRigid is { } body
            && Math.Abs(trail.At(body.Position.Z + Ahead) - Swerve.Ins!.AsideIn(Ahead / body.Velocity.Z, body)) > Beside;

    /// <summary>
    /// Snowmen from side to side, with a gap that the trail leads through: who runs into them pays for it with his speed. One
    /// more row from level to level, and the last one skates.
    /// </summary>
    private static void AddRows(SceneBuilder s, SceneObject scenery, float distance, SlideTrail trail)
    {
        var pins = s.Object("Pins", scenery);
        pins.Add<ClearView>();
        var snow = DebrisLooks.Snow(s.Object("Snow", pins), 40);
        var hat = TossedHat.Put(s, pins);
        // Small ones line the bends: they are only snow, and burst as he sweeps past.
        for (var z = FirstLine; z < distance * 0.9f; z += LinePitch)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var man = s.Object(
                    "Marker",
                    pins,
                    new Vector3(trail.At(z) + side * BesideTrail, 0, z),
                    new Vector3(0, 180 - side * 20, 0),
                    new Vector3(LineSize)
                );
                SnowBurst.AddTo(man, s.Put("Look", IceThings.Snowman((int)z % 3), Paints.Matte, man), snow, hat);
            }
        for (var i = 0; i <= Math.Min(LevelSelectController.CurrentLevelIndex, Rows.Length - 1); i++)
        {
            var (way, skates) = Rows[i];
            var gap = trail.At(distance * way);
            var row = s.Object("Row", pins, new Vector3(gap, 0, distance * way));
            for (var place = -9; place <= 9; place++)
            {
                var x = place * ManWidth;
                if (Math.Abs(place) < 3 || Math.Abs(gap + x) > Reach + 3)
                    continue;
                var man = s.Object("Snowman", row, new Vector3(x, 0, 0), new Vector3(0, 170 + place * 7 % 20, 0));
                var look = s.Put("Look", IceThings.Snowman((place + 9) % 3), Paints.Matte, man);
                man.AddSolid(new Vector3(0, 1.1f, 0), new Vector3(1.2f, 2.2f, 1.2f));
                man.AddBody(ManMass);
                var prop = man.Add<KinematicRigid>();
                prop.pointsToAdd = new PointsRange(25, 35);
                prop.playSoundClips = [ClipType.bush1];
                SnowBurst.AddTo(man, look, snow, hat);
            }
            if (!skates)
                continue;
            var skating = row.Add<ObstacleMove>();
            skating.endPosTrans = s.Object("Turn", pins, new Vector3(-gap, 0, distance * way)).Transform;
            skating.animationTime = 2.4f;
        }
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        var cage = s.Object("Cage", goal);
        cage.Transform.LocalScale = new Vector3(Larger * size);
        var target = GoalNet.Put(s, cage, null);
        GoalNet.AddCannons(s, goal, target);
        PaintedTarget.Paint(
            s,
            s.Object("Keeper", goal, new Vector3(0, 0, InGoal * Larger * size)),
            cage,
            size,
            PaintedArt.Keeper,
            target,
            IceThings.IceLight,
            Palette.CarRed,
            Color.White
        );
        // Behind it: whoever slides well scores, too.
        s.Put("Boards", IceThings.Boards(8), Paints.Gloss, cage, new Vector3(0, 0, 4.4f)).Add<BoxCollider>().Size = new Vector3(
            16,
            2.4f,
            0.8f
        );
        // The eye that looks back at a winner stands there.
        target.OnHitEvent.Bind(cage, static c => c.SetActive(false));
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) =>
        Striker.Put(s, back - LowStick * Vector3.UnitY, Striker.FromFront + 30, StrikerArt.Stick);
}
