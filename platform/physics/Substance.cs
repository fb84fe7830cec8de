namespace Stage;

/// <summary>
/// Volume and mass distribution of a shape: its centre, and the integrals of x·x, x·y and so on over its volume, measured from the centre.
/// </summary>
internal readonly record struct Substance(float Volume, Vector3 Center, Vector3 Squares, Vector3 Products)
{
    public static Substance Box(Vector3 center, Vector3 half)
    {
        var volume = 8 * half.X * half.Y * half.Z;
        return new Substance(volume, center, half * half * (volume / 3), Vector3.Zero);
    }

    public static Substance Capsule(Vector3 center, Vector3 direction, float radius, float halfLength)
    {
        var ball = 4f / 3 * MathF.PI * radius * radius * radius;
        var tube = MathF.PI * radius * radius * 2 * halfLength;
        var across = ball * radius * radius / 5 + tube * radius * radius / 4;
        // The centre of mass of each round end lies 3/8 of the radius beyond the cylinder.
        var along =
            ball * (radius * radius / 5 + halfLength * halfLength + halfLength * radius * 0.75f) + tube * halfLength * halfLength / 3;
        return new Substance(ball + tube, center, new Vector3(across) + direction * (along - across), Vector3.Zero);
    }

    /// <summary>Applies a transformation that can rotate, move and stretch the shape.</summary>
    public Substance Through(in Matrix4x4 matrix)
    {
        var grown = Math.Abs(matrix.GetDeterminant());
        var x = new Vector3(matrix.M11, matrix.M12, matrix.M13);
        var y = new Vector3(matrix.M21, matrix.M22, matrix.M23);
        var z = new Vector3(matrix.M31, matrix.M32, matrix.M33);
        var xy = Products.X;
        var xz = Products.Y;
        var yz = Products.Z;
        // Transforms the columns of the symmetric matrix that consists of Squares and Products.
        var a = x * Squares.X + y * xy + z * xz;
        var b = x * xy + y * Squares.Y + z * yz;
        var c = x * xz + y * yz + z * Squares.Z;
        var squares = x * a + y * b + z * c;
        var products = new Vector3(
            x.X * a.Y + y.X * b.Y + z.X * c.Y,
            x.X * a.Z + y.X * b.Z + z.X * c.Z,
            x.Y * a.Z + y.Y * b.Z + z.Y * c.Z);
        return new Substance(Volume * grown, Vector3.Transform(Center, matrix), squares * grown, products * grown);
    }

    /// <summary>Returns the volume and mass distribution of two shapes together.</summary>
    public static Substance operator +(Substance a, Substance b)
    {
        var volume = a.Volume + b.Volume;
        if (volume <= 0)
            return a;
        var center = (a.Center * a.Volume + b.Center * b.Volume) / volume;
        var moved = a.Center - center;
        var other = b.Center - center;
        return new Substance(
            volume,
            center,
            a.Squares + b.Squares + moved * moved * a.Volume + other * other * b.Volume,
            a.Products + b.Products + Across(moved) * a.Volume + Across(other) * b.Volume);
    }

    private static Vector3 Across(Vector3 v) => new(v.X * v.Y, v.X * v.Z, v.Y * v.Z);
}
