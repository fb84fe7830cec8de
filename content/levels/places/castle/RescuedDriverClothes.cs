namespace GameContent;

/// <summary>Gives the driver who hangs below the balloon the same clothes as the character that was thrown in this run.</summary>
internal sealed class RescuedDriverClothes : Component
{
    public SkinnedMeshRenderer skin = null!;
    public Transform[] bones = [];

    protected override void OnFirstFrame() => GameManager.Instance?.OnGameplayStart += Dress;

    protected override void OnDestroyed() => GameManager.Instance?.OnGameplayStart -= Dress;

    private void Dress()
    {
        if (
            RagdollController.Ins?.ragdollObject.OrNone() is not { } flier
            || flier.Below<SkinnedMeshRenderer>(inactive: true) is not { } seen
        )
            return;
        skin.Mesh = seen.Mesh;
        foreach (var worn in flier.AllBelow<FollowsLimb>(inactive: true))
            if (worn.Object.ActiveSelf)
                Copy(worn, skin.Transform.Parent).limb = Array.Find(bones, bone => bone.Name == worn.limb!.Name);
    }
}
