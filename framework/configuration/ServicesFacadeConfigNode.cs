using Palvane.Initialization;

namespace Palvane.Config;

/// <summary>Settings for the start of the service registry.</summary>
public class ServicesFacadeConfigNode : ConfigNode
{
    public const string NodeKey = "servicesFacade";
    public const string CoreServicesConfigPath = "servicesFacade/servicesConfig";

    public bool initializeCoreAutomatically = true;
    public string? remoteConfigHandlerTypeName = typeof(PluginsRemoteConfigHandler).FullName;
    public bool waitForRemoteConfig;
    public ServicesConfig servicesConfig = new();

    /// <summary>Full names of services whose failure is ignored during the start.</summary>
    public List<string>? ignoredInitializationFailureTypes = [];

    public override string Key => NodeKey;
}
