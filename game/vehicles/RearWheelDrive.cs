/*
 * Takes the player's vehicle from loading to the start of its run and cleans up after it. Awake
 * caches the body and holds it with strong drag, Init applies the settings and subscribes to the
 * game's start and stop, and SelectCar marks the one vehicle that reacts to them. GameplayStart
 * then restores the drag, starts sound and downforce and enables the component, either directly or
 * in a second call made by SlingshotShoot. The flag _isSelected gates the start and stop handlers,
 * so SelectCar has to come after Init, which clears the flag.
 */
namespace Game;

/// <summary>
/// The player's vehicle: it rolls down the ramp, jumps, is boosted and steered through the air, crashes and brakes until it stops. The
/// player selects one of several vehicles for each run. The other files of this class contain driving, flight, landing, steering and the
/// end of the run.
/// </summary>
public sealed partial class RearWheelDrive : Component
{
    private const float BrakePerAngle = 10;
    private const float WaitingDrag = 10;
    internal const float SlingshotSpeed = 15 * 0.01f;

    /// <summary>
    /// The vehicle whose Awake ran last, whether or not it is selected. The static methods below
    /// act on it and do nothing if there is none.
    /// </summary>
    private static RearWheelDrive? _instance;

    private bool _awaked;
    private bool _isSelected;
    private VehicleWheel[] _wheelParts = [];
    /// <summary>
    /// True if each wheel collider has at least two children. A single wheel with fewer turns it
    /// off for the whole vehicle.
    /// </summary>
    private bool _useWheelTrans;
    private Renderer[] _renderers = [];
    /// <summary>
    /// Filled by GrabAllColliders and read by SetCollisions. While it is empty, SetCollisions has
    /// no effect.
    /// </summary>
    private readonly List<Collider> _allColliders = new(128);
    private BrakeLamps _lamps = null!;
    private EasySuspension? _easySuspension;
    private float _defaultDampingRatio;
    private float _defaultNaturalFrequency;
    private float _dragToRestore;
    private float _angularDragToRestore;
    private bool _canUseTurnOnInputForGameLoop;
    private bool _haveMoreBoost;
    private float _moreBoostFactor = 1;
    /// <summary>
    /// Speeds of burningAnims before any scaling, at the same indices. Null until the first call of
    /// SetBurningAnimation.
    /// </summary>
    private float[]? _burningAnimsSpeed;
    private ClipPlayer? _happyEndingAnimation;
    private Vector3 _myOriginCenterOfMass;
    private bool _myOriginCenterOfMassReverted;

    public bool IsSelected => _isSelected;

    /// <summary>Prepares the vehicle. If the vehicle was set up while its object was inactive, this has already been done.</summary>
    protected override void OnCreated() => Awake();

    private void Awake()
    {
        // Both OnCreated and Init call this method. A second pass would read the waiting drag as
        // if it were the vehicle's own and lose the real values.
        if (_awaked)
            return;
        _awaked = true;
        // Switch this component off until the vehicle is set up, one frame after it was loaded.
        Enabled = false;
        _instance = this;
        carStopped = false;
        firstHitDone = false;
        rigid = Get<Body>()!;
        // Read both values before the waiting drag overwrites them, because FreeForRun writes them
        // back at the start of the run.
        _dragToRestore = rigid.Drag;
        _angularDragToRestore = rigid.AngularDrag;
        if (!VehicleEditions.NoWaitingDrag.HasCurrent)
        {
            rigid.Drag = WaitingDrag;
            rigid.AngularDrag = WaitingDrag;
        }
        constForce = Get<ConstantForce>();
        if (wheelSteerScript == null)
            wheelSteerScript = Get<CarWheelsSteering>();
        destroyObjects.SetActive(false);
    }

