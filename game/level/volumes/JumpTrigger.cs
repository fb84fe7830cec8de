namespace Game;

/// <summary>
/// The volume at the end of the ramp. A vehicle that passes through calls this component just before and just after take-off. Each of the
/// two calls has an effect only once per attempt, even if the level has several such volumes.
/// </summary>
public sealed class JumpTrigger : Component
{
    private const float SpinTime = 1;
    private const float VelocityFactor = 1.5f;

    private static bool _isTriggered;
    private static bool _isAfterTriggered;

    /// <summary>
    /// Time from take-off until the wheels of a vehicle with a flying animation are switched off, in seconds. If 0 or less, they are
    /// switched off at take-off.
    /// </summary>
    public float delayDisableWheelForFlyingAnimation = -1;
    public bool forcePlayerRotation;
    public bool forcePlayerAngularVelocity;

    /// <summary>Spin that the vehicle gets at take-off, in radians per second about each axis.</summary>
    public Vector3 playerAngularVelocity;

    // Settings for launching the character:
    public bool ignoreStartVelocity;
    public bool addCurrentVelocity;

    /// <summary>Minimum and maximum fraction of the vehicle's velocity that the character receives.</summary>
    public Vector2 addCurrentVelocityMultiplier = Vector2.One;
    public bool useCustomAddTorque;

    /// <summary>Minimum torque on the character at the launch, about each axis.</summary>
    public Vector3 minCustomAddTorque;

    /// <summary>Maximum torque on the character at the launch, about each axis.</summary>
    public Vector3 maxCustomAddTorque;
    public bool useCustomAddForce;

    /// <summary>Minimum force on the character at the launch, along each axis.</summary>
    public Vector3 minCustomAddForce;

    /// <summary>Maximum force on the character at the launch, along each axis.</summary>
    public Vector3 maxCustomAddForce;

    // Settings for the vehicle after the character has left it:
    public bool addCurrentVelocityToVehicle;

    /// <summary>Minimum and maximum velocity that the vehicle gains, as a fraction of its current velocity.</summary>
    public Vector2 addCurrentVelocityToVelMultiplier = Vector2.One;
    public bool addVelocityToVehicle;

    /// <summary>Added to the vehicle's velocity, in metres per second.</summary>
    public Vector3 addVelocityValue;
    public RandomVector3[] addVeloctyRandoms = [];

    public SceneEvent OnTriggeredEvent = new();
    public SceneEvent OnAfterTriggeredEvent = new();

    private Collider? _coll;
    private Collider2D? _coll2D;
    private KinematicRigid? _kinematicRigid;

    public static event Action? OnJumpEvent;

    public static event Action? OnAfterJumpEvent;

    public static float DelayDisableWheelForFlyingAnimation { get; private set; } = -1;

    protected override void OnFirstFrame()
    {
        _coll = Get<Collider>();
        _coll2D = Get<Collider2D>();
        _kinematicRigid = Get<KinematicRigid>();
        _coll.OrNone()?.IsTrigger = true;
        _coll2D.OrNone()?.IsTrigger = true;
        DelayDisableWheelForFlyingAnimation = delayDisableWheelForFlyingAnimation;
        _isTriggered = false;
        _isAfterTriggered = false;
    }

    public void TriggerNow()
    {
        if (_isTriggered)
        {
            SwitchOff();
            return;
        }
        _isTriggered = true;
        OnTriggeredEvent.Raise();
        OnJumpEvent?.Invoke();
        _kinematicRigid.OrNone()?.EnableRigid(RearWheelDrive.WorldPos, true);
        SwitchOff();
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
        {
            if (forcePlayerRotation)
                vehicle.rigid.Turn(Transform.Rotation);
            if (forcePlayerAngularVelocity)
                StartRoutine(HoldSpin(vehicle.rigid));
        }
        if (RagdollController.Ins is { } character)
            PrepareLaunch(character);
    }

    private void SwitchOff()
    {
        _coll.OrNone()?.Enabled = false;
        _coll2D.OrNone()?.Enabled = false;
    }

    private IEnumerator HoldSpin(Body body)
    {
        for (var end = Time.Now + SpinTime; Time.Now < end && body != null;)
        {
            body.Spin = playerAngularVelocity;
            yield return null;
        }
    }

    private void PrepareLaunch(RagdollController character)
    {
        if (ignoreStartVelocity)
            character.isIgnoreStartingVelocity = true;
        var start = addCurrentVelocity ? VehicleVelocity(addCurrentVelocityMultiplier) * VelocityFactor : Vector3.Zero;
        if (useCustomAddTorque)
            character.SetCustomAddTorque(minCustomAddTorque, maxCustomAddTorque);
        if (useCustomAddForce || addCurrentVelocity)
            character.SetCustomAddForce(start + ToWorld(minCustomAddForce), start + ToWorld(maxCustomAddForce));
    }

    private static Vector3 VehicleVelocity(Vector2 factor) => RearWheelDrive.Velocity * Chance.Range(factor.X, factor.Y);

    private static Vector3 ToWorld(Vector3 force) =>
        GameplayAnimController.Instance is { } animated ? animated.ConvertLocalToPlayerWordVector(force) : force;

    public void TriggerAfter()
    {
        if (_isAfterTriggered)
            return;
        _isAfterTriggered = true;
        OnAfterTriggeredEvent.Raise();
        OnAfterJumpEvent?.Invoke();
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            StartRoutine(WaitForRagdollUnparent(vehicle));
    }

    private IEnumerator WaitForRagdollUnparent(RearWheelDrive vehicle)
    {
        if (vehicle.ragdollController.OrNone() is { } character)
        {
            while (!character.physicRagdollEnabled)
                yield return Wait.EndOfFrame;
            yield return Wait.EndOfFrame;
        }
        if (!addVelocityToVehicle && !addCurrentVelocityToVehicle)
            yield break;
        var velocity = addCurrentVelocityToVehicle ? VehicleVelocity(addCurrentVelocityToVelMultiplier) : Vector3.Zero;
        if (addVelocityToVehicle)
        {
            if (addVeloctyRandoms.Length > 0)
                addVelocityValue = addVeloctyRandoms[Chance.Range(0, addVeloctyRandoms.Length)].Range;
            velocity += addVelocityValue;
        }
        vehicle.rigid.Velocity += velocity;
    }
}
