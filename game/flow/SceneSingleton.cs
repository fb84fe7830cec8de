namespace Game;

/// <summary>Finds a component of the scenes once, and again after the held one was destroyed.</summary>
internal static class SceneSingleton
{
    public static T? Find<T>(ref T? held) where T : Component
    {
        if (held == null)
            held = Search.First<T>();
        return held;
    }
}
