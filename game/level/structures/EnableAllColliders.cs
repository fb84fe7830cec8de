namespace Game;

/// <summary>Keeps the colliders of a vehicle that breaks apart.</summary>
public class EnableAllColliders : Component
{
    /// <summary>Whether one of them must keep colliding with its own vehicle.</summary>
    public static bool IsContainsCollider(params ReadOnlySpan<Collider> colliders) => false;
}
