namespace Game;

// The settings of a vehicle, and the values that other parts of the game read.
public sealed partial class RearWheelDrive
{
    /// <summary>The run can't end while the vehicle is faster than this, in metres per second.</summary>
    private const float minVelocityMagnitude = 0.5f;

    public AdditionalEvents additionalEvents = new();
    public SceneEvent OnCarStartEvent = new();
    public SceneEvent OnCarStopEvent = new();
    public SceneEvent OnResetTriggeredEvent = new();
    public SceneEvent OnWaterTriggeredEvent = new();
    public SceneEvent<bool> OnBoostStateChanged = new();

    public bool itsElectricCar;
    public bool itsAirplane;
    public bool itsSkateboard;
    public bool itsHelicopter;
    public bool itsMegaRampCar;
    public bool itsWideVehicle;

    /// <summary>For climbing vehicles: all wheels are driven, and the torque falls while the player holds a finger on the screen.</summary>
    public bool climbingGame;
    public bool canUseBoostOnGround;
    public bool disableAllWheelOnFirstHit;
    public bool ignoreFrontWheelTurns;
    public bool ignoreConstantForce;
    public bool dontVibrateOnBoost;
    public bool forceDontSlowDownBeforeJump;
    public bool useSpeedLimitClamp;

    /// <summary>Whether the engine can be heard until the end of the run. If not, its sound ends at take-off.</summary>
    public bool stopEngineSoundOnEndGame;

    /// <summary>Makes the vehicle ignore contacts and triggers.</summary>
    public bool INACTIVE;
    public bool destroyOnBoostEnd;

    public bool breakingDetachWheels;
    public bool blackOnDestroy;

    public bool useCustomPitchValues;
    public ClipType customPitchEngineSound = ClipType.engineLoop;

    /// <summary>Pitch of the engine at rest; 1 is as recorded.</summary>
    public float customMinPitch = 0.1f;

    /// <summary>Pitch of the engine at full speed; 1 is as recorded.</summary>
    public float customMaxPitch = 2;

    /// <summary>How much the engine's pitch rises for each metre per second of speed.</summary>
    public float customSpeedFactorPitch = 0.03f;
    public float customEngineSoundVolume = 1;
    public bool playCustomPitchEngineAtStart;

    /// <summary>Multiplies the engine's pitch while the vehicle waits for the run to start.</summary>
    public float customPitchEngineAtStartFactor = 0.8f;

    /// <summary>Sound of the jump. The first value of <see cref="ClipType"/> means that there is no sound.</summary>
    public ClipType customJumpSound;

    /// <summary>Chance that the vehicle's own jump sound is played, from 0 to 1.</summary>
    public float customSoundChance = 0.25f;

    /// <summary>Lowest and highest pitch of the sound with which a boost begins.</summary>
    public Vector2 boostStartSoundPitch = Vector2.One;
    public ClipType[] destroyClips = [];

    public float maxTorque = 300;

    /// <summary>How far the front wheels turn, in degrees.</summary>
    public float maxAngle = 30;

    /// <summary>Width of the tyre marks, in metres.</summary>
    public float skidmarkWidth = 0.33f;

    /// <summary>Sideways distance of each tyre mark from its wheel, in metres.</summary>
    public float skidmarkDeltaPosX;

    /// <summary>Current speed limit, in km/h.</summary>
    public float speedLimitValue;
    public bool useCustomCenterOfMass;

    /// <summary>Centre of mass on the ramp, in metres from the middle of the vehicle.</summary>
    public Vector3 myCenterOfMassBeforeJump;

    /// <summary>Centre of mass from the jump on, in metres from the middle of the vehicle.</summary>
    public Vector3 myCenterOfMass = new(0, 0.5f, -0.5f);
    public bool useOriginCenterOfMassAfterCrash;

    /// <summary>Multiplies the strength of the air boost.</summary>
    public float boostMultiplier = 1;

