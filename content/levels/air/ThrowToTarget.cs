namespace GameContent;

/// <summary>Throws a vehicle that lands on it to the target. The throw is longest from the middle.</summary>
internal sealed class ThrowToTarget : Component
{
    // Extra distance of a throw from the middle and from the edge, and the minimum distance of a throw, in metres.
    private const float ExtraFromMiddle = 28;
    private const float ExtraFromEdge = -26;
    private const float MinDistance = 60;

    /// <summary>
    /// Minimum forward speed for which the throw is calculated, in metres per second. A slow wreck would otherwise be thrown into
    /// the clouds.
    /// </summary>
    private const float MinSpeed = 60;

    /// <summary>
    /// Distance behind the target at which the throw aims, in metres. A vehicle on such a course just hits the target's lower
    /// edge.
    /// </summary>
    public float beyond = 80;

    public TrampolineTrigger bounce = null!;
    public float radius;

    protected override void FrameStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body }
            || SceneTarget.Ins.OrNone() is not { } target
            || body.Position.Z > Transform.Position.Z
        )
            return;
        var offCentre = Maths.Clamp01(Math.Abs(body.Position.X - Transform.Position.X) / radius);
        var distance = target.Transform.Position.Z + beyond - Transform.Position.Z + Maths.Lerp(ExtraFromMiddle, ExtraFromEdge, offCentre);
        bounce.constantVelocityToAdd = -PhysicsWorld.Gravity.Y / 2 * Math.Max(distance, MinDistance) / Math.Max(body.Velocity.Z, MinSpeed);
    }
}
