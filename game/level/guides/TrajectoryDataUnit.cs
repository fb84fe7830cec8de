namespace Game;

/// <summary>A stretch of the line, from node to node, both included.</summary>
public readonly record struct TrajectoryDataUnit(string tag, int startNode, int endNode)
{
    public bool Contains(int node) => node >= startNode && node <= endNode;
}
