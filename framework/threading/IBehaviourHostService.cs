namespace Palvane;

/// <summary>Frames, notices, routines and delayed calls for code without a scene object of its own.</summary>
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

    /// <summary>After that much game time.</summary>
    void InvokeAfter(Action? callback, float time);

    /// <summary>Takes back the latest delayed call of an equal callback: the same object and method.</summary>
    void CancelInvokeAfter(Action callback);

    Routine? StartRoutine(IEnumerator routine);

    /// <summary>The callback gets the routine when it has finished, not when it was stopped.</summary>
    Routine? StartRoutine(IEnumerator routine, Action<IEnumerator>? callback);

    void StopRoutine(IEnumerator routine);
}
