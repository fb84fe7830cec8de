namespace Stage;

/// <summary>Emits a number of particles together, a given number of seconds after the start of the particle system.</summary>
/// <param name="Cycles">Number of repetitions in each emission cycle. 0 repeats without end.</param>
public record struct ParticleBurst(float Time, int Count, int Cycles = 1, float Interval = 0.01f);
