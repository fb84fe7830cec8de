namespace Game;

/// <summary>Stores a local pose so that it can be restored.</summary>
public sealed class TransContainer
{
    public Vector3 localPosition;
    public Quaternion localRotation = Quaternion.Identity;
}
