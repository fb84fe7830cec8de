namespace Palvane;

/// <summary>Windows of the whole application. The game brings no such service.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/uiModuleType", "Palvane.UI.UIService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IUIService : ICoreService
{
    IWindow? FocusedWindow { get; }

    IActivityWindow? ActivityWindow { get; }

    void HideFocusedWindow();

    IWindow? GetWindow(string key);

    /// <summary>The window waits until others have let it show.</summary>
    bool IsInShowQueue(IWindow window);

    bool IsInHideQueue(IWindow window);
}
