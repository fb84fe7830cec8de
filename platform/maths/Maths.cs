namespace Stage;

/// <summary>The game's mathematical functions. Angles are in degrees.</summary>
public static class Maths
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);

    public static float LerpUnclamped(float a, float b, float t) => a + (b - a) * t;

    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);

    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => a + (b - a) * Clamp01(t);

    public static Vector3 LerpUnclamped(Vector3 a, Vector3 b, float t) => a + (b - a) * t;

    /// <summary>Position of a value between a and b, from 0 to 1. Returns 0 if a and b are equal.</summary>
    public static float InverseLerp(float a, float b, float value) => a == b ? 0 : Clamp01((value - a) / (b - a));

    public static float Clamp01(float value) => value < 0 ? 0 : value > 1 ? 1 : value;

    /// <summary>Limits a value to a range. If the minimum is larger than the maximum, returns the minimum.</summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? Math.Max(min, max) : value;

    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? Math.Max(min, max) : value;

    /// <summary>Eases a fraction from 0 to 1, so that a movement starts and ends smoothly.</summary>
    public static float Soften(float share)
    {
        share = Clamp01(share);
        return share * share * (3 - 2 * share);
    }

    public static float MoveTowards(float from, float to, float max) =>
        Math.Abs(to - from) <= max ? to : from + Math.Sign(to - from) * max;

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float max)
    {
        var offset = to - from;
        var length = offset.Length();
        return length <= max || length == 0 ? to : from + offset / length * max;
    }

    public static Vector3 Normalise(Vector3 value)
    {
        var length = value.Length();
        return length > 0.00001f ? value / length : Vector3.Zero;
    }

    public static Vector2 Normalise(Vector2 value)
    {
        var length = value.Length();
        return length > 0.00001f ? value / length : Vector2.Zero;
    }

    public static Vector3 ClampLength(Vector3 value, float max) =>
        value.LengthSquared() > max * max ? Normalise(value) * max : value;

    /// <summary>
    /// Returns the point of a line that has this z, or the nearest end of the line. Its points must be in the order of increasing z.
    /// </summary>
    public static Vector3 OnLine(ReadOnlySpan<Vector3> line, float z)
    {
        var next = 1;
        while (next < line.Length - 1 && line[next].Z <= z)
            next++;
        var back = line[next - 1];
        var front = line[next];
        return Lerp(back, front, (z - back.Z) / (front.Z - back.Z));
    }

    /// <summary>Moves a value smoothly toward a target, which it reaches in about the given time. Must be called in every frame.</summary>
    public static float SmoothDamp(
        float value,
        float target,
        ref float velocity,
        float time,
        float delta,
        float maxSpeed = float.PositiveInfinity
    )
    {
        if (delta <= 0)
            return value;
        time = Math.Max(0.0001f, time);
        var w = 2 / time;
        var e = MathF.Exp(-w * delta);
        var goal = target;
        var max = maxSpeed * time;
        var d = Clamp(value - target, -max, max);
        target = value - d;
        var k = (velocity + w * d) * delta;
        velocity = (velocity - w * k) * e;
        var result = target + (d + k) * e;
        if (goal - value > 0 == result > goal)
        {
            result = goal;
            velocity = 0;
        }
        return result;
    }

    public static Vector3 SmoothDamp(
        Vector3 value,
        Vector3 target,
        ref Vector3 velocity,
        float time,
        float delta,
        float maxSpeed = float.PositiveInfinity
    )
    {
        if (delta <= 0)
            return value;
        time = Math.Max(0.0001f, time);
        var w = 2 / time;
        var e = MathF.Exp(-w * delta);
        var goal = target;
        var d = ClampLength(value - target, maxSpeed * time);
        target = value - d;
        var k = (velocity + w * d) * delta;
        velocity = (velocity - w * k) * e;
        var result = target + (d + k) * e;
        if (Vector3.Dot(goal - value, result - goal) > 0)
        {
            result = goal;
            velocity = Vector3.Zero;
        }
        return result;
    }

    /// <summary>Wraps a value into the range from 0 to below the length. Also works for negative values.</summary>
    public static float Repeat(float value, float length) => Clamp(value - MathF.Floor(value / length) * length, 0, length);

    public static float PingPong(float value, float length) => length - Math.Abs(Repeat(value, length * 2) - length);

    /// <summary>The smaller difference between two angles, from -180 to 180 degrees.</summary>
    public static float DeltaAngle(float from, float to)
    {
        var delta = Repeat(to - from, 360);
        return delta > 180 ? delta - 360 : delta;
    }

    public static bool NearlyEqual(float a, float b) =>
        Math.Abs(b - a) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);

    /// <summary>Rounds to the nearest integer. 0.5, 1.5 and so on are rounded to the nearest even number.</summary>
    public static int Round(float value) => (int)MathF.Round(value);

    /// <summary>Creates a rotation from Euler angles: roll first, then pitch, then yaw.</summary>
    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    /// <summary>Converts a rotation to Euler angles, each from 0 to below 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var s = 2 * (q.W * q.X - q.Y * q.Z);
        float x, y, z;
        if (Math.Abs(s) <= 0.999999f)
        {
            x = MathF.Asin(s);
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        else
        {
            x = MathF.CopySign(MathF.PI / 2, s);
            y = MathF.Atan2(2 * (q.W * q.Y - q.X * q.Z), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            z = 0;
        }
        return new Vector3(Full(x), Full(y), Full(z));
    }

    private static float Full(float radians)
    {
        var degrees = radians * ToDegrees;
        if (degrees < 0)
            degrees += 360;
        return degrees >= 360 ? 0 : degrees;
    }

    /// <summary>Interpolates between two rotations, in the shorter direction.</summary>
    public static Quaternion Lerp(Quaternion a, Quaternion b, float t) => Quaternion.Lerp(a, b, Clamp01(t));

    public static Quaternion LerpUnclamped(Quaternion a, Quaternion b, float t)
    {
        if (Quaternion.Dot(a, b) < 0)
            b = -b;
        return Quaternion.Normalize(a * (1 - t) + b * t);
    }

    public static Quaternion Slerp(Quaternion a, Quaternion b, float t) => Quaternion.Slerp(a, b, Clamp01(t));

    public static float Angle(Quaternion a, Quaternion b)
    {
        var dot = Math.Min(Math.Abs(Quaternion.Dot(a, b)), 1);
        return dot > 0.999999f ? 0 : MathF.Acos(dot) * 2 * ToDegrees;
    }

    /// <summary>Rotates toward the target by at most the given number of degrees.</summary>
    public static Quaternion RotateTowards(Quaternion from, Quaternion to, float max)
    {
        var angle = Angle(from, to);
        return angle <= max || angle == 0 ? to : Quaternion.Slerp(from, to, max / angle);
    }

    public static float Angle(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * ToDegrees;
    }

    /// <summary>
    /// The angle between a and b. It is positive if the rotation from a to b is clockwise as seen from the tip of the axis.
    /// </summary>
    public static float SignedAngle(Vector3 a, Vector3 b, Vector3 axis) =>
        Vector3.Dot(axis, Vector3.Cross(a, b)) < 0 ? -Angle(a, b) : Angle(a, b);

    public static Vector3 Project(Vector3 value, Vector3 onto)
    {
        var square = onto.LengthSquared();
        return square < 1e-12f ? Vector3.Zero : onto * (Vector3.Dot(value, onto) / square);
    }

    public static Vector3 ProjectOnPlane(Vector3 value, Vector3 normal) => value - Project(value, normal);

    public static Quaternion LookRotation(Vector3 forward) => LookRotation(forward, Vector3.UnitY);

    /// <summary>
    /// Returns the rotation of an object that faces forward, with its upper side toward the given up direction. If the forward direction is
    /// zero, the result is no rotation.
    /// </summary>
    public static Quaternion LookRotation(Vector3 forward, Vector3 up)
    {
        forward = Normalise(forward);
        if (forward == Vector3.Zero)
            return Quaternion.Identity;
        var right = Normalise(Vector3.Cross(up, forward));
        if (right == Vector3.Zero)
            right = Normalise(Vector3.Cross(Math.Abs(forward.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, forward));
        up = Vector3.Cross(forward, right);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            up.X, up.Y, up.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1)));
    }

    /// <summary>The shortest rotation from one direction to another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        from = Normalise(from);
        to = Normalise(to);
        var dot = Vector3.Dot(from, to);
        if (dot > 0.999999f)
            return Quaternion.Identity;
        if (dot < -0.999999f)
        {
            var side = Normalise(Vector3.Cross(Math.Abs(from.X) > 0.9f ? Vector3.UnitY : Vector3.UnitX, from));
            return Quaternion.CreateFromAxisAngle(side, MathF.PI);
        }
        var axis = Vector3.Cross(from, to);
        return Quaternion.Normalize(new Quaternion(axis, 1 + dot));
    }
}
