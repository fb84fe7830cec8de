using Jitter2.Collision.Shapes;

namespace Stage;

/// <summary>
/// Triangles have no thickness, so fast objects could pass through them. For physics, each triangle of a mesh is therefore a thin plate. A
/// plate must not reach through to the other side of a thin wall. This class measures how thick each plate can be.
/// </summary>
internal sealed class FaceDepths
{
    /// <summary>The thickness that each triangle has for physics, in metres. 0 means that it has not been measured yet.</summary>
    private readonly float[] _known;

    /// <summary>Measures the thickness of a triangle when it is first needed. Null if all triangles were measured at the start.</summary>
    private readonly Lazy<Faces>? _faces;

    public FaceDepths(TriangleMesh mesh, Vector3[] points, int[] corners)
    {
        _known = new float[mesh.Indices.Length];
        if (!GamePicture.IsWanted)
        {
            _faces = new(() => new Faces(mesh, points, corners));
            return;
        }
        var faces = new Faces(mesh, points, corners);
        Parallel.For(0, _known.Length, i => _known[i] = faces.Measure(i));
    }

    public int Count => _known.Length;

    public float this[int triangle]
    {
        get
        {
            ref var known = ref _known[triangle];
            return known > 0 || _faces is null ? known : known = _faces.Value.Measure(triangle);
        }
    }

    private sealed class Faces
    {
        /// <summary>Maximum thickness of a plate, in metres.</summary>
        private const float Max = 0.5f;

        /// <summary>
        /// For physics, each triangle of a wall is a thin plate. This is the maximum thickness of a plate, as a fraction of the wall's
        /// thickness.
        /// </summary>
        private const float WallShare = 0.9f;

        private readonly TriangleMesh _mesh;
        private readonly Vector3[] _points;
        private readonly TriangleTree _tree;

        /// <summary>
        /// Turns the physics library's number of a triangle into its number in <see cref="_tree"/>. They differ, because the library leaves
        /// out triangles without an area.
        /// </summary>
        private readonly int[] _numbers;

        public Faces(TriangleMesh mesh, Vector3[] points, int[] corners)
        {
            _mesh = mesh;
            _points = points;
            _tree = new TriangleTree(points, corners);
            _numbers = new int[mesh.Indices.Length];
            for (int i = 0, at = 0; i < _numbers.Length; i++, at += 3)
            {
                var triangle = mesh.Indices[i];
                while (corners[at] != triangle.IndexA || corners[at + 1] != triangle.IndexB || corners[at + 2] != triangle.IndexC)
                    at += 3;
                _numbers[i] = at / 3;
            }
        }

        public float Measure(int number)
        {
            ref readonly var triangle = ref _mesh.Indices[number];
            var a = _points[triangle.IndexA];
            var b = _points[triangle.IndexB];
            var c = _points[triangle.IndexC];
            var inward = -(Vector3)triangle.Normal;
            var middle = (a + b + c) / 3;
            var depth = Max / WallShare;
            foreach (
                var from in (ReadOnlySpan<Vector3>)
                    [middle, Vector3.Lerp(a, middle, 0.05f), Vector3.Lerp(b, middle, 0.05f), Vector3.Lerp(c, middle, 0.05f)]
            )
                depth = _tree.Distance(from, inward, depth, _numbers[number]);
            return depth * WallShare;
        }
    }
}
