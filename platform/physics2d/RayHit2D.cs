namespace Stage;

public readonly record struct RayHit2D(Vector2 Point, Vector2 Normal, float Distance, Collider2D Collider)
{
    /// <summary>Body of the collider that the ray hit. Null for level geometry.</summary>
    public Body2D? Body => Collider.Body;

    public SceneObject Object => Collider.Object;
}
