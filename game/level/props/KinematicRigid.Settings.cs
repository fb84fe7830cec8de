namespace Game;

public sealed partial class KinematicRigid
{
    /// <summary>Whether the prop stays fixed until the run has started.</summary>
    public bool activeOnlyInGameplay = true;

    public bool unparent;
    public Transform? customParent;

    /// <summary>Makes the prop vanish when hit instead of flying off.</summary>
    public bool disableSceneobject;

    /// <summary>Time from the hit until the prop vanishes, in seconds.</summary>
    public float disableSceneobjectDelay;

    /// <summary>Hides the prop in all later attempts too once it has been hit.</summary>
    public bool useGameElementHelper;

    public bool showTriggerEnterParticles;
    public ParticleController.Type triggerEnterParticles;
    public bool setParticleColor;
    public Color particleColor;
    public bool disableAttachedRotationScripts;

    /// <summary>Whether the colliders of active child objects belong to the prop too.</summary>
    public bool grabAllColliders;

    /// <summary>Makes the prop solid even before it has been hit.</summary>
    public bool dontUseTrigger;

    /// <summary>Minimum and maximum number of points for hitting the prop. There are no points unless both are above 0.</summary>
    public PointsRange pointsToAdd;

    // Options for how the prop flies off when it is hit. Only the first one that is on has an effect.
    public bool addForwardVelocity;

    /// <summary>Speed that the prop gets along its forward axis when it is hit, in metres per second.</summary>
    public float forwardVelocityFactor = 15;

    public bool addCarVelocity = true;

    /// <summary>Fraction of the vehicle's velocity that the prop receives, with some random variation.</summary>
    public float addCarVelocityMultiplier = 0.625f;

    public bool addCustomLocalVelocity;

    /// <summary>
    /// Acceleration of the prop when it is hit, along its own axes, in metres per second squared. Lasts one physics step.
    /// </summary>
    public Vector3 customLocalVelocity = new(0, 0, 555);

    /// <summary>Minimum spin of the prop about each axis when it is hit.</summary>
    public Vector3 customLocalAngularMinVelocity = new(4, -1, -3);

    /// <summary>Maximum spin of the prop about each axis when it is hit.</summary>
    public Vector3 customLocalAngularMaxVelocity = new(6, 1, 3);

    public bool addRagdollStartVelocity;

    /// <summary>Minimum and maximum fraction of the character's launch velocity that the prop receives.</summary>
    public Vector2 addRagdollVelocityMultiplier = Vector2.One;

    /// <summary>Added to the velocity that the prop receives from the character, in metres per second along each axis.</summary>
    public Vector3 addRagdollVelocityConst;
    public RandomListVector3 addRagdollVelocityRand = new();

    public bool addTorque;

    /// <summary>
    /// Spin of the prop after the hit, about each axis. If <see cref="useTorqueRandom"/> is on, this is the minimum of a random range.
    /// </summary>
    public Vector3 torqueAfterCollision;
    public bool useTorqueRandom;

    /// <summary>Maximum spin of the prop after the hit, about each axis.</summary>
    public Vector3 torqueAfterCollisionMax;

    public bool playSound = true;

    /// <summary>Plays the sound even if another prop has played one just before.</summary>
    public bool playSoundForce;

    /// <summary>Minimum and maximum delay between the hit and the sound, in seconds.</summary>
    public Vector2 playSoundDelay;
    public List<ClipType> playSoundClips = [ClipType.szlabanCrack, ClipType.woodBreak1, ClipType.woodBreak2];
    public bool playAudioClip;
    public bool playAudioClipForce;
    public List<AudioClipPlayer> audioClips = [];

    public bool ignoreGroundCollisions;
    public bool ignoreCollisionsWithRigid;
    public bool ignoreCollisionsWithCar;

    /// <summary>Whether the prop can set other props in motion once it is moving itself.</summary>
    public bool addAffectOnKinematicRigidOnCollision;

    /// <summary>Probability that the moving prop can set other props in motion, in percent.</summary>
    public int addAffectOnKinematicProbability = 100;

    public bool removeAffectOnKinematicAfterCollision;

    /// <summary>
    /// Props that start to move together with this one. If <see cref="callRelatedRecursively"/> is true, the props related to them move
    /// too.
    /// </summary>
    public List<KinematicRigid> relatedKinematics = [];

    public bool callRelatedRecursively = true;

    /// <summary>Props that can't be set in motion until some time after this one has landed on something.</summary>
    public List<KinematicRigid> relatedKinematicsOnFirstHit = [];

    /// <summary>
    /// Time from the landing of this prop until the props in <see cref="relatedKinematicsOnFirstHit"/> can move, in seconds.
    /// </summary>
    public float delayForKinematicsOnFirstHit = 2;
    public List<SceneObject> relatedSceneObjects = [];
    public List<SceneObject> disableSceneObjects = [];
    public SceneEvent TriggerEnteredEvent = new();
    public bool useProbabilityEnableRigid;

    /// <summary>Probability that a hit sets the prop in motion, from 0 to 1.</summary>
    public float probabilityEnableRigid = 1;
}
