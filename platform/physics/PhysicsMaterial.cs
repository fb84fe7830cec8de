namespace Stage;

/// <summary>
/// Friction and bounciness of a collider's surface. When two colliders touch, the smaller friction and the larger bounciness are used.
/// </summary>
public sealed class PhysicsMaterial : DataAsset
{
    public float Friction = 0.6f;
    public float Bounciness;
}
