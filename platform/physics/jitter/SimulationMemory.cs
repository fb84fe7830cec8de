using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Collision;

namespace Stage;

/// <summary>
/// Keeps the largest lists of a simulation for the next one. The garbage collector rarely frees large arrays, and an old one would keep all
/// objects of its level in memory, because it refers to them.
/// </summary>
internal static class SimulationMemory
{
    private const int Usual = 16384;

    private static DynamicTree.Node[]? _nodes = new DynamicTree.Node[Usual];
    private static List<Part?>? _parts = new(Usual);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "nodes")]
    private static extern ref DynamicTree.Node[] NodesOf(DynamicTree tree);

    private static World? _next;

    /// <summary>Creates the next physics world in advance, because providing its memory would delay the first frame of a level.</summary>
    public static void Prepare() => _next ??= new World();

    public static World TakeWorld()
    {
        var world = _next ?? new World();
        _next = null;
        return world;
    }

    /// <summary>Gives the saved lists to a new simulation. Returns the list of its colliders.</summary>
    public static List<Part?> Take(DynamicTree tree)
    {
        if (_nodes is { } nodes)
            NodesOf(tree) = nodes;
        var parts = _parts ?? [];
        _nodes = null;
        _parts = null;
        return parts;
    }

    public static void GiveBack(DynamicTree tree, List<Part?> parts)
    {
        _nodes = NodesOf(tree);
        Array.Clear(_nodes);
        parts.Clear();
        _parts = parts;
    }
}
