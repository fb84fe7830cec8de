namespace GameContent;

/// <summary>Ground on which a ball is kicked over a wall into a goal.</summary>
internal abstract class Pitch(string name) : ThrowPlace(name)
{
    private const float WallAt = 13;

    public override float Top => 0;

    protected override float Pedestal => 0;

    protected override float Hips => 0.36f;

    protected override float Aim => 2.3f;

    protected override float Rise => 0.42f;

    protected override float Near => 36;

    /// <summary>Stands in the way, five side by side, its middle 0.9 m above the ground.</summary>
    protected abstract Mesh Blocker(int kind);

    /// <summary>Goes from post to post.</summary>
    protected abstract Mesh Keeper { get; }

    protected virtual Color Posts => Palette.White;

    /// <summary>He kicks it himself.</summary>
    protected override void AddOpening(SceneBuilder s, Vector3 back)
    {
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        goal.Transform.LocalScale = new Vector3(size);
        AddWall(s);
        GoalNet.Put(s, goal, Posts);
        AddKeeper(s, goal);
    }

    /// <summary>Whom the ball meets, flies.</summary>
    private void AddWall(SceneBuilder s)
    {
        for (var i = 0; i < 5; i++)
        {
            var player = s.Put("Player", Blocker(i), Paints.Matte, null, new Vector3((i - 2) * 1.15f, 0.9f, WallAt));
            player.Add<BoxCollider>().Size = new Vector3(0.7f, 1.8f, 0.4f);
            player.Add<Body>().Mass = 4;
            var prop = player.Add<KinematicRigid>();
            (prop.addCarVelocity, prop.addForwardVelocity, prop.forwardVelocityFactor) = (false, true, 7);
            (prop.ignoreGroundCollisions, prop.pointsToAdd, prop.playSoundClips) = (false, new PointsRange(20, 31), [ClipType.ragdollHitUgh]);
        }
    }

    /// <summary>He stops when he is beaten.</summary>
    private void AddKeeper(SceneBuilder s, SceneObject goal)
    {
        var keeper = s.Put("Keeper", Keeper, Paints.Matte, goal, new Vector3(-GoalNet.Half + 1.6f, 0, -0.8f));
        var body = keeper.Add<BoxCollider>();
        (body.Center, body.Size) = (new Vector3(0, 1.15f, 0), new Vector3(1.7f, 2.3f, 0.4f));
        var walk = keeper.Add<ObstacleMove>();
        walk.endPosTrans = s.Object("Post", goal, new Vector3(GoalNet.Half - 1.6f, 0, -0.8f)).Transform;
        (walk.animationTime, walk.intervalTime) = (1.7f, 0.2f);
        goal.Below<SceneTarget>()!.OnHitEvent.Bind(walk, static w => w.Enabled = false);
    }
}
