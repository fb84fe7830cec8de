namespace GameContent;

/// <summary>
/// Camera on the right of the car, looking toward the sea. The car is low on the left of the frame, and the arrows lead past it to the
/// target.
/// </summary>
internal sealed class CoastRoadView : RearCornerView
{
    protected override Corner OnRamp => new(11, 19, new(0.07f, 0.17f), 0.76f, 84, -8);

    protected override Corner InAir => new(13, 14, new(0.05f, 0.29f), 0.82f, 64, -9);

    protected override Corner OnRoad => new(13, 15, new(0.05f, 0.25f), 0.82f, 68, -8);

    protected override Corner AtTarget => new(8, 8, new(0.05f, 0.24f), 0.7f, 88, -6);
}
