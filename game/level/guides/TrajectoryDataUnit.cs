namespace Game;

/// <summary>A section of the line on the road. Both its start point and its end point belong to it.</summary>
public readonly record struct TrajectoryDataUnit(string tag, int startNode, int endNode)
{
    public bool Contains(int node) => node >= startNode && node <= endNode;
}
