namespace GameContent;

/// <summary>What comes up again where a vehicle went down: the sea would be empty otherwise.</summary>
internal sealed class Flotsam : Component
{
    private const float Delay = 0.5f;

    /// <summary>Waits below the ground.</summary>
    public SceneObject things = null!;

    private float _waited;

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        if (GameManager.win && vehicle is { isOnWaterHit: false } && RearWheelDrive.WorldPos.Y < Transform.Position.Y)
            Sink(vehicle);
        if (!(TriggerReset.isReseted || GameManager.win && vehicle is { isOnWaterHit: true }) || _waited > Delay || (_waited += Time.Delta) <= Delay)
            return;
        things.Transform.Position = Surface;
        things.SetActive(true);
    }

    private Vector3 Surface => RearWheelDrive.WorldPos with { Y = Transform.Position.Y };

    /// <summary>Nothing ends a run that is won already, and the eye would go down with the vehicle.</summary>
    private void Sink(RearWheelDrive vehicle)
    {
        vehicle.EnableWaterVelocity(Surface);
        if (CameraMove.Instance is not { } camera)
            return;
        camera.SetFinishTargetCameraPos(Surface);
        camera.SetState(CameraMove.State.finish);
        camera.updatePos = false;
    }
}
