namespace Stage;

/// <summary>The point at which a wheel touches the ground, and how much it slips.</summary>
public readonly record struct WheelHit(Vector3 Point, Vector3 Normal, float ForwardSlip, float SidewaysSlip, Collider Collider);
