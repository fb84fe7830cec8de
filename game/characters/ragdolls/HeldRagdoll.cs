namespace Game;

/// <summary>
/// A figure that is held in place until something lets it fall as a ragdoll. Once it has fallen, it can't stand up again.
/// </summary>
public abstract class HeldRagdoll : Component
{
    public SceneObject? ragdollContainer;
    public SceneEvent OnRagdollActivated = new();

    public List<Body> ragdollRigids { get; } = [];

    public List<Collider> ragdollColliders { get; } = [];

    public bool ragdollActivated { get; private set; }

    /// <summary>Collects the ragdoll's bodies and colliders. A derived class that overrides this must call it first.</summary>
    protected override void OnCreated()
    {
        if (ragdollContainer == null)
            return;
        ragdollContainer.AllBelow(ragdollRigids, inactive: true);
        ragdollContainer.AllBelow(ragdollColliders, inactive: true);
    }

    protected void Hold() => SetFree(false);

    /// <summary>Lets the figure fall. Returns false if it has fallen before.</summary>
    protected bool Release()
    {
        if (ragdollActivated)
            return false;
        SetFree(true);
        return true;
    }

    private void SetFree(bool free)
    {
        foreach (var body in ragdollRigids)
            body.Kinematic = !free;
        foreach (var collider in ragdollColliders)
            collider.Enabled = free;
        ragdollActivated = free;
    }
}
