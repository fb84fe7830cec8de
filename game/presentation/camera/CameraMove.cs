using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// The camera rig of a run: it follows the vehicle or the character, and has a different view for the start, the ramp, the flight and the
/// finish. The camera is attached to a holder above the rig and looks down at the rig. When the rig turns, the camera swings around the
/// followed object. The holder's height sets the camera's distance.
/// </summary>
public sealed partial class CameraMove : Component
{
    public enum State
    {
        start = 0,
        downhill = 1,
        beforeJump = 2,
        jump = 3,
        flying = 4,
        landing = 5,
        finish = 6,
        startLiveOps = 7,
        closeToTarget = 8,
        afterClick = 9,
    }

    public const string MainCameraTag = "MainCamera";

    private const float WideVehicleView = 90;
    private const float FinishLift = 1.75f;
    private const float AirTurnSpeed = 32;
    private const float AirDrift = 20;
    private const float SpeedReached = 0.1f;

    /// <summary>True while the player presses a button or slider on the start screen. Dragging it must not turn the view.</summary>
    public static bool BlockRotateInput;

    // Factors of the camera's distance from the vehicle.
    public static float ZoomIn = 1;
    public static float ZoomOut = 1;

    /// <summary>Factor of the speed at which the camera turns to a view from behind the flying vehicle.</summary>
    public static float AutoRotationSpeed = 1;

    private static CameraMove? _instance;

    /// <summary>The followed object. Its speed also affects the view.</summary>
    public Transform? target;
    public Body? targetRigid;

    /// <summary>Offset of the rig from the followed object, in metres.</summary>
    public Vector3 deltaPos = new(0, 0, 1);

    /// <summary>Whether the rig follows at the rate <see cref="CameraLerpSpeed"/>. Otherwise it follows as if on a spring.</summary>
    public bool useLerpUpdatePosMethod;

    /// <summary>How much of the remaining distance the rig covers in a thirtieth of a second, from 0 to 1.</summary>
    public float CameraLerpSpeed = 1;

    /// <summary>How long the camera rig takes to catch up with the followed object when it follows as if on a spring, in seconds.</summary>
    public float cameraMoveSmoothTime = 0.05f;
    public bool disableUseLerpOnJump;
    public bool updatePos = true;
    public bool updateRot = true;

    /// <summary>Position of the camera on its rig while the vehicle is stationary, in metres. A larger Y moves the camera away.</summary>
    public Vector3 deltaVector0;

    /// <summary>Position of the camera on its rig at full speed and on the start screen, in metres.</summary>
    public Vector3 deltaVector1;

    /// <summary>Replaces <see cref="deltaVector1"/> once a run has begun, if <see cref="inGameUseDeltaVec2"/> is on.</summary>
    public Vector3 deltaVector2;

    public bool inGameUseDeltaVec2;

    /// <summary>Position of the camera on its rig on the start screen of missions, in metres.</summary>
    public Vector3 additionalDeltaVectorLiveOps;

    /// <summary>Position of the camera on its rig while a vehicle is close to the target, in metres.</summary>
    public Vector3 additionalDeltaVectorCloseToTarget;

    /// <summary>Position of the camera on its rig in the air and at the finish, in metres.</summary>
    public Vector3 flyingAndLandingTargetDelta = new(0, 24, 0);
    public bool useSeparateLandingTargetDelta;

    /// <summary>Position of the camera on its rig at the landing, in metres, for levels with a separate landing view.</summary>
    public Vector3 separateLandingTargetDelta = new(0, 24, 0);

    /// <summary>Position of the camera on its rig while it circles the finish, in metres.</summary>
    public Vector3 wingsuitFinishTargetDelta = new(0, 10, 0);

    /// <summary>Height offset of the rig when a flying hero reaches the end of the level, in metres.</summary>
    public float endDeltaPosY = -1.5f;

    /// <summary>Maximum height that the rig gains above a flying character, in metres. It gains one metre per second.</summary>
    public float deltaPositionFlying = 3;

    /// <summary>
    /// Pitch, yaw and roll of the rig while the vehicle is stationary, in degrees. Pitch 0 looks straight down, -90 ahead.
    /// </summary>
    public Vector3 rotationEuler0 = new(-55, 5, 0);

    /// <summary>Pitch, yaw and roll of the rig at full speed, in degrees.</summary>
    public Vector3 rotationEuler1 = new(-60, 5, 0);

