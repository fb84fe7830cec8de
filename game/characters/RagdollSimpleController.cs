namespace Game;

/// <summary>A passenger or bystander that falls as a ragdoll.</summary>
public class RagdollSimpleController : Component
{
    public Body? mainRigid;

    /// <summary>Its hit on the target counts.</summary>
    public bool canTriggerWin;

    public void PrepareForShredd(Vector3 position, Quaternion rotation, bool endsRun)
    {
    }
}
