/*
 * Releases the prop in 2D: PrepareFlat fixes the body and sets up its colliders, TriggerBegan2D
 * filters the contacts, and EnableRigid2D sets the prop in motion. PrepareFlat has to run first,
 * because EnableRigid2D does nothing while rigid2D is null. Points, sounds, loosening and the
 * Enabled flag are shared with the 3D path, so a prop released by one path is deaf to the other.
 */
namespace Game;

// How the prop behaves in editions that show the course from the side, in 2D. The car and its parts set the prop in motion.
public sealed partial class KinematicRigid
{
    private static readonly int groundLayer = Layers.Index("ground2D");

    private Body2D? rigid2D;
    private Collider2D? coll2D;
    private Collider2D[] coll2DTab = [];

    private void PrepareFlat()
    {
        rigid2D = Get<Body2D>();
        coll2D = Get<Collider2D>();
        coll2DTab = grabAllColliders ? [.. AllBelow<Collider2D>()] : coll2D != null ? [coll2D] : [];
        rigid2D.OrNone()?.Kinematic = true;
        foreach (var collider in coll2DTab)
        {
            collider.IsTrigger = !dontUseTrigger;
            if (HasPoints)
                collider.Object.Tag = HitTags.HitPointAdded;
        }
    }

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (IsDeaf)
            return;
        if (SideViewLayers.IsOfCar(other.Object))
        {
            EnableRigid2D(other.Transform.Position);
            return;
        }
        // Ground is left alone so that the released prop can land on it, unless
        // ignoreGroundCollisions is on. Other objects that aren't part of the car are excluded
        // from colliding with the prop.
        if (other.Object.Layer == groundLayer && !ignoreGroundCollisions)
            return;
        foreach (var collider in coll2DTab)
            PhysicsWorld2D.Ignore(collider, other);
    }

    public void EnableRigid2D(Vector3 position)
    {
        if (IsDeaf || rigid2D == null)
            return;
        ComeLoose();
        AddPoints(position);
        rigid2D.Kinematic = false;
        foreach (var collider in coll2DTab)
            collider.OrNone()?.IsTrigger = false;
        Throw(rigid2D);
        PlaySounds();
        TriggerEnteredEvent.Raise();
        // Disable this prop before setting related ones in motion. Otherwise two props that refer to each other would cause an
        // endless loop.
        Enabled = false;
        foreach (var prop in relatedKinematics)
            prop.OrNone()?.EnableRigid2D(position);
        relatedSceneObjects.SetActive(true);
        disableSceneObjects.SetActive(false);
    }

    /// <summary>
    /// The car's velocity takes precedence over the custom push and is on by default. The custom
    /// push uses only X and Y, so the default (0, 0, 555) gives no force, while the torque still
    /// lies between 4 and 6, the default X limits.
    /// </summary>
    private void Throw(Body2D body)
    {
        if (addCarVelocity)
        {
            body.Velocity = CarController.Velocity * Chance.Range(0.5f, 0.75f);
            body.AngularVelocity = CarController.AngularVelocity * Chance.Range(0.15f, 0.3f);
        }
        else if (addCustomLocalVelocity)
        {
            var force = new Vector2(customLocalVelocity.X, customLocalVelocity.Y) * Chance.Range(0.875f, 1.125f);
            body.AddForce(force, relative: true);
            body.AddTorque(Maths.Lerp(customLocalAngularMinVelocity.X, customLocalAngularMaxVelocity.X, Chance.Value));
        }
    }
}
