namespace GameContent;

/// <summary>After the kick, a finger that moves on bends the way of the ball: around a keeper who has already made up his mind.</summary>
internal sealed class Bend : SidewaysMover
{
    /// <summary>Metres a second, each second, with the finger as far aside as it counts.</summary>
    private const float Most = 11;

    /// <summary>A ball that is slower, or lies on the ground, only rolls.</summary>
    private const float Slow = 7;

    public static void Put(SceneBuilder s)
    {
        var bend = s.Object("Bend").Add<Bend>();
        (bend.moveRangeMinMax, bend.viewportPercentToMaxPos) = (Most, 0.25f);
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Begin;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Begin;

    protected override void OnFirstFrame() => Enabled = false;

    /// <summary>From where the finger is now.</summary>
    private void Begin()
    {
        Enabled = true;
        if (PlayerInput.PointerHeld)
            InputDown();
    }

    protected override void FrameStep()
    {
        if (!FollowPointer())
            return;
        DragTarget(1);
        EndFrame();
    }

    protected override void PhysicsStep()
    {
        if (PlayerInput.PointerHeld && GameManager.inGameplay && !GameManager.win && CameraController.Instance?.target.OrNone()?.Object.Get<Body>() is { Kinematic: false } ball && ball.Velocity.Z > Slow)
            ball.Velocity += new Vector3(moveTarget * Time.Step, 0, 0);
    }
}
