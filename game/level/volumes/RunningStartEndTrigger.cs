namespace Game;

/// <summary>Ends the part of the course where the character runs on foot.</summary>
public sealed class RunningStartEndTrigger : Component
{
    protected override void TriggerBegan(Collider other)
    {
        if (other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        // A character who has already jumped only flies through this volume.
        if (other.Get<RagdollController>() is { isRunningStage: true } character)
            character.RunningStartEnd();
        Destroy(Object);
    }
}
