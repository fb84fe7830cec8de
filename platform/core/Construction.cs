namespace Stage;

/// <summary>While a builder runs, new objects take no part in any scene: no steps, no searches, no physics.</summary>
internal static class Construction
{
    private static readonly Stack<List<SceneObject>> Open = new();

    public static bool Running => Open.Count > 0;

    public static void AddRoot(SceneObject root) => Open.Peek().Add(root);

    public static void RemoveRoot(SceneObject root)
    {
        if (Open.Count > 0)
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
