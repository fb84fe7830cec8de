namespace Game;

/// <summary>Ends the character's run on foot.</summary>
public sealed class RunningStartEndTrigger : Component
{
    protected override void TriggerBegan(Collider other)
    {
        if (other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        if (other.Get<RagdollController>() is { } character)
            character.RunningStartEnd();
        Destroy(Object);
    }
}
