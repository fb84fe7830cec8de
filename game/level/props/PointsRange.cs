namespace Game;

/// <summary>Points from X to below Y, or exactly X when both are equal.</summary>
public readonly record struct PointsRange(int X, int Y)
{
    public int Random() => Chance.Range(X, Y);
}
