namespace Stage;

public sealed class CapsuleCollider : Collider
{
    private Vector3 _center;
    private float _radius = 0.5f;
    private float _height = 2;
    private int _axis = 1;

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

    /// <summary>From end to end, caps included.</summary>
    public float Height
    {
        get => _height;
        set => Reshape(ref _height, value);
    }

    /// <summary>The axis it lies along: 0 x, 1 y, 2 z.</summary>
    public int Axis
    {
        get => _axis;
        set => Reshape(ref _axis, value);
    }

    internal Vector3 Direction => _axis switch
    {
        0 => Vector3.UnitX,
        2 => Vector3.UnitZ,
        _ => Vector3.UnitY,
    };

    /// <summary>From the centre to that of a cap.</summary>
    internal float HalfLength => Math.Max(0, _height / 2 - Math.Abs(_radius));

    internal override Substance Measure() => Substance.Capsule(_center, Direction, Math.Abs(_radius), HalfLength);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (CapsuleCollider)original;
        _center = other._center;
        _radius = other._radius;
        _height = other._height;
        _axis = other._axis;
    }
}
