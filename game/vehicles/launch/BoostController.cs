namespace Game;

/// <summary>Marks what shows the air boost.</summary>
public sealed class BoostController : Component;
