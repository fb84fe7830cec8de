/*
 * Gives code without a scene object access to frame events, coroutines and delayed calls by
 * forwarding them to a HostBehaviour component. Initialize creates that component on an object
 * that outlives scene changes, and must run before anyone subscribes to an event. A delayed call
 * is a waiting coroutine with a callback, and a coroutine with a callback runs inside a wrapper.
 * Two maps lead from the caller's routine or callback to what really runs, so that it can be
 * stopped.
 */
using Palvane.Utility;

namespace Palvane.Engine;

#pragma warning disable CS0618 // Old lookups still ask for the former interface.
[FormerlyKnownAs("Palvane.Engine.BehaviourHost")]
[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
[RequiredServices]
public class BehaviourHostService : CoreService, IBehaviourHostService, BehaviourHost
#pragma warning restore CS0618
{
    // Progress at which a wait is over. Slightly less than 1, because of rounding: sixty frames of 1/60 second must add up to a whole
    // second.
    private const double Whole = 1 - 1e-6;

    /// <summary>
    /// Maps the caller's routine to the wrapper that runs it. Callers only know their own routine,
    /// so StopRoutine needs this to find the wrapper.
    /// </summary>
    private readonly Dictionary<IEnumerator, IEnumerator> _callbackRoutinesMap = [];
    /// <summary>
    /// Maps a callback to its latest wait. Delegates are equal if target and method are equal, so
    /// CancelInvokeAfter also finds the entry with a newly created delegate.
    /// </summary>
    private readonly Dictionary<Action, IEnumerator> _invokeAfterCallbackMap = [];
    private HostBehaviour? _behaviour;

    public BehaviourHostService() => ThreadUtility.InvokeAwaitingCallbacks();

    public virtual event Action? FrameUpdate
    {
        add => Behaviour.FrameUpdateEvent += value;
        remove => Behaviour.FrameUpdateEvent -= value;
    }

    public virtual event Action? LateFrameUpdate
    {
        add => Behaviour.LateFrameUpdateEvent += value;
        remove => Behaviour.LateFrameUpdateEvent -= value;
    }

    public virtual event Action<bool>? ApplicationPause
    {
        add => Behaviour.ApplicationPauseEvent += value;
        remove => Behaviour.ApplicationPauseEvent -= value;
    }

    public virtual event Action<bool>? ApplicationFocus
    {
        add => Behaviour.ApplicationFocusEvent += value;
        remove => Behaviour.ApplicationFocusEvent -= value;
    }

    public virtual event Action? ApplicationQuit
    {
        add => Behaviour.ApplicationQuitEvent += value;
        remove => Behaviour.ApplicationQuitEvent -= value;
    }

    public virtual event Action? Disable
    {
        add => Behaviour.DisableEvent += value;
        remove => Behaviour.DisableEvent -= value;
    }

    // The component that runs all callbacks. Returned even after it was destroyed, because objects that end later still need to
    // unsubscribe.
    private HostBehaviour Behaviour => ReferenceEquals(_behaviour, null)
        ? throw new InvalidOperationException("The behaviour host has not been started.")
        : _behaviour;

    public virtual void InvokeAfterRealtime(Action? callback, float time) => Delay(callback, WaitRealTime(time));

    public virtual void InvokeAfter(Action? callback, float time) => Delay(callback, WaitGameTime(time));

    public virtual void CancelInvokeAfter(Action callback)
    {
        if (!_invokeAfterCallbackMap.Remove(callback, out var wait))
        {
            Log.Warning("Could not find delegate. Impossible to cancel invokation.");
            return;
        }
        StopRoutine(wait);
    }

    public virtual Routine? StartRoutine(IEnumerator routine) => _behaviour.OrNone()?.StartRoutine(routine);

    public virtual Routine? StartRoutine(IEnumerator routine, Action<IEnumerator>? callback)
    {
        if (_behaviour == null)
            return null;
        var wrapper = HostRoutine(routine, callback);
        // Entered before the start, so that the wrapper finds its entry to remove even if the
        // routine ends at once.
        _callbackRoutinesMap[routine] = wrapper;
        return _behaviour.StartRoutine(wrapper);
    }

    public virtual void StopRoutine(IEnumerator routine)
    {
        if (_behaviour == null)
            return;
        // Stopping the wrapper keeps the callback from being called, because the wrapper calls it
        // only after the routine has ended.
        if (_callbackRoutinesMap.Remove(routine, out var wrapper))
            _behaviour.StopRoutine(wrapper);
        _behaviour.StopRoutine(routine);
    }

    protected override void Initialize()
    {
        var host = new SceneObject("BehaviourHost");
        _behaviour = host.Add<HostBehaviour>();
        host.KeepAcrossScenes();
        // From here on the component runs the queued actions in each frame, so ThreadUtility stops
        // posting them to the synchronization context.
        ThreadUtility.HasHost = true;
    }

    protected override void Deinitialize()
    {
        // Cleared before the host is destroyed, so that actions queued from now on are posted
        // instead of waiting for a frame step that won't come.
        ThreadUtility.HasHost = false;
        if (_behaviour == null)
            return;
        _behaviour.StopAllRoutines();
        _callbackRoutinesMap.Clear();
        EngineObject.Destroy(_behaviour.Object);
    }

    /// <summary>
    /// Adds each frame's share of the time and yields at least once. With 0.5 seconds and frames of
    /// 0.2, progress goes 0.4, 0.8, 1.2, so it ends after three yields. With a time of 0 it ends
    /// after one.
    /// </summary>
    private static IEnumerator WaitRealTime(double time)
    {
        var progress = 0.0;
        do
        {
            progress += Time.RealDelta / time;
            yield return null;
        }
        while (progress < Whole);
    }

    /// <summary>
    /// Counts like WaitRealTime, but a positive wait stands still while Time.Delta is 0.
    /// </summary>
    private static IEnumerator WaitGameTime(double time)
    {
        var progress = 0.0;
        do
        {
            progress += Time.Delta / time;
            yield return null;
        }
        while (progress < Whole);
    }

    private void Delay(Action? callback, IEnumerator wait)
    {
        if (callback is null)
            return;
        _invokeAfterCallbackMap[callback] = wait;
        StartRoutine(wait, _ =>
        {
            // Removed before the call, so that a callback which schedules itself again keeps its
            // new entry.
            _invokeAfterCallbackMap.Remove(callback);
            callback();
        });
    }

    private IEnumerator HostRoutine(IEnumerator routine, Action<IEnumerator>? callback)
    {
        // Hands the routine to the engine as a nested coroutine; the lines below run only when it
        // has finished.
        yield return routine;
        _callbackRoutinesMap.Remove(routine);
        callback?.Invoke(routine);
    }
}
