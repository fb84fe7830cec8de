namespace Zentrik.HyperCasual;

/// <summary>Converts values to Android's types, and reads facts about the device.</summary>
public static class AndroidUtils
{
    public enum Storefront
    {
        GooglePlayStore = 0,
    }

    /// <summary>Converts values to a Java map. Throws if the platform has no type for a value.</summary>
    public static NativeBundle CreateJavaMapFromDictionary(IReadOnlyDictionary<string, object?> values)
    {
        var map = new NativeBundle();
        foreach (var (key, value) in values)
        {
            if (value is not (string or bool or int or long or float or double))
                throw new NativeException($"The value of {key} has no type there.");
            map.Put(key, value);
        }
        return map;
    }

    /// <summary>Converts values to an Android bundle. Leaves out values that the platform has no type for.</summary>
    public static NativeBundle CreateAndroidBundleFromDictionary(IReadOnlyDictionary<string, object?> values) =>
        NativeBundle.Of(values.Where(static entry => entry.Value is not null));

    public static string? GetProp(string key) =>
        (NativeClasses.Find(DeviceRegionMechanism.HelperClass).Call("instance") as NativeObject)?.Call("GetAndroidSystemProperty", key)
        as string;

    public static Storefront GetCurrentStorefront() => Storefront.GooglePlayStore;
}
