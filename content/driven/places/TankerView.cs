namespace GameContent;

/// <summary>
/// Camera above and behind a long truck. Players see what lies on the road ahead, how it bends, and the target at its end.
/// </summary>
internal sealed class TankerView : RearCornerView
{
    protected override Corner OnRamp => new(12, 20, new(0.06f, 0.17f), 0.68f, 92, -6);

    protected override Corner InAir => new(16, 15, new(0.05f, 0.23f), 0.76f, 72, -9);

    protected override Corner OnRoad => new(14, 17, new(0.08f, 0.25f), 0.72f, 70, -6);

    protected override float Tilt => 17;

    protected override Corner AtTarget => new(8, 8, new(0.05f, 0.24f), 0.68f, 88, -5);
}
