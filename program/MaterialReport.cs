using Game;

namespace Program;

/// <summary>Tells what the objects of the scenes are drawn with: for each shader its materials and how many objects use them.</summary>
internal static class MaterialReport
{
    public static void Write()
    {
        SceneObject[] roots = [.. Scenes.All.SelectMany(static scene => scene.Roots)];
        var finder = new SceneObject("MaterialFinder").Add<MaterialFinder>();
        foreach (var root in roots)
            finder.CollectMaterials(root, firstCall: false);
        foreach (var shader in finder.shaderParams.OrderByDescending(static shader => shader.objectsCount))
            foreach (var material in shader.materials.OrderByDescending(static material => material.objects.Count))
                EventLines.Write(
                    "material",
                    ("shader", shader.shaderName),
                    ("name", material.matName),
                    ("objects", material.objects.Count)
                );
    }
}
