namespace GameContent;

/// <summary>
/// Drivers who are thrown out at the end of a drawn ramp fly where it leads, as their vehicle would: no level tells how far they
/// come.
/// </summary>
internal sealed class ThrownAlong : Component
{
    /// <summary>Times the speed of the vehicle: what its own kick would give.</summary>
    private const float Kick = 1.45f;

    private static readonly Vector3 Up = new(0, 2.5f, 0);

    private Vector3 _speed;

    protected override void OnFirstFrame()
    {
        JumpTrigger.OnJumpEvent += Begin;
        Enabled = false;
    }

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= Begin;

    private void Begin() => (_speed, Enabled) = (RearWheelDrive.Velocity, true);

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true } driver)
            return;
        // What he sat in would hold him back.
        RearWheelDrive.SetCollisionsIgnore(true, [.. driver.ragdollObject!.AllBelow<Collider>()]);
        driver.SetWholeRagdollVelocity(_speed * Kick + Up);
        Enabled = false;
    }
}
