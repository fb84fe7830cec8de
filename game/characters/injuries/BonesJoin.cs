namespace Game;

/// <summary>Assigns a bone of the skeleton to every body part of the ragdoll whose name contains one of the given words.</summary>
public sealed class BonesJoin
{
    public List<string> ragdollBoneNames = [];
    public string skeletonBoneName = "";
}
