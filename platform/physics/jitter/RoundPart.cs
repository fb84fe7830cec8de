/*
 * Turns a sphere or capsule into a centre, a half segment and three scaled radius axes, which
 * answer the support queries of the physics library. Place must run first and again after each
 * change of the matrix, because the other members only read the vectors it stores. A sphere is
 * handled as a capsule whose half segment is zero.
 */
using Jitter2.LinearMath;

namespace Stage;

/// <summary>A sphere or capsule. It can be stretched by different scales for x, y and z.</summary>
internal sealed class RoundPart : ConvexPart
{
    private readonly SphereCollider? _sphere;
    private readonly CapsuleCollider? _capsule;
    private JVector _x, _y, _z, _center;
    private float _radius;

    public RoundPart(Part part, SphereCollider sphere) : base(part) => _sphere = sphere;

    public RoundPart(Part part, CapsuleCollider capsule) : base(part) => _capsule = capsule;

    public override void Place(in Matrix4x4 matrix)
    {
        float radius;
        var center = Vector3.Zero;
        if (_sphere is not null)
        {
            Center = Vector3.Transform(_sphere.Center, matrix);
            radius = Math.Abs(_sphere.Radius);
        }
        else
        {
            Center = Vector3.Transform(_capsule!.Center, matrix);
            radius = Math.Abs(_capsule.Radius);
            center = _capsule.Direction * _capsule.HalfLength;
        }
        radius = Math.Max(radius, Part.MinHalf);
        _x = Direction(matrix, new Vector3(radius, 0, 0));
        _y = Direction(matrix, new Vector3(0, radius, 0));
        _z = Direction(matrix, new Vector3(0, 0, radius));
        _center = Direction(matrix, center);
        var x = _x.LengthSquared();
        var even =
            Math.Abs(_y.LengthSquared() - x)
            + Math.Abs(_z.LengthSquared() - x)
            + Math.Abs(JVector.Dot(_x, _y))
            + Math.Abs(JVector.Dot(_y, _z));
        // Zero marks a stretched shape and selects the slower ellipsoid formulas. With radius 0.5
        // and scales 1, 2, 1, the squared lengths are 0.25, 1, 0.25, so even is 0.75, far above
        // 0.000025.
        _radius = even < 1e-4f * x ? MathF.Sqrt(x) : 0;
    }

    public override float Radius => _center.Length() + Math.Max(_x.Length(), Math.Max(_y.Length(), _z.Length()));

    public override float Thinness => Math.Min(_x.Length(), Math.Min(_y.Length(), _z.Length()));

    public override void SupportMap(in JVector direction, out JVector result)
    {
        result = JVector.Dot(direction, _center) < 0 ? Center - _center : Center + _center;
        if (_radius > 0)
        {
            // The direction may have any length except zero, which would divide by zero here.
            result += direction * (_radius / direction.Length());
            return;
        }
        // Projecting onto the axes and recombining them gives the ellipsoid's farthest point. Axes
        // of lengths 1, 2, 1 and direction (0, 1, 0) give own (0, 2, 0) and an offset of 2 along
        // y.
        var own = new JVector(JVector.Dot(direction, _x), JVector.Dot(direction, _y), JVector.Dot(direction, _z));
        var length = own.Length();
        if (length > 1e-12f)
            result += (_x * own.X + _y * own.Y + _z * own.Z) * (1 / length);
    }

    /// <summary>
    /// Expects a direction of length 1, because _radius is added unscaled.
    /// </summary>
    protected override float Reach(in JVector direction) => Math.Abs(JVector.Dot(direction, _center)) + (_radius > 0
        ? _radius
        : new JVector(JVector.Dot(direction, _x), JVector.Dot(direction, _y), JVector.Dot(direction, _z)).Length());
}
