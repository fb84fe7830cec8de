namespace Game;

// What a level sets.
public sealed partial class AnimationBeginningGame
{
    public SceneEvent OnTapEvent = new();
    public SceneEvent OnJump = new();
    public SceneEvent OnJumpWithDelayEvent = new();

    /// <summary>Seconds of game time after the character is thrown.</summary>
    public float onJumpEventDelay = 2;

    public ClipPlayer? animation;

    /// <summary>Empty: the player's own first clip.</summary>
    public string animationToPlay = "";

    public float animationSpeed = 1;
    public bool animationIgnoreTimeScale;
    public bool USE_AnimationSeqOnTap;
    public List<AnimationSeq> animationsSeqOnTap = [];

    /// <summary>Walks up and stands while the level waits for the tap.</summary>
    public bool animationSeqOnStart;

    /// <summary>Hidden until the tap.</summary>
    public Renderer?[] rendererToEnable = [];

    public bool disableRendersToEnableAfterAnimationEnd;

    /// <summary>Seconds of game time from the tap until the character is thrown.</summary>
    public float actionTime;

    /// <summary>Sounds at the tap, not when the character is thrown.</summary>
    public bool audioOnTap;

    public bool hitAudioEnabled = true;
    public ClipType clipType;
    public AudioSource? hitAudio;
    public AudioSource?[] hitSounds = [];
    public AudioEntity[] onTapAudios = [];

    /// <summary>Props that are thrown.</summary>
    public Body?[] releaseRigids = [];

    public bool relesedRigidsWillIgnoreActionTime;

    /// <summary>Real seconds.</summary>
    public float releaseRigidAdditionalDelay;

    /// <summary>Least velocity that the start gives, in metres a second along each axis.</summary>
    public Vector3 velocityMin;

    /// <summary>Greatest velocity that the start gives, in metres a second along each axis.</summary>
    public Vector3 velocityMax;

    /// <summary>How much faster they fly with each level of the upgrades.</summary>
    public float usePowerupsMultiplierFactor;

    public bool addAngularVelocity;

    /// <summary>Least spin that the start gives, in radians a second about each axis.</summary>
    public Vector3 angularMin;

    /// <summary>Greatest spin that the start gives, in radians a second about each axis.</summary>
    public Vector3 angularMax;

    /// <summary>This object is the vehicle that is driven into the character.</summary>
    public bool isRigidVehicle;

    /// <summary>Speed of the vehicle when it is let go, in metres a second.</summary>
    public float velocityMgn = 25;

    /// <summary>Where it is let go.</summary>
    public float ZPos = -1;

    /// <summary>The vehicle that hits the character is let go where he stands.</summary>
    public bool checkPlayerAnimationPos;

    /// <summary>It passes through the player's vehicle, from this level of the upgrades on.</summary>
    public bool ignoreCollision = true;

    /// <summary>Mean level of the upgrades from which on the vehicle passes through what stands in the way.</summary>
    public float ignoreCollisionFromAvgLvl;

    /// <summary>Seen until some time after the tap.</summary>
    public Transform? startCameraTarget;

    /// <summary>Seconds until the camera follows.</summary>
    public float startCameraTargetDelay;

    // Further clips, of which each has its place in all three lists.
    public ClipPlayer?[] additionalAnimationList = [];
    public string[] additionalAnimationNames = [];

    /// <summary>Seconds before each further clip.</summary>
    public float[] additionalAnimationDelay = [];

    public SceneObject?[] enableObjectsOnStartAnimation = [];
    public SceneObject?[] disableObjectsOnTapList = [];
    public ClipPlayer?[] stopOnTapAnimationList = [];

    /// <summary>The vehicle that enters this volume ends the waiting.</summary>
    public bool useTrigger;

    public bool useSlowMotionOnHit;
}
