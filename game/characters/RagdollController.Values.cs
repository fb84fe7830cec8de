namespace Game;

// What a character template sets, and what the other parts of the game read.
public sealed partial class RagdollController
{
    // The three bodies
    public ClipPlayer? anim;
    public RearWheelDrive? rearWheelDrive;
    public Body? vehicleRigid;
    public SceneObject? ragdollObject;
    public Body? ragdollMainRigid;
    public Body? ragdollChest;
    public Body? ragdollHead;

    /// <summary>Carried things, such as a board, that stay with the vehicle when the character leaves it.</summary>
    public Transform? vehicleTrans;
    public Transform? vehicleTrans2;

    /// <summary>The ragdoll comes with the character that the player has chosen.</summary>
    public bool useCharacterManager;

    // First-person view
    public Camera? cameraFPV;

    /// <summary>Real seconds before the hand-over, and game seconds that it takes.</summary>
    public float cameraDelayFPV = 0.25f;

    /// <summary>Seconds in which the camera goes into the character's eyes.</summary>
    public float cameraTransitionTimeFPV = 0.75f;

    /// <summary>The share of the camera's way over the share of that time.</summary>
    public Curve cameraFactorCurve = Curve.EaseInOut(0, 0, 1, 1);

    /// <summary>Place of the eyes while the screen is held, in metres from where they are otherwise.</summary>
    public Vector3 cameraInputPositionFPV = new(0, 0.7f, 0);

    // Clips of the rider; speeds are those of real time
    public float speedStartAnim = 1;
    public bool useUpAndDownAnim = true;
    public float speedUpAndDownAnim = 1;

    /// <summary>Length of the fade into the ride loop, when above 0.</summary>
    public float rideLoopCrossFadeDur = -1;

    /// <summary>The ride loop waits for the start clip to end.</summary>
    public bool rideLoopQueue = true;
    public bool USEIdleAnimations = true;
    public bool flyWaveHands;

    // Launch
    public bool USEOnTapAnimation;
    public string onTapAnimation = "";

    /// <summary>Seconds between the tap's clip and the launch.</summary>
    public float kickDelay;
    public bool USE_AnimationSeqOnTap;
    public List<AnimationSeq> animationsSeqOnTap = [];
    public bool USEScareAnimation;
    public bool vibrateOnJump;
    public bool addRagdollMoreTorque;

    /// <summary>The fastest spin of a limb at the launch, in radians a second.</summary>
    public float startRagdollMaxAngular = 100;
    public bool noCopyPosToRagdoll;

    /// <summary>The ragdoll is shown before it takes the pose of the animated body instead of after it.</summary>
    public bool ragdollFix;

    // Flight
    public bool ignoreConstantForce;

    /// <summary>Force on the character while the screen is not held, in newtons.</summary>
    public Vector3 fallingConstantForce;

    /// <summary>How quickly the character turns to where he flies.</summary>
    public float targetRotationLerpSpeed = 2;

    /// <summary>Seconds of flight before the body turns, and then before touches count.</summary>
    public float delayRotationAfterStart = 0.66f;

    /// <summary>Seconds after the launch in which a touch does nothing.</summary>
    public float delayInputAfterStart = 1.33f;
    public ParticleSystem?[] particlesAfterJump = [];
    public ParticleSystem?[] particlesOnInput = [];

    /// <summary>The level begins on foot.</summary>
    public bool isRunningStage;

    /// <summary>Factor of his lift, of what the level gives.</summary>
    public float boostMultiplier = 1;

    /// <summary>Factor of his lift, of what the vehicle gives.</summary>
    public float performanceFlyBoostMultiplier = 1;

    /// <summary>Sizes of the own box in the two poses of the flight.</summary>
    public Vector3 colliderSizeFlying;

    /// <summary>Size of his box while the screen is not held, in metres.</summary>
    public Vector3 colliderSizeFalling;

    /// <summary>The character has touched something in this run.</summary>
    public static bool firstHitDone { get; private set; }

    private static RagdollController? _last;

    /// <summary>The one created last.</summary>
    public static RagdollController? Ins => _last.OrNone();

    /// <summary>The character leaves the start.</summary>
    public static event Action? OnStartJumpEvent;

    /// <summary>Every contact of the animated body, not only the first.</summary>
    public static event Action? OnRagdollFirstHitEvent;

    public event Action? onStartJumpActon;
    public event Action? onHitAction;

    /// <summary>The character has left the vehicle, or is about to.</summary>
    public bool ragdollEnabled
    {
        get;
        private set
        {
            if (value && !field)
                LeftAt = Time.Now;
            field = value;
        }
    }

    /// <summary>When he left the vehicle.</summary>
    public double LeftAt { get; private set; }

    public bool animatedRagdollEnabled { get; private set; }

    public bool physicRagdollEnabled { get; private set; }

    /// <summary>Runs on foot right now.</summary>
    public bool isRunning { get; private set; }

    /// <summary>Pixels that the finger was dragged sideways.</summary>
    public float currentMouseDelta { get; private set; }

    public Vector3 startingVelocity { get; private set; }

    public bool isIgnoreStartingVelocity { get; set; }

    public Vector3 StartingVelocity => startingVelocity;

    public Transform? Target => target.OrNone();

    public float fallingAngleX => flyWaveHands ? 30 : 60;

    public float flyingAngleX => flyWaveHands ? -60 : 0;

    /// <summary>Where the body is that moves: the ragdoll's, the freed character's or the vehicle's.</summary>
    public Vector3 position => ActiveBody is { } body ? body.Position : Transform.Position;

    public Vector3 velocity => ActiveBody is { } body ? body.Velocity : Vector3.Zero;

    private Body? ActiveBody =>
        physicRagdollEnabled ? ragdollMainRigid.OrNone()
        : animatedRagdollEnabled ? rigid
        : rearWheelDrive.OrNone()?.rigid;
}