    /// <summary>Sets up the loaded vehicle with its settings from the list of vehicles.</summary>
    public void Init(CarSettings settings)
    {
        // The body is needed below, and OnCreated may not have run yet.
        Awake();
        RigidEventSender.AllowSendEvents = false;
        // Also false if there is no level select controller, since the pattern does not match
        // null.
        _canUseTurnOnInputForGameLoop = LevelSelectController.Instance is { TotalLoopCount: > 0 };
        itsWideVehicle = settings.itsWideVehicle;
        carDamageController.OrNone()?.Object.SetActive(true);
        _renderers = [.. AllBelow<Renderer>(inactive: true)];
        if (GameManager.Instance is { } game)
        {
            // Each initialised vehicle subscribes, and the handlers return early unless it is
            // selected. Call Init once per vehicle: a second subscription would run the handlers
            // twice, while OnDestroyed removes only one.
            game.OnGameplayStart += GameplayStart;
            game.OnGameplayStop += GameplayStop;
        }
        _haveMoreBoost = settings.CanAddMoreBoost;
        if (_haveMoreBoost)
            _moreBoostFactor = settings.addMoreBoostFactor;
        flyParticles.OrNone()?.SetActive(false);
        // Height and rotation around X stay free, so the vehicle can settle on the ramp but cannot
        // roll off it. FreeForRun replaces this set of constraints.
        if (VehicleEditions.FrozenOnRamp.HasCurrent)
            rigid.Constraints = Freeze.PositionX | Freeze.PositionZ | Freeze.RotationY | Freeze.RotationZ;
        // The custom weight counts only above 1. With 0 or exactly 1 the normal weight is used,
        // with 1.5 the mass becomes 1.5.
        rigid.Mass = settings.weightCustomForGame > 1 ? settings.weightCustomForGame : settings.weight;
        performanceFlyBoostMultiplier = settings.speedMultiplier;
        ragdollController.OrNone()?.performanceFlyBoostMultiplier = settings.speedMultiplier;
        InitExhaust();
        InitWheels();
        _lamps = new BrakeLamps(stopMatRend, stopMatRend2, stopMatIndex, brakeLightsObject);
        if (!VehicleEditions.NoSuspension.HasCurrent && Get<EasySuspension>() is { } suspension)
        {
            // Keep the suspension's own values, so that they are still known after the suspension
            // has been changed.
            _easySuspension = suspension;
            _defaultDampingRatio = suspension.dampingRatio;
            _defaultNaturalFrequency = suspension.naturalFrequency;
        }
        // If the character manager is in use, the list stays empty here until GrabAllColliders is
        // called from elsewhere.
        if (ragdollController == null || !ragdollController.useCharacterManager)
            GrabAllColliders();
        if (CanUseRotateOnInput)
            StopPartsInterpolating();
        SetFlyingAnimation(true);
        SetBurningAnimation(true);
        StartingPlayerLocation.Instance?.SetPlayerTransform(Transform);
        _isSelected = false;
        // Awake may have run long before Init, so the component is switched off here again. Only
        // GameplayStart enables it.
        Enabled = false;
    }

    private void InitExhaust()
    {
        // The first particle system gives the colour for all. Without any, the colour field keeps
        // its value.
        if (exhoustParticles.Length > 0)
            _exhoustParticlesColor = exhoustParticles[0].StartColor;
        SetEmission(boostParticles, false);
        SetEmission(boostParticlesOnVehicle, false);
        SetExhoustParticles(0);
        BoostBar.Instance?.BarFillAmount(1);
    }

    private void InitWheels()
    {
        wheels = [.. AllBelow<WheelCollider>()];
        // TrueForAll also returns true for an empty array, which is why the default parameters
        // below need the check of the length.
        _useWheelTrans = Array.TrueForAll(wheels, static wheel => wheel.Transform.ChildCount > 1);
        _wheelParts = Array.ConvertAll(
            wheels,
            wheel => new VehicleWheel(wheel, _useWheelTrans, ignoreSkidMarksOnWheels.Contains(wheel.Name))
        );
        if (_useWheelTrans && wheels.Length > 0)
        {
            // Copies maxTorque as it is now. A later SetMaxTorque does not change the torque
            // stored here.
            defaultParameters = new CarParameterManager.CarParameters
            {
                frictionSlip = wheels[0].Forward.ExtremumSlip,
                frictionValue = wheels[0].Forward.ExtremumValue,
                torque = maxTorque,
            };
        }
        // If braking is already forced, leave the brake torque alone, since clearing it would
        // release the wheels.
        if (_forceBraking)
            return;
        foreach (var wheel in wheels)
            wheel.BrakeTorque = 0;
    }

