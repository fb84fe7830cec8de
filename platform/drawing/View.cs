namespace Stage;

/// <summary>The position and viewing volume of a camera or of the sun, used to find out what it sees.</summary>
internal struct View
{
    private const float LongestShadow = 260;

    private const float Infinity = 1e5f;

    private static int _lastNumber;

    private Frustum _shadowed;
    private Vector3 _shadow;

    public int Number;
    public Frustum Frustum;
    public int Mask;
    public Vector3 CameraPosition;
    public Vector3 Right;
    public Vector3 Up;
    public Vector3 Forward;
    public bool Orthographic;

    public bool Mirrored;

    public Uncovered? Subject;

    public static View Of(in Matrix4x4 toClip, Transform camera, int mask) => new()
    {
        Number = ++_lastNumber,
        Frustum = new Frustum(toClip),
        Mask = mask,
        CameraPosition = camera.Position,
        Right = camera.Right,
        Up = camera.Up,
        Forward = camera.Forward,
    };

    /// <summary>The scene as seen from the sun, limited to things whose shadows the camera may see.</summary>
    public static View OfLight(in Matrix4x4 toClip, Camera camera, Vector3 direction) => new()
    {
        Number = ++_lastNumber,
        Frustum = new Frustum(toClip),
        Mask = camera.CullingMask,
        CameraPosition = camera.Transform.Position,
        Forward = direction,
        Orthographic = true,
        _shadowed = new Frustum(camera.ToClip),
        _shadow = direction * LongestShadow,
    };

    /// <summary>
    /// The point from which the scene is seen. For a camera without perspective, this point is so far behind the camera that all lines of
    /// sight are parallel.
    /// </summary>
    public readonly Vector3 Source => Orthographic ? CameraPosition - Forward * Infinity : CameraPosition;

    public readonly bool Sees(in Bounds box) =>
        Frustum.Sees(box) && (_shadow == Vector3.Zero || _shadowed.SeesShadow(box, _shadow));
}
