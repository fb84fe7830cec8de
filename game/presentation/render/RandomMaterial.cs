namespace Game;

/// <summary>Gives an object one of several sets of materials at random, so that repeated props differ.</summary>
public sealed class RandomMaterial : Component
{
    public bool changeAlsoChilds;

    /// <summary>The renderers whose materials are changed. If empty, those of this object.</summary>
    public Renderer[] rends = [];

    /// <summary>The sets of materials to choose from. Needs at least one entry.</summary>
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
