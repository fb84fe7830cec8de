/*
 * Waits for the static jump event, then schedules DetachDelay, which cuts the trailer loose by
 * removing its parent and its joint. Colliders are gathered in the first frame, so the detach step
 * has them ready to hand to the damage controller.
 */
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>Detaches the trailer from the player's vehicle shortly after take-off.</summary>
public sealed class DetachTrailer : Component
{
    private static readonly EditionSet PartsByChance = Quenvoss;

    public CarDamageController? damageController;
    public bool unparentNonKinematicRigidsOnDetach;

    private List<Collider> colliders = [];
    private Body? rigid;

    protected override void OnCreated()
    {
        JumpTrigger.OnJumpEvent += Jumped;
        rigid = Get<Body>();
        rigid.OrNone()?.Interpolation = Interpolation.None;
    }

    protected override void OnFirstFrame() => colliders = AllBelow<Collider>();

    /// <summary>
    /// The event is static, so without this it would keep calling the component after its
    /// destruction.
    /// </summary>
    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= Jumped;

    /// <summary>
    /// The delay is random between 1.5 and 2.5 if PartsByChance.HasCurrent is true, and exactly 1
    /// otherwise.
    /// </summary>
    private void Jumped() => CallLater(DetachDelay, PartsByChance.HasCurrent ? Chance.Range(1.5f, 2.5f) : 1);

    public void DetachDelay()
    {
        Transform.SetParent(null);
        rigid.OrNone()?.Interpolation = Interpolation.Interpolate;
        Destroy(Get<CharacterJoint>());
        if (damageController != null)
            foreach (var part in colliders)
                if (part != null)
                    damageController.EnableCollisionForPart(part);
        if (!unparentNonKinematicRigidsOnDetach)
            return;
        foreach (var body in AllBelow<Body>())
            if (!body.Kinematic)
                body.Transform.SetParent(null);
    }
}
