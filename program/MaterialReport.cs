using Game;

namespace Program;

/// <summary>Prints the materials in the scenes, grouped by shader, and how many objects use each of them.</summary>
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
