namespace Stage;

/// <summary>Lets two bodies rotate about a common point, either freely or between two angles.</summary>
public sealed class HingeJoint2D : MotorJoint2D
{
    private (float Min, float Max)? _limits;

    /// <summary>
    /// Limits in degrees for the connected body's rotation, relative to the pose in which the two bodies were joined. Null if it turns
    /// freely.
    /// </summary>
    public (float Min, float Max)? Limits
    {
        get => _limits;
        set
        {
            if (_limits == value)
                return;
            _limits = value;
            Changed();
        }
    }

    internal override Link2D Join(Solid2D own, Solid2D held)
    {
        Link = Link2D.Hinge(this, own, held);
        Drive();
        return Link;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _limits = ((HingeJoint2D)original)._limits;
    }
}
