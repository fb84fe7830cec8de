namespace Stage;

public sealed class MeshRenderer : MeshKind
{
    /// <summary>Sets the mesh and its materials. Returns this renderer for further calls.</summary>
    public MeshRenderer Show(Mesh mesh, params Material?[] materials)
    {
        Mesh = mesh;
        SharedMaterials = materials;
        return this;
    }
}
