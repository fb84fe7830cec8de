namespace GameContent;

/// <summary>Slows the car after the landing unless the finger drives it, so that it doesn't roll to the flag on its own.</summary>
internal sealed class RollingSlowdown : Component
{
    private const float RollingDrag = 1.5f;

    protected override void FrameStep()
    {
        if (CarController.Instance is { AfterJumpDelay: true } car)
            car.carRigid.Drag = car.IsOnGround && !PlayerInput.AnyHeld ? RollingDrag : 0;
    }
}
