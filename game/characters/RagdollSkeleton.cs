namespace Game;

/// <summary>The bones of the character as an X-ray shows them.</summary>
public class RagdollSkeleton : Component
{
    /// <summary>There was a slow motion in this run already; whoever starts one sets it.</summary>
    public static bool WasSlowMotion;
}
