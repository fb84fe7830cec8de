namespace GameContent;

/// <summary>A frozen lake among snowy hills. The character slides like a puck, into a giant goal.</summary>
internal sealed class IcePlace() : ThrowPlace("IceRink")
{
    private const float GoalScale = 2.1f;

    /// <summary>Distance from the goal line to the painted keeper, in a goal of the usual size, in metres.</summary>
    private const float KeeperDistance = 1.2f;

    /// <summary>
    /// The ice hockey stick hangs this much lower than other objects that hit a character, in metres, so that its blade hits him near his
    /// feet.
    /// </summary>
    private const float StickDrop = 0.6f;

    /// <summary>Maximum sideways distance of a sliding character from the middle, in metres.</summary>
    private const float MaxOffset = 8;

    /// <summary>Distance from the middle of the rink to the walls at its sides, in metres.</summary>
    private const float RinkHalfWidth = 15;

    private const float SnowmanSpacing = 1.7f;
    private const float SnowmanMass = 32;

    /// <summary>
    /// Distance from the start to the first arrow, in metres. Even after the weakest hit the character slides that far.
    /// </summary>
    private const float FirstArrow = 7;

    /// <summary>Distance between two arrows on the trail, in metres.</summary>
    private const float ArrowSpacing = 6;

    /// <summary>Distance from the last arrow of the trail to the goal, in metres.</summary>
    private const float TrailEnd = 9;

    /// <summary>
    /// How much farther a character slides because of an arrow, as a multiple of the distance to the next arrow. Above 1, a
    /// character who hits every arrow gets faster and faster.
    /// </summary>
    private const float ArrowGain = 1.2f;

    /// <summary>Speed of a throw without upgrades, in metres per second. It is the same on each level.</summary>
    private const float SlowestThrow = 11;

    /// <summary>Speed of a throw with <see cref="FullUpgrades"/> of each kind, in metres per second.</summary>
    private const float FastestThrow = 37;

    /// <summary>Number of upgrades of each kind for the fastest throw.</summary>
    private const float FullUpgrades = 12;

    /// <summary>
    /// Rows of snowmen: their place as a fraction of the distance to the goal, and whether they skate from side to side.
    /// </summary>
    private static readonly (float Distance, bool Skates)[] SnowmanRows = [(0.78f, false), (0.56f, false), (0.9f, true)];

    /// <summary>The hint that explains steering no longer appears beyond this distance from the start, in metres.</summary>
    private const float LessonEnd = 32;

    /// <summary>The steering hint compares the character's course with the trail this far ahead of him, in metres.</summary>
    private const float LessonLookAhead = 7;

    /// <summary>The steering hint appears if the character will be farther than this from the trail, in metres.</summary>
    private const float LessonTolerance = 2.6f;

    /// <summary>Distance from the start to the first pair of small snowmen beside the trail, in metres.</summary>
    private const float FirstSmallSnowman = 16;

    /// <summary>Distance between two pairs of small snowmen, in metres.</summary>
    private const float SmallSnowmanSpacing = 9;

    /// <summary>Distance of the small snowmen from the middle of the trail, in metres.</summary>
    private const float SmallSnowmanOffset = 3.1f;

    private const float SmallSnowmanScale = 0.62f;

    private static readonly Color Snow = Color.Hex("F3F7FC");
    private static readonly Color SnowShade = Color.Hex("D5E2F0");

    public override (float Distance, Daylight Light)[] Levels => [(70, Daylight.Morning), (91, Daylight.Dusk), (115, Daylight.Floodlight)];

    /// <summary>The stand is on the ice and not on a tower, so that the character slides from the start.</summary>
    public override float StartHeight => 0;

    protected override float WeakestAt(int version) => SlowestThrow / FastestThrow;

    protected override float FullStrengthAt(int version) => FullUpgrades;

    /// <summary>The strongest hit has the same speed for every goal: fast enough to slide through snowmen.</summary>
    protected override Vector3 SpeedTo(float distance, float height, float rise) => new(0, 0, FastestThrow);

    protected override Mesh Stand => ThrowStands.Puck;

    /// <summary>
    /// Always true: the stand sinks after the throw. The stand is a large puck, which would otherwise hide the course from the camera
    /// behind it.
    /// </summary>
    protected override bool StandDrops => true;

