namespace Stage;

/// <summary>Where particles start and in which direction they move.</summary>
public enum ParticleShape
{
    /// <summary>From the middle, forward.</summary>
    Point,

    /// <summary>Forward, spread by the angle, from a disc of the radius.</summary>
    Cone,

    /// <summary>Outward from inside a ball of the radius.</summary>
    Sphere,

    /// <summary>Forward from inside a box.</summary>
    Box,
}
