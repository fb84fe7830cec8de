namespace Stage;

/// <summary>What one eye sees and where from.</summary>
internal struct View
{
    private static int _lastNumber;

    public int Number;
    public Frustum Frustum;
    public int Mask;
    public Vector3 Eye;
    public Vector3 Right;
    public Vector3 Up;
    public Vector3 Forward;
    public bool Orthographic;

    /// <summary>The picture shows the world as in a mirror.</summary>
    public bool Mirrored;

    public static View Of(in Matrix4x4 toClip, Transform eye, int mask) => new()
    {
        Number = ++_lastNumber,
        Frustum = new Frustum(toClip),
        Mask = mask,
        Eye = eye.Position,
        Right = eye.Right,
        Up = eye.Up,
        Forward = eye.Forward,
    };

    public static View OfLight(in Matrix4x4 toClip, int mask) => new()
    {
        Number = ++_lastNumber,
        Frustum = new Frustum(toClip),
        Mask = mask,
    };
}
