namespace Stage;

/// <summary>Draws a mesh.</summary>
public sealed class MeshRenderer : MeshKind
{
    /// <summary>Mesh and materials in one call, for builders.</summary>
    public MeshRenderer Show(Mesh mesh, params Material?[] materials)
    {
        Mesh = mesh;
        SharedMaterials = materials;
        return this;
    }
}
