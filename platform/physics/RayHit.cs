namespace Stage;

public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider)
{
    /// <summary>Body of the collider. Null for level geometry.</summary>
    public Body? Body => Collider.Body;

    public SceneObject Object => Collider.Object;
}
