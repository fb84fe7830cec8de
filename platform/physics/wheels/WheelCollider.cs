namespace Stage;

/// <summary>A sprung wheel that rolls along the forward axis of its object. It only touches the ground below it.</summary>
public sealed class WheelCollider : Collider
{
    internal WheelState State;

    public float Radius { get; set => Write(ref field, value); } = 0.35f;

    public float Mass { get; set => Write(ref field, value); } = 20;

    /// <summary>Damping of the wheel's spin.</summary>
    public float Damping { get; set => Write(ref field, value); } = 0.25f;

    public float MotorTorque { get; set => Write(ref field, value); }

    public float BrakeTorque { get; set => Write(ref field, value); }

    /// <summary>Steering angle in degrees.</summary>
    public float SteerAngle { get; set => Write(ref field, value); }

    public WheelFriction Forward
    {
        get;
        set => field = IsSound(value) ? value : field;
    } = new(0.4f, 1, 0.8f, 0.5f);

    public WheelFriction Sideways
    {
        get;
        set => field = IsSound(value) ? value : field;
    } = new(0.2f, 1, 0.5f, 0.75f);

    public WheelSpring Spring
    {
        get;
        set
        {
            if (!IsSound(value.Spring + value.Damper + value.TargetPosition))
                return;
            WakeIfChanged(field.Spring, value.Spring);
            WakeIfChanged(field.TargetPosition, value.TargetPosition);
            field = value;
        }
    } = new(35_000, 4_500, 0.5f);

    public float SuspensionDistance { get; set => Write(ref field, value); } = 0.3f;

    /// <summary>Height above the ground contact at which the grip acts on the body.</summary>
    public float ForcePointDistance { get; set => Write(ref field, value); }

    /// <summary>The part of the body's mass that this wheel carries.</summary>
    public float SprungMass => Body is { } body ? WheelLoads.Of(body, this) : 0;

    public bool IsGrounded => State.Ground is not null;

    public bool GetHit(out WheelHit hit)
    {
        hit = default;
        if (State.Ground is not { } ground)
            return false;
        hit = new WheelHit(State.Point, State.Normal, State.ForwardSlip, State.SidewaysSlip, ground);
        return true;
    }

    /// <summary>Calculates the pose of the visible wheel from its suspension travel, steering and spin.</summary>
    public void GetPose(out Vector3 position, out Quaternion rotation)
    {
        var up = (Body?.Transform ?? Transform).Up;
        position = Transform.Position - up * (SuspensionDistance - Math.Clamp(State.Compression, 0, SuspensionDistance));
        rotation = Quaternion.Normalize(Transform.Rotation * Maths.FromEuler(State.Angle * Maths.ToDegrees, SteerAngle, 0));
    }

    internal override bool HasShape => false;

    internal override Substance Measure() => default;

    private bool IsSound(in WheelFriction value) =>
        IsSound(value.ExtremumSlip + value.ExtremumValue + value.AsymptoteSlip + value.AsymptoteValue);

    private void Write(ref float place, float value)
    {
        if (!IsSound(value))
            return;
        WakeIfChanged(place, value);
        place = value;
    }

    /// <summary>
    /// Wakes a parked vehicle when a value changes. Tiny differences are ignored, because some values are calculated again in every
    /// frame.
    /// </summary>
    private void WakeIfChanged(float from, float to)
    {
        if (Math.Abs(from - to) > 0.01f * Math.Max(Math.Abs(from), Math.Abs(to)))
            NearestBody?.Solid?.Wake();
    }

    internal override void Entered()
    {
        base.Entered();
        NearestBody?.Solid?.Wake();
    }

    internal override void Left()
    {
        base.Left();
        State = default;
        NearestBody?.Solid?.Wake();
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (WheelCollider)original;
        Radius = other.Radius;
        Mass = other.Mass;
        Damping = other.Damping;
        MotorTorque = other.MotorTorque;
        BrakeTorque = other.BrakeTorque;
        SteerAngle = other.SteerAngle;
        Forward = other.Forward;
        Sideways = other.Sideways;
        Spring = other.Spring;
        SuspensionDistance = other.SuspensionDistance;
        ForcePointDistance = other.ForcePointDistance;
    }
}
