namespace Stage;

/// <summary>A point at which two colliders touch. The normal points toward the collider that is notified.</summary>
public readonly record struct ContactPoint(Vector3 Position, Vector3 Normal);
