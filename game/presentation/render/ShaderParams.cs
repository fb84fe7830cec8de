namespace Game;

/// <summary>All materials that use one shader.</summary>
public sealed class ShaderParams(string shaderName)
{
    public readonly string shaderName = shaderName;
    public readonly List<SceneObjectMat> materials = [];

    public int objectsCount { get; private set; }

    public string displayName { get; private set; } = "";

    /// <summary>
    /// Adds a material and the object that uses it to the list. Normally, every object is counted. If <paramref name="onlyActiveObjects"/>
    /// is true, hidden objects are ignored and each material is counted only once.
    /// </summary>
    public void AddMaterial(Material? material, SceneObject item, bool onlyActiveObjects)
    {
        if (onlyActiveObjects && !IsVisible(item))
            return;
        foreach (var known in materials)
        {
            if (known.mat != material)
                continue;
            if (known.objects.Contains(item))
                return;
            known.objects.Add(item);
            if (!onlyActiveObjects)
                IncreaseObjectCounter();
            return;
        }
        materials.Add(new SceneObjectMat(material.OrNone()?.Name ?? "NULL", material, [item]));
        IncreaseObjectCounter();
    }

    private static bool IsVisible(SceneObject item) => item.Active && item.Get<MeshRenderer>() is not { Enabled: false };

    public void IncreaseObjectCounter()
    {
        objectsCount++;
        displayName = $"[{objectsCount}] {shaderName}";
    }
}
