namespace Game;

/// <summary>
/// A camera close to the character that replaces the usual one. On the first attempt at a level, it flies from the target to the character.
/// Some time after take-off, it looks up. At the finish, it either switches back to the usual camera or moves to a wider view.
/// </summary>
public sealed class CameraPOV : Component
{
    private const double Patience = 0.1;
    private const float NormalRotationReached = 1;

    public Camera? myCam;
    public Transform? target;

    /// <summary>Offset of the camera from the character.</summary>
    public Vector3 delta;

    /// <summary>How fast the camera moves to the character.</summary>
    public float speed = 3;
    public bool waitForSplashScreen;
    public Board[] waitOnBoards = [];

    /// <summary>Whether the game returns to its usual camera at the player's first touch.</summary>
    public bool disableSceneobjectOnInput;

    // Settings for the camera's view at the finish:
    public bool dontSwitchToNormalCamAtGameplayEnd;

    /// <summary>Offset of the camera from the character after the run, in metres.</summary>
    public Vector3 afterFinishDelta;

    /// <summary>
    /// Speed at which the camera moves to <see cref="afterFinishDelta"/> after the run, in metres per second. The camera slows down
    /// gradually.
    /// </summary>
    public float finishDeltaChangeSpeed = 0.66f;

    /// <summary>The camera's field of view after the run, in degrees.</summary>
    public float afterFinishFOV = 100;

    /// <summary>Speed at which the field of view changes after the run, in degrees per second. The change slows down gradually.</summary>
    public float finishFOVChangeSpeed = 8;

    // Some time after take-off, the camera can turn to look upward. The names of these settings say "hit", but they don't depend on a hit:
    public bool rotateToUpAfterHit;

    /// <summary>How fast the camera turns upward, as a fraction of the whole rotation per second.</summary>
    public float rotateToUpAfterHitSpeed = 1;

    /// <summary>Seconds from take-off until the camera turns upward.</summary>
    public float rotateToUpAfterHitDelay = 1.7f;

    /// <summary>Pitch, yaw and roll of the camera when it looks upward, in degrees.</summary>
    public Vector3 afterHitRotationEuler = new(75, 0, 0);

    /// <summary>Offset of the camera from the character when the camera looks upward, in metres.</summary>
    public Vector3 afterHitDelta;

    // Settings for the camera's flight from the target to the player, with an entry for each level:
    public bool[] playAnimFromSceneTargetToPlayerOnFirstAttemptAtLevelIndex = [];
    public bool playAnimFromSceneTargetToPlayer;
    public Canvas?[] playAnimFromSceneTargetToPlayerCanvasToDisabled = [];

    /// <summary>Offset of the camera from the character at the start of its approach, in metres.</summary>
    public Vector3 startCameraDelta0 = new(12, 1, 0);

    /// <summary>Offset of the camera from the character at the end of its approach, in metres.</summary>
    public Vector3 startCameraDelta1 = new(0, 1, -4);

    /// <summary>How fast the camera approaches the character. The higher this value, the sooner the camera arrives.</summary>
    public float startCameraAnimSpeed = 6;

    public bool allwaysLookAtTargetAndIgnoreFixedRotationAfterStartRotation;

    private Quaternion _defaultRotation;
    private Quaternion _afterHitRotation;
    private float _afterHitRotationFactor;
    private double _hitTime = -1;
    private float _startRotattionFactor;
    private bool _lerpToNormalRotation;
    private bool _finishState;

    private static RearWheelDrive? Vehicle => NewCarCounterManager.Instance?.CarScript;

    private static bool IsFinished => CameraMove.Instance is { cameraState: CameraMove.State.finish };

    private bool IsWaitingBoard =>
        BoardManager.Instance is { } boards && Array.IndexOf(waitOnBoards, boards.CurrentBoard) >= 0;

    protected override IEnumerator FirstFrameRoutine()
    {
        var level = LevelSelectController.CurrentLevelIndex;
        if (level < playAnimFromSceneTargetToPlayerOnFirstAttemptAtLevelIndex.Length
            && playAnimFromSceneTargetToPlayerOnFirstAttemptAtLevelIndex[level])
            playAnimFromSceneTargetToPlayer = GameManager.Instance is { AttemptsPerLevel: 0 };
        Enabled = false;
        _defaultRotation = Transform.Rotation;
        yield return Wait.RealSeconds(Patience);
        while (NewCarCounterManager.Instance is null)
            yield return Wait.RealSeconds(Patience);
        while (CameraMove.Instance is null)
            yield return Wait.RealSeconds(Patience);
        TrySetTarget();
        SwitchRigCamera(false);
        if (rotateToUpAfterHit)
            _afterHitRotation = Maths.FromEuler(afterHitRotationEuler);
        if (playAnimFromSceneTargetToPlayer)
            PrepareFlight();
        while (waitForSplashScreen && StartLogoController.IsShowed)
            yield return null;
        while (IsWaitingBoard)
            yield return null;
        Place(delta);
        StartRoutine(StartRotationAnimation());
        Enabled = true;
    }

