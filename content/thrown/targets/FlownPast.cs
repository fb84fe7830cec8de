namespace GameContent;

/// <summary>
/// Whoever was thrown and has come as far as the target, but beside it, over it or below it, is told so: the metres that were
/// left would say that he had all but hit it.
/// </summary>
internal sealed class FlownPast : Component
{
    /// <summary>Metres from its middle to each side.</summary>
    public float half;

    /// <summary>Its edges, in metres above its foot. Some have one of them.</summary>
    public float low = float.NegativeInfinity;
    public float high = float.PositiveInfinity;

    protected override void FrameStep()
    {
        if (Stuntman.Thrown is not { ragdollMainRigid: { } body } || Get<SceneTarget>() is not { } target)
            return;
        var at = body.Position - target.EndPos;
        // As it was when he came past.
        Enabled = at.Z < 0;
        target.MissedBy = MissOf(at);
    }

    private Vector2 MissOf(Vector3 at)
    {
        var beside = Math.Max(Math.Abs(at.X) - half, 0);
        // Who has come to rest before it was beside it if less was missing ahead.
        if (at.Z < 0)
            return beside > -at.Z ? new Vector2(MathF.CopySign(beside, at.X), 0) : default;
        var above = Math.Max(at.Y - high, 0) + Math.Min(at.Y - low, 0);
        // Nobody misses by nothing.
        return Math.Abs(above) > beside ? new Vector2(0, above) : new Vector2(MathF.CopySign(Math.Max(beside, 1), at.X), 0);
    }
}
