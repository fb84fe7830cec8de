/*
 * Gives renderers recoloured copies of their materials, so that the shared originals keep their
 * look. Each copy is switched to Lambert lighting with emission and takes the given colour as both
 * its main and its reflection colour. Missing renderers and empty material slots are passed over.
 */
namespace Game;

/// <summary>Turns a vehicle black, as after a fire.</summary>
internal static class BurntLook
{
    private const float LambertMode = 2;

    private static readonly string[] OffKeywords = ["LIGHTING_UNLIT", "LIGHTING_VERTEXLIT", "LIGHTING_BLINNPHONG", "LIGHTING_ORENNAYAR"];
    private static readonly string[] OnKeywords = ["LIGHTING_LAMBERT", "_EMISSION"];

    public static void Apply(Renderer[] renderers, Color color)
    {
        foreach (var renderer in renderers)
            if (renderer != null)
                renderer.SharedMaterials = Array.ConvertAll(
                    renderer.SharedMaterials,
                    material => material == null ? null : Burn(material, color)
                );
    }

    private static Material Burn(Material original, Color color)
    {
        var burnt = new Material(original);
        // The other lighting keywords are cleared first, so that the copy does not ask for two
        // lighting modes at once.
        foreach (var keyword in OffKeywords)
            burnt.SetKeyword(keyword, false);
        foreach (var keyword in OnKeywords)
            burnt.SetKeyword(keyword, true);
        burnt.SetFloat("_LightMode", LambertMode);
        burnt.SetFloat("_Shininess", 1);
        burnt.SetColor("_ReflectionColor", color);
        burnt.Color = color;
        // Runs after the keywords and values are set, because the shader's manager updates the
        // material from its current state.
        if (burnt.HasProperty("_FeatureMask"))
            UniversalShaderUtility.FeatureManager.UpdateMaterialInstance(burnt);
        return burnt;
    }
}
