namespace Game;

/// <summary>Marks a volume that is meant as a hit. It does nothing by itself.</summary>
public sealed class ForceHitOnVehicle : Component;
