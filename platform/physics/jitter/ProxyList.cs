using Jitter2.Collision;
using Jitter2.DataStructures;

namespace Stage;

/// <summary>Collects the shapes that a search in the physics library finds.</summary>
internal readonly struct ProxyList(List<IDynamicTreeProxy> items) : ISink<IDynamicTreeProxy>
{
    public readonly List<IDynamicTreeProxy> Items = items;

    public void Add(in IDynamicTreeProxy item) => Items.Add(item);
}
