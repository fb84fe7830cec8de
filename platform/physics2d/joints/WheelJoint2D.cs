namespace Stage;

/// <summary>Hangs a wheel, the connected body, on a spring below the own body.</summary>
public sealed class WheelJoint2D : MotorJoint2D
{
    private float _frequency = 2;
    private float _damping = 0.7f;
    private float _angle = 90;

    /// <summary>Swings per second of the suspension; 0 is none.</summary>
    public float Frequency
    {
        get => _frequency;
        set
        {
            _frequency = Math.Max(0, value);
            Link?.SetSpring(_frequency, _damping);
        }
    }

    /// <summary>1 lets the suspension come to rest without swinging.</summary>
    public float Damping
    {
        get => _damping;
        set
        {
            _damping = Math.Max(0, value);
            Link?.SetSpring(_frequency, _damping);
        }
    }

    /// <summary>Direction in which the wheel moves, in degrees from the own object's x axis.</summary>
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
