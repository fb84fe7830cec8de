/*
 * Derives new vectors from given ones by replacing, adding or dropping a component, by random
 * choice or by projection. NearestPointOnLine moves the origin onto the line, so that
 * NearestPointOnAxis can do the projection.
 */
namespace Game;

public static class VectorExtensionMethods
{
    public static Vector2 xy(this Vector3 v) => new(v.X, v.Y);

    public static Vector3 WithX(this Vector3 v, float x) => v with { X = x };

    public static Vector3 WithY(this Vector3 v, float y) => v with { Y = y };

    public static Vector3 WithZ(this Vector3 v, float z) => v with { Z = z };

    public static Vector2 WithX(this Vector2 v, float x) => v with { X = x };

    public static Vector2 WithY(this Vector2 v, float y) => v with { Y = y };

    public static Vector3 WithZ(this Vector2 v, float z) => new(v, z);

    public static Vector3 RandomVector3(this Vector3 a, Vector3 b) =>
        new(Chance.Range(a.X, b.X), Chance.Range(a.Y, b.Y), Chance.Range(a.Z, b.Z));

    /// <summary>
    /// Pass true only for an axis of length 1. For the axis (0, 0, 2) and the point (1, 0, 3) the
    /// result is (0, 0, 3), but (0, 0, 12) if normalising is skipped.
    /// </summary>
    public static Vector3 NearestPointOnAxis(this Vector3 axisDirection, Vector3 point, bool isNormalized = false)
    {
        var axis = isNormalized ? axisDirection : Maths.Normalise(axisDirection);
        return axis * Vector3.Dot(point, axis);
    }

    public static Vector3 NearestPointOnLine(this Vector3 lineDirection, Vector3 point, Vector3 pointOnLine, bool isNormalized = false) =>
        pointOnLine + lineDirection.NearestPointOnAxis(point - pointOnLine, isNormalized);
}
