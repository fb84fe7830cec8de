using System.Runtime.CompilerServices;

namespace Stage;

/// <summary>
/// Finds where two boxes touch. This is several times faster than the general search of the physics library, which matters for heaps of
/// boxes.
/// </summary>
internal struct BoxContacts
{
    public const int Max = 4;

    /// <summary>
    /// Boxes in a heap should rest on their faces, not on their edges. Contacts between edges are therefore used only if the boxes overlap
    /// clearly less at the edges than at the faces: by at least this fraction of the box size.
    /// </summary>
    private const float EdgeMargin = 0.02f;

    /// <summary>
    /// Boxes with a smaller gap than this, in metres, already count as touching. Otherwise, boxes placed on top of each other would first
    /// fall a little.
    /// </summary>
    private const float Near = 0.002f;

    /// <summary>Edges count as parallel if the square of the sine between them is smaller than this.</summary>
    private const float MinSquare = 1e-6f;

    /// <summary>A box in the world: centre, unit axes and half sides.</summary>
    public struct Box
    {
        public Vector3 Center, X, Y, Z, Half;

        public readonly Vector3 Axis(int i) => i == 0 ? X : i == 1 ? Y : Z;
    }

    /// <summary>The contact normal, from the first box to the second.</summary>
    public Vector3 Normal;

    public int Count;

    /// <summary>How deep one box is inside the other, in metres.</summary>
    public float Depth;

    private Vector3 _a0, _a1, _a2, _a3;
    private float _d0, _d1, _d2, _d3;

    /// <summary>A contact point on the surface of the first box.</summary>
    public readonly Vector3 PointA(int i) => i switch { 0 => _a0, 1 => _a1, 2 => _a2, _ => _a3 };

    /// <summary>A contact point on the surface of the second box.</summary>
    public readonly Vector3 PointB(int i) => PointA(i) - Normal * (i switch { 0 => _d0, 1 => _d1, 2 => _d2, _ => _d3 });

    private void Add(Vector3 onA, float depth)
    {
        switch (Count++)
        {
            case 0:
                _a0 = onA;
                _d0 = depth;
                break;
            case 1:
                _a1 = onA;
                _d1 = depth;
                break;
            case 2:
                _a2 = onA;
                _d2 = depth;
                break;
            default:
                _a3 = onA;
                _d3 = depth;
                break;
        }
    }

    /// <summary>Finds the contacts of two boxes. Returns false if they do not touch.</summary>
    public static bool Find(in Box a, in Box b, out BoxContacts contacts)
    {
        contacts = default;
        var offset = b.Center - a.Center;
        // Directions of the second box's axes, relative to the first box.
        var x = new Vector3(Vector3.Dot(a.X, b.X), Vector3.Dot(a.X, b.Y), Vector3.Dot(a.X, b.Z));
        var y = new Vector3(Vector3.Dot(a.Y, b.X), Vector3.Dot(a.Y, b.Y), Vector3.Dot(a.Y, b.Z));
        var z = new Vector3(Vector3.Dot(a.Z, b.X), Vector3.Dot(a.Z, b.Y), Vector3.Dot(a.Z, b.Z));
        var reachX = Vector3.Abs(x);
        var reachY = Vector3.Abs(y);
        var reachZ = Vector3.Abs(z);
        var inA = new Vector3(Vector3.Dot(offset, a.X), Vector3.Dot(offset, a.Y), Vector3.Dot(offset, a.Z));
        var inB = inA.X * x + inA.Y * y + inA.Z * z;

        var best = float.MinValue;
        var face = 0;
        var gaps =
            Vector3.Abs(inA) - a.Half - new Vector3(Vector3.Dot(reachX, b.Half), Vector3.Dot(reachY, b.Half), Vector3.Dot(reachZ, b.Half));
        if (!TakeWidest(gaps, 0, 0, ref best, ref face))
            return false;
        gaps = Vector3.Abs(inB) - b.Half - (a.Half.X * reachX + a.Half.Y * reachY + a.Half.Z * reachZ);
        if (!TakeWidest(gaps, 3, 1e-4f, ref best, ref face))
            return false;

        var bestEdge = float.MinValue;
        var edge = 0;
        gaps = EdgeGaps(inA.Z * y - inA.Y * z, a.Half.Y * reachZ + a.Half.Z * reachY, reachX, b.Half);
        if (!TakeWidest(gaps, 0, 0, ref bestEdge, ref edge))
            return false;
        gaps = EdgeGaps(inA.X * z - inA.Z * x, a.Half.Z * reachX + a.Half.X * reachZ, reachY, b.Half);
        if (!TakeWidest(gaps, 3, 0, ref bestEdge, ref edge))
            return false;
        gaps = EdgeGaps(inA.Y * x - inA.X * y, a.Half.X * reachY + a.Half.Y * reachX, reachZ, b.Half);
        if (!TakeWidest(gaps, 6, 0, ref bestEdge, ref edge))
            return false;
        contacts.Depth = -best;
        if (bestEdge > best * 0.9f + EdgeMargin * Math.Min(a.Half.X + a.Half.Y + a.Half.Z, b.Half.X + b.Half.Y + b.Half.Z))
            contacts.TouchEdges(a, b, edge, offset, -bestEdge);
        else if (face < 3)
            contacts.TouchFace(a, b, face, offset, false);
        else
            contacts.TouchFace(b, a, face - 3, -offset, true);
        return contacts.Count > 0;
    }

