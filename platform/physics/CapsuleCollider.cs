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

    /// <summary>Total height, including the round ends.</summary>
    public float Height
    {
        get => _height;
        set => Reshape(ref _height, value);
    }

    /// <summary>The axis of the capsule: 0 for x, 1 for y, 2 for z.</summary>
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

    /// <summary>Distance from the centre of the capsule to the centre of a round end.</summary>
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
