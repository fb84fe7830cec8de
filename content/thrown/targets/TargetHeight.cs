namespace GameContent;

/// <summary>Tells cameras how high a target is, in metres.</summary>
internal sealed class TargetHeight : Component
{
    public float metres;

    /// <summary>
    /// True for a very high target. If the character falls short of it, the camera first shows it above him when the run is over.
    /// </summary>
    public bool isGiant;

    /// <summary>The place on the target that will be hit. Null if any place can be hit.</summary>
    public Transform? heart;
}
