namespace Stage;

/// <summary>What one eye sees and where from.</summary>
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
    public Vector3 Eye;
    public Vector3 Right;
    public Vector3 Up;
    public Vector3 Forward;
    public bool Orthographic;

    /// <summary>The picture shows the world as in a mirror.</summary>
    public bool Mirrored;

    public Uncovered? Subject;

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
        Eye = camera.Transform.Position,
        Forward = way,
        Orthographic = true,
        _shadowed = new Frustum(camera.ToClip),
        _shadow = way * LongestShadow,
    };

    /// <summary>Where all rays come from: without perspective so far behind the eye that they have the same way.</summary>
    public readonly Vector3 Source => Orthographic ? Eye - Forward * Infinity : Eye;

    public readonly bool Sees(in Bounds box) =>
        Frustum.Sees(box) && (_shadow == Vector3.Zero || _shadowed.SeesShadow(box, _shadow));
}
