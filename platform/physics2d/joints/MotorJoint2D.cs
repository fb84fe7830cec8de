namespace Stage;

/// <summary>A joint with a motor that can turn the connected body about the anchor.</summary>
public abstract class MotorJoint2D : Joint2D
{
    private JointMotor2D _motor;
    private bool _runsMotor;

    /// <summary>Settings of the motor. Changing them starts it.</summary>
    public JointMotor2D Motor
    {
        get => _motor;
        set
        {
            if (!float.IsFinite(value.Speed) || float.IsNaN(value.MaxTorque) || _runsMotor && _motor == value)
                return;
            _motor = value;
            _runsMotor = true;
            Drive();
        }
    }

    /// <summary>Whether the motor is running. If not, the connected body turns freely.</summary>
    public bool RunsMotor
    {
        get => _runsMotor;
        set
        {
            if (_runsMotor == value)
                return;
            _runsMotor = value;
            Drive();
        }
    }

    /// <summary>Speed of the connected body relative to the joint's own body, in degrees per second.</summary>
    public float Speed => Link?.Speed * Plane2D.Degrees ?? 0;

    private protected void Drive() => Link?.Drive(_runsMotor, _motor.Speed * Plane2D.Radians, Math.Min(_motor.MaxTorque, float.MaxValue));

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (MotorJoint2D)original;
        _motor = other._motor;
        _runsMotor = other._runsMotor;
    }
}
