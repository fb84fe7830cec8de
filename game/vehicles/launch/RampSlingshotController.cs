namespace Game;

/// <summary>
/// The slingshot at the top of a ramp. The slingshot holds the vehicle when the run starts. The player pulls the slingshot back with a
/// finger and shoots the vehicle down the ramp by letting go.
/// </summary>
public sealed class RampSlingshotController : Component
{
    private const float PullShareOfPress = 0.66f;
    private const float FirstPull = 0.075f;
    private const float FirstPullRate = 8;
    private const float StretchSpeed = 3333;
    private const int FullPower = 100;
    private const float ReleaseSpeed = 0.333f;
    private const float KeptAheadTime = 2;
    private const float PushAhead = 5;

    private static RampSlingshotController? _instance;

    public bool enableAiming;
    public Transform? aimingParent;

    /// <summary>Maximum aiming angle to each side, in degrees.</summary>
    public float slingshotMaxAimAngle = 25;

    /// <summary>Aiming angle per pixel that the finger moves, in degrees.</summary>
    public float aimingMultiplier = 0.02f;
    public Transform? slingshotHandleTrans;

    /// <summary>How far back the vehicle moves at full pull.</summary>
    public float deltaMove = 3.8f;
    public string pullAnimName = "Pull";
    public string releaseAnimName = "Release";

    /// <summary>Whether the slingshot's band stretches automatically while the player presses, without a drag.</summary>
    public bool autoStretch;
    public bool autoAnimOnDown;

    private ClipPlayer? _anim;
    private bool _pointerDown;
    private Vector2 _mouseDownPos;
    private float _slingshotMaxPullDistance;
    private Vector3 _carPos0;
    private float _mouseDownPosAnim;
    private float _autoStretchPosY;
    private float _autoStretchDelta;
    private int _slingshotPercentagePower;

    public static RampSlingshotController? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>The vehicle that waits for the shot. Set by the vehicle itself.</summary>
    public RearWheelDrive? carOnSlingshot { get; set; }

    /// <summary>True from the start of the run until the shot.</summary>
    public bool SlingshotEnabled { get; private set; }

    protected override void OnFirstFrame()
    {
        _anim = Get<ClipPlayer>();
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleGameplayStart;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleGameplayStart;
    }

    public void HandleGameplayStart() => SlingshotEnabled = true;

    protected override void FrameStep()
    {
        if (!SlingshotEnabled || carOnSlingshot == null)
            return;
        FollowFinger(carOnSlingshot);
        if (_pointerDown)
            Stretch(carOnSlingshot.rigid);
    }

    private void FollowFinger(RearWheelDrive vehicle)
    {
        if (!_pointerDown)
        {
            // If the finger that started the run is still down, it pulls the slingshot. This doesn't apply to slingshots with aiming,
            // where lifting that finger would already shoot.
            if (PlayerInput.PointerDown || PlayerInput.PointerHeld && !enableAiming)
                BeginPull(vehicle);
        }
        else if (autoStretch)
        {
            if (_slingshotPercentagePower >= FullPower)
                SlingshotShoot();
        }
        else if (PlayerInput.PointerUp)
        {
            if (enableAiming || _slingshotPercentagePower >= FullPower)
                SlingshotShoot();
            else
                BeginAutoStretch();
        }
    }

    private void BeginPull(RearWheelDrive vehicle)
    {
        _pointerDown = true;
        _mouseDownPos = CameraMirrorController.ScenePointer;
        _slingshotMaxPullDistance = Math.Max(1, PullShareOfPress * _mouseDownPos.Y);
        _carPos0 = vehicle.rigid.Position;
        if (autoAnimOnDown || autoStretch)
            BeginAutoStretch();
    }

    private void BeginAutoStretch()
    {
        autoStretch = true;
        _autoStretchPosY = CameraMirrorController.ScenePointer.Y;
    }

    private void Stretch(Body vehicle)
    {
        _mouseDownPosAnim = Maths.Lerp(_mouseDownPosAnim, FirstPull * Screen.Height, Time.Delta * FirstPullRate);
        var aim = 0f;
        var pull = _mouseDownPosAnim + _mouseDownPos.Y;
        if (autoStretch)
        {
            _autoStretchDelta += StretchSpeed * Time.Delta;
            pull += _autoStretchDelta - _autoStretchPosY;
        }
        else
        {
            pull -= CameraMirrorController.ScenePointer.Y;
            aim = Maths.Clamp(
                (_mouseDownPos.X - CameraMirrorController.ScenePointer.X) * aimingMultiplier,
                -slingshotMaxAimAngle,
                slingshotMaxAimAngle
            );
        }
        var share = Maths.Clamp01(pull / _slingshotMaxPullDistance);
        _slingshotPercentagePower = Maths.Round(share * FullPower);
        HoldPullClip(share);
        vehicle.Position = _carPos0 - new Vector3(0, 0, deltaMove * share);
        if (enableAiming && aimingParent != null)
            aimingParent.Rotation = Maths.FromEuler(0, aim, 0);
    }

    private void HoldPullClip(float share)
    {
        if (_anim == null || _anim[pullAnimName] is not { } pull)
            return;
        _anim.Play(pullAnimName);
        pull.Speed = 0;
        pull.NormalisedTime = share;
    }

    /// <summary>Returns the ending of the release animation's name. There is one animation for each quarter of the power.</summary>
    public string GetReleasePostfix() => _slingshotPercentagePower switch
    {
        < 26 => "25",
        < 51 => "50",
        < 76 => "75",
        _ => "100",
    };

    /// <summary>Releases the slingshot, which shoots the vehicle down the ramp.</summary>
    public void SlingshotShoot()
    {
        var clip = releaseAnimName + GetReleasePostfix();
        if (_anim != null && _anim[clip] is { } release)
        {
            release.Speed = ReleaseSpeed;
            _anim.Play(clip);
        }
        SlingshotEnabled = false;
        _pointerDown = false;
        if (carOnSlingshot != null)
        {
            carOnSlingshot.SlingshotShoot(_slingshotPercentagePower);
            if (slingshotHandleTrans != null)
                StartRoutine(KeepAhead(carOnSlingshot.rigid, slingshotHandleTrans));
        }
        Enabled = false;
    }

    /// <summary>
    /// Keeps the vehicle ahead of the slingshot's handle. The handle moves forward with the vehicle and must not pass through it.
    /// </summary>
    private static IEnumerator KeepAhead(Body vehicle, Transform handle)
    {
        var gap = vehicle.Position.Z - handle.Position.Z;
        var end = Time.Now + KeptAheadTime;
        var last = vehicle.Position;
        while (vehicle != null && handle != null)
        {
            if (Time.Now >= end)
            {
                vehicle.Position = last;
                yield break;
            }
            last = vehicle.Position;
            var min = handle.Position.Z + gap;
            if (last.Z < min)
            {
                last.Z = min;
                vehicle.Position += new Vector3(0, 0, PushAhead);
            }
            yield return null;
        }
    }
}
