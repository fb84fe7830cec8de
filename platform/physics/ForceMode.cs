namespace Stage;

public enum ForceMode
{
    /// <summary>A force in newtons that acts during the next step.</summary>
    Force,

    /// <summary>An acceleration in m/s² during the next step, regardless of mass.</summary>
    Acceleration,

    /// <summary>An impulse in newton seconds that acts immediately.</summary>
    Impulse,

    /// <summary>An immediate change of velocity in metres per second, regardless of mass.</summary>
    VelocityChange,
}
