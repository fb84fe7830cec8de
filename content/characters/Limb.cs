namespace GameContent;

/// <summary>
/// One limb of an upright figure. It turns about its joint. The joint's position is relative to the joint of the parent limb, and all other
/// positions are relative to the limb's own joint.
/// </summary>
internal sealed record Limb(string Name, int Above, Vector3 Joint, Vector3 Center, Vector3 Size, float Mass)
{
    /// <summary>How far the limb bends, in degrees. Forward is negative.</summary>
    public JointLimits Bend { get; init; }

    /// <summary>How far the limb swings to the sides, in degrees.</summary>
    public float Swing { get; init; }

    /// <summary>How far the limb turns about its own length, in degrees.</summary>
    public float Roll { get; init; }
}
