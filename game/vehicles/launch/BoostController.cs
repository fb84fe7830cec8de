namespace Game;

/// <summary>Marks what belongs to a vehicle's boost. It does nothing by itself.</summary>
public sealed class BoostController : Component;
