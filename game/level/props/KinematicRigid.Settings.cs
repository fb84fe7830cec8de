namespace Game;

public sealed partial class KinematicRigid
{
    /// <summary>Stays asleep until a run has started since the scene was loaded.</summary>
    public bool activeOnlyInGameplay = true;

    public bool unparent;
    public Transform? customParent;

    /// <summary>Vanishes instead of flying.</summary>
    public bool disableSceneobject;

    public float disableSceneobjectDelay;

    /// <summary>When it vanishes, it stays away in later attempts too.</summary>
    public bool useGameElementHelper;

    public bool showTriggerEnterParticles;
    public ParticleController.Type triggerEnterParticles;
    public bool setParticleColor;
    public Color particleColor;
    public bool disableAttachedRotationScripts;

    /// <summary>Uses the colliders of the active children too.</summary>
    public bool grabAllColliders;

    /// <summary>Solid also while it sleeps.</summary>
    public bool dontUseTrigger;

    /// <summary>From, to; both above 0 or there are none.</summary>
    public PointsRange pointsToAdd;

    // How it flies: the first of these that is on.
    public bool addForwardVelocity;
    public float forwardVelocityFactor = 15;

    public bool addCarVelocity = true;
    public float addCarVelocityMultiplier = 0.625f;

    public bool addCustomLocalVelocity;
    public Vector3 customLocalVelocity = new(0, 0, 555);
    public Vector3 customLocalAngularMinVelocity = new(4, -1, -3);
    public Vector3 customLocalAngularMaxVelocity = new(6, 1, 3);

    public bool addRagdollStartVelocity;
    public Vector2 addRagdollVelocityMultiplier = Vector2.One;
    public Vector3 addRagdollVelocityConst;
    public RandomListVector3 addRagdollVelocityRand = new();

    public bool addTorque;
    public Vector3 torqueAfterCollision;
    public bool useTorqueRandom;
    public Vector3 torqueAfterCollisionMax;

    public bool playSound = true;

    /// <summary>Also when another prop was heard just before.</summary>
    public bool playSoundForce;

    public Vector2 playSoundDelay;
    public List<ClipType> playSoundClips = [ClipType.szlabanCrack, ClipType.woodBreak1, ClipType.woodBreak2];
    public bool playAudioClip;
    public bool playAudioClipForce;
    public List<AudioClipPlayer> audioClips = [];

    public bool ignoreGroundCollisions;
    public bool ignoreCollisionsWithRigid;
    public bool ignoreCollisionsWithCar;

    /// <summary>Once awake, the prop wakes others.</summary>
    public bool addAffectOnKinematicRigidOnCollision;

    /// <summary>Percent.</summary>
    public int addAffectOnKinematicProbability = 100;

    public bool removeAffectOnKinematicAfterCollision;

    /// <summary>Props woken together with this one, and whether those wake theirs.</summary>
    public List<KinematicRigid> relatedKinematics = [];

    public bool callRelatedRecursively = true;

    /// <summary>Props that can be woken only some time after this one has fallen on something.</summary>
    public List<KinematicRigid> relatedKinematicsOnFirstHit = [];

    public float delayForKinematicsOnFirstHit = 2;
    public List<SceneObject> relatedSceneObjects = [];
    public List<SceneObject> disableSceneObjects = [];
    public SceneEvent TriggerEnteredEvent = new();
    public bool useProbabilityEnableRigid;
    public float probabilityEnableRigid = 1;
}
