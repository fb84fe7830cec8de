namespace GameContent;

/// <summary>Where things hang along a flight, in metres.</summary>
/// <param name="From">Distance from the ramp to the first thing.</param>
/// <param name="End">Smallest allowed distance from a thing to the target.</param>
/// <param name="Pitch">Distance from one thing to the next.</param>
/// <param name="Sideways">Distance of each thing from the middle of the course.</param>
internal readonly record struct Spacing(float From, float End, float Pitch, float Sideways);
