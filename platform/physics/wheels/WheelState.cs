namespace Stage;

/// <summary>A wheel at the end of the last step.</summary>
internal struct WheelState
{
    /// <summary>The ground below the wheel. Null while the wheel is in the air.</summary>
    public Collider? Ground;

    public Vector3 Point;
    public Vector3 Normal;
    public float ForwardSlip;
    public float SidewaysSlip;

    /// <summary>Compression of the spring.</summary>
    public float Compression;

    public float Spin;
    public float Angle;
}
