/*
 * Holds the mesh to draw beside the inherited materials; assigning the mesh also calls
 * MaterialsChanged, and the bounds are worked out anew from mesh and transform at each read.
 */
namespace Stage;

/// <summary>Draws a mesh.</summary>
public sealed class MeshRenderer : Renderer
{
    private Mesh? _mesh;

    public Mesh? Mesh
    {
        get => _mesh.OrNone();
        set
        {
            _mesh = value;
            MaterialsChanged();
        }
    }

    public override Bounds Bounds =>
        Mesh is { } mesh ? mesh.Bounds.Transform(Transform.WorldMatrix) : new Bounds(Transform.Position, Vector3.Zero);

    /// <summary>Mesh and materials in one call, for builders.</summary>
    public MeshRenderer Show(Mesh mesh, params Material?[] materials)
    {
        Mesh = mesh;
        SharedMaterials = materials;
        return this;
    }

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        // Written to the field, not the property, so the copy refers to the same mesh and this
        // step does not call MaterialsChanged.
        _mesh = ((MeshRenderer)original)._mesh;
    }
}
