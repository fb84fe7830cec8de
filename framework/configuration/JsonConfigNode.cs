using Palvane.Utility;

namespace Palvane.Config;

/// <summary>Base of configuration nodes that are stored in the configuration document under the name of their type.</summary>
public abstract class JsonConfigNode : IExternalUpdateController, IExternalUpdateNotifier
{
    public event Action? UpdatedExternally;

    public virtual bool WantsExternalUpdates => true;

    public static string GetTypeName(Type type) => ReflectionUtility.GetStrippedTypeName(type);

    public static string GetConfigKey(Type type) => GetTypeName(type);

    void IExternalUpdateNotifier.UpdatedExternally()
    {
        OnContentExternallyUpdated();
        UpdatedExternally?.Invoke();
    }

    protected virtual void OnContentExternallyUpdated()
    {
    }
}
