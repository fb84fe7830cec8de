namespace GameContent;

/// <summary>
/// Throws a vehicle toward the target: the farther, the higher it could leap from the ramp, and the nearer to the middle it
/// hits.
/// </summary>
internal sealed class LastHop : Component
{
    // More and less than that, from the middle to the edge, and what everybody comes on.
    private const float InMiddle = 28;
    private const float AtEdge = -26;
    private const float Least = 60;

    /// <summary>Metres a second: a wreck is not thrown into the clouds.</summary>
    private const float Slow = 60;

    /// <summary>Metres behind the target, where somebody would come down who has just hit its lower edge.</summary>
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
        var aside = Maths.Clamp01(Math.Abs(body.Position.X - Transform.Position.X) / radius);
        var way = target.Transform.Position.Z + beyond - Transform.Position.Z + Maths.Lerp(InMiddle, AtEdge, aside);
        bounce.constantVelocityToAdd = -PhysicsWorld.Gravity.Y / 2 * Math.Max(way, Least) / Math.Max(body.Velocity.Z, Slow);
    }
}
