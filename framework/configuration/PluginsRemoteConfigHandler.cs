using Palvane.Config;

namespace Palvane.Initialization;

/// <summary>Gets the configuration patch from the values that the native plug-ins download.</summary>
public class PluginsRemoteConfigHandler : IRemoteConfigHandler
{
    private string? _coreDiffKey;

    public bool IsAwaitable => false;

    public void Initialize(Action? configDownloadedCallback)
    {
        _coreDiffKey = Core
            .Config?.GetDeserializedPropertyTree<PluginsRemoteHandlerConfig>(PluginsRemoteHandlerConfig.NodeKey)
            ?.coreDiffKey;
        if (!string.IsNullOrEmpty(_coreDiffKey))
            Core.InitializationSucceeded += FollowPlugins;
        configDownloadedCallback?.Invoke();
    }

    public void Deinitialize(Action? callback)
    {
        Core.InitializationSucceeded -= FollowPlugins;
        if (Core.Plugins is { } plugins)
        {
            plugins.Initialized -= FollowConfiguration;
            plugins.Configuration.Downloaded -= TryApplyPatch;
        }
        callback?.Invoke();
    }

    private void FollowPlugins()
    {
        if (Core.Plugins is not { } plugins)
            return;
        if (plugins.IsInitialized)
            FollowConfiguration();
        else
            plugins.Initialized += FollowConfiguration;
    }

    private void FollowConfiguration()
    {
        Core.Plugins!.Initialized -= FollowConfiguration;
        TryApplyPatch();
        Core.Plugins.Configuration.Downloaded += TryApplyPatch;
    }

    private void TryApplyPatch()
    {
        var patch = Core.Plugins?.Configuration.GetString(_coreDiffKey!, "");
        if (!string.IsNullOrEmpty(patch))
            ConfigTools.ApplyPatch(patch, save: true);
    }
}
