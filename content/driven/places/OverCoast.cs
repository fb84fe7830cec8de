namespace GameContent;

/// <summary>From the right, toward the sea: the car is low on the left, and the arrows lead to the target beside it.</summary>
internal sealed class OverCoast : BesideTail
{
    protected override Corner OnRamp => new(11, 19, new(0.07f, 0.17f), 0.76f, 84, -8);

    protected override Corner InAir => new(13, 14, new(0.05f, 0.29f), 0.82f, 64, -9);

    protected override Corner OnRoad => new(13, 15, new(0.05f, 0.25f), 0.82f, 68, -8);

    protected override Corner AtTarget => new(8, 8, new(0.05f, 0.24f), 0.7f, 88, -6);
}