    /// <summary>
    /// Returns the gaps between the boxes in three directions: at right angles to one edge of the first box and to each of the three edges
    /// of the second. Ignores parallel edges.
    /// </summary>
    private static Vector3 EdgeGaps(Vector3 apart, Vector3 reachA, Vector3 cosines, Vector3 half)
    {
        var reachB = new Vector3(
            half.Y * cosines.Z + half.Z * cosines.Y, half.Z * cosines.X + half.X * cosines.Z, half.X * cosines.Y + half.Y * cosines.X);
        var squares = Vector3.One - cosines * cosines;
        var gaps = (Vector3.Abs(apart) - reachA - reachB) / Vector3.SquareRoot(Vector3.Max(squares, new Vector3(MinSquare)));
        return new Vector3(
            squares.X < MinSquare ? float.MinValue : gaps.X,
            squares.Y < MinSquare ? float.MinValue : gaps.Y,
            squares.Z < MinSquare ? float.MinValue : gaps.Z);
    }

    /// <summary>Remembers the widest of three gaps. Returns false if the boxes don't touch, because one of the gaps is too wide.</summary>
    private static bool TakeWidest(Vector3 gaps, int first, float margin, ref float best, ref int at)
    {
        if (gaps.X > Near || gaps.Y > Near || gaps.Z > Near)
            return false;
        if (gaps.X > best + margin)
        {
            best = gaps.X;
            at = first;
        }
        if (gaps.Y > best + margin)
        {
            best = gaps.Y;
            at = first + 1;
        }
        if (gaps.Z > best + margin)
        {
            best = gaps.Z;
            at = first + 2;
        }
        return true;
    }

    private void TouchEdges(in Box a, in Box b, int edge, Vector3 apart, float depth)
    {
        var alongA = a.Axis(edge / 3);
        var alongB = b.Axis(edge % 3);
        var normal = Vector3.Normalize(Vector3.Cross(alongA, alongB));
        if (Vector3.Dot(normal, apart) < 0)
            normal = -normal;
        Normal = normal;
        var onA = Edge(a, edge / 3, normal);
        var onB = Edge(b, edge % 3, -normal);
        // Finds the points at which the two edges are nearest to each other.
        var offset = onB - onA;
        var cosine = Vector3.Dot(alongA, alongB);
        var square = 1 - cosine * cosine;
        var along = (Vector3.Dot(offset, alongA) - cosine * Vector3.Dot(offset, alongB)) / square;
        Add(onA + alongA * along, depth);
    }

    /// <summary>
    /// Returns the centre of an edge of the box: among the edges parallel to one axis, the one that lies furthest in the given direction.
    /// </summary>
    private static Vector3 Edge(in Box box, int along, Vector3 direction)
    {
        var point = box.Center;
        for (var i = 0; i < 3; i++)
            if (i != along)
                point += box.Axis(i) * (Vector3.Dot(box.Axis(i), direction) < 0 ? -box.Half[i] : box.Half[i]);
        return point;
    }