    private void StopPartsInterpolating()
    {
        // Inactive bodies are included, so that parts switched on later do not interpolate either.
        // The main body keeps its setting.
        foreach (var body in AllBelow<Body>(inactive: true))
            if (body != rigid)
                body.Interpolation = Interpolation.None;
    }

    /// <summary>Makes this the vehicle that the player drives in the run.</summary>
    public void SelectCar()
    {
        // Selecting twice would stop the body again and wrap the parts in a second pivot.
        if (_isSelected)
            return;
        _isSelected = true;
        Object.SetActive(true);
        if (Skidmarks.Instance is { } marks)
            marks.markWidth = skidmarkWidth;
        rigid.Velocity = Vector3.Zero;
        rigid.Spin = Vector3.Zero;
        if (happyEndingObject != null)
        {
            // Detach this object before MakeInputRotation runs. That method moves all remaining
            // children into the pivot, and the object would then turn with the steering.
            happyEndingObject.Transform.SetParent(null);
            _happyEndingAnimation = happyEndingObject.Get<ClipPlayer>();
            happyEndingObject.SetActive(false);
        }
        inputRotationTrans = CanUseRotateOnInput ? MakeInputRotation() : Transform;
        // The starting pitch is a fraction or multiple of the lowest pitch: a factor of 0.5 and a
        // lowest pitch of 0.8 give 0.4.
        if (useCustomPitchValues && playCustomPitchEngineAtStart)
            SfxManager.Instance?.PlaySoundLoop(engineClipType, customPitchEngineAtStartFactor * customMinPitch, customEngineSoundVolume);
    }

    /// <summary>
    /// Moves all visible parts into one child object. Steering turns only this child, so that the physics body flies straight on.
    /// </summary>
    private Transform MakeInputRotation()
    {
        // Copy the list before the pivot is created. The pivot would otherwise be among the
        // children and become its own parent, and moving children would change the list during the
        // loop.
        var children = Transform.Children.ToArray();
        var pivot = new SceneObject("InputRotation", Object) { Layer = CarLayerValue };
        foreach (var child in children)
            child.SetParent(pivot.Transform);
        return pivot.Transform;
    }

    /// <summary>Collects the colliders of the vehicle and of its character.</summary>
    public void GrabAllColliders()
    {
        // Rebuild the list from nothing, so that the method can be called again after the
        // character has changed.
        _allColliders.Clear();
        Add(Object);
        if (ragdollController == null)
            return;
        Add(ragdollController.anim.OrNone()?.Object);
        Add(ragdollController.ragdollObject);

        void Add(SceneObject? root)
        {
            if (root == null)
                return;
            // The character may sit below the vehicle and be found twice. The check keeps each
            // collider in the list once.
            foreach (var collider in root.AllBelow<Collider>(inactive: true))
                if (!_allColliders.Contains(collider))
                    _allColliders.Add(collider);
        }
    }

    private void SetBurningAnimation(bool on)
    {
        // A vehicle without burning animations leaves its burning particles untouched as well.
        if (burningAnims.Length == 0)
            return;
        // Save the speeds only once and scale from them each time. A speed of 2 gives 2 while
        // burning and 3.5 when ending, and still 3.5 if the ending is requested twice, as happens
        // with the slingshot.
        _burningAnimsSpeed ??= Array.ConvertAll(burningAnims, static anim => anim.Speed);
        for (var i = 0; i < burningAnims.Length; i++)
        {
            var anim = burningAnims[i];
            anim.Speed = _burningAnimsSpeed[i] * (on ? 1 : 1.75f);
            if (on)
            {
                anim.EnableLoop();
                anim.Enable();
            }
            else
            {
                anim.DisableLoop();
                anim.EnableRewers();
            }
        }
        foreach (var particles in burningPartciles)
        {
            if (on)
                particles.EnableParticles();
            else
                particles.DisableParticles(true, 1);
        }
    }