    /// <summary>Defines the vehicle's full speed for the camera: 0.1 means 10 metres per second, 0.05 means 20.</summary>
    public float velocityMagnitudeRotationFactor = 0.1f;

    /// <summary>Pitch, yaw and roll of the rig on the start screen of missions, in degrees relative to the vehicle.</summary>
    public Vector3 rotationEulerLiveOps = new(-45, -60, 0);

    /// <summary>Pitch, yaw and roll of the rig close to the target, in degrees.</summary>
    public Vector3 rotationEulerCloseToTarget;

    /// <summary>Keeps the view level on the start screen, even if the vehicle leans.</summary>
    public bool rotationZeroZ;
    public bool useCustomStartCameraRotation;

    /// <summary>
    /// Pitch, yaw and roll of the rig on the start screen if <see cref="useCustomStartCameraRotation"/> is true, in degrees. The vehicle's
    /// direction has no effect.
    /// </summary>
    public Vector3 customStartCameraRotationEuler;

    /// <summary>Pitch, yaw and roll of the rig at the finish, in degrees.</summary>
    public Vector3 finishTargetRotationEuler = new(-30, 75, 0);

    /// <summary>Pitch, yaw and roll of the rig in the air, in degrees.</summary>
    public Vector3 flyingAndLandingTargetRotationEuler = new(-60, 75, 0);

    /// <summary>Maximum speed at which the camera turns at the finish, in degrees per second.</summary>
    public float finishRotateCameraSpeed = 40;

    /// <summary>
    /// During the flight, the camera drifts around the vehicle by itself. If this is true, the camera turns to a view from behind the
    /// vehicle instead, and stays there.
    /// </summary>
    public bool disableAutoRotation;

    // Settings for turning only the camera toward the followed object, instead of the whole rig:
    public bool lookAtTarget;

    public float lookAtSpeed = 2;

    /// <summary>Rotation added to the camera's direction toward the followed object, in degrees.</summary>
    public Vector3 lookAtOffset;

    // Settings for turning the view of the start screen by dragging:
    public bool rotateOnInput;
    public bool rotateOnInputUpDown;

    /// <summary>Rotation for a drag across the whole screen, in degrees.</summary>
    public float rotateInputSpeed = 100;

    /// <summary>How far the player can turn the view to each side, in degrees.</summary>
    public Vector2 rotateMinMaxX = new(-45, 45);

    /// <summary>How far the player can turn the view up and down, in degrees.</summary>
    public Vector2 rotateMinMaxY = new(-45, 45);

    public List<State> statesWithAvoidingCameraPenetration =
        [State.afterClick, State.downhill, State.flying, State.jump, State.landing];

    /// <summary>The target field of view, in degrees. The camera approaches it gradually.</summary>
    public float targetFieldOfView = 60;

    /// <summary>Strength of the camera shake. Values below 1 count as 1.</summary>
    public float shakeAplitudeMultiplier = 1;
    public AnimatedObject?[] additionalCameraAnims = [];

    /// <summary>A black plane that covers the screen for a moment.</summary>
    public SceneObject? blackPlane;

    private Transform _camTrans = null!;
    private Camera _cam = null!;
    private float _startTargetFieldOfView;
    private float _speedFieldOfViewChange;
    private float _camLocalPosSpeed = 1;
    private Vector3 _jumpPos;
    private bool _isJumpPos;
    private Vector3 _endPos;
    private bool _isEndPosAvailable;
    private Vector3 _finishTargetCameraPos;
    private bool _useFovTargetCurve;
    private Curve? _fovTargetCurve;
    private bool _shake;

    public static CameraMove? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>How fast the camera rig turns.</summary>
    public float speed { get; set; }

    public State cameraState { get; private set; }

    public Camera cam => _cam;

    public Camera Cam => _cam;

    public Vector3 GetDeltaVector1 => inGameUseDeltaVec2 && GameManager.wasInGameplay ? deltaVector2 : deltaVector1;

    public bool Shake
    {
        get => _shake;
        set
        {
            _shake = value;
            if (!value && Enabled && !lookAtTarget && _camTrans != null)
                _camTrans.LocalRotation = _shakeRotationDelta[0];
        }
    }

    private static MultiProjectTypeEnum Edition => MultiProjectTypeConfig.MultiProjectType;

