using Jitter2.LinearMath;

namespace Stage;

internal sealed class BoxPart(Part part, BoxCollider box) : ConvexPart(part)
{
    private JVector _x, _y, _z;

    public override void Place(in Matrix4x4 matrix)
    {
        Center = Vector3.Transform(box.Center, matrix);
        var half = Vector3.Abs(box.Size) / 2;
        _x = Direction(matrix, new Vector3(Math.Max(half.X, Part.LeastHalf), 0, 0));
        _y = Direction(matrix, new Vector3(0, Math.Max(half.Y, Part.LeastHalf), 0));
        _z = Direction(matrix, new Vector3(0, 0, Math.Max(half.Z, Part.LeastHalf)));
    }

    public override float Thinness => Math.Min(_x.Length(), Math.Min(_y.Length(), _z.Length()));

    public override void SupportMap(in JVector direction, out JVector result)
    {
        result = Center;
        result += JVector.Dot(direction, _x) < 0 ? -_x : _x;
        result += JVector.Dot(direction, _y) < 0 ? -_y : _y;
        result += JVector.Dot(direction, _z) < 0 ? -_z : _z;
    }

    protected override float Reach(in JVector direction) =>
        Math.Abs(JVector.Dot(direction, _x)) + Math.Abs(JVector.Dot(direction, _y)) + Math.Abs(JVector.Dot(direction, _z));
}
