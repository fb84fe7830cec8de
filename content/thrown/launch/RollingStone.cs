namespace GameContent;

/// <summary>Lies still until somebody is thrown, and rolls down then.</summary>
internal sealed class RollingStone : Component
{
    private static readonly Vector3 Push = new(0, 0, 7);

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Roll;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Roll;

    private void Roll()
    {
        var body = Get<Body>()!;
        body.Kinematic = false;
        body.Velocity = Push;
    }
}
