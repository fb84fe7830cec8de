namespace GameContent;

/// <summary>A frozen lake among snowy hills. The character is the puck, and the goal is a giant one.</summary>
internal sealed class IcePlace() : ThrowPlace("IceRink")
{
    private const float Larger = 2.1f;

    /// <summary>How far aside one can slide.</summary>
    private const float Reach = 8;

    /// <summary>From the middle to the boards.</summary>
    private const float Wide = 15;

    private const float ManWidth = 1.7f;
    private const float ManMass = 32;

    /// <summary>With each try that was lost they give way sooner: nobody stays before them for ever.</summary>
    private const float Softer = 0.5f;

    // Metres: where the trail of arrows leaves the middle, from bend to bend on each level, from arrow to arrow, and before the goal, to which it leads back.
    private const float Straight = 8, ArrowPitch = 4.5f, TrailEnd = 9;
    private static readonly float[] Bends = [21, 18, 16];

    /// <summary>Metres to each side of the middle.</summary>
    private const float TrailAside = 5.8f;

    /// <summary>Of the way to the next arrow, what each gives: who stays on the trail hardly gets slower.</summary>
    private const float Push = 0.95f;

    /// <summary>Shares of the way to the goal, and whether they skate to and fro.</summary>
    private static readonly (float Way, bool Skates)[] Rows = [(0.78f, false), (0.56f, false), (0.9f, true)];

    // Metres: to where the first run waits for who does not steer, how far ahead of him, and beside the arrows.
    private const float Taught = 32, Ahead = 7, Beside = 2.6f;

    private static readonly Color Snow = Color.Hex("F3F7FC");
    private static readonly Color SnowShade = Color.Hex("D5E2F0");

    public override (float Distance, Daylight Light)[] Levels => [(70, Daylight.Morning), (92, Daylight.Dusk), (116, Daylight.Floodlight)];

    /// <summary>He stands on the ice, and slides from the first moment on.</summary>
    public override float Top => 0;

    protected override float Weakest => 0.42f;

    protected override float UpgradesPerLevel => 8;

    protected override int EnoughPractice => 4 + 2 * LevelSelectController.CurrentLevelIndex;

    /// <summary>Enough to come through snowmen, too.</summary>
    protected override Vector3 SpeedTo(float distance, float height, float rise) => new(0, 0, SlideArrows.SpeedOver(1.7f * distance));

    protected override Mesh Stand => ThrowStands.Puck;

    /// <summary>It is as large as he is, and would hide his way from the eye behind him.</summary>
    protected override bool StandDrops => true;

    protected override float DropPace => 3;

    protected override PlacePicture Islet =>
        new(IceThings.Ice, Snow, (Plants.Pine(0), new(-0.1f, 0, 0.6f), 0.09f), (IceThings.Snowman(0), new(0.15f, 0, -0.55f), 0.14f), (Plants.Pine(1), new(0.35f, 0, 0.62f), 0.08f)) { Target = (GoalNet.Look(Palette.CarRed), 0.06f) };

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
        AddTrail(s, scenery, distance);
        AddRows(s, scenery, distance);
        Swerve.Put(s, Reach, aim: "steer_to_arrows");
        SwerveWake.Put(s, scenery, DebrisLooks.CarvedIce, new Vector2(1, -0.5f), rise: 0.7f);
        s.Object("Frost", scenery).Add<Frost>();
        s.Object("TrailView", scenery).Add<TrailView>().distance = distance;
        SlideCoach.Put();
    }

    /// <summary>Metres to the right of the middle, from bend to bend.</summary>
    public static float TrailAt(float z, float distance)
    {
        var bend = Maths.Clamp(1.7f * MathF.Sin((z - Straight) / Bends[LevelSelectController.CurrentLevelIndex] * MathF.PI), -1, 1);
        return TrailAside * bend * Maths.Clamp01((z - Straight) / 4) * Maths.Clamp01((distance - TrailEnd - z) / 9);
    }

    /// <summary>A painted way that winds to the goal, with an arrow at each few metres.</summary>
    private static void AddTrail(SceneBuilder s, SceneObject scenery, float distance)
    {
        var line = new Vector3[(int)distance];
        for (var z = 0; z < line.Length; z++)
            line[z] = new(TrailAt(z + 4, distance), 0, z + 4);
        var trail = s.Put("Trail", s.Shared($"mesh ice trail {distance}", () => SlideArrows.Trail(line)), Paints.Matte, scenery).WithoutShadow();
        var (arrows, rush) = (0, SlideArrows.Rush(s, trail));
        for (var z = 9f; z < distance - TrailEnd; z += ArrowPitch)
        {
            var way = new Vector2(TrailAt(z + 1, distance) - TrailAt(z - 1, distance), 2);
            SlideArrows.Put(s, trail, new Vector3(TrailAt(z, distance), 0, z), MathF.Atan2(way.X, way.Y) * Maths.ToDegrees, ArrowPitch * Push, pays: ++arrows % 4 == 0, rush);
        }
        SlowLesson.AddTo(trail, isNow: () => LeavesTrail(distance), isDone: static () => RearWheelDrive.WorldPos.Z > Taught);
    }

    /// <summary>The finger leads him past the next arrow.</summary>
    private static bool LeavesTrail(float distance) =>
        Swerve.IsNow && RagdollController.Ins?.ragdollMainRigid is { } body
            && Math.Abs(TrailAt(body.Position.Z + Ahead, distance) - Swerve.Ins!.AsideIn(Ahead / body.Velocity.Z, body)) > Beside;

    /// <summary>Snowmen from side to side, with a gap that the trail leads through: who runs into them pays for it with his speed. One more row from level to level, and the last one skates.</summary>
    private static void AddRows(SceneBuilder s, SceneObject scenery, float distance)
    {
        var pins = s.Object("Pins", scenery);
        pins.Add<ClearView>();
        for (var i = 0; i <= Math.Min(LevelSelectController.CurrentLevelIndex, Rows.Length - 1); i++)
        {
            var (way, skates) = Rows[i];
            var gap = TrailAt(distance * way, distance);
            var row = s.Object("Row", pins, new Vector3(gap, 0, distance * way));
            for (var place = -9; place <= 9; place++)
            {
                var x = place * ManWidth;
                if (Math.Abs(place) < 3 || Math.Abs(gap + x) > Reach + 3)
                    continue;
                var man = s.Put("Snowman", IceThings.Snowman((place + 9) % 3), Paints.Matte, row, new Vector3(x, 0, 0), new Vector3(0, 170 + place * 7 % 20, 0));
                man.AddSolid(new Vector3(0, 1.1f, 0), new Vector3(1.2f, 2.2f, 1.2f));
                man.AddBody(ManMass / (1 + Softer * GameContent.Levels.LostTries));
                var prop = man.Add<KinematicRigid>();
                (prop.pointsToAdd, prop.playSoundClips) = (new PointsRange(25, 35), [ClipType.bush1]);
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
        goal.Transform.LocalScale = new Vector3(Larger * size);
        GoalNet.Put(s, goal, Palette.CarRed);
        // Behind it: whoever slides well scores, too.
        s.Put("Boards", IceThings.Boards(8), Paints.Gloss, goal, new Vector3(0, 0, 4.4f)).Add<BoxCollider>().Size = new Vector3(16, 2.4f, 0.8f);
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) => Striker.Put(s, back, StrikerArt.Stick);
}
