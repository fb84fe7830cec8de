namespace Stage;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];
    internal int RootsEntered;

    internal Scene(string name, int index)
    {
        Name = name;
        Index = index;
    }

    public string Name { get; }

    /// <summary>The scene's position in the list of registered scenes, or -1 for a scene that was created during the game.</summary>
    public int Index { get; }

    public bool Loaded { get; internal set; }

    /// <summary>False for the result of a search that found nothing, and after the scene was unloaded.</summary>
    public bool Valid { get; internal set; } = true;

    public SceneLighting Lighting { get; } = new();

    public int RootCount => RootList.Count;

    public SceneObject[] Roots => [.. RootList];

    internal void AddRoot(SceneObject root)
    {
        if (ReferenceEquals(root.Home, this) && RootList.Contains(root))
            return;
        if (root.Transform.ParentRef is null)
            root.Home?.RootList.Remove(root);
        RootList.Add(root);
        root.Transform.SetHome(this);
    }

    internal void RemoveRoot(SceneObject root) => RootList.Remove(root);
}
