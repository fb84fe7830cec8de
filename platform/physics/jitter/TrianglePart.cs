using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A triangle of a mesh with some thickness behind its face: what is pressed hard must not come out at the back.</summary>
internal sealed class TrianglePart(Part part, TriangleMesh mesh, int index, float thickness) : TriangleShape(mesh, index)
{
    public readonly Part Part = part;
    private readonly JVector _depth = mesh.Indices[index].Normal * -thickness;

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
}
