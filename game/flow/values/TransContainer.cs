namespace Game;

/// <summary>A local pose to come back to.</summary>
public sealed class TransContainer
{
    public Vector3 localPosition;
    public Quaternion localRotation = Quaternion.Identity;
}
