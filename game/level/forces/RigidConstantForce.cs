namespace Game;

/// <summary>Presses the vehicle down after take-off. The higher it flies above the road, the stronger the force.</summary>
public sealed class RigidConstantForce : SelectedCarListener
{
    public bool useConstantForce;

    /// <summary>
    /// Height of the road relative to the take-off point, depending on the distance from this object along the z axis. Both in metres.
    /// </summary>
    public Curve roadPosCurve = Curve.EaseInOut(0, 0, 1000, 0);

    /// <summary>
    /// Vertical force that is added at the height <see cref="maxConstLerpLength"/>, in newtons. Negative values press the vehicle
    /// down.
    /// </summary>
    public float maxConstAddY = -550000;

    /// <summary>Lets the force keep growing above the height <see cref="maxConstLerpLength"/>.</summary>
    public bool maxConstOutOfRange;

    /// <summary>Height above the road at which the full additional force applies, in metres.</summary>
    public float maxConstLerpLength = 25;

    private RearWheelDrive? rwd;
    private Vector3 defConstForce;
    private Vector3 jumpPos;

    protected override void OnFirstFrame()
    {
        Enabled = false;
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent += CarJump;
        base.OnFirstFrame();
    }

    protected override void OnDestroyed()
    {
        RearWheelDrive.AdditionalEvents.OnCarJumpEvent -= CarJump;
        base.OnDestroyed();
    }

    public override void SelectedCar(CarSettings car) => rwd = CurrentCar;

    public void CarJump()
    {
        if (rwd == null || rwd.constForce is not { } force)
            return;
        defConstForce = force.Force;
        jumpPos = rwd.rigid.Position;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (!useConstantForce || rwd == null || rwd.constForce is not { } force)
            return;
        var at = rwd.rigid.Position;
        var share = Math.Max(0, (at.Y - jumpPos.Y - roadPosCurve.At(at.Z - Transform.Position.Z)) / maxConstLerpLength);
        if (!maxConstOutOfRange)
            share = Math.Min(share, 1);
        force.Force = defConstForce with { Y = defConstForce.Y + maxConstAddY * share };
    }
}
