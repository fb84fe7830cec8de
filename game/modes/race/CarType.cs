namespace Game;

/// <summary>
/// One vehicle of the race. It drives automatically. Its speed depends on the ground, and so does its height: in water, for example, a
/// vehicle can sink.
/// </summary>
public sealed partial class CarType : Component
{
    private const float StopRate = 3;
    private const float Arrived = 0.01f;
    private const float WheelPause = 0.35f;
    private const float WheelTurn = -0.65f;
    private const float PitchRate = 18;
    private const float MaxPitch = 60;
    private const float Suits = 0.99f;
    private const float FinishSoftness = 0.7f;

    public CarTypeEnum carType;
    public ClipType engineClip = ClipType.engineLoop;

    /// <summary>The engine's pitch at rest and at full speed.</summary>
    public Vector2 startEndEnginePitch = new(0.7f, 1.2f);

    /// <summary>Volume of the engine at full speed, from 0 to 1.</summary>
    public float engineClipMaxVolume = 0.55f;

    /// <summary>Material of the opponent's vehicle. If none is set, a darker copy of the normal one.</summary>
    public Material? opponentMat;

    /// <summary>Wheels, which turn about their own z axis.</summary>
    public Transform[] wheelTrans = [];

    /// <summary>Pictures of turning wheels, shown one at a time.</summary>
    public SceneObject[] wheelFrames = [];

    /// <summary>How many wheel pictures are shown for each metre that the vehicle drives.</summary>
    public float wheelFrameSpeed = 0.5f;

    /// <summary>Effects that play when a racer switches to this vehicle during the race.</summary>
    public ParticleSystem[] switchParticles = [];
    public AnimatedObject[] switchAnims = [];

    public AnimatedObject[] moveAnims = [];

    /// <summary>The part that tilts. If none is set, the whole vehicle.</summary>
    public Transform? rotateTrans;

    /// <summary>How fast the vehicle tilts.</summary>
    public float rotateSpeed = 6;

    /// <summary>
    /// The vehicle tilts by this many degrees for each metre per second by which its speed differs from its target speed.
    /// </summary>
    public float rotateFactor = 0.66f;

    /// <summary>Minimum tilt, in degrees.</summary>
    public float minRotZ = -11;

    /// <summary>Maximum tilt, in degrees.</summary>
    public float maxRotZ = 8;
    public AnimatedObject[] wrongChunkAnims = [];
    public AnimatedObject[] correctChunkAnims = [];

    /// <summary>How fast the vehicle accelerates to its target speed.</summary>
    public float velocityUpLerpFactor = 3;

    /// <summary>How fast the vehicle slows down to its target speed.</summary>
    public float velocityDownLerpFactor = 12;

    /// <summary>How fast the vehicle rises.</summary>
    public float heightUpLerpFactor = 4;

    /// <summary>How much the vehicle's sinking speed grows with each frame.</summary>
    public float heightDownAddSpeed = 0.45f;

    /// <summary>The vehicle's nose tilts by this many degrees for each metre that the vehicle rises or falls in a frame.</summary>
    public float heightRotateUpFactor = 125;

    /// <summary>Replaces <see cref="heightRotateUpFactor"/> on ground into which the vehicle sinks, such as water.</summary>
    public float heightRotateDownFactor = 200;

    public SceneEvent OnActivatedEvent = new();
    public SceneEvent OnDeactivatedEvent = new();
    public SceneEvent OnCorrectChunkEvent = new();
    public SceneEvent OnWrongChunkEvent = new();

    private Vector3[] wheelParticleOffset = [];
    private float wheelFrameTimeFactor;
    private double wheelStopTime;
    private bool? isEnabledvalue;
    private float engineClipVolume;
    private float heightDownChunkFactor = 1;
    private int heightDownAddCount;
    private bool isSpeedingUp;
    private bool isUnderZeroHeight;
    private float speedMultiplier = 1;
    private float targetVelocity;
    private float targetHeight;
    private float tilt;
    private Vector3 lastPos;
    private bool awaked;
    private bool isMoving;
    private bool isStopping;
    private bool itsOpponent;

    public CarTypeEnum MyCarType => carType;

    public Transform[] WheelTrans => wheelTrans;

    public bool IsEnabled => isEnabledvalue == true;

    public float Velocity { get; set; }

    public Vector3 LocalPosition { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }

    public Vector3 WorldPosition { get => Transform.Position; set => Transform.Position = value; }

    /// <summary>Rotation of the body within the vehicle.</summary>
    public Quaternion Rotation
    {
        get => Body.LocalRotation;
        set => Body.LocalRotation = value;
    }

    private Transform Body => rotateTrans.OrNone() ?? Transform;

    private void Init()
    {
        if (awaked)
            return;
        awaked = true;
        wheelParticleOffset = Array.ConvertAll(
            wheelTrans,
            static wheel => wheel.ChildCount > 0 ? wheel.Child(0).LocalPosition : Vector3.Zero
        );
    }

    /// <summary>Makes this the opponent's vehicle: smaller, darker and further back.</summary>
    public void SetOpponent()
    {
        Init();
        OpponentLook.Apply(this, opponentMat.OrNone());
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = new Vector3(0.75f, 0.75f, 1);
        itsOpponent = true;
    }

