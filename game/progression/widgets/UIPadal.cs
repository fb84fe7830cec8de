namespace Game;

/// <summary>A pedal that goes down with the finger.</summary>
public sealed class UIPadal : Component
{
    public SceneObject? padalOn;
    public SceneObject? padalOff;

    protected override void OnFirstFrame() => Show(false);

    protected override void FrameStep() => Show(PlayerInput.AnyHeld);

    private void Show(bool pressed)
    {
        padalOn.OrNone()?.SetActive(pressed);
        padalOff.OrNone()?.SetActive(!pressed);
    }
}
