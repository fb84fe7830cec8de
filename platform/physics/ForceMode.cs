namespace Stage;

public enum ForceMode
{
    /// <summary>Newtons, during the next step.</summary>
    Force,

    /// <summary>Metres per square second, during the next step, whatever the mass.</summary>
    Acceleration,

    /// <summary>Newton seconds, at once.</summary>
    Impulse,

    /// <summary>Metres per second, at once, whatever the mass.</summary>
    VelocityChange,
}
