namespace Stage;

/// <summary>The space that a camera sees, bounded by six planes.</summary>
internal struct Frustum
{
    private Plane _left, _right, _low, _high, _near, _far;

    /// <param name="toClip">Converts world space to clip space with depths from -1 to 1.</param>
    public Frustum(in Matrix4x4 toClip)
    {
        var x = new Vector4(toClip.M11, toClip.M21, toClip.M31, toClip.M41);
        var y = new Vector4(toClip.M12, toClip.M22, toClip.M32, toClip.M42);
        var z = new Vector4(toClip.M13, toClip.M23, toClip.M33, toClip.M43);
        var w = new Vector4(toClip.M14, toClip.M24, toClip.M34, toClip.M44);
        _left = new Plane(w + x);
        _right = new Plane(w - x);
        _low = new Plane(w + y);
        _high = new Plane(w - y);
        _near = new Plane(w + z);
        _far = new Plane(w - z);
    }

    public readonly bool Sees(Vector3 point) => Sees(new Bounds(point, Vector3.Zero));

    public readonly bool Sees(in Bounds box) =>
        Reaches(_left, box) && Reaches(_right, box) && Reaches(_low, box) &&
        Reaches(_high, box) && Reaches(_near, box) && Reaches(_far, box);

    /// <summary>Whether the shadow of an object in this box may be visible.</summary>
    /// <param name="direction">Vector from the box to the farthest place that its shadow can reach.</param>
    public readonly bool SeesShadow(in Bounds box, Vector3 direction) =>
        Reaches(_left, box, direction) && Reaches(_right, box, direction) && Reaches(_low, box, direction) &&
        Reaches(_high, box, direction) && Reaches(_near, box, direction) && Reaches(_far, box, direction);

    private static bool Reaches(in Plane plane, in Bounds box, Vector3 direction) =>
        Vector3.Dot(plane.Normal, box.Center) + Vector3.Dot(Vector3.Abs(plane.Normal), box.Extents) + plane.D
            + Math.Max(0, Vector3.Dot(plane.Normal, direction)) >= 0;

    private static bool Reaches(in Plane plane, in Bounds box) =>
        Vector3.Dot(plane.Normal, box.Center) + Vector3.Dot(Vector3.Abs(plane.Normal), box.Extents) + plane.D >= 0;
}
