using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>The collision shape of a mesh. It is calculated once and kept as long as the mesh exists.</summary>
internal sealed class MeshShape
{
    /// <summary>Maximum number of points in a hull. Larger hulls are simplified.</summary>
    private const int MaxHullPoints = 48;

    /// <summary>Maximum number of points in a mesh that can break loose. Larger meshes are ground and never move.</summary>
    private const int MaxLoosePoints = 3000;

    /// <summary>
    /// Meshes with more triangles than this are not added to the physics library as a whole, but in parts when something comes near.
    /// </summary>
    private const int MaxAtOnce = 63;

    /// <param name="Regions">The regions into which a large mesh is divided. Null for a small mesh.</param>
    internal sealed record Placed(Matrix4x4 Matrix, TriangleMesh Triangles, FaceDepths Depths, MeshRegions? Regions)
    {
        public RigidBodyShape[] ShapesFor(Part part)
        {
            var result = new RigidBodyShape[Depths.Count];
            for (var i = 0; i < result.Length; i++)
                result[i] = ShapeFor(part, i);
            return result;
        }

        public TrianglePart ShapeFor(Part part, int triangle) => new(part, Triangles, triangle, Depths[triangle]);
    }

    private static readonly ConditionalWeakTable<Mesh, MeshShape> Known = [];

    private readonly int _revision;
    private readonly Lazy<(Vector3[] Points, int[] Corners)> _form;
    private readonly Lazy<Vector3[]> _hull;
    private readonly Lazy<Substance> _substance;
    private readonly List<Placed> _placed = [];

    private MeshShape(Mesh mesh)
    {
        _revision = mesh.Revision;
        var vertices = mesh.Vertices;
        var triangles = new int[mesh.SlotCount][];
        for (var slot = 0; slot < triangles.Length; slot++)
            triangles[slot] = mesh.GetTriangles(slot);
        _form = new(() => Join(vertices, triangles));
        _hull = new(MakeHull);
        _substance = new(MeasureHull);
    }

    /// <summary>
    /// Merges corners at the same position. Otherwise, objects that slide over the mesh would get caught on the edges between triangles.
    /// </summary>
    private static (Vector3[] Points, int[] Corners) Join(Vector3[] vertices, int[][] triangles)
    {
        var numbers = new Dictionary<Vector3, int>();
        var corners = new List<int>();
        foreach (var slot in triangles)
        {
            foreach (var corner in slot)
            {
                ref var number = ref CollectionsMarshal.GetValueRefOrAddDefault(numbers, vertices[corner], out var known);
                if (!known)
                    number = numbers.Count - 1;
                corners.Add(number);
            }
        }
        return ([.. numbers.OrderBy(static pair => pair.Value).Select(static pair => pair.Key)], [.. corners]);
    }

    public static MeshShape Of(Mesh mesh)
    {
        lock (Known)
        {
            if (Known.TryGetValue(mesh, out var known) && known._revision == mesh.Revision)
                return known;
            var made = new MeshShape(mesh);
            Known.AddOrUpdate(mesh, made);
            return made;
        }
    }

    /// <summary>Starts to calculate the collision shape of a mesh on another thread, while the scene is still being built.</summary>
    public static void Begin(Mesh mesh)
    {
        var shape = Of(mesh);
        Task.Run(() =>
        {
            shape.Prepare();
            // Also prepares the triangles for a mesh that is neither scaled nor moved, because this is the most common case.
            if (!shape.IsEmpty)
                shape.Through(Matrix4x4.Identity);
        });
    }

    public bool IsEmpty => _form.Value.Corners.Length == 0;

    public Vector3[] Hull => _hull.Value;

    private Vector3[] MakeHull()
    {
        var points = _form.Value.Points;
        if (points.Length <= MaxHullPoints)
            return points;
        return [.. ShapeHelper.SampleHull(points.Select(static p => (JVector)p), 3).Select(static p => (Vector3)p).Distinct()];
    }

    /// <summary>Calculates the convex hull in advance for meshes that are small enough to break loose during play.</summary>
    public void Prepare()
    {
        if (_form.Value.Points.Length <= MaxLoosePoints)
            _ = Substance;
    }

    /// <summary>Volume and mass distribution of the convex hull.</summary>
    public Substance Substance => _substance.Value;

    private Substance MeasureHull()
    {
        var middle = Vector3.Zero;
        foreach (var point in Hull)
            middle += point / Hull.Length;
        var result = default(Substance);
        foreach (var face in ShapeHelper.Tessellate(Hull.Select(static p => (JVector)p), 3))
        {
            Vector3 a = face.V0 - (JVector)middle, b = face.V1 - (JVector)middle, c = face.V2 - (JVector)middle;
            var volume = Math.Abs(Vector3.Dot(a, Vector3.Cross(b, c))) / 6;
            var sum = a + b + c;
            // Adds the tetrahedron between a face and the centre of the hull. Positions are relative to that centre, so the middle of the
            // tetrahedron is a quarter of the sum of its other three corners.
            var squares = (a * a + b * b + c * c + sum * sum) * (volume / 20) - sum * sum * (volume / 16);
            var products = (Across(a) + Across(b) + Across(c) + Across(sum)) * (volume / 20) - Across(sum) * (volume / 16);
            result += new Substance(volume, middle + sum / 4, squares, products);
        }
        return result;
    }

    private static Vector3 Across(Vector3 v) => new(v.X * v.Y, v.X * v.Z, v.Y * v.Z);

    /// <summary>
    /// Returns the triangles after a transformation. The result is kept, because copies of an object need the same triangles.
    /// </summary>
    public Placed Through(in Matrix4x4 matrix)
    {
        lock (_placed)
        {
            foreach (var known in _placed)
                if (IsSame(known.Matrix, matrix))
                    return known;
            var made = Place(matrix);
            _placed.Add(made);
            return made;
        }
    }

    private Placed Place(in Matrix4x4 matrix)
    {
        var (own, corners) = _form.Value;
        var points = new Vector3[own.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = Vector3.Transform(own[i], matrix);
        if (matrix.GetDeterminant() < 0)
        {
            // In a mirrored mesh, the corners are swapped so that the faces still point outward.
            corners = [.. corners];
            for (var i = 0; i < corners.Length; i += 3)
                (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
        }
        var triangles = TriangleMesh.Create<Vector3>(points, corners, true);
        var depths = new FaceDepths(triangles, points, corners);
        return new Placed(matrix, triangles, depths, depths.Count > MaxAtOnce ? new MeshRegions(triangles) : null);
    }

    public static bool IsSame(in Matrix4x4 a, in Matrix4x4 b)
    {
        var difference = a - b;
        return Vector3.DistanceSquared(a.Translation, b.Translation) < 1e-8f &&
            new Vector3(difference.M11, difference.M12, difference.M13).LengthSquared() < 1e-10f &&
            new Vector3(difference.M21, difference.M22, difference.M23).LengthSquared() < 1e-10f &&
            new Vector3(difference.M31, difference.M32, difference.M33).LengthSquared() < 1e-10f;
    }
}
