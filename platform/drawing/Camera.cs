namespace Stage;

/// <summary>Draws the scene to the screen or into a render texture.</summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    internal const float ScreenAspect = ScreenWidth / ScreenHeight;

    /// <summary>Width of the screen in the game's units. It doesn't depend on the window's size.</summary>
    public const float ScreenWidth = 1080;

    /// <summary>Height of the screen in the game's units. It doesn't depend on the window's size.</summary>
    private const float ScreenHeight = 1920;

    private static readonly List<Camera> Switched = [];

    private RenderTexture? _target;

    /// <summary>All cameras that are on, in order of creation.</summary>
    public static IReadOnlyList<Camera> All => Switched;

    /// <summary>The first enabled camera with the tag <see cref="MainTag"/>. There may be none.</summary>
    public static Camera? Main
    {
        get
        {
            for (var i = 0; i < Switched.Count; i++)
                if (Switched[i].Object.Tag == MainTag)
                    return Switched[i];
            return null;
        }
    }

    /// <summary>Vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Magnifies the image. 2 shows everything twice as large as the field of view alone would.</summary>
    public float Zoom { get; set; } = 1;

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    public bool Orthographic { get; set; }

    /// <summary>Half the height of what an orthographic camera sees, in units.</summary>
    public float HalfHeight { get; set; } = 5;

    /// <summary>Cameras with a higher order draw on top.</summary>
    public float Order { get; set; }

    public CameraClear Clear { get; set; } = CameraClear.Sky;

    public Color ClearColor { get; set; } = new(0.19f, 0.3f, 0.47f, 0);

    /// <summary>The visible layers, one bit for each.</summary>
    public int CullingMask { get; set; } = Layers.All;

    /// <summary>Particles that would cover this object are not drawn.</summary>
    public Uncovered? Subject { get; set; }

    /// <summary>
    /// The texture that the camera draws into, or null for the screen. When the texture is destroyed, the camera draws nothing until
    /// this is set again.
    /// </summary>
    public RenderTexture? Target
    {
        get => _target.OrNone();
        set => _target = value;
    }

    internal bool LostTarget => _target is not null && _target == null;

    /// <summary>An additional transformation, applied before the projection. A scale of (-1, 1, 1) mirrors the image.</summary>
    public Matrix4x4 ProjectionFactor { get; set; } = Matrix4x4.Identity;

    public float Aspect => Target is { } target ? (float)target.Width / target.Height : ScreenAspect;

    /// <summary>Draws into the target texture immediately, even if the camera is switched off.</summary>
    public void Render()
    {
        if (Target is not { } target)
            return;
        target.ClearedTo = ClearColor;
        SceneRenderer.Draw(this);
    }

    /// <summary>The view matrix. Ignores the object's scale.</summary>
    internal Matrix4x4 View
    {
        get
        {
            var transform = Transform;
            var position = transform.Position;
            var rotation = transform.Rotation;
            return Matrix4x4.CreateLookAtLeftHanded(
                position,
                position + Vector3.Transform(Vector3.UnitZ, rotation),
                Vector3.Transform(Vector3.UnitY, rotation));
        }
    }

    /// <summary>Converts view space to clip space with depths from -1 to 1.</summary>
    internal Matrix4x4 Projection
    {
        get
        {
            var near = Orthographic ? Near : Math.Max(Near, 0.001f);
            var far = Math.Max(Far, near + 0.01f);
            var projection = Orthographic
                ? Matrix4x4.CreateOrthographicLeftHanded(HalfHeight * 2 * Aspect, HalfHeight * 2, near, far)
                : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(
                    Maths.Clamp(FieldOfView, 0.01f, 179) * Maths.ToRadians, Aspect, near, far);
            var zoom = Matrix4x4.CreateScale(Orthographic ? 1 : Zoom, Orthographic ? 1 : Zoom, 1);
            return ProjectionFactor * zoom * projection * FullDepth;
        }
    }

    internal static readonly Matrix4x4 FullDepth = Matrix4x4.Identity with { M33 = 2, M43 = -1 };

    internal Matrix4x4 ToClip => View * Projection;

    /// <summary>
    /// Converts a point in the world to a screen point. X and Y are between 0 and 1 on the screen. Z is the distance in front of the
    /// camera, negative behind it.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(seen, Projection);
        var w = clip.W == 0 ? float.Epsilon : clip.W;
        return new Vector3(clip.X / w / 2 + 0.5f, clip.Y / w / 2 + 0.5f, seen.Z);
    }

    /// <summary>Like <see cref="WorldToViewport"/>, but in units of the 1080 x 1920 screen.</summary>
    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * new Vector3(ScreenWidth, ScreenHeight, 1);

    /// <summary>Returns the world point that is seen at a screen point, at the given distance in front of the camera.</summary>
    public Vector3 ScreenToWorld(float x, float y, float depth)
    {
        Matrix4x4.Invert(View, out var back);
        var (near, far) = Line(x, y);
        var t = (depth - near.Z) / (far.Z - near.Z);
        return Vector3.Transform(near + (far - near) * t, back);
    }

    public Vector3 ScreenToWorld(Vector3 point) => ScreenToWorld(point.X, point.Y, point.Z);

    public Ray ScreenRay(float x, float y)
    {
        Matrix4x4.Invert(View, out var back);
        var (near, far) = Line(x, y);
        return new Ray(Vector3.Transform(near, back), Vector3.Normalize(Vector3.TransformNormal(far - near, back)));
    }

    public Ray ScreenRay(Vector2 point) => ScreenRay(point.X, point.Y);

    /// <summary>
    /// Returns two points, in view space, on the line of sight through a screen point: one on the near plane and one farther away.
    /// </summary>
    private (Vector3 Near, Vector3 Far) Line(float x, float y)
    {
        Matrix4x4.Invert(Projection, out var back);
        var place = new Vector2(x / ScreenWidth, y / ScreenHeight) * 2 - Vector2.One;
        return (Point(-1), Point(0.5f));

        Vector3 Point(float depth)
        {
            var point = Vector4.Transform(new Vector4(place, depth, 1), back);
            return new Vector3(point.X, point.Y, point.Z) / point.W;
        }
    }

    public bool Sees(Vector3 point) => new Frustum(ToClip).Sees(point);

    public bool Sees(Bounds bounds) => new Frustum(ToClip).Sees(bounds);

    internal override void Entered()
    {
        var at = Switched.Count;
        while (at > 0 && Switched[at - 1].Serial > Serial)
            at--;
        Switched.Insert(at, this);
    }

    internal override void Left() => Switched.Remove(this);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (Camera)original;
        FieldOfView = other.FieldOfView;
        Zoom = other.Zoom;
        Near = other.Near;
        Far = other.Far;
        Orthographic = other.Orthographic;
        HalfHeight = other.HalfHeight;
        Order = other.Order;
        Clear = other.Clear;
        ClearColor = other.ClearColor;
        CullingMask = other.CullingMask;
        ProjectionFactor = other.ProjectionFactor;
        _target = other._target;
    }

    internal static void Reset() => Switched.Clear();
}
