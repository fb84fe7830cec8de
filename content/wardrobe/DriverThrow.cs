namespace GameContent;

/// <summary>Lets a thrown driver fly out without tumbling and without touching the vehicle or the ramp.</summary>
internal sealed class DriverThrow : Component
{
    /// <summary>The empty vehicle is hidden when the camera is nearer to it than this, in metres.</summary>
    private const float VehicleHideDistance = 16;

    protected override void OnCreated() => JumpTrigger.OnJumpEvent += LetOut;

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= LetOut;

    private static void LetOut()
    {
        if (RagdollController.Ins is not { ragdollObject: { } body, rearWheelDrive: { } vehicle } driver)
            return;
        // Replace the random torque of a throw, which could decide whether the driver reaches the target.
        driver.SetCustomAddTorque(default, default);
        var left = vehicle.AllBelow<Collider>();
        // Let the driver pass through the ramp, too. He sits low and flies off at a flatter angle than the ramp's.
        if (Search.Named("Ramp")?.Get<MeshCollider>() is { } ramp)
            left.Add(ramp);
        foreach (var limb in body.AllBelow<Collider>(inactive: true))
            foreach (var part in left)
                PhysicsWorld.Ignore(limb, part);
        // Hides the empty vehicle where it would come between the camera and the driver.
        var away = vehicle.Object.Add<ClearView>();
        away.isWhole = true;
        away.near = VehicleHideDistance;
    }
}
