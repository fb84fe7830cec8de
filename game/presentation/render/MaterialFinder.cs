/*
 * Walks the tree from a given object and groups the materials of its mesh renderers by shader
 * name, through CollectMaterials and AddMat. standardShaderParams and missingMaterialParams hold
 * the same entries as shaderParams, while visibleStandardShaderParams has its own, because it
 * counts differently. ReplaceStandards works on the lists of the last collection, so
 * CollectMaterials has to run first.
 */
namespace Game;

/// <summary>
/// Lists the materials and shaders of all objects below this one, and can replace those that use the standard shader. A tool for people who
/// build levels.
/// </summary>
public sealed class MaterialFinder : Component
{
    private const string NoShader = "none";

    public List<ShaderParams> shaderParams = [];
    public List<ShaderParams> standardShaderParams = [];
    public List<ShaderParams> visibleStandardShaderParams = [];

    /// <summary>Renderers without a material.</summary>
    public List<ShaderParams> missingMaterialParams = [];

    public Material? replaceStandardMaterial;

    public void CollectMaterials(SceneObject item, bool firstCall)
    {
        // Only the outermost call may clear. The recursive calls pass false, or each child would
        // wipe what was found before it.
        if (firstCall)
            Clear();
        if (item.Get<MeshRenderer>() is { } renderer)
        {
            if (renderer.SharedMaterial is null)
                AddMat(null, item);
            else
                foreach (var material in renderer.SharedMaterials)
                    AddMat(material, item);
        }
        foreach (var child in item.Transform.Children)
            CollectMaterials(child.Object, false);
    }

    public void Clear()
    {
        shaderParams.Clear();
        standardShaderParams.Clear();
        visibleStandardShaderParams.Clear();
        missingMaterialParams.Clear();
    }

    public void AddMat(Material? material, SceneObject item)
    {
        if (material == null)
        {
            // Missing materials share one entry, created at first use and put into both lists.
            if (missingMaterialParams.Count == 0)
            {
                missingMaterialParams.Add(new ShaderParams(NoShader));
                shaderParams.Add(missingMaterialParams[0]);
            }
            missingMaterialParams[0].AddMaterial(null, item, false);
            return;
        }
        var name = material.ShaderName;
        var found = GetShaderParam(shaderParams, name);
        if (found is null)
        {
            found = new ShaderParams(name);
            shaderParams.Add(found);
            // Matches a part of the name in any case, so "My STANDARD Shader" is included.
            if (name.Contains("standard", StringComparison.OrdinalIgnoreCase))
            {
                standardShaderParams.Add(found);
                visibleStandardShaderParams.Add(new ShaderParams(name));
            }
        }
        found.AddMaterial(material, item, false);
        // Finds no entry for other shaders. For two visible objects with the same material, the
        // entry above counts 2 and this one counts 1.
        GetShaderParam(visibleStandardShaderParams, name)?.AddMaterial(material, item, true);
    }

    public static ShaderParams? GetShaderParam(List<ShaderParams> list, string shaderName) =>
        list.Find(entry => entry.shaderName == shaderName);

    public void ReplaceStandards()
    {
        if (replaceStandardMaterial == null)
        {
            EngineLog.Error("We don't have material for replace!");
            return;
        }
        foreach (var shader in standardShaderParams)
            foreach (var material in shader.materials)
                foreach (var item in material.objects)
                    if (item.Get<MeshRenderer>() is { } renderer)
                        renderer.SharedMaterial = replaceStandardMaterial;
        // Brings the lists up to date with the new materials. This has to wait until the loops
        // end, because it clears the lists they run over.
        CollectMaterials(Object, true);
    }
}
