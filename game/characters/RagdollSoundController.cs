namespace Game;

/// <summary>The sounds of a ragdoll's bone.</summary>
public class RagdollSoundController : Component
{
    /// <summary>The character whose bone this is.</summary>
    public RagdollController? MyRagdollController => Above<RagdollController>();
}
