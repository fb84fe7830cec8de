namespace Stage;

/// <summary>Where particles start and in which direction they move.</summary>
public enum ParticleShape
{
    /// <summary>Particles start at the centre and move forward.</summary>
    Point,

    /// <summary>Particles start on a disc and move forward, spread by the angle.</summary>
    Cone,

    /// <summary>Particles start inside a sphere and move outward.</summary>
    Sphere,

    /// <summary>Particles start inside a box and move forward.</summary>
    Box,
}
