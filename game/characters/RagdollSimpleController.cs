namespace Game;

/// <summary>A passenger or bystander that falls as a ragdoll.</summary>
public class RagdollSimpleController : Component
{
    public Body? mainRigid;
}
