namespace GameContent;

/// <summary>
/// The camera is behind the car and a little beside it. Next to the car, players see the road and the target, which is a neon heart. The
/// camera tilts with the road.
/// </summary>
internal sealed class LightRoadView : RearCornerView
{
    protected override Corner OnRamp => new(11, 17, new(0.07f, 0.19f), 0.78f, 78, -8);

    protected override Corner InAir => new(12, 17, new(0.05f, 0.24f), 0.8f, 72, -8);

    protected override Corner OnRoad => new(13, 12, new(0.05f, 0.26f), 0.82f, 72, -8);

    protected override Corner AtTarget => new(8, 6, new(0.05f, 0.22f), 0.7f, 90, -5);

    /// <summary>Cars that have hit something tumble, so the camera doesn't follow their tilt.</summary>
    protected override float SlopeOf(RearWheelDrive vehicle) => vehicle.afterFirstHit ? 0 : vehicle.Transform.Forward.Y;
}
