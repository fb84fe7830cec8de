namespace GameContent;

/// <summary>
/// Used on ramps that the player draws. A driver who is thrown out of the vehicle at the end of such a ramp flies on in the vehicle's
/// direction. Settings for thrown drivers in other levels don't apply here.
/// </summary>
internal sealed class DrawnRampThrow : Component
{
    /// <summary>
    /// Speed of the thrown driver, as a multiple of the vehicle's speed. It replaces the push that vehicles get at the end of a
    /// ramp.
    /// </summary>
    private const float SpeedFactor = 1.45f;

    private static readonly Vector3 ThrowUp = new(0, 2.5f, 0);

    private Vector3 _speed;

    protected override void OnFirstFrame()
    {
        JumpTrigger.OnJumpEvent += Begin;
        Enabled = false;
    }

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= Begin;

    private void Begin()
    {
        _speed = RearWheelDrive.Velocity;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { physicRagdollEnabled: true } driver)
            return;
        // Turns off collisions between the driver and his vehicle, which would slow him down.
        RearWheelDrive.SetCollisionsIgnore(true, [.. driver.ragdollObject!.AllBelow<Collider>()]);
        driver.SetWholeRagdollVelocity(_speed * SpeedFactor + ThrowUp);
        Enabled = false;
    }
}
