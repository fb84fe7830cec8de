namespace Game;

/// <summary>A range of points, from X up to but not including Y. If both are equal, the number of points is exactly X.</summary>
public readonly record struct PointsRange(int X, int Y)
{
    public int Random() => Chance.Range(X, Y);
}
