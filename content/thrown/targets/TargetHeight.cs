namespace GameContent;

/// <summary>Tells cameras how high a target is, in metres.</summary>
internal sealed class TargetHeight : Component
{
    public float metres;

    /// <summary>
    /// True if the target is so high that the camera shows it above a character who has fallen short, once the run is over.
    /// </summary>
    public bool isGiant;

    /// <summary>The place on the target that will be hit. Null if any place can be hit.</summary>
    public Transform? heart;
}
