namespace Game;

/// <summary>Turns the camera to another angle while the flying vehicle is inside this volume.</summary>
public sealed class CameraRotationTrigger : Component
{
    private const float SameSquared = 1e-10f;

    public bool changeSpeed = true;
    public float rotationSpeed = 6;
    public bool changeRotation = true;
    public Vector3 flyingAndLandingTargetRotationEuler = new(-60, 75, 0);

    // The camera rig's original values. They are stored when the vehicle enters, and restored when it leaves.
    private float _defRotationSpeed;
    private Vector3 _defFlyingAndLandingTargetRotationEuler;

    private int _triggerCount;

    protected override void OnFirstFrame()
    {
        if (Get<Renderer>() is { } renderer)
            renderer.Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is null)
            return;
        if (_triggerCount++ > 0)
            return;
        var rig = CameraMove.Instance!;
        _defRotationSpeed = rig.speed;
        if (changeSpeed)
        {
            rig.StopAnimSpeed();
            rig.speed = rotationSpeed;
        }
        _defFlyingAndLandingTargetRotationEuler = rig.flyingAndLandingTargetRotationEuler;
        if (changeRotation)
            rig.flyingAndLandingTargetRotationEuler = flyingAndLandingTargetRotationEuler;
    }

    /// <summary>
    /// Restores the camera's values when the vehicle leaves, except those that something else has changed in the meantime.
    /// </summary>
    protected override void TriggerEnded(Collider other)
    {
        if (_triggerCount <= 0 || other.Above<RearWheelDrive>() is null || --_triggerCount > 0)
            return;
        var rig = CameraMove.Instance!;
        if (changeRotation
            && Vector3.DistanceSquared(rig.flyingAndLandingTargetRotationEuler, flyingAndLandingTargetRotationEuler) < SameSquared)
            rig.flyingAndLandingTargetRotationEuler = _defFlyingAndLandingTargetRotationEuler;
        if (changeSpeed && rig.speed == rotationSpeed)
            rig.DoAnimSpeed(_defRotationSpeed);
    }
}
