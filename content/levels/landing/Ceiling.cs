namespace GameContent;

/// <summary>
/// Pulls a vehicle, or a rider who has jumped off his motorbike, down to the target's middle when it would fly over the target. Without
/// this, a player could lose a level by buying too many upgrades. Lower flights aren't changed.
/// </summary>
internal sealed class Ceiling : Component
{
    /// <summary>
    /// Minimum time to the target that is used to calculate the pull, in seconds, so that the pull doesn't become extreme close to the
    /// target.
    /// </summary>
    private const float MinTime = 0.25f;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, afterFirstHit: false, isOnWaterHit: false } vehicle)
            return;
        var body = vehicle.Rigid;
        if (vehicle.ragdollController.OrNone() is { ragdollEnabled: true } rider)
        {
            if (!rider.IsSteered || !EditionSet.Motorbikes.HasCurrent)
                return;
            body = rider.Get<Body>()!;
        }
        var toTarget = Bullseye.MiddleOf(Get<SceneTarget>()!) - body.Position;
        if (toTarget.Z <= 0)
            return;
        var seconds = toTarget.Z / Math.Max(body.Velocity.Z, 1);
        var above = (body.Velocity.Y + PhysicsWorld.Gravity.Y / 2 * seconds) * seconds - toTarget.Y;
        if (above <= 0)
            return;
        seconds = Math.Max(seconds, MinTime);
        body.Velocity -= new Vector3(0, 2 * above / (seconds * seconds) * Time.Delta, 0);
    }
}