    protected override float StandDropRate => 3;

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

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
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
        LayGround(s, scenery, StuntGrounds.Rink, -10, distance + 10);
        s.Put("Lines", s.Shared($"mesh rink paint {distance}", () => IceThings.Paint(distance)), Paints.Matte, scenery).WithoutShadow();
        for (var i = 0; i < 6; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var z = distance + 6 - i * (Stands.Length + 1);
                s.Put(
                    "Side",
                    IceThings.Boards(11),
                    Paints.Gloss,
                    scenery,
                    new Vector3(side * RinkHalfWidth, 0, z),
                    new Vector3(0, side * 90, 0)
                );
                Stands.Put(s, scenery, new Vector3(side * (RinkHalfWidth + 2), 0, z), side * 90, i);
            }
        for (var i = -1; i <= 1; i++)
            Stands.Put(s, scenery, new Vector3(i * (Stands.Length + 1), 0, distance + 5.5f * GoalScale * SizeAt(distance)), 0, i + 1);
        var trail = new IceTrail(distance - TrailEnd);
        AddTrail(s, scenery, distance, trail);
        AddSnowmen(s, scenery, distance, trail);
        Swerve.Put(s, MaxOffset, aim: "steer_to_arrows");
        SwerveWake.Put(s, scenery, DebrisLooks.CarvedSnow, new Vector2(1, -0.5f), slope: 0.7f);
        s.Object("TrailView", scenery).Add<TrailView>().trail = trail;
        var hold = HoldHint.Put(static () => Swerve.IsNow, "hold", 110);
        SlowLesson.AddTo(hold.Object, isNow: () => hold.IsShown, isDone: static () => false);
    }

    /// <summary>Adds the painted trail that winds to the goal, with its arrows.</summary>
    private static void AddTrail(SceneBuilder s, SceneObject scenery, float distance, IceTrail trail)
    {
        var line = new Vector3[(int)distance];
        for (var z = 0; z < line.Length; z++)
            line[z] = new(trail.At(z + 4), 0, z + 4);
        var lane = s.Put(
                "Trail",
                s.Shared($"mesh ice trail {distance}", () => IceArrow.Trail(line)),
                Paints.Matte,
                scenery
            )
            .WithoutShadow();
        var arrows = 0;
        var rush = IceArrow.Rush(s, lane);
        for (var z = FirstArrow; z < distance - TrailEnd; z += ArrowSpacing)
            IceArrow.Put(s, lane, new Vector3(trail.At(z), 0, z), ArrowSpacing * ArrowGain, pays: ++arrows % 3 == 0, rush);
        SlowLesson.AddTo(lane, isNow: () => IsLeavingTrail(trail), isDone: static () => RearWheelDrive.WorldPos.Z > LessonEnd);
    }

    /// <summary>True if the character is about to slide past the next arrow.</summary>
    private static bool IsLeavingTrail(IceTrail trail) =>
        Swerve.IsNow && RagdollController.Ins?.ragdollMainRigid is { } body
            && Math.Abs(
                trail.At(body.Position.Z + LessonLookAhead) - Swerve.Ins!.OffsetIn(LessonLookAhead / body.Velocity.Z, body)
            ) > LessonTolerance;

    /// <summary>
    /// Adds rows of snowmen with a gap where the trail leads through. A character who hits one loses speed. Each level has one row more
    /// than the previous level. The row nearest the goal, on the third level, skates from side to side.
    /// </summary>
    private static void AddSnowmen(SceneBuilder s, SceneObject scenery, float distance, IceTrail trail)
    {
        var pins = s.Object("Pins", scenery);
        pins.Add<ClearView>();
        var snow = DebrisLooks.Snow(s.Object("Snow", pins), 40);
        var hat = TossedHat.Put(s, pins);
        // Small snowmen stand on both sides of the trail. They have no collider and burst as the character sweeps past.
        for (var z = FirstSmallSnowman; z < distance * 0.9f; z += SmallSnowmanSpacing)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var snowman = s.Object(
                    "Marker",
                    pins,
                    new Vector3(trail.At(z) + side * SmallSnowmanOffset, 0, z),
                    new Vector3(0, 180 - side * 20, 0),
                    new Vector3(SmallSnowmanScale)
                );
                SnowBurst.AddTo(snowman, s.Put("Look", IceThings.Snowman((int)z % 3), Paints.Matte, snowman), snow, hat);
            }
        for (var i = 0; i <= Math.Min(LevelSelectController.CurrentLevelIndex, SnowmanRows.Length - 1); i++)
        {
            var (share, skates) = SnowmanRows[i];
            var gap = trail.At(distance * share);
            var row = s.Object("Row", pins, new Vector3(gap, 0, distance * share));
            for (var column = -9; column <= 9; column++)
            {
                var x = column * SnowmanSpacing;
                if (Math.Abs(column) < 3 || Math.Abs(gap + x) > MaxOffset + 3)
                    continue;
                var snowman = s.Object("Snowman", row, new Vector3(x, 0, 0), new Vector3(0, 170 + column * 7 % 20, 0));
                var look = s.Put("Look", IceThings.Snowman((column + 9) % 3), Paints.Matte, snowman);
                snowman.AddSolid(new Vector3(0, 1.1f, 0), new Vector3(1.2f, 2.2f, 1.2f));
                snowman.AddBody(SnowmanMass);
                var prop = snowman.Add<KinematicRigid>();
                prop.pointsToAdd = new PointsRange(25, 35);
                prop.playSoundClips = [ClipType.bush1];
                SnowBurst.AddTo(snowman, look, snow, hat);
            }
            if (!skates)
                continue;
            var skating = row.Add<ObstacleMove>();
            skating.endPosTrans = s.Object("Turn", pins, new Vector3(-gap, 0, distance * share)).Transform;
            skating.animationTime = 2.4f;
        }
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        var cage = s.Object("Cage", goal);
        cage.Transform.LocalScale = new Vector3(GoalScale * size);
        var target = GoalNet.Put(s, cage, null);
        GoalNet.AddCannons(s, goal, target);
        PaintedTarget.Paint(
            s,
            s.Object("Keeper", goal, new Vector3(0, 0, KeeperDistance * GoalScale * size)),
            cage,
            size,
            PaintedArt.Keeper,
            target,
            IceThings.IceLight,
            Palette.CarRed,
            Color.White
        );
        // A wall behind the painted goalkeeper stops characters who slide past him: that counts as a goal, too.
        s.Put("Boards", IceThings.Boards(8), Paints.Gloss, cage, new Vector3(0, 0, 4.4f)).Add<BoxCollider>().Size = new Vector3(
            16,
            2.4f,
            0.8f
        );
        // Hides the goal after a win. Otherwise the goal would block the view of the camera, which looks back at the winner.
        target.OnHitEvent.Bind(cage, static c => c.SetActive(false));
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) =>
        Striker.Put(s, back - StickDrop * Vector3.UnitY, Striker.FromFront + 30, StrikerArt.Stick);
}
