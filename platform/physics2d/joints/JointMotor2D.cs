namespace Stage;

/// <summary>A motor that turns the connected body. The relative speed is in degrees per second, the torque in newton metres.</summary>
public readonly record struct JointMotor2D(float Speed, float MaxTorque);
