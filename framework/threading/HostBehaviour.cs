using Palvane.Utility;

namespace Palvane.Engine;

/// <summary>
/// Raises events when the engine updates a frame, pauses or quits, and runs actions that other threads have queued for the main thread.
/// </summary>
public class HostBehaviour : Component
{
    public event Action? FrameUpdateEvent;

    public event Action? LateFrameUpdateEvent;

    public event Action<bool>? ApplicationPauseEvent;

    public event Action<bool>? ApplicationFocusEvent;

    public event Action? ApplicationQuitEvent;

    public event Action? DisableEvent;

    protected override void FrameStep()
    {
        Guarded.Raise(FrameUpdateEvent);
        ThreadUtility.InvokeAwaitingCallbacks();
    }

    protected override void LateStep() => Guarded.Raise(LateFrameUpdateEvent);

    protected override void OnPause(bool paused) => Guarded.Raise(ApplicationPauseEvent, paused);

    protected override void OnFocus(bool focused) => Guarded.Raise(ApplicationFocusEvent, focused);

    protected override void OnQuit() => Guarded.Raise(ApplicationQuitEvent);

    protected override void OnDisabled() => Guarded.Raise(DisableEvent);
}
