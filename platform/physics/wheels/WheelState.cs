namespace Stage;

/// <summary>State of a wheel at the end of the last physics step.</summary>
internal struct WheelState
{
    /// <summary>The ground below the wheel. Null while the wheel is in the air.</summary>
    public Collider? Ground;

    public Vector3 Point;
    public Vector3 Normal;
    public float ForwardSlip;
    public float SidewaysSlip;

    /// <summary>Compression of the suspension spring in metres.</summary>
    public float Compression;

    public float Spin;
    public float Angle;
}
