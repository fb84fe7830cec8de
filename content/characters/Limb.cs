namespace GameContent;

/// <summary>
/// One limb of a figure that stands upright. It turns about its joint, which is given from the joint above; all else is
/// given from the own joint.
/// </summary>
internal sealed record Limb(string Name, int Above, Vector3 Joint, Vector3 Center, Vector3 Size, float Mass)
{
    /// <summary>Degrees forward (below 0) and back.</summary>
    public JointLimits Bend { get; init; }

    /// <summary>Degrees to the sides, and about its own length.</summary>
    public float Swing { get; init; }

    public float Roll { get; init; }
}