    /// <summary>Starts or ends the flying animation of a plane-like vehicle.</summary>
    public void SetFlyingAnimation(bool state)
    {
        if (!state)
            flyParticles.OrNone()?.SetActive(false);
        // Without a flying animation only the particles are switched, and the camera is not
        // involved.
        if (flyingAnimation == null)
        {
            Play(flyingParticles, state);
            return;
        }
        var camera = CameraMove.Instance;
        if (state)
        {
            flyingAnimation.Enable();
            camera?.SetAdditionalCameraAnims(true, false);
            return;
        }
        // End the loop first, then play the animation backwards at double speed.
        flyingAnimation.DisableLoop();
        flyingAnimation.Speed *= 2;
        flyingAnimation.EnableRewers();
        camera?.SetAdditionalCameraAnims(false, true);
        Play(flyingParticles, false);
    }

    /// <summary>
    /// Starts the run. If there is an empty slingshot on the ramp, the vehicle is placed on the slingshot and waits for the shot.
    /// </summary>
    public void GameplayStart()
    {
        if (!_isSelected)
            return;
        SetBurningAnimation(false);
        var roster = NewCarCounterManager.Instance;
        if (roster is not null && roster.autoPlayAndBoost)
            _forceInput = true;
        // With a slingshot this method runs twice. The first call fills the empty place and
        // returns, leaving the component disabled and the waiting drag in force. The second call,
        // from SlingshotShoot, finds the place taken and carries on below.
        if (RampSlingshotController.Instance is { } slingshot && slingshot.carOnSlingshot == null)
        {
            slingshot.carOnSlingshot = this;
            return;
        }
        if (CarParameterManager.Instance is { } parameters)
        {
            Time.Scale = parameters.GetStartTimeScale();
            speedLimitValue = parameters.currentParameters.speedLimit;
        }
        FreeForRun();
        StartEngineSound();
        Enabled = true;
        StartDownforce();
        if (!VehicleEditions.NoRiderAtStart.HasCurrent)
        {
            if (ragdollController != null)
                ragdollController.StartDriving();
            else
                carDamageController.OrNone()?.DisableColliders();
        }
        // In some editions the vehicle counts as flying from the start of the run.
        if (VehicleEditions.JumpsAtStart.HasCurrent)
            Jump();
        // Save the centre of mass before the next step replaces it. In the CenterOfMassAtOrigin
        // editions FreeForRun has already moved it, so zero is saved.
        if (useOriginCenterOfMassAfterCrash)
            _myOriginCenterOfMass = rigid.CenterOfMass;
        if (useCustomCenterOfMass || VehicleEditions.CustomCenterOfMass.HasCurrent)
            rigid.CenterOfMass = myCenterOfMassBeforeJump;
        brakeLightsObject.OrNone()?.SetActive(false);
        foreach (var anim in startAnimations)
            anim.OrNone()?.Enable();
        // Raised near the end, so that listeners meet a vehicle that is already free, enabled and
        // under its downforce.
        OnCarStartEvent.Raise();
        additionalEvents.OnStartGame(true);
    }

    private void FreeForRun()
    {
        var gates = MathMultiplierController.IsInstanceNotNull;
        if (RigidMoveOnInput.CanMove)
        {
            // Input moves the body here, so all constraints are lifted, except for the rotation
            // around Z in some editions.
            rigid.Constraints = VehicleEditions.RollFrozenByMover.HasCurrent ? Freeze.RotationZ : 0;
        }
        else if (VehicleEditions.FrozenOnRamp.HasCurrent)
        {
            if (!itsElectricCar && flyingAnimation == null)
                SfxManager.Instance?.PlaySound(ClipType.engineStart);
            // This assignment drops the lock on Z from Init, which lets the vehicle roll. Sideways
            // movement stays locked unless there are gates to steer through.
            rigid.Constraints = Freeze.RotationY | Freeze.RotationZ | (gates ? 0 : Freeze.PositionX);
        }
        rigid.Drag = _dragToRestore;
        // Start and last position are both set to the current pointer, so that the first steering
        // difference is zero and the vehicle does not jump sideways.
        if (gates)
            _startMousePosX = _lastMousePosX = CameraMirrorController.ScenePointer.X;
        if (VehicleEditions.CenterOfMassAtOrigin.HasCurrent)
            rigid.CenterOfMass = Vector3.Zero;
        rigid.AngularDrag = _angularDragToRestore;
    }

