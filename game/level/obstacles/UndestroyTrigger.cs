namespace Game;

/// <summary>While the vehicle is in this volume, collisions do not crash it.</summary>
public sealed class UndestroyTrigger : Component
{
    protected override void OnFirstFrame()
    {
        if (Get<Renderer>() is { } look)
            look.Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is { } vehicle)
            vehicle.undestroyableSemafor++;
    }

    protected override void TriggerEnded(Collider other)
    {
        if (other.Above<RearWheelDrive>() is { undestroyableSemafor: > 0 } vehicle)
            vehicle.undestroyableSemafor--;
    }
}
