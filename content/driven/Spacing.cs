namespace GameContent;

/// <summary>Where things hang along a flight, in metres.</summary>
/// <param name="From">The first, from the ramp.</param>
/// <param name="End">None is nearer to the target.</param>
/// <param name="Pitch">From one to the next.</param>
/// <param name="Aside">To each side.</param>
internal readonly record struct Spacing(float From, float End, float Pitch, float Aside);
