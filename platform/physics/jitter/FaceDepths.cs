using Jitter2.Collision.Shapes;

namespace Stage;

/// <summary>
/// How thick each triangle of a mesh may be without coming out on the other side. Most of a landscape is never touched. In runs that draw
/// nothing, a triangle is therefore measured when it is first needed.
/// </summary>
internal sealed class FaceDepths
{
    /// <summary>0: not measured yet.</summary>
    private readonly float[] _known;

    /// <summary>Null when all triangles are measured. The data for measuring can be freed then.</summary>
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
        /// <summary>Behind the faces of ground and closed solids.</summary>
        private const float Most = 0.5f;

        /// <summary>The share of a thin wall that its faces may fill.</summary>
        private const float WallShare = 0.9f;

        private readonly TriangleMesh _mesh;
        private readonly Vector3[] _points;
        private readonly TriangleTree _tree;

        /// <summary>In the tree, which also has triangles without an area; the library has left them out.</summary>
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
            var depth = Most / WallShare;
            foreach (
                var from in (ReadOnlySpan<Vector3>)
                    [middle, Vector3.Lerp(a, middle, 0.05f), Vector3.Lerp(b, middle, 0.05f), Vector3.Lerp(c, middle, 0.05f)]
            )
                depth = _tree.Distance(from, inward, depth, _numbers[number]);
            return depth * WallShare;
        }
    }
}
