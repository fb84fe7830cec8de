namespace Palvane;

/// <summary>
/// A state machine for the whole application. The game has none; this interface contains only what the framework would need.
/// </summary>
[ServiceTypeKey("servicesFacade/servicesConfig/stateServiceType", "Palvane.States.StateService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IStateService : ICoreService
{
    bool HasStarted { get; }

    bool IsShuttingDown { get; }

    bool IsSwitchingStates { get; }

    event Action? StartSucceeded;

    event StateSwitchAction? ActiveStateChanged;

    void StartUp();

    void ShutDown(Action callback);

    void EnterState(string identifier);

    void ExitState(IState state);

    void RequestBack();
}
