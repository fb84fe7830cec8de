namespace GameContent;

/// <summary>
/// Turns a character who is steered over the ground onto his belly. On his side he would tumble, and lose speed in every
/// bend.
/// </summary>
internal sealed class BellyDown : Component
{
    /// <summary>Turning speed in radians per second, when he lies exactly on his side.</summary>
    private const float TurnRate = 8;

    private Body _body = null!;

    protected override void OnCreated() => _body = Get<Body>()!;

    protected override void PhysicsStep()
    {
        if (!_body.Kinematic && PlayerInput.PointerHeld && Swerve.IsNow)
            _body.Spin = Vector3.Cross(_body.Transform.Forward, -Vector3.UnitY) * TurnRate;
    }
}
