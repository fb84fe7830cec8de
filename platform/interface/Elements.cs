namespace Stage;

/// <summary>Finds interface elements by the end of their path, for example "PlayMenu/Play".</summary>
internal static class Elements
{
    /// <summary>The first active element whose path ends with the given one.</summary>
    public static RectTransform? Find(string path)
    {
        foreach (var canvas in Search.All<Canvas>())
            if (canvas.Transform is RectTransform { IsScreen: true } root && Find(root, path) is { } found)
                return found;
        return null;
    }

    private static RectTransform? Find(Transform at, string path)
    {
        if (at is RectTransform rect && EndsWith(at, path))
            return rect;
        for (var i = 0; i < at.ChildCount; i++)
            if (at.Child(i).Object.Active && Find(at.Child(i), path) is { } found)
                return found;
        return null;
    }

    private static bool EndsWith(Transform at, ReadOnlySpan<char> path)
    {
        for (var up = at; up is not null; up = up.ParentRef)
        {
            var cut = path.LastIndexOf('/');
            if (!path[(cut + 1)..].SequenceEqual(up.Name))
                return false;
            if (cut < 0)
                return true;
            path = path[..cut];
        }
        return false;
    }
}
