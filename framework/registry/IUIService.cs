namespace Palvane;

/// <summary>Manages the windows of the whole application. The game has no such service.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/uiModuleType", "Palvane.UI.UIService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IUIService : ICoreService
{
    IWindow? FocusedWindow { get; }

    IActivityWindow? ActivityWindow { get; }

    void HideFocusedWindow();

    IWindow? GetWindow(string key);

    /// <summary>Whether the window waits for other windows before it can be shown.</summary>
    bool IsInShowQueue(IWindow window);

    bool IsInHideQueue(IWindow window);
}
