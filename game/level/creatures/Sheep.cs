/*
 * Plays walking or random clips until a collider with AffectOnKinematicRigids touches the animal.
 * FrameStep chooses the clip by the body's speed. Trigger and contact callbacks both lead to
 * Touch, which disables the component, hands the body over to physics and raises OnTouched.
 */
namespace Game;

/// <summary>An animal that grazes or walks until the player's body reaches it.</summary>
public sealed class Sheep : Component
{
    public SceneEvent OnTouched = new();
    public bool useMoveAnim;
    public string moveAnimName = "";

    /// <summary>The walking animation's speed is the animal's own speed multiplied by this factor.</summary>
    public float moveAnimSpeedFactor = 100;
    public string[] animationsNames = [];

    private ClipPlayer? anim;
    private Body? rigid;
    private Collider? coll;

    protected override IEnumerator FirstFrameRoutine()
    {
        anim = Get<ClipPlayer>();
        rigid = Get<Body>();
        coll = Get<Collider>();
        if (!useMoveAnim)
            SetPhysical(false);
        // A random delay, so that a herd does not move in step.
        yield return Wait.Seconds(Chance.Range(0, 1.1f));
        // A touch during the delay has already disabled the component, and a clip started now
        // would play on a body that physics moves.
        if (Enabled)
            anim.OrNone()?.Play();
    }

    private void SetPhysical(bool physical)
    {
        rigid.OrNone()?.Kinematic = !physical;
        coll.OrNone()?.IsTrigger = !physical;
    }

    protected override void FrameStep()
    {
        if (anim == null)
            return;
        // Without useMoveAnim the speed counts as 0, so only the random clips are chosen.
        var speed = useMoveAnim && rigid != null ? rigid.Velocity.Length() : 0;
        if (speed > 0)
        {
            // A clip that is still playing is not interrupted, so walking begins after it ends.
            // The speed is set in every frame: 0.01 metres per second times the default factor 100
            // plays the clip at speed 1.
            if (!anim.IsPlaying)
                anim.Play(moveAnimName);
            if (anim[moveAnimName] is { } walk)
                walk.Speed = speed * moveAnimSpeedFactor;
        }
        else if (!anim.IsPlaying && animationsNames.Length > 0)
        {
            anim.Play(animationsNames[Chance.Range(0, animationsNames.Length)]);
        }
    }

    protected override void TriggerBegan(Collider other) => Touch(other);

    protected override void ContactBegan(Contact contact) => Touch(contact.OtherCollider);

    private void Touch(Collider other)
    {
        // Enabled also marks whether the animal is still untouched. It is cleared before the event
        // is raised, so further callbacks do not raise OnTouched again.
        if (!Enabled || other.Get<AffectOnKinematicRigids>() is null)
            return;
        Enabled = false;
        anim.OrNone()?.Stop();
        SetPhysical(true);
        OnTouched.Raise();
    }
}
