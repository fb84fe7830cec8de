namespace GameContent;

/// <summary>
/// Detaches a rear wheel when a flight ends. The front wheels always stay on, so that the headlights don't drop.
/// </summary>
internal sealed class LostWheel : Component
{
    private RearWheelDrive _vehicle = null!;

    protected override void OnFirstFrame() => _vehicle = Get<RearWheelDrive>()!;

    protected override void PhysicsStep()
    {
        if (!_vehicle.braking)
            return;
        var damage = _vehicle.carDamageController!;
        // Detach the left wheel. The camera sees the right side, which should stay complete.
        damage.DetachWheel(damage.frontWheelColliders.Length, 1, true);
        Enabled = false;
    }
}