    /// <summary>Multiplies the duration of the air boost.</summary>
    public float boostTimeMultiplier = 1;

    /// <summary>Multiplies the acceleration. Differs between the vehicles that the player can select.</summary>
    public float performanceAccelerationMultiplier = 1;

    /// <summary>Multiplies the boost in the air. Differs between the vehicles that the player can select.</summary>
    public float performanceFlyBoostMultiplier = 1;

    /// <summary>Fraction of its speed that the vehicle keeps when it falls into water.</summary>
    public float waterVelocityFactor = 0.25f;

    /// <summary>Drag of the vehicle in water. The larger it is, the sooner the vehicle stops.</summary>
    public float waterDragFactor = 2;

    /// <summary>Seconds between the vehicle's stop and the end of the run.</summary>
    public float endDelay;

    /// <summary>Probability that each wheel and part comes off in a crash, from 0 to 1.</summary>
    public float breakingDestroyChance = 0.66f;

    /// <summary>Minimum time between two hits that emit particles, in seconds.</summary>
    public float particleMinInterwal = 0.033f;

    public CarDamageController? carDamageController;
    public RagdollController? ragdollController;
    public CarWheelsSteering? wheelSteerScript;
    public AnimatedObject? flyingAnimation;
    public ParticleSystem[] flyingParticles = [];
    public SceneObject? flyParticles;
    public AnimatedObject[] startAnimations = [];
    public AnimatedObject[] burningAnims = [];
    public ParticlesEnabler[] burningPartciles = [];
    public SceneObject[] destroyObjects = [];
    public CarPart[] destroyCarParts = [];
    public CarPart[] breakingDestroyCarParts = [];
    public List<SceneObject> destroyWithVehicle = new(16);
    public List<string> ignoreSkidMarksOnWheels = [];
    public Renderer? stopMatRend;
    public Renderer? stopMatRend2;

    /// <summary>Index of the brake light's material in the list of its mesh's materials.</summary>
    public int stopMatIndex;
    public SceneObject? brakeLightsObject;
    public ParticleSystem[] exhoustParticles = [];

    /// <summary>Flames of a character that flies on its own.</summary>
    public ParticleSystem[] boostParticles = [];
    public ParticleSystem[] boostParticlesOnVehicle = [];
    public SceneObject? capsuleHelper;
    public SceneObject? happyEndingObject;
    public Color blackDestroyColor = new(0.16f, 0.16f, 0.16f, 1);

    // Settings for steering by touch:
    public bool useTurnOnlyForCamera;
    public bool useInputRotation;
    public bool useInputRotationFromFirstGame;
    public bool useRotationOnlyWhenTurn;

    /// <summary>How fast the vehicle tilts to the side when the finger moves.</summary>
    public float inputRotationSpeed = 1;

    /// <summary>How far the finger can tilt the vehicle to each side, in degrees.</summary>
    public float inputRotationMinMax = 90;
    public bool useInputConstantForce;

    /// <summary>Angle by which the vehicle tilts to the side in each physics step without the player's input, in degrees.</summary>
    public float inputConstantForceZ;
    public bool inputConstantBeforeJump = true;

    /// <summary>Added to <see cref="MathMultiplierController.MinMaxPosDiffX"/> for this vehicle, in metres.</summary>
    public float minMaxPosAddDiffX;

    /// <summary>How fast the vehicle follows the finger sideways.</summary>
    public float inputMoveSpeed3 = 10;

    /// <summary>Whether the brakes have stopped the vehicle.</summary>
    public static bool carStopped { get; private set; }

    public static bool firstHitDone { get; private set; }

    /// <summary>Raised when the air boost has run out.</summary>
    public static event Action? OnBoostEndEvent;

    public Body rigid { get; private set; } = null!;

    public Transform trans => Transform;

    public WheelCollider[] wheels { get; private set; } = [];

    public ConstantForce? constForce { get; private set; }

