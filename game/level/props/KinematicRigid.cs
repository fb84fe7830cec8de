using static Game.EditionSet;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// A prop that stands still until the vehicle or another body touches it. Until then, its colliders are triggers. Afterwards, it is an
/// ordinary physics body until the level is loaded again.
/// </summary>
public sealed partial class KinematicRigid : Component
{
    private const float DormantDelay = 0.01f;

    private static readonly EditionSet ShortSoundGap = Balls;
    private static readonly EditionSet ShortestSoundGap = new(Divers, Gorvatch);

    /// <summary>Minimum time between the sounds of two props, in seconds.</summary>
    private static float nextSoundTimeDelta = 0.66f;

    private static double nextSoundTime;

    private readonly List<Collider> ignoredColliders = [];
    private Body? rigid;
    private Collider? coll;
    private Collider[] collTab = [];
    private AffectOnKinematicRigids? aokr;
    private JumpTrigger? jumpTrigger;
    private bool pointsAdded;
    private bool canEnableRelatedKinematicsOnFirstHit;

    private bool HasPoints => pointsToAdd is { X: > 0, Y: > 0 };

    private bool IsLoose => rigid != null && !rigid.Kinematic || rigid2D != null && !rigid2D.Kinematic;

    private bool IsDeaf => !Enabled || activeOnlyInGameplay && !GameManager.wasInGameplay;

    protected override void OnCreated()
    {
        nextSoundTime = 0;
        foreach (var player in audioClips)
            player.OrNone()?.playOnStart = false;
        jumpTrigger = Get<JumpTrigger>();
    }

    protected override void OnFirstFrame()
    {
        rigid = Get<Body>();
        coll = Get<Collider>() ?? (Transform.ChildCount > 0 ? Transform.Child(0).Get<Collider>() : null);
        collTab = grabAllColliders ? [.. AllBelow<Collider>()] : coll != null ? [coll] : [];
        rigid.OrNone()?.Kinematic = true;
        PrepareFlat();
        if (HasPoints && collTab.Length + coll2DTab.Length > 0)
            Object.Tag = HitTags.HitPointAdded;
        foreach (var collider in collTab)
        {
            if (collider is MeshCollider mesh)
                mesh.Convex = true;
            collider.IsTrigger = !dontUseTrigger;
            if (HasPoints)
                collider.Object.Tag = HitTags.HitPointAdded;
        }
        canEnableRelatedKinematicsOnFirstHit = relatedKinematicsOnFirstHit.Count > 0;
        if (canEnableRelatedKinematicsOnFirstHit)
            CallLater(LetRelatedSleep, DormantDelay);
        if (canEnableRelatedKinematicsOnFirstHit || removeAffectOnKinematicAfterCollision)
            Object.Add<PropContacts>().prop = this;
        Enabled = rigid != null && collTab.Length > 0 || rigid2D != null && coll2DTab.Length > 0;
        if (ShortSoundGap.HasCurrent)
            nextSoundTimeDelta = 0.3f;
        else if (ShortestSoundGap.HasCurrent)
            nextSoundTimeDelta = 0.15f;
    }

    /// <summary>Keeps the related props fixed until this prop has landed on something.</summary>
    private void LetRelatedSleep() => SetRelatedOnFirstHit(false);

    private void WakeRelatedOnFirstHit() => SetRelatedOnFirstHit(true);

    private void SetRelatedOnFirstHit(bool on)
    {
        foreach (var prop in relatedKinematicsOnFirstHit)
            prop.OrNone()?.Enabled = on;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (IsDeaf)
            return;
        if (other.Object.Layer != RearWheelDrive.CarLayerValue && !AffectOnKinematicRigids.IsOn(other))
        {
            PassThrough(other);
            return;
        }
        if (showTriggerEnterParticles && ParticleController.Instance is { } particles)
        {
            if (setParticleColor)
                particles.ShowParticle(Transform.Position, triggerEnterParticles, particleColor);
            else
                particles.ShowParticle(Transform.Position, triggerEnterParticles);
        }
        EnableRigid(other.Transform.Position, true);
    }

    /// <summary>
    /// Remembers an object that the prop touches while it stands still, such as the ground. The prop won't collide with it when it
    /// starts to move.
    /// </summary>
    private void PassThrough(Collider other)
    {
        if (!ignoreGroundCollisions && !ignoreCollisionsWithRigid || ignoredColliders.Contains(other))
            return;
        ignoredColliders.Add(other);
        if (ignoreCollisionsWithRigid && other.Body is null)
            return;
        foreach (var collider in collTab)
            PhysicsWorld.Ignore(collider, other);
    }

    /// <summary>Called when the prop has hit something solid.</summary>
    internal void Collided()
    {
        if (removeAffectOnKinematicAfterCollision)
        {
            removeAffectOnKinematicAfterCollision = false;
            Destroy(aokr);
        }
        if (!canEnableRelatedKinematicsOnFirstHit || !IsLoose)
            return;
        canEnableRelatedKinematicsOnFirstHit = false;
        CallLater(WakeRelatedOnFirstHit, delayForKinematicsOnFirstHit);
    }

    /// <summary>
    /// Gives the player the points for this prop, only once. They are displayed on the prop's surface, as close as possible to the given
    /// position.
    /// </summary>
    public void AddPoints(Vector3 position)
    {
        if (pointsAdded || !HasPoints)
            return;
        pointsAdded = true;
        var point = collTab.Length > 0 ? collTab[0].NearestPoint(position)
            : coll2DTab.Length > 0 ? new Vector3(coll2DTab[0].NearestPoint(new Vector2(position.X, position.Y)), 0)
            : position;
        PointsManager.Instance?.ShowHitNotification(point, pointsToAdd.Random(), true, Object);
    }

    public void DisableSceneobject()
    {
        Object.SetActive(false);
        if (useGameElementHelper)
            Get<GameElementHelper>()?.SceneObjectCollide();
    }

    /// <summary>Switches off all colliders. Called by events that are set up in the scene.</summary>
    public void DisableAllColliders()
    {
        coll.OrNone()?.Enabled = false;
        foreach (var collider in collTab)
            collider.OrNone()?.Enabled = false;
        coll2D.OrNone()?.Enabled = false;
        foreach (var collider in coll2DTab)
            collider.OrNone()?.Enabled = false;
    }
}
