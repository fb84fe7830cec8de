namespace Game;

/// <summary>Finds the waypoints below a parent, in scene order.</summary>
internal static class Waypoints
{
    public static List<Transform> Below(Transform parent)
    {
        var found = parent.AllBelow<Transform>(inactive: true);
        found.RemoveAt(0);
        return found;
    }

    public static void Reverse(Transform parent)
    {
        foreach (var point in parent.Children)
            point.SetAsFirstSibling();
    }
}
