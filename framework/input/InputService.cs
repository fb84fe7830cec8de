namespace Palvane.Input;

/// <summary>Creates the event system that the application's screens need.</summary>
[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
[RequiredServices]
public class InputService : CoreService, IInputService
{
    private EventSystem? _eventSystem;

    public virtual EventSystem? EventSystem => _eventSystem.OrNone();

    protected override void Initialize()
    {
        var config = Core.Config?.GetDeserializedPropertyTree<InputConfig>(InputConfig.NodeKey).OrNone();
        if (config?.createEventSystem != false)
            _eventSystem = EventSystem.Ensure();
    }

    protected override void Deinitialize()
    {
        if (_eventSystem != null)
            EngineObject.Destroy(_eventSystem.Object);
    }
}
