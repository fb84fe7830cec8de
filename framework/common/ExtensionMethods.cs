namespace Palvane;

public static class ExtensionMethods
{
    /// <summary>Dependencies before their dependants; else the order of the source.</summary>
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
