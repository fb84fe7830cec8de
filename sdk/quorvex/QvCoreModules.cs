namespace Zentrik.HyperCasual;

/// <summary>Lists the modules of the program, for crash reports and attribution.</summary>
public static class QvCoreModules
{
    private static readonly string[] Names =
    [
        "activity",
        "ad_quality",
        "advertisements",
        "advertising_id",
        "application_metadata",
        "assets",
        "attribution",
        "audio",
        "behaviour_host",
        "configuration",
        "consent",
        "core",
        "crash_reports",
        "cross_promo",
        "cross_promo_banner",
        "cross_promo_interstitial",
        "cross_promo_more_games",
        "cross_promo_rewarded",
        "data",
        "date_time",
        "files",
        "in_app_messaging",
        "input",
        "json",
        "localization",
        "log",
        "log_configurator",
        "mediation",
        "messaging",
        "native_proxies",
        "notifications",
        "play_statistics",
        "privacy",
        "reflection",
        "registry",
        "remote_config",
        "services_facade",
        "social_network",
        "states",
        "threading",
        "web",
        "workers",
    ];

    /// <summary>Version of each module by its name, and three entries about the build.</summary>
    public static IReadOnlyDictionary<string, string> Modules => field ??= Create();

    /// <summary>Returns a module's version number without the release channel. Empty for an unknown module.</summary>
    public static string GetVersion(string module) => Modules.GetValueOrDefault(module, "").Split('/')[0];

    private static OrderedDictionary<string, string> Create()
    {
        var modules = new OrderedDictionary<string, string>();
        foreach (var name in Names)
            modules[name] = QuorvexVersion.Version + ".0/beta";
        modules["Bundle Version"] = DeviceFacts.Version;
        modules["Product Name"] = DeviceFacts.ProductName;
        modules["Application Identifier"] = DeviceFacts.PackageId;
        return modules;
    }
}
