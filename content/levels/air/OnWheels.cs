namespace GameContent;

/// <summary>Who is thrown up from below comes down on his wheels again.</summary>
internal sealed class OnWheels : Component
{
    // Radians a second each second, toward standing upright.
    private const float Righting = 24;
    private const float Calm = 5;

    private bool _isThrown;

    public static void Build(SceneBuilder s, SceneObject scenery) => s.Object("OnWheels", scenery).Add<OnWheels>();

    protected override void PhysicsStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, Rigid.Kinematic: false } vehicle)
            return;
        _isThrown |= vehicle.undestroyableSemafor > 0;
        if (_isThrown)
            ProudLanding.Right(vehicle, Righting, Calm);
    }
}
