namespace Game;

/// <summary>
/// The camera of the side view. It follows a car, shows the slingshot, or looks at a car that was just hit. The rig moves in the plane in
/// which the cars move. The camera is its first child, and its position on the rig sets its distance.
/// </summary>
public sealed partial class CameraMove2D : Component
{
    public enum State
    {
        follow = 0,
        slingshot = 1,
        slingshotSceneStart = 2,
        cameraCloseUp = 3,
    }

    private const float FrameLimit = 0.02f;
    private const float SensitivityRise = 0.005f;
    private const float SpeedRise = 2;
    private const float DirectRate = 100;
    private const float SlingshotLead = 6;
    private const float MaxLead = 2;
    private const float PanSpeed = 24;
    private const float PanEnd = 10;
    private const float CloseUpHeight = 5;
    private const double CloseUpTime = 1.66;
    private const float JumpRate = 7;
    private const float JumpNear = 0.05f;

    private static CameraMove2D? _instance;

    public bool debug;

    /// <summary>Lower left corner of the area in which the camera rig can move while the camera is close to the car.</summary>
    public Vector2 minBounds0;

    /// <summary>
    /// Lower left corner of the area in which the camera rig can move while the camera is as far from the car as at full speed.
    /// </summary>
    public Vector2 minBounds1;

    /// <summary>Upper right corner of the area in which the camera rig can move.</summary>
    public Vector2 maxBounds;

    /// <summary>Position of the camera on the rig while the car is stationary, in metres.</summary>
    public Vector3 cameraDistance0;

    /// <summary>Position of the camera on the rig at full speed, in metres.</summary>
    public Vector3 cameraDistance1;

    /// <summary>Whether the camera uses the two positions below after take-off.</summary>
    public bool useCameraDistanceAfterJump;

    /// <summary>Position of the camera on the rig after take-off while the car is stationary, in metres.</summary>
    public Vector3 cameraDistance0AfterJump;

    /// <summary>Position of the camera on the rig after take-off at full speed, in metres.</summary>
    public Vector3 cameraDistance1AfterJump;

    /// <summary>
    /// How far each unit of speed moves the camera from its near position toward its far position, as a fraction of the distance between
    /// them.
    /// </summary>
    public float camDistanceSensitivity;

    /// <summary>Maximum distance that the camera moves ahead of a fast car.</summary>
    public float maxDeltaSpeedMagnitude;

    /// <summary>How fast the rig moves to the car. It reaches this speed gradually.</summary>
    public float cameraMoveSpeed = 6;

    /// <summary>How fast the camera changes its distance from the car. It reaches this speed gradually.</summary>
    public float distanceMoveSpeed = 100;

    /// <summary>Time that the camera takes to catch up, in seconds.</summary>
    public float cameraSmoothDampMaxSpeed = 0.05f;

    /// <summary>How fast the camera moves away from the slingshot. At 1 it takes two seconds.</summary>
    public float slingshotRate = 1;

    /// <summary>The car that the camera follows.</summary>
    public Body2D? targetRigid;

    private State state;
    private State returnToState;
    private Transform camTrans = null!;
    private Camera? cam;
    private float zPos;
    private float currentCamDistanceSensitivity;
    private float currentCameraMoveSpeed;
    private float currentDistanceMoveSpeed;
    private Vector2 currentTargetSpeed;
    private Vector2 targetPosition2D;
    private Vector3 targetPosition;
    private Vector3 currentVelocityRef;
    private Vector3 closeUpPosition;
    private Transform? slingshotTrans;
    private float slingshotPosFactor;

    public static CameraMove2D? Instance => SceneSingleton.Find(ref _instance);

    /// <summary>Distance between the camera and the plane in which the cars move.</summary>
    public float CameraDistanceZ => Math.Abs((cam.OrNone()?.Transform ?? camTrans).Position.Z);

    private static Transform? Slingshot => SlingshotController.Instance?.Transform;

    protected override void OnCreated()
    {
        camTrans = Transform.Child(0);
        cam = Below<Camera>();
        targetPosition = Transform.Position;
        targetPosition2D = new Vector2(targetPosition.X, targetPosition.Y);
        zPos = targetPosition.Z;
        if (GameManager.liveOps || EditionSet.OnlyMissions.HasCurrent)
            state = State.slingshot;
    }

    public void SetState(State newState)
    {
        if (debug)
            EngineLog.Warning($"___SetState to: {newState} (old state: {state})");
        state = newState;
        switch (newState)
        {
            case State.follow:
                currentCamDistanceSensitivity = currentCameraMoveSpeed = 0;
                if (targetRigid != null)
                    targetPosition2D = targetRigid.Position;
                break;
            case State.slingshot:
                ShowScrollbar(true);
                break;
            case State.slingshotSceneStart:
                ShowScrollbar(false);
                slingshotTrans = Slingshot;
                var far = LiveOpsSceneManager.Instance?.currentCameraMaxX ?? 0;
                Transform.Position = targetPosition = new Vector3(far, slingshotTrans.OrNone()?.Position.Y ?? 0, zPos);
                break;
        }
    }

    private static void ShowScrollbar(bool shown) => LiveOpsManager.Instance?.cameraScrollbar.OrNone()?.Object.SetActive(shown);

    /// <summary>
    /// Moves the camera to a parked car that has just been destroyed. Called if the thrown car, which the camera usually follows, is far
    /// away from it. Has no effect during a run.
    /// </summary>
    public void SetCloseUp(Transform targetTrans)
    {
        if (GameManager.inGameplay || state is not (State.follow or State.slingshot))
            return;
        returnToState = state;
        closeUpPosition = targetTrans.Position with { Y = CloseUpHeight };
        if (SlingshotController.Instance is { } slingshot)
            slingshot.blockInput = true;
        SetState(State.cameraCloseUp);
        StartRoutine(ReturnFromCloseUp());
    }

    private IEnumerator ReturnFromCloseUp()
    {
        yield return Wait.RealSeconds(CloseUpTime);
        if (!GameManager.inGameplay)
            yield break;
        SetState(returnToState);
        if (SlingshotController.Instance is { } slingshot)
            slingshot.blockInput = false;
    }

    public void VehicleWasJumped()
    {
        if (useCameraDistanceAfterJump)
            StartRoutine(MoveAfterJump());
    }

    private IEnumerator MoveAfterJump()
    {
        do
        {
            cameraDistance0 = Maths.Lerp(cameraDistance0, cameraDistance0AfterJump, Time.Delta * JumpRate);
            cameraDistance1 = Maths.Lerp(cameraDistance1, cameraDistance1AfterJump, Time.Delta * JumpRate);
            yield return null;
        } while (
            Vector3.Distance(cameraDistance0, cameraDistance0AfterJump) > JumpNear
            || Vector3.Distance(cameraDistance1, cameraDistance1AfterJump) > JumpNear
        );
        cameraDistance0 = cameraDistance0AfterJump;
        cameraDistance1 = cameraDistance1AfterJump;
    }
}
