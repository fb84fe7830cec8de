namespace Game;

/// <summary>A volume that counts the run as won while the vehicle or the character is in it.</summary>
public sealed partial class FinishTrigger : Component
{
    /// <summary>Position of the finish. If none is set, the position of this volume is used.</summary>
    public Transform? overrideEndPosition;

    /// <summary>The run still counts as won after the vehicle or character has left the volume.</summary>
    public bool ignoreExitTrigger;

    /// <summary>
    /// Whether the finish stops the vehicle or character that enters it. After that, the finish doesn't react to anything.
    /// </summary>
    public bool disableCarRigidOnTrigger;

    public Transform? endPosTrans;
    public Vector3 particlesPosOffset;
    public SceneEvent OnFinishEnterEvent = new();
    public SceneEvent OnFinishExitEvent = new();

    private bool done;

    /// <summary>Whether any finish volume currently counts the run as won.</summary>
    public static bool IsDone { get; private set; }

    /// <summary>Position of the finish that was created last.</summary>
    public static Transform? Trans { get; private set; }

    public static Transform? OverrideTrans { get; private set; }

    public static Vector3 FinishWorldPos => (OverrideTrans.OrNone() ?? Trans.OrNone())?.Position ?? Vector3.Zero;

    protected override void OnCreated()
    {
        Trans = Transform;
        OverrideTrans = overrideEndPosition;
        IsDone = false;
        if (endPosTrans == null)
            endPosTrans = Transform;
        OnFinishExitEvent.Raise();
    }

    protected override void OnDestroyed()
    {
        // Don't clear the position if the next level's finish volume has already replaced it.
        if (!ReferenceEquals(Trans, Transform))
            return;
        IsDone = false;
        Trans = OverrideTrans = null;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || done)
            return;
        if (other.Above<RearWheelDrive>() is { } vehicle)
            SetDone(disableCarRigidOnTrigger ? vehicle.rigid : null);
        else if (other.Above<RagdollController>() is { } character)
            SetDone(disableCarRigidOnTrigger ? character.ragdollMainRigid : null);
    }

    public void SetDone(Body? rigidbody)
    {
        done = IsDone = true;
        ParticleController.Instance?.EnableEmission(Transform.Position + particlesPosOffset, ParticleController.Type.finishParticle);
        ResultScreenManager.Instance?.SetResultPageParticles(true);
        if (disableCarRigidOnTrigger)
        {
            rigidbody.OrNone()?.Kinematic = true;
            Enabled = false;
        }
        OnFinishEnterEvent.Raise();
    }

    protected override void TriggerEnded(Collider other)
    {
        if (!Enabled || ignoreExitTrigger || !done || other.Above<RearWheelDrive>() is null && other.Above<RagdollController>() is null)
            return;
        done = IsDone = false;
        ParticleController.Instance?.DisableEmission(ParticleController.Type.finishParticle);
        ResultScreenManager.Instance?.SetResultPageParticles(false);
        OnFinishExitEvent.Raise();
    }
}
