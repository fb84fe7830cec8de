namespace Stage;

/// <summary>While a builder runs, new objects take no part in any scene: no steps, no searches, no physics.</summary>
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

    /// <summary>Answers the roots that the build made.</summary>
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
