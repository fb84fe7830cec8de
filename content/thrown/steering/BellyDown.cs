namespace GameContent;

/// <summary>
/// Turns who is steered over a ground onto his belly, whichever way he was struck: on an edge of his he would tumble, and every
/// bend would cost him his speed.
/// </summary>
internal sealed class BellyDown : Component
{
    /// <summary>Radians a second, for each one that he is off.</summary>
    private const float Rate = 8;

    private Body _body = null!;

    protected override void OnCreated() => _body = Get<Body>()!;

    protected override void PhysicsStep()
    {
        if (!_body.Kinematic && PlayerInput.PointerHeld && Swerve.IsNow)
            _body.Spin = Vector3.Cross(_body.Transform.Forward, -Vector3.UnitY) * Rate;
    }
}
