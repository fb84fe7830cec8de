namespace Stage;

/// <summary>Holds the other body in place and angle.</summary>
public sealed class FixedJoint2D : Joint2D
{
    private float _frequency;
    private float _damping;

    /// <summary>Swings per second when the joint gives way a little; 0 is stiff.</summary>
    public float Frequency
    {
        get => _frequency;
        set
        {
            _frequency = Math.Max(0, value);
            Link?.SetSpring(_frequency, _damping);
        }
    }

    public float Damping
    {
        get => _damping;
        set
        {
            _damping = Math.Max(0, value);
            Link?.SetSpring(_frequency, _damping);
        }
    }

    internal override Link2D Join(Solid2D own, Solid2D held)
    {
        var link = Link2D.Fixed(this, own, held);
        link.SetSpring(_frequency, _damping);
        return link;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (FixedJoint2D)original;
        (_frequency, _damping) = (other._frequency, other._damping);
    }
}
