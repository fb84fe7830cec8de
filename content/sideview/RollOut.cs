namespace GameContent;

/// <summary>After the landing the car comes to rest soon unless the finger drives it on: nobody rolls to the flag by himself.</summary>
internal sealed class RollOut : Component
{
    private const float Drag = 1.5f;

    protected override void FrameStep()
    {
        if (CarController.Instance is { AfterJumpDelay: true } car)
            car.carRigid.Drag = car.IsOnGround && !PlayerInput.AnyHeld ? Drag : 0;
    }
}
