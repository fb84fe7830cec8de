namespace GameContent;

/// <summary>Base class of the places where a ball is kicked into a goal.</summary>
internal abstract class Pitch(string name) : ThrowPlace(name)
{
    /// <summary>Players can't aim closer to a post than this, in metres.</summary>
    public const float PostMargin = 0.9f;

    /// <summary>Where the ball lies in front of the kicker.</summary>
    public static readonly Vector3 BallPlace = new(0.12f, 0, 1.5f);

    public override float StartHeight => 0;

    protected override float PedestalHeight => 0;

    protected override float HipHeight => 0.36f;

    protected override float AimHeight => 2.3f;

    protected override float[] Slopes => [0.42f, 0.22f, 0.62f];

    protected override float NormalSizeDistance => 36;

    protected override float WeakestShare => 0.62f;

    /// <summary>
    /// One of the figures that block the way to the goal. Five stand side by side, with their middles 0.9 m above the ground.
    /// </summary>
    protected abstract Mesh Blocker(int kind);

    /// <summary>The keeper, who walks from post to post.</summary>
    protected abstract Mesh Keeper { get; }

    /// <summary>Mesh of the keeper with the ball in his hands. Null for the usual mesh.</summary>
    protected virtual Mesh? KeeperWithBall => null;

    /// <summary>Mesh of the keeper after a goal. Null for the usual mesh.</summary>
    protected virtual Mesh? BeatenKeeper => null;

    /// <summary>Angular drag of the balls. With more drag, rolling balls stop sooner.</summary>
    public abstract float RollingDrag { get; }

    /// <summary>
    /// Width of the keeper's collider, in metres. It is the distance between his hands, so that balls don't pass through them.
    /// </summary>
    protected virtual float KeeperWidth => 1.7f;

    /// <summary>
    /// How far the keeper can run while the hardest possible shot is in the air, in metres. With 0 he walks back and forth all the time.
    /// </summary>
    protected virtual float SavingReach => 0;

    /// <summary>
    /// Largest distance of the keeper from the middle of the goal, in metres for a goal of scale 1. Distant goals have a larger scale.
    /// </summary>
    protected virtual float MaxKeeperOffset => 1.6f;

    /// <summary>How far the keepers come out of the goal on their way from post to post, in metres.</summary>
    protected virtual float WalkForward => 0;

    /// <summary>
    /// True if the kicker runs with the ball and shoots straight ahead. Otherwise he stays at the ball, aims, and takes a free kick.
    /// </summary>
    public virtual bool Dribbles => false;

    /// <summary>For each goal of a level: the times that its keepers need from post to post, in seconds.</summary>
    public virtual float[][] Keepers => [[1.7f]];

    protected virtual Color Posts => Palette.White;

    // This place has no cannon or vehicle that throws something at the start, because the kicker kicks the ball.
    protected override void AddOpening(SceneBuilder s, Vector3 back)
    {
    }

    /// <summary>Adds the blockers in front of the goal.</summary>
    protected abstract void AddWalls(SceneBuilder s, SceneObject? parent, int level, int target);

