namespace Game;

/// <summary>Marks an obstacle that stops a traffic car when hit.</summary>
public sealed class TrafficCollisionTrigger : Component;
