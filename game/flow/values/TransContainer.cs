namespace Game;

/// <summary>Stores an object's position and rotation relative to its parent, so that they can be restored.</summary>
public sealed class TransContainer
{
    public Vector3 localPosition;
    public Quaternion localRotation = Quaternion.Identity;
}
