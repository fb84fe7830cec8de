namespace Game;

/// <summary>Activates or deactivates whole lists of scene objects. Missing entries are ignored.</summary>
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
