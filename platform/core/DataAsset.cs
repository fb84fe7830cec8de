/*
 * Creates settings objects from code: both Create methods construct the asset first and call
 * OnCreated afterwards, while OnDestroyed runs through Released as soon as the asset is destroyed.
 */
namespace Stage;

/// <summary>A record of settings that is not part of a scene.</summary>
public abstract class DataAsset : EngineObject
{
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    public static T Create<T>(Action<T>? fill = null) where T : DataAsset, new()
    {
        var asset = new T();
        // Runs before OnCreated, so that OnCreated already sees the values set by the caller.
        fill?.Invoke(asset);
        asset.OnCreated();
        return asset;
    }

    public static DataAsset Create(Type type)
    {
        var asset = (DataAsset)Activator.CreateInstance(type, nonPublic: true)!;
        asset.OnCreated();
        return asset;
    }

    internal override void Released() => OnDestroyed();
}
