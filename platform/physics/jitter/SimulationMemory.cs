using System.Runtime.CompilerServices;
using Jitter2;
using Jitter2.Collision;

namespace Stage;

/// <summary>
/// The largest lists of a simulation, which the next one takes over. The collector looks at large arrays so rarely that
/// abandoned ones would keep their whole level in memory for several loads.
/// </summary>
internal static class SimulationMemory
{
    private const int Usual = 16384;

    private static DynamicTree.Node[]? _nodes = new DynamicTree.Node[Usual];
    private static List<Part?>? _parts = new(Usual);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "nodes")]
    private static extern ref DynamicTree.Node[] NodesOf(DynamicTree tree);

    private static World? _next;

    /// <summary>
    /// Creates the next world in advance. The system would otherwise provide its memory page by page in the first step.
    /// </summary>
    public static void Prepare() => _next ??= new World();

    public static World TakeWorld()
    {
        var world = _next ?? new World();
        _next = null;
        return world;
    }

    /// <summary>Gives the saved lists to a new simulation. Returns the list of parts.</summary>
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
