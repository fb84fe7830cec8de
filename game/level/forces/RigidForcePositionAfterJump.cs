namespace Game;

/// <summary>
/// Guides the flying vehicle along a planned curve. Lifts the vehicle if it is too low, and can press it down if it is too high.
/// </summary>
public sealed class RigidForcePositionAfterJump : SelectedCarListener
{
    private const float TooHigh = 1.5f;
    private const float ForceReached = 0.05f;
    private const float ForceReturnRate = 8;

    /// <summary>Planned height above the take-off point, depending on the distance flown.</summary>
    public Curve forcePosY = Curve.EaseInOut(0, 0, 100, 50);

    /// <summary>How fast the vehicle approaches the target height.</summary>
    public float forcePosSpeed = 6;

    /// <summary>Only lifts the vehicle, never presses it down.</summary>
    public bool forceOnlyWhenBelowLine = true;

    /// <summary>Prevents pitch and roll during the first half of the planned flight.</summary>
    public bool blockRotation;

    public bool useConstantForce;

    /// <summary>
    /// Vertical force that is added at the height <see cref="maxConstLerpLength"/>, in newtons. Negative values press the vehicle
    /// down.
    /// </summary>
    public float maxConstAddY = -400000;
    public bool maxConstOutOfRange;

    /// <summary>Height above the planned curve at which the full additional force applies, in metres.</summary>
    public float maxConstLerpLength = 3;

    private RearWheelDrive? rwd;
    private ConstantForce? _force;
    private bool wasTriggered;
    private bool clearingVelocity;
    private Vector3 jumpPos;
    private int defRigidConstraints;
    private float forceLength;
    private Vector3 defConstForce;

    protected override void OnFirstFrame()
    {
        Enabled = false;
        RearWheelDrive.AdditionalEvents.OnFirstCollisionEvent += FirstCollision;
        base.OnFirstFrame();
    }

    protected override void OnDestroyed()
    {
        RearWheelDrive.AdditionalEvents.OnFirstCollisionEvent -= FirstCollision;
        base.OnDestroyed();
    }

    public override void SelectedCar(CarSettings car) => rwd = CurrentCar;

    protected override void TriggerBegan(Collider other)
    {
        if (wasTriggered || other.Above<RearWheelDrive>() is null)
            return;
        wasTriggered = true;
        EnableForce();
    }

    public void FirstCollision()
    {
        if (Enabled)
            DisableForce(false);
    }

    public void EnableForce()
    {
        if (rwd == null)
            return;
        var body = rwd.rigid;
        clearingVelocity = false;
        forceLength = forcePosY.LastTime;
        jumpPos = body.Position;
        defRigidConstraints = body.Constraints;
        _force = useConstantForce ? rwd.constForce : null;
        if (_force != null)
            defConstForce = _force.Force;
        if (blockRotation)
            body.Constraints |= Freeze.RotationX | Freeze.RotationZ;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (rwd == null)
            return;
        var body = rwd.rigid;
        if (clearingVelocity)
            ClearVelocityY(true);
        if (rwd.afterFirstHit || rwd.isOnWaterHit)
        {
            DisableForce(false);
            return;
        }
        var at = body.NextPosition;
        var distance = at.Z - jumpPos.Z;
        if (blockRotation && distance >= forceLength * 0.5f)
            body.Constraints = defRigidConstraints;
        if (distance >= forceLength)
        {
            DisableForce(true);
            return;
        }
        var height = jumpPos.Y + forcePosY.At(distance);
        if (useConstantForce)
            PressDown(at.Y - height);
        else if (!forceOnlyWhenBelowLine || at.Y < height)
            body.Move(at with { Y = Maths.Lerp(at.Y, height, Time.Delta * forcePosSpeed) });
        else if (at.Y > height + TooHigh)
            DisableForce(false);
    }

    private void PressDown(float above)
    {
        if (_force == null)
            return;
        var share = above / maxConstLerpLength;
        if (!maxConstOutOfRange)
            share = Maths.Clamp01(share);
        _force.Force = defConstForce with { Y = defConstForce.Y + maxConstAddY * share };
    }

    public void DisableForce(bool clearVelocity)
    {
        if (rwd == null)
            return;
        if (blockRotation)
            rwd.rigid.Constraints = defRigidConstraints;
        if (useConstantForce ? _force == null : !clearVelocity)
        {
            Enabled = false;
            return;
        }
        ClearVelocityY(addOpposite: useConstantForce);
        clearingVelocity = true;
    }

    /// <summary>
    /// Ends the effect on the vehicle and switches the component off. Stops the vehicle's rise, or with <see cref="useConstantForce"/>,
    /// restores the original force step by step.
    /// </summary>
    public void ClearVelocityY(bool addOpposite)
    {
        if (useConstantForce)
            GiveBackForce(addOpposite);
        else if (rwd != null)
            EndRise(rwd.rigid, addOpposite);
    }

    private void EndRise(Body body, bool addOpposite)
    {
        var velocity = body.Velocity;
        if (!addOpposite)
            body.Velocity = velocity with { Y = 0 };
        else if (velocity.Y > 0)
            body.Velocity = velocity with { Y = -velocity.Y };
        else
            clearingVelocity = Enabled = false;
    }

    private void GiveBackForce(bool slowly)
    {
        if (_force == null)
            return;
        var y = slowly ? Maths.Lerp(_force.Force.Y, defConstForce.Y, ForceReturnRate * Time.Delta) : defConstForce.Y;
        if (Math.Abs(y - defConstForce.Y) < ForceReached)
        {
            y = defConstForce.Y;
            if (slowly)
                clearingVelocity = Enabled = false;
        }
        _force.Force = defConstForce with { Y = y };
    }
}
