namespace Game;

public sealed partial class KinematicRigid
{
    /// <summary>Stays asleep until a run has started since the scene was loaded.</summary>
    public bool activeOnlyInGameplay = true;

    public bool unparent;
    public Transform? customParent;

    /// <summary>Makes the prop vanish when hit instead of flying off.</summary>
    public bool disableSceneobject;

    /// <summary>Time from the hit until the prop vanishes, in seconds.</summary>
    public float disableSceneobjectDelay;

    /// <summary>A prop that has vanished stays away in later attempts too.</summary>
    public bool useGameElementHelper;

    public bool showTriggerEnterParticles;
    public ParticleController.Type triggerEnterParticles;
    public bool setParticleColor;
    public Color particleColor;
    public bool disableAttachedRotationScripts;

    /// <summary>Uses the colliders of the active children too.</summary>
    public bool grabAllColliders;

    /// <summary>Makes the prop solid even while it sleeps.</summary>
    public bool dontUseTrigger;

    /// <summary>Minimum and maximum number of points. Both must be above 0, or there are none.</summary>
    public PointsRange pointsToAdd;

    // How the prop flies off: the first of these options that is on.
    public bool addForwardVelocity;

    /// <summary>Speed that the prop gets along its forward axis when it is hit, in metres per second.</summary>
    public float forwardVelocityFactor = 15;

    public bool addCarVelocity = true;

    /// <summary>Fraction of the vehicle's velocity that the prop receives, with some random variation.</summary>
    public float addCarVelocityMultiplier = 0.625f;

    public bool addCustomLocalVelocity;

    /// <summary>Push along its own axes when it is hit, in metres per second squared for one step.</summary>
    public Vector3 customLocalVelocity = new(0, 0, 555);

    /// <summary>Minimum spin about each axis when it is hit.</summary>
    public Vector3 customLocalAngularMinVelocity = new(4, -1, -3);

    /// <summary>Maximum spin about each axis when it is hit.</summary>
    public Vector3 customLocalAngularMaxVelocity = new(6, 1, 3);

    public bool addRagdollStartVelocity;

    /// <summary>Minimum and maximum fraction of the character's launch velocity that the prop receives.</summary>
    public Vector2 addRagdollVelocityMultiplier = Vector2.One;

    /// <summary>Added to the velocity that the prop receives from the character, in metres per second along each axis.</summary>
    public Vector3 addRagdollVelocityConst;
    public RandomListVector3 addRagdollVelocityRand = new();

    public bool addTorque;

    /// <summary>Spin after the hit, or its minimum, about each axis.</summary>
    public Vector3 torqueAfterCollision;
    public bool useTorqueRandom;

    /// <summary>Maximum spin after the hit, about each axis.</summary>
    public Vector3 torqueAfterCollisionMax;

    public bool playSound = true;

    /// <summary>Plays the sound even if another prop was heard just before.</summary>
    public bool playSoundForce;

    /// <summary>Minimum and maximum wait for the sound, in seconds.</summary>
    public Vector2 playSoundDelay;
    public List<ClipType> playSoundClips = [ClipType.szlabanCrack, ClipType.woodBreak1, ClipType.woodBreak2];
    public bool playAudioClip;
    public bool playAudioClipForce;
    public List<AudioClipPlayer> audioClips = [];

    public bool ignoreGroundCollisions;
    public bool ignoreCollisionsWithRigid;
    public bool ignoreCollisionsWithCar;

    /// <summary>Whether the prop wakes others once it is awake.</summary>
    public bool addAffectOnKinematicRigidOnCollision;

    /// <summary>Probability in percent that an awake prop wakes others.</summary>
    public int addAffectOnKinematicProbability = 100;

    public bool removeAffectOnKinematicAfterCollision;

    /// <summary>Props that wake together with this one, and whether they wake their own related props.</summary>
    public List<KinematicRigid> relatedKinematics = [];

    public bool callRelatedRecursively = true;

    /// <summary>Props that can be woken only some time after this one has landed on something.</summary>
    public List<KinematicRigid> relatedKinematicsOnFirstHit = [];

    /// <summary>Seconds from that landing until those props can be woken.</summary>
    public float delayForKinematicsOnFirstHit = 2;
    public List<SceneObject> relatedSceneObjects = [];
    public List<SceneObject> disableSceneObjects = [];
    public SceneEvent TriggerEnteredEvent = new();
    public bool useProbabilityEnableRigid;

    /// <summary>Probability that a hit wakes the prop, from 0 to 1.</summary>
    public float probabilityEnableRigid = 1;
}
