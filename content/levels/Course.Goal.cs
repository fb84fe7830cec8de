namespace GameContent;

// This part builds the target, the wall below it, and the things in front of it.
internal abstract partial class Course
{
    /// <summary>Maximum length of the dense heaps before the target, in metres.</summary>
    private const float HeapsLength = 115;

    /// <summary>
    /// The heaps end this far before the wall below the target, in metres. Closer heaps would stop vehicles before they hit the wall.
    /// </summary>
    private const float FreeBeforeWall = 12;

    private const float MinWallDepth = 12;

    /// <summary>
    /// Height of the invisible block at the back of the wall in the main edition and for motorbikes, in metres. It stops vehicles that
    /// drive on after their landing. A higher block would throw low flying vehicles up, and a rider could come to rest on top of it.
    /// </summary>
    private const float LowSolidHeight = 1;

    /// <summary>How far a hanging target tilts as it sways, in degrees.</summary>
    private const float SwayTilt = 13;

    /// <summary>
    /// How much the target is lowered, in metres. Without this, the lower edge of large targets would hang too high. In the main edition,
    /// the lower edge of all targets is at the same height.
    /// </summary>
    private float LoweringAt(float distance) =>
        IsOnGround ? Bullseye.Foot * TargetScale(distance)
        : Levels.IsProduct ? Bullseye.Foot * (TargetScale(distance) - 1)
        : 0;

    /// <summary>Adds decorations that change their size together with the target.</summary>
    protected virtual void DressTarget(SceneBuilder s, SceneObject target)
    {
    }

    private void AddGoal(SceneBuilder s, SceneObject goal)
    {
        BuildGoal(s, goal);
        if (Levels.IsProduct)
            goal.Add<HeapsHiddenUntilJump>();
        var target = Bullseye.Build(s, LookNow, Landmark);
        target.Add<Ceiling>();
        target.Add<MissWatch>().isAboveCourse = IsAboveCourse;
        // In the main edition's first round, vehicles land too slowly to be thrown far.
        if (!Levels.IsProduct || !Levels.IsFirstRound)
            target.Add<GroundHold>();
        AddPrize(s, target);
        AddStars(s, target);
        // A large target slows vehicles down more. Otherwise they would fly over the things behind it.
        var disc = target.Get<SceneTarget>()!;
        disc.clampRigidVelocity = true;
        disc.clampVelocityFactor = new Vector3(1, 1, 1 / TargetScale(Targets[LevelVersion]));
        LetOnlyHitsFinish(goal, disc);
        DressTarget(s, target);
        if (TargetSwing > 0)
            Sway(s, target, TargetSwing);
        target.Add<SlowMotionTimerTrigger>().newTimeScale = 0.15f;
        // If the target hangs, put the slow-motion zone so high that a falling vehicle leaves it before it reaches the ground.
        var distance = Targets[LevelVersion];
        var slowHeight = Bullseye.Middle + (IsOnGround ? 0 : LoweringAt(distance) / TargetScale(distance));
        var slowMotion = AddSlowMotion(
            s,
            target,
            new Vector3(0, slowHeight, 3 - SlowMotionLength / 2),
            new Vector3(16, 16, SlowMotionLength)
        );
        slowMotion.initMinTimeScale = 0.3f;
        s.Object("Versions").Add<LevelVersionController>().levelVersionObjects =
        [
            Versions(goal, static _ => Vector3.One),
            Versions(target, static z => new Vector3(TargetScale(z)), z => -LoweringAt(z), TargetX),
            .. IsOnGround
                ? []
                : new[] { Versions(AddWall(s, WallDepth), static z => new Vector3(1, TargetScale(z), 1), z => -LoweringAt(z)) },
        ];
        AddExtremeSize(s, target);
        if (Gifts.Length == 0)
            return;
        // Drivers who fly without their vehicle get giant shirts in place of rings.
        if (EditionSet.Divers.HasCurrent)
            HangingShirt.Hang(s, Line.Lip, Targets[LevelVersion], LevelSelectController.CurrentLevelIndex);
        else
            FlightStops.Build(s, Line.Lip, GiftsFrom, Targets[LevelVersion], GiftsNow, GiftSide, TargetX);
    }

    /// <summary>
    /// Switches off the finish zone behind the target until the vehicle hits the target. Otherwise, a vehicle that flies past would win,
    /// too.
    /// </summary>
    private static void LetOnlyHitsFinish(SceneObject goal, SceneTarget target)
    {
        foreach (var finish in goal.AllBelow<FinishTrigger>())
        {
            finish.Enabled = false;
            target.OnHitEvent.Bind(finish, static f => f.Enabled = true);
        }
    }

