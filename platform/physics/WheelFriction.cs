namespace Stage;

/// <summary>Grip of a wheel by its slip: up to the extremum value, then smoothly down to the asymptote value.</summary>
public record struct WheelFriction(float ExtremumSlip, float ExtremumValue, float AsymptoteSlip, float AsymptoteValue);
