namespace Game;

/// <summary>A section of the line on the road, from its start to its end point. Includes both.</summary>
public readonly record struct TrajectoryDataUnit(string tag, int startNode, int endNode)
{
    public bool Contains(int node) => node >= startNode && node <= endNode;
}
