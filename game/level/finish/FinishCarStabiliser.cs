/*
 * Remembers the body of a vehicle that enters, then each frame eases its X position, yaw and roll
 * toward zero, clears its spin and holds the camera's position updates off. Pitch is kept.
 */
namespace Game;

/// <summary>Steers the vehicle to the middle of the lane and keeps it upright.</summary>
public sealed class FinishCarStabiliser : Component
{
    private const float Rate = 6;

    private Body? _rwdRigid;

    protected override void OnFirstFrame() => _rwdRigid = null;

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        _rwdRigid = vehicle.rigid;
        vehicle.carDamageController.OrNone()?.DisableCollislions();
    }

    protected override void FrameStep()
    {
        if (_rwdRigid == null)
            return;
        // At 0.02 s per frame this is 0.12, so X = 2 becomes 1.76. The clamp prevents overshooting
        // after a long frame.
        var t = Maths.Clamp01(Rate * Time.Delta);
        var position = _rwdRigid.Position;
        _rwdRigid.Move(position with { X = position.X * (1 - t) });
        _rwdRigid.Spin = Vector3.Zero;
        var rotation = _rwdRigid.Rotation;
        _rwdRigid.Turn(Maths.Lerp(rotation, Maths.FromEuler(Maths.ToEuler(rotation).X, 0, 0), t));
        if (CameraMove.Instance is { } camera)
            camera.updatePos = false;
    }
}
