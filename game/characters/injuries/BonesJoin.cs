namespace Game;

/// <summary>Assigns a bone of the skeleton to all bodies of the ragdoll whose names contain one of the given words.</summary>
public sealed class BonesJoin
{
    public List<string> ragdollBoneNames = [];
    public string skeletonBoneName = "";
}
