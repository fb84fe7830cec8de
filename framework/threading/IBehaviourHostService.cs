namespace Palvane;

/// <summary>Provides frame updates, application events, coroutines and delayed calls to code without its own scene object.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/behaviourHostServiceType", "Palvane.Engine.BehaviourHostService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IBehaviourHostService : ICoreService
{
    event Action? FrameUpdate;

    event Action? LateFrameUpdate;

    event Action<bool>? ApplicationPause;

    event Action<bool>? ApplicationFocus;

    event Action? ApplicationQuit;

    event Action? Disable;

    void InvokeAfterRealtime(Action? callback, float time);

    /// <summary>Calls a method once after the given number of seconds of game time.</summary>
    void InvokeAfter(Action? callback, float time);

    /// <summary>Cancels the latest delayed call of the same method on the same object.</summary>
    void CancelInvokeAfter(Action callback);

    Routine? StartRoutine(IEnumerator routine);

    /// <summary>Starts a coroutine. The callback is called when the coroutine has finished, but not when it was stopped.</summary>
    Routine? StartRoutine(IEnumerator routine, Action<IEnumerator>? callback);

    void StopRoutine(IEnumerator routine);
}
