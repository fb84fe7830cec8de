namespace GameContent;

/// <summary>Ground on which a ball is kicked over a wall into a goal.</summary>
internal abstract class Pitch(string name) : ThrowPlace(name)
{
    private const float HalfGoal = 6.5f;
    private const float GoalHeight = 4.4f;
    private const float GoalDepth = 3.4f;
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
        AddGoal(s, goal);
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

    private void AddGoal(SceneBuilder s, SceneObject place)
    {
        var goal = s.Put("Goal", s.Shared("mesh goal " + Name, Goal), Paints.Gloss, place);
        AddSide(new(0, GoalHeight / 2, GoalDepth), new(2 * HalfGoal, GoalHeight, 0.2f));
        AddSide(new(0, GoalHeight, GoalDepth / 2), new(2 * HalfGoal, 0.2f, GoalDepth));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            AddSide(new(side * HalfGoal, GoalHeight / 2, GoalDepth / 2), new(0.3f, GoalHeight, GoalDepth));
        var inside = s.Object("Inside", goal, new Vector3(0, GoalHeight / 2, GoalDepth / 2 + 0.5f));
        var mouth = inside.Add<BoxCollider>();
        (mouth.Size, mouth.IsTrigger) = (new Vector3(2 * HalfGoal - 0.5f, GoalHeight - 0.3f, GoalDepth - 1.2f), true);
        var target = inside.Add<SceneTarget>();
        (target.dontDisableSceneObject, target.clampRigidVelocity, target.clampVelocityFactor) = (true, true, new Vector3(0.35f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            target.OnHitEvent.Bind(EffectLooks.ConfettiCannon(s.Object("Cannon", goal, new Vector3(side * (HalfGoal + 1), 0, 0), new Vector3(-70, side * -30, 0)), 260), static c => c.Play());
        target.OnHitEvent.Bind(goal, static _ => SfxManager.Instance?.PlaySound(ClipType.fanfare));

        void AddSide(Vector3 middle, Vector3 size) => s.Object("Net", goal, middle).Add<BoxCollider>().Size = size;
    }

    /// <summary>He stops when he is beaten.</summary>
    private void AddKeeper(SceneBuilder s, SceneObject goal)
    {
        var keeper = s.Put("Keeper", Keeper, Paints.Matte, goal, new Vector3(-HalfGoal + 1.6f, 0, -0.8f));
        var body = keeper.Add<BoxCollider>();
        (body.Center, body.Size) = (new Vector3(0, 1.15f, 0), new Vector3(1.7f, 2.3f, 0.4f));
        var walk = keeper.Add<ObstacleMove>();
        walk.endPosTrans = s.Object("Post", goal, new Vector3(HalfGoal - 1.6f, 0, -0.8f)).Transform;
        (walk.animationTime, walk.intervalTime) = (1.7f, 0.2f);
        goal.Below<SceneTarget>()!.OnHitEvent.Bind(walk, static w => w.Enabled = false);
    }

    private Mesh Goal()
    {
        var mesh = new MeshBuilder(865) { Variation = 0 };
        mesh.Paint(Posts).Rod(new(-HalfGoal, GoalHeight, 0), new(HalfGoal, GoalHeight, 0), 0.16f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Rod(new(side * HalfGoal, 0, 0), new(side * HalfGoal, GoalHeight, 0), 0.16f, 8).Rod(new(side * HalfGoal, GoalHeight, 0), new(side * HalfGoal, 0, GoalDepth), 0.07f, 6);
        mesh.Paint(Palette.Steel);
        for (var i = 0; i <= 16; i++)
        {
            var x = (i / 8f - 1) * HalfGoal;
            mesh.Rod(new(x, GoalHeight, 0), new(x, GoalHeight * 0.94f, GoalDepth * 0.7f), 0.025f, 4).Rod(new(x, GoalHeight * 0.94f, GoalDepth * 0.7f), new(x, 0, GoalDepth), 0.025f, 4);
        }
        for (var i = 0; i < 6; i++)
        {
            var (y, z) = (i * GoalHeight * 0.94f / 5, GoalDepth - i * GoalDepth * 0.3f / 5);
            mesh.Rod(new(-HalfGoal, y, z), new(HalfGoal, y, z), 0.025f, 4);
        }
        return mesh.Build("goal");
    }
}