    /// <summary>The vehicle's grip and torque without upgrades.</summary>
    public CarParameterManager.CarParameters defaultParameters { get; private set; } = new();

    public Transform? inputRotationTrans { get; private set; }

    public bool afterJump { get; private set; }

    /// <summary>Whether enough time has passed since the jump for contacts to count as hits.</summary>
    public bool afterJumpWithDelay { get; private set; }

    public bool afterFirstHit { get; private set; }

    public bool allWheelsInAir { get; private set; }

    public bool braking { get; private set; }

    /// <summary>
    /// Whether the vehicle is being braked to a stop after the landing. This happens when it is slow and still far from the target. Only
    /// for vehicles that roll on after the landing (<see cref="itsMegaRampCar"/>).
    /// </summary>
    public bool isBraking { get; private set; }

    /// <summary>Whether the vehicle is being boosted in the air right now.</summary>
    public bool addFlyingBoost { get; private set; }

    public bool isOnWaterHit { get; private set; }

    public bool hasReseted { get; private set; }

    /// <summary>Number of volumes around the vehicle that protect it from crashes. The vehicle can crash only if this is 0.</summary>
    public int undestroyableSemafor { get; set; }

    /// <summary>Distance flown, in metres.</summary>
    public int currentDistance { get; private set; }

    /// <summary>How far the finger has moved sideways since it last changed direction.</summary>
    public float currentMouseDelta { get; set; }

    /// <summary>How far the finger has moved sideways since the last frame.</summary>
    public float currentMouseFixedDelta { get; set; }

    public bool IsAfterJump => afterJump;

    public bool AfterFirstHit => afterFirstHit;

    public bool IsBreakingEnabled => braking;

    public bool IsUsingInputConstantForce => useInputConstantForce;

    public bool IsOnWaterHit => isOnWaterHit;

    public Transform Trans => Transform;

    public Body Rigid => rigid;

    public WheelCollider[] Wheels => wheels;

    public ConstantForce? ConstForce => constForce;

    /// <summary>Angle of the roll that the player steers to, in degrees.</summary>
    public float targetInputRotation
    {
        get => _inputRotationZ;
        set => _inputRotationZ = value;
    }

    /// <summary>The steering as a value from 0 (left) to 1 (right). 0.5 is straight ahead.</summary>
    public float targetInputRotationNorm =>
        inputRotationMinMax == 0 ? 0 : Maths.Clamp01((inputRotationMinMax + _inputRotationZ) / (2 * inputRotationMinMax));

    public float MinMaxPosDiffX => MathMultiplierController.IsInstanceNotNull
        ? MathMultiplierController.MinMaxPosDiffX + minMaxPosAddDiffX
        : 0;

    public bool CanUseRotateForCam => useTurnOnlyForCamera;

    public bool CanUseRotateOnInput => useRotationOnlyWhenTurn ? CanUseTurnOnInput : useInputRotation || useInputRotationFromFirstGame;

    /// <summary>Whether a drag also pushes the vehicle sideways. For some vehicles this starts only after all levels were played.</summary>
    public bool CanUseTurnOnInput => useInputRotationFromFirstGame || _canUseTurnOnInputForGameLoop && useInputRotation;

    public bool CanUseSoftReset => afterJump && !hasReseted || LevelUpgrades.Ins.OrNone() is { showResultAfterSkip: true };

    /// <summary>Remaining fraction of the air boost. It is 1 until the vehicle's upgrades have been applied.</summary>
    public float boostTimeNormalized => _targetFlyingBoostTime == 0 ? 1 : _currentFlyingBoostTime / _targetFlyingBoostTime;

    public Body VehicleOrRagdollRigid =>
        ragdollController.OrNone() is { physicRagdollEnabled: true } rider ? rider.ragdollMainRigid.OrNone() ?? rigid : rigid;

