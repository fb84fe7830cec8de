namespace Stage;

/// <summary>Lower and upper limit in degrees.</summary>
public record struct JointLimits(float Low, float High);
