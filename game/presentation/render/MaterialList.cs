namespace Game;

/// <summary>One look of an object, with a material for each slot.</summary>
public sealed class MaterialList
{
    public Material?[] sharedMaterials = [];
}
