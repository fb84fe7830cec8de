namespace GameContent;

/// <summary>
/// Calculates by how many metres a character missed the target to the side, above or below. The remaining distance along the course doesn't
/// show this, because it is 0 for every character who flies past the target.
/// </summary>
internal sealed class MissDistance : Component
{
    /// <summary>Distance from the target's middle to each side, in metres.</summary>
    public float halfWidth;

    /// <summary>The target's edges, in metres above its foot. Infinite where the target has no edge.</summary>
    public float lowerEdge = float.NegativeInfinity;
    public float upperEdge = float.PositiveInfinity;

    protected override void FrameStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || Get<SceneTarget>() is not { } target)
            return;
        var offset = body.Position - target.EndPos;
        // Disable this component as soon as the character passes the target. The distances of that moment are then kept.
        Enabled = offset.Z < 0;
        target.MissedBy = MissOf(offset);
    }

    private Vector2 MissOf(Vector3 offset)
    {
        var sideMiss = Math.Max(Math.Abs(offset.X) - halfWidth, 0);
        // The character is still in front of the target. Compare the distance to the side with the distance that he still has to fly. Count
        // the miss to the side only if it is the larger distance.
        if (offset.Z < 0)
            return sideMiss > -offset.Z ? new Vector2(MathF.CopySign(sideMiss, offset.X), 0) : default;
        var heightMiss = Math.Max(offset.Y - upperEdge, 0) + Math.Min(offset.Y - lowerEdge, 0);
        // A miss to the side is at least 1 m, even if the character touched the edge.
        return Math.Abs(heightMiss) > sideMiss
            ? new Vector2(0, heightMiss)
            : new Vector2(MathF.CopySign(Math.Max(sideMiss, 1), offset.X), 0);
    }
}
