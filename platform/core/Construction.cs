namespace Stage;

/// <summary>
/// Objects that are created by a builder are not part of any scene yet: their components do not run, and searches and physics ignore them.
/// </summary>
internal static class Construction
{
    [ThreadStatic]
    private static Stack<List<SceneObject>>? _open;

    private static Stack<List<SceneObject>> Open => _open ??= new();

    public static bool Running => _open is { Count: > 0 };

    public static void AddRoot(SceneObject root) => Open.Peek().Add(root);

    public static void RemoveRoot(SceneObject root)
    {
        if (Running)
            Open.Peek().Remove(root);
    }

    /// <summary>Runs a builder and returns the root objects that it has created.</summary>
    public static List<SceneObject> Run(Action build)
    {
        var roots = new List<SceneObject>();
        Open.Push(roots);
        try
        {
            build();
        }
        finally
        {
            Open.Pop();
        }
        return roots;
    }

    public static void Reset() => Open.Clear();
}
