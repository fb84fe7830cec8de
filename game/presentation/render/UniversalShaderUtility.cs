namespace Game;

/// <summary>The features of the universal shader, their drawing costs, and methods that switch features off to save drawing time.</summary>
public static partial class UniversalShaderUtility
{
    public enum BlendMode { Opaque = 0, Cutout = 1, Fade = 2, Transparent = 3 }

    public enum LightingMode { Unlit = 0, VertexLit = 1, Lambert = 2, BlinnPhong = 3, OrenNayar = 4 }

    public enum ColorMode { Custom = 0, Vertex = 1, CustomAndVertex = 2 }

    public enum FogMode { Enabled = 0, Disabled = 1 }

    public enum ReflectionSource { Cubemap = 0, Skybox = 1 }

    /// <summary>The features that a material's property "_FeatureMask" switches on.</summary>
    [Flags]
    public enum FeatureFlags { None = 0, Color = 1, MainTexture = 2, NormalMap = 4, CubeReflection = 8 }

    public enum FeatureName
    {
        None = 0,
        LightingUnlit = 1,
        LightingVertexLit = 2,
        LightingLambert = 3,
        LightingBlinnPhong = 4,
        LightingOrenNayar = 5,
        Color = 6,
        VertexColor = 7,
        ColorAndVertexColor = 8,
        MainTexture = 9,
        NormalMap = 10,
        CubemapReflection = 11,
        SkyboxReflection = 12,
        Fog = 13,
    }

    public const string ShaderName = "CustomMobile/Universal";

    /// <summary>Features that are left out when the drawing costs are displayed.</summary>
    public static readonly List<FeatureName> ignoreFeaturesOnLodLimitBar = [FeatureName.None, FeatureName.Fog];

    private static ShaderFeatureManager? _featureManager;

    public static ShaderFeatureManager FeatureManager => _featureManager ??= new ShaderFeatureManager();

    public static FeatureFlags NameToFlag(FeatureName featureName) => featureName switch
    {
        FeatureName.Color or FeatureName.VertexColor or FeatureName.ColorAndVertexColor => FeatureFlags.Color,
        FeatureName.MainTexture => FeatureFlags.MainTexture,
        FeatureName.NormalMap => FeatureFlags.NormalMap,
        FeatureName.CubemapReflection or FeatureName.SkyboxReflection => FeatureFlags.CubeReflection,
        _ => FeatureFlags.None,
    };

    public static bool IsUsingMobileUniversalShader(Material material) => material.ShaderName == ShaderName;

    public static bool IsFeatureEnabled(Material material, FeatureFlags flags)
    {
        if (IsUsingMobileUniversalShader(material))
            return ((FeatureFlags)material.GetInt("_FeatureMask") & flags) != 0;
        EngineLog.Error("This material doesn't use mobile universal shader!");
        return false;
    }

    /// <summary>Returns the material of each active renderer. A material that several renderers share is listed several times.</summary>
    public static List<Material> FindAllValidMaterials()
    {
        var found = new List<Material>();
        foreach (var renderer in Search.All<Renderer>())
            if (renderer.SharedMaterial is { } material && IsUsingMobileUniversalShader(material))
                found.Add(material);
        return found;
    }
}
