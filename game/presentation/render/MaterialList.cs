namespace Game;

/// <summary>A set of materials for an object, one for each slot.</summary>
public sealed class MaterialList
{
    public Material?[] sharedMaterials = [];
}
