namespace GameContent;

/// <summary>
/// Brakes thrown cars that have landed behind all parked cars. Otherwise, players would wait up to 15 seconds for the next shot.
/// </summary>
internal sealed class OvershotBrake : Component
{
    /// <summary>A thrown car that is this far past the last parked car can't hit anything any more, in metres.</summary>
    private const float PastLastCar = 6;

    private const float Drag = 1;

    private float _start;

    protected override void OnFirstFrame() => _start = AimingView.LastCarDistance + PastLastCar;

    protected override void FrameStep()
    {
        if (SlingshotController.Instance?.CurrentCar is { afterJump: true, itsFirstHit: false } car && car.Transform.Position.X > _start)
            car.carRigid.Drag = Drag;
    }
}
