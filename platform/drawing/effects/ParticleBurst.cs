namespace Stage;

/// <summary>That many particles at once, some seconds after the start.</summary>
/// <param name="Cycles">How often it comes in a round; 0: for ever.</param>
public record struct ParticleBurst(float Time, int Count, int Cycles = 1, float Interval = 0.01f);
