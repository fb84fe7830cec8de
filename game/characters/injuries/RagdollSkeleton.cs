namespace Game;

/// <summary>The bones of the character as an X-ray shows them.</summary>
public sealed class RagdollSkeleton : Component
{
    /// <summary>There was a slow motion in this run already; whoever starts one sets it.</summary>
    public static bool WasSlowMotion;

    /// <summary>Bones are shown at all.</summary>
    public static bool isSkeleton { get; set; }

    public static event Action<BoneTypes>? BoneInjuredEvent;

    private static void RaiseInjured(BoneTypes bone) => BoneInjuredEvent?.Invoke(bone);
}
