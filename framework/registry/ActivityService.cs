namespace Palvane;

[InitializeAfterServices(typeof(ILoggerConfiguratorService), typeof(IStateService), typeof(IUIService))]
[RequiredServices]
public class ActivityService : AsyncCoreService, IActivityService
{
    private int _entered;

    public bool IsEntered => _entered > 0;

    public void Enter(bool withTransition, Action<bool>? callback)
    {
        _entered++;
        callback?.Invoke(true);
    }

    public void Enter(bool withTransition) => Enter(withTransition, null);

    public void Enter(Action<bool>? callback) => Enter(true, callback);

    public void Enter() => Enter(true, null);

    public void Exit(bool withTransition, Action<bool>? callback)
    {
        _entered--;
        callback?.Invoke(true);
    }

    public void Exit(Action<bool>? callback) => Exit(true, callback);

    public void Exit(bool withTransition) => Exit(withTransition, null);

    public void Exit() => Exit(true, null);

    protected override void Initialize(Action<bool> callback) => callback(true);

    protected override void Deinitialize(Action callback) => callback();
}
