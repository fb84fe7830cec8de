namespace Palvane.Engine;

/// <summary>Tells others when its object comes and goes.</summary>
public class BehaviourWatcher : Component
{
    public event Action? Destroyed;

    // Named after what they tell; the component's own switch has the same name.
    public new event Action? Enabled;

    public event Action? Disabled;

    protected override void OnDestroyed() => Destroyed?.Invoke();

    protected override void OnEnabled() => Enabled?.Invoke();

    protected override void OnDisabled() => Disabled?.Invoke();
}
