namespace Game;

/// <summary>The sounds of a ragdoll's bone.</summary>
public class RagdollSoundController : Component;
