namespace Game;

/// <summary>The camera of the ball mode. It follows the ball at a distance that can change, and can stop to watch an event.</summary>
public sealed class CameraController : Component
{
    private const float LandingTime = 2.5f;
    private const float LandingFactor = 0.3f;
    private const float AfterLandingFactor = 0.45f;
    private const float SmoothTime = 0.02f;

    /// <summary>How fast the camera catches up with the ball. After a change, it returns to 1 automatically.</summary>
    public static float cameraFollowSpeed = 1;

    // Factors of the camera's distance from the ball, after the landing and inside certain areas of the level:
    public static float landingDistanceCameraFactor = 1;
    public static float cameraTriggerDistanceCameraFactor = 1;

    private static CameraController? _instance;

    /// <summary>The object with the usual camera, which this one replaces.</summary>
    public SceneObject? oldCamera;

    public Transform? target;
    public bool setDefaultOffsetTargetOnJump = true;
    public bool usePos;
    public bool useRot;
    public Vector3 positionOffset = new(0, 4, -4);
    public Vector3 positionOffsetTarget = new(0, 4, -4);
    public float positionOffsetSpeed = 1;
    public float distanceFactor = 1;
    public float distanceCameraFactorTarget = 1;
    public float distanceFactorSpeed = 1;
    public bool followTargetPos = true;

    private Vector3 _currTargetPosition;
    private Vector3 _currentVelocityRef;
    private float _landingTime;

    public static CameraController? Instance => SceneSingleton.Find(ref _instance);

    protected override void OnCreated() => _instance = this;

    protected override void OnFirstFrame()
    {
        oldCamera.OrNone()?.SetActive(false);
        cameraTriggerDistanceCameraFactor = 1;
    }

    protected override void LateStep()
    {
        if (target == null)
            return;
        var step = Time.SmoothDelta;
        if (CameraMove.Instance is { } rig)
            FollowPhase(rig.cameraState, step);
        if (followTargetPos)
            _currTargetPosition = target.Position;
        positionOffset = Maths.MoveTowards(positionOffset, positionOffsetTarget, step * 10 * positionOffsetSpeed);
        var wanted = distanceCameraFactorTarget * landingDistanceCameraFactor * cameraTriggerDistanceCameraFactor;
        distanceFactor = Maths.MoveTowards(distanceFactor, wanted, distanceFactorSpeed * step / 3);
        cameraFollowSpeed = Maths.MoveTowards(cameraFollowSpeed, 1, step / 3);
        if (usePos && !GameManager.triggerResetInvoked && !GameManager.skipWasUsed)
        {
            var place = _currTargetPosition + positionOffset * distanceFactor;
            Transform.Position = Maths.SmoothDamp(
                Transform.Position, place, ref _currentVelocityRef, SmoothTime / cameraFollowSpeed, Time.Delta);
        }
        Turn();
    }

    private void FollowPhase(CameraMove.State phase, float step)
    {
        if (phase == CameraMove.State.landing)
        {
            if (_landingTime == 0)
                distanceCameraFactorTarget = AfterLandingFactor;
            _landingTime += step;
            var isLanding = _landingTime < LandingTime;
            distanceCameraFactorTarget =
                Maths.MoveTowards(distanceCameraFactorTarget, isLanding ? LandingFactor : AfterLandingFactor, 0.15f * step);
            positionOffsetTarget = Maths.MoveTowards(positionOffsetTarget, positionOffsetTarget with { X = isLanding ? 1 : 0 }, step);
            positionOffsetSpeed = 2;
            distanceFactorSpeed = 2;
        }
        else if (phase == CameraMove.State.jump && setDefaultOffsetTargetOnJump)
        {
            positionOffsetTarget = new Vector3(0, 4, -4);
        }
    }

    /// <summary>Turns the camera toward the target. Called in each frame.</summary>
    private void Turn()
    {
        if (useRot)
            Transform.Rotation = Maths.Slerp(
                Transform.Rotation,
                Maths.LookRotation(_currTargetPosition - Transform.Position),
                Time.SmoothDelta * 10 * cameraFollowSpeed
            );
    }

    public void ChangePositionTargetOffset(Vector3 positionOffsetTarget, bool instant)
    {
        this.positionOffsetTarget = positionOffsetTarget;
        if (!instant)
            return;
        positionOffset = positionOffsetTarget;
        Turn();
    }

    /// <summary>
    /// Stops the camera for a while to watch the place where the ball is now. The factor sets the camera's distance from it. Later, the
    /// camera follows the ball again.
    /// </summary>
    public void ShowEventMode(float duration, float newCameraFactor) => StartRoutine(WatchEvent(duration, newCameraFactor));

    private IEnumerator WatchEvent(float duration, float factor)
    {
        cameraTriggerDistanceCameraFactor = factor;
        followTargetPos = false;
        yield return Wait.Seconds(duration);
        cameraFollowSpeed = 0.1f;
        followTargetPos = true;
        cameraTriggerDistanceCameraFactor = 1;
    }
}
