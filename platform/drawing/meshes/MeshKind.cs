namespace Stage;

/// <summary>Base class of renderers that draw a mesh.</summary>
public abstract class MeshKind : Renderer
{
    private Mesh? _mesh;
    private Mesh? _placedMesh;
    private int _placedAt;
    private int _placedRevision;

    internal Placement Placement;

    /// <summary>
    /// Number of the last view for which the game checked whether this object is visible. <see cref="WasSeen"/> holds the result.
    /// </summary>
    internal int AskedBy;

    internal bool WasSeen;

    private protected MeshKind()
    {
    }

    public Mesh? Mesh
    {
        get => _mesh.OrNone();
        set
        {
            if (ReferenceEquals(_mesh, value))
                return;
            _mesh = value;
            MaterialsChanged();
        }
    }

    public override Bounds Bounds =>
        Mesh is { } mesh ? LocalBounds(mesh).Transform(Transform.WorldMatrix) : new Bounds(Transform.Position, Vector3.Zero);

    private protected virtual Bounds LocalBounds(Mesh mesh) => mesh.Bounds;

    /// <summary>Copies position, rotation and scale from the transform to the values that are used for drawing.</summary>
    internal virtual void Place(Mesh mesh)
    {
        var transform = Owner.Transform;
        ref readonly var world = ref transform.WorldRef;
        if (_placedAt == transform.Revision && _placedRevision == mesh.Revision && ReferenceEquals(_placedMesh, mesh))
            return;
        _placedAt = transform.Revision;
        _placedRevision = mesh.Revision;
        _placedMesh = mesh;
        Placement.Set(world, LocalBounds(mesh));
    }

    /// <summary>If this renderer has its own shape, the mesh with that shape on the graphics card. Otherwise null.</summary>
    internal virtual GpuMesh? OwnCopy => null;

    /// <summary>Whether this renderer's shape differs from that of its mesh, for example because it was deformed.</summary>
    internal virtual bool HasOwnForm => false;

    /// <summary>The transformations of the joints, as three vectors for each. Empty if no joints bend the mesh.</summary>
    internal virtual ReadOnlySpan<Vector4> JointRows => default;

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _mesh = ((MeshKind)original)._mesh;
    }
}
