/*
 * Turns a material's settings into a set of shader features, drops some of them until their summed
 * cost fits a limit, and writes the outcome back as shader keywords. UpdateMaterialInstance does
 * the first two steps, and the keywords change only when SetAllKeywords is called after it. The
 * steps share one table, in which isEnabled records what the material asks for and isUsed what is
 * left to draw. That state describes the last material read, so reading another one replaces it.
 */
namespace Game;

public static partial class UniversalShaderUtility
{
    /// <summary>Holds the shader features of the most recently read material.</summary>
    public sealed class ShaderFeatureManager
    {
        /// <summary>
        /// Limit for the squared distance between a colour and white, summed over all four
        /// channels. 1e-10 corresponds to a distance of 0.00001, so a colour closer than that
        /// counts as white.
        /// </summary>
        private const float WhiteSquared = 1e-10f;

        private static readonly Dictionary<BlendMode, (string Type, int Source, int Target, int Depth, string? Keyword, int Queue)> Blends =
            new()
            {
                [BlendMode.Opaque] = ("", 1, 0, 1, null, -1),
                [BlendMode.Cutout] = ("TransparentCutout", 1, 0, 1, "_ALPHATEST_ON", 2450),
                [BlendMode.Fade] = ("Transparent", 5, 10, 0, "_ALPHABLEND_ON", 3000),
                [BlendMode.Transparent] = ("Transparent", 1, 10, 0, "_ALPHAPREMULTIPLY_ON", 3000),
            };

        /// <summary>
        /// Has to contain each keyword named in Blends, because a keyword missing here would stay
        /// on after a change of blend mode.
        /// </summary>
        private static readonly string[] BlendKeywords = ["_ALPHATEST_ON", "_ALPHABLEND_ON", "_ALPHAPREMULTIPLY_ON"];

        // All shader features, indexed by the numbers of <c>FeatureName</c>.
        private readonly ShaderFeature?[] _shaderFeatures =
        [
            null,
            new("LIGHTING_UNLIT", 100, -1),
            new("LIGHTING_VERTEXLIT", 110, -1),
            new("LIGHTING_LAMBERT", 120, -1),
            new("LIGHTING_BLINNPHONG", 130, 70, FeatureName.LightingLambert),
            new("LIGHTING_ORENNAYAR", 140, 70, FeatureName.LightingLambert),
            new("USE_COLOR", 10, -2),
            new("USE_VC", 10, -2),
            new("USE_COLOR_AND_VC", 10, -2),
            new("USE_TEXTURE", 50, -3),
            new("USE_BUMPMAP", 100, 50),
            new("USE_REFLECTIONS", 50, 30),
            new("USE_SKYBOX", 40, 30),
            new("DISABLE_FOG", 10, -1),
        ];

        private FeatureFlags _featureFlags;
        private BlendMode _blendMode;
        private Material? _currentMaterial;

        /// <summary>Sum of the drawing costs of the material's enabled shader features. Despite its name, it isn't a maximum.</summary>
        public int MaxCurrentLod
        {
            get
            {
                var sum = 0;
                foreach (var feature in _shaderFeatures)
                    if (feature is { isEnabled: true })
                        sum += feature.lodImpact;
                return sum;
            }
        }

        /// <summary>
        /// The name must not be None: its slot in the table is null, so callers would fail when
        /// they use the result.
        /// </summary>
        private ShaderFeature Of(FeatureName name) => _shaderFeatures[(int)name]!;

        /// <summary>
        /// Reading has to come first, because it resets isUsed for each feature and sets the
        /// isEnabled values from which OptimizeToLod computes the cost.
        /// </summary>
        public void UpdateMaterialInstance(Material material)
        {
            _currentMaterial = material;
            ReadFeatures(material);
            OptimizeToLod(material.GetInt("_LodLimit"));
        }

