namespace Palvane;

/// <summary>A bundle of native plug-ins. The game brings none; what the framework would ask of one stands here.</summary>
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
