namespace Game;

/// <summary>Notifies listeners when the vehicle first enters and first leaves this volume.</summary>
public sealed class ColliderTriggerEvent : Component
{
    private const float NoForce = 0.0001f;

    public SceneEvent TriggerEnteredEvent = new();
    public SceneEvent TriggerExitedEvent = new();

    /// <summary>Strength of a steady force that rolls the vehicle to one side after the vehicle has entered this volume.</summary>
    public float constantInputForceZ;

    private bool wasEnter;
    private bool wasExit;

    protected override void OnFirstFrame()
    {
        if (Get<Collider>() is { } volume)
            volume.IsTrigger = true;
    }

    private static bool IsVehicle(Collider other) =>
        other.Object.Layer == RearWheelDrive.CarLayerValue || other.Above<RearWheelDrive>() is not null;

    protected override void TriggerBegan(Collider other)
    {
        if (wasEnter || !IsVehicle(other))
            return;
        wasEnter = true;
        TriggerEnteredEvent.Raise();
        if (Math.Abs(constantInputForceZ) >= NoForce)
            NewCarCounterManager.Instance?.CarScript?.SetInputConstantForceState(true, constantInputForceZ);
    }

    protected override void TriggerEnded(Collider other)
    {
        if (wasExit || !IsVehicle(other))
            return;
        wasExit = true;
        TriggerExitedEvent.Raise();
    }
}
