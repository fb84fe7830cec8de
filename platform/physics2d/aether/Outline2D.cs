using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.ConvexHull;
using nkast.Aether.Physics2D.Common.Decomposition;
using Settings = nkast.Aether.Physics2D.Settings;
using Vector2 = System.Numerics.Vector2;
using Vector3 = System.Numerics.Vector3;

namespace Stage;

/// <summary>Converts the outline of a collider, given in the collider's own space, to shapes of the physics library.</summary>
internal sealed class Outline2D(Matrix4x4 matrix)
{
    /// <summary>Density of all shapes. At 1, the mass that the physics library calculates for a shape equals its area.</summary>
    private const float Density = 1;

    /// <summary>Minimum area. Smaller shapes are left out.</summary>
    private const float MinArea = 1e-5f;

    private const float MinEdge = 0.006f;

    /// <summary>Two parts of the ground form a smooth transition if the cosine of the angle between them exceeds this.</summary>
    private const float Even = 0.8f;

    public readonly List<Shape> Shapes = [];

    private Vector2 Place(Vector2 point) => Plane2D.Flat(Vector3.Transform(new Vector3(point, 0), matrix));

    public void AddCircle(Vector2 centre, float radius)
    {
        var x = new Vector2(matrix.M11, matrix.M12).Length();
        var y = new Vector2(matrix.M21, matrix.M22).Length();
        radius = Math.Abs(radius) * Math.Max(x, y);
        if (radius * radius > MinArea)
            Shapes.Add(new CircleShape(radius, Density) { Position = Place(centre).Raw() });
    }

    public void AddConvex(ReadOnlySpan<Vector2> corners)
    {
        var vertices = new Vertices(corners.Length);
        foreach (var corner in corners)
            vertices.Add(Place(corner).Raw());
        AddConvex(vertices);
    }

    private void AddConvex(Vertices vertices)
    {
        if (vertices.GetArea() < MinArea)
            return;
        vertices.ForceCounterClockWise();
        Shapes.Add(new PolygonShape(vertices, Density));
    }

    public void AddPolygon(Vector2[] points, Vector2 offset)
    {
        var vertices = new Vertices(points.Length);
        foreach (var point in Apart(points, offset, isClosed: true))
            vertices.Add(point.Raw());
        if (vertices.Count < 3 || vertices.GetArea() < MinArea)
            return;
        if (!vertices.IsSimple())
            vertices = GiftWrap.GetConvexHull(vertices);
        vertices.ForceCounterClockWise();
        if (vertices.Count <= Settings.MaxPolygonVertices && vertices.IsConvex())
        {
            AddConvex(vertices);
            return;
        }
        foreach (var piece in Triangulate.ConvexPartition(vertices, TriangulationAlgorithm.Bayazit, true, 0.001f, false))
            AddConvex(piece);
    }

    /// <summary>
    /// Adds the solid ground on the right of a line, when looking from its first point to its last. Each segment of the line gets one
    /// shape. The shapes get wider with depth and overlap. Otherwise, a body could hit the side of the next shape and be pushed sideways.
    /// Must be called before the line itself is added.
    /// </summary>
    public void AddGround(Vector2[] points, Vector2 offset, float depth)
    {
        var line = Apart(points, offset, isClosed: false);
        for (var i = 1; i < line.Count; i++)
        {
            var direction = DirectionTo(i);
            var below = new Vector2(direction.Y, -direction.X);
            AddConvex([
                line[i - 1].Raw(),
                (line[i - 1] + (below - Wider(i - 1) * direction) * depth).Raw(),
                (line[i] + (below + Wider(i + 1) * direction) * depth).Raw(),
                line[i].Raw(),
            ]);

            // Pieces are not widened at sharp edges, where they would stick out of the ground.
            float Wider(int neighbour) =>
                neighbour > 0 && neighbour < line.Count && Vector2.Dot(direction, DirectionTo(neighbour)) > Even ? 1 : 0;
        }

        Vector2 DirectionTo(int i) => Vector2.Normalize(line[i] - line[i - 1]);
    }

    public void AddLine(Vector2[] points, Vector2 offset)
    {
        var line = Apart(points, offset, isClosed: false);
        if (line.Count < 2)
            return;
        if (line.Count == 2)
        {
            Shapes.Add(new EdgeShape(line[0].Raw(), line[1].Raw()));
            return;
        }
        // Treats a line whose ends meet as a loop, so that wheels also roll smoothly over the point where they meet.
        var isLoop = line.Count > 3 && Vector2.Distance(line[0], line[^1]) < MinEdge;
        if (isLoop)
            line.RemoveAt(line.Count - 1);
        var vertices = new Vertices(line.Count);
        foreach (var point in line)
            vertices.Add(point.Raw());
        Shapes.Add(new ChainShape(vertices, isLoop));
    }

    /// <summary>Removes duplicate points, which would break the search for contacts.</summary>
    private List<Vector2> Apart(Vector2[] points, Vector2 offset, bool isClosed)
    {
        var result = new List<Vector2>(points.Length);
        foreach (var point in points)
        {
            var placed = Place(point + offset);
            if (result.Count == 0 || Vector2.Distance(result[^1], placed) >= MinEdge)
                result.Add(placed);
        }
        if (isClosed && result.Count > 1 && Vector2.Distance(result[0], result[^1]) < MinEdge)
            result.RemoveAt(result.Count - 1);
        return result;
    }
}
