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

    /// <summary>Starts with a random rotation.</summary>
    public bool Turned { get; init; } = true;

    public ParticleShape Shape { get; init; } = ParticleShape.Cone;

    /// <summary>Radius of cone and sphere, in metres.</summary>
    public float Radius { get; init; }

    /// <summary>Opening of the cone, in degrees from its axis.</summary>
    public float Angle { get; init; } = 20;

    /// <summary>Size of the box, from edge to edge.</summary>
    public Vector3 Box { get; init; }

    /// <summary>Distance from the centre of the box, to each side, in which no particles start.</summary>
    public float Gap { get; init; }

    /// <summary>Stretches particles along their course by the distance that they fly in this many seconds.</summary>
    public float Stretch { get; init; }

    /// <summary>Maximum length that stretching adds, in metres.</summary>
    public float MaxStretch { get; init; } = float.PositiveInfinity;

    /// <summary>Whether the particles are flat pieces that tumble. Otherwise they are quads that face the camera.</summary>
    public bool Tumbles { get; init; }

    /// <summary>Height divided by width.</summary>
    public float Aspect { get; init; } = 1;

    /// <summary>
    /// Particles closer to the camera than this are not drawn, in metres. They grow to their full size up to twice that distance.
    /// </summary>
    public float Clear { get; init; }

    /// <summary>
    /// Draws particles this much farther from the camera than they are, in metres, but at the same height. An object in their midst hides
    /// them then.
    /// </summary>
    public float Behind { get; init; }
}
