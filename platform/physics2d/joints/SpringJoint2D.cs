namespace Stage;

/// <summary>Pulls the two anchors together, or apart, until they have their distance.</summary>
public sealed class SpringJoint2D : Joint2D
{
    private float? _length;
    private float _frequency = 1;
    private float _damping;

    /// <summary>Until it is set, the distance when the two were first joined.</summary>
    public float? Length
    {
        get => _length;
        set
        {
            if (_length == value)
                return;
            _length = value;
            Changed();
        }
    }

    /// <summary>Swings per second.</summary>
    public float Frequency
    {
        get => _frequency;
        set
        {
            _frequency = Math.Max(0.01f, value);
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
        var link = Link2D.Rod(this, own, held, _length);
        link.SetSpring(_frequency, _damping);
        _length ??= link.Length;
        return link;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (SpringJoint2D)original;
        (_length, _frequency, _damping) = (other._length, other._frequency, other._damping);
    }
}
