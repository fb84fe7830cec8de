namespace Game;

/// <summary>A prop that is attached to a bone of the character for a while.</summary>
public sealed class FollowObject
{
    public Transform? follower;

    /// <summary>Name of the bone to which the prop is attached.</summary>
    public string followedName = "";

    private Transform? followed;
    private Transform? followerDefParent;
    private Vector3 followerDefLocPos;
    private Vector3 followerDefLocRot;

    public bool isInited { get; private set; }

    public bool isFollowing { get; private set; }

    /// <summary>Looks for the bone below the given object. If there is no such bone, the prop stays where it is.</summary>
    public void Init(Transform parent)
    {
        if (follower == null || followedName.Length == 0)
            return;
        followed = parent.FindChildRecursively(followedName);
        if (followed == null)
        {
            follower = null;
            return;
        }
        if (isInited)
            return;
        followerDefLocPos = follower.LocalPosition;
        followerDefLocRot = follower.LocalEuler;
        followerDefParent = follower.Parent;
        isInited = true;
    }

    public void StartFollow()
    {
        if (!isInited || isFollowing)
            return;
        isFollowing = true;
        follower.OrNone()?.SetParent(followed);
    }

    public void StopFollow()
    {
        if (!isFollowing)
            return;
        isFollowing = false;
        if (follower == null)
            return;
        follower.SetParent(followerDefParent);
        follower.LocalPosition = followerDefLocPos;
        follower.LocalEuler = followerDefLocRot;
    }
}
