namespace Game;

/// <summary>A pedal that moves down while the finger presses it.</summary>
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
