namespace GameContent;

// The target, what holds it, and what stands before it.
internal abstract partial class Course
{
    /// <summary>Metres of the way.</summary>
    private const float MostHeaps = 115;

    /// <summary>Metres between the heaps and a target's wall: who has come through them all meets the wall, too.</summary>
    private const float BeforeWallFree = 12;

    private const float LeastWallDepth = 12;

    /// <summary>Degrees, to the side where a target has gone that hangs and sways.</summary>
    private const float Lean = 13;

    /// <summary>What grows and shrinks with it.</summary>
    protected virtual void DressTarget(SceneBuilder s, SceneObject target)
    {
    }

    /// <summary>Upgrades show in how far the wall gives way, too.</summary>
    protected virtual bool IsWallForUpgrades => false;

    private void AddGoal(SceneBuilder s, SceneObject goal)
    {
        BuildGoal(s, goal);
        if (Levels.IsProduct)
            goal.Add<OpenWay>();
        var target = Bullseye.Build(s, LookNow, Landmark);
        target.Add<Ceiling>();
        target.Add<Overshoot>().hangs = !IsOnGround;
        if (SpinOut.IsHere)
            target.Add<SpinOut>();
        AddPrize(s, target);
        AddStars(s, target);
        // A large disc takes more speed, so that what stands behind it is not flown over.
        var disc = target.Get<SceneTarget>()!;
        disc.clampRigidVelocity = true;
        disc.clampVelocityFactor = new Vector3(1, 1, 1 / TargetScale(Targets[LevelVersion]));
        LetOnlyHitsFinish(goal, disc);
        DressTarget(s, target);
        if (TargetSwing > 0)
            Sway(s, target, TargetSwing);
        target.Add<SlowMotionTimerTrigger>().newTimeScale = 0.15f;
        AddSlowMotion(s, target, new Vector3(0, Bullseye.Middle, 3 - SlowWay / 2), new Vector3(16, 16, SlowWay)).initMinTimeScale = 0.3f;
        s.Object("Versions").Add<LevelVersionController>().levelVersionObjects =
        [
            Versions(goal, static _ => Vector3.One),
            Versions(target, static z => new Vector3(TargetScale(z)), IsOnGround ? -Bullseye.Foot : 0, TargetAside),
            .. IsOnGround
                ? []
                : new[] { Versions(AddWall(s, WallDepth), static z => new Vector3(1, TargetScale(z), 1)) },
        ];
        AddExtremeSize(s, target);
        if (Gifts.Length == 0)
            return;
        // A driver who flies by himself is thrown as far as he needs: no ring throws him beyond that.
        if (EditionSet.Divers.HasCurrent)
            HungShirt.Hang(s, Line.Lip, Targets[LevelVersion], LevelSelectController.CurrentLevelIndex);
        else
            FlightWay.Build(s, Line.Lip, GiftsFrom, Targets[LevelVersion], GiftsNow, GiftSide, TargetAside);
    }

    /// <summary>What celebrates behind the target does so for who came through it, not for who flew past.</summary>
    private static void LetOnlyHitsFinish(SceneObject goal, SceneTarget target)
    {
        foreach (var finish in goal.AllBelow<FinishTrigger>())
        {
            finish.Enabled = false;
            target.OnHitEvent.Bind(finish, static f => f.Enabled = true);
        }
    }

    /// <summary>From side to side: one has to look where it will be.</summary>
    private void Sway(SceneBuilder s, SceneObject target, float reach)
    {
        var wind = target.Add<Swaying>();
        wind.GoAcross(reach);
        wind.turn = new Vector3(0, 0, IsOnGround ? 0 : -Lean);
        if (LevelSelectController.Instance is not { MovingTarget: true } || target.Get<SeenFromAfar>() is not { } seen)
            return;
        seen.isMoving = true;
        if (Levels.IsProduct && !IsOnGround)
            TargetRail.Put(s, target, reach, TargetScale(Targets[LevelVersion]));
    }

