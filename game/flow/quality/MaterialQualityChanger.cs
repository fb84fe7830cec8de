/*
 * Replaces one entry in the renderer's shared materials, once on the first frame and again
 * whenever the quality event fires.
 */
namespace Game;

/// <summary>Uses different materials for one slot of a renderer in high and in low graphics quality.</summary>
public sealed class MaterialQualityChanger : Component
{
    public Material? material_GP_HQ;
    public Material? material_GP_LQ;
    public int materialIndex;

    private Renderer? rend;

    protected override void OnFirstFrame()
    {
        rend = Get<Renderer>();
        QualityManager.QualityChangeEvent += UpdateMaterial;
        // The event reports only changes, so the current quality has to be applied here.
        UpdateMaterial(QualityManager.Instance?.HqEnabled ?? QualityManager.HqEnabledStatic);
    }

    /// <summary>
    /// The event is static and would otherwise keep calling this component after its destruction.
    /// </summary>
    protected override void OnDestroyed() => QualityManager.QualityChangeEvent -= UpdateMaterial;

    public void UpdateMaterial(bool highQualityEnabled)
    {
        var chosen = highQualityEnabled ? material_GP_HQ : material_GP_LQ;
        // Without a material for this quality, the slot keeps its present one.
        if (chosen != null)
            UpdateMaterialsTable(materialIndex, chosen);
    }

    public void UpdateMaterialsTable(int index, Material material)
    {
        if (rend == null)
            return;
        var materials = rend.SharedMaterials;
        materials[index] = material;
        rend.SharedMaterials = materials;
    }
}
