namespace Game;

/// <summary>Gives an object one of several looks by chance, so that repeated props differ.</summary>
public sealed class RandomMaterial : Component
{
    public bool changeAlsoChilds;

    /// <summary>Empty: those of the object.</summary>
    public Renderer[] rends = [];

    /// <summary>At least one.</summary>
    public List<MaterialList> materials = [];

    private bool _isInited;

    protected override void OnCreated() => RandomizeMaterial();

    public void RandomizeMaterial()
    {
        if (!_isInited)
        {
            _isInited = true;
            if (rends.Length == 0)
                rends = [.. changeAlsoChilds ? AllBelow<Renderer>() : All<Renderer>()];
        }
        var look = materials[Chance.Range(0, materials.Count)];
        foreach (var renderer in rends)
            renderer.SharedMaterials = look.sharedMaterials;
    }
}
