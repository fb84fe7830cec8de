namespace Game;

/// <summary>Marks an object of the boost display.</summary>
public sealed class BoostController : Component;