    private static bool IsWide => NewCarCounterManager.Instance?.ItsWideVehicle() == true;

    protected override void OnCreated()
    {
        BlockRotateInput = false;
        // Reset the factors that other objects can change, because those objects may have been destroyed with the last scene.
        ZoomIn = ZoomOut = 1;
        AutoRotationSpeed = 1;
        if (shakeAplitudeMultiplier >= 1.00001f)
            _shakeRotationDelta = ShakeTable(Amplitude * shakeAplitudeMultiplier);
        LevelSelectController.LevelLoadedEvent += LevelLoaded;
    }

    protected override void OnFirstFrame()
    {
        ApplyEditionAngles();
        updatePos = updateRot = true;
        FindCamera();
        SetState(GameManager.liveOps ? State.startLiveOps : State.start);
        _startTargetFieldOfView = targetFieldOfView;
        NewCarCounterManager.SelectedCarEvent += SelectedCar;
        if (NewCarCounterManager.Instance?.SelectedCarSettings is { } car)
            SelectedCar(car);
        if (GameManager.Instance is { } game)
            game.OnGameInited += GameInited;
        Enabled = false;
    }

    protected override void OnDestroyed()
    {
        LevelSelectController.LevelLoadedEvent -= LevelLoaded;
        NewCarCounterManager.SelectedCarEvent -= SelectedCar;
        if (GameManager.Instance is { } game)
            game.OnGameInited -= GameInited;
    }

    private void ApplyEditionAngles()
    {
        switch (Edition)
        {
            case Elmaric or Gostrel or Lussomar:
                SetAngles(-5, -10);
                finishTargetRotationEuler = new Vector3(-2, 75, 0);
                break;
            case Morvalt or Ostrivo or Wendral or Calvenor:
                SetAngles(-62.5f, -55);
                flyingAndLandingTargetRotationEuler = new Vector3(-50, 75, 0);
                break;
            case Pellamar:
                SetAngles(-55, -66);
                break;
            case Abrelo or Sarvedel:
                SetAngles(-45, -66);
                break;
            case Sorvello:
                SetAngles(-70, -60);
                break;
            case Quenvoss:
                finishRotateCameraSpeed = 4;
                break;
        }
        if (CameraEditions.StartsTurned.HasCurrent)
            Transform.Rotation = Maths.FromEuler(rotationEuler0);
        if (MathMultiplierController.IsInstanceNotNull)
            SetAngles(-50, -35);
    }

    private void SetAngles(float standing, float atFullSpeed)
    {
        rotationEuler0 = new Vector3(standing, 0, 0);
        rotationEuler1 = new Vector3(atFullSpeed, 0, 0);
    }

    private void FindCamera()
    {
        _camTrans = Transform.Child(0);
        if (_camTrans.Get<Camera>() is null)
            _camTrans = _camTrans.Child(0);
        _cam = _camTrans.Get<Camera>()!;
        if (_cam.Object.Tag != MainCameraTag)
            _cam.Object.Tag = MainCameraTag;
    }

    /// <summary>
    /// Starts to move the camera. If the same object has a simple camera component, that component moves the camera instead.
    /// </summary>
    private void GameInited()
    {
        if (Get<CameraMoveSimple>() is not null)
            return;
        // Starts at the vehicle instead of the rig's position in the scene, so that the first images already show the vehicle.
        if (target != null)
            Transform.Position = target.Position + deltaPos;
        if (target != null && cameraState == State.startLiveOps)
            Transform.Rotation = target.Rotation * Maths.FromEuler(rotationEulerLiveOps);
        Enabled = true;
    }

    private void LevelLoaded(string levelName, bool success, SceneObject[]? roots)
    {
        var levels = LevelSelectController.Instance;
        _useFovTargetCurve = levels is { UseCameraFovTargetCurve: true };
        _fovTargetCurve = levels?.CameraFovTargetCurve;
        _isEndPosAvailable = true;
        if (Search.First<SceneTarget>() is { } sceneTarget)
            _endPos = sceneTarget.EndPos;
        else if (Search.First<FinishTrigger>() is { } finish)
            _endPos = finish.Transform.Position;
        else
            _isEndPosAvailable = false;
    }

