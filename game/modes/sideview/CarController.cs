namespace Game;

/// <summary>
/// The car of the side-view levels. While the player holds a finger on the screen, the car drives up the ramp. At the end of the ramp it is
/// boosted and flies, and the finger can spin it. The run ends where it comes to rest.
/// </summary>
public sealed partial class CarController : SideViewVehicle
{
    private static CarController? _instance;

    public bool powerOnRearWheels = true;
    public bool powerOnFrontWheels;

    /// <summary>How fast the car's motor reaches its full speed.</summary>
    public float motorSpeedLerpSpeed = 1;

    public bool itsElectricCar;
    public bool itsAirplane;

    /// <summary>The player can steer as soon as the boost ends, even without lifting the finger first.</summary>
    public bool steerInAirAfterJump = true;

    /// <summary>Pitch of the engine at rest and at full speed; 1 is as recorded.</summary>
    public Vector2 enginePitchMinMax = new(0.6f, 2.5f);

    /// <summary>The car is pulled down when it is higher above the ramp than this, in metres.</summary>
    public float expectedRampDistance = 2;

    /// <summary>An upside-down car has lost when its roof is closer to the ground than this, in metres.</summary>
    public float rolloverDistance = 3;

    /// <summary>
    /// Spin added per physics step: counter-clockwise while the player holds a finger on the screen, otherwise clockwise.
    /// </summary>
    public float angularVelocitySpeed = 1;

    /// <summary>Maximum speed at which the car spins in the air, in each direction.</summary>
    public float angularVelocityLimit = 10;

    /// <summary>Time in the air before the flight starts to pay coins, in seconds.</summary>
    public float airTimeStartDelay = 1;

    /// <summary>Interval between two payments of coins in the air, in seconds.</summary>
    public float airTimeCoinsInterval = 0.2f;

    /// <summary>Coins of the first payment in the air. Later payments are larger.</summary>
    public float airTimeCoinsIncrease = 6;

    private ConstantForce2D? cf2d;
    private Collider2D? capsule;
    private PhysicsMaterial2D? wheelMatRef;
    private Part2D[] allParts = [];
    private bool[] partColliderEnabledOnStart = [];

    /// <summary>Raised when the car has left the ramp.</summary>
    public event Action? OnJump;

    /// <summary>Raised when the boost that follows take-off has ended.</summary>
    public event Action? OnJumpDelay;

    /// <summary>
    /// Raised when the run would end because the car is too slow, but continues because the level allows it in this area.
    /// </summary>
    public static event Action? TriggeredGameOverVelocityEvent;

    public static event Action? TriggeredGameOverUpsideDownEvent;

    public static CarController? Instance => SceneSingleton.Find(ref _instance);

    // Areas of the level set these while the car is inside them. The run then continues even if the car is too slow or upside down.
    public static bool IgnoreGameOverVelocity { get; set; }

    public static bool IgnoreGameOverUpsideDown { get; set; }

    public static Vector3 Position
    {
        get => Instance?.MyPosition ?? Vector3.Zero;
        set
        {
            if (Instance is not { } car)
                return;
            var offset = new Vector2(value.X, value.Y) - car.carRigid.Position;
            car.carRigid.Position += offset;
            foreach (var joint in car.WheelJoints)
                if (joint.ConnectedBody is { } wheel)
                    wheel.Position += offset;
        }
    }

    public static Vector2 Velocity
    {
        get => Instance?.MyVelocity ?? Vector2.Zero;
        set
        {
            if (Instance is { } car)
                car.MyVelocity = value;
        }
    }

    /// <summary>The car's spin in degrees per second, counter-clockwise.</summary>
    public static float AngularVelocity
    {
        get => Instance?.carRigid.AngularVelocity ?? 0;
        set
        {
            if (Instance is { } car)
                car.carRigid.AngularVelocity = value;
        }
    }

    public Vector3 MyPosition => new(carRigid.Position, 0);

    public bool afterJump { get; private set; }

    /// <summary>Whether the boost that follows take-off has ended.</summary>
    public bool afterJumpDelay { get; private set; }

    public bool AfterJump => afterJump;

    public bool AfterJumpDelay => afterJumpDelay;

    /// <summary>False from take-off until the car touches something.</summary>
    public bool airTimeReset { get; private set; } = true;

    public bool IsOnGround => airTimeReset;

    public ClipType engineClipType =>
        itsElectricCar ? ClipType.engineElectricLoop : itsAirplane ? ClipType.enginePlaneLoop : ClipType.engineLoop;

    /// <summary>Pushes the whole car: the hull, the wheels and the loose parts.</summary>
    public static void AddForce(Vector2 force, ForceMode mode)
    {
        if (Instance is not { } car)
            return;
        car.carRigid.AddForce(force, mode);
        foreach (var joint in car.WheelJoints)
            joint.ConnectedBody?.AddForce(force, mode);
        foreach (var part in car.LooseParts)
            part.OrNone()?.AddForce(force, mode);
    }

    protected override void OnCreated()
    {
        IgnoreGameOverVelocity = IgnoreGameOverUpsideDown = false;
        base.OnCreated();
        _instance = this;
        cf2d = Get<ConstantForce2D>();
        cf2d.OrNone()?.Enabled = true;
        capsule = Get<CapsuleCollider2D>();
        allParts = [.. AllBelow<Part2D>()];
        wheelMatRef = DataAsset.Create<PhysicsMaterial2D>(static m => m.Friction = 1);
        GiveGrip(frontwheel);
        GiveGrip(backwheel);
    }

    private void GiveGrip(WheelJoint2D? joint)
    {
        if (joint.OrNone()?.ConnectedBody is not { } wheel)
            return;
        foreach (var collider in wheel.Colliders)
            collider.Material = wheelMatRef;
    }

    protected override void OnFirstFrame()
    {
        Enabled = false;
        if (GameManager.Instance is { } game)
        {
            game.OnGameplayStart += GameplayStart;
            game.OnGameplayStop += GameplayStop;
        }
        partColliderEnabledOnStart = Array.ConvertAll(allParts, static part => part.IsColliderEnabled);
        boostObject.OrNone()?.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(_instance, this))
            _instance = null;
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart -= GameplayStart;
        game.OnGameplayStop -= GameplayStop;
    }

    private void GameplayStop()
    {
        SfxManager.Instance?.StopSound(engineClipType);
        SfxManager.Instance?.StopSound(ClipType.engineLoopMedium);
        Enabled = false;
    }

    private void SetPartColliders(bool enabled)
    {
        for (var i = 0; i < allParts.Length; i++)
            if (partColliderEnabledOnStart[i] && allParts[i] != null)
                allParts[i].EnableCollider(enabled);
    }
}
