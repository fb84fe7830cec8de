namespace Game;

/// <summary>Activates or deactivates objects depending on one debug flag.</summary>
public sealed class DebugValueChecker : Component
{
    public DebugValueType debugValue = DebugValueType.HUD_ENABLED;
    public SceneObject?[] objects = [];
    public SceneEvent EnableEvent = new();
    public SceneEvent DisableEvent = new();

    protected override void OnCreated() => DebugController.DebugValueChangedEvent += DebugValueChanged;

    protected override void OnDestroyed() => DebugController.DebugValueChangedEvent -= DebugValueChanged;

    public void DebugValueChanged(DebugValueType type, bool value)
    {
        if (type != debugValue)
            return;
        objects.SetActive(value);
        (value ? EnableEvent : DisableEvent).Raise();
    }
}
