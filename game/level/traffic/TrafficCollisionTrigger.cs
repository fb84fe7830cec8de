namespace Game;

/// <summary>Marks what ends the drive of a traffic car that hits it.</summary>
public sealed class TrafficCollisionTrigger : Component;
