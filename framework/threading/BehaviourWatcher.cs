namespace Palvane.Engine;

/// <summary>Notifies others when its object is enabled, disabled or destroyed.</summary>
public class BehaviourWatcher : Component
{
    public event Action? Destroyed;

    // The events hide the component's own switch, which has the same name.
    public new event Action? Enabled;

    public event Action? Disabled;

    protected override void OnDestroyed() => Destroyed?.Invoke();

    protected override void OnEnabled() => Enabled?.Invoke();

    protected override void OnDisabled() => Disabled?.Invoke();
}
