namespace Game;

/// <summary>Switches whole lists of scene objects; missing entries are passed over.</summary>
internal static class SceneObjectLists
{
    public static void SetActive(this SceneObject?[] objects, bool active)
    {
        foreach (var entry in objects)
            entry.OrNone()?.SetActive(active);
    }

    public static void SetActive(this List<SceneObject> objects, bool active)
    {
        foreach (var entry in objects)
            entry.OrNone()?.SetActive(active);
    }
}
