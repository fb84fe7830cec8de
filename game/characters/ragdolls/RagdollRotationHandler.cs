namespace Game;

/// <summary>Pulls all limbs into a star shape while the screen is held, and relaxes them on release.</summary>
public sealed class RagdollRotationHandler : Component
{
    private const float PullRate = 20;

    /// <summary>Mass of the character while his limbs are pulled into the star shape, in kilograms.</summary>
    public const float StiffMass = 50;

    private const float LooseMass = 15;

    public Body? pelvis;
    public List<RagdollPart> ragdollParts = [];
    public SceneObject? rollupCollider;
    public SceneObject? starCollider;

    private bool _isStiff;

    protected override void OnCreated()
    {
        rollupCollider.OrNone()?.SetActive(false);
        starCollider.OrNone()?.SetActive(false);
    }

    protected override void FrameStep()
    {
        // Make the character stiff while the finger is down, even if it was already down before he was thrown.
        if (PlayerInput.PointerHeld && !_isStiff)
            SetStiff(true);
        if (PlayerInput.PointerHeld)
            foreach (var part in ragdollParts)
                PullToStar(part);
        if (!PlayerInput.PointerUp)
            return;
        foreach (var part in ragdollParts)
            LetGo(part);
        SetStiff(false);
    }

    private bool IsPelvis(RagdollPart part) => part.rigid == pelvis;

    private void PullToStar(RagdollPart part)
    {
        if (IsPelvis(part) || part.tran == null)
            return;
        part.rigid.OrNone()?.Interpolation = Interpolation.None;
        const float share = Time.Step * PullRate;
        part.tran.LocalPosition = Maths.Lerp(part.tran.LocalPosition, part.transStar.localPosition, share);
        part.tran.LocalRotation = Maths.Lerp(part.tran.LocalRotation, part.transStar.localRotation, share);
        part.joint.OrNone()?.Projection = false;
        part.tran.Object.SetActive(false);
    }

    private void LetGo(RagdollPart part)
    {
        if (IsPelvis(part) || part.tran == null)
            return;
        part.rigid.OrNone()?.Kinematic = false;
        part.tran.Object.SetActive(true);
        // Give the limb the speed of the hips. With its old speed, the limb would pull the whole character along.
        if (part.rigid != null && pelvis != null)
        {
            part.rigid.Velocity = pelvis.Velocity;
            part.rigid.Spin = pelvis.Spin;
        }
        part.joint.OrNone()?.Projection = true;
    }

    private void SetStiff(bool stiff)
    {
        _isStiff = stiff;
        starCollider.OrNone()?.SetActive(stiff);
        if (!stiff)
            rollupCollider.OrNone()?.SetActive(false);
        if (pelvis == null)
            return;
        pelvis.Mass = stiff ? StiffMass : LooseMass;
        if (pelvis.Get<BoxCollider>() is { } box)
            box.Enabled = !stiff;
        if (stiff)
            pelvis.ResetCenterOfMass();
    }
}
