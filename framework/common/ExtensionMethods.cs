namespace Palvane;

public static class ExtensionMethods
{
    /// <summary>Picks a random element. Returns the type's default value for an empty list.</summary>
    public static T? PickRandom<T>(this IList<T> list) => list.Count == 0 ? default : list[Chance.Range(0, list.Count)];

    public static T? PickRandom<T>(this IList<T> list, ChanceSource randomizer) =>
        list.Count == 0 ? default : list[randomizer.Range(0, list.Count)];

    public static IEnumerable<T> Yield<T>(this T item)
    {
        yield return item;
    }

    /// <summary>Returns the last element, or the type's default value for an empty or missing list.</summary>
    public static T? Last<T>(this IList<T>? list) => list is { Count: > 0 } ? list[^1] : default;

    /// <summary>Swaps two elements. Does nothing if an index is outside the list.</summary>
    public static void Swap<T>(this IList<T> list, int indexA, int indexB)
    {
        if (indexA >= 0 && indexA < list.Count && indexB >= 0 && indexB < list.Count)
            (list[indexA], list[indexB]) = (list[indexB], list[indexA]);
    }

    public static void Shuffle<T>(this IList<T> list)
    {
        for (var n = list.Count; n > 1; n--)
            list.Swap(Chance.Range(0, n), n - 1);
    }

    public static void Shuffle<T>(this IList<T> list, ChanceSource random)
    {
        for (var n = list.Count; n > 1; n--)
            list.Swap(random.Range(0, n), n - 1);
    }

    /// <summary>
    /// Finds the topmost components of a type in the object's hierarchy. Components below another one of the same type are left out.
    /// </summary>
    public static List<T> GetFirstComponents<T>(this Component component) where T : Component
    {
        List<T> result = [];
        Collect(component.Transform);
        return result;

        void Collect(Transform parent)
        {
            for (var i = 0; i < parent.ChildCount; i++)
            {
                var child = parent.Child(i);
                if (child.Get<T>() is { } found)
                    result.Add(found);
                else
                    Collect(child);
            }
        }
    }

    /// <summary>Sorts elements so that each one comes after the elements on which it depends. Otherwise keeps the original order.</summary>
    public static List<T> TopologicalSort<T>(this IEnumerable<T> source, Func<T, IEnumerable<T>> dependencies, bool throwOnCycle = false)
        where T : notnull
    {
        List<T> sorted = [];
        HashSet<T> visited = [];
        HashSet<T> done = [];
        foreach (var item in source)
            Visit(item);
        return sorted;

        void Visit(T item)
        {
            if (!visited.Add(item))
            {
                if (throwOnCycle && !done.Contains(item))
                    throw new InvalidOperationException($"Cyclic dependency found on item '{item}'");
                return;
            }
            foreach (var dependency in dependencies(item))
                Visit(dependency);
            done.Add(item);
            sorted.Add(item);
        }
    }
}
