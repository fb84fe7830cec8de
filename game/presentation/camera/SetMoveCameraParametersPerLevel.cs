namespace Game;

/// <summary>
/// Sets the rotation of the camera rig during the flight. In a level's scene, this applies to the level. On a vehicle's template, it
/// applies to the vehicle.
/// </summary>
public sealed class SetMoveCameraParametersPerLevel : Component
{
    /// <summary>Rotations of the camera that apply only to the listed vehicles.</summary>
    public sealed class CustomForVehicles
    {
        public List<string> vehicles = [];
        public Vector3 flyingAndLandingTargetRotationEuler = new(-60, 75, 0);

        public bool TryUse(string vehicleName)
        {
            if (!vehicles.Contains(vehicleName))
                return false;
            CameraMove.Instance!.flyingAndLandingTargetRotationEuler = flyingAndLandingTargetRotationEuler;
            return true;
        }
    }

    private const double AfterVehicle = 0.01;

    /// <summary>Whether this component is on a vehicle. It then applies its values when the run starts.</summary>
    public bool itsFromVehicle;

    /// <summary>Whether these values are applied after those that belong to the vehicle, and so replace them.</summary>
    public bool useAfterVehicle;

    public Vector3 flyingAndLandingTargetRotationEuler = new(-60, 75, 0);
    public CustomForVehicles[] customPerVehicles = [];

    private bool _waitsForStart;

    protected override void OnFirstFrame()
    {
        if (!itsFromVehicle && !useAfterVehicle)
        {
            SetCameraFlyingAndLandingTargetRotation();
        }
        else if (GameManager.Instance is { } game)
        {
            _waitsForStart = true;
            game.OnGameplayStart += SetCameraFlyingAndLandingTargetRotation;
        }
    }

    protected override void OnDestroyed()
    {
        CancelCall(SetCameraFlyingAndLandingTargetRotation);
        StopWaiting();
    }

    private void StopWaiting()
    {
        if (_waitsForStart && GameManager.Instance is { } game)
            game.OnGameplayStart -= SetCameraFlyingAndLandingTargetRotation;
        _waitsForStart = false;
    }

    public void SetCameraFlyingAndLandingTargetRotation()
    {
        StopWaiting();
        if (useAfterVehicle)
        {
            useAfterVehicle = false;
            CallLater(SetCameraFlyingAndLandingTargetRotation, AfterVehicle);
            return;
        }
        if (customPerVehicles.Length > 0 && NewCarCounterManager.Instance?.SelectedCarSettings is { } car)
        {
            foreach (var custom in customPerVehicles)
                if (custom.TryUse(car.name))
                    return;
        }
        CameraMove.Instance!.flyingAndLandingTargetRotationEuler = flyingAndLandingTargetRotationEuler;
    }
}