    private void StartEngineSound()
    {
        var sounds = SfxManager.Instance;
        // A loop that SelectCar started for the waiting vehicle is still playing here and simply
        // goes on.
        if (sounds is null || sounds.IsPlaying(engineClipType))
            return;
        if (useCustomPitchValues)
            sounds.PlaySoundLoop(engineClipType, customMinPitch, customEngineSoundVolume);
        else if (flyingAnimation == null)
            sounds.PlaySoundLoop(engineClipType);
    }

    private void StartDownforce()
    {
        // Steering by turning or moving the body needs the downforce, so either of them overrides
        // the rule that removes it.
        if ((climbingGame || VehicleEditions.NoDownforce.HasCurrent) && !CanUseTurnOnInput && !RigidMoveOnInput.CanMove)
        {
            Destroy(constForce);
            constForce = null;
            return;
        }
        if (ignoreConstantForce)
            return;
        // A force component that came with the vehicle keeps its own values. Only a missing one is
        // created and given values for the project type and gravity.
        if (constForce == null)
        {
            constForce = Object.Add<ConstantForce>();
            var force = Downforce.For(MultiProjectTypeConfig.MultiProjectType, PhysicsWorld.Gravity.Y);
            constForce.Force = force.World;
            constForce.RelativeForce = force.Own;
        }
        constForce.Enabled = true;
    }

    /// <summary>
    /// Starts the run with a shot from the slingshot. From then on the game behaves as if a finger were held on the screen.
    /// </summary>
    public void SlingshotShoot(int power)
    {
        // Set the forced input before the start, so that it already holds while GameplayStart
        // runs.
        _forceInput = true;
        GameplayStart();
        // Set the speed after GameplayStart has restored the drag and constraints. A power of 100
        // gives 100 * 0.15 = 15 along Z. This relies on the slingshot's place being filled
        // already, as otherwise GameplayStart only places the vehicle.
        rigid.Velocity = new Vector3(0, 0, power * SlingshotSpeed);
    }

    /// <summary>
    /// Ends the sound and the frame updates but does not touch the body's velocity.
    /// </summary>
    public void GameplayStop()
    {
        if (!_isSelected)
            return;
        SfxManager.Instance?.StopSound(engineClipType);
        Enabled = false;
        OnCarStopEvent.Raise();
    }

    protected override void OnDestroyed()
    {
        // Drop the pending delayed call, so that it does not run on a destroyed vehicle.
        CancelCall(DisableAllWheels);
        if (_isSelected)
        {
            _isSelected = false;
            if (useCustomPitchValues && playCustomPitchEngineAtStart)
                SfxManager.Instance?.StopSound(engineClipType);
        }
        // The game manager can outlive the vehicle and would otherwise keep calling its handlers.
        if (GameManager.Instance is { } game)
        {
            game.OnGameplayStart -= GameplayStart;
            game.OnGameplayStop -= GameplayStop;
        }
        foreach (var item in destroyWithVehicle)
            Destroy(item);
    }

    /// <summary>Makes the vehicle and the character pass through these colliders, or collide with them again.</summary>
    public void SetCollisions(bool ignoreCollision, Collider[]? colliders)
    {
        if (colliders is null)
            return;
        foreach (var own in _allColliders)
        {
            // Colliders can be destroyed after they were collected, and the list is not pruned.
            if (own == null)
                continue;
            // Each own collider is paired with each given one, so 20 own and 30 others make 600
            // calls. Avoid calling this in every frame.
            foreach (var other in colliders)
                if (other != null)
                    PhysicsWorld.Ignore(own, other, ignoreCollision);
        }
    }

    public static void SetCollisionsIgnore(bool ignoreCollision, Collider[]? colliders) =>
        _instance.OrNone()?.SetCollisions(ignoreCollision, colliders);

    public static void SetMaxTorque(float newMaxTorque)
    {
        _instance.OrNone()?.maxTorque = newMaxTorque;
    }

    private static void SetEmission(ParticleSystem[] systems, bool on)
    {
        foreach (var system in systems)
            system.OrNone()?.Emission = on;
    }

    private static void Play(ParticleSystem[] systems, bool on)
    {
        foreach (var system in systems)
        {
            if (system == null)
                continue;
            if (on)
                system.Play();
            else
                system.Stop();
        }
    }
}
