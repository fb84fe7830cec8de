namespace Game;

/// <summary>Marks an obstacle that stops a traffic car when the car hits it.</summary>
public sealed class TrafficCollisionTrigger : Component;