    public Bounds GetRendererBounds
    {
        get
        {
            var bounds = new Bounds(Vector3.Zero, Vector3.Zero);
            foreach (var renderer in _renderers)
                if (renderer != null)
                    bounds.Grow(renderer.Bounds);
            return bounds;
        }
    }

    public ClipType engineClipType =>
        useCustomPitchValues ? customPitchEngineSound
        : itsElectricCar ? ClipType.engineElectricLoop
        : itsAirplane ? ClipType.enginePlaneLoop
        : itsSkateboard ? ClipType.skateboardLoop
        : itsHelicopter ? ClipType.planeHelicopter
        : VehicleEditions.BikeEngine.HasCurrent ? ClipType.bikeEngineLoop
        : ClipType.engineLoop;

    public ClipType boostStartClip =>
        !VehicleEditions.WingsuitSounds.HasCurrent ? ClipType.boostStart
        : customJumpSound != 0 && Chance.Value < customSoundChance ? customJumpSound
        : ClipType.boostStartWingsuit;

    public ClipType flyLoopClip => VehicleEditions.WingsuitSounds.HasCurrent ? ClipType.flyLoopWingsuit : ClipType.flyLoop;

    public static int DefaultLayerValue => VehicleLayers.Default;

    public static int CarLayerValue => VehicleLayers.Car;

    public static int Ragdoll0LayerValue => VehicleLayers.Ragdoll0;

    public static int Ragdoll1LayerValue => VehicleLayers.Ragdoll1;

    public static int WaterLayerValue => VehicleLayers.Water;

    public static int WaterAndDefaultLayerMask => VehicleLayers.WaterAndDefaultMask;

    /// <summary>Velocity of whatever the player follows: the recorded animation, the thrown character or the vehicle.</summary>
    public static Vector3 Velocity =>
        GameplayAnimController.IsInstanceNotNull && GameplayAnimController.Instance is { Enabled: true } animated
            ? animated.PlayerVelocity
            : _instance.OrNone()?.VehicleOrRagdollRigid.Velocity ?? Vector3.Zero;

    public static Vector3 AngularVelocity => _instance.OrNone()?.VehicleOrRagdollRigid.Spin ?? Vector3.Zero;

    public static Vector3 WorldPos => _instance.OrNone()?.VehicleOrRagdollRigid.Position ?? Vector3.Zero;

    public static Vector2 BoostStartSoundPitch => _instance.OrNone()?.boostStartSoundPitch ?? new Vector2(0.95f, 1.05f);

    public static float AvailableBoostTimeNormalized => _instance.OrNone()?.boostTimeNormalized ?? 1;

    public static bool IsMinVelocityReached => Velocity.Length() <= minVelocityMagnitude;

    public static bool IsMinVelocityTwiceReached => Velocity.Length() <= 2 * minVelocityMagnitude;

    /// <summary>
    /// Switches on or off the steady roll of the vehicle that some objects of a level cause. During its first second, contacts don't end
    /// the roll.
    /// </summary>
    public void SetInputConstantForceState(bool state, float newConstantForceZ)
    {
        inputConstantForceZ = newConstantForceZ;
        SetInputConstantForceState(state);
    }

    public void SetInputConstantForceState(bool state)
    {
        useInputConstantForce = state;
        if (state)
            _inputConstantDisableIgnoreTime = Time.Now + 1;
    }

    public void TryDisableInputConstantForce()
    {
        if (Time.Now >= _inputConstantDisableIgnoreTime)
            useInputConstantForce = false;
    }

    public bool IsGrounded()
    {
        foreach (var wheel in wheels)
            if (wheel != null && wheel.IsGrounded)
                return true;
        return false;
    }

    /// <summary>Whether a character rides on the vehicle and counts as the player.</summary>
    private bool IsRidden => ragdollController != null && !VehicleEditions.RiderIsCargo.HasCurrent;

    private Vector3 PlayerPosition => IsRidden ? ragdollController!.position : rigid.Position;
}
