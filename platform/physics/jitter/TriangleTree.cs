/*
 * Answers nearest-hit queries against a mesh without testing each triangle. The constructor builds
 * the tree once: Split keeps halving ranges of `_order` and stores their boxes in `_nodes`.
 * Distance then walks the boxes with a small stack and lets Hit test the triangles of the leaves
 * it reaches. The input arrays are kept by reference, so the boxes fit only while points and
 * corners stay unchanged.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A tree of boxes around the triangles of a mesh. Finds the distance to the nearest triangle in a direction.</summary>
internal sealed class TriangleTree
{
    private const int LeafSize = 4;

    private struct Node
    {
        public Vector3 Min, Max;

        /// <summary>First triangle of a leaf, or index of a node's second child. The first child directly follows its parent.</summary>
        public int First;

        /// <summary>Number of triangles in a leaf. 0 for other nodes.</summary>
        public int Count;
    }

    private readonly Vector3[] _points;
    private readonly int[] _corners;
    /// <summary>
    /// Triangle numbers, rearranged by Split so that a leaf owns one unbroken range. Triangle t
    /// uses corners 3t to 3t + 2.
    /// </summary>
    private readonly int[] _order;
    private readonly Vector3[] _middles;
    private readonly List<Node> _nodes = [];

    public TriangleTree(Vector3[] points, int[] corners)
    {
        _points = points;
        _corners = corners;
        _order = new int[corners.Length / 3];
        _middles = new Vector3[_order.Length];
        for (var i = 0; i < _order.Length; i++)
        {
            _order[i] = i;
            _middles[i] = (points[corners[i * 3]] + points[corners[i * 3 + 1]] + points[corners[i * 3 + 2]]) / 3;
        }
        if (_order.Length > 0)
            Split(0, _order.Length, new float[_order.Length]);
    }

    /// <summary>
    /// Adds the node for the range from `from` up to, but not including, `to`, then its children.
    /// `keys` is scratch space shared by all calls and indexed like `_order`. Ten triangles are cut
    /// into 5 and 5, and each 5 into leaves of 2 and 3.
    /// </summary>
    private void Split(int from, int to, float[] keys)
    {
        // The box starts inside out, so the first point sets both of its ends.
        var node = new Node { Min = new Vector3(float.MaxValue), Max = new Vector3(float.MinValue), First = from, Count = to - from };
        var low = node.Min;
        var high = node.Max;
        foreach (var triangle in _order.AsSpan(from, to - from))
        {
            for (var k = 0; k < 3; k++)
            {
                node.Min = Vector3.Min(node.Min, _points[_corners[triangle * 3 + k]]);
                node.Max = Vector3.Max(node.Max, _points[_corners[triangle * 3 + k]]);
            }
            low = Vector3.Min(low, _middles[triangle]);
            high = Vector3.Max(high, _middles[triangle]);
        }
        var at = _nodes.Count;
        _nodes.Add(node);
        if (node.Count <= LeafSize)
            return;
        var size = high - low;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        for (var i = from; i < to; i++)
            keys[i] = _middles[_order[i]][axis];
        keys.AsSpan(from, to - from).Sort(_order.AsSpan(from, to - from));
        var half = (from + to) / 2;
        Split(from, half, keys);
        // The second child's index is known only after the whole first half has been added. `node`
        // is a copy, so it must be written back.
        node.First = _nodes.Count;
        node.Count = 0;
        _nodes[at] = node;
        Split(half, to, keys);
    }

    /// <summary>Distance to the nearest triangle in the given direction. Returns the given length if no triangle is closer.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Distance(Vector3 from, Vector3 direction, float length, int except)
    {
        if (_nodes.Count == 0)
            return length;
        var nodes = CollectionsMarshal.AsSpan(_nodes);
        var inverse = Vector3.One / direction;
        // Halving keeps the depth near 30 even for the largest int count. The stack grows by at
        // most one entry per level, so 64 suffice.
        Span<int> waiting = stackalloc int[64];
        var count = 1;
        waiting[0] = 0;
        while (count > 0)
        {
            var at = waiting[--count];
            ref readonly var node = ref nodes[at];
            // Distances to the box's planes, in multiples of the direction's length. The ray is
            // inside the box between the last entry and the first exit. As hits shorten `length`,
            // farther boxes drop out.
            var a = (node.Min - from) * inverse;
            var b = (node.Max - from) * inverse;
            var near = Vector3.Min(a, b);
            var far = Vector3.Max(a, b);
            var enter = Math.Max(near.X, Math.Max(near.Y, near.Z));
            var leave = Math.Min(far.X, Math.Min(far.Y, far.Z));
            if (leave < 0 || enter > leave || enter > length)
                continue;
            if (node.Count == 0)
            {
                waiting[count++] = node.First;
                waiting[count++] = at + 1;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
                if (_order[i] != except)
                    length = Math.Min(length, Hit(_order[i], from, direction, length));
        }
        return length;
    }

    /// <summary>
    /// Returns `length` on a miss. A hit beyond `length` is returned as it is, and the caller's Min
    /// discards it. Both sides of a triangle count.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private float Hit(int triangle, Vector3 from, Vector3 direction, float length)
    {
        var a = _points[_corners[triangle * 3]];
        var ab = _points[_corners[triangle * 3 + 1]] - a;
        var ac = _points[_corners[triangle * 3 + 2]] - a;
        var p = Vector3.Cross(direction, ac);
        // Close to 0 if the ray runs parallel to the triangle or the triangle has no area.
        // Dividing by it would then be meaningless.
        var volume = Vector3.Dot(ab, p);
        if (Math.Abs(volume) < 1e-12f)
            return length;
        var offset = from - a;
        var u = Vector3.Dot(offset, p) / volume;
        var q = Vector3.Cross(offset, ab);
        var v = Vector3.Dot(direction, q) / volume;
        var distance = Vector3.Dot(ac, q) / volume;
        return u >= 0 && v >= 0 && u + v <= 1 && distance >= 0 ? distance : length;
    }
}
