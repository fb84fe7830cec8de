namespace GameContent;

/// <summary>Turns vehicles that were thrown up from below upright, so that they land on their wheels.</summary>
internal sealed class UprightLanding : Component
{
    // Angular acceleration toward standing upright, in radians per second squared, and its damping.
    private const float RightingAcceleration = 24;
    private const float RightingDamping = 5;

    private bool _isThrown;

    public static void Build(SceneBuilder s, SceneObject scenery) => s.Object("OnWheels", scenery).Add<UprightLanding>();

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, Rigid.Kinematic: false } vehicle)
            return;
        _isThrown |= vehicle.undestroyableSemafor > 0;
        if (_isThrown)
            ProudLanding.Right(vehicle, RightingAcceleration, RightingDamping);
    }
}
