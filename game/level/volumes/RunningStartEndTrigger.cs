namespace Game;

/// <summary>Ends the character's run on foot.</summary>
public sealed class RunningStartEndTrigger : Component
{
    protected override void TriggerBegan(Collider other)
    {
        if (other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        // Whoever has leapt before the edge flies through it.
        if (other.Get<RagdollController>() is { isRunningStage: true } character)
            character.RunningStartEnd();
        Destroy(Object);
    }
}
