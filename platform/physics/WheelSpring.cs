namespace Stage;

/// <summary>Spring in N/m, damper in Ns/m, and where the wheel wants to stand: 0 at the top of its way, 1 at the end.</summary>
public record struct WheelSpring(float Spring, float Damper, float TargetPosition);
