namespace Game;

// Settings for the short scene that launches the character at the start of a run.
public sealed partial class AnimationBeginningGame
{
    public SceneEvent OnTapEvent = new();
    public SceneEvent OnJump = new();
    public SceneEvent OnJumpWithDelayEvent = new();

    /// <summary>Delay between the throw of the character and <see cref="OnJump"/>, in seconds of game time.</summary>
    public float onJumpEventDelay = 2;

    public ClipPlayer? animation;

    /// <summary>Name of the animation to play. If empty, the first one of the animation component.</summary>
    public string animationToPlay = "";

    public float animationSpeed = 1;
    public bool animationIgnoreTimeScale;
    public bool USE_AnimationSeqOnTap;
    public List<AnimationSeq> animationsSeqOnTap = [];

    /// <summary>Makes the character step into place and idle until the tap that starts the run.</summary>
    public bool animationSeqOnStart;

    /// <summary>Renderers that are hidden until the tap.</summary>
    public Renderer?[] rendererToEnable = [];

    public bool disableRendersToEnableAfterAnimationEnd;

    /// <summary>Seconds of game time from the tap until the character is thrown.</summary>
    public float actionTime;

    /// <summary>Plays the sound at the tap instead of when the character is thrown.</summary>
    public bool audioOnTap;

    public bool hitAudioEnabled = true;
    public ClipType clipType;
    public AudioSource? hitAudio;
    public AudioSource?[] hitSounds = [];
    public AudioEntity[] onTapAudios = [];

    /// <summary>Props that are thrown together with the character.</summary>
    public Body?[] releaseRigids = [];

    public bool relesedRigidsWillIgnoreActionTime;

    /// <summary>Extra delay before the props are thrown, in seconds of real time.</summary>
    public float releaseRigidAdditionalDelay;

    /// <summary>Minimum velocity of the thrown props, in metres per second along each axis.</summary>
    public Vector3 velocityMin;

    /// <summary>Maximum velocity of the thrown props, in metres per second along each axis.</summary>
    public Vector3 velocityMax;

    /// <summary>How much the launch speed grows per upgrade level.</summary>
    public float usePowerupsMultiplierFactor;

    public bool addAngularVelocity;

    /// <summary>Minimum spin of the thrown props, in radians per second about each axis.</summary>
    public Vector3 angularMin;

    /// <summary>Maximum spin of the thrown props, in radians per second about each axis.</summary>
    public Vector3 angularMax;

    /// <summary>Whether this object is the vehicle that is driven into the character.</summary>
    public bool isRigidVehicle;

    /// <summary>Speed of the vehicle when it is let go, in metres per second.</summary>
    public float velocityMgn = 25;

    /// <summary>Position along z at which the vehicle is released.</summary>
    public float ZPos = -1;

    /// <summary>Releases the vehicle where the character stands instead of at <see cref="ZPos"/>.</summary>
    public bool checkPlayerAnimationPos;

    /// <summary>
    /// In some opening scenes, another vehicle drives into the character (see <see cref="isRigidVehicle"/>). If this is true, that vehicle
    /// passes through the player's own vehicle. The player needs the upgrade level <see cref="ignoreCollisionFromAvgLvl"/> for this.
    /// </summary>
    public bool ignoreCollision = true;

    /// <summary>Minimum average of the player's upgrade levels for <see cref="ignoreCollision"/>.</summary>
    public float ignoreCollisionFromAvgLvl;

    /// <summary>Object that the camera shows until some time after the tap that starts the run.</summary>
    public Transform? startCameraTarget;

    /// <summary>Seconds until the camera starts to follow the player.</summary>
    public float startCameraTargetDelay;

    // Additional animations. The entries with the same index in these three lists belong together.
    public ClipPlayer?[] additionalAnimationList = [];
    public string[] additionalAnimationNames = [];

    /// <summary>Seconds before each additional clip.</summary>
    public float[] additionalAnimationDelay = [];

    public SceneObject?[] enableObjectsOnStartAnimation = [];
    public SceneObject?[] disableObjectsOnTapList = [];
    public ClipPlayer?[] stopOnTapAnimationList = [];

    /// <summary>Ends the opening scene when the vehicle enters the trigger volume of this object.</summary>
    public bool useTrigger;

    public bool useSlowMotionOnHit;
}
