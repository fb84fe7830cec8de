namespace Stage;

/// <summary>Spring in N/m, damper in Ns/m, and where the loaded wheel stands: 0 hanging down, 1 pushed in.</summary>
public record struct WheelSpring(float Spring, float Damper, float TargetPosition);
