namespace Stage;

/// <summary>A limb's joint: twists about one axis and swings about the other two within limits around the modelled pose.</summary>
public sealed class CharacterJoint : BodyJoint
{
    /// <summary>The twist axis, in the space of the own object.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitX;

    public Vector3 SwingAxis { get; set; } = Vector3.UnitY;

    /// <summary>180 degrees or more: twists freely.</summary>
    public JointLimits Twist { get; set; } = new(-20, 70);

    /// <summary>Degrees to both sides, about the swing axis.</summary>
    public float Swing1 { get; set; } = 40;

    /// <summary>Degrees to both sides, about the axis across both.</summary>
    public float Swing2 { get; set; } = 40;

    /// <summary>Moves the limb back when the joint has been torn open.</summary>
    public bool Projection { get; set; } = true;
}
