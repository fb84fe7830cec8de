namespace Stage;

internal struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public float Age;
    public float Life;
    public float Size;

    /// <summary>Rotation in radians.</summary>
    public float Turn;
    public float Spin;

    /// <summary>The axis about which a particle such as a piece of confetti tumbles.</summary>
    public Vector3 Axis;
    public Color Color;
}