    /// <summary>In extreme mode the target is smaller. Comes after the version has placed it.</summary>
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
            // Its foot stays where it is.
            var pose = s.Object(
                "Pose",
                sizes.Object,
                new Vector3(TargetAside * TargetScale(z), Bullseye.Foot * TargetScale(z) * ((IsOnGround ? 0 : 1) - size), z)
            ).Transform;
            pose.LocalScale = new Vector3(TargetScale(z) * size);
            sizes.targetSettings.Add(pose);
        }
    }

    /// <summary>For what stands before the wall. Its z is seen from a target without one.</summary>
    protected SceneObject BeforeWall(SceneBuilder s, SceneObject goal) => s.Object("BeforeWall", goal, new Vector3(0, 0, -WallDepth));

    /// <summary>Heaps before the target, where those come down who nearly reach it, and a few things where weaker vehicles do.</summary>
    /// <param name="free">From there on nothing else stands in the way.</param>
    /// <param name="to">Seen from the target; 0: up to its wall.</param>
    protected void LayHeaps(SceneBuilder s, SceneObject goal, float free, float to = 0)
    {
        to = to == 0 ? Backstop.Back - WallDepth - BeforeWallFree : to;
        free -= Targets[LevelVersion];
        var from = Math.Max(free, to - MostHeaps);
        var heaps = SeasonNow?.Heaps(Heaps) ?? Heaps;
        PropField.Lay(s, goal, from, to, heaps, Props);
        PropField.Scatter(s, goal, free, from, heaps, Props);
    }

    /// <summary>Stands on the left, from there to the target: a crash is seen from the right, against them.</summary>
    /// <param name="to">Seen from the target, as where they end.</param>
    protected void SeatOnlookers(SceneBuilder s, SceneObject goal, float from, float to = -Stands.Length / 2)
    {
        const float pitch = Stands.Length + 3;
        var number = 0;
        for (var z = from + Stands.Length / 2 - Targets[LevelVersion]; z + Stands.Length / 2 < to; z += pitch)
            Stands.Put(s, goal, new Vector3(-ClearWay - 2, 0, z), -90, number++, isClosed: true, cloths: Awnings, isDim: HasDimStands);
    }

    /// <summary>Whoever flies into it by himself, without a vehicle, leaves them where he hit.</summary>
    private static void AddStars(SceneBuilder s, SceneObject target)
    {
        var hit = target.Add<VillainTrigger>();
        hit.hitTarget = s.Object("Hit", target, new Vector3(0, Bullseye.Middle, -1)).Transform;
        hit.hitParticles = [ContentStore.Load<SceneObject>(VillainArt.Hit)!];
    }

    /// <summary>A hit pays more than any crash before it: about what the long way there would.</summary>
    private void AddPrize(SceneBuilder s, SceneObject target)
    {
        // On a long way each target is a smaller part of it.
        var worth = (int)(Targets[LevelVersion] * (Levels.IsProduct ? 1.2f : 3));
        var points = s.Object("Prize", target, new Vector3(0, Bullseye.Middle, 0)).Add<CoinsTriggerAdd>();
        points.pointsToAdd = new PointsRange(worth, worth);
        target.Get<SceneTarget>()!.OnHitEvent.Bind(points, static p => p.AddPoints(p.Transform.Position));
        BullseyeHeart.Put(s, target, worth * 3 / 5);
    }

    /// <summary>Between the front of the wall and what holds it: longer flights differ by more metres.</summary>
    protected virtual float WallDepth => Maths.Clamp(Targets[LevelVersion] * 0.055f, LeastWallDepth, 26);

    /// <summary>From the ground to the target's foot, so that only a jump reaches it.</summary>
    private SceneObject AddWall(SceneBuilder s, float depth)
    {
        var size = TargetScale(Targets[LevelVersion]);
        var wall = s.Object("Backstop");
        var yielding = wall.Add<YieldingWall>();
        yielding.front = Backstop.Back - depth;
        yielding.back = Backstop.Back;
        yielding.fast = FlightWay.SpeedTo(Targets[LevelVersion]);
        yielding.sound = Backstop.Sound;
        yielding.toss = Backstop.Toss;
        yielding.isForUpgrades = IsWallForUpgrades;
        // The wall is as high as the target is large; what it is made of keeps its size.
        var place = s.Object("Face", wall, scale: new Vector3(1, 1 / size, 1));
        yielding.face = Backstop.Build(s, place, LookNow, yielding.front, Bullseye.Foot * size);
        yielding.face.front = yielding.front;
        if (Backstop.Last is { } last)
        {
            var below = Backstop.Back - 1 - last.Thing.Size.Z;
            yielding.last = last.Build(
                s,
                s.Object("Last", wall, scale: new Vector3(1, 1 / size, 1)),
                LookNow,
                below,
                Bullseye.Reach * size
            );
            yielding.last.front = below;
        }
        // Who flies by himself comes down behind all that, and is to see what ends his flight.
        if (EditionSet.Divers.HasCurrent || EditionSet.Heroes.HasCurrent)
            s.Put("Pads", Signs.PadWall(Backstop.Width, Bullseye.Foot, LookNow), LookNow.Paint, wall, new Vector3(0, 0, Backstop.Back));
        var blow = s.Object("Blow", wall).Add<SlowMotionTrigger>();
        blow.useSlowMotionWithDuration = true;
        blow.slowMotionDuration = 0.3f;
        blow.initMinTimeScale = 0.25f;
        yielding.blow = blow;
        const float height = Bullseye.Foot - 0.5f;
        wall.AddSolid(new Vector3(0, Bullseye.Reach / 2, Backstop.Back), new Vector3(2 * ClearWay, Bullseye.Reach, 2));
        wall.AddZone(new Vector3(0, height / 2, Backstop.Back - depth / 2), new Vector3(2 * ClearWay, height, depth));
        return wall;
    }

    /// <summary>Long jumps differ more: their targets are larger.</summary>
    protected static float TargetScale(float distance) => Maths.Clamp(distance / 165, 1, 1.7f);

    private LevelVersionController.LevelVersionObject Versions(
        SceneObject moved,
        Func<float, Vector3> scale,
        float height = 0,
        float aside = 0
    ) =>
        new()
        {
            gObject = moved,
            versionPositions = [.. Targets.Select(z => new Vector3(aside * TargetScale(z), height * TargetScale(z), z))],
            versionLocalScale = [.. Targets.Select(scale)],
            versionEulerRotation = [.. Targets.Select(static _ => Vector3.Zero)],
            versionActiveSelf = [.. Targets.Select(static _ => true)],
        };
}
