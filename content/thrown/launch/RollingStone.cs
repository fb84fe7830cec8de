namespace GameContent;

/// <summary>A stone that rolls down once a character is thrown.</summary>
internal sealed class RollingStone : Component
{
    private static readonly Vector3 StartVelocity = new(0, 0, 7);

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Roll;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Roll;

    private void Roll()
    {
        var body = Get<Body>()!;
        body.Kinematic = false;
        body.Velocity = StartVelocity;
    }
}
