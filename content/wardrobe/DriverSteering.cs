namespace GameContent;

/// <summary>Lets players steer a thrown driver to the left and right with the finger.</summary>
internal sealed class DriverSteering : Component
{
    /// <summary>How far to each side the finger can steer the driver, in metres.</summary>
    public float reach = 9;

    /// <summary>How far the finger has to move to steer the driver by <see cref="reach"/>, in pixels.</summary>
    private const float PixelsToReach = 300;

    /// <summary>Largest sideways speed of the driver, in metres per second.</summary>
    private const float MaxSpeed = 11;

    /// <summary>How fast the driver approaches the position that the finger steers to, per second.</summary>
    private const float SteeringRate = 2.2f;

    /// <summary>Largest sideways acceleration of the driver, in m/s².</summary>
    private const float MaxAcceleration = 30;

    private Body[] _limbs = [];

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid: { } hips } driver)
            return;
        if (_limbs.Length == 0)
            _limbs = [.. driver.ragdollObject!.AllBelow<Body>()];
        var wantedX = Maths.Clamp(driver.currentMouseDelta / PixelsToReach, -1, 1) * reach;
        var wanted = Maths.Clamp((wantedX - hips.Position.X) * SteeringRate, -MaxSpeed, MaxSpeed);
        var change = Maths.Clamp(wanted - hips.Velocity.X, -MaxAcceleration * Time.Delta, MaxAcceleration * Time.Delta);
        foreach (var limb in _limbs)
            limb.Velocity += new Vector3(change, 0, 0);
    }
}
