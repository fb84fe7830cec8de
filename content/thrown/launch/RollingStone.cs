namespace GameContent;

/// <summary>A stone that rolls down once a character is thrown.</summary>
internal sealed class RollingStone : Component
{
    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Roll;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Roll;

    private void Roll() => Get<Body>()!.Kinematic = false;
}
