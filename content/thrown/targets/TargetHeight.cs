namespace GameContent;

/// <summary>Tells cameras how high a target is, in metres.</summary>
internal sealed class TargetHeight : Component
{
    public float metres;

    /// <summary>
    /// True for a very high target. After a lost run, the camera shows it above the character until the dial of the result screen appears.
    /// </summary>
    public bool isGiant;

    /// <summary>The place on the target that will be hit. Null if any place can be hit.</summary>
    public Transform? heart;
}
