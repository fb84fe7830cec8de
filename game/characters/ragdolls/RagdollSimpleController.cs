namespace Game;

/// <summary>A passenger who flies off the vehicle when he touches something solid after take-off.</summary>
public sealed class RagdollSimpleController : Component
{
    private const float MinTimeScale = 0.1f;

    public Body? myVehicleRigid;
    public Body? mainRigid;

    /// <summary>Whether the passenger counts as the player's body for targets and cameras.</summary>
    public bool canTriggerWin;

    private readonly List<Body> rigids = [];
    private readonly List<Collider> colls = [];
    private RearWheelDrive? rearWheelDrive;

    public bool physicEnabled { get; private set; }

    protected override void OnCreated()
    {
        rearWheelDrive = Above<RearWheelDrive>();
        Passengers.LetWakeProps(mainRigid);
        PhysicsWorld.SetLayersMeet(Object.Layer, RearWheelDrive.CarLayerValue, false);
        Object.AllBelow(rigids);
        Object.AllBelow(colls);
        foreach (var collider in colls)
            collider.Object.Add<TriggerListener>().TriggerEnteredHandle += HandleTriggerEnter;
        SetRigidbodyPhysic(false);
    }

    public void SetRigidbodyPhysic(bool enable)
    {
        physicEnabled = enable;
        if (enable && mainRigid != null)
            mainRigid.Interpolation = Interpolation.Interpolate;
        foreach (var collider in colls)
            collider.OrNone()?.IsTrigger = !enable;
        foreach (var body in rigids)
            body.OrNone()?.Kinematic = !enable;
        if (!enable)
            return;
        Passengers.Throw(rigids, myVehicleRigid);
        PhysicsWorld.SetLayersMeet(Object.Layer, RearWheelDrive.CarLayerValue, true);
        Transform.SetParent(null);
    }

    public void HandleTriggerEnter()
    {
        // The ramp's end presses a fast vehicle down so hard that its passenger touches the ramp.
        if (physicEnabled || rearWheelDrive.OrNone() is { IsClearOfRamp: false })
            return;
        SetRigidbodyPhysic(true);
        if (canTriggerWin)
            StartRoutine(SlowDown());
    }

    private static IEnumerator SlowDown()
    {
        RagdollSkeleton.WasSlowMotion = true;
        yield return TimeRamp.Down(MinTimeScale);
        yield return Wait.RealSeconds(1);
        yield return TimeRamp.Up();
    }

    /// <summary>Called when a shredder catches the passenger. Switches off his physics and detaches the parts of the vehicle.</summary>
    public void PrepareForShredd(Vector3 shredderPosition, Quaternion shredderRotation, bool endGame)
    {
        if (mainRigid != null)
        {
            mainRigid.Kinematic = true;
            mainRigid.UseGravity = false;
        }
        foreach (var collider in colls)
            collider.OrNone()?.Enabled = false;
        if (rearWheelDrive.OrNone()?.carDamageController.OrNone() is { } damage)
            damage.DetachAllParts(Vector3.Lerp((mainRigid.OrNone()?.Position ?? Transform.Position), shredderPosition, 0.2f));
        StartRoutine(RearWheelDrive.SpitOut(shredderPosition, shredderRotation));
        if (endGame)
            rearWheelDrive.OrNone()?.DoEndGame(false);
    }
}
