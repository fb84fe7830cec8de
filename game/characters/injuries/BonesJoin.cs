namespace Game;

/// <summary>Which bone of the skeleton belongs to which bodies of a ragdoll, by parts of their names.</summary>
public sealed class BonesJoin
{
    public List<string> ragdollBoneNames = [];
    public string skeletonBoneName = "";
}
