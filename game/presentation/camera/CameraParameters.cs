namespace Game;

/// <summary>Changes the settings of the camera rig for a level: once when the level begins, and again after its opening scene.</summary>
public sealed class CameraParameters : Component
{
    private const double DeltaDelay = 0.7;

    public bool useRotationEuler0;

    /// <summary>Pitch, yaw and roll of the camera's rig while the vehicle is stationary, in degrees.</summary>
    public Vector3 rotationEuler0 = new(-55, 5, 0);

    /// <summary>Whether <see cref="enablePhysicsCamera"/> has an effect in this level.</summary>
    public bool changePhysicsCamera;

    /// <summary>Whether the camera avoids scenery.</summary>
    public bool enablePhysicsCamera;

    public bool allowChangeDisableAutoRotation;
    public bool disableAutoRotation;

    public bool changeCameraDeltaVector0;

    /// <summary>Position of the camera on its rig while the vehicle is stationary, in metres.</summary>
    public Vector3 deltaVector0 = new(0, 10, 0);
    public bool changeCameraDeltaVector1;

    /// <summary>Position of the camera on its rig at full speed, in metres.</summary>
    public Vector3 deltaVector1 = new(0, 10, 0);
    public bool changeCameraDeltaVector2;

    /// <summary>Position of the camera on its rig at full speed once a run has begun, in metres.</summary>
    public Vector3 deltaVector2 = new(0, 10, 0);

    // Values that apply shortly after the opening scene has thrown the character into the air:
    public bool changeCameraDeltaVector1OnJump;
    public Vector3 deltaVector1OnJump = new(0, 10, 0);
    public bool changeCameraDeltaVector2OnJump;
    public Vector3 deltaVector2OnJump = new(0, 10, 0);

    /// <summary>
    /// Speed at which the camera turns to a view from behind the flying vehicle. At the default value, the turn is almost immediate.
    /// </summary>
    public float autorotationSpeedCamera = 1000;

    public bool USECameraLerp;

    /// <summary>Fraction of the remaining distance that the rig moves in a thirtieth of a second. 1 moves it at once.</summary>
    public float cameraLerpSpeed = 1;

    // Values that apply as soon as the opening scene has thrown the character into the air:
    public bool changeCameraLerpOnJump;

    /// <summary>Value of <see cref="cameraLerpSpeed"/> right after take-off.</summary>
    public float startCameraLerpSpeedOnJump = 0.1f;

    /// <summary>Value of <see cref="cameraLerpSpeed"/> at the end of the change after take-off.</summary>
    public float targetCameraLerpSpeedOnJump = 1;

    /// <summary>Duration of the change of <see cref="cameraLerpSpeed"/> after take-off, in seconds.</summary>
    public float changeCameraLerpDurationOnJump = 2;

    /// <summary>Curve by which <see cref="cameraLerpSpeed"/> changes after take-off. Time and value both go from 0 to 1.</summary>
    public Curve cameraLerpCurve = Curve.Line(0, 0, 1, 1);

    public bool changeCustomStartCameraRotation;

    /// <summary>Pitch, yaw and roll of the camera's rig on the start screen, in degrees.</summary>
    public Vector3 customStartCameraRotationEuler = new(-55, 0, 0);
    public bool changeWingsuitFinishTargetDelta;

    /// <summary>Position of the camera on its rig while it circles the finish, in metres.</summary>
    public Vector3 wingsuitFinishTargetDelta = new(0, 22, 0);
    public bool changeWingsuitFinishTargetDeltaOnLose;

    /// <summary>
    /// Position of the camera on its rig after a lost run, in metres. The camera then circles the place where the run ended.
    /// </summary>
    public Vector3 wingsuitFinishTargetDeltaOnLose = new(0, 17, 0);
    public bool changeFinishTargetRotationEuler;

    /// <summary>Pitch, yaw and roll of the camera's rig at the finish, in degrees.</summary>
    public Vector3 finishTargetRotationEuler = new(-30, 75, 0);
    public bool changeFlyingAndLandingTargetRotationEuler;

