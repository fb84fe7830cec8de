namespace GameContent;

/// <summary>Where things hang along a flight, in metres.</summary>
/// <param name="From">Distance of the first one from the ramp.</param>
/// <param name="End">The least distance from the target.</param>
/// <param name="Pitch">Distance from one to the next.</param>
/// <param name="Sideways">Distance to the side of the course.</param>
internal readonly record struct Spacing(float From, float End, float Pitch, float Sideways);
