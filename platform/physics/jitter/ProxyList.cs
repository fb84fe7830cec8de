using Jitter2.Collision;
using Jitter2.DataStructures;

namespace Stage;

/// <summary>Collects the results of a query of the library's tree.</summary>
internal readonly struct ProxyList(List<IDynamicTreeProxy> items) : ISink<IDynamicTreeProxy>
{
    public readonly List<IDynamicTreeProxy> Items = items;

    public void Add(in IDynamicTreeProxy item) => Items.Add(item);
}
