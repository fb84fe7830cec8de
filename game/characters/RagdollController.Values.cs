namespace Game;

// Values set by a character template, and values read by other parts of the game.
public sealed partial class RagdollController
{
    // The animated body, the vehicle and the ragdoll:
    public ClipPlayer? anim;
    public RearWheelDrive? rearWheelDrive;
    public Body? vehicleRigid;
    public SceneObject? ragdollObject;
    public Body? ragdollMainRigid;
    public Body? ragdollChest;
    public Body? ragdollHead;

    /// <summary>Carried objects that stay with the vehicle when the character leaves it.</summary>
    public Transform? vehicleTrans;
    public Transform? vehicleTrans2;

    /// <summary>Whether the ragdoll belongs to the character that the player has chosen.</summary>
    public bool useCharacterManager;

    // Settings of the first-person view:
    public Camera? cameraFPV;

    /// <summary>Delay before the camera moves into first person during the flight, in seconds of real time.</summary>
    public float cameraDelayFPV = 0.25f;

    /// <summary>Seconds that the camera takes to move into first person.</summary>
    public float cameraTransitionTimeFPV = 0.75f;

    /// <summary>Easing of the camera's move into first person: progress over time, both 0 to 1.</summary>
    public Curve cameraFactorCurve = Curve.EaseInOut(0, 0, 1, 1);

    /// <summary>Offset of the camera from its usual position while the player touches the screen, in metres.</summary>
    public Vector3 cameraInputPositionFPV = new(0, 0.7f, 0);

    // Settings of the rider's animations. Animation speeds refer to real time, not to game time.
    public float speedStartAnim = 1;
    public bool useUpAndDownAnim = true;
    public float speedUpAndDownAnim = 1;

    /// <summary>Duration of the fade into the riding animation in seconds. Only used if above 0.</summary>
    public float rideLoopCrossFadeDur = -1;

    /// <summary>Whether the riding animation waits for the start animation to end.</summary>
    public bool rideLoopQueue = true;
    public bool USEIdleAnimations = true;
    public bool flyWaveHands;

    // Settings of the launch:
    public bool USEOnTapAnimation;
    public string onTapAnimation = "";

    /// <summary>Seconds from the tap, which starts an animation, until the launch.</summary>
    public float kickDelay;
    public bool USE_AnimationSeqOnTap;
    public List<AnimationSeq> animationsSeqOnTap = [];
    public bool USEScareAnimation;
    public bool vibrateOnJump;
    public bool addRagdollMoreTorque;

    /// <summary>Maximum spin of a limb at the launch, in radians per second.</summary>
    public float startRagdollMaxAngular = 100;
    public bool noCopyPosToRagdoll;

    /// <summary>
    /// Whether the ragdoll is shown first and takes the pose of the animated body afterwards. Normally it takes the pose first.
    /// </summary>
    public bool ragdollFix;

    // Settings of the character's flight:
    public bool ignoreConstantForce;

    /// <summary>Force on the character while no finger is on the screen, in newtons.</summary>
    public Vector3 fallingConstantForce;

    /// <summary>How quickly the character turns in the direction of flight.</summary>
    public float targetRotationLerpSpeed = 2;

    /// <summary>How many seconds after the launch the character begins to turn in the direction of flight.</summary>
    public float delayRotationAfterStart = 0.66f;

    /// <summary>Seconds after the launch in which a touch does nothing.</summary>
    public float delayInputAfterStart = 1.33f;
    public ParticleSystem?[] particlesAfterJump = [];
    public ParticleSystem?[] particlesOnInput = [];

    /// <summary>Whether the level begins with a run on foot.</summary>
    public bool isRunningStage;

    /// <summary>Factor of the character's lift in the air, set by the level.</summary>
    public float boostMultiplier = 1;

    /// <summary>Factor of the character's lift in the air, set by the vehicle.</summary>
    public float performanceFlyBoostMultiplier = 1;

    /// <summary>Size of the character's own box collider while the player's finger is on the screen, in metres.</summary>
    public Vector3 colliderSizeFlying;

    /// <summary>Size of the character's own box collider while no finger is on the screen, in metres.</summary>
    public Vector3 colliderSizeFalling;

    /// <summary>Whether the character has touched something in this run.</summary>
    public static bool firstHitDone { get; private set; }

    private static RagdollController? _last;

    /// <summary>The instance that was created last.</summary>
    public static RagdollController? Ins => _last.OrNone();

    public static event Action? OnStartJumpEvent;

    /// <summary>Raised at every contact of the animated body, not only the first.</summary>
    public static event Action? OnRagdollFirstHitEvent;

    public event Action? onStartJumpActon;
    public event Action? onHitAction;

    /// <summary>Whether the character has left the vehicle or is about to leave it.</summary>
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

    /// <summary>Time at which the character left the vehicle.</summary>
    public double LeftAt { get; private set; }

    public bool animatedRagdollEnabled { get; private set; }

    public bool physicRagdollEnabled { get; private set; }

    /// <summary>Whether the character is currently running on foot.</summary>
    public bool isRunning { get; private set; }

    /// <summary>Sideways distance that the finger was dragged, in pixels.</summary>
    public float currentMouseDelta { get; private set; }

    public Vector3 startingVelocity { get; private set; }

    public bool isIgnoreStartingVelocity { get; set; }

    public Vector3 StartingVelocity => startingVelocity;

    public Transform? Target => target.OrNone();

    public float fallingAngleX => flyWaveHands ? 30 : 60;

    public float flyingAngleX => flyWaveHands ? -60 : 0;

    /// <summary>Position of the body that currently moves: the ragdoll, the character who has left the vehicle, or the vehicle.</summary>
    public Vector3 position => ActiveBody is { } body ? body.Position : Transform.Position;

    public Vector3 velocity => ActiveBody is { } body ? body.Velocity : Vector3.Zero;

    private Body? ActiveBody =>
        physicRagdollEnabled ? ragdollMainRigid.OrNone()
        : animatedRagdollEnabled ? rigid
        : rearWheelDrive.OrNone()?.rigid;
}
