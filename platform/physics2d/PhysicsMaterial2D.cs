namespace Stage;

/// <summary>
/// Surface of a 2D collider; changes act at once. When two surfaces touch, the geometric mean of their frictions and the larger bounciness
/// apply.
/// </summary>
public sealed class PhysicsMaterial2D : DataAsset
{
    public float Friction = 0.4f;
    public float Bounciness;
}
