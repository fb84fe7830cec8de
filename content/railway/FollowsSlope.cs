namespace GameContent;

/// <summary>
/// A wagon stays as steep as its engine until that leaps: over the crest of a slope it would be thrown up and stand on end before
/// the eye.
/// </summary>
internal sealed class FollowsSlope : Component
{
    /// <summary>Radians a second for each radian that it is off.</summary>
    private const float Grip = 14;

    public RearWheelDrive engine = null!;

    private Body _body = null!;

    protected override void OnCreated() => _body = Get<Body>()!;

    protected override void PhysicsStep()
    {
        if (engine == null || engine.afterJump)
            Enabled = false;
        else
            _body.Spin = Vector3.Cross(Transform.Up, engine.Transform.Up) * Grip;
    }
}
