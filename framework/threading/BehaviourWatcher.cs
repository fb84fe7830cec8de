namespace Palvane.Engine;

/// <summary>Notifies others when its object is enabled, disabled or destroyed.</summary>
public class BehaviourWatcher : Component
{
    public event Action? Destroyed;

    // Raised when the object is enabled. The event hides the component's own Enabled property, which has the same name.
    public new event Action? Enabled;

    public event Action? Disabled;

    protected override void OnDestroyed() => Destroyed?.Invoke();

    protected override void OnEnabled() => Enabled?.Invoke();

    protected override void OnDisabled() => Disabled?.Invoke();
}
