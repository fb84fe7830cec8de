namespace GameContent;

/// <summary>
/// After the landing the car comes to rest soon unless the finger drives it on: nobody rolls to the flag by himself, and nobody
/// rolls back.
/// </summary>
internal sealed class RollOut : Component
{
    private const float Drag = 1.5f;

    /// <summary>Of the way back, that a second takes: metres once made are kept.</summary>
    private const float Grip = 20;

    protected override void FrameStep()
    {
        if (CarController.Instance is { AfterJumpDelay: true } car)
            car.carRigid.Drag = car.IsOnGround && !PlayerInput.AnyHeld ? Drag : 0;
    }

    protected override void PhysicsStep()
    {
        if (CarController.Instance is not { AfterJumpDelay: true, AnyWheelsTouchingSomething: true } car || car.MyVelocity.X >= 0)
            return;
        car.MyVelocity *= new Vector2(1 - Grip * Time.Delta, 1);
    }
}
