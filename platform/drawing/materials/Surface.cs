namespace Stage;

/// <summary>Creates materials for meshes from a few settings, such as gloss, water or wind.</summary>
public sealed class Surface
{
    public SurfaceLight Light { get; init; } = SurfaceLight.Lambert;

    public SurfaceColor Colors { get; init; } = SurfaceColor.MaterialAndVertex;

    public SurfaceBlend Blend { get; init; }

    public Color Color { get; init; } = Color.White;

    public Texture? Texture { get; init; }

    public Texture? Bumps { get; init; }

    public Color Emission { get; init; } = Color.Black;

    /// <summary>Size and sharpness of the highlight, from 0 to 1.</summary>
    public float Shininess { get; init; } = 0.55f;

    /// <summary>Colour and strength of the reflected sky. Null for no reflection.</summary>
    public Color? SkyReflection { get; init; }

    /// <summary>Whether the surface is car paint. Car paint reflects hills and clouds in the hue of the paint.</summary>
    public bool Coat { get; init; }

    public bool Fog { get; init; } = true;

    public bool TwoSided { get; init; }

    /// <summary>
    /// Whether the surface is water, which reflects the sky. There is surf where the first texture coordinate approaches 1.
    /// </summary>
    public bool Water { get; init; }

    /// <summary>
    /// Whether the surface moves with the waves, like the sea and floating objects. Water is calm where its second texture coordinate
    /// approaches 1.
    /// </summary>
    public bool Waves { get; init; }

    /// <summary>
    /// Whether the wind moves the surface, as for cloth, leaves and wings. The texture coordinates tell how far the wind and the beat of
    /// wings move a vertex, in metres.
    /// </summary>
    public bool Wind { get; init; }

    /// <summary>
    /// Whether the mesh shows spectators, who get up and cheer when the camera comes near. The first texture coordinate is a random number
    /// for each person. The second is 1 for arms.
    /// </summary>
    public bool Crowd { get; init; }

    /// <summary>Whether the surface is wet ground, which reflects the lamps above it.</summary>
    public bool Wet { get; init; }

    /// <summary>Whether parts of the mesh glow if their colour has an alpha of 0.</summary>
    public bool Shines { get; init; }

    /// <summary>Creates a matt material that shows the colours of the mesh.</summary>
    public static Material Paint(string name) => new Surface().Make(name);

    /// <summary>Creates a glossy material that shows the colours of the mesh and weakly reflects the sky.</summary>
    public static Material Gloss(string name) =>
        new Surface { Light = SurfaceLight.BlinnPhong, SkyReflection = new Color(0.16f, 0.16f, 0.16f) }.Make(name);

    /// <summary>Creates a glowing material. With a strength above 1 it is brighter than white paper and has a glow around it.</summary>
    public static Material Lamp(string name, Color color, float strength = 2) =>
        new Surface { Light = SurfaceLight.Unlit, Emission = color * MathF.Pow(strength * 4.5f, 1 / 2.2f) }.Make(name);

    /// <summary>Creates a material for particles, trails and lines. Without a texture it shows a soft round dot.</summary>
    public static Material Soft(string name, Texture? picture = null, bool glow = false) =>
        new(glow ? Shaders.Glow : Shaders.Soft) { Name = name, MainTexture = picture ?? SoftPictures.Dot };

    public Material Make(string name)
    {
        var material = new Material { Name = name, Color = Color, MainTexture = Texture, TwoSided = TwoSided };
        material.SetTexture("_BumpMap", Bumps);
        material.SetFloat("_Shininess", Shininess);
        material.SetInt("_LightMode", (int)Light);
        material.SetInt("_ColorMode", (int)Colors);
        material.SetInt("_FogDisabled", Fog ? 0 : 1);
        material.SetInt("_FeatureMask", 1 | (Texture is null ? 0 : 2) | (Bumps is null ? 0 : 4) | (SkyReflection is null ? 0 : 8));
        material.EnableKeyword(Light switch
        {
            SurfaceLight.VertexLit => "LIGHTING_VERTEXLIT",
            SurfaceLight.Lambert => "LIGHTING_LAMBERT",
            SurfaceLight.BlinnPhong => "LIGHTING_BLINNPHONG",
            SurfaceLight.OrenNayar => "LIGHTING_ORENNAYAR",
            _ => "LIGHTING_UNLIT",
        });
        material.EnableKeyword(Colors switch
        {
            SurfaceColor.Vertex => "USE_VC",
            SurfaceColor.MaterialAndVertex => "USE_COLOR_AND_VC",
            _ => "USE_COLOR",
        });
        material.SetKeyword("USE_TEXTURE", Texture is not null);
        material.SetKeyword("USE_BUMPMAP", Bumps is not null);
        material.SetKeyword("COAT", Coat);
        material.SetKeyword("DISABLE_FOG", !Fog);
        material.SetKeyword("WATER", Water);
        material.SetKeyword("WAVES", Waves);
        material.SetKeyword("WIND", Wind);
        material.SetKeyword("CROWD", Crowd);
        material.SetKeyword("WET", Wet);
        material.SetKeyword("SHINES", Shines);
        if (Emission != Color.Black)
        {
            material.SetColor("_EmissionColor", Emission);
            material.EnableKeyword("_EMISSION");
        }
        if (SkyReflection is { } reflection)
        {
            material.SetInt("_ReflMode", 1);
            material.SetColor("_ReflectionColor", reflection);
            material.EnableKeyword("USE_SKYBOX");
        }
        SetBlend(material, Blend);
        return material;
    }

    public static void SetBlend(Material material, SurfaceBlend blend)
    {
        var soft = blend is SurfaceBlend.Fade or SurfaceBlend.Transparent;
        material.SetInt("_BlendMode", (int)blend);
        material.SetInt("_SrcBlend", blend == SurfaceBlend.Fade ? 5 : 1);
        material.SetInt("_DstBlend", soft ? 10 : 0);
        material.SetInt("_ZWrite", soft ? 0 : 1);
        material.SetKeyword("_ALPHATEST_ON", blend == SurfaceBlend.Cutout);
        material.SetKeyword("_ALPHABLEND_ON", blend == SurfaceBlend.Fade);
        material.SetKeyword("_ALPHAPREMULTIPLY_ON", blend == SurfaceBlend.Transparent);
        material.SetTag("RenderType", soft ? "Transparent" : blend == SurfaceBlend.Cutout ? "TransparentCutout" : "");
        material.Queue = soft ? 3000 : blend == SurfaceBlend.Cutout ? 2450 : -1;
    }
}
