namespace Stage;

/// <summary>What one eye sees and where from.</summary>
internal struct View
{
    private const float LongestShadow = 260;

    private static int _lastNumber;

    private Frustum _shadowed;
    private Vector3 _shadow;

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

    /// <summary>What throws shadows that the camera may see.</summary>
    public static View OfLight(in Matrix4x4 toClip, Camera camera, Vector3 way) => new()
    {
        Number = ++_lastNumber,
        Frustum = new Frustum(toClip),
        Mask = camera.CullingMask,
        _shadowed = new Frustum(camera.ToClip),
        _shadow = way * LongestShadow,
    };

    public readonly bool Sees(in Bounds box) =>
        Frustum.Sees(box) && (_shadow == Vector3.Zero || _shadowed.SeesShadow(box, _shadow));
}
