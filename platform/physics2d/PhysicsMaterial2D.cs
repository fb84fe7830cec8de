namespace Stage;

/// <summary>
/// Surface of a 2D collider; changes act at once. A pair takes the geometric mean of the frictions and the larger bounciness.
/// </summary>
public sealed class PhysicsMaterial2D : DataAsset
{
    public float Friction = 0.4f;
    public float Bounciness;
}