    /// <summary>Starts the race. Only the racer's current vehicle drives off. The others start when he switches to them.</summary>
    public void StartGame()
    {
        if (isMoving)
            return;
        isMoving = true;
        foreach (var anim in moveAnims)
            anim.Enable();
        if (!itsOpponent && IsEnabled)
            StartEngine();
    }

    public void Enable(Vector3 localPosition, Quaternion rotation, float velocity)
    {
        if (IsEnabled)
            return;
        Init();
        Transform.LocalPosition = lastPos = localPosition;
        Rotation = rotation;
        Transform.LocalRotation = Quaternion.Identity;
        Velocity = velocity;
        heightDownAddCount = 0;
        heightDownChunkFactor = 1;
        if (!itsOpponent)
            CameraFollow.Instance?.SetTarget(Transform);
        isEnabledvalue = true;
        Object.SetActive(true);
        Enabled = true;
        OnActivatedEvent.Raise();
        if (isMoving)
            JoinRace();
    }

    private void JoinRace()
    {
        if (!itsOpponent)
            StartEngine();
        if (QualityManager.Instance?.HqEnabled ?? QualityManager.HqEnabledStatic)
        {
            foreach (var particles in switchParticles)
            {
                particles.Stop(clear: true);
                particles.Play();
            }
        }
        foreach (var anim in switchAnims)
        {
            anim.Object.SetActive(true);
            anim.Enable();
        }
        foreach (var anim in moveAnims)
            anim.Enable();
        if (ChunkTypeController.Instance is not { CurrentChunk: { } chunk, OpponentCurrentChunk: { } opponentChunk } track)
            return;
        if (itsOpponent)
        {
            RefreshChunkParameters(opponentChunk, track.OpponentPreviousChunk, track.OpponentNextChunk);
            return;
        }
        RefreshChunkParameters(chunk, track.PreviousChunk, track.NextChunk);
        chunk.SetParticles(this, speedMultiplier);
    }

    public void Disable(bool withObject)
    {
        if (isEnabledvalue == false)
            return;
        if (!itsOpponent)
            StopEngine();
        Init();
        SetChunksAnimsState(0, disableAll: true);
        isEnabledvalue = false;
        if (withObject)
            Object.SetActive(false);
        Enabled = false;
        OnDeactivatedEvent.Raise();
    }

    /// <summary>
    /// Sets the speed and height that this type of vehicle has on the current ground. Shortly before the next kind of ground
    /// begins, the values for that ground already apply.
    /// </summary>
    public void RefreshChunkParameters(ChunkType chunk, ChunkType? previousChunk, ChunkType? nextChunk)
    {
        var track = ChunkTypeController.Instance!;
        var source = nextChunk is not null && track.IsCloseEnough(chunk, WorldPosition) ? nextChunk : chunk;
        heightDownChunkFactor = source.heightDownSpeedFactor;
        // Every vehicle type suits the finish.
        var isAtFinish = nextChunk is null && track.IsCloseEnoughFinish(chunk, WorldPosition);
        speedMultiplier = isAtFinish ? 1 : source.GetSpeedMultiplier(carType);
        targetHeight = isAtFinish ? 0 : source.GetTargetHeight(carType);
        targetVelocity = CarTypeController.Instance!.vehicleSpeed * speedMultiplier;
        isUnderZeroHeight = targetHeight < 0;
        isSpeedingUp = Velocity <= targetVelocity;
        wheelStopTime = isSpeedingUp ? 0 : Time.Now + WheelPause;
        if (speedMultiplier >= Suits)
        {
            heightDownChunkFactor = 1;
            isUnderZeroHeight = false;
        }
        SetChunksAnimsState(speedMultiplier, disableAll: false);
        (speedMultiplier > Suits ? OnCorrectChunkEvent : OnWrongChunkEvent).Raise();
    }

    /// <summary>
    /// Plays effects that show how well the vehicle suits the ground. If it suits the ground only partly, the effects for both
    /// cases play.
    /// </summary>
    public void SetChunksAnimsState(float factor, bool disableAll)
    {
        Play(correctChunkAnims, disableAll ? 0 : factor);
        Play(wrongChunkAnims, disableAll ? 0 : 1 - factor);
    }

    private static void Play(AnimatedObject[] anims, float strength)
    {
        foreach (var anim in anims)
        {
            if (strength > Arrived)
            {
                anim.globalCurveMultiplier = strength;
                anim.Enable();
            }
            else
            {
                anim.Disable();
            }
        }
    }

    /// <summary>Lets the winner roll to a gentle stop on the ground.</summary>
    public void FinishAnim()
    {
        targetHeight = 0;
        isUnderZeroHeight = false;
        heightUpLerpFactor *= FinishSoftness;
        heightRotateUpFactor *= FinishSoftness;
    }

    public void EndGame()
    {
        targetVelocity = 0;
        isStopping = true;
    }

    public Vector3 GetWheelParticlePos(int index) =>
        (uint)index < (uint)wheelTrans.Length ? wheelTrans[index].Position + wheelParticleOffset[index] : Vector3.Zero;
}
