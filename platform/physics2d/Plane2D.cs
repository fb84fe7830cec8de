namespace Stage;

/// <summary>Converts between 2D poses and the scene. 2D physics uses the xy plane and angles about z.</summary>
internal static class Plane2D
{
    public const float Radians = MathF.PI / 180;
    public const float Degrees = 180 / MathF.PI;

    public static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>The direction of the object's x axis, in radians.</summary>
    public static float AngleOf(Quaternion rotation)
    {
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        return MathF.Abs(right.X) + MathF.Abs(right.Y) < 1e-6f ? 0 : MathF.Atan2(right.Y, right.X);
    }

    public static Quaternion Turn(float angle) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle);

    /// <summary>The part of a rotation that a 2D angle can't express. Mirrored objects have such a part.</summary>
    public static Quaternion TiltOf(Quaternion rotation) => Quaternion.Normalize(Quaternion.Conjugate(Turn(AngleOf(rotation))) * rotation);

    public static Vector2 Rotate(Vector2 value, float angle)
    {
        var (sine, cosine) = MathF.SinCos(angle);
        return new Vector2(value.X * cosine - value.Y * sine, value.X * sine + value.Y * cosine);
    }

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>Velocity of a point on a rotating body, at the given offset from the centre.</summary>
    public static Vector2 Cross(float spin, Vector2 arm) => new(-spin * arm.Y, spin * arm.X);
}
