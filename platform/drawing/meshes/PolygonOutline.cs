/*
 * Cuts flat polygons into triangles and insets 2D outlines. Triangulate clips ears: it sums cross
 * products into a normal, asks IsEar for a corner that sticks out and whose triangle holds no
 * other remaining corner, stores that triangle through Around and removes the corner. Shrink works
 * separately and takes the winding from the signed area, so outlines may run in either direction.
 */
namespace Stage;

/// <summary>Calculations with flat polygons, given by their corners.</summary>
internal static class PolygonOutline
{
    /// <summary>Divides a polygon into triangles. Their corners go around in the same direction as those of the polygon.</summary>
    public static List<(int A, int B, int C)> Triangulate(ReadOnlySpan<Vector3> corners)
    {
        var result = new List<(int, int, int)>(Math.Max(0, corners.Length - 2));
        // The summed cross products point along the polygon's normal, on the side set by its
        // winding, so the tests in IsEar work for both directions. A unit square in the xy plane,
        // counterclockwise, gives (0, 0, 2).
        var normal = Vector3.Zero;
        for (var i = 0; i < corners.Length; i++)
            normal += Vector3.Cross(corners[i], corners[(i + 1) % corners.Length]);
        var left = new List<int>(corners.Length);
        for (var i = 0; i < corners.Length; i++)
            left.Add(i);
        while (left.Count > 3)
        {
            // Corner 0 is cut if no ear is found, so each round removes a corner and the loop
            // ends.
            var ear = 0;
            for (var i = 0; i < left.Count; i++)
            {
                if (!IsEar(corners, left, i, normal))
                    continue;
                ear = i;
                break;
            }
            result.Add(Around(left, ear));
            left.RemoveAt(ear);
        }
        if (left.Count == 3)
            result.Add((left[0], left[1], left[2]));
        return result;
    }

    private static (int, int, int) Around(List<int> left, int i) =>
        (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);

    private static bool IsEar(ReadOnlySpan<Vector3> corners, List<int> left, int i, Vector3 normal)
    {
        var (ia, ib, ic) = Around(left, i);
        var a = corners[ia];
        var b = corners[ib];
        var c = corners[ic];
        // Refuses corners that bend inward or lie on a straight line.
        if (Side(a, b, c) <= 0)
            return false;
        foreach (var other in left)
        {
            if (other == ia || other == ib || other == ic)
                continue;
            var point = corners[other];
            // A point on an edge counts as inside and blocks the ear.
            if (Side(a, b, point) >= 0 && Side(b, c, point) >= 0 && Side(c, a, point) >= 0)
                return false;
        }
        return true;

        float Side(Vector3 from, Vector3 to, Vector3 point) => Vector3.Dot(normal, Vector3.Cross(to - from, point - from));
    }

    /// <summary>Returns a smaller polygon, in which every edge has moved inward.</summary>
    public static Vector2[] Shrink(ReadOnlySpan<Vector2> outline, float by)
    {
        var area = 0f;
        for (var i = 0; i < outline.Length; i++)
        {
            var a = outline[i];
            var b = outline[(i + 1) % outline.Length];
            area += a.X * b.Y - a.Y * b.X;
        }
        var sign = MathF.Sign(area);
        var result = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var before = outline[(i + outline.Length - 1) % outline.Length];
            var after = outline[(i + 1) % outline.Length];
            var n0 = Inward(outline[i] - before);
            var n1 = Inward(after - outline[i]);
            // Dividing by the cosine keeps the edge distance: at a right angle the corner moves
            // 1.41 times as far as the edges.
            var mean = Maths.Normalise(n0 + n1);
            // Limits the offset at sharp corners, which would otherwise move far inward.
            result[i] = outline[i] + mean * (by / Math.Max(0.4f, Vector2.Dot(mean, n0)));
        }
        return result;

        Vector2 Inward(Vector2 edge) => Maths.Normalise(new Vector2(-edge.Y, edge.X)) * sign;
    }
}