        /// <param name="material">The material, or null for the current one.</param>
        public void ReadFeatures(Material? material)
        {
            // A material passed in is read but doesn't become the current one. With neither a
            // material nor a current one, the previous state stays as it is.
            if ((material ?? _currentMaterial.OrNone()) is not { } read)
                return;
            _featureFlags = (FeatureFlags)read.GetInt("_FeatureMask");
            _blendMode = (BlendMode)read.GetInt("_BlendMode");
            var light = (LightingMode)read.GetInt("_LightMode");
            // Relies on both enums listing the lighting modes in the same order: BlinnPhong is 3,
            // and LightingUnlit + 3 is LightingBlinnPhong. At most one lighting feature ends up
            // enabled, and none if the material holds an unknown value.
            for (var mode = LightingMode.Unlit; mode <= LightingMode.OrenNayar; mode++)
                SetFeatureEnabled(FeatureName.LightingUnlit + (int)mode, light == mode);
            ReadColor(read);
            SetFeatureEnabled(FeatureName.MainTexture, read.GetTexture("_MainTex") is not null && Has(FeatureFlags.MainTexture));
            // A normal map counts only with Lambert, BlinnPhong or OrenNayar lighting. In the
            // other two modes its cost of 100 is left out of the total.
            SetFeatureEnabled(
                FeatureName.NormalMap,
                read.GetTexture("_BumpMap") is not null && Has(FeatureFlags.NormalMap)
                    && light is not (LightingMode.Unlit or LightingMode.VertexLit));
            var source = (ReflectionSource)read.GetInt("_ReflMode");
            var reflects = Has(FeatureFlags.CubeReflection);
            SetFeatureEnabled(
                FeatureName.CubemapReflection, source == ReflectionSource.Cubemap && reflects && read.GetTexture("_Cube") is not null);
            SetFeatureEnabled(FeatureName.SkyboxReflection, source == ReflectionSource.Skybox && reflects);
            // This feature stands for the keyword DISABLE_FOG, so enabled means that the material
            // has no fog.
            SetFeatureEnabled(FeatureName.Fog, read.GetInt("_FogDisabled") != 0);
        }

        private bool Has(FeatureFlags flag) => (_featureFlags & flag) != 0;

        private void ReadColor(Material material)
        {
            var mode = (ColorMode)material.GetInt("_ColorMode");
            var isColored = Has(FeatureFlags.Color);
            var color = material.Color;
            var toWhite = new Vector4(1 - color.R, 1 - color.G, 1 - color.B, 1 - color.A);
            SetFeatureEnabled(FeatureName.Color, mode == ColorMode.Custom && isColored && toWhite.LengthSquared() >= WhiteSquared);
            SetFeatureEnabled(FeatureName.VertexColor, mode == ColorMode.Vertex && isColored);
            SetFeatureEnabled(FeatureName.ColorAndVertexColor, mode == ColorMode.CustomAndVertex && isColored);
        }

        /// <summary>
        /// Switches off the shader features with the least visible effect until the total drawing cost is within the maximum, or only
        /// essential features are left.
        /// </summary>
        public void OptimizeToLod(int maximumLod)
        {
            var total = MaxCurrentLod;
            var isMet = total <= maximumLod;
            var enabled = _shaderFeatures
                .Where(static feature => feature is { isEnabled: true })
                .OrderBy(static feature => feature!.qualityImpact);
            // Essential features have negative values, so they sort first and are kept, then the
            // rest go from the lowest value up. Example: BlinnPhong (130), texture (50) and normal
            // map (100) cost 280. With a limit of 175, dropping the normal map leaves 180, and
            // replacing BlinnPhong with Lambert (120) leaves 170, which fits.
            foreach (var feature in enabled.ToArray())
            {
                feature!.isUsed = isMet || feature.qualityImpact < 0;
                if (feature.isUsed)
                    continue;
                total -= feature.lodImpact;
                if (feature.fallbackFeature != FeatureName.None)
                {
                    // The fallback costs something too, so only the difference is saved. It isn't
                    // enabled itself, since a material has one lighting mode, and so this loop
                    // doesn't visit it and overwrite isUsed.
                    var fallback = Of(feature.fallbackFeature);
                    fallback.isUsed = true;
                    total += fallback.lodImpact;
                }
                isMet = total <= maximumLod;
            }
        }

