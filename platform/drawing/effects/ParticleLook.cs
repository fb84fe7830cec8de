namespace Stage;

/// <summary>How the particles of a system look and move. Shared by the copies of a system.</summary>
public sealed record ParticleLook
{
    /// <summary>Seconds of game time.</summary>
    public ValueRange Life { get; init; } = 1;

    public ValueRange Speed { get; init; } = 1;

    public ValueRange Size { get; init; } = 0.2f;

    /// <summary>Factor over the particle's life.</summary>
    public Curve? SizeOverLife { get; init; }

    public ColorGradient? ColorOverLife { get; init; }

    /// <summary>Share of the earth's gravity; below 0 it rises.</summary>
    public float Gravity { get; init; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Degrees a second.</summary>
    public ValueRange Spin { get; init; }

    /// <summary>Begins turned at random.</summary>
    public bool Turned { get; init; } = true;

    public ParticleShape Shape { get; init; } = ParticleShape.Cone;

    /// <summary>Radius of cone and sphere, in metres.</summary>
    public float Radius { get; init; }

    /// <summary>Opening of the cone, in degrees from its axis.</summary>
    public float Angle { get; init; } = 20;

    /// <summary>Size of the box, from edge to edge.</summary>
    public Vector3 Box { get; init; }

    /// <summary>How far to each side of its middle the box stays empty.</summary>
    public float Gap { get; init; }

    /// <summary>Makes it longer along its way by that many seconds of flight.</summary>
    public float Stretch { get; init; }

    /// <summary>Metres by which that does at most.</summary>
    public float MostStretch { get; init; } = float.PositiveInfinity;

    /// <summary>Flat pieces that tumble, in place of quads that face the eye.</summary>
    public bool Tumbles { get; init; }

    /// <summary>Height over width.</summary>
    public float Aspect { get; init; } = 1;

    /// <summary>Metres before the eye in which nothing of it is seen. It grows to its whole size until twice that.</summary>
    public float Clear { get; init; }

    /// <summary>Metres that it is drawn farther from the eye than it is, at the same height: a thing in its midst hides it.</summary>
    public float Behind { get; init; }
}
