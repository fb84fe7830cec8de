namespace GameContent;

/// <summary>Up to the kick, a finger that moves takes the one who kicks and his ball to the side.</summary>
internal sealed class Dribble : Component
{
    /// <summary>Shows where the ball will go.</summary>
    public SceneObject way = null!;

    public static void AddTo(SceneBuilder s, RearWheelDrive kicker)
    {
        var mover = kicker.Object.Add<TransformMoveOnInput>();
        (mover.multipierByVelocityMultiplier, mover.viewportPercentToMaxPos, mover.rotateRangeMinMin) = (10, 0.3f, 0);
        var way = s.Put("Way", KickAim.Line, Paints.Matte, kicker.Object, Pitch.Spot).WithoutShadow();
        kicker.Object.Add<Dribble>().way = way;
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += End;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= End;

    private void End()
    {
        Get<TransformMoveOnInput>()!.GameplayStop();
        way.SetActive(false);
    }
}