    /// <summary>Makes the target move from side to side, so that players must aim at the place where it will be.</summary>
    private void Sway(SceneBuilder s, SceneObject target, float reach)
    {
        var wind = target.Add<Swaying>();
        wind.GoAcross(reach);
        wind.turn = new Vector3(0, 0, IsOnGround ? 0 : -SwayTilt);
        if (LevelSelectController.Instance is not { MovingTarget: true } || target.Get<SeenFromAfar>() is not { } seen)
            return;
        seen.isMoving = true;
        if (Levels.IsProduct)
            TargetRail.Put(s, target, reach, TargetScale(Targets[LevelVersion]));
    }

    /// <summary>
    /// Makes the target smaller in extreme mode. Call this method after adding the `LevelVersionController`, which places the target.
    /// </summary>
    private void AddExtremeSize(SceneBuilder s, SceneObject target)
    {
        const float smaller = 0.6f;
        var sizes = s.Object("ExtremeSize").Add<TargetController>();
        sizes.changeTargetOnGameLoop = false;
        sizes.changeTargetOnExtremeMode = true;
        sizes.target = target.Transform;
        var z = Targets[LevelVersion];
        foreach (var size in (ReadOnlySpan<float>)[1, smaller])
        {
            // Keep the lower edge of the smaller target at the same height.
            var pose = s.Object(
                "Pose",
                sizes.Object,
                new Vector3(TargetX * TargetScale(z), Bullseye.Foot * TargetScale(z) * (1 - size) - LoweringAt(z), z)
            ).Transform;
            pose.LocalScale = new Vector3(TargetScale(z) * size);
            sizes.targetSettings.Add(pose);
        }
    }

    /// <summary>Adds a group for things in front of the wall. The group's origin is at the front of the wall.</summary>
    protected SceneObject BeforeWall(SceneBuilder s, SceneObject goal) => s.Object("BeforeWall", goal, new Vector3(0, 0, -WallDepth));

    /// <summary>
    /// Places heaps of crates, barrels or other things on the ground. Shortly before the target, where vehicles land that nearly reach it,
    /// the heaps are close together. Nearer to the ramp, there are only a few.
    /// </summary>
    /// <param name="free">Distance from the ramp's end beyond which the course is free of other things.</param>
    /// <param name="to">Where the heaps end, in metres relative to the target. 0 means just before the wall below the target.</param>
    protected void LayHeaps(SceneBuilder s, SceneObject goal, float free, float to = 0)
    {
        to = to == 0 ? Backstop.Back - WallDepth - FreeBeforeWall : to;
        free -= Targets[LevelVersion];
        var from = Math.Max(free, to - HeapsLength);
        var heaps = SeasonNow?.Heaps(Heaps) ?? Heaps;
        PropField.Lay(s, goal, from, to, heaps, Props);
        PropField.Scatter(s, goal, free, from, heaps, Props);
    }

    /// <summary>
    /// Places stands along the left side, up to the target. The camera films crashes from the right, so that the stands are in the
    /// background.
    /// </summary>
    /// <param name="to">Where the stands end, relative to the target.</param>
    protected void SeatOnlookers(SceneBuilder s, SceneObject goal, float from, float to = -Stands.Length / 2)
    {
        const float spacing = Stands.Length + 3;
        var number = 0;
        for (var z = from + Stands.Length / 2 - Targets[LevelVersion]; z + Stands.Length / 2 < to; z += spacing)
            Stands.Put(
                s,
                goal,
                new Vector3(-CourseHalfWidth - 2, 0, z),
                -90,
                number++,
                isClosed: true,
                cloths: Awnings,
                isDim: HasDimStands
            );
    }

    /// <summary>Adds the stars that appear where a driver without a vehicle hits the target.</summary>
    private static void AddStars(SceneBuilder s, SceneObject target)
    {
        var hit = target.Add<VillainTrigger>();
        hit.hitTarget = s.Object("Hit", target, new Vector3(0, Bullseye.Middle, -1)).Transform;
        hit.hitParticles = [ContentStore.Load<SceneObject>(VillainArt.Hit)!];
    }

