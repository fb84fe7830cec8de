namespace GameContent;

/// <summary>Turns vehicles upright after something has thrown them up from below, so that they land on their wheels.</summary>
internal sealed class UprightLanding : Component
{
    /// <summary>Angular acceleration that turns a vehicle upright, in rad/s².</summary>
    private const float RightingAcceleration = 24;

    /// <summary>Damping of the vehicle's rotation while it turns upright, per second.</summary>
    private const float RightingDamping = 5;

    private bool _isThrown;

    public static void Build(SceneBuilder s, SceneObject scenery) => s.Object("OnWheels", scenery).Add<UprightLanding>();

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, Rigid.Kinematic: false } vehicle)
            return;
        _isThrown |= vehicle.undestroyableSemafor > 0;
        if (_isThrown)
            TurnUpright.Step(vehicle, RightingAcceleration, RightingDamping);
    }
}
