namespace Game;

/// <summary>One look of an object: a material for each slot.</summary>
public sealed class MaterialList
{
    public Material?[] sharedMaterials = [];
}
