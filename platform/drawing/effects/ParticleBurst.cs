namespace Stage;

/// <summary>Emits a number of particles at once, at a time in seconds after the start.</summary>
/// <param name="Cycles">Number of repetitions in each emission cycle. 0 repeats without end.</param>
public record struct ParticleBurst(float Time, int Count, int Cycles = 1, float Interval = 0.01f);
