namespace Palvane.Native;

/// <summary>Persistent scene objects that receive messages by name from code outside the game.</summary>
public static class NativeProxyUtility
{
    public const string NativeProxyParentName = "NativeProxyParent";

    private static readonly Dictionary<(Type Type, string Name), Component> Proxies = [];
    private static SceneObject? _nativeProxyParent;

    public static SceneObject NativeProxyParent
    {
        get
        {
            if (_nativeProxyParent == null)
            {
                _nativeProxyParent = new SceneObject(NativeProxyParentName);
                _nativeProxyParent.KeepAcrossScenes();
            }
            return _nativeProxyParent;
        }
    }

    public static T GetOrAddNativeProxy<T>(string name, params Type[] additionalComponents) where T : Component =>
        GetOrAddNativeProxy<T>(name, null, additionalComponents);

    /// <summary>
    /// Returns the proxy object with this name, or creates it. A new proxy's components are passed to the initializer before any of them
    /// runs.
    /// </summary>
    public static T GetOrAddNativeProxy<T>(
        string name,
        Action<T, IReadOnlyList<Component>>? initializer,
        params Type[] additionalComponents
    )
        where T : Component
    {
        if (GetNativeProxy<T>(name) is { } known)
            return known;
        var proxy = new SceneObject(name, NativeProxyParent);
        proxy.SetActive(false);
        var component = proxy.Add<T>();
        foreach (var type in additionalComponents)
            proxy.Add(type);
        Proxies[(typeof(T), name)] = component;
        initializer?.Invoke(component, proxy.All<Component>());
        proxy.SetActive(true);
        return component;
    }

    public static T? GetNativeProxy<T>(string name) where T : Component => ((T?)Proxies.GetValueOrDefault((typeof(T), name))).OrNone();

    /// <summary>Destroys a proxy object. Returns false if there was none.</summary>
    public static bool RemoveNativeProxy<T>(string name) where T : Component
    {
        if (!Proxies.Remove((typeof(T), name), out var component) || component == null)
            return false;
        EngineObject.Destroy(component.Object);
        return true;
    }
}
