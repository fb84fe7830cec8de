namespace Stage;

/// <summary>Surface of a collider. A pair takes the smaller friction and the larger bounciness.</summary>
public sealed class PhysicsMaterial : DataAsset
{
    public float Friction = 0.6f;
    public float Bounciness;
}
