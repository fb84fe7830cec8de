/*
 * Computes bounds, overlaps and nearest points of convex pieces after a Place2D has moved their
 * corners. A piece needs one to MaxCorners corners, because the first is read unchecked and the
 * stack buffers hold no more. Corners must run counter-clockwise, since Holds takes a negative
 * cross product as outside. Overlaps goes from the cheap box test to containment and then to the
 * distances between edges.
 */
namespace Stage;

/// <summary>
/// A convex piece of a flat shape: its corners and a radius around them. One corner makes a circle, two make a line.
/// </summary>
internal readonly record struct Piece2D(Vector2[] Corners, float Radius)
{
    public const int MaxCorners = 8;

    public void Box(in Place2D place, out Vector2 min, out Vector2 max)
    {
        min = max = place.Of(Corners[0]);
        for (var i = 1; i < Corners.Length; i++)
        {
            var corner = place.Of(Corners[i]);
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }
        // The radius is added after placing, because rotation doesn't change it.
        min -= new Vector2(Radius);
        max += new Vector2(Radius);
    }

    public bool Overlaps(in Place2D place, in Piece2D other, in Place2D otherPlace)
    {
        Box(place, out var min, out var max);
        other.Box(otherPlace, out var otherMin, out var otherMax);
        if (min.X > otherMax.X || min.Y > otherMax.Y || otherMin.X > max.X || otherMin.Y > max.Y)
            return false;
        Span<Vector2> a = stackalloc Vector2[MaxCorners];
        Span<Vector2> b = stackalloc Vector2[MaxCorners];
        a = Placed(place, a);
        b = other.Placed(otherPlace, b);
        // Finds a piece that lies deep inside the other, where no edges come near each other. One
        // corner of each is enough, because a piece that is only partly inside has crossing edges.
        if (Holds(a, b[0]) || Holds(b, a[0]))
            return true;
        // Compares squares to avoid a root: radii 0.5 and 0.25 give 0.5625. With two zero radii,
        // pieces that just touch still overlap.
        var reach = (Radius + other.Radius) * (Radius + other.Radius);
        for (var i = 0; i < a.Length; i++)
        {
            var from = a[i];
            // The remainder closes the outline. A single corner gives an edge of zero length, so
            // circles need no case of their own.
            var to = a[(i + 1) % a.Length];
            for (var j = 0; j < b.Length; j++)
                if (Apart(from, to, b[j], b[(j + 1) % b.Length]) <= reach)
                    return true;
        }
        return false;
    }

    /// <summary>
    /// Returns the point of the shape that is nearest to the given point. A given point inside the shape is returned unchanged.
    /// </summary>
    public Vector2 Nearest(in Place2D place, Vector2 point)
    {
        Span<Vector2> corners = stackalloc Vector2[MaxCorners];
        corners = Placed(place, corners);
        if (Holds(corners, point))
            return point;
        var best = corners[0];
        for (var i = 0; i < corners.Length; i++)
        {
            var near = OnLine(corners[i], corners[(i + 1) % corners.Length], point);
            if (Vector2.DistanceSquared(near, point) < Vector2.DistanceSquared(best, point))
                best = near;
        }
        var away = point - best;
        // A point on the outline returns here, so Normalize never gets a zero vector. For a circle
        // of radius 1 at (0, 0), the point (3, 0) gives (1, 0).
        return away.LengthSquared() <= Radius * Radius ? point : best + Vector2.Normalize(away) * Radius;
    }

    private Span<Vector2> Placed(in Place2D place, Span<Vector2> result)
    {
        for (var i = 0; i < Corners.Length; i++)
            result[i] = place.Of(Corners[i]);
        return result[..Corners.Length];
    }

    private static bool Holds(ReadOnlySpan<Vector2> corners, Vector2 point)
    {
        for (var i = 0; i < corners.Length; i++)
            if (Plane2D.Cross(corners[(i + 1) % corners.Length] - corners[i], point - corners[i]) < 0)
                return false;
        // Points and lines have no inside, although the loop can let a point on them pass.
        return corners.Length > 2;
    }

    private static Vector2 OnLine(Vector2 from, Vector2 to, Vector2 point)
    {
        var offset = to - from;
        var length = offset.LengthSquared();
        // The check avoids dividing by zero when both ends coincide, as for a circle.
        return length > 0 ? from + offset * Maths.Clamp01(Vector2.Dot(point - from, offset) / length) : from;
    }

    /// <summary>Squared distance between the line from a to b and the line from c to d, or 0 if they cross.</summary>
    private static float Apart(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        // Lines cross only if each separates the ends of the other. Lines that merely touch or are
        // parallel give a product of 0 and are left to the end point distances below.
        if (Plane2D.Cross(b - a, c - a) * Plane2D.Cross(b - a, d - a) < 0 && Plane2D.Cross(d - c, a - c) * Plane2D.Cross(d - c, b - c) < 0)
            return 0;
        return Math.Min(
            Math.Min(Vector2.DistanceSquared(OnLine(c, d, a), a), Vector2.DistanceSquared(OnLine(c, d, b), b)),
            Math.Min(Vector2.DistanceSquared(OnLine(a, b, c), c), Vector2.DistanceSquared(OnLine(a, b, d), d)));
    }
}
