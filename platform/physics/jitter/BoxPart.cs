using Jitter2.LinearMath;

namespace Stage;

internal sealed class BoxPart(Part part, BoxCollider box) : ConvexPart(part)
{
    private JVector _x, _y, _z;

    /// <summary>Whether the box has right angles. Non-uniform scales can skew it.</summary>
    private bool _isSquare;

    private Vector3 _half, _perHalf;

    public override void Place(in Matrix4x4 matrix)
    {
        Center = Vector3.Transform(box.Center, matrix);
        var half = Vector3.Abs(box.Size) / 2;
        _x = Direction(matrix, new Vector3(Math.Max(half.X, Part.MinHalf), 0, 0));
        _y = Direction(matrix, new Vector3(0, Math.Max(half.Y, Part.MinHalf), 0));
        _z = Direction(matrix, new Vector3(0, 0, Math.Max(half.Z, Part.MinHalf)));
        _half = new Vector3(_x.Length(), _y.Length(), _z.Length());
        _perHalf = Vector3.One / _half;
        _isSquare = Math.Abs(JVector.Dot(_x, _y)) + Math.Abs(JVector.Dot(_x, _z)) + Math.Abs(JVector.Dot(_y, _z)) <
            1e-5f * (_x.LengthSquared() + _y.LengthSquared() + _z.LengthSquared());
    }

    public override float Radius => _half.Length();

    public override float Thinness => Math.Min(_x.Length(), Math.Min(_y.Length(), _z.Length()));

    public override void SupportMap(in JVector direction, out JVector result)
    {
        result = Center;
        result += JVector.Dot(direction, _x) < 0 ? -_x : _x;
        result += JVector.Dot(direction, _y) < 0 ? -_y : _y;
        result += JVector.Dot(direction, _z) < 0 ? -_z : _z;
    }

    /// <summary>
    /// Returns a corner of the box, relative to its body. Each bit of the number selects one of the two sides along an axis.
    /// </summary>
    public JVector Corner(int number) =>
        Center + ((number & 1) == 0 ? -_x : _x) + ((number & 2) == 0 ? -_y : _y) + ((number & 4) == 0 ? -_z : _z);

    /// <summary>Calculates the box in world space. Returns false if it is skewed.</summary>
    public bool TryPlace(out BoxContacts.Box box)
    {
        box = default;
        if (!_isSquare)
            return false;
        ref var data = ref RigidBody.Data;
        JMatrix.CreateFromQuaternion(data.Orientation, out var turn);
        box.Center = data.Position + JVector.Transform(Center, turn);
        box.Half = _half;
        box.X = JVector.Transform(_x, turn) * _perHalf.X;
        box.Y = JVector.Transform(_y, turn) * _perHalf.Y;
        box.Z = JVector.Transform(_z, turn) * _perHalf.Z;
        return true;
    }

    protected override float Reach(in JVector direction) =>
        Math.Abs(JVector.Dot(direction, _x)) + Math.Abs(JVector.Dot(direction, _y)) + Math.Abs(JVector.Dot(direction, _z));
}