        /// <param name="material">The material, or null for the current one.</param>
        public void SetAllKeywords(Material? material)
        {
            // The material may differ from the one that was read. It then receives the blend mode,
            // keywords and feature mask of the last material read.
            if ((material ?? _currentMaterial.OrNone()) is not { } written)
                return;
            SetupMaterialWithBlendMode(written, _blendMode);
            for (var name = FeatureName.LightingUnlit; name <= FeatureName.Fog; name++)
                SetKeyword(written, name);
            written.SetInt("_FeatureMask", (int)_featureFlags);
        }

        public static void SetupMaterialWithBlendMode(Material material, BlendMode blendMode)
        {
            // An unknown blend mode leaves the material unchanged.
            if (!Blends.TryGetValue(blendMode, out var blend))
                return;
            material.SetTag("RenderType", blend.Type);
            material.SetInt("_SrcBlend", blend.Source);
            material.SetInt("_DstBlend", blend.Target);
            material.SetInt("_ZWrite", blend.Depth);
            // Opaque has a null keyword, which matches none of these, so all three are switched
            // off.
            foreach (var keyword in BlendKeywords)
                material.SetKeyword(keyword, keyword == blend.Keyword);
            material.Queue = blend.Queue;
        }

        public void SetKeyword(Material material, FeatureName feature) =>
            material.SetKeyword(Of(feature).shaderKeyword, Of(feature).isUsed);

        /// <summary>
        /// Sets isUsed as well, which undoes an earlier decision of OptimizeToLod for this feature.
        /// </summary>
        public void SetFeatureEnabled(FeatureName feature, bool state) => Of(feature).isEnabled = Of(feature).isUsed = state;

        public bool IsFeatureEnabled(FeatureName feature) => Of(feature).isEnabled;

        public bool IsFeatureUsed(FeatureName feature) => Of(feature).isUsed;

        public int GetFeatureLodImpact(FeatureName feature) => Of(feature).lodImpact;

        public int GetFeatureQualityImpact(FeatureName feature) => Of(feature).qualityImpact;

        /// <summary>Returns the value by which features are sorted for removal. Features that are never removed come last.</summary>
        public int GetFeatureQualitySortingValue(FeatureName feature)
        {
            var quality = Of(feature).qualityImpact;
            // Multiplying by -100 lifts essential features above the highest removable value, 70:
            // -1 becomes 100 and -3 becomes 300.
            return quality > 0 ? quality : quality * -100;
        }

        /// <summary>
        /// Cost saved by switching to the fallback, such as 130 - 120 = 10 for BlinnPhong. A
        /// feature without a fallback gives 0, not its full cost.
        /// </summary>
        public int GetFallbackLodDifference(FeatureName feature)
        {
            var own = Of(feature);
            return own.fallbackFeature == FeatureName.None ? 0 : own.lodImpact - Of(own.fallbackFeature).lodImpact;
        }

        public bool GetFeatureToggleValue(FeatureName feature) => Has(NameToFlag(feature));

        /// <summary>
        /// Changes only the mask, here and in the current material. The feature table follows at
        /// the next ReadFeatures. Features that share a flag, such as the three colour features,
        /// switch together, and lighting and fog have no flag, so for them the mask keeps its
        /// value.
        /// </summary>
        public void SetFeatureToggleValue(FeatureName feature, bool state)
        {
            var flag = NameToFlag(feature);
            _featureFlags = state ? _featureFlags | flag : _featureFlags & ~flag;
            _currentMaterial.OrNone()?.SetInt("_FeatureMask", (int)_featureFlags);
        }
    }
}
