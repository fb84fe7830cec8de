namespace Stage;

/// <summary>How the particles of a system look and move. Shared by the copies of a system.</summary>
public sealed record ParticleLook
{
    /// <summary>Lifetime in seconds of game time.</summary>
    public ValueRange Life { get; init; } = 1;

    public ValueRange Speed { get; init; } = 1;

    public ValueRange Size { get; init; } = 0.2f;

    /// <summary>Size factor over the particle's lifetime.</summary>
    public Curve? SizeOverLife { get; init; }

    public ColorGradient? ColorOverLife { get; init; }

    /// <summary>Fraction of the earth's gravity. Negative values let the particle rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Fraction of the speed that is lost per second.</summary>
    public float Drag { get; init; }

    /// <summary>Rotation in degrees per second.</summary>
    public ValueRange Spin { get; init; }

    /// <summary>Whether each particle starts with a random rotation.</summary>
    public bool Turned { get; init; } = true;

    public ParticleShape Shape { get; init; } = ParticleShape.Cone;

    /// <summary>Radius of the disc or sphere in which particles start, in metres.</summary>
    public float Radius { get; init; }

    /// <summary>Angle between the axis of the cone and its side, in degrees.</summary>
    public float Angle { get; init; } = 20;

    /// <summary>Size of the box in which particles start, in metres.</summary>
    public Vector3 Box { get; init; }

    /// <summary>Particles start at least this far to the left or right of the middle of the box, in metres.</summary>
    public float Gap { get; init; }

    /// <summary>Stretches particles in their direction of flight, by the distance that they fly in this many seconds.</summary>
    public float Stretch { get; init; }

    /// <summary>Maximum length that stretching adds, in metres.</summary>
    public float MaxStretch { get; init; } = float.PositiveInfinity;

    /// <summary>Whether the particles are flat pieces that tumble. Otherwise they are quads that face the camera.</summary>
    public bool Tumbles { get; init; }

    /// <summary>Height of a particle divided by its width.</summary>
    public float Aspect { get; init; } = 1;

    /// <summary>
    /// Particles closer to the camera than this many metres are not drawn. Particles between this distance and twice as far away are drawn
    /// smaller.
    /// </summary>
    public float Clear { get; init; }

    /// <summary>
    /// Draws particles this many metres farther from the camera than they are, so that they don't cover an object in their midst.
    /// </summary>
    public float Behind { get; init; }
}
