namespace GameContent;

/// <summary>A game of jumps with a place of its own, and a vehicle that belongs there.</summary>
internal sealed record DrivenGame(Course Place, OwnVehicle Vehicle);
