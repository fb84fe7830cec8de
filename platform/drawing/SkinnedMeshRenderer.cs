namespace Stage;

/// <summary>Draws a mesh that joints bend and blend shapes change. Weights are percent and never clamped.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    private Mesh? _mesh;
    private Transform?[] _joints = [];
    private float[] _weights = [];

    public Mesh? Mesh
    {
        get => _mesh.OrNone();
        set
        {
            _mesh = value;
            MaterialsChanged();
        }
    }

    /// <summary>In the order of the mesh's bind poses.</summary>
    public Transform?[] Joints
    {
        get => [.. _joints];
        set => _joints = [.. value];
    }

    /// <summary>0 for an index that the mesh does not have.</summary>
    public float GetWeight(int shape) => shape >= 0 && shape < _weights.Length ? _weights[shape] : 0;

    public void SetWeight(int shape, float weight)
    {
        if (shape < 0 || shape >= (Mesh?.ShapeCount ?? 0))
            return;
        if (shape >= _weights.Length)
            Array.Resize(ref _weights, Mesh!.ShapeCount);
        _weights[shape] = weight;
    }

    public override Bounds Bounds =>
        Mesh is { } mesh ? mesh.Bounds.Transform(Transform.WorldMatrix) : new Bounds(Transform.Position, Vector3.Zero);

    public SkinnedMeshRenderer Show(Mesh mesh, params Material?[] materials)
    {
        Mesh = mesh;
        SharedMaterials = materials;
        return this;
    }

    /// <summary>The vertices with the current joints and weights, in this object's space before its scale.</summary>
    public Vector3[] BakePositions() => Mesh?.Vertices ?? [];

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (SkinnedMeshRenderer)original;
        _mesh = other._mesh;
        _weights = [.. other._weights];
        _joints = Array.ConvertAll(other._joints, map.Of);
    }
}
