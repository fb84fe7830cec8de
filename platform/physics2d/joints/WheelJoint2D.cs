namespace Stage;

/// <summary>Suspends a wheel, which is the connected body, on a spring below the joint's own body.</summary>
public sealed class WheelJoint2D : MotorJoint2D
{
    private float _frequency = 2;
    private float _damping = 0.7f;
    private float _angle = 90;

    /// <summary>Oscillations of the suspension per second. 0 disables the spring.</summary>
    public float Frequency
    {
        get => _frequency;
        set
        {
            _frequency = Math.Max(0, value);
            Link?.SetSpring(_frequency, _damping);
        }
    }

    /// <summary>Damping of the suspension. At 1, it comes to rest without oscillating.</summary>
    public float Damping
    {
        get => _damping;
        set
        {
            _damping = Math.Max(0, value);
            Link?.SetSpring(_frequency, _damping);
        }
    }

    /// <summary>Direction in which the wheel moves on its spring, in degrees from the x axis of the joint's object.</summary>
    public float Angle
    {
        get => _angle;
        set
        {
            if (_angle == value)
                return;
            _angle = value;
            Changed();
        }
    }

    internal override Link2D Join(Solid2D own, Solid2D held)
    {
        var link = Link2D.Wheel(this, own, held);
        link.SetSpring(_frequency, _damping);
        Link = link;
        Drive();
        return link;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (WheelJoint2D)original;
        _frequency = other._frequency;
        _damping = other._damping;
        _angle = other._angle;
    }
}
