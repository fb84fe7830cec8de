namespace Stage;

/// <summary>Emits a number of particles together, a given number of seconds after the start of the particle system.</summary>
/// <param name="Cycles">How many times the particles are emitted, <c>Interval</c> seconds apart. 0 means without limit.</param>
public record struct ParticleBurst(float Time, int Count, int Cycles = 1, float Interval = 0.01f);
