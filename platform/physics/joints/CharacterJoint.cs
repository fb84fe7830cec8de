namespace Stage;

/// <summary>
/// A limb's joint: twists about one axis and swings about the other two, within limits around the modelled pose.
/// </summary>
public sealed class CharacterJoint : BodyJoint
{
    private Vector3 _axis = Vector3.UnitX;
    private Vector3 _swingAxis = Vector3.UnitY;
    private JointLimits _twist = new(-20, 70);
    private float _swing1 = 40;
    private float _swing2 = 40;

    /// <summary>
    /// The pose in which the limb was modelled. A copy of the joint keeps this pose, even if the figure has fallen before it is copied.
    /// </summary>
    private JointRest? _rest;

    internal JointLink? Link;

    /// <summary>The twist axis, in the space of the joint's object.</summary>
    public Vector3 Axis
    {
        get => _axis;
        set
        {
            _axis = value;
            DropLink();
        }
    }

    public Vector3 SwingAxis
    {
        get => _swingAxis;
        set
        {
            _swingAxis = value;
            DropLink();
        }
    }

    /// <summary>Limits of the twist. With 180 degrees or more, the limb twists freely.</summary>
    public JointLimits Twist
    {
        get => _twist;
        set
        {
            _twist = value;
            DropLink();
        }
    }

    /// <summary>Largest swing about <see cref="SwingAxis"/>, in degrees to each side.</summary>
    public float Swing1
    {
        get => _swing1;
        set
        {
            _swing1 = value;
            DropLink();
        }
    }

    /// <summary>
    /// Largest swing about the third axis, which is perpendicular to the twist axis and the swing axis, in degrees to each side.
    /// </summary>
    public float Swing2
    {
        get => _swing2;
        set
        {
            _swing2 = value;
            DropLink();
        }
    }

    /// <summary>
    /// Makes the limb's current pose the one from which the joint's limits are measured. Call this before bending the limb. Otherwise, the
    /// limits are measured from the pose in which the limb enters the scene.
    /// </summary>
    public void KeepPose() => _ = Rest;

    /// <summary>Whether a limb that has been pulled off its joint is moved back.</summary>
    public bool Projection { get; set; } = true;

    internal JointRest Rest => _rest ??= ConnectedBody is { } other
        ? JointRest.Measure(Transform, Anchor, other.Transform)
        : new JointRest(Transform.ToWorld(Anchor), Transform.Rotation);

    internal void DropLink()
    {
        Link?.Remove();
        Link = null;
        Joints.IsStale = true;
    }

    internal override void Changed()
    {
        _rest = null;
        DropLink();
    }

    internal override void Placed()
    {
        if (ConnectedBody is not null)
            _ = Rest;
    }

    internal override void Left()
    {
        base.Left();
        DropLink();
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (CharacterJoint)original;
        _axis = other._axis;
        _swingAxis = other._swingAxis;
        _twist = other._twist;
        _swing1 = other._swing1;
        _swing2 = other._swing2;
        Projection = other.Projection;
        if (other.ConnectedBody is not null)
            _rest = other.Rest;
    }
}
