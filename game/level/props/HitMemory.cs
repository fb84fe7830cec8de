using System.Globalization;
using Palvane.Assets;

namespace Game;

/// <summary>Permanently stores which objects were hit, both props and parts of structures.</summary>
internal static class HitMemory
{
    private const string Key = "GameElementHelper_Collide_";

    public static bool WasHit(int key) => Preferences.Get(KeyOf(key), 0) != 0;

    public static void Remember(int key, int value) => Preferences.Set(KeyOf(key), value);

    public static int HashOf(string text) => AssetsUtility.GetTextHash(text);

    /// <summary>
    /// Returns the object's path in the scene, such as "Level/House//Door". The last name follows two slashes. Stored keys are made from
    /// this path, so its format must not change.
    /// </summary>
    public static string PathOf(Transform transform)
    {
        var path = "/" + transform.Name;
        for (var above = transform.Parent; above is not null; above = above.Parent)
            path = above.Name + "/" + path;
        return path;
    }

    private static string KeyOf(int key) => string.Create(CultureInfo.InvariantCulture, $"{Key}{key}");
}
