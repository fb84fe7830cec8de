namespace GameContent;

/// <summary>
/// Keeps a wagon at the same angle as its engine until take-off. Otherwise the top of a slope would throw the wagon into the air, in front
/// of the camera.
/// </summary>
internal sealed class FollowsSlope : Component
{
    /// <summary>Speed at which a wagon turns back to the engine's slope, in radians per second for each radian of difference.</summary>
    private const float CorrectionRate = 14;

    public RearWheelDrive engine = null!;

    private Body _body = null!;

    protected override void OnCreated() => _body = Get<Body>()!;

    protected override void PhysicsStep()
    {
        if (engine == null || engine.afterJump)
            Enabled = false;
        else
            _body.Spin = Vector3.Cross(Transform.Up, engine.Transform.Up) * CorrectionRate;
    }
}
