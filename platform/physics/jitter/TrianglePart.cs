using System.Runtime.CompilerServices;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A triangle of a mesh with some thickness behind its face, so that bodies can't be pressed through it.</summary>
internal sealed class TrianglePart(Part part, TriangleMesh mesh, int index, float thickness) : TriangleShape(mesh, index)
{
    public readonly Part Part = part;

    /// <summary>Rays that miss a triangle by less than this still hit it. Otherwise, some would pass between two triangles.</summary>
    private const float EdgeReach = 1e-4f;

    private readonly JVector _depth = mesh.Indices[index].Normal * -thickness;

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "ShapeId")]
    private static extern ref ulong IdOf(Shape shape);

    /// <summary>
    /// Sets the number by which the simulation sorts its shapes. This way, their order does not depend on when a triangle was created. Must
    /// be called before the triangle is added to the simulation.
    /// </summary>
    public void Number(ulong id) => IdOf(this) = id;

    public override void SupportMap(in JVector direction, out JVector result)
    {
        base.SupportMap(direction, out result);
        if (JVector.Dot(direction, _depth) > 0)
            result += _depth;
    }

    public override void GetCenter(out JVector point)
    {
        base.GetCenter(out point);
        point += _depth * 0.5f;
    }

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        base.CalculateBoundingBox(orientation, position, out box);
        var depth = JVector.Transform(_depth, orientation);
        box.Min += JVector.Min(depth, JVector.Zero);
        box.Max += JVector.Max(depth, JVector.Zero);
    }

    /// <summary>Finds the point where a ray hits the front of the triangle. The back lets rays through.</summary>
    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        var corners = Mesh.Indices[Index];
        normal = corners.Normal;
        lambda = 0;
        var against = -JVector.Dot(normal, direction);
        if (against <= 0)
            return false;
        var a = Mesh.Vertices[corners.IndexA];
        var b = Mesh.Vertices[corners.IndexB];
        var c = Mesh.Vertices[corners.IndexC];
        lambda = JVector.Dot(normal, origin - a) / against;
        var point = origin + direction * lambda;
        return lambda >= 0 && IsInside(point, a, b, normal) && IsInside(point, b, c, normal) && IsInside(point, c, a, normal);
    }

    private static bool IsInside(in JVector point, in JVector from, in JVector to, in JVector normal)
    {
        var edge = to - from;
        return JVector.Dot(JVector.Cross(edge, point - from), normal) >= -EdgeReach * edge.Length();
    }
}
