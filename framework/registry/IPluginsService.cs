namespace Palvane;

/// <summary>Native plug-ins. The game has none; this interface contains only what the framework would need.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/pluginsServiceType", "Palvane.TestPlugins.TestPluginsService")]
public interface IPluginsService : ICoreService
{
    event Action? Initialized;

    ISystem System { get; }

    ITracking Tracking { get; }

    IRemoteConfiguration Configuration { get; }

    interface ISystem
    {
        event Action? DisableAllTouches;

        event Action? EnableAllTouches;
    }

    interface ITracking
    {
        void LogEvent(string name);
    }

    interface IRemoteConfiguration
    {
        event Action? Downloaded;

        string GetString(string key, string defaultValue);
    }
}
