namespace Game;

/// <summary>A ball that the character kicks. Cameras follow it, and its hits count like those of a thrown character.</summary>
public sealed partial class BallController : Component
{
    private const float StartFollowSpeed = 0.3f;
    private const float PiecesSpeed = 5;

    public SceneEvent OnKickEvent = new();

    /// <summary>Index of the ball's icon and colours.</summary>
    public int ballID;

    /// <summary>The ball's physics body. If none is set, the one on this object.</summary>
    public Body? rigidBody;

    public AudioClipPlayer? bounceAudio;
    public AudioClipPlayer? kickAudio;

    public bool changeStartPositionCameraOffset;
    public Vector3 startPositionCameraOffset;
    public bool changeCameraOffsetOnJump;
    public Vector3 cameraOffsetOnJump = new(0, 4, -4);

    public bool changeRotationOnJump;

    /// <summary>Rotation of the ball at the kick, in degrees.</summary>
    public Vector3 onJumpRotation;

    public bool addStartAngularVelocity;
    public bool randAngularVelocity = true;
    public float startMaxAngularMgn = 10;
    public Vector3 minStartAngularVelocity;
    public Vector3 maxStartAngularVelocity;

    /// <summary>Object that the camera shows before the ball is kicked.</summary>
    public Transform? startCameraTarget;

    public bool useShattered;

    /// <summary>The pieces that replace the ball when the run ends.</summary>
    public List<Body> shatteredVersion = [];

    public float startGameDelay = 1;

    /// <summary>Starts to measure the ball's distance only after the kick.</summary>
    public bool waitUpdateTillBallJumped;

    private Collider? _collider;
    private bool isBallJumped;

    /// <summary>Raised when a ball is selected, with the ball's number.</summary>
    public static event Action<int>? OnChoosedBall;

    public static int CurrentID { get; private set; }

    internal Body? Rigid
    {
        get
        {
            if (rigidBody == null)
                rigidBody = Get<Body>();
            return rigidBody.OrNone();
        }
    }

    protected override void OnCreated()
    {
        _collider = Get<Collider>();
        RagdollController.OnStartJumpEvent += OnStartJump;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += EndRun;
    }

    protected override void OnDestroyed()
    {
        RagdollController.OnStartJumpEvent -= OnStartJump;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= EndRun;
    }

    public void Initialize()
    {
        if (CameraController.Instance is { } camera)
        {
            if (changeStartPositionCameraOffset)
                camera.ChangePositionTargetOffset(startPositionCameraOffset, false);
            if (changeCameraOffsetOnJump)
                camera.setDefaultOffsetTargetOnJump = false;
        }
        CurrentID = ballID;
        OnChoosedBall?.Invoke(ballID);
        if (Get<RagdollSoundController>() is null)
            Object.Add<RagdollSoundController>().addHitPoints = true;
    }

    internal void Watch(Transform? target)
    {
        if (CameraMove.Instance is { } rig)
            rig.target = target;
        if (CameraController.Instance is { } camera)
            camera.target = target;
    }

    public void OnStartGame()
    {
        if (Rigid is { } body)
            body.FastMotion = true;
        StartRoutine(TurnToBall());
    }

    private IEnumerator TurnToBall()
    {
        yield return Wait.Seconds(startGameDelay);
        if (startCameraTarget == null)
            yield break;
        Watch(Rigid?.Transform);
        CameraController.cameraFollowSpeed = StartFollowSpeed;
    }

    /// <summary>Called when the character kicks the ball.</summary>
    public void OnStartJump()
    {
        if (!Object.Active || Rigid is not { } body)
            return;
        kickAudio.OrNone()?.PlayRandom();
        if (addStartAngularVelocity)
            AddSpin(body);
        // Use more precise collision detection, because a kicked ball is so fast that it could pass through thin walls.
        body.FastMotion = true;
        OnKickEvent.Raise();
        isBallJumped = true;
        if (changeCameraOffsetOnJump)
            CameraController.Instance?.ChangePositionTargetOffset(cameraOffsetOnJump, false);
    }

    private void AddSpin(Body body)
    {
        if (changeRotationOnJump)
        {
            Transform.Euler = onJumpRotation;
            body.Rotation = Transform.Rotation;
        }
        body.MaxSpin = startMaxAngularMgn;
        var spin = randAngularVelocity
            ? Chance.InUnitSphere * startMaxAngularMgn
            : Maths.Lerp(minStartAngularVelocity, maxStartAngularVelocity, Chance.Value);
        body.AddTorque(spin, ForceMode.VelocityChange);
    }

    private void EndRun()
    {
        if (!useShattered || !Object.Active)
            return;
        _collider.OrNone()?.Enabled = false;
        if (Rigid is { } body)
            body.Kinematic = true;
        if (Get<MeshRenderer>() is { } look)
            look.Enabled = false;
        foreach (var piece in shatteredVersion)
        {
            piece.Transform.SetParent(null);
            piece.Object.SetActive(true);
            piece.Velocity = Chance.InUnitSphere * PiecesSpeed;
        }
        bounceAudio.OrNone()?.PlayRandom();
    }
}
