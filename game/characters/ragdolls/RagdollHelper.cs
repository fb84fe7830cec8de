namespace Game;

/// <summary>Copies the pose of an animated body to a ragdoll. Called by events of the scene.</summary>
public sealed class RagdollHelper : Component
{
    public Transform? animTransform;
    public Transform? rigidTransform;

    public void SetRigidRagdoll()
    {
        if (animTransform == null || rigidTransform == null)
            return;
        var limbs = new List<Transform>();
        var animated = new List<Transform>();
        CollectChildren(limbs, rigidTransform);
        CollectChildren(animated, animTransform);
        for (var i = 0; i < limbs.Count && i < animated.Count; i++)
            limbs[i].SetPose(animated[i].Position, animated[i].Rotation);
    }

    private static void CollectChildren(List<Transform> list, Transform parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            if (!child.Object.ActiveSelf || child.Name.Contains(RagdollController.EffectMark, StringComparison.Ordinal))
                continue;
            list.Add(child);
            CollectChildren(list, child);
        }
    }
}