    /// <summary>
    /// Adds the coins for a hit on the target. They are more than for any crash before the target: about as much as the flight to the
    /// target pays.
    /// </summary>
    private void AddPrize(SceneBuilder s, SceneObject target)
    {
        // Pay less in the game's main edition, because it has many levels.
        var worth = (int)(Targets[LevelVersion] * (Levels.IsProduct ? 1.2f : 3));
        var points = s.Object("Prize", target, new Vector3(0, Bullseye.Middle, 0)).Add<CoinsTriggerAdd>();
        points.pointsToAdd = new PointsRange(worth, worth);
        target.Get<SceneTarget>()!.OnHitEvent.Bind(points, static p => p.AddPoints(p.Transform.Position));
        BullseyeHeart.Put(s, target, worth * 3 / 5);
    }

    /// <summary>
    /// Depth of the soft wall below the target, in metres. The wall is deeper below far targets, because long flights vary more in length.
    /// </summary>
    protected float WallDepth => Maths.Clamp(Targets[LevelVersion] * 0.055f, MinWallDepth, 26);

    /// <summary>Adds the wall from the ground up to the target's foot, so that only a jump reaches the target.</summary>
    private SceneObject AddWall(SceneBuilder s, float depth)
    {
        var size = TargetScale(Targets[LevelVersion]);
        var wall = s.Object("Backstop");
        var yielding = wall.Add<YieldingWall>();
        yielding.front = Backstop.Back - depth;
        yielding.back = Backstop.Back;
        yielding.fast = FlightStops.SpeedTo(Targets[LevelVersion]);
        yielding.sound = Backstop.Sound;
        yielding.toss = Backstop.Toss;
        // The wall's height follows the target's size, but the things that it is made of keep their own size.
        var lowering = LoweringAt(Targets[LevelVersion]);
        var onGround = new Vector3(0, lowering / size, 0);
        var place = s.Object("Face", wall, onGround, scale: new Vector3(1, 1 / size, 1));
        yielding.face = Backstop.Build(s, place, LookNow, yielding.front, Bullseye.Foot * size - lowering);
        yielding.face.front = yielding.front;
        if (Backstop.Last is { } last)
        {
            var below = Backstop.Back - 1 - last.Thing.Size.Z;
            yielding.last = last.Build(
                s,
                s.Object("Last", wall, onGround, scale: new Vector3(1, 1 / size, 1)),
                LookNow,
                below,
                Bullseye.Reach * size - lowering
            );
            yielding.last.front = below;
        }
        // Drivers who fly without their vehicle can come over the wall and hit the invisible block at its back. Show pads there.
        if (EditionSet.Divers.HasCurrent || EditionSet.Heroes.HasCurrent)
            s.Put("Pads", Signs.PadWall(Backstop.Width, Bullseye.Foot, LookNow), LookNow.Paint, wall, new Vector3(0, 0, Backstop.Back));
        var slowMotion = s.Object("Blow", wall).Add<SlowMotionTrigger>();
        slowMotion.useSlowMotionWithDuration = true;
        slowMotion.slowMotionDuration = 0.3f;
        slowMotion.initMinTimeScale = 0.25f;
        yielding.blow = slowMotion;
        var height = Math.Max(Bullseye.Foot - 0.5f, Bullseye.Reach);
        var solid = Levels.IsProduct || EditionSet.Motorbikes.HasCurrent ? (lowering + LowSolidHeight) / size : Bullseye.Reach;
        wall.AddSolid(new Vector3(0, solid / 2, Backstop.Back), new Vector3(2 * CourseHalfWidth, solid, 2));
        wall.AddZone(new Vector3(0, height / 2, Backstop.Back - depth / 2), new Vector3(2 * CourseHalfWidth, height, depth));
        return wall;
    }

    /// <summary>Size of a target as a factor. Farther targets are larger, because they are harder to hit.</summary>
    protected static float TargetScale(float distance) => Maths.Clamp(distance / 165, 1, 1.7f);

    private LevelVersionController.LevelVersionObject Versions(
        SceneObject moved,
        Func<float, Vector3> scale,
        Func<float, float>? height = null,
        float sideways = 0
    ) =>
        new()
        {
            gObject = moved,
            versionPositions = [.. Targets.Select(z => new Vector3(sideways * TargetScale(z), height?.Invoke(z) ?? 0, z))],
            versionLocalScale = [.. Targets.Select(scale)],
            versionEulerRotation = [.. Targets.Select(static _ => Vector3.Zero)],
            versionActiveSelf = [.. Targets.Select(static _ => true)],
        };
}
