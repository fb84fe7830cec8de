namespace GameContent;

/// <summary>A rear wheel comes off where a flight ends. The front ones stay on in every blow, and hold the lamps up.</summary>
internal sealed class LostWheel : Component
{
    private RearWheelDrive _vehicle = null!;

    protected override void OnFirstFrame() => _vehicle = Get<RearWheelDrive>()!;

    protected override void PhysicsStep()
    {
        if (!_vehicle.braking)
            return;
        var damage = _vehicle.carDamageController!;
        // The left one: the eye is on the right.
        damage.DetachWheel(damage.frontWheelColliders.Length, 1, true);
        Enabled = false;
    }
}