    /// <summary>
    /// Prepares the camera's flight from the target to the vehicle: converts its start position to an offset from the vehicle.
    /// </summary>
    private void PrepareFlight()
    {
        if (Vehicle is { } vehicle && SceneTarget.Ins is { } end)
            startCameraDelta0 -= vehicle.Transform.Position - end.Transform.Position;
        Place(startCameraDelta0);
        SwitchCanvases(false);
    }

    private void Place(Vector3 offset)
    {
        if (target != null)
            Transform.Position = target.Position + offset;
    }

    private void SwitchCanvases(bool on)
    {
        foreach (var canvas in playAnimFromSceneTargetToPlayerCanvasToDisabled)
            canvas.OrNone()?.Enabled = on;
    }

    private static void SwitchRigCamera(bool on)
    {
        if (CameraMove.Instance is { } rig)
            rig.Cam.Enabled = on;
    }

    private void TrySetTarget()
    {
        if (Vehicle?.ragdollController.OrNone()?.ragdollMainRigid.OrNone() is { } body)
            target = body.Transform;
    }

    private IEnumerator StartRotationAnimation()
    {
        _startRotattionFactor = 0;
        do
        {
            _startRotattionFactor += (1.01f - _startRotattionFactor) * Maths.Clamp01(startCameraAnimSpeed * Time.Delta);
            delta = Maths.Lerp(startCameraDelta0, startCameraDelta1, _startRotattionFactor);
            yield return null;
        }
        while (_hitTime <= 0 && _startRotattionFactor < 1);
        delta = startCameraDelta1;
        _lerpToNormalRotation = true;
        if (!playAnimFromSceneTargetToPlayer)
            yield break;
        playAnimFromSceneTargetToPlayer = false;
        SwitchCanvases(true);
    }

    protected override void FrameStep()
    {
        if (disableSceneobjectOnInput && PlayerInput.PointerHeld)
        {
            HandBack();
            return;
        }
        _finishState |= IsFinished;
        if (target == null)
            TrySetTarget();
        if (target == null)
            return;
        if (GameManager.triggerResetInvoked)
            speed = Math.Max(speed - 8 * Time.Delta, 0);
        Transform.Position = Maths.Lerp(Transform.Position, target.Position + delta, speed * Time.Delta);
        if (_finishState)
            StepFinish();
        else
            StepRun(target, Vehicle is { afterJump: true } && GameManager.inGameplay);
    }

    private void StepFinish()
    {
        if (!dontSwitchToNormalCamAtGameplayEnd)
        {
            HandBack();
            return;
        }
        delta = Maths.MoveTowards(delta, afterFinishDelta, finishDeltaChangeSpeed * Time.RealDelta);
        if (myCam != null)
            myCam.FieldOfView = Maths.MoveTowards(myCam.FieldOfView, afterFinishFOV, finishFOVChangeSpeed * Time.RealDelta);
        finishDeltaChangeSpeed = Slower(finishDeltaChangeSpeed);
        finishFOVChangeSpeed = Slower(finishFOVChangeSpeed);
    }

    private void HandBack()
    {
        // The camera's flight hides the buttons and texts. Show them again here, because the flight may have been cut short.
        SwitchCanvases(true);
        SwitchRigCamera(true);
        Object.SetActive(false);
    }

    private static float Slower(float value) =>
        value > 0 ? Math.Max(Maths.Lerp(value, -0.1f, 0.1f * Time.RealDelta), 0) : value;

    private void StepRun(Transform followed, bool isAfterJump)
    {
        if (!GameManager.inGameplay)
        {
            Transform.LookAt(followed.Position);
        }
        else if (_lerpToNormalRotation)
        {
            Transform.Rotation = Maths.Lerp(Transform.Rotation, _defaultRotation, 4 * Time.Delta);
            _lerpToNormalRotation = !CameraMove.IsSame(Transform.Rotation, _defaultRotation, NormalRotationReached);
        }
        if (allwaysLookAtTargetAndIgnoreFixedRotationAfterStartRotation)
        {
            if (isAfterJump)
                BlendAfterHit();
            Transform.LookAt(LookPoint(followed));
            return;
        }
        if (!rotateToUpAfterHit || _afterHitRotationFactor >= 1 || !isAfterJump)
            return;
        if (_hitTime < 0)
            _hitTime = Time.Now;
        if (Time.Now <= _hitTime + rotateToUpAfterHitDelay)
            return;
        Transform.Rotation = Maths.Lerp(_defaultRotation, _afterHitRotation, _afterHitRotationFactor);
        BlendAfterHit();
    }

    private Vector3 LookPoint(Transform followed)
    {
        if (!playAnimFromSceneTargetToPlayer || SceneTarget.Ins is not { } end)
            return followed.Position;
        var part = _startRotattionFactor * _startRotattionFactor;
        return Maths.Lerp(end.Transform.Position, followed.Position, part * part);
    }

    private void BlendAfterHit()
    {
        delta = Maths.Lerp(delta, afterHitDelta, _afterHitRotationFactor);
        _afterHitRotationFactor += rotateToUpAfterHitSpeed * Time.Delta;
    }
}
