using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Finds components and objects in all loaded scenes and the persistent one, in scene order.</summary>
public static class Search
{
    private static readonly Dictionary<Type, SearchList> ByType = [];
    private static readonly Dictionary<string, SearchList> ByName = [];
    private static readonly List<(Type Type, SearchList List)> InOrder = [];
    private static int _life;

    /// <summary>Finds the first component of a type on an active object. The component itself may be switched off.</summary>
    public static T? First<T>(bool inactive = false) where T : class
    {
        var list = Of(typeof(T));
        Component? first = null;
        for (var i = 0; i < list.Items.Count; i++)
        {
            var item = (Component)list.Items[i];
            if (item.Gone || !inactive && !item.Owner.Active)
                continue;
            if (first is null || Compare(item, first) < 0)
                first = item;
        }
        return first as T;
    }

    public static List<T> All<T>(bool inactive = false) where T : class
    {
        var result = new List<T>();
        All(result, inactive);
        return result;
    }

    /// <summary>Finds all components of a type in the loaded scenes and adds them to the given list. Reusing a list saves memory.</summary>
    public static void All<T>(List<T> result, bool inactive = false) where T : class
    {
        var list = Of(typeof(T));
        var from = result.Count;
        for (var i = 0; i < list.Items.Count; i++)
        {
            var item = (Component)list.Items[i];
            if (!item.Gone && (inactive || item.Owner.Active))
                result.Add((T)(object)item);
        }
        if (result.Count - from > 1)
            CollectionsMarshal.AsSpan(result)[from..].Sort(SceneOrder<T>.Compare);
    }

    /// <summary>The first active object of exactly that name, at any depth.</summary>
    public static SceneObject? Named(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        if (!ByName.TryGetValue(name, out var list))
        {
            ByName[name] = list = new SearchList();
            foreach (var scene in Scenes.WithPersistent)
                foreach (var root in scene.RootList)
                    Collect(root, name, list);
        }
        SceneObject? first = null;
        for (var i = 0; i < list.Items.Count; i++)
        {
            var item = (SceneObject)list.Items[i];
            if (!item.Gone && item.Active && item.Name == name && (first is null || Compare(item.Transform, first.Transform) < 0))
                first = item;
        }
        return first;
    }

    private static SearchList Of(Type type)
    {
        if (ByType.TryGetValue(type, out var list))
        {
            list.Sweep();
            return list;
        }
        ByType[type] = list = new SearchList();
        InOrder.Add((type, list));
        foreach (var scene in Scenes.WithPersistent)
            foreach (var root in scene.RootList)
                Collect(root, list);
        return list;
    }

    /// <param name="list">
    /// The list to fill. No other list may have been added to <see cref="InOrder"/> after it, because this method only looks at the newest
    /// list of each component.
    /// </param>
    private static void Collect(SceneObject target, SearchList list)
    {
        for (var i = 0; target.Placed && i < target.PartCount; i++)
            if (Lists(target.Parts[i].TypeInfo) is [.., var last] && ReferenceEquals(last, list))
                list.Add(target.Parts[i]);
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            Collect(children[i].Owner, list);
    }

    private static void Collect(SceneObject target, string name, SearchList list)
    {
        if (target.Placed && target.Name == name)
            list.Add(target);
        foreach (var child in target.Transform.Kids)
            Collect(child.Owner, name, list);
    }

    internal static void Entered(SceneObject target)
    {
        if (ByName.TryGetValue(target.Name, out var list))
            list.Add(target);
    }

    internal static void Renamed(SceneObject target) => Entered(target);

    internal static void Left(SceneObject target)
    {
        if (ByName.TryGetValue(target.Name, out var list))
            list.Lost();
    }

    internal static void Entered(Component part)
    {
        foreach (var list in Lists(part.TypeInfo))
            list.Add(part);
    }

    internal static void Left(Component part)
    {
        foreach (var list in Lists(part.TypeInfo))
            list.Lost();
    }

    internal static void ForgetGone()
    {
        foreach (var list in ByType.Values)
            list.Sweep();
        foreach (var list in ByName.Values)
            list.Sweep();
    }

    /// <summary>
    /// Returns all lists of search results in which components of this type belong. The type remembers the lists from earlier calls, so
    /// only newer lists are checked.
    /// </summary>
    private static List<SearchList> Lists(ComponentType type)
    {
        if (type.SearchLife != _life)
        {
            type.SearchLists.Clear();
            type.SearchLife = _life;
            type.SearchesSeen = 0;
        }
        for (; type.SearchesSeen < InOrder.Count; type.SearchesSeen++)
            if (InOrder[type.SearchesSeen].Type.IsAssignableFrom(type.Type))
                type.SearchLists.Add(InOrder[type.SearchesSeen].List);
        return type.SearchLists;
    }

    private static int Compare(Component a, Component b)
    {
        if (ReferenceEquals(a.Owner, b.Owner))
            return Array.IndexOf(a.Owner.Parts, a).CompareTo(Array.IndexOf(b.Owner.Parts, b));
        return Compare(a.Owner.Transform, b.Owner.Transform);
    }

    private static int Compare(Transform a, Transform b)
    {
        if (ReferenceEquals(a, b))
            return 0;
        var depthA = Depth(a);
        var depthB = Depth(b);
        var x = a;
        var y = b;
        for (var i = depthA; i > depthB; i--)
            x = x.ParentRef!;
        for (var i = depthB; i > depthA; i--)
            y = y.ParentRef!;
        if (ReferenceEquals(x, y))
            return depthA.CompareTo(depthB);
        while (!ReferenceEquals(x.ParentRef, y.ParentRef))
        {
            x = x.ParentRef!;
            y = y.ParentRef!;
        }
        if (x.ParentRef is null && !ReferenceEquals(x.Owner.Home, y.Owner.Home))
            return Place(x.Owner.Home).CompareTo(Place(y.Owner.Home));
        return x.SiblingIndex.CompareTo(y.SiblingIndex);
    }

    private static int Depth(Transform at)
    {
        var depth = 0;
        for (var up = at.ParentRef; up is not null; up = up.ParentRef)
            depth++;
        return depth;
    }

    private static int Place(Scene? scene)
    {
        for (var i = 0; i < Scenes.All.Count; i++)
            if (ReferenceEquals(Scenes.All[i], scene))
                return i;
        return int.MaxValue;
    }

    internal static void Reset()
    {
        ByType.Clear();
        ByName.Clear();
        InOrder.Clear();
        _life++;
    }

    /// <summary>
    /// Compares components by scene order. The delegate is kept here, so that sorting does not create a new one each time.
    /// </summary>
    private static class SceneOrder<T> where T : class
    {
        public static readonly Comparison<T> Compare = static (a, b) => Search.Compare((Component)(object)a, (Component)(object)b);
    }
}
