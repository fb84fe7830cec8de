namespace GameContent;

/// <summary>A boulder that starts to roll down the stairs as soon as the character is thrown.</summary>
internal sealed class RollingStone : Component
{
    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Roll;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Roll;

    private void Roll() => Get<Body>()!.Kinematic = false;
}
