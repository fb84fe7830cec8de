namespace Game;

/// <summary>Finds a component in the scenes and caches it. Searches again if it was destroyed.</summary>
internal static class SceneSingleton
{
    public static T? Find<T>(ref T? held) where T : Component
    {
        if (held == null)
            held = Search.First<T>();
        return held;
    }
}