    public override int TargetCount => Keepers.Length;

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        goal.Transform.LocalScale = new Vector3(size);
        if (!Dribbles)
        {
            KickAim.Put(s, goal.Transform.Position.Z, (GoalNet.HalfWidth - PostMargin) * size);
            PutCurve(s, goal, size);
        }
        GoalNet.Put(s, goal, Posts).Object.Add<GoalMiss>();
        // Get the index of the goal that is being built. It is the last of the goals that exist so far.
        var target = (goal.Transform.Parent?.Parent?.ChildCount ?? 1) - 1;
        DressGoal(s, goal, target);
        AddWalls(s, goal.Transform.Parent?.Object, LevelSelectController.CurrentLevelIndex, target);
        AddKeepers(s, goal, Keepers[target]);
    }

    /// <summary>Adds coins along a curved shot, to a random side.</summary>
    private void PutCurve(SceneBuilder s, SceneObject goal, float size)
    {
        var distance = goal.Transform.Position.Z;
        var side = Chance.Range(0, 2) * 2 - 1;
        CurveCoins.Put(
            s,
            goal.Transform.Parent?.Object,
            SpeedTo(distance, AimHeight * size, Slopes[0]),
            distance,
            side * (GoalNet.HalfWidth - PostMargin) * size,
            side * 2.8f
        );
    }

    /// <summary>Adds the scenery around the goal. It is near enough to be visible through the net.</summary>
    protected abstract void DressGoal(SceneBuilder s, SceneObject goal, int target);

    /// <summary>Adds a row of blockers, who fly off when they are hit.</summary>
    /// <param name="count">Number of blockers side by side.</param>
    /// <param name="offset">Distance from the middle of the goal to the middle of the row, in metres.</param>
    /// <param name="distance">Distance from the start, in metres.</param>
    /// <param name="first">Number of the first blocker's kind. Each further blocker has the next kind.</param>
    protected void AddWall(SceneBuilder s, SceneObject? parent, int count, float offset, float distance, int first = 0)
    {
        var wall = s.Object("Wall", parent);
        // Blockers that come close to the camera become invisible once the ball has passed them.
        wall.Add<ClearView>().near = Dribbles ? 5 : 3.4f;
        for (var i = 0; i < count; i++)
        {
            var player = s.Put(
                "Player",
                Blocker(first + i),
                Paints.Matte,
                wall,
                new Vector3(offset + (i - (count - 1) / 2f) * 1.15f, 0.9f, distance)
            );
            player.Add<BoxCollider>().Size = new Vector3(0.7f, 1.8f, 0.4f);
            player.Add<Body>().Mass = 4;
            var prop = player.Add<KinematicRigid>();
            prop.addCarVelocity = false;
            prop.addForwardVelocity = true;
            prop.forwardVelocityFactor = 7;
            prop.ignoreGroundCollisions = false;
            if (Dribbles)
                prop.TriggerEnteredEvent.Bind(prop, static _ => Search.First<Dribble>()?.Stumble());
            else
            {
                prop.pointsToAdd = new PointsRange(20, 31);
                prop.playSoundClips = [ClipType.ragdollHitUgh];
            }
        }
    }

    /// <summary>Adds the goal's keepers. They stop walking after a goal.</summary>
    private void AddKeepers(SceneBuilder s, SceneObject goal, float[] times)
    {
        for (var i = 0; i < times.Length; i++)
        {
            // Let the second keeper start at the other post, a little behind the first.
            var post = new Vector3((i % 2 == 0 ? -1 : 1) * (SavingReach > 0 ? 1.2f : GoalNet.HalfWidth - 1.6f), 0, -0.8f + i * 0.7f);
            var keeper = s.Object("Keeper", goal, post);
            var body = keeper.Add<BoxCollider>();
            body.Center = new Vector3(0, 1.15f, 0);
            body.Size = new Vector3(KeeperWidth, 2.3f, 0.4f);
            var view = keeper.Add<ClearView>();
            view.near = Dribbles ? 3.6f : 1.6f;
            view.middle = 1.2f;
            var walk = keeper.Add<ObstacleMove>();
            walk.endPosTrans = s.Object("Post", goal, new Vector3(-post.X, 0, post.Z - WalkForward)).Transform;
            walk.animationTime = times[i] * Chance.Range(0.9f, 1.15f);
            walk.intervalTime = SavingReach > 0 ? 0.2f : 0.6f;
            var hands = keeper.Add<Goalkeeper>();
            hands.walk = walk;
            hands.savingReach = SavingReach;
            hands.maxOffset = MaxKeeperOffset;
            hands.holding = KeeperWithBall;
            hands.beaten = BeatenKeeper;
            hands.renderer = s.Put("Look", Keeper, Paints.Matte, keeper).Get<MeshRenderer>()!;
            if (Dribbles)
                keeper.Add<KeeperDance>().walk = walk;
            var hit = goal.Below<SceneTarget>(inactive: true)!.OnHitEvent;
            hit.Bind(walk, static w => w.Enabled = false);
            hit.Bind(hands, static h => h.Appear());
        }
    }
}
