namespace Stage;

/// <summary>Turns the connected body: degrees per second against the own body, and the largest torque for it in newton metres.</summary>
public readonly record struct JointMotor2D(float Speed, float MaxTorque);
