namespace Stage;

/// <summary>
/// The values of a material in the form in which they are drawn. They are only calculated again after a change of the material.
/// </summary>
internal sealed class MaterialLook
{
    private static readonly int Emission = Material.PropertyId("_EmissionColor");
    private static readonly int Reflection = Material.PropertyId("_ReflectionColor");
    private static readonly int Shininess = Material.PropertyId("_Shininess");
    private static readonly int Bumps = Material.PropertyId("_BumpMap");
    private static readonly int Cube = Material.PropertyId("_Cube");
    private static readonly int SourceBlend = Material.PropertyId("_SrcBlend");
    private static readonly int TargetBlend = Material.PropertyId("_DstBlend");
    private static readonly int DepthWrite = Material.PropertyId("_ZWrite");
    private static readonly int Tint = Material.PropertyId("_TintColor");
    private static readonly int Arc = Material.PropertyId("_Arc2");
    private static readonly int CoinAlpha = Material.PropertyId("AlphaModifierText");

    private int _revision = -1;

    public ShaderKind Kind;
    public ulong Keywords;
    public RenderState State;
    public bool TwoSided;

    /// <summary>The product of all colours of the material, in sRGB. Used for sprites, lines and particles.</summary>
    public Color Color;

    /// <summary>The main colour in linear light. Used for meshes.</summary>
    public Vector4 CopyTint;

    /// <summary>Materials that look alike share this number, so that their meshes are drawn one after the other.</summary>
    public int Group;

    /// <summary>The values of the material, in the order in which the shaders read them.</summary>
    public readonly Vector4[] Values = new Vector4[5];

    public Texture? Main;
    public Texture? BumpMap;
    public Texture? CubeMap;

    public static MaterialLook Of(Material material)
    {
        var look = material.Look ??= new MaterialLook();
        if (look._revision != material.Revision)
            look.Read(material);
        return look;
    }

    private void Read(Material material)
    {
        _revision = material.Revision;
        Kind = material.Info.Kind;
        Keywords = ProgramStore.Reduce(Kind, material.Keywords);
        TwoSided = material.TwoSided;
        Color = material.Color;
        if (material.HasProperty(Tint))
            Color *= material.GetColor(Tint);
        Main = material.MainTexture;
        BumpMap = material.GetTexture(Bumps);
        CubeMap = material.GetTexture(Cube);
        Values[0] = ToLight(material.GetColor(Emission));
        Values[1] = ToLight(material.GetColor(Reflection)) with { W = Maths.Clamp01(material.GetFloat(Shininess)) };
        Values[2] = new Vector4(material.MainTextureOffset, material.MainTextureScale.X, material.MainTextureScale.Y);
        var offset = material.GetTextureOffset(Bumps);
        var scale = material.GetTextureScale(Bumps);
        Values[3] = new Vector4(offset, scale.X, scale.Y);
        Values[4] = new Vector4(material.HasProperty(CoinAlpha) ? material.GetFloat(CoinAlpha) : 1, material.GetFloat(Arc), 0, 0);
        State = StateOf(material);
        CopyTint = material.Color;
        Group = HashCode.Combine(Values[0], Values[1], Values[2], Values[3], Values[4], Main?.GetHashCode());
    }

    /// <summary>Whether two materials differ only in their colour, so that their objects can be drawn in one call.</summary>
    public bool IsLike(MaterialLook other) =>
        ReferenceEquals(this, other) || Kind == other.Kind && Keywords == other.Keywords && State == other.State
        && ReferenceEquals(Main, other.Main) && ReferenceEquals(BumpMap, other.BumpMap) && ReferenceEquals(CubeMap, other.CubeMap)
        && Values.AsSpan().SequenceEqual(other.Values);

    private RenderState StateOf(Material material)
    {
        var cull = TwoSided ? Culling.None : Culling.CounterClockwise;
        if (Kind == ShaderKind.Glow)
            return new RenderState(Blending.Additive, DepthTest: true);
        if (Kind != ShaderKind.Universal)
            return new RenderState(Blending.Alpha, DepthTest: true);
        if (material.HasProperty(CoinAlpha))
            return new RenderState(Blending.Alpha, true, false, cull);
        var blend = (material.GetInt(SourceBlend), material.GetInt(TargetBlend)) switch
        {
            (5, 10) => Blending.Alpha,
            (1, 10) => Blending.Premultiplied,
            (5, 1) or (1, 1) => Blending.Additive,
            _ => Blending.None,
        };
        return new RenderState(blend, true, material.GetInt(DepthWrite) != 0, cull);
    }

    public static Vector4 ToLight(Color color) =>
        new(MathF.Pow(Math.Max(0, color.R), 2.2f), MathF.Pow(Math.Max(0, color.G), 2.2f), MathF.Pow(Math.Max(0, color.B), 2.2f), color.A);
}
