namespace GameContent;

/// <summary>Ground on which a ball is kicked into a goal.</summary>
internal abstract class Pitch(string name) : ThrowPlace(name)
{
    /// <summary>Nobody aims nearer to a post.</summary>
    public const float BesidePost = 0.9f;

    /// <summary>Before the feet of the one who kicks.</summary>
    public static readonly Vector3 Spot = new(0.12f, 0, 1.5f);

    public override float StartHeight => 0;

    protected override float PedestalHeight => 0;

    protected override float HipHeight => 0.36f;

    protected override float AimHeight => 2.3f;

    protected override float[] Slopes => [0.42f, 0.22f, 0.62f];

    protected override float NormalSizeDistance => 36;

    protected override float WeakestShare => 0.62f;

    /// <summary>Stands in the way, five side by side, its middle 0.9 m above the ground.</summary>
    protected abstract Mesh Blocker(int kind);

    /// <summary>Goes from post to post.</summary>
    protected abstract Mesh Keeper { get; }

    /// <summary>The same with the ball in his hands.</summary>
    protected virtual Mesh? Holding => null;

    /// <summary>The same when a ball went in.</summary>
    protected virtual Mesh? Beaten => null;

    /// <summary>Angular drag of the balls: how soon the ground stops one that rolls.</summary>
    public abstract float RollingDrag { get; }

    /// <summary>Metres from hand to hand of who keeps the goal: no ball is to go through him.</summary>
    protected virtual float Span => 1.7f;

    /// <summary>How far one who keeps the goal comes while the strongest ball is on its way; 0: he does not look at it.</summary>
    protected virtual float Saves => 0;

    /// <summary>Metres beside the middle of the goal to which such a keeper comes at most.</summary>
    protected virtual float Reach => 1.6f;

    /// <summary>How many metres before the line those who keep the goal turn round at one side.</summary>
    protected virtual float ComesOut => 0;

    /// <summary>He runs with the ball and shoots straight ahead, in place of aiming from where it lies.</summary>
    public virtual bool Dribbles => false;

    /// <summary>For each target of a level, in how many seconds those who keep the goal cross it.</summary>
    public virtual float[][] Keepers => [[1.7f]];

    protected virtual Color Posts => Palette.White;

    /// <summary>He kicks it himself.</summary>
    protected override void AddOpening(SceneBuilder s, Vector3 back)
    {
    }

    /// <summary>What stands in the way.</summary>
    protected abstract void AddWalls(SceneBuilder s, SceneObject? parent, int level, int target);

    public override int Targets => Keepers.Length;

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        goal.Transform.LocalScale = new Vector3(size);
        if (!Dribbles)
        {
            KickAim.Put(s, goal.Transform.Position.Z, (GoalNet.Half - BesidePost) * size);
            PutCurve(s, goal, size);
        }
        GoalNet.Put(s, goal, Posts).Object.Add<GoalMiss>();
        // Of several, the last one is being built.
        var target = (goal.Transform.Parent?.Parent?.ChildCount ?? 1) - 1;
        DressGoal(s, goal, target);
        AddWalls(s, goal.Transform.Parent?.Object, LevelSelectController.CurrentLevelIndex, target);
        AddKeepers(s, goal, Keepers[target]);
    }

    /// <summary>Now to one side, now to the other.</summary>
    private void PutCurve(SceneBuilder s, SceneObject goal, float size)
    {
        var distance = goal.Transform.Position.Z;
        var side = Chance.Range(0, 2) * 2 - 1;
        CurveCoins.Put(
            s,
            goal.Transform.Parent?.Object,
            SpeedTo(distance, AimHeight * size, Slopes[0]),
            distance,
            side * (GoalNet.Half - BesidePost) * size,
            side * 2.8f
        );
    }

    /// <summary>What stands around it, near enough to be seen through the net.</summary>
    protected abstract void DressGoal(SceneBuilder s, SceneObject goal, int target);

    /// <summary>Whom the ball meets, flies.</summary>
    /// <param name="count">Side by side.</param>
    /// <param name="aside">Their middle, beside that of the goal.</param>
    /// <param name="at">Metres from the start.</param>
    /// <param name="first">Kind of the first one.</param>
    protected void AddWall(SceneBuilder s, SceneObject? parent, int count, float aside, float at, int first = 0)
    {
        var wall = s.Object("Wall", parent);
        // As soon as the ball is past it.
        wall.Add<ClearView>().near = Dribbles ? 5 : 3.4f;
        for (var i = 0; i < count; i++)
        {
            var player = s.Put(
                "Player",
                Blocker(first + i),
                Paints.Matte,
                wall,
                new Vector3(aside + (i - (count - 1) / 2f) * 1.15f, 0.9f, at)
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

    /// <summary>They stop when they are beaten.</summary>
    private void AddKeepers(SceneBuilder s, SceneObject goal, float[] times)
    {
        for (var i = 0; i < times.Length; i++)
        {
            // The second one comes from the other side, behind the first.
            var post = new Vector3((i % 2 == 0 ? -1 : 1) * (Saves > 0 ? 1.2f : GoalNet.Half - 1.6f), 0, -0.8f + i * 0.7f);
            var keeper = s.Object("Keeper", goal, post);
            var body = keeper.Add<BoxCollider>();
            body.Center = new Vector3(0, 1.15f, 0);
            body.Size = new Vector3(Span, 2.3f, 0.4f);
            var view = keeper.Add<ClearView>();
            view.near = Dribbles ? 3.6f : 1.6f;
            view.middle = 1.2f;
            var walk = keeper.Add<ObstacleMove>();
            walk.endPosTrans = s.Object("Post", goal, new Vector3(-post.X, 0, post.Z - ComesOut)).Transform;
            walk.animationTime = times[i] * Chance.Range(0.9f, 1.15f);
            walk.intervalTime = Saves > 0 ? 0.2f : 0.6f;
            var hands = keeper.Add<Goalkeeper>();
            hands.walk = walk;
            hands.saves = Saves;
            hands.farthest = Reach;
            hands.holding = Holding;
            hands.beaten = Beaten;
            hands.look = s.Put("Look", Keeper, Paints.Matte, keeper).Get<MeshRenderer>()!;
            if (Dribbles)
                keeper.Add<Mockery>().walk = walk;
            var hit = goal.Below<SceneTarget>(inactive: true)!.OnHitEvent;
            hit.Bind(walk, static w => w.Enabled = false);
            hit.Bind(hands, static h => h.Appear());
        }
    }
}
