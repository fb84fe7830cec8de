namespace Stage;

/// <summary>A point at which two 2D colliders touch. The normal points toward the collider that is notified of the contact.</summary>
public readonly record struct ContactPoint2D(Vector2 Position, Vector2 Normal);
