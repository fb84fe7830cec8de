namespace Stage;

/// <summary>Keeps the two anchors at one distance, like a rod, or below it, like a rope.</summary>
public sealed class DistanceJoint2D : Joint2D
{
    private float? _length;
    private bool _isRope;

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

    /// <summary>Lets the anchors come nearer.</summary>
    public bool IsRope
    {
        get => _isRope;
        set
        {
            if (_isRope == value)
                return;
            _isRope = value;
            Changed();
        }
    }

    internal override Link2D Join(Solid2D own, Solid2D held)
    {
        var link = _isRope ? Link2D.Rope(this, own, held, _length) : Link2D.Rod(this, own, held, _length);
        _length ??= link.Length;
        return link;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (DistanceJoint2D)original;
        (_length, _isRope) = (other._length, other._isRope);
    }
}
