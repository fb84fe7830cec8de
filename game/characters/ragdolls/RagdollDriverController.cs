namespace Game;

/// <summary>A driver who sits still until an event of the scene lets him fall.</summary>
public sealed class RagdollDriverController : HeldRagdoll
{
    protected override void OnCreated()
    {
        base.OnCreated();
        DisableRagdol();
    }

    public void DisableRagdol() => Hold();

    public void EnableRagdol()
    {
        if (Release())
            OnRagdollActivated.Raise();
    }

    public void CallTrigger() => EnableRagdol();
}
