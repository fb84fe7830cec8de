using Jitter2.LinearMath;

namespace Stage;

internal sealed class BoxPart(Part part, BoxCollider box) : ConvexPart(part)
{
    private JVector _x, _y, _z;

    /// <summary>Not skewed by uneven scales.</summary>
    private bool _isSquare;

    public override void Place(in Matrix4x4 matrix)
    {
        Center = Vector3.Transform(box.Center, matrix);
        var half = Vector3.Abs(box.Size) / 2;
        _x = Direction(matrix, new Vector3(Math.Max(half.X, Part.LeastHalf), 0, 0));
        _y = Direction(matrix, new Vector3(0, Math.Max(half.Y, Part.LeastHalf), 0));
        _z = Direction(matrix, new Vector3(0, 0, Math.Max(half.Z, Part.LeastHalf)));
        _isSquare = Math.Abs(JVector.Dot(_x, _y)) + Math.Abs(JVector.Dot(_x, _z)) + Math.Abs(JVector.Dot(_y, _z)) <
            1e-5f * (_x.LengthSquared() + _y.LengthSquared() + _z.LengthSquared());
    }

    public override float Thinness => Math.Min(_x.Length(), Math.Min(_y.Length(), _z.Length()));

    public override void SupportMap(in JVector direction, out JVector result)
    {
        result = Center;
        result += JVector.Dot(direction, _x) < 0 ? -_x : _x;
        result += JVector.Dot(direction, _y) < 0 ? -_y : _y;
        result += JVector.Dot(direction, _z) < 0 ? -_z : _z;
    }

    /// <summary>
    /// True when a face of one of the boxes stands between them. Much cheaper than the library's general search,
    /// and most neighbours in a heap are apart.
    /// </summary>
    public static bool AreApart(BoxPart a, BoxPart b)
    {
        if (!a._isSquare || !b._isSquare)
            return false;
        ref var dataA = ref a.RigidBody.Data;
        ref var dataB = ref b.RigidBody.Data;
        var turn = JQuaternion.ConjugateMultiply(dataA.Orientation, dataB.Orientation);
        JMatrix.CreateFromQuaternion(turn, out var matrix);
        var way = JVector.ConjugatedTransform(dataB.Position - dataA.Position, dataA.Orientation) + JVector.Transform(b.Center, matrix) - a.Center;
        var x = JVector.Transform(b._x, matrix);
        var y = JVector.Transform(b._y, matrix);
        var z = JVector.Transform(b._z, matrix);
        return IsBetween(a._x, way, x, y, z) || IsBetween(a._y, way, x, y, z) || IsBetween(a._z, way, x, y, z) ||
            IsBetween(x, way, a._x, a._y, a._z) || IsBetween(y, way, a._x, a._y, a._z) || IsBetween(z, way, a._x, a._y, a._z);
    }

    private static bool IsBetween(in JVector half, in JVector way, in JVector x, in JVector y, in JVector z) =>
        Math.Abs(JVector.Dot(way, half)) > half.LengthSquared() + Math.Abs(JVector.Dot(x, half)) + Math.Abs(JVector.Dot(y, half)) + Math.Abs(JVector.Dot(z, half));

    protected override float Reach(in JVector direction) =>
        Math.Abs(JVector.Dot(direction, _x)) + Math.Abs(JVector.Dot(direction, _y)) + Math.Abs(JVector.Dot(direction, _z));
}
