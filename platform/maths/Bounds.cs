/*
 * Stores a box as its centre and half its size, and derives the corners from these on each read.
 * Growing takes the outermost corners and rebuilds the box through Between. The struct is mutable,
 * so growing a copy leaves the source unchanged. A default box is a point at the origin, and
 * growing it keeps the origin inside.
 */
namespace Stage;

/// <summary>A box along the world's axes.</summary>
public struct Bounds(Vector3 center, Vector3 size) : IEquatable<Bounds>
{
    public Vector3 Center = center;
    public Vector3 Extents = size / 2;

    public Vector3 Size
    {
        readonly get => Extents * 2;
        set => Extents = value / 2;
    }

    public readonly Vector3 Min => Center - Extents;

    public readonly Vector3 Max => Center + Extents;

    public static Bounds Between(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    public void Grow(Vector3 point) => this = Between(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public void Grow(Bounds other) => this = Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Increases the size by the given amount, half of it on each side.</summary>
    public void Expand(float by) => Extents += new Vector3(by / 2);

    public readonly bool Overlaps(Bounds other)
    {
        // Boxes that only touch also overlap: centres 2 apart with extents of 1 each give 2 <= 2.
        var offset = Vector3.Abs(Center - other.Center);
        var reach = Extents + other.Extents;
        return offset.X <= reach.X && offset.Y <= reach.Y && offset.Z <= reach.Z;
    }

    public readonly bool Contains(Vector3 point) => Nearest(point) == point;

    public readonly Vector3 Nearest(Vector3 point) => Vector3.Max(Min, Vector3.Min(Max, point));

    /// <summary>Transforms this box and returns the smallest box around the result.</summary>
    public readonly Bounds Transform(in Matrix4x4 by)
    {
        var center = Vector3.Transform(Center, by);
        // Each matrix row is the image of one axis. Absolute values add up the farthest reach:
        // extents (1, 2, 3) turned 90 degrees about Z become (2, 1, 3).
        var x = Vector3.Abs(new Vector3(by.M11, by.M12, by.M13)) * Extents.X;
        var y = Vector3.Abs(new Vector3(by.M21, by.M22, by.M23)) * Extents.Y;
        var z = Vector3.Abs(new Vector3(by.M31, by.M32, by.M33)) * Extents.Z;
        return new Bounds(center, (x + y + z) * 2);
    }

    public readonly bool Equals(Bounds other) => Center == other.Center && Extents == other.Extents;

    public override readonly bool Equals(object? other) => other is Bounds bounds && Equals(bounds);

    public override readonly int GetHashCode() => HashCode.Combine(Center, Extents);

    public static bool operator ==(Bounds a, Bounds b) => a.Equals(b);

    public static bool operator !=(Bounds a, Bounds b) => !a.Equals(b);
}
