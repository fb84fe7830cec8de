namespace Game;

/// <summary>Marks an object that shows the air boost.</summary>
public sealed class BoostController : Component;
