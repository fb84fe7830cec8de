namespace Game;

/// <summary>Turns a vehicle inside this volume toward the rotation of the volume, and slows its spin.</summary>
public sealed class TriggerVehicleRotation : Component
{
    protected override void TriggerStays(Collider other)
    {
        if (other.Object.Layer != RearWheelDrive.CarLayerValue || other.Body is null || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        var body = vehicle.rigid;
        body.Turn(Maths.Lerp(body.Rotation, Transform.Rotation, Time.Step));
        body.Spin *= 1 - Time.Step;
    }
}
