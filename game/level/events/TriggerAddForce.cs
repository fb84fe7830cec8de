namespace Game;

/// <summary>Pushes bodies when the vehicle enters this volume.</summary>
public sealed class TriggerAddForce : Component
{
    public Body?[] rigidsToAddForce = [];

    /// <summary>Velocity added to each body, in metres per second.</summary>
    public Vector3 forceToAdd;

    private bool triggered;

    protected override void TriggerBegan(Collider other)
    {
        if (!triggered && other.Object.Layer == RearWheelDrive.CarLayerValue)
            AddForce();
    }

    public void AddForce()
    {
        triggered = true;
        foreach (var body in rigidsToAddForce)
            body.OrNone()?.AddForce(forceToAdd, ForceMode.VelocityChange);
    }
}
