namespace Stage;

/// <summary>
/// The triangles of a mesh on the level and on kinematic bodies; its convex hull as a trigger and on moving bodies.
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

    /// <summary>Stored only so that it can be read. The use of the collider decides on its shape.</summary>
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
