using static Game.UniversalShaderUtility;

namespace Game.Tests.Presentation;

public sealed class ShaderFeatureTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();

    public void Dispose() => _run.Dispose();

    /// <summary>Expensive features are dropped, the least valuable first, until the material fits its budget.</summary>
    [Theory]
    [InlineData(330, "LightingBlinnPhong MainTexture NormalMap CubemapReflection")]
    [InlineData(300, "LightingBlinnPhong MainTexture NormalMap")]
    [InlineData(200, "LightingBlinnPhong MainTexture")]
    [InlineData(100, "LightingLambert MainTexture")]
    public void Material_keeps_the_features_that_fit_its_budget(int budget, string used)
    {
        var picture = new RenderTexture(4, 4);
        var material = new Material();
        foreach (var name in (string[])["_MainTex", "_BumpMap", "_Cube"])
            material.SetTexture(name, picture);
        material.SetInt("_FeatureMask", 14);
        material.SetInt("_LightMode", 3);
        material.SetInt("_LodLimit", budget);
        FeatureManager.UpdateMaterialInstance(material);
        Assert.Equal(330, FeatureManager.MaxCurrentLod);
        Assert.Equal(used, string.Join(' ', Enum.GetValues<FeatureName>().Skip(1).Where(FeatureManager.IsFeatureUsed)));
        FeatureManager.SetAllKeywords(material);
        Assert.Equal(budget > 100, material.IsKeywordOn("LIGHTING_BLINNPHONG"));
        Assert.True(material.IsKeywordOn("USE_TEXTURE"));
    }

    [Theory]
    [InlineData(0, false, "")]
    [InlineData(0, true, "Color")]
    [InlineData(1, true, "VertexColor")]
    [InlineData(2, false, "ColorAndVertexColor")]
    public void White_material_needs_no_colour_feature(int mode, bool isRed, string used)
    {
        var material = new Material { Color = isRed ? new Color(1, 0, 0) : Color.White };
        material.SetInt("_FeatureMask", 1);
        material.SetInt("_ColorMode", mode);
        FeatureManager.UpdateMaterialInstance(material);
        FeatureName[] colors = [FeatureName.Color, FeatureName.VertexColor, FeatureName.ColorAndVertexColor];
        Assert.Equal(used, string.Join(' ', colors.Where(FeatureManager.IsFeatureUsed)));
    }

    [Theory]
    [InlineData(BlendMode.Opaque, "", 1, 0, 1, "", -1)]
    [InlineData(BlendMode.Cutout, "TransparentCutout", 1, 0, 1, "_ALPHATEST_ON", 2450)]
    [InlineData(BlendMode.Fade, "Transparent", 5, 10, 0, "_ALPHABLEND_ON", 3000)]
    [InlineData(BlendMode.Transparent, "Transparent", 1, 10, 0, "_ALPHAPREMULTIPLY_ON", 3000)]
    public void Changing_the_blend_mode_resets_all_settings_of_the_old_one(
        BlendMode mode,
        string tag,
        int from,
        int to,
        int depth,
        string keyword,
        int queue
    )
    {
        var material = new Material();
        foreach (var other in Enum.GetValues<BlendMode>())
        {
            ShaderFeatureManager.SetupMaterialWithBlendMode(material, other);
            ShaderFeatureManager.SetupMaterialWithBlendMode(material, mode);
            Assert.Equal(
                (tag, from, to, depth, queue),
                (
                    material.GetTag("RenderType"),
                    material.GetInt("_SrcBlend"),
                    material.GetInt("_DstBlend"),
                    material.GetInt("_ZWrite"),
                    material.Queue
                )
            );
            foreach (var known in (string[])["_ALPHATEST_ON", "_ALPHABLEND_ON", "_ALPHAPREMULTIPLY_ON"])
                Assert.Equal(known == keyword, material.IsKeywordOn(known));
        }
    }
}