    /// <summary>
    /// Finds the contact points between a face of one box and the nearest side of the other box. The side is cut to the size of the face,
    /// and those of its corners that touch the face are the contact points.
    /// </summary>
    [SkipLocalsInit]
    private void TouchFace(in Box box, in Box other, int face, Vector3 direction, bool swapped)
    {
        var normal = box.Axis(face);
        if (Vector3.Dot(normal, direction) < 0)
            normal = -normal;
        Normal = swapped ? -normal : normal;

        // Finds the side of the other box that faces this one most directly.
        var facing = 0;
        var max = 0f;
        for (var i = 0; i < 3; i++)
        {
            var cosine = Vector3.Dot(other.Axis(i), normal);
            if (Math.Abs(cosine) > Math.Abs(max))
            {
                max = cosine;
                facing = i;
            }
        }
        var middle = other.Center - other.Axis(facing) * (Math.Sign(max) * other.Half[facing]);
        var p = (facing + 1) % 3;
        var q = (facing + 2) % 3;
        var u = other.Axis(p) * other.Half[p];
        var v = other.Axis(q) * other.Half[q];
        Span<Vector3> points = stackalloc Vector3[16];
        Span<Vector3> cut = stackalloc Vector3[16];
        (points[0], points[1], points[2], points[3]) = (middle + u + v, middle - u + v, middle - u - v, middle + u - v);
        var count = 4;
        for (var i = 1; i <= 2 && count > 0; i++)
        {
            var axis = box.Axis((face + i) % 3);
            var center = Vector3.Dot(axis, box.Center);
            var half = box.Half[(face + i) % 3];
            count = Cut(points[..count], cut, axis, center + half);
            count = Cut(cut[..count], points, -axis, half - center);
        }
        Span<float> depths = stackalloc float[16];
        var plane = Vector3.Dot(normal, box.Center) + box.Half[face];
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var depth = plane - Vector3.Dot(normal, points[i]);
            if (depth < -Near)
                continue;
            points[kept] = points[i];
            depths[kept++] = depth;
        }
        if (kept > Max)
            kept = Thin(points[..kept], depths, normal);
        for (var i = 0; i < kept; i++)
            // Contact points must lie on the first box. If the boxes are swapped, the points already do. Otherwise they lie on the second
            // box and are moved to the first one.
            Add(swapped ? points[i] : points[i] + normal * depths[i], depths[i]);
    }

    private static int Cut(ReadOnlySpan<Vector3> outline, Span<Vector3> result, Vector3 normal, float limit)
    {
        var count = 0;
        for (var i = 0; i < outline.Length; i++)
        {
            var a = outline[i];
            var b = outline[i + 1 == outline.Length ? 0 : i + 1];
            var outA = Vector3.Dot(normal, a) - limit;
            var outB = Vector3.Dot(normal, b) - limit;
            if (outA <= 0)
                result[count++] = a;
            if (outA > 0 != outB > 0)
                result[count++] = a + (b - a) * (outA / (outA - outB));
        }
        return count;
    }

    /// <summary>Reduces the contact points to four: the deepest one and three that are far apart from it and each other.</summary>
    private static int Thin(Span<Vector3> points, Span<float> depths, Vector3 normal)
    {
        var deepest = 0;
        for (var i = 1; i < points.Length; i++)
            if (depths[i] > depths[deepest] + 1e-5f)
                deepest = i;
        Swap(points, depths, 0, deepest);
        var furthest = 1;
        for (var i = 2; i < points.Length; i++)
            if (Vector3.DistanceSquared(points[i], points[0]) > Vector3.DistanceSquared(points[furthest], points[0]))
                furthest = i;
        Swap(points, depths, 1, furthest);
        // Finds the points furthest to the left and right of the line between the first two.
        var across = Vector3.Cross(normal, points[1] - points[0]);
        var left = 2;
        var right = 2;
        for (var i = 3; i < points.Length; i++)
        {
            var side = Vector3.Dot(points[i] - points[0], across);
            if (side > Vector3.Dot(points[left] - points[0], across))
                left = i;
            if (side < Vector3.Dot(points[right] - points[0], across))
                right = i;
        }
        Swap(points, depths, 2, left);
        Swap(points, depths, 3, right == 2 ? left : right);
        return Max;
    }

    private static void Swap(Span<Vector3> points, Span<float> depths, int a, int b)
    {
        (points[a], points[b]) = (points[b], points[a]);
        (depths[a], depths[b]) = (depths[b], depths[a]);
    }
}
