namespace Palvane;

/// <summary>Windows of the whole application. The game brings no such service.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/uiModuleType", "Palvane.UI.UIService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IUIService : ICoreService
{
    IWindow? FocusedWindow { get; }

    IWindow? ActivityWindow { get; }

    void HideFocusedWindow();
}
