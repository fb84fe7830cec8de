namespace Stage;

/// <summary>Degrees.</summary>
public record struct JointLimits(float Low, float High);