    private void SelectedCar(CarSettings carSettings)
    {
        if (cameraState is State.start or State.startLiveOps)
            targetFieldOfView = carSettings.itsWideVehicle ? WideVehicleView : _startTargetFieldOfView;
    }

    /// <summary>Changes the camera to the view for another part of the run. After a win, only the view of the finish is allowed.</summary>
    public void SetState(State camState)
    {
        if (GameManager.win && camState != State.finish)
            return;
        if (camState == State.jump && !_isJumpPos)
        {
            _isJumpPos = true;
            _jumpPos = target!.Position;
        }
        cameraState = camState;
        // Turn the camera at once. During a slow turn, it would pass through objects beside the vehicle.
        if (camState == State.startLiveOps)
            _currentRotationEuler = rotationEulerLiveOps;
        if (camState == State.finish)
        {
            if (_triggerCount >= 1)
                RestartSceneryReturn();
            _shake = false;
        }
        Apply(camState);
    }

    private void Apply(State phase)
    {
        var isInAir = phase is State.jump or State.flying;
        if (isInAir)
        {
            if (disableUseLerpOnJump)
                useLerpUpdatePosMethod = false;
            if (CameraEditions.Character.HasCurrent)
                return;
        }
        var isWide = IsWide;
        var isBonus = GameManager.liveOps;
        var speeds = CameraPhases.SpeedsOf(phase, Edition, isWide, isBonus);
        speed = speeds.Turn ?? speed;
        _speedFieldOfViewChange = speeds.View ?? _speedFieldOfViewChange;
        _camLocalPosSpeed = speeds.Offset ?? _camLocalPosSpeed;
        targetFieldOfView = CameraPhases.ViewOf(phase, Edition, isWide, isBonus) ?? targetFieldOfView;
        if (phase == State.jump && CameraEditions.LevelAtJump.HasCurrent)
        {
            _flyingZAngle = 0;
            _flyingXAngle = flyingAndLandingTargetRotationEuler.X;
        }
        if (phase == State.landing && CameraEditions.KeepsTurning.HasCurrent)
            flyingAndLandingTargetRotationEuler.X = -60;
        if (!isInAir)
            return;
        _currentTargetRotationIncrementDelta = AirDrift;
        StartRoutine(AnimSpeed(AirTurnSpeed), nameof(AnimSpeed));
    }

    /// <summary>Changes the rig's turning speed gradually. Must not run twice at the same time.</summary>
    public IEnumerator AnimSpeed(float targetSpeed)
    {
        do
        {
            speed = Maths.Lerp(speed, targetSpeed, Time.Delta);
            yield return null;
        }
        while (Math.Abs(speed - targetSpeed) > SpeedReached);
        speed = targetSpeed;
    }

    public void DoAnimSpeed(float targetSpeed)
    {
        StopAnimSpeed();
        StartRoutine(AnimSpeed(targetSpeed), nameof(AnimSpeed));
    }

    public void StopAnimSpeed() => StopRoutines(nameof(AnimSpeed));

    public void ForceCameraFOV(float newFOV, bool immediately, float blackScreenTime)
    {
        targetFieldOfView = newFOV;
        if (immediately)
            _cam.FieldOfView = newFOV;
        if (blackScreenTime > 0 && blackPlane != null)
            StartRoutine(BlinkBlackScreen(blackScreenTime));
    }

    public IEnumerator BlinkBlackScreen(float duration)
    {
        SetBlackScreen(true);
        yield return Wait.RealSeconds(duration);
        SetBlackScreen(false);
    }

    public void SetBlackScreen(bool state)
    {
        blackPlane.OrNone()?.SetActive(state);
    }

    public void SetFinishTargetCameraPos(Vector3 pos) =>
        _finishTargetCameraPos = CameraEditions.LiftedFinish.HasCurrent ? pos + new Vector3(0, FinishLift, 0) : pos;

    public void SetFinishTargetCameraRot(Quaternion rot) => finishTargetRotationEuler = Maths.ToEuler(rot);

    /// <param name="disableLoop">Lets each animation finish its current cycle when it is switched off.</param>
    public void SetAdditionalCameraAnims(bool state, bool disableLoop)
    {
        foreach (var anim in additionalCameraAnims)
        {
            if (anim == null)
                continue;
            if (state)
                anim.Enable();
            else if (disableLoop)
                anim.DisableLoop();
            else
                anim.Disable(false);
        }
    }
}
