namespace Stage;

/// <summary>
/// A collider in the shape of a mesh. For triggers and for bodies that physics moves, a simpler shape without hollows is used: the convex
/// hull.
/// </summary>
public sealed class MeshCollider : Collider
{
    private Mesh? _mesh;
    private bool _warned;

    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            if (ReferenceEquals(_mesh, value))
                return;
            _mesh = value;
            if (Gpu.IsReady && value is { VertexCount: > 0 })
                MeshShape.Begin(value);
            Change(ColliderChange.Kind);
        }
    }

    /// <summary>Has no effect. Whether the convex hull is used depends on the kind of collider and body.</summary>
    public bool Convex { get; set; }

    internal MeshShape? Shape
    {
        get
        {
            if (_mesh != null && MeshShape.Of(_mesh) is { IsEmpty: false } shape)
                return shape;
            if (!_warned)
                EngineLog.Warning($"The mesh collider of \"{Owner.Path}\" has no triangles and so no shape.", this);
            _warned = true;
            return null;
        }
    }

    internal override Substance Measure() => Shape?.Substance ?? default;

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (MeshCollider)original;
        _mesh = other._mesh;
        Convex = other.Convex;
    }
}
