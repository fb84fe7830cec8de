namespace Game;

/// <summary>A range of points. <see cref="Range"/> returns a random one.</summary>
public sealed class RandomVector2
{
    public Vector2 minRange;
    public Vector2 maxRange = Vector2.One;

    public RandomVector2()
    {
    }

    public RandomVector2(Vector2 minRange, Vector2 maxRange)
    {
        this.minRange = minRange;
        this.maxRange = maxRange;
    }

    public Vector2 Range => minRange.Random(maxRange);
}
