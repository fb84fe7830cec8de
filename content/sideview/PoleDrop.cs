namespace GameContent;

/// <summary>
/// Lets the car fall onto the road when the run is over. A car that reaches the flag pole in the air is stopped there and would hang in the
/// air while the result is shown.
/// </summary>
internal sealed class PoleDrop : Component
{
    /// <summary>Torque that keeps each wheel from rolling after the fall, in newton metres.</summary>
    private const float BrakeTorque = 400;

    protected override void FrameStep()
    {
        if (CarController.Instance is not { Enabled: false, carRigid.Kind: BodyKind2D.Static } car)
            return;
        Enabled = false;
        car.carRigid.Kind = BodyKind2D.Dynamic;
        foreach (var axle in car.All<WheelJoint2D>())
        {
            axle.ConnectedBody?.Kind = BodyKind2D.Dynamic;
            axle.Motor = new JointMotor2D(0, BrakeTorque);
        }
    }
}
