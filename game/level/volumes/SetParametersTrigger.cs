namespace Game;

/// <summary>
/// Marks the volume at the top of the slope. When the vehicle enters it, the player's upgrades take effect and the boost can be
/// used.
/// </summary>
public sealed class SetParametersTrigger : Component
{
    public SceneEvent OnTriggeredEvent = new();

    public void TriggerNow() => OnTriggeredEvent.Raise();
}
