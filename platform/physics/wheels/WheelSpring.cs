namespace Stage;

/// <summary>Spring in N/m, damper in Ns/m, and position of the loaded wheel: 0 fully extended, 1 fully compressed.</summary>
public record struct WheelSpring(float Spring, float Damper, float TargetPosition);
