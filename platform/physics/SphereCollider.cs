/*
 * Describes a sphere by centre and radius, whose setters go through Reshape.
 */
namespace Stage;

public sealed class SphereCollider : Collider
{
    private Vector3 _center;
    private float _radius = 0.5f;

    public Vector3 Center
    {
        get => _center;
        set => Reshape(ref _center, value);
    }

    public float Radius
    {
        get => _radius;
        set => Reshape(ref _radius, value);
    }

    /// <summary>
    /// A sphere is a capsule of zero length, so the axis is arbitrary; radius -0.5 measures like
    /// 0.5.
    /// </summary>
    internal override Substance Measure() => Substance.Capsule(_center, Vector3.UnitY, Math.Abs(_radius), 0);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (SphereCollider)original;
        // Writes the fields directly, bypassing Reshape.
        _center = other._center;
        _radius = other._radius;
    }
}