    /// <summary>Pitch, yaw and roll of the camera's rig in the air, in degrees.</summary>
    public Vector3 flyingAndLandingTargetRotationEuler = new(-60, 75, 0);
    public bool changeFarClipPlane;

    /// <summary>Distance from the camera beyond which nothing is drawn, in metres.</summary>
    public float newFarClipPlane = 1500;

    protected override void OnCreated()
    {
        AnimationBeginningGame.OnAnimationEnded += AnimationBeginningGame_OnAnimationEnded;
        if (CameraMove.Instance is not { } rig)
            return;
        if (useRotationEuler0)
            rig.rotationEuler0 = rotationEuler0;
        if (changePhysicsCamera && !enablePhysicsCamera)
            Destroy(rig.Get<Body>());
    }

    protected override void OnFirstFrame()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStop += HandleGameplayStop;
        CameraMove.AutoRotationSpeed = autorotationSpeedCamera;
        if (CameraMove.Instance is { } rig)
            Apply(rig);
    }

    protected override void OnDestroyed()
    {
        AnimationBeginningGame.OnAnimationEnded -= AnimationBeginningGame_OnAnimationEnded;
        if (GameManager.Instance is { } game)
            game.OnGameplayStop -= HandleGameplayStop;
    }

    private void Apply(CameraMove rig)
    {
        if (changeCameraDeltaVector0)
        {
            rig.deltaVector0 = deltaVector0;
            rig.Cam.Transform.LocalPosition = deltaVector0;
        }
        if (changeCameraDeltaVector1)
            rig.deltaVector1 = deltaVector1;
        if (changeCameraDeltaVector2)
            rig.deltaVector2 = deltaVector2;
        if (USECameraLerp)
        {
            rig.CameraLerpSpeed = cameraLerpSpeed;
            rig.useLerpUpdatePosMethod = true;
        }
        if (allowChangeDisableAutoRotation)
            rig.disableAutoRotation = disableAutoRotation;
        if (changeCustomStartCameraRotation)
        {
            rig.useCustomStartCameraRotation = true;
            rig.customStartCameraRotationEuler = customStartCameraRotationEuler;
        }
        if (changeWingsuitFinishTargetDelta)
            rig.wingsuitFinishTargetDelta = wingsuitFinishTargetDelta;
        if (changeFinishTargetRotationEuler)
            rig.finishTargetRotationEuler = finishTargetRotationEuler;
        if (changeFlyingAndLandingTargetRotationEuler)
            rig.flyingAndLandingTargetRotationEuler = flyingAndLandingTargetRotationEuler;
        if (changeFarClipPlane)
            rig.Cam.Far = newFarClipPlane;
    }

    private void HandleGameplayStop()
    {
        if (!GameManager.win && changeWingsuitFinishTargetDeltaOnLose && CameraMove.Instance is { } rig)
            rig.wingsuitFinishTargetDelta = wingsuitFinishTargetDeltaOnLose;
    }

    private void AnimationBeginningGame_OnAnimationEnded()
    {
        if (changeCameraLerpOnJump && CameraMove.Instance is { } rig)
        {
            rig.useLerpUpdatePosMethod = true;
            StartRoutine(ChangeCameraLerpOnJumpCoro(
                rig, startCameraLerpSpeedOnJump, targetCameraLerpSpeedOnJump, changeCameraLerpDurationOnJump));
        }
        CallLater(ChangeCameraDelta, DeltaDelay);
    }

    private void ChangeCameraDelta()
    {
        if (CameraMove.Instance is not { } rig)
            return;
        if (changeCameraDeltaVector1OnJump)
            rig.deltaVector1 = deltaVector1OnJump;
        if (changeCameraDeltaVector2OnJump)
            rig.deltaVector2 = deltaVector2OnJump;
    }

    private IEnumerator ChangeCameraLerpOnJumpCoro(CameraMove rig, float start, float end, float time)
    {
        rig.CameraLerpSpeed = start;
        for (float t = 0; t < time;)
        {
            yield return null;
            t += Time.Delta;
            rig.CameraLerpSpeed = start + (end - start) * Maths.Clamp01(cameraLerpCurve.At(t / time));
        }
        rig.CameraLerpSpeed = end;
    }
}
