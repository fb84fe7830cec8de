namespace Game;

/// <summary>Marks the volume at the top of the slope where the vehicle takes its drive parameters.</summary>
public sealed class SetParametersTrigger : Component
{
    public SceneEvent OnTriggeredEvent = new();

    public void TriggerNow() => OnTriggeredEvent.Raise();
}
