namespace Game;

/// <summary>A range of points. <see cref="Range"/> returns a random one.</summary>
public sealed class RandomVector3
{
    public Vector3 minRange;
    public Vector3 maxRange = Vector3.One;

    public RandomVector3()
    {
    }

    public RandomVector3(Vector3 minRange, Vector3 maxRange)
    {
        this.minRange = minRange;
        this.maxRange = maxRange;
    }

    public Vector3 Range => minRange.RandomVector3(maxRange);
}
